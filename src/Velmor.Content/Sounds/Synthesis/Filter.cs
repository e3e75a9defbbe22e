/*
 * Filters a Sound in place with one shared loop, Run, which computes the low, band and high parts
 * of a sample together; the public methods differ in which part they pick. A fixed cut-off is
 * handed on as a constant function.
 */
namespace Velmor.Content.Sounds.Synthesis;

/// <summary>The usual second-order filters, with cut-offs that may move while the sound runs.</summary>
public static class Filter
{
    public static Sound LowPass(this Sound sound, double frequency, double resonance = 0.7) => sound.LowPass(_ => frequency, resonance);

    /// <param name="frequency">the cut-off at a share of the sound's length</param>
    public static Sound LowPass(this Sound sound, Func<double, double> frequency, double resonance = 0.7) =>
        Run(sound, frequency, resonance, (low, _, _) => low);

    public static Sound HighPass(this Sound sound, double frequency, double resonance = 0.7) => Run(sound, _ => frequency, resonance, (_, _, high) => high);

    public static Sound BandPass(this Sound sound, double frequency, double resonance = 1.5) => sound.BandPass(_ => frequency, resonance);

    /// <summary>
    /// The band part peaks at a gain equal to the resonance, so dividing by it brings the centre
    /// back to 1.
    /// </summary>
    public static Sound BandPass(this Sound sound, Func<double, double> frequency, double resonance = 1.5) =>
        Run(sound, frequency, resonance, (_, band, _) => band / resonance);

    static Sound Run(Sound sound, Func<double, double> frequency, double resonance, Func<double, double, double, double> output)
    {
        float[] samples = sound.Samples;
        // Resonance must be above zero, since damping is its reciprocal.
        double first = 0, second = 0, damping = 1 / resonance, g = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            // Updated at sample 0 and then about every 0.7 ms, which spares a Tan per sample. The
            // upper clamp stays below half the sample rate, 22050, where the tangent runs away.
            if (i % 32 == 0) g = Math.Tan(Math.PI * Math.Clamp(frequency(i / (double)samples.Length), 10, 20000) / Sound.Rate);
            double high = (samples[i] - first * (g + damping) - second) / (1 + g * (g + damping));
            double band = g * high + first;
            double low = g * band + second;
            // These two carry the filter's memory to the next sample, so they change only after
            // high, band and low are computed.
            first = g * high + band;
            second = g * band + low;
            samples[i] = (float)output(low, band, high);
        }
        return sound;
    }
}
