/*
 * Drives matches whose clock is stopped, put to sleep or sped up and checks the turn and
 * Clock.TimeScale. TestApp advances the time, so app.Run(20) stands for a stretch in which bots
 * would otherwise act. An open menu holds the scale at 0, and closing it brings back the chosen
 * speed. The match is set up before the scene is loaded.
 */
using Common.GameSaves;

namespace Velmor.Tests.Match;

/// <summary>The match stands still as long as the menu is open, whenever it was opened.</summary>
public sealed class PauseTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(17)]
    public void Nothing_goes_on_behind_the_menu(int moment)
    {
        using var app = new TestApp();
        BotMatch.SetUp(3, seed: 5);
        app.Load("main_mobile");
        GameController hub = GameController.Instance;
        app.Run(moment);
        hub.menu.ShowMenu(true);
        app.Frames(2);
        GameManager match = GameController.GameManager;
        (int, int) turn = (match.TurnCount, match.playerCurrentId);

        app.Run(20);

        Assert.Equal((turn, 0), ((match.TurnCount, match.playerCurrentId), Clock.TimeScale));
        hub.menu.ShowMenu(false);
        app.Run(20);
        // Without this a match that was stuck anyway would pass, too.
        Assert.NotEqual(turn, (match.TurnCount, match.playerCurrentId));
    }

    [Fact]
    public void A_phone_that_falls_asleep_keeps_the_turn_as_far_as_it_has_come()
    {
        using var app = new TestApp(phone: true);
        PeopleMatchTests.SetUp(people: 1, bots: 2, seed: 5);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.GameManager.PlayerCurrent!.IsHuman && ShowEnemyMoves.Instance.AllAnimationsFinished(), 300);
        GameController.GameManager.ChooseSection(0);
        GameController.GameManager.PlayerCurrent!.Coins = 87;
        GameController.Instance.undoController.PushToStack();
        Engine.App.SetPaused(true);
        // Loads what a phone would find after ending the app in its sleep. The 87 coins were set
        // after the section was chosen, so a save from the beginning of the turn would not have
        // them.
        GameSavesManager.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
        Assert.Equal(87, GameController.GameManager.PlayerCurrent!.Coins);
        Engine.App.SetPaused(false);   // it was not ended
        GameSavesManager.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
        // Awake again, the slot holds the turn from before the choice.
        Assert.False(GameController.GameManager.PlayerCurrent!.PlayerMatSectionSelected());
    }

    [Fact]
    public void On_phones_the_speed_that_is_chosen_in_the_options_holds_at_once()
    {
        using var app = new TestApp(phone: true);
        BotMatch.SetUp(3, seed: 5);
        app.Load("main_mobile");
        app.Run(3);
        // The click toggles the option: 3 comes from the first round, 1 from the second.
        foreach (int speed in (int[])[3, 1])
        {
            app.Click("OpenMenu");
            app.Click("GameMenu/Buttons/Options");
            app.Click("Window/Tabs/Game");
            app.Click("GameSheet/FastForward");
            Assert.Equal(0, Clock.TimeScale);
            app.KeyPress(Key.Escape);
            app.Click("GameMenu/Buttons/Resume");
            Assert.Equal(speed, Clock.TimeScale);
        }
    }

    [Fact]
    public void The_next_match_runs_at_its_own_speed()
    {
        using var app = new TestApp();
        var left = new SceneObject("Match that was left", ui: true).Add<Image>();
        GameSpeed.Hold(left, 3);
        // The holder goes without giving its speed back, and its 3 must not outlast it.
        left.Object.Destroy();

        GameSpeed.Hold(app, 1);
        Assert.Equal(1, Clock.TimeScale);
    }
}
