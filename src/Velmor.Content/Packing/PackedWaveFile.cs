using System.Text;

namespace Velmor.Content.Packing;

/// <summary>
/// Writes music at a quarter of its size: 4 bits a sample, the usual adaptive form (wave format 17), two channels.
/// </summary>
public static class PackedWaveFile
{
    public const int BlockLength = 2041;   // samples of each channel in one block
    const int Rate = 44100, Channels = 2, BlockBytes = Channels * (4 + (BlockLength - 1) / 2);

    static readonly int[] IndexSteps = [-1, -1, -1, -1, 2, 4, 6, 8];
    // Each step is a tenth larger than the one before.
    static readonly int[] StepSizes = [7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 19, 21, 23, 25, 28, 31, 34, 37, 41, 45, 50, 55, 60, 66, 73, 80, 88, 97, 107, 118, 130, 143, 157, 173, 190, 209, 230, 253, 279, 307, 337, 371, 408, 449, 494, 544, 598, 658, 724, 796, 876, 963, 1060, 1166, 1282, 1411, 1552, 1707, 1878, 2066, 2272, 2499, 2749, 3024, 3327, 3660, 4026, 4428, 4871, 5358, 5894, 6484, 7132, 7845, 8630, 9493, 10442, 11487, 12635, 13899, 15289, 16818, 18500, 20350, 22385, 24623, 27086, 29794, 32767];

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
            int step = StepSizes[Index], difference = sample - Predicted, code = 0;
            if (difference < 0)
            {
                code = 8;
                difference = -difference;
            }
            int change = step >> 3;
            if (difference >= step) { code |= 4; difference -= step; change += step; }
            if (difference >= step >> 1) { code |= 2; difference -= step >> 1; change += step >> 1; }
            if (difference >= step >> 2) { code |= 1; change += step >> 2; }
            Predicted = Math.Clamp(Predicted + ((code & 8) != 0 ? -change : change), short.MinValue, short.MaxValue);
            Index = Math.Clamp(Index + IndexSteps[code & 7], 0, StepSizes.Length - 1);
            return code;
        }
    }
}
