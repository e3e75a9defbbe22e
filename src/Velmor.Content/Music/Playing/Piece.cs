using Velmor.Content.Sounds.Synthesis;

namespace Velmor.Content.Music.Playing;

/// <summary>Puts sections one after another and lets voices play them. All lengths are in units, mostly eighths.</summary>
public sealed class Piece(double unitSeconds)
{
    readonly List<Action<LoopedRecording, double>> parts = [];
    int length;

    /// <summary>The section that the following parts belong to.</summary>
    Section current = null!;
    int start;

    public Piece Then(Section section)
    {
        (current, start) = (section, length);
        length += section.Length;
        return this;
    }

    /// <param name="shift">half tones up</param>
    /// <param name="touch">share of its length that a note is held</param>
    public Piece Melody(Voice voice, double strength = 1, int shift = 0, double touch = 0.94)
    {
        int at = start;
        foreach (Note note in current.Melody)
        {
            if (note.Pitch is { } pitch) Play(voice, pitch + shift, at, note.Length * touch, strength * (at % current.BarLength == start % current.BarLength ? 1.08 : 0.96));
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
                double below = Enumerable.Range(1, 12).Select(step => pitch - step).First(p => p < pitch - 2 && chord.Any(tone => (p - tone) % 12 == 0) || p == pitch - 12);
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
                Play(voice, tone, start + bar * current.BarLength + i * current.BarLength / (double)pattern.Length, 1, strength * (pattern[i] == 'x' ? 1 : 0.5));
            }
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
        foreach (Action<LoopedRecording, double> part in parts) part(recording, stretch);
        return recording.Finish();
    }

    void Play(Voice voice, double pitch, double at, double units, double strength) =>
        parts.Add((recording, stretch) => recording.Add(voice, pitch, at * unitSeconds * stretch, units * unitSeconds, strength));

    // Chords stay close together whatever their root is.
    static double Near(double pitch) => pitch > 67 ? pitch - 12 : pitch;
}
