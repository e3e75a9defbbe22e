/*
 * Makes the raw sounds that the effects are mixed from: struck bodies as sums of fading sines, and
 * air, paper and footsteps as filtered noise. Struck and Ringing do the work for the tonal ones,
 * Noise for the rest, and Fade, Swell and Edges shape the volume. Randomness comes from seeds, so
 * the same arguments give the same samples. Pitches are in hertz, and times, including ring, in
 * seconds.
 */
namespace Velmor.Content.Sounds.Synthesis;

/// <summary>What the things on the table are made of, and how they sound when they are touched.</summary>
public static class Materials
{
    /// <summary>Something hard that is struck: partials that ring and fade, the high ones sooner.</summary>
    public static Sound Struck(double pitch, double ring, double[] partials, double brightness = 0.6, double beating = 0)
    {
        // At ring seconds the first partial is down to exp(-3.2), about 4 percent; at 2.2 times
        // that it is below a thousandth, so little is cut off.
        double length = ring * 2.2;
        return Sound.From(length, t =>
        {
            double sum = 0, gain = 1;
            for (int i = 0; i < partials.Length; i++, gain *= brightness)
            {
                double frequency = pitch * partials[i];
                // Stops at the first partial that is too high, so the list must be in rising
                // order.
                if (frequency > 18000) break;
                double fade = Math.Exp(-t * (1 + i * 0.6) * 3.2 / ring);
                // With beating, a second sine lies slightly above the partial, and the two swell
                // against each other: Metal(520) gives 1.04 beats a second on its lowest partial.
                sum += gain * fade * (Math.Sin(Math.Tau * frequency * t) + (beating > 0 ? Math.Sin(Math.Tau * (frequency + beating * (i + 1)) * t) : 0));
            }
            // The short ramps at both ends start and finish the wave near zero, which avoids a
            // click.
            return sum * Math.Min(1, t / 0.0006) * Math.Min(1, (length - t) / 0.01);
        });
    }

    /// <summary>
    /// The noise is the tap of the contact. Its band follows the pitch within limits: 390 hertz
    /// would give 1560 and is raised to 1800. The pitch also seeds it, so equal knocks are
    /// identical.
    /// </summary>
    public static Sound Wood(double pitch, double ring = 0.09) =>
        Ringing(Math.Min(0.3, ring * 2.5), pitch, WoodModes, ring * 0.5).Add(Noise(0.03, (int)pitch)
            .BandPass(Math.Clamp(pitch * 4, 1800, 5200), 0.6).Shape(Fade(4)), 0, 1.3);

    // Wood has many modes close together, and each is over at once: a knock, not a note.
    static readonly (double Ratio, double Strength)[] WoodModes =
    [
        (1, 1), (1.31, 0.7), (1.72, 0.8), (2.14, 0.55), (2.57, 0.6), (3.3, 0.45), (4.21, 0.4), (5.2, 0.3), (6.13, 0.25),
    ];

    // A bell's strike note is its second partial; the hum below it is soft.
    static readonly (double Ratio, double Strength)[] BellModes =
    [
        (0.5, 0.25), (1, 0.7), (1.19, 0.35), (1.5, 0.3), (2, 1), (2.74, 0.45), (3.76, 0.3), (5.1, 0.16),
    ];

    static Sound Ringing(double length, double pitch, (double Ratio, double Strength)[] modes, double ring) =>
        Sound.From(length, t =>
        {
            double sum = 0;
            // Too high modes are skipped one by one, so their order is free. Higher ones die
            // sooner: ratio 1 fades at rate 1, ratio 5.2 at 2.68.
            foreach ((double ratio, double strength) in modes)
                if (pitch * ratio < 18000) sum += strength * Math.Exp(-t * (0.6 + 0.4 * ratio) / ring) * Math.Sin(Math.Tau * pitch * ratio * t);
            return sum * Math.Min(1, t / 0.0005) * Math.Min(1, (length - t) / 0.01);
        });

    public static Sound Metal(double pitch, double ring = 0.5) =>
        Struck(pitch, ring, [1, 1.52, 2.41, 3.16, 4.53, 5.87], 0.66, pitch * 0.002).Add(Noise(0.008, (int)pitch).HighPass(2500).Shape(Fade(3)), 0, 0.4);

    public static Sound Coin(double pitch = 3300, double ring = 0.22) =>
        Struck(pitch, ring, [1, 1.83, 2.71, 3.87], 0.6, 9).Add(Wood(900, 0.02), 0, 0.25);

    public static Sound Bell(double pitch, double ring = 1.1) => Ringing(ring * 2, pitch, BellModes, ring * 0.5);

    public static Sound Glass(double pitch, double ring = 0.6) => Struck(pitch, ring, [1, 2.32, 4.25, 6.6], 0.45, 0.4);

