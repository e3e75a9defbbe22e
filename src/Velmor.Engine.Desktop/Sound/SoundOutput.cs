using Microsoft.Xna.Framework.Audio;

namespace Velmor.Engine.Desktop;

/// <summary>Plays clips; without a sound device it stays silent and says so once.</summary>
sealed class SoundOutput
{
    static readonly object Silence = new();
    readonly Dictionary<AudioClip, SoundEffect?> effects = [];
    readonly List<SoundEffectInstance> playing = [];
    bool works = true;

    public object Start(AudioClip clip, float loudness, bool loop)
    {
        if (!works) return Silence;
        try
        {
            if (EffectOf(clip) is not { } effect) return Silence;
            ForgetFinished();
            SoundEffectInstance voice = effect.CreateInstance();
            voice.IsLooped = loop;
            voice.Volume = Math.Clamp(loudness, 0, 1);
            voice.Play();
            playing.Add(voice);
            return voice;
        }
        catch (InstancePlayLimitException)
        {
            return Silence;   // too much at once: nobody misses one more
        }
        catch (Exception error)
        {
            works = false;
            Log.Warning($"There is no sound: {error.Message}");
            return Silence;
        }
    }

    public void SetLoudness(object voice, float loudness)
    {
        if (voice is SoundEffectInstance { IsDisposed: false } instance) instance.Volume = Math.Clamp(loudness, 0, 1);
    }

    public void Stop(object voice)
    {
        if (voice is not SoundEffectInstance { IsDisposed: false } instance) return;
        instance.Stop();
        playing.Remove(instance);
        instance.Dispose();
    }

    void ForgetFinished()
    {
        for (int i = playing.Count - 1; i >= 0; i--)
        {
            if (playing[i].State != SoundState.Stopped) continue;
            playing[i].Dispose();
            playing.RemoveAt(i);
        }
    }

    SoundEffect? EffectOf(AudioClip clip)
    {
        if (effects.TryGetValue(clip, out SoundEffect? effect)) return effect;
        return effects[clip] = Load(clip);
    }

    static SoundEffect? Load(AudioClip clip)
    {
        try
        {
            using var stream = new MemoryStream(clip.ReadBytes());
            return SoundEffect.FromStream(stream);
        }
        catch (Exception error) when (error is IOException or ArgumentException or InvalidDataException)
        {
            Log.Warning($"The sound \"{clip.Name}\" cannot be played: {error.Message}");
            return null;
        }
    }
}
