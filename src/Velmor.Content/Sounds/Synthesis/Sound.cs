namespace Velmor.Content.Sounds.Synthesis;

/// <summary>Samples of one channel at 44,100 a second, with the few operations that sounds are put together by.</summary>
public sealed class Sound(float[] samples)
{
    public const int Rate = 44100;

    public float[] Samples { get; private set; } = samples;

    public static int Length(double seconds) => (int)Math.Round(seconds * Rate);

    /// <param name="wave">the value at a time in seconds</param>
    public static Sound From(double seconds, Func<double, double> wave)
    {
        var samples = new float[Length(seconds)];
        for (int i = 0; i < samples.Length; i++) samples[i] = (float)wave(i / (double)Rate);
        return new(samples);
    }

    /// <summary>Lays another sound over this one; it grows where the other one is longer.</summary>
    public Sound Add(Sound other, double at = 0, double gain = 1)
    {
        int start = Length(at);
        if (start + other.Samples.Length > Samples.Length)
        {
            float[] longer = new float[start + other.Samples.Length];
            Samples.CopyTo(longer, 0);
            Samples = longer;
        }
        for (int i = 0; i < other.Samples.Length; i++) Samples[start + i] += (float)(other.Samples[i] * gain);
        return this;
    }

    public Sound Gain(double gain) => Shape(_ => gain);

    /// <param name="envelope">the gain at a share of the sound's length, 0 to 1</param>
    public Sound Shape(Func<double, double> envelope)
    {
        for (int i = 0; i < Samples.Length; i++) Samples[i] *= (float)envelope(i / (double)Samples.Length);
        return this;
    }

    /// <summary>A gentle overload: louder parts are pressed together, which makes a thin sound full.</summary>
    public Sound Drive(double amount)
    {
        for (int i = 0; i < Samples.Length; i++) Samples[i] = (float)Math.Tanh(Samples[i] * amount);
        return this;
    }

    /// <summary>The walls of a small room: a handful of early echoes and a short tail.</summary>
    public Sound Room(double amount = 0.25, double tail = 0.35)
    {
        int extra = Length(tail);
        var result = new float[Samples.Length + extra];
        Samples.CopyTo(result, 0);
        double[] delays = [0.0113, 0.0171, 0.0237, 0.0319];
        foreach (double delay in delays)
        {
            int step = Length(delay);
            double back = Math.Pow(0.001, delay / tail);
            var line = new float[result.Length];
            double damped = 0;
            for (int i = step; i < line.Length; i++)
            {
                double input = i - step < Samples.Length ? Samples[i - step] : 0;
                damped += 0.45 * (line[i - step] - damped);
                line[i] = (float)(input + damped * back);
            }
            for (int i = 0; i < line.Length; i++) result[i] += (float)(line[i] * amount / delays.Length);
        }
        Samples = result;
        return this;
    }

    /// <summary>Blends the end into the start, so that the sound can be repeated without a seam.</summary>
    public Sound Loop(double blend)
    {
        int count = Length(blend), length = Samples.Length - count;
        var result = Samples[..length];
        for (int i = 0; i < count; i++)
        {
            double share = i / (double)count;
            result[i] = (float)(Samples[i] * Math.Sqrt(share) + Samples[length + i] * Math.Sqrt(1 - share));
        }
        Samples = result;
        return this;
    }
}
