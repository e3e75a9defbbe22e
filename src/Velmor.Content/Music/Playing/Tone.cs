/*
 * Renders sustained notes from wave tables. On the first use of a pitch, Tables adds up the
 * partials into single cycles, dark and bright, for both ends of the vibrato, and the cache keeps
 * them for later calls. Render then runs one phase for each entry of Detune through these cycles
 * and blends them, while slow movements of pitch, colour and level are renewed every Control
 * samples. Cached waves are only read.
 */
using System.Collections.Concurrent;
using Velmor.Content.Sounds.Synthesis;

namespace Velmor.Content.Music.Playing;

/// <summary>What a sustained tone is made of.</summary>
sealed record Tone
{
    /// <summary>
    /// The results end up in cached tables, so this must depend on its arguments alone.
    /// </summary>
    public required Func<int, double, double> Partial { get; init; }   // strength by number and frequency
    /// <summary>
    /// Must be above zero, because the first sample divides a time of zero by it.
    /// </summary>
    public double Attack { get; init; } = 0.05;
    public double Release { get; init; } = 0.12;
    public double Vibrato { get; init; }
    public double[] Detune { get; init; } = [0];
    public double Breath { get; init; }
    public double Swell { get; init; }   // how much softer and darker a note begins

    const int TableSize = 2048, Control = 32;
    const double Cent = 0.000578;

    static readonly float[] Sine = [.. Enumerable.Range(0, TableSize).Select(i => (float)Math.Sin(Math.Tau * i / TableSize))];
    readonly ConcurrentDictionary<double, float[][]> tables = new();

    public float[] Render(double pitch, double seconds)
    {
        double frequency = Instruments.Frequency(pitch);

        // The body answers each partial differently, so a note that sways in pitch also glitters.
        double sway = Math.Max(Vibrato, 6) * Cent;
        // The order is dark and bright at the low end, then dark and bright at the high end; the
        // loop below relies on it. The sway is at least 6 cents, so drift changes the colour even
        // without vibrato.
        float[][] waves = tables.GetOrAdd(pitch, _ => [.. Tables(frequency, frequency * (1 - sway)), .. Tables(frequency, frequency * (1 + sway))]);
        int length = Sound.Length(seconds + Release);
        var samples = new float[length];
        double[] phases = [.. Detune.Select((_, i) => i * 0.37)], steps = new double[phases.Length];
        // The extra 0.01 s keeps the noise from ending before the samples do.
        float[]? air = Breath > 0 ? Materials.Noise(seconds + Release + 0.01, (int)(pitch * 50)).BandPass(frequency * 2, 0.8).Samples : null;
        float scale = (float)(1 / Math.Sqrt(Detune.Length)), level = 0, side = 0, open = 0;
        for (int i = 0; i < length; i++)
        {
            double t = i / (double)Sound.Rate;
            if (i % Control == 0)
            {
                double drift = 0.5 * Math.Sin(Math.Tau * 0.9 * t + pitch * 11.7) + 0.3 * Math.Sin(Math.Tau * 2.3 * t + pitch * 12.9)
                    + 0.2 * Math.Sin(Math.Tau * 7.1 * t + pitch * 9);
                // Vibrato waits for 0.12 s and is full after about 0.45 s.
                double wave = Math.Clamp((t - 0.12) * 3, 0, 1) * Math.Sin(Math.Tau * 5.3 * t + 0.4 * drift + pitch * 9);
                open = (float)(1 - Swell * Math.Exp(-t * 5));
                side = (float)Math.Clamp(0.5 + (Vibrato > 8 ? 0.5 * wave : 0) + 0.35 * drift, 0, 1);
                level = (float)((0.55 + 0.45 * open) * (1 + 0.08 * drift));
                for (int v = 0; v < steps.Length; v++) steps[v] = frequency * (1 + (Detune[v] + Vibrato * wave + 4 * drift) * Cent) / Sound.Rate;
            }
            // The release multiplies the attack, so a note shorter than its attack fades from the
            // level it has reached, without a jump.
            float gain = (float)(Math.Min(1, t / Attack) * (t > seconds ? Math.Max(0, 1 - (t - seconds) / Release) : 1)), sum = 0;
            for (int v = 0; v < phases.Length; v++)
            {
                phases[v] += steps[v];
                if (phases[v] >= 1) phases[v]--;
                float position = (float)(phases[v] * TableSize);
                // Rounding to float can lift a phase just below 1 to position 2048; the limit
                // keeps the next point inside the table.
                int at = Math.Min((int)position, TableSize - 1);
                float rest = position - at;
                float one = Read(waves[0], at, rest) * (1 - open) + Read(waves[1], at, rest) * open;
                float two = Read(waves[2], at, rest) * (1 - open) + Read(waves[3], at, rest) * open;
                sum += one + (two - one) * side;
            }
            samples[i] = (sum * scale + (air != null ? air[i] * (float)Breath : 0)) * gain * level;
        }
        return samples;
    }

    static float Read(float[] table, int at, float rest) => table[at] + (table[at + 1] - table[at]) * rest;

    /// <summary>A dark and a bright wave.</summary>
    /// <param name="heard">where the body hears the note at this end of its vibrato</param>
    float[][] Tables(double frequency, double heard)
    {
        // The extra point repeats the first, so Read can interpolate across the end of the cycle.
        var dark = new float[TableSize + 1];
        var bright = new float[TableSize + 1];
        double power = 0;
        for (int n = 1; n <= 40 && n * frequency < 15000; n++)
        {
            // Air and wood take the edge off the highest partials; the body's own ripples colour them all.
            double strength = Partial(n, heard * n) * Math.Exp(0.55 * Math.Sin(70 * Math.Log(heard * n))) / (1 + Math.Pow(frequency * n / 6500, 2));
            power += strength * strength;
            // Phases that grow with the square of n keep the partials from peaking together.
            int phase = (int)(n * n * 0.3 / Math.Tau * TableSize);
            // The dark wave has the third partial at half strength and the eleventh at a sixth.
            float size = (float)strength, soft = size / (1 + 0.5f * (n - 1));
            for (int i = 0; i <= TableSize; i++)
            {
                float wave = Sine[(n * i + phase) % TableSize];
                bright[i] += size * wave;
                dark[i] += soft * wave;
            }
        }
        // Both waves are scaled by the power of the bright one, so the dark one stays quieter.
        float level = (float)(1 / Math.Sqrt(Math.Max(1e-9, power)));
        for (int i = 0; i <= TableSize; i++) (dark[i], bright[i]) = (dark[i] * level, bright[i] * level);
        return [dark, bright];
    }
}
