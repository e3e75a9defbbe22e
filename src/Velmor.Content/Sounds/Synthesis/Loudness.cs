namespace Velmor.Content.Sounds.Synthesis;

/// <summary>Brings all sounds to one loudness and takes the clicks from their ends.</summary>
public static class Loudness
{
    const double Target = 0.2, Ceiling = 0.89, Silence = 0.0015;

    public static float[] Level(Sound sound, bool loops, double relative = 1)
    {
        // A loop goes through the filter twice: its start has to follow upon its end.
        float[] samples = loops ? new Sound([.. sound.Samples, .. sound.Samples]).HighPass(28).Samples[sound.Samples.Length..] : sound.HighPass(28).Samples;
        double gain = Target * relative / Math.Max(1e-6, LoudestPart(samples));
        for (int i = 0; i < samples.Length; i++) samples[i] = Limit(samples[i] * gain);
        if (loops) return samples;

        // The last of an echo that nobody hears any more.
        int heard = Array.FindLastIndex(samples, value => Math.Abs(value) > Silence) + 1;
        samples = samples[..Math.Min(samples.Length, heard + Sound.Length(0.03))];
        int rise = Math.Min(Sound.Length(0.001), samples.Length / 4), fall = Math.Min(Sound.Length(0.012), samples.Length / 4);
        for (int i = 0; i < rise; i++) samples[i] *= i / (float)rise;
        for (int i = 0; i < fall; i++) samples[^(i + 1)] *= i / (float)fall;
        return samples;
    }

    // Ears go by the loudest tenth of a second and hardly hear the lowest tones.
    static double LoudestPart(float[] samples)
    {
        float[] heard = new Sound([.. samples]).HighPass(140).Add(new Sound([.. samples]).HighPass(1500), 0, 0.585).Samples;
        int window = Sound.Length(0.1);
        double sum = 0, loudest = 0;
        for (int i = 0; i < heard.Length; i++)
        {
            sum += heard[i] * heard[i];
            if (i >= window) sum -= heard[i - window] * heard[i - window];
            loudest = Math.Max(loudest, sum);
        }
        return Math.Sqrt(loudest / window);
    }

    static float Limit(double value)
    {
        const double bend = 0.6;
        double size = Math.Abs(value);
        if (size <= bend) return (float)value;
        return (float)(Math.Sign(value) * (bend + (Ceiling - bend) * Math.Tanh((size - bend) / (Ceiling - bend))));
    }
}
