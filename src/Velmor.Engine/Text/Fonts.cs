namespace Velmor.Engine;

/// <summary>The fonts by name. A letter that one lacks comes from the next in its chain, last from a font of the system.</summary>
static class Fonts
{
    public const string Default = "Body";

    static readonly Dictionary<string, string[]> chains = new()
    {
        ["Body"] = ["Roboto-Regular", "OpenSans-Regular"],
        ["BodyBold"] = ["Roboto-Bold", "OpenSans-Bold"],
        ["Text"] = ["OpenSans-Regular", "Roboto-Regular"],
        ["TextBold"] = ["OpenSans-Bold", "Roboto-Bold"],
        ["Headline"] = ["Headline", "Roboto-Bold", "OpenSans-Bold"],
    };

    // Fonts that bring Japanese and Chinese letters, as the common systems call their files.
    static readonly string[] systemFiles =
    [
        "meiryo.ttc", "YuGothM.ttc", "msgothic.ttc", "msyh.ttc", "simsun.ttc",
        "Hiragino Sans GB.ttc", "PingFang.ttc", "ヒラギノ角ゴシック W3.ttc",
        "NotoSansCJK-Regular.ttc", "NotoSansCJKjp-Regular.otf", "SourceHanSans-Regular.ttc", "DroidSansFallbackFull.ttf",
        "DroidSansFallback.ttf", "wqy-microhei.ttc", "wqy-zenhei.ttc", "TakaoPGothic.ttf", "ipagp.ttf", "fonts-japanese-gothic.ttf",
    ];

    static readonly Dictionary<string, FontFace?> files = [];
    static readonly Dictionary<string, FontFace[]> faces = [];
    static FontFace[]? ofSystem;

    public static bool Exists(string name) => chains.ContainsKey(name);

    public static string BoldOf(string name) => name switch { "Body" => "BodyBold", "Text" => "TextBold", _ => name };

    /// <summary>The face that has the letter; the first of the chain if none has.</summary>
    public static FontFace? FaceFor(string font, int codePoint, out int glyph, out float advance)
    {
        FontFace[] chain = ChainOf(font);
        foreach (FontFace face in chain)
        {
            (glyph, advance) = face.Find(codePoint);
            if (glyph != 0) return face;
        }
        foreach (FontFace face in ofSystem ??= FindOfSystem())
        {
            (glyph, advance) = face.Find(codePoint);
            if (glyph != 0) return face;
        }
        FontFace? first = FirstOf(font);
        (glyph, advance) = (0, first == null ? 0.5f : first.Find('?').Advance);
        return first;
    }

    public static FontFace? FirstOf(string font) => ChainOf(font) is [FontFace first, ..] ? first : null;

    static FontFace[] ChainOf(string font)
    {
        if (faces.TryGetValue(font, out FontFace[]? known)) return known;
        return faces[font] = [.. chains.GetValueOrDefault(font, chains[Default]).Select(Load).OfType<FontFace>()];
    }

    static FontFace? Load(string name)
    {
        if (files.TryGetValue(name, out FontFace? known)) return known;
        string path = Path.Combine(Folders.Data, "Fonts", name + ".ttf");
        return files[name] = Read(path, Log.Error);
    }

    static FontFace? Read(string path, Action<string> report)
    {
        try
        {
            return FontFace.Read(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            report($"The font {Path.GetFileName(path)} cannot be read: {e.Message}");
            return null;
        }
    }

    static FontFace[] FindOfSystem()
    {
        string[] folders =
        [
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
            "/System/Library/Fonts", "/Library/Fonts", "/usr/share/fonts", "/usr/local/share/fonts",
        ];
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        IEnumerable<string> found = folders.Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*", options))
            .Where(file => systemFiles.Contains(Path.GetFileName(file), StringComparer.OrdinalIgnoreCase))
            .OrderBy(file => Array.FindIndex(systemFiles, name => name.Equals(Path.GetFileName(file), StringComparison.OrdinalIgnoreCase)));
        FontFace[] usable = [.. found.Take(3).Select(file => Read(file, Log.Warning)).OfType<FontFace>()];
        if (usable.Length == 0) Log.Info("The system has no known font for Japanese and Chinese letters");
        return usable;
    }
}
