using System.Security.Cryptography;
using System.Text;
using Velmor.GameLogic;
using Velmor.Utilities;

namespace Velmor.Multiplayer;

/// <summary>A short text that is the same wherever the same match is played, whoever looks at it.</summary>
public static class MatchDigest
{
    /// <summary>32 digits.</summary>
    public static string Of(GameManager match) => SharedText.For(Of, text => Write(match, text));

    /// <summary>What the digest is made of, to be compared when two digests differ.</summary>
    public static string Describe(GameManager match)
    {
        var text = new StringBuilder();
        Write(match, text);
        return text.ToString();
    }

    static string Of(StringBuilder text)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        Span<byte> bytes = stackalloc byte[1024];
        var encoder = Encoding.UTF8.GetEncoder();
        foreach (var part in text.GetChunks())
            for (var rest = part.Span; rest.Length > 0;)
            {
                encoder.Convert(rest, bytes, flush: false, out var read, out var written, out _);
                hash.AppendData(bytes[..written]);
                rest = rest[read..];
            }
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    static void Write(GameManager match, StringBuilder text)
    {
        using var writer = new DigestWriter(text);
        var sendingBefore = match.SendingToPlayer;
        match.SendingToPlayer = true;
        writer.WriteStartElement(nameof(GameManager));
        match.WriteXml(writer, isWhole: false);
        writer.WriteEndElement();
        match.SendingToPlayer = sendingBefore;
    }
}
