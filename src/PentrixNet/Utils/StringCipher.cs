using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace PentrixNet.Utils;

/// <summary>Turns a text into one that only the same pass phrase opens again.</summary>
public static class StringCipher
{
    /// <summary>In bytes: of the salt, the first vector, the key and one block.</summary>
    const int Size = 32;
    const int Rounds = 1000;

    /// <summary>One wrong key in 256 leaves an end that looks right; what it makes of the text is no text.</summary>
    static readonly UTF8Encoding strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    public static string Encrypt(string plainText, string passPhrase)
    {
        byte[] salt = Generate256BitsOfRandomEntropy(), vector = Generate256BitsOfRandomEntropy();
        byte[] hidden = Cipher(forEncryption: true, passPhrase, salt, vector).DoFinal(Encoding.UTF8.GetBytes(plainText));
        return Convert.ToBase64String([.. salt, .. vector, .. hidden]);
    }

    /// <exception cref="CryptographicException">This is no such text, or another pass phrase made it.</exception>
    public static string Decrypt(string cipherText, string passPhrase)
    {
        try
        {
            byte[] bytes = Convert.FromBase64String(cipherText);
            if (bytes.Length < 2 * Size) throw new CryptographicException("The text is too short");
            byte[] plain = Cipher(forEncryption: false, passPhrase, bytes[..Size], bytes[Size..(2 * Size)]).DoFinal(bytes[(2 * Size)..]);
            return strict.GetString(plain);
        }
        catch (Exception error) when (error is FormatException or CryptoException or DecoderFallbackException)
        {
            throw new CryptographicException("The text cannot be deciphered", error);
        }
    }

    public static byte[] Generate256BitsOfRandomEntropy() => RandomNumberGenerator.GetBytes(Size);

    static PaddedBufferedBlockCipher Cipher(bool forEncryption, string passPhrase, byte[] salt, byte[] vector)
    {
        byte[] key = Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(passPhrase), salt, Rounds, HashAlgorithmName.SHA1, Size);
        var cipher = new PaddedBufferedBlockCipher(new CbcBlockCipher(new RijndaelEngine(Size * 8)), new Pkcs7Padding());
        cipher.Init(forEncryption, new ParametersWithIV(new KeyParameter(key), vector));
        return cipher;
    }
}
