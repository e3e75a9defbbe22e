using System.Globalization;

namespace Velmor.Engine;

/// <summary>The pictures that stand inside texts.</summary>
static class TextSymbols
{
    const string DefaultSheet = "TextSymbols";

    static readonly HashSet<string> reported = [];

    /// <param name="sheet">a sheet without a file of its own is part of the default one</param>
    /// <param name="name">case-sensitive, or a number in the sheet's order</param>
    public static Sprite? Find(string sheet, string name)
    {
        if (sheet != "" && Open(sheet)?.Sprite(name) is { } own) return own;
        if (Open(DefaultSheet) is not { } symbols) return null;
        if (symbols.Sprite(name) is { } found) return found;
        if (int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out int index) && index < symbols.Sprites.Count) return symbols.Sprites[index];
        if (reported.Add(name)) Log.Warning($"There is no picture \"{name}\" for texts");
        return null;
    }

    static Bundle? Open(string sheet)
    {
        string file = sheet.ToLowerInvariant();
        // The name may stand in a text from outside: it must not lead to another folder.
        return Bundle.Loaded(file) ?? (file.All(char.IsAsciiLetterOrDigit) && File.Exists(Bundle.PathOf(file)) ? Bundle.Load(file) : null);
    }
}
