using System.Collections.Concurrent;
using Velmor.Content.Sounds.Synthesis;

namespace Velmor.Content.Music.Playing;

/// <summary>An instrument of the small orchestra. It renders single notes and remembers them, because music repeats itself.</summary>
/// <param name="Level">how loud it sits among the others</param>
/// <param name="Place">−1 is left, 1 is right</param>
/// <param name="Hall">how much of it the hall answers</param>
public sealed record Voice(string Name, Func<double, double, float[]> Render, double Level = 1, double Place = 0, double Hall = 0.3)
{
    readonly ConcurrentDictionary<(double, int), float[]> notes = new();

    public float[] Note(double pitch, double seconds) =>
        notes.GetOrAdd((pitch, (int)Math.Round(seconds * 1000)), key => Render(key.Item1, key.Item2 / 1000.0));
}

/// <summary>What a sustained tone is made of.</summary>
sealed record Tone
{
    public required Func<int, double, double> Partial { get; init; }   // strength by number and frequency
    public double Attack { get; init; } = 0.05;
    public double Release { get; init; } = 0.12;
    public double Vibrato { get; init; }
    public double[] Detune { get; init; } = [0];
    public double Breath { get; init; }
    public double Swell { get; init; }   // how much softer and darker a note begins

    const int TableSize = 2048;

    public float[] Render(double pitch, double seconds)
    {
        double frequency = Instruments.Frequency(pitch);
        (float[] dark, float[] bright) = Tables(frequency);
        int length = Sound.Length(seconds + Release);
        var samples = new float[length];
        double[] phases = [.. Detune.Select((_, i) => i * 0.37)];
        float[]? air = Breath > 0 ? Materials.Noise(seconds + Release + 0.01, (int)pitch).BandPass(frequency * 2, 0.8).Samples : null;
        double scale = 1 / Math.Sqrt(Detune.Length);
        for (int i = 0; i < length; i++)
        {
            double t = i / (double)Sound.Rate;
            double gain = Math.Min(1, t / Attack) * (t > seconds ? Math.Max(0, 1 - (t - seconds) / Release) : 1);
            double open = 1 - Swell * Math.Exp(-t * 5);
            double wave = Vibrato * Math.Min(1, t * 2.2) * Math.Sin(Math.Tau * 5.3 * t + pitch);
            double sum = 0;
            for (int v = 0; v < phases.Length; v++)
            {
                phases[v] += frequency * (1 + (Detune[v] + wave) * 0.0578 / 100) / Sound.Rate;
                double position = (phases[v] - Math.Floor(phases[v])) * TableSize;
                int at = (int)position;
                double rest = position - at;
                sum += (dark[at] + (dark[at + 1] - dark[at]) * rest) * (1 - open) + (bright[at] + (bright[at + 1] - bright[at]) * rest) * open;
            }
            samples[i] = (float)((sum * scale + (air != null ? air[i] * Breath : 0)) * gain * (0.55 + 0.45 * open));
        }
        return samples;
    }

    (float[], float[]) Tables(double frequency)
    {
        var dark = new float[TableSize + 1];
        var bright = new float[TableSize + 1];
        double power = 0;
        for (int n = 1; n <= 40 && n * frequency < 15000; n++)
        {
            // Air and wood take the edge off the highest partials.
            double strength = Partial(n, frequency * n) / (1 + Math.Pow(frequency * n / 4500, 2));
            power += strength * strength;
            for (int i = 0; i <= TableSize; i++)
            {
                float wave = (float)(strength * Math.Sin(Math.Tau * n * i / TableSize + n * n * 0.3));
                bright[i] += wave;
                dark[i] += wave / (1 + 0.5f * (n - 1));
            }
        }
        float level = (float)(1 / Math.Sqrt(Math.Max(1e-9, power)));
        for (int i = 0; i <= TableSize; i++) (dark[i], bright[i]) = (dark[i] * level, bright[i] * level);
        return (dark, bright);
    }
}
