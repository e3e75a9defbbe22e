/*
 * Finds the letters of a text that the game's fonts cannot draw, by asking the fonts about each
 * distinct code point and keeping the answer for later texts.
 */
using System.Collections.Concurrent;
using System.Text;

namespace Velmor.Content.Texts;

/// <summary>Which letters the game brings fonts for. Those of Japanese and Chinese come from the player's system.</summary>
static class Letters
{
    const int FirstOfEastAsia = 0x2E80;

    static readonly Lazy<SKFont[]> fonts = new(() =>
        [.. Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "PackageFonts"), "*-Regular.ttf").Select(file => new SKFont(SKTypeface.FromFile(file)))]);

    static readonly ConcurrentDictionary<int, bool> known = new();

    public static string Unknown(string text, string language)
    {
        // For these three, code points from 0x2E80 up are not looked up: 漢 (0x6F22) passes, while
        // é (0xE9) still needs a font.
        bool fromSystem = language is "ja" or "zh-CN" or "zh-TW";
        return string.Concat(text.EnumerateRunes().Distinct().Where(letter => !(fromSystem && letter.Value >= FirstOfEastAsia) && !IsKnown(letter)));
    }

    static bool IsKnown(Rune letter) => known.GetOrAdd(letter.Value, static value => fonts.Value.Any(font => font.ContainsGlyph(value)));
}
