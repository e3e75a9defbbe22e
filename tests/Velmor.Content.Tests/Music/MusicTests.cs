/*
 * Checks the music notation, recorded pieces, a plucked string and the looped sound effects by the
 * numbers they produce. Recorded pieces are read as interleaved stereo, so neighbours within one
 * channel lie two apart, while the looped effects are compared value by value. A seam is measured
 * against the largest step inside the same sound, which spares a fixed limit. Each test makes its
 * own input and needs no other test to run first.
 */
using System.Reflection;
using Velmor.Content.Music.Playing;
using Velmor.Content.Packing;
using Velmor.Content.Sounds;
using Velmor.Content.Sounds.Synthesis;

namespace Velmor.Content.Tests.Music;

public sealed class MusicTests
{
    [Fact]
    public void Melodies_are_read_with_octaves_lengths_and_rests()
    {
        Note[] notes = Notation.Melody("c5:2 f#:1 .:1 | bb4:4", 4);
        // The f# names no octave and keeps the 5 of the note before it: 72 + 6 = 78. In bb4 the
        // second b is the flat, 71 - 1 = 70. A rest has a length but no pitch.
        Assert.Equal([new Note(72, 2), new Note(78, 1), new Note(null, 1), new Note(70, 4)], notes);
        Assert.Contains("Bar 2", Assert.Throws<InvalidDataException>(() => Notation.Melody("c:4 | d:3", 4)).Message);
    }

    [Fact]
    public void A_loop_runs_on_without_a_seam()
    {
        var section = new Section(4, "C G", "c5:4 | d:4");
        float[] samples = new Piece(0.1).Then(section).Melody(Orchestra.Strings).Record(PackedWaveFile.BlockLength);
        // Two floats make one frame, so half the array is the length in frames, and that must fill
        // whole blocks.
        Assert.Equal(0, samples.Length / 2 % PackedWaveFile.BlockLength);
        float largestStep = 0;
        for (int i = 2; i < samples.Length; i++) largestStep = Math.Max(largestStep, Math.Abs(samples[i] - samples[i - 2]));
        // Index ^2 is the first channel of the last frame, the partner of samples[0].
        Assert.True(Math.Abs(samples[0] - samples[^2]) <= largestStep, "The end clicks into the start.");
    }

    [Fact]
    public void Varied_tunes_keep_their_length_and_fit_their_chords()
    {
        // A note without a length lasts 1, so "f#5:3 e d:2" fills its bar with 3 + 1 + 2 = 6.
        var section = new Section(6, "D Bm G A", "f#5:3 e d:2 | d:2 b4:2 d5:2 | b4:3 a g:2 | a:4 c#5:2");
        foreach (Section varied in new[] { section.Adorned(), section.Plain(), section.Up(5).Adorned() })
        {
            int at = 0, fitting = 0;
            foreach (Note note in varied.Melody)
            {
                // There is one chord to a bar of 6, and a note is judged by the bar in which it
                // begins: at 14 that is chord 2, the G. Octaves do not matter, and a rest never
                // fits, as null equals no number.
                if (varied.Chords[at / 6].Any(tone => (note.Pitch - tone) % 12 == 0)) fitting += note.Length;
                at += note.Length;
            }
            Assert.Equal(section.Length, at);
            Assert.InRange(fitting / (double)at, 0.75, 1);
            Assert.NotEqual(section.Melody, varied.Melody);
        }
    }

    [Fact]
    public void A_piece_rings_out_before_it_is_over()
    {
        float[] samples = new Piece(0.1).Then(new Section(4, "C G F C", "c5:4 | d:4 | f:4 | e:4"))
            .Melody(Orchestra.Violin)
            .End("C", 0, Orchestra.Strings)
            .Record(PackedWaveFile.BlockLength);
        Assert.InRange(samples[^8000..].Max(Math.Abs), 0, samples.Max(Math.Abs) * 0.05f);
    }

    [Theory]
    [InlineData(36), InlineData(43), InlineData(48), InlineData(77), InlineData(81), InlineData(84)]
    public void Plucked_strings_are_in_tune_and_carried_by_their_own_tone(double note)
    {
        float[] samples = Instruments.Pluck(note).Samples;
        // Correlates the first 20000 samples with a single frequency. The window fades both ends
        // to zero, as a hard cut would smear strength into neighbouring pitches.
        double Strength(double pitch)
        {
            double turn = Math.Tau * Instruments.Frequency(pitch) / Sound.Rate, real = 0, imaginary = 0;
            for (int i = 0; i < 20000; i++)
            {
                double window = samples[i] * (0.5 - 0.5 * Math.Cos(Math.Tau * i / 20000));
                (real, imaginary) = (real + window * Math.Cos(turn * i), imaginary + window * Math.Sin(turn * i));
            }
            return Math.Sqrt(real * real + imaginary * imaginary);
        }
        // Tries 81 pitches from 40 cents below to 40 above; the strongest may be at most 3 cents
        // off.
        Assert.InRange(Enumerable.Range(-40, 81).MaxBy(cents => Strength(note + cents / 100.0)), -3, 3);
        // In semitones these are the overtones at 2, 3, 4 and 5 times the frequency, for instance
        // 12 × log2(3) = 19.02.
        Assert.All([12, 19.02, 24, 27.86], above => Assert.InRange(Strength(note + above), 0, Strength(note) * 0.7));
    }

    [Fact]
    public void Looped_sounds_go_round_without_a_click()
    {
        foreach (MethodInfo effect in SoundSet.All.Where(effect => effect.IsDefined(typeof(LoopsAttribute))))
        {
            float[] samples = SoundSet.Make(effect);
            float largestStep = samples.Zip(samples.Skip(1), (one, next) => Math.Abs(next - one)).Max();
            Assert.True(Math.Abs(samples[0] - samples[^1]) <= largestStep * 1.1f, effect.Name);
        }
    }
}
