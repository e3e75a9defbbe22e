namespace Velmor.Engine;

/// <summary>Loudness of whole groups of sources.</summary>
public sealed class AudioMixer
{
    const float Silence = -144;

    readonly Dictionary<string, float> groups = [];

    AudioMixer() => App.Resetting += groups.Clear;

    public static AudioMixer Main { get; } = new();

    /// <param name="group">"Music" or "UI".</param>
    /// <param name="decibels">0 leaves it as it is, −144 is silence.</param>
    public void Set(string group, float decibels)
    {
        groups[group] = decibels;
        AudioSource.RefreshLoudness();
    }

    public float Get(string group) => groups.GetValueOrDefault(group);

    internal float FactorOf(string group) => Get(group) is var decibels && decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);
}
