namespace Velmor.Engine;

/// <summary>A sound or a piece of music. Its file is read when it is first needed.</summary>
public sealed class AudioClip
{
    static readonly Dictionary<string, AudioClip> loaded = [];

    readonly string? file;
    float? seconds;

    AudioClip(string name, string file) => (Name, this.file) = (name, file);

    /// <summary>A silent clip of this length.</summary>
    public AudioClip(string name, float seconds) => (Name, this.seconds) = (name, seconds);

    public string Name { get; }
    public float Seconds => seconds ??= ReadLength();

    /// <summary>The clip from Data/Sounds; null if there is none.</summary>
    public static AudioClip? Sound(string name) => Load("Sounds", name);

    /// <summary>The clip from Data/Music; null if there is none.</summary>
    public static AudioClip? Music(string name) => Load("Music", name);

    static AudioClip? Load(string folder, string name)
    {
        string file = Path.Combine(Folders.Data, folder, name + ".wav");
        if (loaded.TryGetValue(file, out AudioClip? known)) return known;
        return File.Exists(file) ? loaded[file] = new AudioClip(name, file) : null;
    }

    /// <summary>
    /// Samples of the file, see <see cref="WaveReader.ReadSamples"/>;
    /// null for a silent clip and, with an error in the log, for one that cannot be read.
    /// May be called from any thread.
    /// </summary>
    public byte[]? ReadSamples(out int rate, out int channels, int from = 0, int length = int.MaxValue)
    {
        byte[]? samples = null;
        int fileRate = 0, fileChannels = 0;
        Read(wave => (samples, fileRate, fileChannels) = (wave.ReadSamples(from, length), wave.Rate, wave.Channels));
        (rate, channels) = (fileRate, fileChannels);
        return samples;
    }

    /// <summary>The length stands in the head, so the samples need not be read.</summary>
    float ReadLength()
    {
        float length = 0;
        Read(wave => length = (float)wave.Length / wave.Rate);
        return length;
    }

    void Read(Action<WaveReader> use)
    {
        if (file == null) return;
        try
        {
            using FileStream stream = File.OpenRead(file);
            use(new WaveReader(stream));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"The sound {Name} cannot be read: {error.Message}");
        }
    }
}
