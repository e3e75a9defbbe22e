using Velmor.Content.Sounds.Synthesis;

namespace Velmor.Content.Music.Playing;

/// <summary>Puts sections one after another and lets voices play them. All lengths are in units, mostly eighths.</summary>
public sealed class Piece(double unitSeconds)
{
    readonly List<Passage> passages = [];
    readonly Random hands = new(7);
    int length;

    /// <summary>The section that the following parts belong to.</summary>
    Section current = null!;
    int start;

    /// <param name="loudness">decibels above the middle of the piece</param>
    public Piece Then(Section section, double loudness = 0)
    {
        (current, start) = (section, length);
        passages.Add(new(section, length, loudness));
        length += section.Length;
        return this;
    }

    /// <summary>The last chord, and time for it to ring out before the piece is over or begins again.</summary>
    public Piece End(string chord, double loudness, params Voice[] voices)
    {
        int bar = current.BarLength, bars = (int)Math.Ceiling(4.4 / (bar * unitSeconds));
        Then(new Section(bar, string.Join(' ', Enumerable.Repeat(chord, bars))), loudness);
        double held = 1.9 / unitSeconds;
        foreach (Voice voice in voices)
        {
            double[] tones = voice.IsBass
                ? [current.Chords[0][0] - 12] : [.. current.Chords[0], current.Chords[0][0] + 12];
            if (voice.IsPercussion) tones = [60];
            for (int i = 0; i < tones.Length; i++) Play(voice, tones[i], start + i * 0.035 / unitSeconds, held, 0.8);
        }
        return this;
    }

    /// <param name="shift">half tones up</param>
    /// <param name="touch">share of its length that a note is held</param>
    public Piece Melody(Voice voice, double strength = 1, int shift = 0, double touch = 0.94)
    {
        int at = start;
        foreach (Note note in current.Melody)
        {
            if (note.Pitch is { } pitch)
                Play(voice, pitch + shift, at, note.Length * touch, strength * ((at - start) % current.BarLength == 0 ? 1.08 : 0.96), isTune: true);
            at += note.Length;
        }
        return this;
    }

    /// <summary>A second line that follows the melody on the next lower note of the chord.</summary>
    public Piece Second(Voice voice, double strength = 0.7, int shift = 0)
    {
        int at = start;
        foreach (Note note in current.Melody)
        {
            if (note.Pitch is { } pitch)
            {
                double[] chord = current.Chords[(at - start) / current.BarLength];
                double below = Enumerable.Range(1, 12)
                    .Select(step => pitch - step)
                    .First(p => p < pitch - 2 && chord.Any(tone => (p - tone) % 12 == 0) || p == pitch - 12);
                Play(voice, below + shift, at, note.Length * 0.94, strength);
            }
            at += note.Length;
        }
        return this;
    }

    /// <summary>The whole chord, held through the bar.</summary>
    public Piece Pad(Voice voice, double strength = 0.6, int shift = 0)
    {
        for (int bar = 0; bar < current.Chords.Length; bar++)
            foreach (double pitch in current.Chords[bar])
                Play(voice, Near(pitch + 12) + shift, start + bar * current.BarLength, current.BarLength * 0.98, strength);
        return this;
    }

    /// <summary>One chord that stays, whatever the others play.</summary>
    public Piece Drone(Voice voice, string chord, double strength = 0.5, int shift = 0)
    {
        double[] tones = Notation.Chords(chord)[0];
        for (int bar = 0; bar < current.Chords.Length; bar += 2)
            foreach (double pitch in tones)
                Play(voice, pitch + shift, start + bar * current.BarLength, 2 * current.BarLength, strength);
        return this;
    }

    /// <summary>Whole chords, struck across the strings: x downwards, o softly upwards.</summary>
    public Piece Strum(Voice voice, string pattern, double strength = 0.5, int shift = 0)
    {
        const double Across = 0.014;   // seconds from one string to the next
        double step = current.BarLength / (double)pattern.Length;
        for (int bar = 0; bar < current.Chords.Length; bar++)
            for (int i = 0; i < pattern.Length; i++)
            {
                if (pattern[i] == '.') continue;
                double[] tones = [.. current.Chords[bar], current.Chords[bar][0] + 12];
                for (int tone = 0; tone < tones.Length; tone++)
                {
                    int place = pattern[i] == 'x' ? tone : tones.Length - 1 - tone;
                    Play(voice, tones[tone] + shift, start + bar * current.BarLength + i * step + place * Across / unitSeconds,
                        step, strength * (pattern[i] == 'x' ? 1 : 0.6));
                }
            }
        return this;
    }

