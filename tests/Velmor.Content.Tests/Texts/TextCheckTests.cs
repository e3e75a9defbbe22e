/*
 * Gives TextCheck one or a few terms in English and in another language, and compares the fault it
 * finds with the expected one. An expected null means that there is no finding at all.
 * SingleOrDefault throws on a second finding, so a case also fails when one mistake is reported
 * twice. The last test runs the check over the real texts that lie beside the tests.
 */
using Velmor.Content.Texts;

namespace Velmor.Content.Tests.Texts;

public sealed class TextCheckTests
{
    /// <summary>
    /// Placeholders, sprite names and the division by bars must agree with the English, but a tag
    /// may move within the sentence. Letters are judged by language: the same two signs are broken
    /// in German and right in Japanese. A text equal to the English counts as untranslated, unless
    /// it has no words, as in "{0}: {1}".
    /// </summary>
    [Theory]
    [InlineData("de", "Hallo {0}", "Hello {0}", null)]
    [InlineData("de", "Hallo", "Hello {0}", TextFault.Broken)]
    [InlineData("de", "Hallo {1}", "Hello {0}", TextFault.Broken)]
    [InlineData("de", "Hallo {0", "Hello {0}", TextFault.Broken)]
    [InlineData("de", "Komm zu {[GAME_NAME]}", "Come to {[GAME_NAME]}", null)]
    [InlineData("de", "Komm zu {[NAME]}", "Come to {[GAME_NAME]}", TextFault.Broken)]
    [InlineData("de", "<sprite name=Coin> zahlen", "Pay <sprite name=Coin>", null)]
    [InlineData("de", "<sprite name=Münze> zahlen", "Pay <sprite name=Coin>", TextFault.Broken)]
    [InlineData("de", "Kopf||Aufgabe", "Head||Task", null)]
    [InlineData("de", "Kopf|Text", "Head||Task", TextFault.Broken)]
    [InlineData("de", "Hallo ", "Hello", TextFault.Broken)]
    [InlineData("de", "直角", "Right angle", TextFault.Broken)]
    [InlineData("ja", "直角", "Right angle", null)]
    [InlineData("ru", "Щука, Ёж, № 7", "Pike", null)]
    [InlineData("de", "Start", "Start", TextFault.Untranslated)]
    [InlineData("de", "{0}: {1}", "{0}: {1}", null)]
    [InlineData("de", null, "Hello", TextFault.Missing)]
    public void A_fault_in_a_text_is_found(string language, string? text, string english, TextFault? fault)
    {
        // A null text leaves the term out of the dictionary, which is how a missing translation
        // looks to the check.
        Dictionary<string, string> texts = text == null ? [] : new() { ["Test/Term"] = text };
        Assert.Equal(fault, new TextCheck(language, new Dictionary<string, string> { ["Test/Term"] = english }, texts, new HashSet<string>())
            .Run()
            .SingleOrDefault()?.Fault);
    }

    /// <summary>"One" says the number for 1 alone, in Russian for 21 as well; there and in Polish 2 to 4 have a text of their own.</summary>
    [Theory]
    [InlineData("de", "Noch 1 Feld", "", null)]
    [InlineData("de", "Noch {0} Feld", "", null)]
    [InlineData("ru", "Осталось {0} поле", "Осталось {0} поля", null)]
    [InlineData("ru", "Осталось 1 поле", "Осталось {0} поля", TextFault.Broken)]
    [InlineData("pl", "Jeszcze 1 pole", "", TextFault.Missing)]
    public void Texts_with_numbers_have_the_forms_that_their_language_needs(string language, string one, string few, TextFault? fault)
    {
        Dictionary<string, string> english = new() { ["Test/HexesLeft"] = "{0} hexes left", ["Test/HexesLeftOne"] = "1 hex left" };
        // The general form is a bare {0}, which brings no finding of its own, so a fault can only
        // come from the two other forms.
        Dictionary<string, string> texts = new() { ["Test/HexesLeft"] = "{0}", ["Test/HexesLeftOne"] = one };
        // Without this test an empty text would be entered, and the term would exist instead of
        // being absent.
        if (few != "") texts["Test/HexesLeftFew"] = few;
        Assert.Equal(fault, new TextCheck(language, english, texts, new HashSet<string>()).Run().SingleOrDefault()?.Fault);
    }

    /// <summary>
    /// Only Broken fails here; missing or untranslated texts are let through.
    /// </summary>
    [Fact]
    public void All_languages_can_be_built() =>
        Assert.DoesNotContain(TextSet.Languages.SelectMany(language => TextSet.Check(Path.Combine(AppContext.BaseDirectory, "Texts"), language)),
            finding => finding.Fault == TextFault.Broken);
}
