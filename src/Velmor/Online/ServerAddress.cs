using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Velmor.Multiplayer;

/// <summary>Why no game can be played under an address.</summary>
public enum ServerProblem
{
    None,
    NoAddress,
    /// <summary>What leaves this machine has to be enciphered.</summary>
    NoHttps,
    /// <summary>Only a part of the key was copied.</summary>
    KeyCutOff,
    /// <summary>The server signs for itself, and the address does not say that it may.</summary>
    KeyMissing,
    /// <summary>It has another key than the address names.</summary>
    OtherServer,
    Silent,
    NoVelmorServer,
}

/// <summary>"https://address:port/#key". The key names the one server that is meant, which may then sign for itself.</summary>
/// <param name="Base">ends with a slash</param>
/// <param name="Key">SHA-256 of its public key as hexadecimal digits; empty where an authority vouches for the server</param>
public sealed record ServerAddress(Uri Base, string Key)
{
    const int KeyLength = 2 * SHA256.HashSizeInBytes;

    /// <summary>For people to recognise it.</summary>
    public string Place => Base.Authority;

    public string Text => Key == "" ? Base.AbsoluteUri : $"{Base.AbsoluteUri}#{Key}";

    /// <summary>Tells one server from another. A machine at home gets new addresses, but the server on it keeps its key.</summary>
    public string Identity => Key != "" ? Key.ToUpperInvariant() : Base.AbsoluteUri;

    /// <param name="text">may hold other words around the address, as the line has from which it was copied</param>
    public static ServerAddress? Read(string text, out ServerProblem problem)
    {
        string[] words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        string word = Array.Find(words, static word => word.StartsWith("http", StringComparison.OrdinalIgnoreCase)) ?? text;
        problem = ProblemOf(word, out Uri? address);
        return problem != ServerProblem.None ? null : new(new Uri(address!.GetLeftPart(UriPartial.Path).TrimEnd('/') + "/"), KeyIn(address));
    }

    static ServerProblem ProblemOf(string word, out Uri? address)
    {
        if (!Uri.TryCreate(word, UriKind.Absolute, out address) || address.Scheme is not ("http" or "https")) return ServerProblem.NoAddress;
        if (address.Scheme == "http" && !address.IsLoopback) return ServerProblem.NoHttps;
        string key = KeyIn(address);
        return key == "" || key.Length == KeyLength && key.All(char.IsAsciiHexDigit) ? ServerProblem.None : ServerProblem.KeyCutOff;
    }

    static string KeyIn(Uri address) => address.Fragment.TrimStart('#');

    /// <param name="certificates">of the server that answers, its own first</param>
    public bool IsProvenBy(IReadOnlyList<X509Certificate2> certificates) => Key == ""
        || Key.Equals(Convert.ToHexString(SHA256.HashData(certificates[0].PublicKey.ExportSubjectPublicKeyInfo())), StringComparison.OrdinalIgnoreCase);
}
