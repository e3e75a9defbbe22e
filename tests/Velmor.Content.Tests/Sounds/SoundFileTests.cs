/*
 * Writes sound files into memory and reads them back with WaveReader, comparing length, channels,
 * rate and samples. Packed music may lose a little, plain sounds must match to the number, and a
 * changed header must be refused. The tests share Read, which returns the samples together with
 * the reader, so that more can be asked of it afterwards.
 */
using Velmor.Content.Packing;

namespace Velmor.Content.Tests;

/// <summary>What the content tool writes, the game reads.</summary>
public sealed class SoundFileTests
{
    [Fact]
    public void Packed_music_comes_back_with_its_length_and_both_channels()
    {
        const int Blocks = 30, Length = Blocks * PackedWaveFile.BlockLength;
        float[] samples = new float[Length * 2];
        for (int i = 0; i < Length; i++)
        {
            samples[i * 2] = 0.6f * MathF.Sin(i * 0.031f);
            // The channels differ, so swapping or mixing them would push the error over the limit.
            samples[i * 2 + 1] = 0.3f * MathF.Sin(i * 0.07f) + 0.2f * MathF.Sin(i * 0.011f);
        }
        (byte[] read, WaveReader wave) = Read(PackedWaveFile.Write(samples));
        Assert.Equal((Length, 2, 44100), (wave.Length, wave.Channels, wave.Rate));
        Assert.Equal(samples.Length * 2, read.Length);
        double error = 0;
        for (int i = 0; i < samples.Length; i++) error += Math.Pow(BitConverter.ToInt16(read, i * 2) / 32767f - samples[i], 2);
        Assert.InRange(Math.Sqrt(error / samples.Length), 0, 0.01);

        // A frame is two channels of two bytes, so 80,000 bytes read mean that the next part
        // starts at frame 20,000. An empty part marks the end.
        var parts = new List<byte>();
        while (wave.ReadSamples(parts.Count / 4, 20_000) is { Length: > 0 } part) parts.AddRange(part);
        Assert.Equal(read, parts);
    }

    [Fact]
    public void Plain_sounds_come_back_exactly()
    {
        (byte[] read, WaveReader wave) = Read(WaveFile.Write([0, 0.5f, -1, 1], channels: 1, rate: 22050));
        Assert.Equal((4, 1, 22050), (wave.Length, wave.Channels, wave.Rate));
        // 0.5 × 32767 is 16383.5, and the fraction is cut off, not rounded.
        Assert.Equal([0, 16383, -32767, 32767], Enumerable.Range(0, 4).Select(i => (int)BitConverter.ToInt16(read, i * 2)));
    }

    [Theory]
    [InlineData(20, 3)]    // another format
    [InlineData(34, 8)]    // another depth
    [InlineData(0, 'X')]   // no such file at all
    public void Unknown_files_are_refused(int at, byte value)
    {
        byte[] file = WaveFile.Write([0, 0.5f], channels: 1, rate: 22050);
        file[at] = value;
        Assert.Throws<InvalidDataException>(() => Read(file));
    }

    static (byte[] Samples, WaveReader Wave) Read(byte[] file)
    {
        var wave = new WaveReader(new MemoryStream(file));
        return (wave.ReadSamples(), wave);
    }
}
