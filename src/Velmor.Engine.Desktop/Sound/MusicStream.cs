using Microsoft.Xna.Framework.Audio;

namespace Velmor.Engine.Desktop;

/// <summary>Music that is read while it plays, a part at a time: as a whole a piece would take 30 MB. Making it reads the beginning, on any thread.</summary>
sealed class MusicStream
{
    /// <summary>Samples of each channel: almost half a second.</summary>
    const int PartLength = 20_000;
    const int PartsThatWait = 3;

    readonly AudioClip clip;
    readonly bool loop;
    readonly int rate, channels;
    Task<byte[]?> next;
    int position;

    public MusicStream(AudioClip clip, bool loop)
    {
        (this.clip, this.loop) = (clip, loop);
        next = Task.FromResult(clip.ReadSamples(out rate, out channels, 0, PartLength));
    }

    /// <summary>A silent clip, or a file that cannot be read.</summary>
    public bool IsEmpty => rate == 0;

    /// <param name="ended">called when all of it has been heard</param>
    public SoundEffectInstance Open(Action ended)
    {
        var output = new DynamicSoundEffectInstance(rate, (AudioChannels)channels);
        GoOn(output, ended);
        return output;
    }

    /// <summary>
    /// Looks once a frame whether another part is needed. The framework asks only once for each, so the music would end where one is late.
    /// A lost device would swallow all that it gets at once.
    /// </summary>
    void GoOn(DynamicSoundEffectInstance output, Action ended)
    {
        if (output.IsDisposed) return;
        MainThread.Post(() => GoOn(output, ended));
        if (!SoundDevice.Works || !next.IsCompleted || output.PendingBufferCount >= PartsThatWait) return;
        if (next.Result is { Length: > 0 } part)
        {
            output.SubmitBuffer(part);
            position += part.Length / (2 * channels);
            next = Task.Run(ReadNext);
        }
        else if (output.PendingBufferCount == 0) ended();
    }

    byte[]? ReadNext()
    {
        byte[]? part = clip.ReadSamples(out _, out _, position, PartLength);
        if (!loop || part is { Length: > 0 }) return part;
        position = 0;
        return clip.ReadSamples(out _, out _, position, PartLength);
    }
}
