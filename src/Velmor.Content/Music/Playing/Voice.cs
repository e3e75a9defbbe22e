using System.Collections.Concurrent;
using Velmor.Content.Sounds.Synthesis;

namespace Velmor.Content.Music.Playing;

/// <summary>An instrument of the small orchestra. It renders single notes and remembers them, because music repeats itself.</summary>
/// <param name="Level">how loud it sits among the others</param>
/// <param name="Place">−1 is left, 1 is right</param>
/// <param name="Hall">how much of it the hall answers</param>
/// <param name="Width">how far the two halves of a group sit apart</param>
/// <param name="IsBass">carries the others and never has to make room for the tune</param>
public sealed record Voice(string Name, Func<double, double, float[]> Render, double Level = 1, double Place = 0,
    double Hall = 0.3, bool IsPercussion = false, double Width = 0, bool IsBass = false)
{
    /// <summary>How often each note is played for the recordings, so that repeated notes are no copies.</summary>
    public const int Takes = 3;

    readonly ConcurrentDictionary<(double, int, int), float[]> notes = new();
    readonly ConcurrentDictionary<(double, int), double> energies = new();

    public float[] Note(double pitch, double seconds, int take)
    {
        // Long notes have a life of their own, and hardly ever follow upon themselves.
        if (seconds > 1.2) take = Width > 0 ? take % 2 : 0;
        if (IsPercussion) (pitch, seconds) = (60, 1);
        return notes.GetOrAdd((pitch, (int)Math.Round(seconds * 100), take), key => Touch(Render(key.Item1 + 0.03 * (take - 1), key.Item2 / 100.0), take));
    }

    /// <summary>What ears hear of a note in all: its loudness times its length.</summary>
    public double Energy(double pitch, double seconds) => energies.GetOrAdd((pitch, (int)Math.Round(seconds * 100)), _ =>
    {
        double sum = 0, low = 0, middle = 0;
        foreach (float sample in Note(pitch, seconds, 0))
        {
            low += 0.02 * (sample - low);
            middle += 0.2 * (sample - middle);
            double heard = sample - low + 0.5 * (sample - middle);
            sum += heard * heard;
        }
        return sum * Level * Level / Sound.Rate;
    });

    // A softer and a harder stroke: the high notes of the same sound weaker or stronger.
    static float[] Touch(float[] samples, int take)
    {
        if (take == 0) return samples;
        float low = 0, amount = take == 1 ? -0.25f : 0.2f;
        for (int i = 0; i < samples.Length; i++)
        {
            low += 0.15f * (samples[i] - low);
            samples[i] += amount * (samples[i] - low);
        }
        return samples;
    }
}
