using Microsoft.Xna.Framework.Audio;

namespace Velmor.Engine.Desktop;

/// <summary>Plays clips; without a sound device it stays silent and says so once.</summary>
sealed class SoundOutput
{
    /// <summary>Longer clips are music: they are read beside the running game and forgotten when another one comes.</summary>
    const float LongestEffect = 15;

    /// <summary>Longer effects are signals with notes of their own; shorter ones never sound quite the same twice.</summary>
    const float LongestNoise = 1.2f;

    readonly Dictionary<AudioClip, SoundEffect?> effects = [];
    readonly List<Voice> playing = [];
    bool works = true;

    public object Start(AudioClip clip, float loudness, bool loop)
    {
        ForgetFinished();
        var voice = new Voice(clip, loudness, loop);
        if (!works) return voice;
        playing.Add(voice);
        if (effects.TryGetValue(clip, out SoundEffect? known)) Play(voice, known);
        else if (!IsMusic(clip)) Play(voice, effects[clip] = Make(Samples.Of(clip)));
        else
        {
            Try(SoundEffect.Initialize);   // here, because other threads must not
            Task.Run(() =>
            {
                SoundEffect? effect = Make(Samples.Of(clip));
                MainThread.Post(() => PlayMusic(voice, effect));
            });
        }
        return voice;
    }

    public void SetLoudness(object voice, float loudness) => ((Voice)voice).SetLoudness(loudness);

    public void Stop(object voice)
    {
        ((Voice)voice).Stop();
        playing.Remove((Voice)voice);
    }

    static bool IsMusic(AudioClip clip) => clip.Seconds > LongestEffect;

    void PlayMusic(Voice voice, SoundEffect? effect)
    {
        if (voice.HasFinished || effects.ContainsKey(voice.Clip)) effect?.Dispose();   // it comes too late, or for the second time
        else
        {
            ForgetFinished();
            foreach (AudioClip old in effects.Keys.Where(clip => IsMusic(clip) && !playing.Exists(other => other.Clip == clip)).ToArray())
                if (effects.Remove(old, out SoundEffect? unused)) unused?.Dispose();
            effects[voice.Clip] = effect;
        }
        if (!voice.HasFinished) Play(voice, effects[voice.Clip]);
    }

    SoundEffect? Make(Samples samples)
    {
        SoundEffect? effect = null;
        if (samples.Data is { Length: > 0 }) Try(() => effect = new SoundEffect(samples.Data, samples.Rate, (AudioChannels)samples.Channels));
        return effect;
    }

    void Play(Voice voice, SoundEffect? effect)
    {
        if (effect == null) voice.Stop();
        else Try(() => voice.Start(effect));
    }

    void Try(Action action)
    {
        if (!works) return;
        try
        {
            action();
        }
        catch (InstancePlayLimitException)
        {
            // Too much at once: nobody misses one more.
        }
        catch (Exception error)
        {
            works = false;
            Log.Warning($"There is no sound: {error.Message}");
        }
    }

    void ForgetFinished()
    {
        for (int i = playing.Count - 1; i >= 0; i--)
            if (playing[i].HasFinished) Stop(playing[i]);
    }

    readonly record struct Samples(byte[]? Data, int Rate, int Channels)
    {
        public static Samples Of(AudioClip clip)
        {
            byte[]? data = clip.ReadSamples(out int rate, out int channels);
            return new(data, rate, channels);
        }
    }

    /// <summary>One start of a clip. It may be changed and stopped before its samples are there.</summary>
    sealed class Voice(AudioClip clip, float loudness, bool loop)
    {
        SoundEffectInstance? instance;
        readonly float touch = loop || clip.Seconds > LongestNoise ? 1 : 0.89f + 0.11f * Random.Shared.NextSingle();
        bool stopped;

        public AudioClip Clip => clip;
        public bool HasFinished => stopped || instance is { State: SoundState.Stopped };

        public void Start(SoundEffect effect)
        {
            instance = effect.CreateInstance();
            instance.IsLooped = loop;
            if (touch < 1) instance.Pitch = 0.08f * (Random.Shared.NextSingle() - 0.5f);
            SetLoudness(loudness);
            instance.Play();
        }

        public void SetLoudness(float value)
        {
            loudness = Math.Clamp(value, 0, 1);
            if (instance != null) instance.Volume = loudness * touch;
        }

        public void Stop()
        {
            stopped = true;
            instance?.Stop();
            instance?.Dispose();
            instance = null;
        }
    }
}
