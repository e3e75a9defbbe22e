using System.Buffers.Binary;

namespace Velmor.Engine;

/// <summary>
/// A WAV file with 16 bits a sample, or packed to 4 bits as music is (format 17). Packed ones are unpacked here,
/// because not every sound library can, and so that all machines play the same.
/// </summary>
public sealed class WaveReader
{
    const int Plain = 1, Packed = 17;
    const int BlockHead = 4, GroupBytes = 4, GroupSamples = 8;   // of one channel

    readonly Stream stream;
    readonly int format, blockBytes;
    readonly long dataStart, dataBytes;

    /// <summary>Reads the head; the samples stay where they are.</summary>
    /// <exception cref="InvalidDataException">It is no WAV file of a known form.</exception>
    public WaveReader(Stream stream)
    {
        this.stream = stream;
        Span<byte> head = stackalloc byte[12], part = stackalloc byte[8], details = stackalloc byte[16];
        stream.ReadExactly(head);
        if (!head.StartsWith("RIFF"u8) || !head.EndsWith("WAVE"u8)) throw new InvalidDataException("it is no WAV file");
        while (stream.ReadAtLeast(part, 8, throwOnEndOfStream: false) == 8)
        {
            long length = BinaryPrimitives.ReadUInt32LittleEndian(part[4..]), start = stream.Position;
            if (part.StartsWith("fmt "u8))
            {
                stream.ReadExactly(details);
                format = BinaryPrimitives.ReadUInt16LittleEndian(details);
                Channels = BinaryPrimitives.ReadUInt16LittleEndian(details[2..]);
                Rate = BinaryPrimitives.ReadInt32LittleEndian(details[4..]);
                blockBytes = BinaryPrimitives.ReadUInt16LittleEndian(details[12..]);
                int bits = BinaryPrimitives.ReadUInt16LittleEndian(details[14..]);
                if (Channels is not (1 or 2) || Rate <= 0 || (format, bits) is not ((Plain, 16) or (Packed, 4))
            || blockBytes < MinimumBlock || blockBytes % MinimumBlock != 0)
                    throw new InvalidDataException($"format {format} with {bits} bits and {Channels} channels is unknown");
            }
            else if (part.StartsWith("data"u8))
            {
                if (format == 0) throw new InvalidDataException("its samples come before their format");
                (dataStart, dataBytes) = (start, Math.Min(length, stream.Length - start));
                Length = (int)(dataBytes / blockBytes) * BlockLength;
                return;
            }
            stream.Position = start + length + (length & 1);
        }
        throw new InvalidDataException("it has no samples");
    }

    public int Channels { get; }
    /// <summary>Samples of each channel in a second.</summary>
    public int Rate { get; }
    /// <summary>Samples of each channel.</summary>
    public int Length { get; }

    int MinimumBlock => Channels * (format == Plain ? 2 : BlockHead);
    int BlockLength => format == Plain ? 1 : 1 + (blockBytes / Channels - BlockHead) * 2;

    /// <summary>Samples with 16 bits, the channels in turn. Packed ones come in whole blocks, so there may be a few more than asked for.</summary>
    /// <param name="from">the first one: 0, or where the last call ended</param>
    /// <param name="length">of each channel</param>
    public byte[] ReadSamples(int from = 0, int length = int.MaxValue)
    {
        int first = from / BlockLength, blocks = (int)Math.Min(Length / BlockLength - first, ((long)length + BlockLength - 1) / BlockLength);
        stream.Position = dataStart + (long)first * blockBytes;
        byte[] data = new byte[blocks * blockBytes];
        stream.ReadExactly(data);
        return format == Plain ? data : Unpack(data);
    }

    byte[] Unpack(byte[] data)
    {
        int blocks = data.Length / blockBytes, blockSize = BlockLength * Channels * 2;
        byte[] samples = new byte[blocks * blockSize];
        for (int block = 0; block < blocks; block++)
            for (int channel = 0; channel < Channels; channel++)
                UnpackChannel(data.AsSpan(block * blockBytes, blockBytes), samples.AsSpan(block * blockSize, blockSize), channel);
        return samples;
    }

    void UnpackChannel(ReadOnlySpan<byte> block, Span<byte> samples, int channel)
    {
        int sample = BinaryPrimitives.ReadInt16LittleEndian(block[(channel * BlockHead)..]);
        int index = Math.Min((int)block[channel * BlockHead + 2], PackedSteps.Last);
        int to = channel * 2, stride = Channels * 2;
        BinaryPrimitives.WriteInt16LittleEndian(samples[to..], (short)sample);
        for (int from = (Channels + channel) * BlockHead; from < block.Length; from += Channels * GroupBytes)
            for (int i = 0; i < GroupSamples; i++)
            {
                int code = block[from + i / 2] >> (i % 2 * 4) & 15;
                sample = Math.Clamp(sample + PackedSteps.Change(index, code), short.MinValue, short.MaxValue);
                index = PackedSteps.Next(index, code);
                to += stride;
                BinaryPrimitives.WriteInt16LittleEndian(samples[to..], (short)sample);
            }
    }
}

/// <summary>What a code of 4 bits means: a change of the sample, measured in steps that grow and shrink with the sound.</summary>
public static class PackedSteps
{
    static readonly int[] indexChanges = [-1, -1, -1, -1, 2, 4, 6, 8];
    static readonly int[] sizes =
    [
        7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 19, 21, 23, 25, 28, 31, 34, 37, 41, 45,
        50, 55, 60, 66, 73, 80, 88, 97, 107, 118, 130, 143, 157, 173, 190, 209, 230, 253, 279, 307,
        337, 371, 408, 449, 494, 544, 598, 658, 724, 796, 876, 963, 1060, 1166, 1282, 1411, 1552, 1707, 1878, 2066,
        2272, 2499, 2749, 3024, 3327, 3660, 4026, 4428, 4871, 5358, 5894, 6484, 7132, 7845, 8630, 9493, 10442, 11487, 12635, 13899,
        15289, 16818, 18500, 20350, 22385, 24623, 27086, 29794, 32767,
    ];
    static readonly int[] changes = [.. Enumerable.Range(0, sizes.Length * 16).Select(i => WorkOut(sizes[i / 16], i % 16))];

    public static int Last => sizes.Length - 1;
    public static int Size(int index) => sizes[index];
    public static int Change(int index, int code) => changes[index * 16 + code];
    public static int Next(int index, int code) => Math.Clamp(index + indexChanges[code & 7], 0, Last);

    static int WorkOut(int step, int code)
    {
        int change = step >> 3;
        if ((code & 4) != 0) change += step;
        if ((code & 2) != 0) change += step >> 1;
        if ((code & 1) != 0) change += step >> 2;
        return (code & 8) != 0 ? -change : change;
    }
}
