/*
 * Turns each clip into a voice, the handle by which a caller later changes its loudness or stops
 * it. Clips of up to 15 seconds are read whole and kept as effects; longer ones are opened on a
 * worker task and started back on the main thread. Creating and starting sounds goes through Try,
 * where any failure except too many instances silences all later starts.
 */
using Microsoft.Xna.Framework.Audio;

namespace Velmor.Engine.Desktop;

/// <summary>Plays clips; without a sound device it stays silent and says so once.</summary>
sealed class SoundOutput
{
    /// <summary>Longer clips are music.</summary>
    const float LongestEffect = 15;

    /// <summary>Longer effects are signals with notes of their own; shorter ones never sound quite the same twice.</summary>
    const float LongestNoise = 1.2f;

    /// <summary>
    /// Null marks a clip that gave no effect, so its file is not read again at every start.
    /// </summary>
    readonly Dictionary<AudioClip, SoundEffect?> effects = [];
    readonly List<Voice> playing = [];
    bool works = true;

    public object Start(AudioClip clip, float loudness, bool loop)
    {
        ForgetFinished();
        var voice = new Voice(clip, loudness, loop);
        if (!works) return voice;
        playing.Add(voice);
        if (clip.Seconds > LongestEffect) StartMusic(voice, clip, loop);
        else if (!SoundDevice.Exists) voice.Stop();
        else
        {
            if (!effects.TryGetValue(clip, out SoundEffect? effect)) effects[clip] = effect = Make(clip);
            if (effect == null) voice.Stop();
            else Try(() => voice.Start(effect.CreateInstance()));
        }
        return voice;
    }

    public void SetLoudness(object voice, float loudness) => ((Voice)voice).SetLoudness(loudness);

    public void Stop(object voice)
    {
        ((Voice)voice).Stop();
        playing.Remove((Voice)voice);
    }

    void StartMusic(Voice voice, AudioClip clip, bool loop)
    {
        // While there is no device this posts itself again and again; stopping the voice ends
        // that.
        if (voice.HasFinished) return;
        if (!SoundDevice.Exists)
        {
            MainThread.Post(() => StartMusic(voice, clip, loop));
            return;
        }
        Try(SoundEffect.Initialize);   // here, because other threads must not
        Task.Run(() =>
        {
            var music = new MusicStream(clip, loop);
            MainThread.Post(() => Try(() =>
            {
                if (music.IsEmpty) voice.Stop();
                else if (!voice.HasFinished) voice.Start(music.Open(ended: voice.Stop));
            }));
        });
    }

    SoundEffect? Make(AudioClip clip)
    {
        SoundEffect? effect = null;
        if (clip.ReadSamples(out int rate, out int channels) is { Length: > 0 } samples)
            Try(() => effect = new SoundEffect(samples, rate, (AudioChannels)channels));
        return effect;
    }

    /// <summary>
    /// After the first real failure actions are skipped, hence the single warning. Hitting the
    /// instance limit costs only that one sound.
    /// </summary>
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
        // Backwards, because Stop removes the entry at i.
        for (int i = playing.Count - 1; i >= 0; i--)
            if (playing[i].HasFinished) Stop(playing[i]);
    }

    /// <summary>One start of a clip. It may be changed and stopped before its samples are there.</summary>
    sealed class Voice(AudioClip clip, float loudness, bool loop)
    {
        SoundEffectInstance? instance;
        /// <summary>
        /// Drawn once per voice, so later changes keep the ratio: at 0.89 a loudness of 0.5 plays
        /// at 0.445. Loops and signals get exactly 1, which also leaves their pitch alone.
        /// </summary>
        readonly float touch = loop || clip.Seconds > LongestNoise ? 1 : 0.89f + 0.11f * Random.Shared.NextSingle();
        bool stopped;

        public bool HasFinished => stopped || instance is { State: SoundState.Stopped };

        public void Start(SoundEffectInstance sound)
        {
            instance = sound;
            if (sound is not DynamicSoundEffectInstance) sound.IsLooped = loop;   // music begins again by itself
            // At most 0.04 either way, about half a semitone, since 1 is an octave.
            if (touch < 1) instance.Pitch = 0.08f * (Random.Shared.NextSingle() - 0.5f);
            // Applies what was set while there was no instance yet.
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
            // Stays set, so music still being opened is not started afterwards. A second call
            // finds no instance and changes nothing.
            stopped = true;
            instance?.Stop();
            instance?.Dispose();
            instance = null;
        }
    }
}
