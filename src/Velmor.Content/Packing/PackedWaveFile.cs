using System.Text;
using Velmor.Engine;

namespace Velmor.Content.Packing;

/// <summary>
/// Writes music at a quarter of its size: 4 bits a sample, the usual adaptive form (wave format 17), two channels.
/// </summary>
public static class PackedWaveFile
{
    public const int BlockLength = 2041;   // samples of each channel in one block
    const int Rate = 44100, Channels = 2, BlockBytes = Channels * (4 + (BlockLength - 1) / 2);

    /// <param name="samples">left and right in turn; a whole number of blocks</param>
    public static byte[] Write(float[] samples)
    {
        int length = samples.Length / Channels, blocks = length / BlockLength;
        if (blocks * BlockLength != length) throw new InvalidDataException("The music is not a whole number of blocks long.");
        using var memory = new MemoryStream();
        using var writer = new BinaryWriter(memory);
        int size = blocks * BlockBytes;
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        writer.Write(52 + size);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(20);
        writer.Write((short)17);
        writer.Write((short)Channels);
        writer.Write(Rate);
        writer.Write((int)((long)Rate * BlockBytes / BlockLength));
        writer.Write((short)BlockBytes);
        writer.Write((short)4);
        writer.Write((short)2);
        writer.Write((short)BlockLength);
        writer.Write(Encoding.ASCII.GetBytes("fact"));
        writer.Write(4);
        writer.Write(length);
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(size);

        var encoders = new Encoder[Channels];
        for (int block = 0; block < blocks; block++)
        {
            int start = block * BlockLength;
            for (int channel = 0; channel < Channels; channel++)
            {
                int first = ToInteger(samples[start * Channels + channel]);
                encoders[channel].Predicted = first;
                writer.Write((short)first);
                writer.Write((byte)encoders[channel].Index);
                writer.Write((byte)0);
            }
            for (int group = 1; group < BlockLength; group += 8)
                for (int channel = 0; channel < Channels; channel++)
                    for (int i = 0; i < 8; i += 2)
                    {
                        int low = encoders[channel].Encode(ToInteger(samples[(start + group + i) * Channels + channel]));
                        int high = encoders[channel].Encode(ToInteger(samples[(start + group + i + 1) * Channels + channel]));
                        writer.Write((byte)(low | high << 4));
                    }
        }
        writer.Flush();
        return memory.ToArray();
    }

    static int ToInteger(float sample) => (int)Math.Clamp(sample * 32767, short.MinValue, short.MaxValue);

    struct Encoder
    {
        public int Predicted, Index;

        public int Encode(int sample)
        {
            int step = PackedSteps.Size(Index), difference = Math.Abs(sample - Predicted), code = sample < Predicted ? 8 : 0;
            if (difference >= step) { code |= 4; difference -= step; }
            if (difference >= step >> 1) { code |= 2; difference -= step >> 1; }
            if (difference >= step >> 2) code |= 1;
            Predicted = Math.Clamp(Predicted + PackedSteps.Change(Index, code), short.MinValue, short.MaxValue);
            Index = PackedSteps.Next(Index, code);
            return code;
        }
    }
}