    public static Sound Noise(double seconds, int seed)
    {
        // The added constant keeps seed 0 from starting at state 0, where the shifts below would
        // stay for good.
        uint state = (uint)seed * 2654435761u + 12345;
        // The state moves on with each call, so this relies on Sound.From asking for the samples
        // once and in order.
        return Sound.From(seconds, _ =>
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            return state / 2147483648.0 - 1;
        });
    }

    /// <summary>A sheet that is moved: hiss that wanders in pitch, roughened by folds.</summary>
    /// <param name="peak">where it is loudest; under a finger at once</param>
    public static Sound Paper(double seconds, int seed, double from = 2200, double to = 4800, double peak = 0.35)
    {
        Sound folds = Noise(seconds, seed + 7).LowPass(45);
        Sound sheet = Noise(seconds, seed).BandPass(share => from + (to - from) * share, 1.1);
        // The slow noise turns into a gain between 0.25 and 1.85. Both sounds have the same
        // length, so one index serves for both.
        for (int i = 0; i < sheet.Samples.Length; i++) sheet.Samples[i] *= 0.25f + Math.Min(1.6f, Math.Abs(folds.Samples[i]) * 22);
        return sheet.Shape(Swell(peak));
    }

    /// <summary>Air that is pushed aside.</summary>
    public static Sound Whoosh(double seconds, int seed, double from = 300, double to = 1500) =>
        Noise(seconds, seed).BandPass(share => from + (to - from) * Math.Sin(Math.PI * share), 1.6).Shape(Swell(0.45));

    /// <summary>
    /// The squared term makes the pitch climb as pitch * (1 + 6.4 * t): 330 hertz reaches about 583
    /// after 0.12 seconds.
    /// </summary>
    public static Sound Drop(double pitch, double seconds = 0.09) =>
        Sound.From(seconds, t => Math.Sin(Math.Tau * (pitch * t + pitch * 3.2 * t * t)) * Math.Exp(-t * 3.5 / seconds) * Edges(t, seconds));

    /// <summary>Small dry bits that are poured: many tiny ticks, most of them at once.</summary>
    public static Sound Grains(double seconds, int seed, double pitch = 4200, int count = 60)
    {
        var random = new Random(seed);
        var sound = Sound.From(seconds, _ => 0);
        for (int i = 0; i < count; i++)
        {
            // Multiplying two random numbers crowds the starts towards the beginning, on average
            // at a quarter of the span. Seconds must exceed 0.02, or the start turns negative; a
            // grain lasts under 0.012, so none runs past the end. The order of the random draws is
            // part of the result.
            double at = random.NextDouble() * random.NextDouble() * (seconds - 0.02);
            Sound grain = Noise(0.004 + 0.008 * random.NextDouble(), seed + i).BandPass(pitch * (0.6 + 0.8 * random.NextDouble()), 2.5).Shape(Fade(3));
            sound.Add(grain, at, 0.3 + 0.7 * random.NextDouble());
        }
        return sound;
    }

    /// <summary>
    /// The exponential term drops the pitch quickly, from about 3.5 times its value to nearly the
    /// value itself: 70 hertz starts near 246 and is near 81 after 0.1 seconds.
    /// </summary>
    public static Sound Thud(double pitch = 70, double seconds = 0.28) =>
        Sound.From(seconds, t => Math.Sin(Math.Tau * (pitch * t + pitch * 0.09 * (1 - Math.Exp(-t * 28)))) * Math.Exp(-t * 4.5 / seconds) * Edges(t, seconds))
            .Add(Noise(0.05, (int)pitch).LowPass(500).Shape(Fade(3)), 0, 0.7);

    /// <summary>
    /// More weight means lower and longer: 2 gives a thud of 47.5 hertz for 0.24 seconds.
    /// </summary>
    public static Sound Step(int seed, double weight = 1) =>
        Thud(95 / weight, 0.12 * weight).Add(Noise(0.09, seed).BandPass(1100 / weight, 0.9).Shape(Fade(2.5)), 0.008, 0.55);

    public static Sound Steam(double seconds, int seed) => Noise(seconds, seed).HighPass(2600).LowPass(share => 9000 - 5000 * share).Shape(Swell(0.12));

    public static Sound Cogs(double seconds, double rate, int seed)
    {
        var sound = Sound.From(seconds, _ => 0);
        // The seed only shifts where the cycle of 1500, 1740 and 1980 hertz begins. A late tick
        // may ring past the requested seconds, and Add then lengthens the sound.
        for (int i = 0; i / rate < seconds - 0.03; i++)
            sound.Add(Wood(1500 + 240 * ((i + seed) % 3), 0.02).Add(Metal(2600, 0.03), 0, 0.3), i / rate, 0.7 + 0.3 * (i % 2));
        return sound;
    }

    static double Edges(double t, double seconds) => Math.Min(1, t / 0.002) * Math.Min(1, (seconds - t) / 0.01);

    /// <summary>
    /// Expects a share from 0 to 1, as Shape supplies; a higher power drops faster, and Fade(3) is
    /// at 0.125 halfway.
    /// </summary>
    public static Func<double, double> Fade(double power) => share => Math.Pow(1 - share, power);

    /// <param name="peak">where the sound is loudest</param>
    public static Func<double, double> Swell(double peak) =>
        share => share < peak ? Math.Sin(share / peak * Math.PI / 2) : Math.Cos((share - peak) / (1 - peak) * Math.PI / 2);
}
