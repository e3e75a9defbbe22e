/// <summary>Holds the sound list of the player on the same object, and writes <see cref="SoundEnum"/> anew when clips are added.</summary>
public sealed class SFXEnumSetup : Component
{
    const string EnumFile = "Assets/Scripts/Sounds/SFXLabel";

    public WorldSFX worldSFX { get; set; } = WorldSFX.Shipped;
    public List<AudioClip> clips { get; } = [];

    /// <summary>A tool for developers, run from the folder of the sources.</summary>
    public void GenerateEnum()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(EnumFile)!);
        File.WriteAllText(EnumFile, $"public enum SoundEnum\n{{\n{string.Join(",\n", clips.Select(clip => "    " + clip.Name))}\n}}\n");
    }

    /// <param name="searchPattern">several patterns are separated by "|"</param>
    public static string[] GetFiles(string path, string searchPattern, SearchOption searchOption) =>
        [.. searchPattern.Split('|').SelectMany(pattern => Directory.GetFiles(path, pattern, searchOption)).Order(StringComparer.Ordinal)];
}
