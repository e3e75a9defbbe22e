/*
 * Opens the game menu in a running match and checks that the pause it brings is lifted again, and
 * what it says to online players about leaving. The constructor waits until the scene has settled,
 * since the camera blocks and the time scale compared later must not come from the opening
 * presentation. The online tests turn the local match into a multiplayer one by setting flags on
 * its GameManager and making the current player the local one.
 */
using Velmor.Multiplayer;

namespace Velmor.Tests.Match;

public sealed class GameMenuTests : IDisposable
{
    readonly TestApp app = new();

    public GameMenuTests()
    {
        app.Load("main_mobile");
        app.RunUntil(() => GameController.Instance.cameraMovementEffects.presenationFinished && ShowEnemyMoves.Instance.AllAnimationsFinished());
        app.Run(1);
        // Space dismisses the banner that is shown at the start.
        app.KeyPress(Key.Space);
    }

    public void Dispose() => app.Dispose();

    static GameMenu Menu => GameController.Instance.menu;
    /// <summary>
    /// All three signs must hold together: time stands still, and both camera blocks are set. The
    /// end of the pause is checked sign by sign in the test below, as the mere negation would be
    /// content with one of them gone.
    /// </summary>
    static bool IsPaused => Clock.TimeScale == 0 && CameraControler.BlockEverything && CameraControler.CameraMovementBlocked;

    [Theory]
    [InlineData("Resume")]
    [InlineData("Escape")]
    [InlineData("Options")]
    [InlineData("Exit")]
    [InlineData("ExitEscape")]
    [InlineData("Load")]
    [InlineData("Gains")]
    public void Every_way_out_ends_the_pause(string way)
    {
        // The speed is remembered and not assumed to be 1, so the test demands the return of
        // whatever was set before.
        float speed = Clock.TimeScale;
        app.Click("OpenMenu");
        Assert.True(IsPaused);
        switch (way)
        {
            case "Resume": app.Click("GameMenu/Buttons/Resume"); break;
            case "Options":
                app.Click("GameMenu/Buttons/Options");
                Assert.True(IsPaused);
                // Escape goes back one level at a time: the first press leaves the options for the
                // menu, which still pauses, and the second closes the menu.
                app.KeyPress(Key.Escape);
                Assert.True(IsPaused);
                app.KeyPress(Key.Escape);
                break;
            case "Exit":
                app.Click("GameMenu/Buttons/Exit");
                Assert.True(IsPaused);
                app.Click("ExitGameDialog/Content/Answers/No");
                Assert.True(IsPaused);
                app.Click("GameMenu/Buttons/Resume");
                break;
            case "ExitEscape":
                app.Click("GameMenu/Buttons/Exit");
                app.KeyPress(Key.Escape);
                app.KeyPress(Key.Escape);
                break;
            case "Load":
                // The match is loaded while the menu is open and nothing closes it by hand, so
                // loading itself has to lift the pause.
                Assert.True(GameController.Instance.LoadGame(Common.GameSaves.GameSavesManager.AUTOMATIC_SAVE_FILE));
                app.Run(3);
                break;
            case "Gains": app.Click("GameMenu/Buttons/Gains"); break;
            default: app.KeyPress(Key.Escape); break;
        }
        Assert.False(Menu.IsMenuElementVisible());
        Assert.Equal(speed, Clock.TimeScale);
        Assert.False(CameraControler.BlockEverything || CameraControler.CameraMovementBlocked);
    }

    [Fact]
    public void An_online_player_is_told_what_leaving_costs_and_may_surrender_only_a_slow_game()
    {
        GameManager match = GameController.GameManager;
        (match.IsMultiplayer, match.IsRanked, match.playerId) = (true, true, match.playerCurrentId);
        app.Click("OpenMenu");
        Assert.Null(Scenes.FindObject("Save"));
        Assert.Null(Scenes.FindObject("Forfeit"));
        app.Click("GameMenu/Buttons/Exit");
        // The labels of the window are joined into one text, because the two warnings may stand in
        // any of them.
        string question = string.Join(' ', app.Find("ExitGameDialog").GetAllInChildren<Label>().Select(label => label.Text));
        Assert.Contains(Texts.Get("GameScene/ExitGameReconnectWarning"), question);
        Assert.Contains(Texts.Get("GameScene/ExitGamePenaltyWarning"), question);
        app.KeyPress(Key.Escape);
        app.KeyPress(Key.Escape);
        // The menu was closed with two presses, one for the question and one for itself, and is
        // opened again after this change. Surrender is now offered, where before there was no such
        // button.
        match.IsAsynchronous = true;
        app.Click("OpenMenu");
        app.Click("GameMenu/Buttons/Forfeit");
        Assert.True(app.Find("SurrenderGameDialog").ActiveInHierarchy);
    }

    [Theory]
    [InlineData(false, "Exit", "ExitGameDialog"), InlineData(true, "Forfeit", "SurrenderGameDialog"), InlineData(false, "Exit", "ExitGameDialog", true)]
    public void Nobody_threatens_the_last_player_with_a_defeat(bool overDays, string way, string dialog, bool afterOutage = false)
    {
        GameManager match = GameController.GameManager;
        match.IsMultiplayer = true;
        match.IsRanked = true;
        match.IsAsynchronous = overDays;
        match.playerId = match.playerCurrentId;
        // Sets the state in which nobody else is left. The flag chooses between two texts, one for
        // having been left alone and one for a return after an outage.
        MultiplayerController.Instance.StayAlone(afterOutage);
        app.Frame();
        // The news of being alone comes in a window of its own, which has to be answered before
        // the menu can be reached.
        app.Click("InformationWindow/Answers/Ok");
        app.Click("OpenMenu");
        app.Click($"GameMenu/Buttons/{way}");
        string expected = Texts.Get(afterOutage ? "GameScene/NobodyElseIsBack" : "GameScene/ExitGameAlone");
        Assert.Contains(app.Find(dialog).GetAllInChildren<Label>(), label => label.Text == expected);
        // The last step belongs to the outage case: once a player takes over a seat from the AI,
        // the person no longer counts as alone.
        if (!afterOutage) return;
        MultiplayerController.Instance.OverrideAiWithPlayer("Ben", Guid.NewGuid(), 0, 100);
        Assert.False(MultiplayerController.Instance.IsAlone);
    }
}
