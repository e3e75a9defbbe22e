namespace Velmor.Engine;

/// <summary>Plays one clip at a time. It keeps the clip's time itself, so sounds also end on machines without a sound device.</summary>
public sealed class AudioSource : Component
{
    static readonly List<AudioSource> playing = [];

    object? voice;
    double endsAt;
    float volume = 1;
    string group = "";

    public AudioClip? Clip { get; set; }
    /// <summary>Takes effect with the next start.</summary>
    public bool Loop { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            Refresh();
        }
    }

    /// <summary>The mixer's group; empty for none.</summary>
    public string Group
    {
        get => group;
        set
        {
            group = value;
            Refresh();
        }
    }

    /// <summary>True from the start until the clip's length has passed, also while the game is paused.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>What the back end plays it at.</summary>
    public float Loudness => volume * AudioMixer.Main.FactorOf(group);

    /// <summary>Cuts off what the source plays and starts its clip from the beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip == null || !IsActive) return;
        IsPlaying = true;
        endsAt = Loop ? double.PositiveInfinity : Clock.RealTime + Clip.Seconds - Clock.Tolerance;
        playing.Add(this);
        voice = App.BackEnd?.StartSound(Clip, Loudness, Loop);
    }

    public void Stop()
    {
        if (IsPlaying) End();
        // A machine that slept is still in the midst of what should be over: two pieces would play at once.
        if (voice != null) App.BackEnd?.StopSound(voice);
        voice = null;
    }

    protected internal override void OnDisabled() => Stop();

    void Refresh()
    {
        if (voice != null) App.BackEnd?.SetLoudness(voice, Loudness);
    }

    void End()
    {
        IsPlaying = false;
        playing.Remove(this);
    }

    internal static void RefreshLoudness()
    {
        foreach (AudioSource source in playing) source.Refresh();
    }

    /// <summary>Ends what has played to its end.</summary>
    internal static void Advance()
    {
        for (int i = playing.Count - 1; i >= 0; i--)
        {
            AudioSource source = playing[i];
            if (Clock.RealTime >= source.endsAt) source.End();
        }
    }
}
