/*
 * Follows battles from the choice of the battlefield to the last look at the result, with bots,
 * with several people at one device and with a phone or a larger screen. A test opens a match,
 * sets powers and cards, lets armies meet and then clicks through BattleAtScreen. With more than
 * one person the turn panel is confirmed before Begin, and TakeDevice stands wherever the device
 * changes hands. LetBotAttack and WalkFromNextTo bring about situations that need a turn in
 * progress, and OpenOf tells which of a player's secrets are in view.
 */
using static Velmor.Tests.Combat.BattleAtScreen;

namespace Velmor.Tests.Combat;

/// <summary>Battles from the choice of the battlefield to the end, clicked through.</summary>
public sealed class BattleTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_person_fights_two_battles_one_after_the_other(bool phone)
    {
        using var screen = new BattleAtScreen(phone).Open((Faction.Varuza, true), (Faction.Dudaror, false), (Faction.Dovida, false));
        Player person = Of(Faction.Varuza), first = Of(Faction.Dudaror), second = Of(Faction.Dovida);
        person.matFaction.SkillUnlocked[2] = true;
        GameHex snow = BattleExample.Meet(person, first, (3, 6)), wood = BattleExample.Meet(person, second, (4, 6));
        screen.Begin();
        Assert.False(Hub.endTurnButton.Interactable);
        // The markers come in the order in which the armies met, so index 1 is the one over the
        // wood.
        screen.App.Click(Screen.battlefieldLayer.Object.GetAllInChildren<BattlefieldMarker>()[1].Object);   // the sign over the hex will do
        screen.App.Run(1.5f);
        Assert.Same(wood, Battle.selectedBattlefield);

        // The ability takes a card from the opponent.
        int cards = person.combatCards.Count, theirs = second.combatCards.Count;
        Assert.Contains($"{cards}", Panel.Left.change.Text);
        screen.Answer(yes: true);
        // One card changes sides, so the sum of both hands stays the same.
        Assert.Equal((cards + 1, theirs - 1), (person.combatCards.Count, second.combatCards.Count));

        Assert.Equal(CombatStage.Preparation, Battle.stage);
        person.Power = 5;
        screen.SetPower(7);
        // The click aims at 7, but the person has 5, and the dial goes no further than that.
        Assert.Equal(5, Panel.Left.powerSlider.Value);
        screen.SetPower(3);
        CombatCard card = person.combatCards[0];
        screen.PlayCard(card.CombatBonus);
        Assert.Equal($"{3 + card.CombatBonus}", Panel.Left.overallPower.Text);
        // A click on a card in its slot takes it back, so the total falls to the 3 of the dial.
        screen.App.Click("Player/Slots/Slot1/Card");
        Assert.Equal("3", Panel.Left.overallPower.Text);
        if (phone) screen.PlayCard(card.CombatBonus);
        else screen.App.KeyPress(Key.D0 + card.CombatBonus);
        screen.ClickDone();
        Assert.Equal(CombatStage.DeterminatingTheWinner, Battle.stage);
        // Power and cards are kept apart: the 3 from the dial, and the card once, although it was
        // played twice and taken back in between.
        Assert.Equal((3, 1), (Battle.usedPower[person].selectedPower, Battle.usedPower[person].selectedCards!.Count));
        screen.ClickDone();

        // Only one battlefield is left, so nobody has to choose it.
        screen.App.RunUntil(() => Panel.IsOpen, 5);
        screen.App.Run(1);
        Assert.Same(snow, Battle.selectedBattlefield);
        if (phone) screen.Answer(yes: false);
        else screen.App.KeyPress(Key.Escape);
        // The first click brings nothing and confirms that, the second closes the result.
        screen.ClickDone();
        screen.ClickDone();
        Assert.Equal(CombatStage.CombatResovled, Battle.stage);
        screen.App.Run(1);
        AssertClean();
        Assert.True(Hub.endTurnButton.Interactable);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_star_of_a_battle_waits_until_its_winner_has_the_device(bool phone)
    {
        using var screen = new BattleAtScreen(phone).Open((Faction.Varuza, true), (Faction.Dudaror, true));
        BattleExample.Meet(Of(Faction.Varuza), Of(Faction.Dudaror), (3, 6));
        // With two people at the device the turn begins with handing it over, which has to be
        // confirmed before a battle can be shown.
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        screen.Begin();
        screen.ClickDone();
        screen.TakeDevice();
        // The first click ends the defender's choice, the second uncovers the totals and the third
        // closes the result. Neither side brings anything, and the attacker wins the tie.
        for (int looks = 0; looks < 3; looks++) screen.ClickDone();
        screen.App.Run(2);
        // The defender still holds the device here. Two seconds are enough for the star to have
        // shown up if it did not wait.
        Assert.Null(Scenes.FindObject("Deed"));
        screen.TakeDevice();
        Assert.NotNull(Scenes.FindObject("Deed"));
    }

    [Theory]
    [InlineData(Faction.Dudaror, false)]   // played just before the bot, and may have passed it on
    [InlineData(Faction.Rovuzu, false)]
    [InlineData(Faction.Rovuzu, true)]
    public void A_person_whom_a_bot_attacks_gets_the_device_first(Faction attacked, bool phone)
    {
        using var screen = new BattleAtScreen(phone).Open((Faction.Dudaror, true), (Faction.Varuza, false), (Faction.Rovuzu, true));
        Player defender = Of(attacked);
        LetBotAttack(screen, Of(Faction.Varuza), defender);
        // The request to hand over must come while the panel is still closed, or whoever holds the
        // device would see the defender's side.
        Assert.Equal((true, false), (Screen.turnInfoPanelCombat.IsHandingOver, Panel.IsOpen));
        screen.App.Run(1);
        screen.TakeDevice();
        Assert.Same(defender, Screen.preperationPanel.Asked);
        if (!phone) Assert.False(Hub.tabToggles[(int)PlayerTab.Objectives].Interactable);   // in a bot's turn the page may hold those of another person
        var chance = new Random(1);
        // The condition does the playing, too: each check takes one step and then looks whether
        // the battle is over and the next person is asked to take the device.
        screen.App.RunUntil(() =>
        {
            screen.AnswerWhatIsAsked(chance);
            return !Battle.IsPlayerInCombat() && Hub.turnInfoPanel.IsHandingOver;
        }, 60);
        AssertClean();
    }

    /// <summary>The bot's turn ends while the beaten piece is still on its way.</summary>
    [Fact]
    public void Whoever_has_run_home_from_a_battle_stays_there()
    {
        using var screen = new BattleAtScreen().Open((Faction.Raruda, true), (Faction.Varuza, false), (Faction.Rovuzu, true));
        Player loser = Of(Faction.Raruda);
        LetBotAttack(screen, Of(Faction.Varuza), loser);
        screen.App.Run(1);
        screen.TakeDevice();
        // The defender confirms bringing nothing and so loses to the attacker, which sends the
        // character home.
        screen.ClickDone();
        screen.App.RunUntil(() => Panel.doneButton.IsUsable);
        // Clicked directly, as ClickDone would run on for half a second and could miss the moment
        // when the piece arrives.
        screen.App.Click("Totals/Done");
        Vector3 home = Hub.GetGameHexPresenter(loser.GetCapital()!).GetUnitPosition(loser.character);
        screen.App.RunUntil(() => Vector3.Distance(GameController.GetUnitPresenter(loser.character)!.Transform.Position, home) < 0.01f);
        // One more frame gives a late update the chance to put the piece back on the battlefield,
        // where the comparison of board and rules would find it.
        screen.App.Frame();
        Assert.Empty(Tests.Match.BoardAgreement.Differences());
    }

    /// <summary>A whole turn of the bot, until somebody is asked.</summary>
    static void LetBotAttack(BattleAtScreen screen, Player bot, Player defender)
    {
        // The turn is given to the bot by hand, so the rules take what follows for its own
        // actions.
        Rules.playerCurrentId = Rules.players.IndexOf(bot);
        Screen.RemoveDelegater();   // nobody listens while a bot plays
        // Searches the sections before the factory for the one whose top action is a move, since
        // battles follow from that action. First throws if the mat has none.
        int moves = Enumerable.Range(0, MatPlayer.FactorySection)
            .First(section => bot.matPlayer.GetPlayerMatSection(section)!.ActionTop.Type == TopActionType.MoveGain);
        Rules.ChooseSection(moves);
        Rules.actionManager.SetSectionAction(bot.matPlayer.GetPlayerMatSection(moves)!.ActionTop, null, 0);
        // The armies meet after the move was chosen and before the next action is prepared, so the
        // rules find the battlefield when they go on.
        BattleExample.Meet(bot, defender, (3, 6), attackersMechs: 0);
        Rules.actionManager.PrepareNextAction();
        ShowEnemyMoves.Instance.OnBotEndTurn(new EndTurnActionInfo { actionOwner = bot.matFaction.faction, owner = bot.matFaction.faction });
        // Either sign will do: the device must change hands, or the defender is asked at once.
        screen.App.RunUntil(() => Screen.turnInfoPanelCombat.IsHandingOver || Screen.preperationPanel.IsOpen, 30);
    }

    [Fact]
    public void Whom_the_next_bot_attacks_gets_the_device_from_the_one_who_fought_before()
    {
        using var screen = new BattleAtScreen().Open((Faction.Dudaror, true), (Faction.Varuza, false), (Faction.Dovida, false), (Faction.Rovuzu, true));
        // This first fight leaves the device with Rovuzu. Dudaror, whom the second bot attacks,
        // was the first at turn but does not hold it any more.
        LetBotAttack(screen, Of(Faction.Varuza), Of(Faction.Rovuzu));
        screen.App.Run(1);
        var chance = new Random(1);
        screen.App.RunUntil(() =>
        {
            screen.AnswerWhatIsAsked(chance);
            return !Battle.IsPlayerInCombat();
        }, 60);
        LetBotAttack(screen, Of(Faction.Dovida), Of(Faction.Dudaror));
        Assert.True(Screen.turnInfoPanelCombat.IsHandingOver);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_people_at_one_device_choose_unseen(bool phone)
    {
        using var screen = new BattleAtScreen(phone).Open((Faction.Varuza, true), (Faction.Dudaror, true));
        Player attacker = Of(Faction.Varuza), defender = Of(Faction.Dudaror);
        GameHex first = BattleExample.Meet(attacker, defender, (3, 6)), second = BattleExample.Meet(attacker, defender, (4, 6));
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        screen.Begin();
        screen.ChooseBattlefield(first);
        screen.SetPower(2);
        screen.ClickDone();

        // The defender sees neither the attacker's choice nor its own cards before it has the device.
        Assert.False(Panel.IsOpen || Screen.preperationPanel.IsOpen);
        screen.TakeDevice();
        Assert.Same(defender, Screen.preperationPanel.Asked);
        // The attacker has set 2, yet the defender reads a question mark until both choices are
        // made.
        Assert.Equal("?", Panel.Right.overallPower.Text);
        screen.SetPower(1);
        screen.ClickDone();

        // Its choice is hidden, too, until both look.
        screen.App.RunUntil(() => Panel.doneButton.IsUsable, 5);
        // Both totals start from zero and show the chosen values after the next click.
        Assert.Equal(("0", "0"), (Panel.Left.overallPower.Text, Panel.Right.overallPower.Text));
        Button award = screen.App.Canvas.Add<Button>();   // would tell who has won
        // An award has to wait while the result is still covered, and finds its place once the
        // totals have been counted.
        Assert.False(NoticePlace.Take(award));
        screen.ClickDone();
        screen.App.RunUntil(() => Panel.doneButton.IsUsable, 30);
        Assert.True(NoticePlace.Take(award));
        screen.ClickDone();
        Assert.True(Battle.attackerIsWinner);
        // The sides are looked up by player, because left and right depend on who holds the
        // device.
        Assert.Equal("2", Panel.SideOf(attacker).overallPower.Text);
        Assert.Equal("Seat 1 wins with 2 against 1", Panel.winnerText.Text);

        // The loser still has the device for its card; then the attacker takes it for the next battle.
        int cards = defender.combatCards.Count;
        screen.Answer(yes: true);
        // The defender lost after spending 1 power, and is therefore offered a card; yes brings
        // exactly one.
        Assert.Equal(cards + 1, defender.combatCards.Count);
        Assert.Equal(CombatStage.SelectingBattlefield, Battle.stage);
        screen.TakeDevice();
        // The device changes hands before the next battle opens, and the one battlefield left is
        // taken without a click.
        Assert.Same(second, Battle.selectedBattlefield);
        if (!phone) Assert.Contains($"<sprite name=Power> {attacker.Power}", screen.App.TextOf("PlayerOrder/Logo0/Numbers"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_is_attacked_finds_nothing_open_that_the_attacker_had_opened(bool phone)
    {
        using var screen = new BattleAtScreen(phone).Open((Faction.Dovida, true), (Faction.Rovuzu, true));
        Player attacker = Of(Faction.Dovida), defender = Of(Faction.Rovuzu);
        defender.Coins = attacker.Coins;
        GameHex battlefield = BattleExample.Meet(attacker, defender, (3, 6));
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        // The walk makes a place for a token possible. Any reachable hex will do that is neither a
        // lake nor a capital.
        WalkFromNextTo(battlefield, static hex => hex.hexType is not (HexType.lake or HexType.capital));
        Hub.tokensController.ShowTokensPresenter(attacker.character, true);
        Hub.ShowObjectiveCurrentPlayer(0);
        Hub.playersFactions.passCoinsPresenter!.Show(defender);
        if (phone) screen.App.Click("OpenTokens");
        HashSet<string> opened = ["objective on Sheet", "place for a token", "purse", .. phone ? ["traps in the hand"] : Array.Empty<string>()];
        // Proves that these things really were open, since the empty set expected later would
        // otherwise mean nothing. More may be open than is listed.
        Assert.Superset(opened, OpenOf(attacker));
        screen.Begin();
        screen.ClickDone();
        screen.TakeDevice();
        Assert.Empty(OpenOf(attacker));
        // Closing once is not enough: while the defender has the device, a new attempt to open the
        // attacker's purse must fail as well.
        Hub.playersFactions.passCoinsPresenter.Show(defender);
        Hub.menu.ShowMenu(true);
        Assert.Empty(OpenOf(attacker));
        Assert.False(screen.App.Find("GameMenu/Buttons").Find("Gains")!.ActiveSelf);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Where_a_battle_was_won_its_winner_is_offered_a_trap_as_soon_as_he_has_the_device(bool phone)
    {
        using var screen = new BattleAtScreen(phone).Open((Faction.Dovida, true), (Faction.Rovuzu, true));
        GameHex battlefield = BattleExample.Meet(Of(Faction.Dovida), Of(Faction.Rovuzu), (3, 6));
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        // This time the walk ends on the battlefield itself, because a trap is offered for a place
        // that the character has moved to.
        WalkFromNextTo(battlefield, hex => hex == battlefield);
        screen.Begin();
        screen.ClickDone();
        screen.TakeDevice();
        for (int looks = 0; looks < 3; looks++) screen.ClickDone();
        screen.App.Run(3);
        // Three seconds after the result the loser still has the device, so the offer must not be
        // there yet; it comes when the winner takes over.
        Assert.True(Battle.stage == CombatStage.CombatResovled && !Hub.tokensController.trapsPanel.IsOffered);
        screen.TakeDevice();
        Assert.True(Hub.tokensController.trapsPanel.IsOffered);
    }

    /// <summary>The character of the player at turn goes from beside the battlefield to the first place of this kind.</summary>
    static void WalkFromNextTo(GameHex battlefield, Func<GameHex, bool> isGoal)
    {
        Player player = Rules.PlayerCurrent!;
        // The start must be a neighbour that is neither a lake nor an encounter, so that the move
        // starts from an ordinary place. First throws if the battlefield has no such neighbour.
        GameHex from = battlefield.GetNeighboursAll().First(static hex => hex is { hexType: not HexType.lake, hasEncounter: false });
        player.character.position = from;
        // Attached before the move, so that the token manager is listening when it happens.
        Rules.tokenManager.AttachListeners();
        Rules.moveManager.SetMoveAction(new GainMove(Rules, 2, 0));
        Rules.moveManager.GetActualAction()!.SetPlayer(player);
        Rules.moveManager.SelectUnit(player.character);
        // The rules themselves give the reachable hexes, so the goal is legal; the start and
        // encounters are left out, and First throws if nothing remains.
        GameHex goal = Rules.moveManager.GetPossibleMovesForSelectedUnit().Keys.First(hex => hex != from && !hex.hasEncounter && isGoal(hex));
        Assert.True(Rules.moveManager.MoveSelectedUnit(goal, null, null));
        // The move was made in the rules alone, so the board has to be told to show it.
        Hub.gameBoardPresenter.UpdateBoard(true, true);
    }

    static HashSet<string> OpenOf(Player player) => [.. Play.OpenSecrets.All.Where(secret => secret.Owner == player).Select(static secret => secret.What)];

    [Theory]
    [InlineData(3, false)]
    [InlineData(5, false)]
    [InlineData(3, true)]
    [InlineData(5, true)]
    public void The_battlefield_is_seen_between_the_armies(int column, bool phone)
    {
        using var screen = new BattleAtScreen(phone).Open((Faction.Varuza, true), (Faction.Dudaror, false));
        GameHex battlefield = BattleExample.Meet(Of(Faction.Varuza), Of(Faction.Dudaror), (column, 5));
        screen.Begin();
        screen.ChooseBattlefield(battlefield);
        screen.App.Run(1);
        Vector2 place = Hub.GetGameHexPresenter(battlefield).GetWorldPosition();
        // The armies stand at the sides, so the middle of the hex must fall within the central 30
        // percent of the width, whichever column it lies in.
        Assert.InRange(Camera.Main!.WorldToScreen(new(place.X, 0, place.Y)).X / Display.Width, 0.35f, 0.65f);
    }

    [Fact]
    public void Who_has_switched_flights_off_keeps_the_view_until_he_asks_for_the_battlefield()
    {
        using var screen = new BattleAtScreen().Open((Faction.Varuza, true), (Faction.Dudaror, false), (Faction.Dovida, false));
        Prefs.SetInt(OptionsManager.PREFS_KEY_CAMERA_ANIMATIONS, 0);
        GameHex first = BattleExample.Meet(Of(Faction.Varuza), Of(Faction.Dudaror), (3, 6));
        BattleExample.Meet(Of(Faction.Varuza), Of(Faction.Dovida), (4, 6));
        // A view far from the battlefield, which makes any movement of the camera visible in its
        // position.
        CameraControler.Instance.Load(new(8, 0, 0));
        screen.Begin();
        // Chosen directly instead of by a click, as the hex may be out of sight in this view.
        Screen.Choose(Hub.GetGameHexPresenter(first));
        screen.App.Run(1.5f);
        // The panel has opened, and the camera is where it was put.
        Assert.Equal((true, new Vector3(8, 0, 0)), (Panel.IsOpen, CameraControler.Instance.Serialize()));
        screen.App.Click("Totals/Map");
        screen.App.Run(1.5f);
        Vector3 asked = CameraControler.Instance.Serialize();
        Assert.NotEqual(8, asked.X);
        screen.ClickDone();
        screen.ClickDone();
        // The panel alone could still belong to the first battle; the stage shows that the second
        // has begun.
        screen.App.RunUntil(() => Panel.IsOpen && Battle.stage == CombatStage.Preparation, 5);
        screen.ClickDone();
        screen.ClickDone();
        screen.App.Run(1.5f);
        // The position asked for in the first battle outlasts the second, so neither its start nor
        // its end moves the camera.
        Assert.Equal((CombatStage.CombatResovled, asked), (Battle.stage, CameraControler.Instance.Serialize()));
    }

    [Fact]
    public void After_a_battle_of_two_people_the_attacker_takes_the_device_back()
    {
        using var screen = new BattleAtScreen().Open((Faction.Varuza, true), (Faction.Dudaror, true));
        Player attacker = Of(Faction.Varuza), defender = Of(Faction.Dudaror);
        GameHex battlefield = BattleExample.Meet(attacker, defender, (3, 6));
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        screen.Begin();
        screen.ChooseBattlefield(battlefield);
        screen.ClickDone();
        screen.TakeDevice();
        for (int click = 0; click < 3; click++) screen.ClickDone();   // fight, result, seen
        Assert.Equal(CombatStage.CombatResovled, Battle.stage);
        // The battle is resolved while the defender has the device, and the turn still belongs to
        // the attacker, who must get it back before ending it.
        screen.TakeDevice();
        AssertClean();
        Assert.True(Hub.endTurnButton.Interactable);
    }

    [Theory]
    [InlineData(3, 3, true)]
    [InlineData(0, 3, false)]   // has nothing to bring
    [InlineData(3, 0, false)]   // wins the tie
    public void Nobody_loses_a_battle_by_a_click_too_early(int ownPower, int theirPower, bool isAsked)
    {
        using var screen = new BattleAtScreen().Open((Faction.Varuza, true), (Faction.Dudaror, false));
        Player person = Of(Faction.Varuza), opponent = Of(Faction.Dudaror);
        GameHex battlefield = BattleExample.Meet(person, opponent, (3, 6));
        (person.Power, opponent.Power) = (ownPower, theirPower);
        person.combatCards.Clear();
        opponent.combatCards.Clear();
        screen.Begin();
        screen.ChooseBattlefield(battlefield);
        // Clicked directly, because ClickDone would say yes to the very warning that is tested
        // here.
        screen.App.Click("Totals/Done");
        // The warning and the fight exclude each other. With 3 against 3 an empty choice may lose
        // and is questioned; with nothing to bring, or against an opponent without power and
        // cards, it goes through.
        Assert.Equal((isAsked, !isAsked), (Screen.preperationPanel.emptyHanded.IsActive, Battle.stage == CombatStage.DeterminatingTheWinner));
        if (!isAsked) return;
        // No leads back to the choice, where power can still be set; the fight then counts the 2
        // and asks nothing more.
        screen.App.Click("EmptyHanded/Content/Answers/No");
        screen.SetPower(2);
        screen.App.Click("Totals/Done");
        Assert.Equal((CombatStage.DeterminatingTheWinner, 2), (Battle.stage, Battle.usedPower[person].selectedPower));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_double_click_answers_one_question(bool phone)
    {
        using var screen = new BattleAtScreen(phone).Open((Faction.Varuza, true), (Faction.Dudaror, false));
        Player person = Of(Faction.Varuza);
        person.matFaction.SkillUnlocked[2] = true;
        // Far more than the 1 that the person will set, so that the person loses and comes to the
        // question about a card.
        Of(Faction.Dudaror).Power = 16;
        BattleExample.Meet(person, Of(Faction.Dudaror), (3, 6));
        screen.Begin();
        // "Fight" and "OK" lie there, too.
        Vector2 yes = TestApp.CentreOf(screen.App.Find("Question/Yes")), place = yes with { X = (yes.X + Display.Width / 2) / 2 };
        // The point lies halfway between Yes and the middle of the screen. If Yes were at 400 on a
        // width of 1280, it would be at 520, where buttons of successive panels overlap.
        void DoubleClick()
        {
            screen.App.Click(place);
            screen.App.Run(0.1f);
            screen.App.Click(place);
            screen.App.Run(0.5f);
        }
        DoubleClick();
        // The first click has accepted the ability; the second, a tenth of a second later, must
        // not reach Fight and raise the warning.
        Assert.True(Screen.preperationPanel.IsOpen && !Screen.preperationPanel.emptyHanded.IsActive);
        screen.SetPower(1);
        screen.ClickDone();
        screen.App.RunUntil(() => Panel.doneButton.IsUsable, 30);
        int cards = person.combatCards.Count;
        DoubleClick();
        // Now the first click closes the result and the second falls on the question that appears
        // there. The hand has not grown, so that question is still unanswered.
        Assert.Equal((CombatStage.EndingTheBattle, cards), (Battle.stage, person.combatCards.Count));
        Assert.True(screen.App.Find("Question/Yes").ActiveInHierarchy);
    }

    [Fact]
    public void The_sixth_star_won_in_a_battle_ends_the_match()
    {
        using var screen = new BattleAtScreen().Open((Faction.Varuza, true), (Faction.Dudaror, false), (Faction.Dovida, false));
        Player person = Of(Faction.Varuza), loser = Of(Faction.Dudaror);
        StarType[] won = [StarType.Mechs, StarType.Workers, StarType.Upgrades, StarType.Recruits, StarType.Structures];
        // Five stars from elsewhere, so that the one for this battle is the sixth.
        foreach (StarType star in won) person.stars[star] = 1;
        loser.Power = 0;
        GameHex battlefield = BattleExample.Meet(person, loser, (3, 6));
        BattleExample.Meet(person, Of(Faction.Dovida), (4, 6));
        loser.combatCards.Clear();
        screen.Begin();
        screen.ChooseBattlefield(battlefield);
        screen.ClickDone();
        screen.ClickDone();
        // The match is over at once, although the battle in the other hex has not been fought.
        Assert.True(Rules.GameFinished);
        AssertClean();
        screen.App.RunUntil(() => Hub.endGameSequencePresenter.playedSequence, 60);

        // Taken back, the match has battles again.
        Hub.undoController.Undo();
        screen.App.Run(1);
        Assert.False(Rules.GameFinished);
        // The players are looked up again, as those fetched above date from before the undo.
        battlefield = BattleExample.Meet(Of(Faction.Varuza), Of(Faction.Dudaror), (3, 6));
        screen.Begin();
        // No click was needed, so the undone match has forgotten the second battlefield of before.
        Assert.Same(battlefield, Battle.selectedBattlefield);
    }

    [Fact]
    public void On_a_nearly_square_phone_there_is_room_for_name_faction_and_role()
    {
        using var screen = new BattleAtScreen(phone: true);
        // Size and language are set when the app exists but before Open loads the scene, so the
        // panel is laid out for them.
        Display.Size = new(2048, 1536);
        Texts.Language = "ru";
        screen.Open((Faction.Vuveve, true), (Faction.Dudaror, true));
        BattleExample.Meet(Of(Faction.Vuveve), Of(Faction.Dudaror), (3, 6));
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        screen.Begin();
        // The upper bound means that the text fits its box; the lower one keeps an empty label
        // from passing.
        Assert.All([Panel.Left.label, Panel.Right.label], role => Assert.InRange(role.PreferredWidth, 80, role.Rect.Width));
    }

    [Fact]
    public void On_a_phone_the_frame_makes_room_for_the_map_and_comes_back_as_it_was()
    {
        using var screen = new BattleAtScreen(phone: true).Open((Faction.Varuza, true), (Faction.Dudaror, false));
        Player person = Of(Faction.Varuza), opponent = Of(Faction.Dudaror);
        GameHex battlefield = BattleExample.Meet(person, opponent, (3, 6));
        (person.Power, opponent.Power) = (3, 0);
        opponent.combatCards.Clear();
        screen.Begin();
        screen.App.Click("Distribution/Minus");
        // The buttons go round in a circle: below 0 comes the 3 that the person owns, and above 3
        // comes 0 again. The next Plus leaves 1 on the dial.
        Assert.Equal(3, Panel.Left.powerSlider.Value);
        screen.App.Click("Distribution/Plus");
        Assert.Equal(0, Panel.Left.powerSlider.Value);
        screen.App.Click("Distribution/Plus");
        screen.PlayCard(person.combatCards[0].CombatBonus);

        screen.App.Click("Totals/Map");
        screen.App.Run(1);
        Assert.False(Panel.IsOpen);
        for (int i = 0; i < 3; i++) screen.App.Drag(new(640, 150), new(640, 600));   // the sign stays within reach
        screen.App.Run(0.5f);
        screen.App.Click("Battlefields/Battlefield");
        screen.App.Run(1);
        // The panel has come back with the 1 from the dial and the card still in place, so looking
        // at the map cost nothing of the choice.
        Assert.Equal($"{1 + person.combatCards[0].CombatBonus}", Panel.Left.overallPower.Text);
        screen.ClickDone();
        Assert.Equal(CombatStage.DeterminatingTheWinner, Battle.stage);
        screen.App.Click("Totals/Map");   // there is nothing to come back to
        screen.App.Run(1);
        // During the choice the same button just hid the panel; with the result on show it
        // finishes the battle.
        Assert.Equal(CombatStage.CombatResovled, Battle.stage);
        AssertClean();
    }
}
