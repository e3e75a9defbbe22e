/*
 * Tests how texts are found in the player's language and how translators' documents are edited,
 * using small XLIFF files written on the spot. xUnit creates the class anew for each test, so the
 * constructor fills a fresh temporary folder and points Folders.Data to it, and Dispose undoes
 * both. The first two tests go through LocalizationManager, which reads those documents. The last
 * one works on files of its own with LocalizationDataModel.
 */
using PentrixNet.Foundation.Localization;
using Language = PentrixNet.Foundation.Localization.LocalizationManager.Language;

namespace PentrixNet.Tests;

public sealed class LocalizationTests : IDisposable
{
    /// <summary>
    /// The old path is read before the constructor replaces it, so that Dispose can put it back.
    /// The Guid keeps the folders of different tests apart.
    /// </summary>
    readonly string data = Folders.Data, own = Path.Combine(Path.GetTempPath(), "kit-texts-" + Guid.NewGuid().ToString("N"));
    readonly TestApp app = new();

    public LocalizationTests()
    {
        KeyValueStore.Instance = new PlayerPrefsKeyValueStore();
        Directory.CreateDirectory(Path.Combine(own, "Resources", "Localization"));
        Folders.Data = own;
        Write("a-en", Document("en-US", ("Yes", "Yes", "en-US", ""), ("No", "No", "en-US", "")));
        // "Yes" stands here twice, first marked as needing translation and then finished; the
        // finished "Oui !" is the one expected. "No" has only an English text inside the French
        // document.
        Write("b-fr", Document("fr-FR", ("Yes", "Oui", "fr-FR", "needs-translation"), ("No", "No", "en-US", ""), ("Yes", "Oui !", "fr-FR", "")));
        // A second French document adds "Later", but its "other" must not displace the "Yes" of
        // the one before.
        Write("c-fr", Document("fr-FR", ("Yes", "other", "fr-FR", ""), ("Later", "Plus tard", "fr-FR", "")));
        // A file that cannot be parsed must not keep the others from loading.
        Write("d", "no document at all");
    }

    [Fact]
    public void The_system_s_language_is_taken_and_remembered()
    {
        // Canadian French is not among the languages offered, so fr_FR has to be found by the
        // language alone.
        Device.Language = "fr-CA";
        var localization = new LocalizationManager([Language.en_US, Language.fr_FR, Language.it_IT]);
        var heard = new List<string>();
        localization.OnLanguageChanged += manager => heard.Add(manager.CurrentLanguageCode);
        localization.LocalizationManagerInitializedEvent += () => heard.Add("ready");
        Assert.Equal("Yes", localization.GetLocalizedText("Yes"));
        localization.Init();
        // Listeners hear of the language both before and after the manager reports that it is
        // ready.
        Assert.Equal(["fr", "ready", "fr"], heard);
        Assert.Equal("fr_FR", Prefs.GetText("CurrentLanguage"));
        // An unknown key comes back as its own text.
        Assert.Equal(["Oui !", "No", "Plus tard", "Unknown"], ((string[])["Yes", "No", "Later", "Unknown"]).Select(localization.GetLocalizedText));
        Assert.True(localization.HasTranslationInCurrentLanguage("Yes"));

        // Italian is offered but has no document: the choice stands, and the text falls back.
        localization.CurrentLanguage = Language.it_IT;
        Assert.Equal("Yes", localization.GetLocalizedText("Yes"));
        Assert.Equal((Language.it_IT, false), (localization.CurrentLanguage, localization.HasTranslationInCurrentLanguage("Yes")));
    }

    /// <summary>
    /// A stored language keeps the system's from being asked: de_DE is not offered and fr_fr
    /// differs in case, so both give English on a French system. Only with nothing stored does the
    /// system decide, and Polish, not offered, becomes English too.
    /// </summary>
    [Theory]
    [InlineData("de_DE", "fr-FR", Language.en_US)]
    [InlineData("fr_fr", "fr-FR", Language.en_US)]
    [InlineData("fr_FR", "en-US", Language.fr_FR)]
    [InlineData("", "pl-PL", Language.en_US)]
    [InlineData("", "zh-Hant-TW", Language.zh_CHT)]
    public void What_cannot_be_had_becomes_English(string stored, string system, Language chosen)
    {
        KeyValueStore.SetString("CurrentLanguage", stored);
        Device.Language = system;
        var localization = new LocalizationManager([Language.en_US, Language.fr_FR, Language.zh_CHT]);
        localization.Init();
        Assert.Equal(chosen, localization.CurrentLanguage);
    }