    /// <summary>Broken chords. Digits name the chord's notes, from 4 on an octave higher; a dot is a rest.</summary>
    public Piece Figure(Voice voice, string pattern, double strength = 0.6, int shift = 0, double held = 1)
    {
        int steps = pattern.Length;
        for (int bar = 0; bar < current.Chords.Length; bar++)
            for (int i = 0; i < steps; i++)
            {
                if (pattern[i] == '.') continue;
                double[] chord = current.Chords[bar];
                int tone = pattern[i] - '1';
                double pitch = chord[tone % 3] + 12 * (tone / 3);
                double step = current.BarLength / (double)steps;
                Play(voice, pitch + shift, start + bar * current.BarLength + i * step, step * held, strength * (i == 0 ? 1.1 : 0.92));
            }
        return this;
    }

    /// <summary>Beats through every bar: x is strong, o is soft.</summary>
    public Piece Beat(Voice voice, string pattern, double strength = 1, double pitch = 0)
    {
        for (int bar = 0; bar < current.Chords.Length; bar++)
            for (int i = 0; i < pattern.Length; i++)
            {
                if (pattern[i] == '.') continue;
                double tone = pitch == 0 ? 60 : current.Chords[bar][0] + pitch;
                Play(voice, tone, start + bar * current.BarLength + i * current.BarLength / (double)pattern.Length,
                    1, strength * (pattern[i] == 'x' ? 1 : 0.5));
            }
        return this;
    }

    /// <summary>Beats in the last bar only, to lead into what follows.</summary>
    public Piece Fill(Voice voice, string pattern, double strength = 0.8)
    {
        for (int i = 0; i < pattern.Length; i++)
            if (pattern[i] != '.')
                Play(voice, current.Chords[^1][0], start + current.Length - current.BarLength * (1 - i / (double)pattern.Length),
                    1, strength * (pattern[i] == 'x' ? 1 : 0.5) * (0.7 + 0.5 * i / pattern.Length));
        return this;
    }

    /// <summary>One beat at the start of the section, on the root of its chord.</summary>
    public Piece Accent(Voice voice, double strength = 1)
    {
        Play(voice, current.Chords[0][0] + 12, start, 1, strength);
        return this;
    }

    public float[] Record(int blockLength)
    {
        // The length is a whole number of blocks of the packed file; the notes are moved along by less than anybody hears.
        double seconds = length * unitSeconds;
        int samples = (int)Math.Round(seconds * Sound.Rate / blockLength) * blockLength;
        double stretch = samples / (seconds * Sound.Rate);
        var recording = new LoopedRecording(samples);
        foreach (Passage passage in passages)
        {
            (double tune, double others) = passage.Balance(unitSeconds);
            foreach (Stroke stroke in passage.Strokes)
                recording.Add(stroke.Voice, stroke.Pitch, Math.Max(0, stroke.At * unitSeconds * stretch + stroke.Late), stroke.Units * unitSeconds,
                    stroke.Strength * (stroke.IsTune || stroke.Voice.IsBass ? tune : others), stroke.Take);
        }
        return recording.Finish();
    }

    // Players breathe with the phrase of four bars and are never quite together.
    void Play(Voice voice, double pitch, double at, double units, double strength, bool isTune = false)
    {
        int phrase = 4 * current.BarLength;
        double share = (at - start) % phrase / phrase, arc = 0.74 + 0.42 * Math.Sin(Math.PI * Math.Pow(share, 1.3));
        double late = (hands.NextDouble() + hands.NextDouble() + hands.NextDouble() - 1.5) * 0.012, touch = 0.9 + 0.2 * hands.NextDouble();
        passages[^1].Strokes.Add(new(voice, pitch, at, units, strength * arc * touch, hands.Next(Voice.Takes), late, isTune));
    }

    // Chords stay close together whatever their root is.
    static double Near(double pitch) => pitch > 67 ? pitch - 12 : pitch;
}
