/*
 * Checks how long a source counts as playing, how loud it is and where a clip's length comes from.
 * Time passes through TestApp; one test starts the App again with a proxy back end that notes
 * which sounds it is told to stop.
 */
using System.Reflection;

namespace Velmor.Engine.Tests;

public sealed class AudioTests : IDisposable
{
    readonly TestApp app = new();
    readonly AudioSource source = new SceneObject("Source").Add<AudioSource>();
    public void Dispose() => app.Dispose();

    [Fact]
    public void A_clip_ends_without_a_sound_device_also_in_the_pause()
    {
        Clock.TimeScale = 0;
        source.Clip = new AudioClip("Click", 0.5f);
        source.Play();
        app.Run(0.3f);
        Assert.True(source.IsPlaying);
        // Play starts the clip over: 0.4 s later it still plays, though 0.7 s have passed since
        // the first call, and 0.1 s more fill its 0.5 s.
        source.Play();
        app.Run(0.4f);
        Assert.True(source.IsPlaying);
        app.Run(0.1f);
        Assert.False(source.IsPlaying);
        source.Loop = true;
        source.Play();
        app.Run(3);
        Assert.True(source.IsPlaying);
        source.Object.SetActive(false);
        Assert.False(source.IsPlaying);
    }

    /// <summary>The clock has gone on while a computer slept, the sound has not.</summary>
    [Fact]
    public void What_is_late_falls_silent_when_the_next_clip_begins()
    {
        App.Start(DispatchProxy.Create<IBackEnd, Voices>());
        source.Clip = new AudioClip("Theme", 0.01f);
        source.Play();
        // Longer than the clip's 10 ms, so by the clock it is over before the frame runs.
        Thread.Sleep(20);
        app.Frame();
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.Equal([0], Voices.Stopped);
    }

    /// <summary>
    /// Not sealed, because DispatchProxy derives a class from it at run time.
    /// </summary>
    public class Voices : DispatchProxy
    {
        public static readonly List<object> Stopped = [];
        /// <summary>
        /// Counts on for the whole process, so the first sound has the handle 0 that the test
        /// expects.
        /// </summary>
        static int started;

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            if (method!.Name == nameof(IBackEnd.StopSound)) Stopped.Add(arguments![0]!);
            return method.Name == nameof(IBackEnd.StartSound) ? started++ : null;
        }
    }

    [Fact]
    public void Loudness_is_volume_times_the_groups_decibels()
    {
        source.Group = "Music";
        source.TweenVolume(100, 1);
        app.Run(1);
        // The target of 100 ends at 1, the upper limit of the volume.
        Assert.Equal(1, source.Volume);
        AudioMixer.Main.Set("Music", -20);
        // Decibels become a factor by 10^(dB/20): -20 gives 0.1. -144 would give about 0.00000006,
        // but exactly 0 is expected below.
        Assert.Equal(0.1f, source.Loudness, 4);
        AudioMixer.Main.Set("Music", -144);
        Assert.Equal(0, source.Loudness);
    }

    [Fact]
    public void The_length_stands_in_the_files_header()
    {
        string data = Folders.Data;
        // Sounds are looked up under the data folder, so it points to the test's own folder until
        // the finally block.
        Folders.Data = Folders.Persistent;
        try
        {
            Directory.CreateDirectory(Path.Combine(Folders.Data, "Sounds"));
            using (var writer = new BinaryWriter(File.Create(Path.Combine(Folders.Data, "Sounds", "Tone.wav"))))
            {
                writer.Write("RIFF"u8);
                // The size counts what follows it: 36 bytes of header and 44100 of sound.
                writer.Write(36 + 44100);
                writer.Write("WAVEfmt "u8);
                writer.Write(16);
                writer.Write((short)1);
                writer.Write((short)1);
                writer.Write(44100);
                writer.Write(88200);
                writer.Write((short)2);
                writer.Write((short)16);
                writer.Write("data"u8);
                writer.Write(44100);
                writer.Write(new byte[44100]);
            }
            // 44100 bytes of sound at 88200 bytes a second last 0.5 s.
            Assert.Equal(0.5f, AudioClip.Sound("Tone")!.Seconds);
            Assert.Null(AudioClip.Sound("None"));
        }
        finally { Folders.Data = data; }
    }
}
