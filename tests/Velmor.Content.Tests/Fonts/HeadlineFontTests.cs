/*
 * Builds the headline font in memory and checks, language by language, that it has a glyph for
 * each listed letter.
 */
using SkiaSharp;
using Velmor.Content.Fonts;

namespace Velmor.Content.Tests.Fonts;

public sealed class HeadlineFontTests
{
    /// <summary>Capitals and small capitals, so that no heading mixes two faces.</summary>
    [Theory]
    [InlineData("fr", "ÀÂÆÇÉÈÊËÎÏÔŒÙÛÜŸàâæçéèêëîïôœùûüÿ«»’")]
    [InlineData("it", "ÀÈÉÌÒÙàèéìòù")]
    [InlineData("de", "ÄÖÜẞäöüß„“")]
    [InlineData("es", "ÁÉÍÑÓÚÜáéíñóúü¿¡")]
    [InlineData("pl", "ĄĆĘŁŃÓŚŹŻąćęłńóśźż„”")]
    [InlineData("ru", "АБВГДЕЁЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯабвгдеёжзийклмнопрстуфхцчшщъыьэюя№")]
    [InlineData("pt-BR", "ÀÁÂÃÇÉÊÍÓÔÕÚàáâãçéêíóôõú")]
    [InlineData("nl", "ÉËÏÖÜéëïöü")]
    [InlineData("tr", "ÇĞİÖŞÜÂÎÛçğıöşüâîû")]
    public void Headings_have_all_letters_of_a_language(string language, string letters)
    {
        using SKTypeface face = SKTypeface.FromStream(new MemoryStream(HeadlineFont.Build()));
        using var font = new SKFont(face);
        // Missing letters are joined into one text that must be empty, so a failure shows all of
        // them at once. The language stands on both sides only to appear in the message. Letters
        // are tested as single UTF-16 units, so one outside the basic plane would need another
        // way.
        Assert.Equal((language, ""), (language, string.Concat(letters.Where(letter => !font.ContainsGlyph(letter)))));
    }
}
