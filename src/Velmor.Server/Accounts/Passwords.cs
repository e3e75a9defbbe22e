using System.Globalization;
using System.Security.Cryptography;

namespace Velmor.Server;

/// <summary>Passwords as salted hashes that take long to compute: never hold up others meanwhile.</summary>
sealed class Passwords(int rounds)
{
    const int Length = 32;

    /// <summary>For names that nobody has: the answer takes as long as with a wrong password.</summary>
    public string OfNobody { get; } = Text(rounds, RandomNumberGenerator.GetBytes(16), RandomNumberGenerator.GetBytes(Length));

    public string Hash(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return Text(rounds, salt, Compute(password, salt, rounds));
    }

    public static bool Fits(string password, string stored)
    {
        var parts = stored.Split('.');
        var hash = Compute(password, Convert.FromBase64String(parts[1]), int.Parse(parts[0], CultureInfo.InvariantCulture));
        return CryptographicOperations.FixedTimeEquals(hash, Convert.FromBase64String(parts[2]));
    }

    static byte[] Compute(string password, byte[] salt, int rounds) => Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA512, Length);
    static string Text(int rounds, byte[] salt, byte[] hash) => $"{rounds}.{Convert.ToBase64String(salt)}.{Convert.ToBase64String(hash)}";
}
