using Velmor.Content.Sounds.Synthesis;

namespace Velmor.Content.Music.Playing;

/// <summary>A recording whose end runs on into its start: what still rings at the end is heard again at the beginning.</summary>
public sealed class LoopedRecording(int length)
{
    const double Width = 1.4;   // of the room between the loudspeakers

    readonly float[] left = new float[length], right = new float[length], hall = new float[length];

    public void Add(Voice voice, double pitch, double at, double seconds, double strength, int take)
    {
        if (voice.Width == 0) Add(voice, voice.Place, pitch, at, seconds, strength, take);
        else
        {
            // Two halves of a group, one a little behind the other: that is what makes them wide.
            Add(voice, voice.Place - voice.Width, pitch, at, seconds, strength * 0.7, take);
            Add(voice, voice.Place + voice.Width, pitch, at + 0.013, seconds, strength * 0.7, take + 1);
        }
    }

    void Add(Voice voice, double place, double pitch, double at, double seconds, double strength, int take)
    {
        float[] note = voice.Note(pitch, seconds, take % Voice.Takes);
        int start = (int)Math.Round(at * Sound.Rate) % length;
        double angle = (Math.Clamp(place, -1, 1) + 1) * Math.PI / 4, gain = strength * voice.Level;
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
        double gain = 0.062 / Math.Sqrt((HeardPower(left) + HeardPower(right)) / 2 + 1e-12);
        var samples = new float[2 * length];
        for (int i = 0; i < length; i++)
        {
            double middle = (left[i] + right[i]) * gain / 2, side = (left[i] - right[i]) * gain / 2 * Width;
            (samples[2 * i], samples[2 * i + 1]) = (Limit(middle + side), Limit(middle - side));
        }
        return samples;
    }

    // The lowest notes carry much power that ears hardly notice.
    static double HeardPower(float[] samples)
    {
        double power = 0, low = 0;
        foreach (float sample in samples)
        {
            low += 0.012 * (sample - low);
            power += (sample - low) * (sample - low);
        }
        return power / samples.Length;
    }

    // Eight crossed delay lines. The last seconds fill them first, so that the seam hears the hall of the end.
    void AddHall()
    {
        int[] delays = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];
        const double decay = 2.1;
        var lines = delays.Select(delay => new float[delay]).ToArray();
        var damped = new float[delays.Length];
        var output = new float[delays.Length];
        float[] back = [.. delays.Select(delay => (float)Math.Pow(0.001, delay / (decay * Sound.Rate)))];
        int[] at = new int[delays.Length];
        for (int time = -Math.Min(length, Sound.Length(4)); time < length; time++)
        {
            int i = time < 0 ? time + length : time;
            float sum = 0;
            for (int n = 0; n < at.Length; n++)
            {
                damped[n] += 0.55f * (lines[n][at[n]] - damped[n]);
                output[n] = damped[n] * back[n];
                sum += output[n];
            }
            sum *= 2f / at.Length;
            for (int n = 0; n < at.Length; n++)
            {
                lines[n][at[n]] = hall[i] + output[n] - sum;
                if (++at[n] == lines[n].Length) at[n] = 0;
            }
            if (time < 0) continue;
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