    [Fact]
    public void Translators_change_documents_without_losing_anything()
    {
        string file = Path.Combine(own, "work.xlf");
        File.WriteAllText(file, Document("fr-FR", ("b", "B", "fr-FR", ""), ("a", "A", "fr-FR", ""), ("c", "C", "fr-FR", "")));
        LocalizationDataModel model = LocalizationDataModel.CreateModelFromTextFile(file)!;
        // A key that exists is refused and keeps its text, and so is a language that the document
        // does not hold.
        Assert.True(model.AddTranslation(Language.fr_FR, "d", "D"));
        Assert.False(model.AddTranslation(Language.fr_FR, "a", "again"));
        Assert.False(model.AddTranslation(Language.de_DE, "e", "E"));
        Assert.True(model.UpdateTargetLangTranslation(Language.fr_FR, "a", "A2"));
        // Only the key changes; the text C stays with it, hence 0=C below.
        Assert.True(model.UpdateKey("c", "0"));
        Assert.True(model.RemoveTranslation("b"));
        Assert.False(model.RemoveTranslation("b"));
        model.SortKeys();
        // Sorting gives 0, a, d. The last key cannot move further down, so the order stays.
        model.MoveKeyDown("d");
        Assert.Equal("0=C a=A2 d=D", Pairs(model));
        model.SaveModification();
        Assert.Equal("0=C a=A2 d=D", Pairs(LocalizationDataModel.CreateModelFromTextFile(file)!));

        string forGermans = Path.Combine(own, "german.xlf");
        // Only "a" gets a German text; the other keys keep the texts they had in the French
        // document.
        model.ExportFile(forGermans, Language.de_DE, new Dictionary<string, string> { ["a"] = "A auf Deutsch" });
        LocalizationDataModel german = LocalizationDataModel.CreateModelFromTextFile(forGermans)!;
        Assert.Equal((Language.de_DE, "0=C a=A auf Deutsch d=D"), (german.TargetLanguage, Pairs(german)));

        string newer = Path.Combine(own, "newer.xlf");
        File.WriteAllText(newer, Document("fr-FR", ("a", "A3", "fr-FR", "")));
        // The first document leads in text and order: its A3 beats the saved A2, and the keys
        // found only in the second follow.
        Assert.Equal("a=A3 0=C d=D", Pairs(LocalizationDataModel.CreateModelByMerging2Files(newer, file)!));
        // Documents with different target languages, here French and German, cannot be merged.
        Assert.Null(LocalizationDataModel.CreateModelByMerging2Files(newer, forGermans));
    }

    /// <summary>
    /// Keeps the order of the model, so the comparisons check the order of the keys as well as the
    /// texts.
    /// </summary>
    static string Pairs(LocalizationDataModel model) => string.Join(' ', model.KeyToTranslation.Select(pair => $"{pair.Key}={pair.Value}"));

    void Write(string name, string text) => File.WriteAllText(Path.Combine(own, "Resources", "Localization", name + ".xlf"), text);

    /// <summary>
    /// All units have the same id, so only the source text tells them apart. Nothing is escaped: a
    /// text with an ampersand or an angle bracket would break the document.
    /// </summary>
    static string Document(string language, params (string Key, string Text, string Language, string State)[] units) =>
        $"""<xliff version="1.2" xmlns="urn:oasis:names:tc:xliff:document:1.2"><file target-language="{language}"><body>"""
        + string.Concat(units.Select(unit => $"""<trans-unit id="1"><source>{unit.Key}</source>"""
            + $"""<target xml:lang="{unit.Language}" state="{unit.State}">{unit.Text}</target></trans-unit>"""))
        + "</body></file></xliff>";

    public void Dispose()
    {
        Folders.Data = data;
        Directory.Delete(own, recursive: true);
        app.Dispose();
    }
}
