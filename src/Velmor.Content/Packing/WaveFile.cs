using System.Text;

namespace Velmor.Content.Packing;

/// <summary>Writes uncompressed sounds of 16 bits a sample.</summary>
public static class WaveFile
{
    public static byte[] Write(float[] samples, int channels, int rate)
    {
        using var memory = new MemoryStream();
        using var writer = new BinaryWriter(memory);
        int size = samples.Length * 2;
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        writer.Write(36 + size);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(rate);
        writer.Write(rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(size);
        foreach (float sample in samples) writer.Write((short)Math.Clamp(sample * 32767, short.MinValue, short.MaxValue));
        writer.Flush();
        return memory.ToArray();
    }
}
