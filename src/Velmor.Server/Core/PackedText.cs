using System.Buffers;
using System.IO.Compression;
using System.Text;

namespace Velmor.Server;

/// <summary>
/// Long texts as the store keeps them. A match is written after each step, and packed it is a tenth: the disk is what the
/// players wait for.
/// </summary>
static class PackedText
{
    const int ShortestPacked = 2000;
    /// <summary>The quickest; the next ones take twice the time for little.</summary>
    const int Quality = 1;
    const int Window = 18;

    /// <returns>bytes if it is packed, else the text itself</returns>
    public static object Write(string text)
    {
        if (text.Length < ShortestPacked)
            return text;
        var plain = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(text.Length));
        var packed = ArrayPool<byte>.Shared.Rent(BrotliEncoder.GetMaxCompressedLength(plain.Length));
        try
        {
            var length = Encoding.UTF8.GetBytes(text, plain);
            return BrotliEncoder.TryCompress(plain.AsSpan(0, length), packed, out var written, Quality, Window) ? packed[..written] : text;
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(plain);
            ArrayPool<byte>.Shared.Return(packed);
        }
    }

    /// <param name="stored">a text of an earlier version is not packed</param>
    public static string? Read(object? stored)
    {
        if (stored is not byte[] packed)
            return (string?)stored;
        using var text = new StreamReader(new BrotliStream(new MemoryStream(packed), CompressionMode.Decompress), Encoding.UTF8);
        return text.ReadToEnd();
    }
}
