/*
 * Plays online battles at one device, with message objects executed directly in place of what the
 * other devices would send. Attack builds the common start: Rovuzu is at turn, attacks Varuza and
 * has yet to decide on its ability. From there AbilityNotUsedMessage ends the decision, an
 * AddPowerMessage brings in what a side commits, and a loser who has to choose a card answers or
 * is answered for by message. Tests that need other owners, bots or an unfinished move build the
 * match themselves. ComeBack reloads the running match from its own saved text, as for a player
 * who returns.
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
    /// The hex of the first battle; tests that need a second one in the same turn put it at (4, 6).
    /// </summary>
    const int X = 3, Y = 6;

    /// <summary>The owner of this device is attacked by somebody who may use an ability first.</summary>
    static (BattleAtScreen Screen, Player Attacker, Player Defender) Attack(Faction? owner, bool phone = false)
    {
        // The screen goes to the caller, who has to dispose it. The tests do so through a second
        // variable, because one declared by deconstruction cannot carry using.
        var screen = new BattleAtScreen(phone);
        GameController.Game.CreateNewGameManager();
        Rules.StartOnline(owner, [Faction.Rovuzu, Faction.Varuza, Faction.Vuveve]);
        // Without an owner nobody at this device plays, so it only watches.
        if (owner == null) Rules.StartSpectatorMode();
        MultiplayerController.Instance.StartMultiplayer(Rules);
        // The seats are entered by hand, with the map marked as loaded and the clock at 0; tests
        // that measure time set the clocks themselves.
        foreach (Player player in Rules.players)
            MultiplayerController.Instance.playersInGame.Add(new PlayerData("", Guid.NewGuid(), (int)player.matFaction.faction, 0) { MapLoaded = true });
        screen.App.Load("main_mobile");
        screen.App.Run(0.5f);
        Player attacker = Rules.Turn(Faction.Rovuzu), defender = Of(Faction.Varuza);
        // The unlocked ability is what makes the battle stop at Diversion first, with the attacker
        // to decide.
        attacker.matFaction.SkillUnlocked[2] = true;
        BattleExample.Meet(attacker, defender, (X, Y));
        (attacker.Power, defender.Power) = (5, 3);
        // The start arrives as a message for any owner, even when the attacker sits at this
        // device.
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

        new AbilityNotUsedMessage().Execute(Rules);
        screen.App.Run(1);
        Assert.False(Screen.combatEnemyActionInfo.slip.IsShown);
        Assert.Same(defender, Screen.preperationPanel.Asked);
        // The defender commits 1 and the attacker will commit 5, so the defender loses and is the
        // one who gets the question at the end.
        screen.SetPower(1);
        screen.ClickDone();
        // The own choice is made but the other one is missing, so the button can't be pressed
        // twice and its label says what is awaited.
        Assert.False(Panel.doneButton.Interactable);
        Assert.Equal("GameScene/WaitForOpponent", Panel.doneButton.Label.Term);

        // This is the second of the two choices, so the rules settle the battle at once, without a
        // further message.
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
    [InlineData(Faction.Varuza)]
    [InlineData(Faction.Vuveve)]
    public void The_time_of_whoever_is_asked_runs_on_all_devices_and_not_that_of_the_player_at_turn(Faction owner)
    {
        (BattleAtScreen screen, _, Player defender) = Attack(owner);
        using BattleAtScreen end = screen;
        // With an ability of its own the defender is asked next, while Rovuzu is still the player
        // at turn; this separates the two whose time might run.
        defender.matFaction.SkillUnlocked[2] = true;
        List<PlayerData> seats = MultiplayerController.Instance.playersInGame;
        seats.ForEach(seat => seat.PlayerClock = 60);
        new AbilityNotUsedMessage().Execute(Rules);
        Assert.Same(defender, Battle.actualPlayer);
        PlayerClock.StartTimer();
        screen.App.Run(5.5f);
        // Of 5.5 seconds only the 5 whole ones are taken off, which leaves 55. The list holds just
        // the seats that lost time, so it also proves that the other two stood still.
        Assert.Equal([((int)Faction.Varuza, 55)], seats.Where(seat => seat.PlayerClock < 60).Select(seat => (seat.Faction, seat.PlayerClock)));
    }

    /// <summary>There is no room for more: the armies stand below it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_fights_sees_the_own_clock_and_no_other(bool phone)
    {
        (BattleAtScreen screen, _, _) = Attack(Faction.Varuza, phone);
        using BattleAtScreen end = screen;
        Assert.Equal((true, true), (IsSeen("Clock0"), IsSeen("Clock1")));
        new AbilityNotUsedMessage().Execute(Rules);
        screen.App.Run(1);
        Assert.True(Panel.IsOpen);
        Assert.Equal((true, false), (IsSeen("Clock0"), IsSeen("Clock1")));

        screen.App.Click("PlayerClocks/Clocks/Clock0");   // pushes nothing away that comes back afterwards
        // The defender wins by 3 to 0 and has no question to answer, so closing the result is
        // enough to bring the other clock back.
        screen.SetPower(3);
        screen.ClickDone();
        new AddPowerMessage((int)Faction.Rovuzu, 0, 0, []).Execute(Rules);
        screen.App.Run(0.5f);
        screen.ClickDone();
        screen.App.Run(1);
        Assert.Equal((true, true), (IsSeen("Clock0"), IsSeen("Clock1")));

        // A clock counts as seen only if it exists and neither it nor any of its parents has a
        // UiGroup with an alpha below 1, since a faded parent fades what is inside it. A clock
        // that is still fading in is therefore not yet seen.
        static bool IsSeen(string clock)
        {
            SceneObject? part = Scenes.FindObject(clock);
            if (part == null) return false;
            for (; part != null; part = part.Parent)
                if (part.GetAll<UiGroup>().Any(group => group.Alpha < 1)) return false;
            return true;
        }
    }

    [Theory]
    [InlineData(Faction.Varuza)]
    [InlineData(Faction.Vuveve)]
    [InlineData(null)]
    public void The_time_of_whoever_has_chosen_stands_before_anybody_knows_what(Faction? owner)
    {
        (BattleAtScreen screen, Player attacker, Player defender) = Attack(owner);
        using BattleAtScreen end = screen;
        List<PlayerData> seats = MultiplayerController.Instance.playersInGame;
        new AbilityNotUsedMessage().Execute(Rules);
        PlayerClock.StartTimer();
        // The figures are the seconds lost by attacker, defender and the uninvolved third. Both
        // fighters choose at the same time, so both lose 3.
        Assert.Equal((3, 3, 0), Pass());
        Tell(hasCommitted: true);
        Assert.Equal((0, 3, 0), Pass());
        Tell(hasCommitted: false);   // he has come back, and is asked again
        Assert.Equal((3, 3, 0), Pass());

        // The next battle of the turn begins for both.
        BattleExample.Meet(attacker, defender, (4, 6));
        // The attacker commits and takes it back once more, so the last word about him before the
        // battle ends is that he is still choosing.
        Tell(hasCommitted: true);
        Tell(hasCommitted: false);
        // The defender loses with nothing committed and is asked for nothing, so the turn goes
        // straight on to the choice of the next battlefield.
        new AddPowerMessage((int)Faction.Rovuzu, 1, 0, []).Execute(Rules);
        new AddPowerMessage((int)Faction.Varuza, 0, 0, []).Execute(Rules);
        screen.App.Run(0.5f);
        Assert.Equal(CombatStage.SelectingBattlefield, Battle.stage);
        // Choosing the battlefield is up to the attacker alone, so only his clock runs now; the
        // defender's must not go on from the first battle.
        Assert.Equal((3, 0, 0), Pass());

        void Tell(bool hasCommitted) => new TimeLeftMessage(60, (int)Faction.Rovuzu, hasCommitted).Execute(Rules);

        (int Attacker, int Defender, int Other) Pass()
        {
            // The clocks are set back to 60 on each call, so every result stands for its own three
            // seconds and doesn't add up with earlier ones.
            seats.ForEach(seat => seat.PlayerClock = 60);
            screen.App.Run(3);
            return (Lost(Faction.Rovuzu), Lost(Faction.Varuza), Lost(Faction.Vuveve));
        }

        int Lost(Faction faction) => 60 - MultiplayerController.Instance.GetPlayerData((int)faction)!.PlayerClock;
    }

    /// <summary>Nobody has to answer anything after such a battle, so the match goes on at once.</summary>
    [Fact]
    public void The_star_of_a_battle_against_nothing_shines_when_the_result_has_been_seen()
    {
        (BattleAtScreen screen, _, Player defender) = Attack(Faction.Varuza);
        using BattleAtScreen end = screen;
        new AbilityNotUsedMessage().Execute(Rules);
        screen.App.Run(1);
        screen.SetPower(1);
        screen.ClickDone();
        new AddPowerMessage((int)Faction.Rovuzu, 0, 0, []).Execute(Rules);
        screen.App.Run(0.5f);
        // In the rules the battle is over and the star is earned, though the result is still on
        // the screen; the display has to lag behind the rules here.
        Assert.Equal((CombatStage.CombatResovled, 1), (Battle.stage, defender.GetNumberOfStars(StarType.Combat)));
        Hub.UpdateStats(true, true);   // as the next step does
        screen.App.Run(1.5f);
        // Passes both when there is no StarEarned object and when it has no star in it.
        Assert.Null(Scenes.FindObject("StarEarned")?.Find("Star"));
        screen.ClickDone();
        screen.App.Run(0.5f);
        Assert.NotNull(Scenes.FindObject("StarEarned")?.Find("Star"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_waits_sees_whether_the_opponent_is_there(bool phone)
    {
        (BattleAtScreen screen, _, _) = Attack(Faction.Varuza, phone);
        using BattleAtScreen end = screen;
        Color Shown(string emblem)
        {
            // A frame is run first, so that the colour read is the one drawn after the last
            // message.
            screen.App.Frame();
            return screen.App.Get<Image>($"{emblem}/Dot").Color;
        }
        Assert.Equal(SingleClockPresenter.STATUS_COLOR_ACTIVE, Shown("WaitForOpponent/Sign"));
        new PlayerSilentMessage((int)Faction.Rovuzu, isSilent: true).Execute(Rules);
        Assert.Equal(SingleClockPresenter.StatusOfSilent, Shown("WaitForOpponent/Sign"));
        new AbilityNotUsedMessage().Execute(Rules);
        screen.App.Run(1);
        // The waiting sign has given way to the panel, and the emblem there must take over the
        // silence that was reported before it opened.
        Assert.Equal(SingleClockPresenter.StatusOfSilent, Shown("Opponent/Emblem"));
        new PlayerSilentMessage((int)Faction.Rovuzu, isSilent: false).Execute(Rules);
        Assert.Equal(SingleClockPresenter.STATUS_COLOR_ACTIVE, Shown("Opponent/Emblem"));
    }

    [Theory]
    [InlineData(Faction.Vuveve)]
    [InlineData(null)]
    public void Others_see_only_the_result(Faction? owner)
    {
        (BattleAtScreen screen, _, _) = Attack(owner);
        using BattleAtScreen end = screen;
        new AbilityNotUsedMessage().Execute(Rules);
        screen.App.Run(1);
        Assert.False(Panel.IsOpen);
        // Neither fighter sits at this device, so both choices have to arrive as messages before
        // there is a result.
        new AddPowerMessage((int)Faction.Rovuzu, 5, 0, []).Execute(Rules);
        new AddPowerMessage((int)Faction.Varuza, 0, 0, []).Execute(Rules);
        screen.App.Run(0.5f);
        Assert.True(Screen.resultPanel.IsOldBattleResultVisible);
        new EmptyCardsMessage(3).Execute(Rules);   // the winner stands in the factory
        SceneObject cards = Hub.factoryCardPresenter.Object.Parent!;
        // The number has to reach the attacker's 5 on the screen before the cards are checked, so
        // that they are looked at while the result is being shown.
        screen.App.RunUntil(() => Panel.Left.overallPower.Text == "5");
        Assert.Equal(0, cards.Get<UiGroup>()!.Alpha);
        screen.ClickDone();
        screen.App.Run(1);
        Assert.Equal(1, cards.Get<UiGroup>()!.Alpha);
        AssertClean();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Where_only_workers_were_driven_off_no_sign_of_a_battle_stays(bool phone)
    {
        using var screen = new BattleAtScreen(phone);
        GameController.Game.CreateNewGameManager();
        Rules.StartOnline(Faction.Vuveve, [Faction.Rovuzu, Faction.Varuza, Faction.Vuveve]);
        MultiplayerController.Instance.StartMultiplayer(Rules);
        screen.App.Load("main_mobile");
        screen.App.Run(0.5f);
        Player attacker = Rules.Turn(Faction.Rovuzu), defender = Of(Faction.Varuza);
        // Meet puts the defender's character on the battlefield, so its old place is kept in order
        // to send it back; a worker then stands there alone.
        GameHex home = defender.character.position!;
        GameHex battlefield = BattleExample.Meet(attacker, defender, (X, Y), defendersMechs: 0);
        (defender.character.position, defender.matPlayer.workers[0].position) = (home, battlefield);
        new StartCombatMessage((int)Faction.Rovuzu, X, Y).Execute(Rules);
        screen.App.Run(1);
        // With no mech or character to defend the hex, the start message already ends the battle:
        // no stage waits for an answer and the attacker owns the land.
        Assert.Equal((CombatStage.CombatResovled, attacker), (Battle.stage, battlefield.Owner));
        AssertClean();
    }

    /// <summary>A second answer would be taken for the other side's.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_ability_is_decided_once_while_the_other_side_thinks_about_its_own(bool yes)
    {
        using var screen = new BattleAtScreen();
        GameController.Game.CreateNewGameManager();
        Rules.StartOnline(Faction.Rovuzu, [Faction.Rovuzu, Faction.Varuza]);
        MultiplayerController.Instance.StartMultiplayer(Rules);
        screen.App.Load("main_mobile");
        screen.App.Run(0.5f);
        Player attacker = Rules.Turn(Faction.Rovuzu), defender = Of(Faction.Varuza);
        // Both sides get an ability, so that after the attacker's answer the battle stays in a
        // deciding stage, now with the defender.
        attacker.matFaction.SkillUnlocked[2] = defender.matFaction.SkillUnlocked[2] = true;
        BattleExample.Meet(attacker, defender, (X, Y));
        (attacker.Power, defender.Power) = (5, 3);
        // The attacker is set first, then the battlefield, and only then does the battle move to
        // its next stage, where this device is asked.
        Battle.SetAttacker(attacker);
        Battle.SelectBattlefield(Rules.gameBoard.hexMap[X, Y]);
        Battle.SwitchToNextStage();
        screen.App.Run(1);
        screen.Answer(yes);
        screen.App.Run(1);
        Assert.Equal(defender, Battle.actualPlayer);
        // The question must be gone and the waiting slip must stand in its place, which leaves
        // nothing here to answer a second time.
        Assert.False(Panel.abilityDescription.Object.ActiveInHierarchy);
        Assert.True(Screen.combatEnemyActionInfo.slip.IsShown);
    }

    /// <summary>The attacker may take his time to choose the next battlefield.</summary>
    [Fact]
    public void Whoever_has_answered_after_the_first_of_two_battles_sees_the_board_again()
    {
        (BattleAtScreen screen, Player attacker, Player defender) = Attack(Faction.Varuza);
        using BattleAtScreen end = screen;
        // The second battlefield is added after the first battle has begun, so the turn can't end
        // with that one.
        BattleExample.Meet(attacker, defender, (4, 6));
        Assert.Equal(GameController.factionInfo[Faction.Rovuzu].logo, screen.App.Get<Image>("Battlefield/Plate/Emblem").Sprite);
        new AbilityNotUsedMessage().Execute(Rules);
        screen.App.Run(1);
        screen.SetPower(1);
        screen.ClickDone();
        // The attacker spends all of his 5 and wins against 1, which is why the defender is asked
        // and why the attacker needs new power further down.
        new AddPowerMessage((int)Faction.Rovuzu, 5, 0, []).Execute(Rules);
        screen.ClickDone();
        screen.Answer(yes: true);
        screen.App.Run(1);
        Assert.Equal(CombatStage.SelectingBattlefield, Battle.stage);
        AssertClean();

        attacker.Power = 3;   // for an ability
        new StartCombatMessage((int)Faction.Rovuzu, 4, 6).Execute(Rules);
        screen.App.Run(0.5f);
        Vector2 place = Hub.GetGameHexPresenter(4, 6).GetWorldPosition(), sign = TestApp.CentreOf(Scenes.FindObject("Battlefield")!);
        // The sign may be up to 60 pixels to either side of the hex; only the horizontal distance
        // is checked.
        Assert.InRange(sign.X - TestApp.PixelOf(new(place.X, 0, place.Y)).X, -60, 60);
    }

    /// <summary>The player takes up the match as the server has it.</summary>
    static void ComeBack(BattleAtScreen screen)
    {
        // The match is replaced by what its own saved text yields. Multiplayer is then started
        // with the loaded rules, and the mark for a returning player is set before the scene
        // loads, so that the scene starts with all of it in place.
        GameController.Game.LoadFromString(GameController.Game.SaveToString());
        MultiplayerController.Instance.StartMultiplayer(Rules);
        MultiplayerController.Instance.ReturningToStartedGame = true;
        screen.App.Load("main_mobile");
        screen.App.Run(1.5f);
    }

    [Fact]
    public void Who_returns_while_the_opponent_decides_is_told_so()
    {
        (BattleAtScreen screen, _, _) = Attack(Faction.Varuza);
        using BattleAtScreen end = screen;
        ComeBack(screen);
        Assert.Equal(CombatStage.Diversion, Battle.stage);
        Assert.True(Screen.combatEnemyActionInfo.slip.IsShown);
    }

    /// <summary>The defender loses and is asked for a card; meanwhile the attacker waits.</summary>
    [Theory]
    [InlineData(Faction.Varuza, false)]
    [InlineData(Faction.Varuza, true)]
    [InlineData(Faction.Rovuzu, false)]
    public void Who_returns_after_the_fight_first_sees_who_has_won(Faction owner, bool phone)
    {
        (BattleAtScreen screen, _, Player defender) = Attack(owner, phone);
        using BattleAtScreen end = screen;
        // Varuza loses by 1 to 5. When the owner is Rovuzu, this device belongs to the winner, who
        // first has to decline his own ability here.
        bool hasLost = owner == Faction.Varuza;
        if (hasLost) new AbilityNotUsedMessage().Execute(Rules);
        else screen.Answer(yes: false);
        new AddPowerMessage((int)Faction.Rovuzu, 5, 0, []).Execute(Rules);
        new AddPowerMessage((int)Faction.Varuza, 1, 0, []).Execute(Rules);
        Assert.Equal((CombatStage.EndingTheBattle, defender), (Battle.stage, Battle.actualPlayer));
        ComeBack(screen);
        Assert.True(Screen.resultPanel.IsOldBattleResultVisible);
        Assert.False(Panel.abilityDescription.Object.ActiveInHierarchy || Screen.combatEnemyActionInfo.slip.IsShown);
        screen.ClickDone();
        // Once the result is closed, exactly one of the two shows: the question for the loser, or
        // the waiting slip for the winner.
        Assert.Equal((hasLost, !hasLost), (Panel.abilityDescription.Object.ActiveInHierarchy, Screen.combatEnemyActionInfo.slip.IsShown));
        // The card is the loser's to choose, so it is either answered on this screen or reported
        // by a message from the other device.
        if (hasLost) screen.Answer(yes: true);
        else new CardChoosenMessage((int)Faction.Varuza).Execute(Rules);
        screen.App.Run(1);
        Assert.Equal(CombatStage.CombatResovled, Battle.stage);
        AssertClean();
    }

    [Fact]
    public void Who_returns_to_a_battle_that_he_lost_in_his_turn_can_end_that_turn()
    {
        using var screen = new BattleAtScreen();
        GameController.Game.CreateNewGameManager();
        Rules.StartOnline(Faction.Rovuzu, [Faction.Rovuzu, Faction.Varuza]);
        MultiplayerController.Instance.StartMultiplayer(Rules);
        screen.App.Load("main_mobile");
        screen.App.Run(0.5f);
        Player attacker = Rules.Turn(Faction.Rovuzu), defender = Of(Faction.Varuza);
        (attacker.Power, defender.Power) = (5, 5);
        Battle.SetAttacker(attacker);
        Battle.SelectBattlefield(BattleExample.Meet(attacker, defender, (X, Y)));
        screen.Begin();
        // The attacker commits 1 of his 5 and the defender all 5, so the player at turn loses his
        // own battle and owes an answer before his turn can go on.
        screen.SetPower(1);
        screen.ClickDone();
        new AddPowerMessage((int)Faction.Varuza, 5, 0, []).Execute(Rules);
        Assert.Equal((CombatStage.EndingTheBattle, attacker), (Battle.stage, Battle.actualPlayer));
        ComeBack(screen);
        Assert.True(Screen.resultPanel.IsOldBattleResultVisible);
        // The turn may not be ended while the question about the card is open; the button comes
        // back when it has been answered.
        Assert.False(Hub.endTurnButton.Interactable);
        screen.ClickDone();
        screen.Answer(yes: true);
        screen.App.Run(2);
        Assert.Equal(CombatStage.CombatResovled, Battle.stage);
        Assert.True(Hub.endTurnButton.Interactable);
        AssertClean();
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void Who_returns_into_a_battle_sees_the_battlefield_again(bool attacks, bool phone)
    {
        using var screen = new BattleAtScreen(phone);
        GameController.Game.CreateNewGameManager();
        Rules.StartOnline(Faction.Rovuzu, [Faction.Rovuzu, Faction.Varuza]);
        MultiplayerController.Instance.StartMultiplayer(Rules);
        screen.App.Load("main_mobile");
        screen.App.Run(0.5f);
        // The owner is Rovuzu in each case; attacks decides whether he is the one at turn or the
        // one who is attacked.
        Player attacker = Rules.Turn(attacks ? Faction.Rovuzu : Faction.Varuza);
        Battle.SetAttacker(attacker);
        Battle.SelectBattlefield(BattleExample.Meet(attacker, Of(attacks ? Faction.Varuza : Faction.Rovuzu), (X, Y)));
        screen.Begin();
        // Taken while the battle is in view, as the measure for the camera after the return.
        Vector3 view = CameraControler.Instance.Serialize();
        ComeBack(screen);
        screen.App.Run(2);
        Assert.True(Screen.preperationPanel.IsOpen);
        Assert.Equal(0, Vector3.Distance(view, CameraControler.Instance.Serialize()), 0.05f);
    }

    [Fact]
    public void A_battle_of_two_bots_does_not_wait_for_anybody_here()
    {
        using var screen = new BattleAtScreen();
        GameController.Game.CreateNewGameManager();
        // Vuveve is the only person; the two factions after the list are played by bots.
        Rules.StartOnline(Faction.Vuveve, [Faction.Vuveve], Faction.Rovuzu, Faction.Varuza);
        MultiplayerController.Instance.StartMultiplayer(Rules);
        screen.App.Load("main_mobile");
        screen.App.Run(0.5f);
        BattleExample.Meet(Rules.Turn(Faction.Rovuzu), Of(Faction.Varuza), (X, Y));
        new StartCombatMessage((int)Faction.Rovuzu, X, Y).Execute(Rules);
        new AddPowerMessage((int)Faction.Rovuzu, 1, 0, []).Execute(Rules);
        new AddPowerMessage((int)Faction.Varuza, 0, 0, []).Execute(Rules);
        // No frame is run and no result closed between the messages and this check, so the rules
        // alone must have settled the battle.
        Assert.Equal(CombatStage.CombatResovled, Battle.stage);
    }

    [Fact]
    public void Who_returns_before_the_end_of_a_move_can_still_end_it_and_fight()
    {
        using var screen = new BattleAtScreen();
        GameController.Game.CreateNewGameManager();
        Rules.StartOnline(Faction.Rovuzu, [Faction.Rovuzu, Faction.Varuza]);
        Player attacker = Rules.Turn(Faction.Rovuzu);
        BattleExample.Meet(attacker, Of(Faction.Varuza), (X, Y));
        GameHex battlefield = Rules.gameBoard.hexMap[X, Y];
        // The character needs a place from which it can walk in: not a lake, not a capital, and
        // land that nobody owns. First throws if the battlefield has no such neighbour.
        GameHex beside = battlefield.GetNeighboursAll().First(hex => hex.hexType is not (HexType.lake or HexType.capital) && hex.Owner == null);
        MatPlayerSection move = Enumerable.Range(0, 4).Select(id => attacker.matPlayer.GetPlayerMatSection(id)!)
            .First(section => section.ActionTop.Type == TopActionType.MoveGain);
        attacker.character.position = beside;
        // The character was moved by hand, so the owners of the hexes have to be worked out again
        // before the move starts.
        Rules.gameBoard.UpdateHexOwnerships();
        Rules.ChooseSection(Enumerable.Range(0, 4).First(id => attacker.matPlayer.GetPlayerMatSection(id) == move));
        // No scene is loaded yet, so there is no presenter to pass and the move is made in the
        // rules alone.
        Rules.actionManager.SetSectionAction(move.ActionTop, null, 0);
        Rules.moveManager.SelectUnit(attacker.character);
        Assert.True(Rules.moveManager.MoveSelectedUnit(battlefield, null, null));
        // The move has only noted the battlefield; the stage stays at CombatResovled until the
        // move is ended, which is the state the player comes back to.
        Assert.Equal((1, CombatStage.CombatResovled), (Battle.battlefields.Count, Battle.stage));

        ComeBack(screen);
        Assert.True(HumanInputHandler.Instance.EndStepByKey());
        screen.App.Run(0.5f);
        screen.App.Click("EndActionWarning/Content/Answers/Yes");   // other pieces could still move
        screen.App.Run(1);
        // Any other stage will do, since it shows that ending the move has started the battle.
        Assert.NotEqual(CombatStage.CombatResovled, Battle.stage);
    }

    [Fact]
    public void Who_only_watches_on_a_phone_is_led_back_to_the_battle()
    {
        (BattleAtScreen screen, _, _) = Attack(null, phone: true);
        using BattleAtScreen end = screen;
        Vector2 battlefield = Hub.GetGameHexPresenter(X, Y).GetWorldPosition();
        // Three places far from the battlefield in different directions, so that the way back is
        // tried from several sides.
        foreach (Vector3 elsewhere in (Vector3[])[new(13, 0, 13), new(13, 0, -13), new(-13, 0, 0)])
        {
            CameraControler.Instance.swivel.Position = elsewhere;
            screen.App.Frame();
            // Makes sure that the battlefield is really out of view, as otherwise the check after
            // the click would prove nothing.
            Assert.False(CameraAim.AreInView([battlefield], CameraControler.Instance.Serialize()));
            screen.App.Click("Battlefield");
            screen.App.Run(1.5f);
            Assert.True(CameraAim.AreInView([battlefield], CameraControler.Instance.Serialize()));
        }
    }
}
