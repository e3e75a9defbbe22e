/*
 * Checks the plural forms and number format of Texts against small language files. The constructor
 * writes one Test.txt per language into a temporary folder and points Folders.Data there.
 * Folders.Data and Texts.Language are shared by the whole process, so Dispose sets both back
 * before it deletes the folder.
 */
namespace Velmor.Engine.Tests;

public sealed class TextsTests : IDisposable
{
    readonly string data = Folders.Data, folder = Path.Combine(Path.GetTempPath(), "velmor-counts-" + Guid.NewGuid().ToString("N"));

    public TextsTests()
    {
        foreach ((string code, string lines) in new[]
        {
            ("en", "Test/Left\t{0} hexes left\nTest/LeftOne\t1 hex left"),
            ("ru", "Test/Left\t{0} полей\nTest/LeftOne\t{0} поле\nTest/LeftFew\t{0} поля"),
            ("pl", "Test/Left\t{0} pól\nTest/LeftOne\t1 pole\nTest/LeftFew\t{0} pola"),
            ("de", "Test/Other\tnichts"),
        })
        {
            Directory.CreateDirectory(Path.Combine(folder, "Texts", code));
            File.WriteAllText(Path.Combine(folder, "Texts", code, "Test.txt"), lines);
        }
        Folders.Data = folder;
    }

    public void Dispose()
    {
        (Folders.Data, Texts.Language) = (data, "en");
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Russian uses the One form for 21 but not for 11, and Few for 3 but not for 12. Polish keeps
    /// One for 1 alone, so 21 takes the general form while 22 takes Few. German lacks the term and
    /// falls back to English.
    /// </summary>
    [Theory]
    [InlineData("en", 1, "1 hex left")]
    [InlineData("en", 21, "21 hexes left")]
    [InlineData("ru", 1, "1 поле")]
    [InlineData("ru", 3, "3 поля")]
    [InlineData("ru", 11, "11 полей")]
    [InlineData("ru", 12, "12 полей")]
    [InlineData("ru", 21, "21 поле")]
    [InlineData("pl", 12, "12 pól")]
    [InlineData("pl", 21, "21 pól")]
    [InlineData("pl", 22, "22 pola")]
    [InlineData("pl", 5, "5 pól")]
    [InlineData("de", 1, "1 hex left")]
    [InlineData("de", 2, "2 hexes left")]
    public void A_number_of_things_has_the_form_of_its_language(string language, int number, string text)
    {
        Texts.Language = language;
        Assert.Equal(text, Texts.Count("Test/Left", number));
    }

    [Fact]
    public void Numbers_follow_a_change_of_the_language()
    {
        Assert.Equal("1.5", 1.5.ToString(Texts.Culture));
        Texts.Language = "de";
        Assert.Equal("1,5", 1.5.ToString(Texts.Culture));
    }
}
