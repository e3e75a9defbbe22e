using Velmor.Content.Sounds.Synthesis;

namespace Velmor.Content.Music.Playing;

/// <summary>A recording whose end runs on into its start: what still rings at the end is heard again at the beginning.</summary>
public sealed class LoopedRecording(int length)
{
    readonly float[] left = new float[length], right = new float[length], hall = new float[length];

    public void Add(Voice voice, double pitch, double at, double seconds, double strength)
    {
        float[] note = voice.Note(pitch, seconds);
        int start = (int)Math.Round(at * Sound.Rate) % length;
        double angle = (voice.Place + 1) * Math.PI / 4, gain = strength * voice.Level;
        float toLeft = (float)(Math.Cos(angle) * gain), toRight = (float)(Math.Sin(angle) * gain), toHall = (float)(voice.Hall * gain);
        for (int i = 0, to = start; i < note.Length; i++)
        {
            left[to] += note[i] * toLeft;
            right[to] += note[i] * toRight;
            hall[to] += note[i] * toHall;
            if (++to == length) to = 0;
        }
    }

    /// <summary>Left and right in turn, at the common loudness of all music.</summary>
    public float[] Finish()
    {
        AddHall();
        double power = 0;
        for (int i = 0; i < length; i++) power += left[i] * (double)left[i] + right[i] * (double)right[i];
        double gain = 0.13 / Math.Sqrt(power / (2 * length) + 1e-12);
        var samples = new float[2 * length];
        for (int i = 0; i < length; i++) (samples[2 * i], samples[2 * i + 1]) = (Limit(left[i] * gain), Limit(right[i] * gain));
        return samples;
    }

    // Eight crossed delay lines. The first round only fills them, so that the seam hears the hall of the end.
    void AddHall()
    {
        int[] delays = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];
        const double decay = 2.1;
        var lines = delays.Select(delay => new float[delay]).ToArray();
        var damped = new float[delays.Length];
        var output = new float[delays.Length];
        float[] back = [.. delays.Select(delay => (float)Math.Pow(0.001, delay / (decay * Sound.Rate)))];
        for (int round = 0; round < 2; round++)
            for (int i = 0; i < length; i++)
            {
                int time = round * length + i;   // the lines do not know where the piece begins
                float sum = 0;
                for (int n = 0; n < delays.Length; n++)
                {
                    float value = lines[n][time % delays[n]];
                    damped[n] += 0.55f * (value - damped[n]);
                    output[n] = damped[n] * back[n];
                    sum += output[n];
                }
                sum *= 2f / delays.Length;
                for (int n = 0; n < delays.Length; n++) lines[n][time % delays[n]] = hall[i] + output[n] - sum;
                if (round == 0) continue;
                left[i] += (output[0] - output[2] + output[4] - output[6]) * 0.5f;
                right[i] += (output[1] - output[3] + output[5] - output[7]) * 0.5f;
            }
    }

    static float Limit(double value)
    {
        double size = Math.Abs(value);
        return (float)(size < 0.55 ? value : Math.Sign(value) * (0.55 + 0.36 * Math.Tanh((size - 0.55) / 0.36)));
    }
}
