using System.Buffers;
using System.IO.Compression;
using System.Text;

namespace Velmor.Server;

/// <summary>
/// A text as the store keeps it. A match is written after each step, and packed it is a tenth: the disk is what the players
/// wait for.
/// </summary>
public sealed class PackedText
{
    const int ShortestPacked = 2000;
    /// <summary>The quickest; the next ones take twice the time for little.</summary>
    const int Quality = 1;
    const int Window = 18;

    PackedText(object stored) => Stored = stored;

    /// <summary>Bytes if it is packed, else the text itself.</summary>
    internal object Stored { get; }

    public static PackedText Of(string text) => text.Length < ShortestPacked ? new PackedText(text) : Pack(text);

    public static PackedText Of(StringBuilder text) => text.Length < ShortestPacked
        ? new PackedText(text.ToString())
        : text.WithLetters((letters, first, count) => Pack(letters.AsSpan(first, count)));

    /// <param name="stored">a text of an earlier version is not packed</param>
    internal static PackedText? FromStore(object? stored) => stored == null ? null : new PackedText(stored);

    public override string ToString()
    {
        if (Stored is not byte[] packed)
            return (string)Stored;
        using var text = new StreamReader(new BrotliStream(new MemoryStream(packed), CompressionMode.Decompress), Encoding.UTF8);
        return text.ReadToEnd();
    }

    static PackedText Pack(ReadOnlySpan<char> text)
    {
        var plain = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(text.Length));
        var length = Encoding.UTF8.GetBytes(text, plain);
        var packed = ArrayPool<byte>.Shared.Rent(BrotliEncoder.GetMaxCompressedLength(length));
        try
        {
            return new PackedText(BrotliEncoder.TryCompress(plain.AsSpan(0, length), packed, out var written, Quality, Window)
                ? packed[..written]
                : text.ToString());
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(plain);
            ArrayPool<byte>.Shared.Return(packed);
        }
    }
}
