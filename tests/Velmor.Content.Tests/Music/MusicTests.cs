using Velmor.Content.Music.Playing;
using Velmor.Content.Packing;

namespace Velmor.Content.Tests.Music;

public sealed class MusicTests
{
    [Fact]
    public void Melodies_are_read_with_octaves_lengths_and_rests()
    {
        Note[] notes = Notation.Melody("c5:2 f#:1 .:1 | bb4:4", 4);
        Assert.Equal([new Note(72, 2), new Note(78, 1), new Note(null, 1), new Note(70, 4)], notes);
        Assert.Contains("Bar 2", Assert.Throws<InvalidDataException>(() => Notation.Melody("c:4 | d:3", 4)).Message);
    }

    [Fact]
    public void A_loop_runs_on_without_a_seam()
    {
        var section = new Section(4, "C G", "c5:4 | d:4");
        float[] samples = new Piece(0.1).Then(section).Melody(Orchestra.Strings).Record(PackedWaveFile.BlockLength);
        Assert.Equal(0, samples.Length / 2 % PackedWaveFile.BlockLength);
        float largestStep = 0;
        for (int i = 2; i < samples.Length; i++) largestStep = Math.Max(largestStep, Math.Abs(samples[i] - samples[i - 2]));
        Assert.True(Math.Abs(samples[0] - samples[^2]) <= largestStep, "The end clicks into the start.");
    }
}
