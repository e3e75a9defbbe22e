/*
 * Plays an online battle at one device and feeds it the messages the other device would send.
 * Attack builds the match, puts both fighters on one hex and executes the message that opens the
 * battle; its owner argument decides whether this device belongs to the defender, to a bystander
 * or, when null, to a spectator. The tests then execute further messages, click the panel and let
 * time pass between the steps. Each test binds the returned screen to a second variable with
 * using, because a deconstructed one cannot be disposed of that way.
 */
using Velmor.GameLogic.Tests;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using static Velmor.Tests.Combat.BattleAtScreen;

namespace Velmor.Tests.Combat;

/// <summary>A battle between two people at two devices, seen at one of them. What the other one does arrives as messages.</summary>
public sealed class OnlineBattleTests
{
    /// <summary>
    /// The hex on which the two fighters meet, and to which the opening message refers.
    /// </summary>
    const int X = 3, Y = 6;

    /// <summary>The owner of this device is attacked by somebody who may use an ability first.</summary>
    static (BattleAtScreen Screen, Player Attacker, Player Defender) Attack(Faction? owner, bool phone = false)
    {
        // The order matters: the screen comes first, then the rules and the multiplayer state, and
        // the scene is loaded once these describe the match it has to show.
        var screen = new BattleAtScreen(phone);
        GameController.Game.CreateNewGameManager();
        Rules.StartOnline(owner, [Faction.Rovuzu, Faction.Varuza, Faction.Vuveve]);
        if (owner == null) Rules.StartSpectatorMode();
        (MultiplayerController.Instance.IsMultiplayer, MultiplayerController.Instance.SpectatorMode) = (true, owner == null);
        screen.App.Load("main_mobile");
        screen.App.Run(0.5f);
        Player attacker = Rules.Turn(Faction.Rovuzu), defender = Of(Faction.Varuza);
        // With this ability unlocked the battle opens at the Diversion stage and waits until the
        // attacker uses or declines it.
        attacker.matFaction.SkillUnlocked[2] = true;
        BattleExample.Meet(attacker, defender, (X, Y));
        (attacker.Power, defender.Power) = (5, 3);
        // Executed here as if it had just arrived from the attacker's device.
        new StartCombatMessage((int)Faction.Rovuzu, X, Y).Execute(Rules);
        screen.App.Run(1);
        return (screen, attacker, defender);
    }

    [Fact]
    public void Both_fighters_choose_at_the_same_time_and_nobody_waits_for_the_result()
    {
        (BattleAtScreen screen, Player attacker, Player defender) = Attack(Faction.Varuza);
        using BattleAtScreen end = screen;
        Assert.Equal(CombatStage.Diversion, Battle.stage);
        Assert.True(Screen.combatEnemyActionInfo.slip.IsShown);
        Assert.False(Panel.IsOpen);

        // The attacker declines, which hides the slip about the enemy's action and lets the
        // defender be asked for power.
        new AbilityNotUsedMessage().Execute(Rules);
        screen.App.Run(1);
        Assert.False(Screen.combatEnemyActionInfo.slip.IsShown);
        Assert.Same(defender, Screen.preperationPanel.Asked);
        screen.SetPower(1);
        screen.ClickDone();
        // The defender has committed 1 power, but the attacker's is still unknown, so the button
        // is shut and says whom it waits for.
        Assert.False(Panel.doneButton.Interactable);
        Assert.Equal("GameScene/WaitForOpponent", Panel.doneButton.Label.Term);

        // The attacker spends all 5 of his power. As the defender has already chosen, this last
        // message brings the result.
        new AddPowerMessage((int)Faction.Rovuzu, 5, 0, []).Execute(Rules);
        screen.App.Run(0.5f);
        Assert.True(Screen.resultPanel.IsOldBattleResultVisible);
        Assert.Equal(CombatStage.EndingTheBattle, Battle.stage);

        // The question comes when the result has been seen.
        Assert.False(Panel.abilityDescription.Object.ActiveInHierarchy);
        screen.ClickDone();
        screen.App.Run(0.5f);
        screen.Answer(yes: true);
        screen.App.Run(1);
        Assert.Equal(CombatStage.CombatResovled, Battle.stage);
        AssertClean();
    }

    [Theory]
    [InlineData(Faction.Vuveve)]
    [InlineData(null)]
    public void Others_see_only_the_result(Faction? owner)
    {
        (BattleAtScreen screen, _, _) = Attack(owner);
        using BattleAtScreen end = screen;
        // Neither fighter sits at this device, so the choices of both must come as messages before
        // there is a result.
        new AbilityNotUsedMessage().Execute(Rules);
        screen.App.Run(1);
        Assert.False(Panel.IsOpen);
        new AddPowerMessage((int)Faction.Rovuzu, 5, 0, []).Execute(Rules);
        new AddPowerMessage((int)Faction.Varuza, 0, 0, []).Execute(Rules);
        screen.App.Run(0.5f);
        Assert.True(Screen.resultPanel.IsOldBattleResultVisible);
        // Waits for the left side to show the 5 that the attacker sent, and clicks it away after
        // that.
        screen.App.RunUntil(() => Panel.Left.overallPower.Text == "5");
        screen.ClickDone();
        screen.App.Run(1);
        AssertClean();
    }

    [Fact]
    public void Who_only_watches_on_a_phone_is_led_back_to_the_battle()
    {
        (BattleAtScreen screen, _, _) = Attack(null, phone: true);
        using BattleAtScreen end = screen;
        Vector2 battlefield = Hub.GetGameHexPresenter(X, Y).GetWorldPosition();
        foreach (Vector3 elsewhere in (Vector3[])[new(13, 0, 13), new(13, 0, -13), new(-13, 0, 0)])
        {
            CameraControler.Instance.swivel.Position = elsewhere;
            screen.App.Frame();
            // Proves that the camera really is away from the battle, or the check after the click
            // would pass without any movement.
            Assert.False(CameraAim.AreInView([battlefield], CameraControler.Instance.Serialize()));
            screen.App.Click("Battlefield");
            screen.App.Run(1.5f);
            Assert.True(CameraAim.AreInView([battlefield], CameraControler.Instance.Serialize()));
        }
    }
}
