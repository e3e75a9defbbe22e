/// <param name="label">the name of a <see cref="SoundEnum"/> value</param>
public readonly record struct SFXReference(string label, AudioClip? buildSoundToPlay);

/// <summary>The list that gives every sound effect its clip.</summary>
public sealed class WorldSFX
{
    static WorldSFX? shipped;

    public List<SFXReference> sfxSounds { get; } = [];

    /// <summary>The list that comes with the game.</summary>
    public static WorldSFX Shipped => shipped ??= Read(Path.Combine(Folders.Data, "Sounds", "list.txt"));

    /// <summary>The clip of a sound; the last entry of a name counts. Null and a warning if there is none.</summary>
    public AudioClip? Find(SoundEnum soundLabel)
    {
        string name = soundLabel.ToString();
        AudioClip? clip = sfxSounds.FindLast(sound => sound.label == name).buildSoundToPlay;
        if (clip == null) Log.Warning("Missing sound: " + name);
        return clip;
    }

    static WorldSFX Read(string file)
    {
        var list = new WorldSFX();
        try
        {
            foreach (string name in File.ReadLines(file))
                if (name != "") list.sfxSounds.Add(new(name, AudioClip.Sound(name)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"There are no sound effects: {error.Message}");
        }
        return list;
    }
}
