/*
 * Walks through the menu as it is off the phone, by clicks and Escape, and checks where each way
 * ends: a new match, a resumed one, the showroom or a question about the server. Each test calls
 * OpenMenu on a TestApp of its own; seats and rules that the set-up is to show are stored before
 * that. A match is looked up in GameController after the click that starts it. Where the new scene
 * matters as well, the test first waits until SceneController has nothing left to load.
 */
using Common.GameSaves;

namespace Velmor.Tests.Menu;

/// <summary>From the start screen to each page and back.</summary>
public sealed class MainMenuTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    void OpenMenu()
    {
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Frame();
    }

    [Fact]
    public void Three_clicks_start_a_match_against_a_bot()
    {
        OpenMenu();
        app.Click("Entries/Play");
        app.Click("PlayLocal/NewGame");
        app.Run(0.3f);
        app.Click("HotseatMenu/Sheet/Main");
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
        GameManager match = GameController.GameManager;
        Assert.Equal(SceneController.SCENE_MAIN_NAME, Scenes.Active.Name);
        // Sorted by name, so the check does not depend on the order in which the match keeps its
        // players.
        Assert.Equal(["Bot 1 Medium", "Player 1"], match.players.Select(player => player.Name).Order());
        Assert.Equal(1, match.GetPlayersWithoutAICount());
        Assert.True(match.IsHotSeat);
        Assert.False(GameController.gameFromSave);
        Assert.NotEqual("", GameController.Game.GetGameId());
    }

    [Theory]
    [InlineData(true, false, UndoTypes.SingleTurn)]
    [InlineData(false, true, UndoTypes.SingleTurn)]
    [InlineData(false, false, UndoTypes.Unlimited)]
    public void The_match_is_played_by_whom_and_as_it_was_set_up(bool promoCards, bool expansion, UndoTypes undo)
    {
        // Stores two seats and the rules, which the set-up page then reads. The second value of a
        // seat is its type: 0 makes Anna a person, 3 makes Tom a hard bot. The expansion is not
        // among the values given here.
        HotseatPrefs.Save(
        [
            new("Anna", 0, true, (int)Faction.Vuveve, (int)PlayerMatType.Patriotic, Guid.Empty),
            new("Tom", 3, true, (int)Faction.Rovuzu, (int)PlayerMatType.Industrial, Guid.Empty),
        ], new(promoCards, Balance: true, undo == UndoTypes.Unlimited), 0, 0);
        OpenMenu();
        app.Click("Entries/Play");
        app.Click("PlayLocal/NewGame");
        app.Run(0.3f);
        // The expansion is on when the page opens, so one click turns it off; the rows that want
        // it leave it alone.
        if (!expansion) app.Click("Rules/Expansion");
        app.Click("HotseatMenu/Sheet/Main");
        // Read without waiting for a scene: the click itself makes the match.
        GameManager match = GameController.GameManager;
        Assert.Equal((promoCards, expansion, undo), (match.promoCardsOn, match.Drovenfall, match.UndoType));
        // The order is checked too, and it is not that of the seats: Tom was stored second but
        // comes first. A person has a difficulty as well, which reads Easy.
        Assert.Equal(["Tom False Hard Rovuzu Industrial", "Anna True Easy Vuveve Patriotic"],
            match.players.Select(player => $"{player.Name} {player.IsHuman} {player.aiDifficulty} {player.matFaction.faction} {player.matPlayer.matType}"));
    }

    [Fact]
    public void Escape_leads_back_from_every_page_and_then_asks_whether_to_leave()
    {
        OpenMenu();
        foreach (string page in (string[])["Learn", "Album"])
        {
            app.Click("Entries/" + page);
            app.Run(0.3f);
            // The entries are gone while a page is open, so finding them again shows that Escape
            // led back.
            Assert.Null(Scenes.FindObject("Entries"));
            app.KeyPress(Key.Escape);
            Assert.NotNull(Scenes.FindObject("Entries"));
        }
        app.Click("Entries/Play");
        app.Click("PlayLocal/NewGame");
        // Three layers now lie over the menu, and each Escape may close only the one in front.
        // With none left, Escape asks whether to leave, and one more press takes that question
        // away.
        app.Click("Seat1/Details/Faction");
        app.EscapeCloses("FactionSelection");
        app.EscapeCloses("HotseatMenu");
        app.EscapeCloses("PlayLocal");
        app.KeyPress(Key.Escape);
        Assert.NotNull(Scenes.FindObject("ExitGame"));
        app.EscapeCloses("ExitGame");
    }

    [Fact]
    public void The_last_match_goes_on_from_its_automatic_save_while_that_can_be_read()
    {
        OpenMenu();
        app.Click("Entries/Play");
        Assert.False(app.Get<Button>("PlayLocal/Resume").Interactable);
        Assert.Equal("There is no saved game yet.", app.TextOf("PlayLocal/Resume/Face/Info"));
        app.Click(Display.Size * 0.9f);   // beside it
        Assert.Null(Scenes.FindObject("PlayLocal"));

        // Makes two saves of the same match that can be told apart: the automatic one at the very
        // start, then one in slot 1 after some play. Both bear the same game id, so it is the turn
        // count of 0 at the end that shows which was resumed.
        BotMatch.SetUp(2, seed: 3);
        GameSavesManager.SaveGame(GameSavesManager.GetAutomaticSaveSlotId(), "", "id");
        BotMatch.PlayUntil(4);
        GameSavesManager.SaveGame(1, "Later", "id");   // has its place under "Load a game"
        app.Click("Entries/Play");
        Assert.StartsWith("Saved today", app.TextOf("PlayLocal/Resume/Face/Info"));
        // Kept to show that resuming puts a newly loaded match in its place.
        GameManager before = GameController.GameManager;
        app.Click("PlayLocal/Resume");
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
        Assert.NotSame(before, GameController.GameManager);
        Assert.Equal(("id", 0), (GameController.Game.GetGameId(), GameController.GameManager.TurnCount));
    }

    [Fact]
    public void Without_a_server_its_address_is_asked_for()
    {
        OpenMenu();
        // Online play and the account page both need a server and ask for its address; Awards only
        // explains itself in a notice, and the statistics open without any server.
        app.Click("Entries/Online");
        Assert.Equal("Where do you play?", app.TextOf("Server/Window/Title"));
        app.Click("Server/Window/Answers/Back");
        app.Click("Entries/Awards");
        Assert.StartsWith("Awards are kept", app.TextOf("Notice/Window/Text"));
        app.Click("Notice/Window/Answers/Ok");
        app.Click("Entries/Options");
        app.Click("OptionsPanel/Window/Account");
        Assert.Equal("Where do you play?", app.TextOf("Server/Window/Title"));
        app.Click("Server/Window/Answers/Back");
        app.Click("OptionsPanel/Window/Close");
        app.Click("Entries/Play");
        app.Click("PlayLocal/Statistics");
        Assert.NotNull(Scenes.FindObject("StatisticsPage"));
        app.KeyPress(Key.Escape);
        Assert.NotNull(Scenes.FindObject("PlayLocal"));
    }

    [Fact]
    public void The_figures_lead_to_a_scene_of_their_own_and_back()
    {
        OpenMenu();
        // Noted before leaving, because the trip to the showroom and back must not change the
        // background of the menu.
        int background = SaveBackgroundIndex.BackgroundIndex;
        app.Click("Entries/Figures");
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
        Assert.Equal(SceneController.SCENE_SHOWROOM_NAME, Scenes.Active.Name);
        app.Run(0.3f);
        app.Click("Figures/Sheet/Back");
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
        app.Frame();
        Assert.NotNull(Scenes.FindObject("Entries"));
        // The way back has to end at the entries with no request left over to open the extras.
        Assert.False(MainMenu.OpenExtrasOnLoad);
        Assert.Equal(background, SaveBackgroundIndex.BackgroundIndex);
    }
}
