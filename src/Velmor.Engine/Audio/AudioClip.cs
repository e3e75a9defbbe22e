using System.Buffers.Binary;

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

    /// <summary>The whole WAV file; empty for a silent clip.</summary>
    public byte[] ReadBytes() => file == null ? [] : File.ReadAllBytes(file);

    /// <summary>The length stands in the header, so the samples need not be read.</summary>
    float ReadLength()
    {
        try
        {
            using FileStream stream = File.OpenRead(file!);
            Span<byte> head = stackalloc byte[12], part = stackalloc byte[8], format = stackalloc byte[12];
            stream.ReadExactly(head);
            int bytesPerSecond = 0;
            while (stream.ReadAtLeast(part, 8, throwOnEndOfStream: false) == 8)
            {
                long length = BinaryPrimitives.ReadUInt32LittleEndian(part[4..]);
                if (part.StartsWith("data"u8)) return bytesPerSecond > 0 ? (float)Math.Min(length, stream.Length - stream.Position) / bytesPerSecond : 0;
                long next = stream.Position + length + (length & 1);
                if (part.StartsWith("fmt "u8))
                {
                    stream.ReadExactly(format);
                    bytesPerSecond = BinaryPrimitives.ReadInt32LittleEndian(format[8..]);
                }
                stream.Position = next;
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The sound {Name} cannot be read: {error.Message}");
        }
        return 0;
    }
}
