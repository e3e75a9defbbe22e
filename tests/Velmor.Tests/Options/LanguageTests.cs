/*
 * Switches the game to a second language made for the tests and looks for texts that stayed
 * behind, in the menu, in a match and in panels that wait for the player. SecondLanguage.Leftovers
 * gets the words that may stay as they are, and an empty result means that everything else was
 * translated. Choose goes through the options window as a player would, while the panel test sets
 * Texts.Language and calls UpdateLanguage itself. The remaining tests cover which language a start
 * takes from the stored choice or from the system.
 */
namespace Velmor.Tests;

/// <summary>Another language reaches every text that is on the screen, wherever the player is.</summary>
public sealed class LanguageTests : IDisposable
{
    readonly TestApp app = new();
    readonly SecondLanguage language = new();

    public void Dispose()
    {
        try
        {
            app.Dispose();
        }
        finally
        {
            // Runs even when disposing the app throws, so the second language does not outlive its
            // test.
            language.Dispose();
        }
    }

    void Choose(string name)
    {
        // The options window must already show its Language field. This click opens the list,
        // whose row is then found by its label; Single fails the test if no row or more than one
        // carries the name.
        app.Click("OptionsPanel/Window/Language");
        app.Click(app.Find("Language/List").GetAllInChildren<Button>().Single(row => row.Object.GetInChildren<Label>()!.Text == name).Object);
        app.Frames(2);
    }

    [Fact]
    public void The_menu_speaks_the_chosen_language_at_once_and_at_the_next_start()
    {
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Frame();
        // The version is the same in every language, so it is read once and allowed in each check
        // below.
        string version = app.TextOf("MainMenu/Version");
        app.Click("Entries/Options");
        Choose("¤English");
        foreach (string tab in (string[])["Sound", "Game", "Board", "Screen", "Keys"])
        {
            app.Click("OptionsPanel/Window/Tabs/" + tab);
            Assert.Empty(SecondLanguage.Leftovers("Velmor", "English", version));
        }
        app.KeyPress(Key.Escape);
        app.Click("Entries/Play");
        Assert.Empty(SecondLanguage.Leftovers("Velmor", version));
        app.Click("PlayLocal/NewGame");
        app.Run(0.3f);
        Assert.Empty(SecondLanguage.Leftovers("Velmor", version));
        app.KeyPress(Key.Escape);
        app.Click("PlayLocal/Statistics");
        app.Run(0.3f);
        foreach (string tab in (string[])["Places", "Combat", "Others"])
        {
            app.Click("StatisticsPage/Sheet/Tabs/" + tab);
            Assert.Empty(SecondLanguage.Leftovers("Velmor", version));
        }
        app.KeyPress(Key.Escape);
        app.KeyPress(Key.Escape);
        app.Click("Entries/Album");
        app.WaitFor(() => app.TextOf("Album/Sheet/Count") != "");
        app.Run(0.5f);
        app.Click("Grid/Card1");
        Assert.Empty(SecondLanguage.Leftovers("Velmor", version));
        app.KeyPress(Key.Escape);
        app.KeyPress(Key.Escape);
        app.Click("Entries/Learn");
        app.Run(0.3f);
        Assert.Empty(SecondLanguage.Leftovers("Velmor", version));

        // Putting the language back in memory imitates a new start: Load has to bring the chosen
        // one back from the preferences.
        Texts.Language = "en";
        PlayerLanguage.Load();
        Assert.Equal(SecondLanguage.Code, Texts.Language);
        Prefs.SetText(PlayerLanguage.PREFS_LANGUAGE, "yy");   // its texts were taken away
        Texts.Language = "en";
        PlayerLanguage.Load();
        Assert.Equal("en", Texts.Language);
    }

    /// <summary>
    /// A region without texts of its own falls back to its language, Portuguese to the Brazilian
    /// texts, and Chinese goes by script: Hant gives zh-TW, Hans zh-CN. An underscore separates as
    /// a hyphen does, and an empty name gives an empty result.
    /// </summary>
    [Theory]
    [InlineData("de-AT", "de")]
    [InlineData("pt-PT", "pt-BR")]
    [InlineData("zh-Hant-HK", "zh-TW")]
    [InlineData("zh-Hans-SG", "zh-CN")]
    [InlineData("ja_JP", "ja")]
    [InlineData("", "")]
    public void The_first_start_goes_by_the_system(string system, string language) => Assert.Equal(language, PlayerLanguage.OfSystem(system));

    [Fact]
    public void Who_has_chosen_nothing_gets_the_language_of_the_system_if_there_are_texts()
    {
        Device.Language = SecondLanguage.Code + "-DE";
        PlayerLanguage.Load();
        Assert.Equal(SecondLanguage.Code, Texts.Language);
        // Device.Language still names the second language here, so this shows that a choice
        // outranks the system.
        PlayerLanguage.Choose("en");
        PlayerLanguage.Load();
        Assert.Equal("en", Texts.Language);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_speaks_it_in_the_middle_of_a_step(bool started)
    {
        app.Load(SceneController.SCENE_MAIN_NAME);
        // The opening presentation has to be over before the keys and clicks below can reach the
        // match.
        app.RunUntil(() => GameController.Instance.cameraMovementEffects.presenationFinished);
        app.Run(1);
        app.KeyPress(Key.Space);   // the banner
        app.Run(1);
        GameController hub = GameController.Instance;
        app.Click(hub.matPlayer.matSection.First(section =>
            section.topActionPresenter.actionType == TopActionType.MoveGain).topActionPresenter.gainActionButton[0].Object);
        app.Run(0.5f);
        // One more key press takes the same action a step further, so the language is changed at
        // two different points of it.
        if (started)
        {
            app.KeyPress(Key.Space);
            app.Run(0.5f);
        }
        // Each round ends in English again, so the next tab is first drawn in English and has to
        // change while it is open. Without that, later tabs would be drawn in the second language
        // from the beginning.
        foreach (PlayerTab tab in Enum.GetValues<PlayerTab>())
        {
            hub.tabToggles[(int)tab].IsOn = true;
            app.Run(0.3f);
            hub.optionsMenu!.ShowOptionsPanel();
            Choose("¤English");
            hub.optionsMenu.Close();
            app.Run(0.5f);
            Assert.Empty(SecondLanguage.Leftovers([.. GameController.GameManager.players.Select(player => player.Name)]));
            hub.optionsMenu.ShowOptionsPanel();
            Choose("English");
            hub.optionsMenu.Close();
        }
    }

    [Theory]
    [InlineData("MoveIntoBattle")]
    [InlineData("Trade")]
    [InlineData("PayAny")]
    [InlineData("Enlist")]
    [InlineData("PassCoins")]
    [InlineData("Battlefields")]
    [InlineData("BattlePreparation")]
    [InlineData("BattleRetreat")]
    [InlineData("Encounter")]
    [InlineData("FactoryCards")]
    [InlineData("Lesson1")]
    [InlineData("Challenge2")]
    [InlineData("EndScores")]
    public void Whatever_waits_for_the_player_speaks_it_too(string panel)
    {
        Gallery.Open(panel);
        app.Run(3);
        // The panel has been open for three seconds, so its texts were already made in the earlier
        // language and have to be replaced in place.
        Texts.Language = SecondLanguage.Code;
        GameController.Instance.optionsMenu!.UpdateLanguage();
        app.Run(0.3f);
        Assert.Empty(SecondLanguage.Leftovers([.. GameController.GameManager.players.Select(player => player.Name)]));
    }
}
