namespace Velmor.Engine;

/// <summary>The fonts by name. A letter that one lacks comes from the next in its chain, last from a font of the system.</summary>
public static class Fonts
{
    internal const string Default = "Body";

    static readonly Dictionary<string, string[]> chains = new()
    {
        ["Body"] = ["Roboto-Regular", "OpenSans-Regular"],
        ["BodyBold"] = ["Roboto-Bold", "OpenSans-Bold"],
        ["Text"] = ["OpenSans-Regular", "Roboto-Regular"],
        ["TextBold"] = ["OpenSans-Bold", "Roboto-Bold"],
        ["Headline"] = ["Headline", "Roboto-Bold", "OpenSans-Bold"],
    };

    static readonly Dictionary<string, FontFace?> files = [];
    static readonly Dictionary<string, FontFace[]> faces = [];

    /// <summary>Whether the texts of a language can be shown. The first answer takes a moment: it may read fonts of the system.</summary>
    public static bool Covers(string language) => SystemFonts.Cover(language);

    internal static bool Exists(string name) => chains.ContainsKey(name);

    internal static string BoldOf(string name) => name switch { "Body" => "BodyBold", "Text" => "TextBold", _ => name };

    /// <summary>The face that has the letter. If none has, a box of the default face stands for it.</summary>
    internal static FontFace? FaceFor(string font, int codePoint, out int glyph, out float advance)
    {
        FontFace[] chain = ChainOf(font);
        foreach (FontFace face in chain)
        {
            (glyph, advance) = face.Find(codePoint);
            if (glyph != 0) return face;
        }
        foreach (FontFace face in SystemFonts.For(Texts.Language))
        {
            (glyph, advance) = face.Find(codePoint);
            if (glyph != 0) return face;
        }
        FontFace? first = FirstOf(Default);
        (glyph, advance) = (0, first == null ? 0.5f : first.Find('?').Advance);
        return first;
    }

    internal static FontFace? FirstOf(string font) => ChainOf(font) is [FontFace first, ..] ? first : null;

    static FontFace[] ChainOf(string font)
    {
        if (faces.TryGetValue(font, out FontFace[]? known)) return known;
        return faces[font] = [.. chains.GetValueOrDefault(font, chains[Default]).Select(Load).OfType<FontFace>()];
    }

    static FontFace? Load(string name)
    {
        if (files.TryGetValue(name, out FontFace? known)) return known;
        string path = Path.Combine(Folders.Data, "Fonts", name + ".ttf");
        try
        {
            return files[name] = FontFace.Read(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"The font {Path.GetFileName(path)} cannot be read: {error.Message}");
            return files[name] = null;
        }
    }
}
