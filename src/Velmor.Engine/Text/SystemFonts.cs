namespace Velmor.Engine;

/// <summary>
/// Japanese and Chinese letters come from fonts of the player's system. Each of the languages draws some letters in a way of its own.
/// So do the faces and signs that people type in chats.
/// </summary>
static class SystemFonts
{
    /// <param name="Mark">how files with several faces call the right one: "Noto Sans CJK SC"</param>
    /// <param name="Letters">a font that has all of these has the language</param>
    /// <param name="Files">as the common systems call them, the best one first</param>
    sealed record Script(string Language, string Mark, string Letters, string[] Files);

    /// <summary>
    /// Their letters are all of one size, but the files ask for lines from 1.0 to 1.5 times as high:
    /// what fits on one system would run out of its box on another.
    /// </summary>
    static readonly (float Ascent, float Descent) lineHeight = (1.043f, 0.266f);

    static readonly Script[] scripts =
    [
        new("ja", "JP", "あいのをんアイウンー直骨海角今語終了単位領土",
        [
            "YuGothM.ttc", "meiryo.ttc", "msgothic.ttc", "ヒラギノ角ゴシック W3.ttc", "NotoSansCJKjp-Regular.otf",
            "TakaoPGothic.ttf", "ipagp.ttf", "fonts-japanese-gothic.ttf", .. shared,
        ]),
        new("zh-CN", "SC", "这个游戏开始结束战斗单位领土资源食物",
        [
            "msyh.ttc", "simsun.ttc", "PingFang.ttc", "Hiragino Sans GB.ttc", "STHeiti Light.ttc", "NotoSansCJKsc-Regular.otf",
            "wqy-microhei.ttc", "wqy-zenhei.ttc", .. shared,
        ]),
        new("zh-TW", "TC", "這個遊戲開始結束戰鬥單位領土資源食物",
        [
            "msjh.ttc", "mingliu.ttc", "PingFang.ttc", "STHeiti Light.ttc", "NotoSansCJKtc-Regular.otf", "wqy-microhei.ttc", "wqy-zenhei.ttc", .. shared,
        ]),
    ];

    static string[] shared => ["NotoSansCJK-Regular.ttc", "SourceHanSans-Regular.ttc", "DroidSansFallbackFull.ttf", "DroidSansFallback.ttf"];

    /// <summary>Signs in one colour, Korean, and whatever else each system has in such files.</summary>
    static readonly string[] others = ["seguisym.ttf", "malgun.ttf", "Apple Symbols.ttf", "DejaVuSans.ttf"];

    static readonly Lazy<Dictionary<string, string>> installed = new(FindFiles);
    static readonly Dictionary<string, Lazy<(string File, int Face)?>> found = scripts.ToDictionary(script => script.Language,
        script => new Lazy<(string, int)?>(() => Find(script)));
    static readonly Dictionary<(string File, int Face), FontFace?> loaded = [];

    /// <summary>Whether the language needs nothing of the system, or the system has it. The first question reads fonts and takes a moment.</summary>
    public static bool Cover(string language) => !found.TryGetValue(language, out Lazy<(string, int)?>? font) || font.Value != null;

    /// <summary>The fonts for one language, then those of the others: names come from everywhere. A later one is only read if somebody asks for it.</summary>
    public static IEnumerable<FontFace> For(string language)
    {
        foreach (Script script in scripts.OrderBy(script => script.Language != language))
            if (found[script.Language].Value is { } font && Load(font) is { } face) yield return face;
        foreach (string name in others)
            if (installed.Value.TryGetValue(name, out string? file) && Load((file, 0)) is { } face) yield return face;
    }

    static FontFace? Load((string File, int Face) font) =>
        loaded.TryGetValue(font, out FontFace? face) ? face : loaded[font] = Read(font.File, font.Face);

    static (string, int)? Find(Script script)
    {
        foreach (string name in script.Files)
        {
            if (!installed.Value.TryGetValue(name, out string? file)) continue;
            int face = FontFace.IndexOf(file, script.Mark);
            if (Read(file, face) is { } font && script.Letters.All(letter => font.Find(letter).Glyph != 0)) return (file, face);
        }
        return null;
    }

    static FontFace? Read(string file, int face)
    {
        try
        {
            return FontFace.Read(file, face, lineHeight);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"The font {Path.GetFileName(file)} cannot be read: {error.Message}");
            return null;
        }
    }

    static Dictionary<string, string> FindFiles()
    {
        string[] folders =
        [
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
            "/System/Library/Fonts", "/Library/Fonts", "/usr/share/fonts", "/usr/local/share/fonts",
        ];
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        var files = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (string file in folders.Where(Directory.Exists).SelectMany(folder => Directory.EnumerateFiles(folder, "*", options)))
            files.TryAdd(Path.GetFileName(file), file);
        return files;
    }
}
