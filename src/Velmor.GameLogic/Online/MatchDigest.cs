using System.Security.Cryptography;
using System.Text;
using Velmor.GameLogic;

namespace Velmor.Multiplayer;

/// <summary>A short text that is the same wherever the same match is played, whoever looks at it.</summary>
public static class MatchDigest
{
    /// <summary>32 digits.</summary>
    public static string Of(GameManager match)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        foreach (var part in Write(match).GetChunks())
            hash.AppendData(Encoding.UTF8.GetBytes(part.ToArray()));
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    /// <summary>What the digest is made of, to be compared when two digests differ.</summary>
    public static string Describe(GameManager match) => Write(match).ToString();

    static StringBuilder Write(GameManager match)
    {
        var text = new StringBuilder();
        using var writer = new DigestWriter(text);
        var sendingBefore = match.SendingToPlayer;
        match.SendingToPlayer = true;
        writer.WriteStartElement(nameof(GameManager));
        match.WriteXml(writer, isWhole: false);
        writer.WriteEndElement();
        match.SendingToPlayer = sendingBefore;
        return text;
    }
}
