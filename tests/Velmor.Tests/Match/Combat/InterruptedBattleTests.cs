/*
 * Interrupts a battle between a person and a bot and checks that undo, loading, resuming and
 * leaving work from there. Reach plays the battle up to a given Moment and returns the open
 * screen, which the calling test disposes; three of the tests run it for each Moment. Reach saves
 * before the armies meet, so a later load leads back to before the battle, unless the test saves
 * again in between.
 */
using Common.GameSaves;
using static Velmor.Tests.Combat.BattleAtScreen;

namespace Velmor.Tests.Combat;

/// <summary>Undo, loading and leaving in the midst of a battle.</summary>
public sealed class InterruptedBattleTests
{
    /// <summary>
    /// The order is that in which Reach passes the moments, and the numbers count too: the undo
    /// test picks its way back by whether the value is even.
    /// </summary>
    public enum Moment { Choice, Question, Preparation, Revealing, BonusCard }

    static readonly Moment[] moments = Enum.GetValues<Moment>();

    /// <summary>A person who loses its battle, up to this moment.</summary>
    static BattleAtScreen Reach(Moment moment, bool phone = false)
    {
        BattleAtScreen screen = new BattleAtScreen(phone).Open((Faction.Varuza, true), (Faction.Dudaror, false));
        Player person = Of(Faction.Varuza);
        // This ability is what the Question moment asks about; Reach declines it to get to the
        // preparation.
        person.matFaction.SkillUnlocked[2] = true;
        // The person will commit only 1 against an opponent with 16 to spend, and so loses and
        // gets to the BonusCard moment.
        Of(Faction.Dudaror).Power = 16;
        Hub.SaveGame();
        GameHex battlefield = BattleExample.Meet(person, Of(Faction.Dudaror), (3, 6));
        screen.Begin();
        if (moment == Moment.Choice) return screen;
        screen.ChooseBattlefield(battlefield);
        if (moment == Moment.Question) return screen;
        screen.Answer(yes: false);
        if (moment == Moment.Preparation) return screen;
        screen.SetPower(1);
        screen.ClickDone();
        if (moment == Moment.Revealing) return screen;
        // The first click committed the power, this one closes the result; only then is the loser
        // asked.
        screen.ClickDone();
        Assert.Equal(CombatStage.EndingTheBattle, Battle.stage);
        return screen;
    }

    public static TheoryData<Moment> Moments => [.. moments];

    [Theory]
    [MemberData(nameof(Moments))]
    public void Undo_and_loading_leave_nothing_behind_and_the_next_battle_can_be_fought(Moment moment)
    {
        using BattleAtScreen screen = Reach(moment);
        // Choice (0), Preparation (2) and BonusCard (4) go through loading; Question (1) and
        // Revealing (3) go through undo, which wraps the loading of the same file in
        // PrepareBeforeUndo and AfterUndo.
        if ((int)moment % 2 == 0) Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        else
        {
            Hub.PrepareBeforeUndo();
            GameSavesManager.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
            Hub.AfterUndo();
        }
        screen.App.Run(2);
        AssertClean();
        IEnumerable<UiGroup> table = Hub.ui!.Object.GetAllInChildren<UiGroup>().Where(group => group.Object.Name is "PlayerMat" or "PlayerOrder");
        Assert.All(table, group => Assert.Equal(1, group.Alpha));

        // The fighters are looked up again after loading, not kept from before. Reach declined the
        // ability, here it is accepted, and the preparation must open all the same.
        GameHex battlefield = BattleExample.Meet(Of(Faction.Varuza), Of(Faction.Dudaror), (3, 6));
        screen.Begin();
        screen.ChooseBattlefield(battlefield);
        screen.Answer(yes: true);
        Assert.True(Screen.preperationPanel.IsOpen);
    }

    [Theory]
    [MemberData(nameof(Moments))]
    public void A_match_saved_in_a_battle_goes_on_there(Moment moment)
    {
        using BattleAtScreen screen = Reach(moment);
        screen.App.Run(1);
        // Saves inside the battle, so that the load below returns to this moment and not to the
        // state from before the armies met.
        Hub.SaveGame();
        (CombatStage stage, int cards, Vector3 view) = (Battle.stage, Of(Faction.Varuza).combatCards.Count, CameraControler.Instance.Serialize());
        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        screen.App.Run(3);
        // The number of cards is compared as well, so that a card gained or lost by the loading
        // itself would show.
        Assert.Equal((stage, cards), (Battle.stage, Of(Faction.Varuza).combatCards.Count));
        Assert.Equal(0, Vector3.Distance(view, CameraControler.Instance.Serialize()), 0.05f);   // the battlefield is in view
        var chance = new Random(1);
        screen.App.RunUntil(() =>
        {
            screen.AnswerWhatIsAsked(chance);
            return Battle.stage == CombatStage.CombatResovled;
        }, 60);
        screen.App.Run(1);
        AssertClean();
    }

    /// <summary>Whoever resumes it may be another one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_battle_in_which_the_window_was_closed_waits_until_its_fighter_has_the_device(bool phone)
    {
        using BattleAtScreen screen = new BattleAtScreen(phone).Open((Faction.Varuza, true), (Faction.Dudaror, false), (Faction.Rovuzu, true));
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        BattleExample.Meet(Of(Faction.Varuza), Of(Faction.Dudaror), (3, 6));
        screen.Begin();
        Hub.undoController.PushToStack();
        Hub.KeepTurn();
        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        screen.App.Run(3);
        // Two people share this device, so the fighter's choice stays closed after loading until
        // the device has been taken.
        Assert.False(Panel.IsOpen);
        screen.TakeDevice();
        Assert.Same(Of(Faction.Varuza), Screen.preperationPanel.Asked);
    }

    [Theory]
    [MemberData(nameof(Moments))]
    public void The_match_can_be_left(Moment moment)
    {
        using BattleAtScreen screen = Reach(moment);
        screen.App.Load("menu_mobile");
        screen.App.Run(2);
        // The new match is set up while the menu is loaded; the match scene then starts with it,
        // and nothing of the old battle may show there.
        BattleExample.SetUp((Faction.Varuza, true), (Faction.Dudaror, false));
        screen.App.Load("main_mobile");
        screen.App.Run(1);
        AssertClean();
    }
}
