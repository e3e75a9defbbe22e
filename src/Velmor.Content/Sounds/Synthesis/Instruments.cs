namespace Velmor.Content.Sounds.Synthesis;

/// <summary>Short musical signals. Notes are numbered in half tones; 60 is the middle C.</summary>
public static class Instruments
{
    public static double Frequency(double note) => 440 * Math.Pow(2, (note - 69) / 12);

    public static Sound Horn(double note, double seconds, double brightness = 1)
    {
        double frequency = Frequency(note);
        return Sound.From(seconds + 0.12, t =>
        {
            double swell = 0.72 + 0.28 * Math.Sin(Math.PI * Math.Min(1, 0.15 + 0.85 * t / seconds));
            double blow = Math.Min(1, t / 0.045) * (t > seconds ? Math.Max(0, 1 - (t - seconds) / 0.12) : 1) * swell, sum = 0;
            double vibrato = t > 0.2 ? 0.004 * Math.Sin(Math.Tau * 5.2 * t) : 0;
            for (int i = 1; i < 12 && frequency * i < 9000; i++)
                sum += Math.Sin(Math.Tau * frequency * i * t + i * vibrato * 10) * Math.Pow(blow, 0.6 + i * 0.35) * Math.Exp(-i * 0.42 / brightness);
            return sum;
        });
    }

    /// <param name="softness">how steeply the partials fall: 1 is a fingernail, 2 a soft thumb</param>
    public static Sound Pluck(double note, double seconds = 0.7, double softness = 1.3)
    {
        double frequency = Frequency(note);
        // The filter in the loop delays by its share, the all-pass by the rest of the period: the string is in tune.
        double damping = Math.Clamp(0.5 - (note - 55) * 0.011, 0.12, 0.5), exact = Sound.Rate / frequency - damping;
        int period = (int)(exact - 0.3);
        double rest = exact - period, turn = (1 - rest) / (1 + rest);
        float[] line = Plucked(period, (int)(note * 70), softness);
        double loss = Math.Pow(0.001, period / (Sound.Rate * (4.5 - (note - 48) * 0.05)));
        int at = 0;
        double before = 0, passedIn = 0, passedOut = 0;
        return Sound.From(seconds, _ =>
        {
            double value = line[at], soft = (1 - damping) * value + damping * before;
            before = value;
            passedOut = turn * (soft - passedOut) + passedIn;
            passedIn = soft;
            line[at] = (float)(passedOut * loss);
            at = (at + 1) % period;
            return value;
        }).Shape(share => Math.Min(1, (1 - share) * 12));
    }

    // One wave of the string as the finger leaves it, a little different each time.
    static float[] Plucked(int period, int seed, double softness)
    {
        var random = new Random(seed);
        var wave = new float[period];
        for (int n = 1; n <= 40 && n < period / 4; n++)
        {
            double strength = Math.Pow(n, -softness) * (0.75 + 0.5 * random.NextDouble()) * (random.Next(2) * 2 - 1);
            for (int i = 0; i < period; i++) wave[i] += (float)(strength * Math.Sin(Math.Tau * n * i / period));
        }
        return wave;
    }

    public static Sound Drum(double pitch = 80, double seconds = 0.5) =>
        Materials.Thud(pitch, seconds).Add(Materials.Noise(0.14, 3).BandPass(320, 0.8).Shape(Materials.Fade(3)), 0, 0.35);

    /// <summary>Notes one after another on one instrument.</summary>
    public static Sound Phrase(Func<double, double, Sound> instrument, params (double Note, double At, double Seconds)[] notes)
    {
        var sound = new Sound([]);
        foreach ((double note, double at, double seconds) in notes) sound.Add(instrument(note, seconds), at);
        return sound;
    }
}
