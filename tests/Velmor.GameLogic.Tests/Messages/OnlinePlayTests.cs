/*
 * Plays online games inside one process and checks that all devices end up with the same match.
 * OnlineTable holds one match per player and passes on what each of them sends; other tests build
 * a single device or a server and execute messages on it by hand. State that is set directly sends
 * no message, so it has to be set on every match before play starts. The later tests cover
 * messages that come late, twice or at the wrong moment, or that name things which do not exist.
 */
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Tests.Messages;

public class OnlinePlayTests
{
    /// <summary>
    /// Index 0 is the device of Rovuzu, who has the first turn, and index 1 that of Varuza. Both
    /// hold a full match of their own.
    /// </summary>
    readonly OnlineTable table = new(Faction.Rovuzu, Faction.Varuza);
    GameManager Mine => table[0];

    /// <summary>
    /// Starts a top action of the current player with the gain at the given index. The section is
    /// searched by type, because its place depends on the mat, and First throws if none of the four
    /// sections has it. The section must be chosen before its action is set.
    /// </summary>
    static void StartTop(GameManager match, TopActionType type, int gain)
    {
        var mat = match.PlayerCurrent!.matPlayer;
        var id = Enumerable.Range(0, 4).First(section => mat.GetPlayerMatSection(section)!.ActionTop.Type == type);
        match.ChooseSection(id);
        match.actionManager.SetSectionAction(mat.GetPlayerMatSection(id)!.ActionTop, null, gain);
    }

    [Fact]
    public void A_turn_played_at_one_device_is_the_same_at_the_other()
    {
        StartTop(Mine, TopActionType.Bolster, 0);
        // Read before NextTurn: the gain reaches the other device when it happens, not with the
        // end of the turn.
        Assert.Equal(6, table[1].PlayerCurrent!.Power);
        Mine.NextTurn();

        table.AssertSameBoardAndPlayers();
        Assert.Equal((1, 1), (Mine.PlayerCurrentId, table[1].PlayerCurrentId));
        Assert.Equal(typeof(EndTurnMessage), table.Sent[^1]);
    }

    [Fact]
    public void A_move_with_its_load_is_repeated_step_by_step()
    {
        var start = Mine.PlayerCurrent!.matPlayer.workers[0].position!;
        // Put on both boards, since a direct change is not sent and the comparison at the end
        // would fail.
        table.OnAll(match => match.gameBoard.hexMap[start.posX, start.posY].resources[ResourceType.oil] = 2);
        StartTop(Mine, TopActionType.MoveGain, 0);
        var moves = Mine.moveManager;
        // The keys can include the hex the worker stands on, which would be no move.
        var destination = moves.SelectUnit(Mine.PlayerCurrent.matPlayer.workers[0]).Keys.First(hex => hex != start);

        // One of the two oil travels with the worker, so one stays behind and one arrives. All
        // four kinds are listed, the unused ones with 0.
        Assert.True(moves.MoveSelectedUnit(destination, new OrderedDictionary<ResourceType, int>
        {
            [ResourceType.oil] = 1, [ResourceType.metal] = 0, [ResourceType.food] = 0, [ResourceType.wood] = 0,
        }, null));
        Mine.actionManager.PrepareNextAction();

        Assert.Equal((1, 1), (start.resources[ResourceType.oil], destination.resources[ResourceType.oil]));
        Assert.Contains(typeof(MoveUnitMessage), table.Sent);
        table.AssertSameBoardAndPlayers();
    }

    [Fact]
    public void A_mech_arrives_everywhere_although_its_player_leaves_the_coins_behind_it()
    {
        var player = Mine.PlayerCurrent!;
        var hex = player.matPlayer.workers[0].position!;
        table.OnAll(match => match.gameBoard.hexMap[hex.posX, hex.posY].resources[ResourceType.metal] = 4);
        // With the automatic gain off, the coins wait for the player's decision instead of being
        // taken along with the mech, which lets the test walk past them.
        player.automaticGain[GainType.Coin] = false;
        var id = Enumerable.Range(0, 4).First(section => player.matPlayer.GetPlayerMatSection(section)!.ActionDown.Type == DownActionType.Deploy);
        Mine.ChooseSection(id);
        // With -1 no single gain is picked, so the gains of the action follow one another: the
        // mech, then the coins.
        Mine.actionManager.SetSectionAction(player.matPlayer.GetPlayerMatSection(id)!.ActionDown, null, -1);
        var cost = (PayResource)Mine.actionManager.GetLastPayAction()!;
        // The whole cost is taken from the worker's hex, which was given 4 metal above. The next
        // step turns this payment into the offer of the mech.
        Assert.True(cost.SetResources([new(hex, ResourceType.metal, cost.Amount)], null));
        Mine.actionManager.PrepareNextAction();
        Assert.True(((GainMech)Mine.actionManager.lastSelectedGainAction!).SetMechAndLocation(new Mech(Mine, player, 1), hex, 0));
        Mine.actionManager.PrepareNextAction();
        // The coins are the current gain now, and moving on without setting an amount leaves them
        // untaken.
        Assert.IsType<GainCoin>(Mine.actionManager.lastSelectedGainAction);
        Mine.actionManager.PrepareNextAction();

        // The other device must build the mech although it never hears of any coins taken.
        Assert.Single(table[1].PlayerCurrent!.matFaction.mechs);
        table.AssertSameBoardAndPlayers();
    }

    [Fact]
    public void A_recruit_enlists_everywhere_though_its_bonus_left_no_room_for_the_next_gain()
    {
        // The number of a factory card whose top action gives a recruit and then power.
        const int RecruitAndPower = 12;
        table.OnAll(match =>
        {
            var card = new FactoryCard(RecruitAndPower, match);
            card.SetPlayer(match.PlayerCurrent!);
            match.PlayerCurrent!.matPlayer.AddFactoryCard(card);
            // One point below the limit, so the recruit's power bonus fills it up and the power
            // gain that follows can give nothing. The other device must not lose the recruit
            // because of that.
            match.PlayerCurrent.Power = Player.MaxPower - 1;
        });
        var player = Mine.PlayerCurrent!;
        Mine.ChooseSection(MatPlayer.FactorySection);
        Mine.actionManager.SetSectionAction(player.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection)!.ActionTop, null, -1);
        Assert.True(((GainRecruit)Mine.actionManager.lastSelectedGainAction!).SetSectionAndBonus(DownActionType.Build,
            player.matFaction.GetOneTimeBonus(GainType.Power)));
        // A single call is enough to finish the action, since no gain that could still give
        // something is left.
        Mine.actionManager.PrepareNextAction();

        Assert.Equal(1, table[1].PlayerCurrent!.matPlayer.RecruitsEnlisted);
        table.AssertSameBoardAndPlayers();
    }

    [Fact]
    public void Both_sides_fight_a_battle_from_their_own_devices()
    {
        // The battle is laid out by hand on both boards. The Enemy of the hex is the attacker and
        // its Owner the defender, and the attacker gets the skill that lets him lower the
        // defender's power.
        table.OnAll(match =>
        {
            var hex = match.gameBoard.hexMap[2, 1];
            match.players.ForEach(player => player.character.MoveTo(hex));
            (hex.Enemy, hex.Owner) = (match.players[0], match.players[1]);
            match.players[0].matFaction.SkillUnlocked[2] = true;
            match.combatManager.AddBattlefield(hex);
        });
        // Each side is driven from its own device only, so whatever the other one knows must have
        // come by message.
        var (attacker, defender) = (Mine.combatManager, table[1].combatManager);
        // Taken before the battle, to be compared with the cards left to deal after it.
        var cardsToDeal = Mine.CombatCardsLeft();

        // The first switch opens the choice of a battlefield, and the second one, after the
        // choice, starts the battle and brings both devices to Diversion.
        attacker.SwitchToNextStage();
        attacker.SelectBattlefield(Mine.gameBoard.hexMap[2, 1]);
        attacker.SwitchToNextStage();
        Assert.Equal((CombatStage.Diversion, CombatStage.Diversion), (attacker.stage, defender.stage));
        attacker.RemovePowerFromEnemy(1);
        attacker.SwitchToNextStage();
        // The ability works once in a battle, and the other device has to know that it is spent.
        table.OnAll(match => Assert.False(match.combatManager.CanUseAbility(match.players[0], match.gameBoard.hexMap[2, 1])));
        attacker.AddPlayerPowerInBattle(Mine.players[0], new PowerSelected([], 3, 0));
        attacker.SwitchToNextStage();
        // The start of the battle arrives a second time. It must neither set the defender back to
        // an earlier stage nor count as another battle, so the count stays at 1.
        new StartCombatMessage((int)Faction.Rovuzu, 2, 1).Execute(table[1]);
        Assert.Equal((CombatStage.Preparation, 1), (defender.stage, table[1].players[0].StartedCombatsAsAnAttacker));
        var cards = table[1].players[1].combatCards.GetRange(0, 1);
        // The defender answers with one card and no power, so his strength is the bonus of that
        // card.
        defender.AddPlayerPowerInBattle(table[1].players[1], new PowerSelected(cards, 0, cards[0].CombatBonus));
        defender.SwitchToNextStage();
        // Neither device can name a winner before both strengths are in, so both reach this stage
        // with the second one.
        Assert.Equal((CombatStage.DeterminatingTheWinner, CombatStage.DeterminatingTheWinner), (attacker.stage, defender.stage));
        // Both devices hold the same strengths and work out the winner themselves, so this step is
        // taken on each and sends nothing.
        table.OnAll(match => match.combatManager.SwitchToNextStage());
        // The loser turns down the card for his defeat, which is why no card is dealt in the count
        // below.
        defender.AddCombatCard(false);
        defender.SwitchToNextStage();

        Assert.Equal((CombatStage.CombatResovled, CombatStage.CombatResovled), (attacker.stage, defender.stage));
        Assert.Equal((Mine.players[0], 1), (Mine.gameBoard.hexMap[2, 1].Owner, table[1].players[0].Victories));
        // The exact list shows that nothing is reported twice. The StartCombatMessage executed by
        // hand above did not pass through the table and so is not part of it.
        Assert.Equal(
            [typeof(StartCombatMessage), typeof(RemovePowerMessage), typeof(AddPowerMessage), typeof(AddPowerMessage), typeof(CardChoosenMessage)],
            table.Sent);
        table.OnAll(match => Assert.True(Assert.Single(match.actionLog.GetLogHistory().OfType<CombatLogInfo>()).WinnerAbilityUsed));
        // The defender's played card can be dealt again, and no new one was handed out: hence one
        // more than before.
        table.OnAll(match => Assert.Equal(cardsToDeal + 1, match.CombatCardsLeft()));
        table.AssertSameBoardAndPlayers();
    }

    /// <summary>Whoever lost his first battle may fight the next one before the server's card for it arrives.</summary>
    [Fact]
    public void A_card_can_be_stolen_while_it_is_on_its_way()
    {
        // This is the victim's device, where the cards of his own hand are known one by one.
        var device = Matches.Online(Faction.Rovuzu, [Faction.Rovuzu, Faction.Varuza]);
        var (victim, thief, battle) = (device.players[0], device.players[1], device.combatManager);
        var hex = device.gameBoard.hexMap[2, 1];
        device.players.ForEach(player => player.character.MoveTo(hex));
        (hex.Enemy, hex.Owner, thief.matFaction.SkillUnlocked[MatFaction.ThirdSkill]) = (victim, thief, true);
        battle.AddBattlefield(hex);
        // The hand is emptied and one card announced, so the victim is owed a card that is not in
        // the list yet.
        victim.combatCards.Clear();

        device.OnGainCombatCards(1, GainCombatCard.CombatCardGainType.Combat);
        battle.SwitchToNextStage();
        battle.SelectBattlefield(hex);
        battle.SwitchToNextStage();

        // The owner of the hex has the stealing skill. The stage must still open for him, because
        // the announced card counts although the list is empty.
        Assert.Equal(CombatStage.Diversion, battle.stage);
    }

    /// <summary>The defender ends the battle at his device, while the server tells him that the attacker has taken his seat back from the bot.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_move_of_whoever_returns_ends_with_its_battle_also_where_one_hears_of_him_later(bool hearsLater)
    {
        var device = Matches.Online(Faction.Varuza, [Faction.Rovuzu, Faction.Varuza]);
        var (attacker, defender) = (device.players[0], device.players[1]);
        // From here on a bot holds the attacker's seat, and the device plays through his move as
        // the bot's.
        new PlayerLeftMessage(Guid.Empty, (int)Faction.Rovuzu).Execute(device);
        StartTop(device, TopActionType.MoveGain, 0);
        var hex = device.gameBoard.hexMap[2, 1];
        device.players.ForEach(player => player.character.MoveTo(hex));
        (hex.Enemy, hex.Owner) = (attacker, defender);
        device.combatManager.AddBattlefield(hex);
        // A move message without a move stands for the end of the moving, after which the battle
        // is due.
        new GainMoveMessage().Execute(device);
        new StartCombatMessage((int)Faction.Rovuzu, 2, 1).Execute(device);
        // The attacker fights with 1 and the defender below with 0, so the attacker wins.
        new AddPowerMessage((int)Faction.Rovuzu, 1, 0, null).Execute(device);

        // The news of his return comes either before the defender has answered or after the battle
        // is over.
        if (!hearsLater)
            Return();
        device.combatManager.AddPlayerPowerInBattle(defender, new PowerSelected([], 0, 0));
        device.combatManager.SwitchToNextStage();
        device.combatManager.SwitchToNextStage();
        Assert.Equal(CombatStage.CombatResovled, device.combatManager.stage);
        if (hearsLater)
            Return();
        // Both orders must end alike: the attacker's top action is finished and no action is left
        // selected, or his move would hang after his return.
        Assert.Equal((false, true, false), (attacker.topActionInProgress, attacker.topActionFinished, device.actionManager.SectionActionSelected()));

        void Return() => new PlayerReconnectedMessage("Ann", Guid.Empty, (int)Faction.Rovuzu, 100).Execute(device);
    }

    /// <summary>The server spoke for the bot whose turn it was, the device for the attacker, and each answered the other.</summary>
    [Fact]
    public void A_battle_left_over_from_an_earlier_turn_is_not_reported_back_and_forth()
    {
        // A limit for the exchange. Without it, two sides that keep answering each other would
        // make the test run forever instead of failing.
        const int MostMessages = 20;
        var device = Matches.Online(Faction.Rovuzu, [Faction.Rovuzu], Faction.Dovida);
        // The server gets its own match, and what it sends reaches the device as a copy, so the
        // two share no objects.
        var server = new OnlineServer(device, [Faction.Rovuzu], [Faction.Dovida], message => OnlineServer.Copy(message).Execute(device));
        // The same unfinished battle lies on both boards while the turn already belongs to the
        // bot.
        foreach (var match in new[] { device, server.Match })
        {
            var hex = match.gameBoard.hexMap[2, 1];
            match.players.ForEach(player => player.character.MoveTo(hex));
            (hex.Enemy, hex.Owner) = (match.players[0], match.players[1]);
            match.combatManager.AddBattlefield(hex);
            match.Turn(Faction.Dovida);
        }

        new StartCombatMessage((int)Faction.Dovida, 2, 1).Execute(device);

        // Receive handles one waiting message per call and returns false when none is left, which
        // ends the loop.
        for (var messages = 0; server.Receive(); messages++)
            Assert.True(messages < MostMessages);
    }

    [Fact]
    public void The_last_combat_card_is_a_gain_at_every_device()
    {
        // Gain 1 of this action is the combat card, and its value is not known until the server's
        // message below arrives.
        StartTop(Mine, TopActionType.Bolster, 1);

        // The second argument says that no cards are left after this one. An empty pile must not
        // make the gain look impossible, so each log still gets its record.
        table.OnAll(match => new CombatCardsMessage(["2"], 0, (int)Faction.Rovuzu, (int)GainCombatCard.CombatCardGainType.Bolster).Execute(match));

        table.OnAll(match => Assert.Equal(LogInfoType.BolsterCombatCard, Assert.Single(match.actionLog.GetLogHistory()).Type));
        table.AssertSameBoardAndPlayers();
    }

    [Fact]
    public void Whoever_watches_a_player_reads_of_the_card_for_a_defeat()
    {
        // In spectator mode the card goes to the player being watched, and the log must show it
        // all the same.
        Mine.StartSpectatorMode();
        new CombatCardsMessage(["2"], 9, (int)Faction.Rovuzu, (int)GainCombatCard.CombatCardGainType.Combat).Execute(Mine);
        Assert.Single(Mine.actionLog.GetLogHistory());
    }

    [Fact]
    public void Cards_that_a_trap_takes_stay_in_the_game()
    {
        // With no faction of its own this match plays the server's part.
        var server = Matches.Online(null, [Faction.Rovuzu, Faction.Dovida]);
        var victim = server.players[0];

        new CardsRemovedMessage([victim.combatCards[0]], victim).Execute(server);

        // The card taken from the hand must turn up among those that can be dealt again instead of
        // vanishing.
        Assert.Equal((1, 1), (victim.combatCards.Count, server.CombatCardsLeft()));
    }

    [Fact]
    public void Nobody_spends_more_than_there_is_or_what_belongs_to_others()
    {
        var match = table[1];
        var before = match.players.ConvertAll(player => player.Coins);

        // Three payments that must change nothing: one from Varuza while Rovuzu has the turn, a
        // negative one, which would draw coins from the receiver, and one larger than the payer's
        // purse.
        new PassCoinsMessage((int)Faction.Varuza, (int)Faction.Rovuzu, 1).Execute(match);
        new PassCoinsMessage((int)Faction.Rovuzu, (int)Faction.Varuza, -1).Execute(match);
        new PassCoinsMessage((int)Faction.Rovuzu, (int)Faction.Varuza, 1000).Execute(match);
        Assert.Equal(before, match.players.ConvertAll(player => player.Coins));

        // A payment that fits does go through, so the refusals above are not caused by the message
        // being ignored altogether.
        new PassCoinsMessage((int)Faction.Rovuzu, (int)Faction.Varuza, 1).Execute(match);
        Assert.Equal([before[0] - 1, before[1] + 1], match.players.ConvertAll(player => player.Coins));
    }

    /// <summary>None of these fits a match in which the turn has just begun.</summary>
    [Fact]
    public void Messages_that_find_nothing_to_answer_change_nothing()
    {
        var match = table[1];
        // The whole match is compared as text, so a change in any serialized place is noticed, not
        // just in those the messages aim at.
        var before = Velmor.Utilities.GameSerializer.Serialize(match);
        var hex = match.gameBoard.hexMap[2, 1];
        // No section has been chosen, so gains and payments have no action to answer. Others use
        // an index, amount or hex outside the range, or speak for the player who does not have the
        // turn.
        IExecutableMessage[] messages =
        [
            new GainCoinMessage(5, false), new GainPowerMessage(-3, false, false), new GainResourceMessage(ResourceType.oil, hex, 9, true),
            new GainAnyResourceMessage([hex], [[new(ResourceType.oil, 2)]], false), new GainProduceMessage(), new GainProduceMessage(hex, 3, 0),
            new GainUpgradeMessage(0, 9, 0, false), new GainRecruitMessage(GainType.Coin, DownActionType.Build, false),
            new GainMechMessage(hex, 1, false), new GainBuildingMessage(hex, -1, false), new GainWorkerMessage(hex, 2, false),
            new PayCoinMessage(1, false), new PayCombatCardMessage([new CombatCard(2)]), new PayResourceMessage(-1, []),
            new MoveUnitMessage(hex, hex, match.players[0].character, 1, null, null), new UnloadWorkerMessage(hex, 0),
            new WithdrawUnitsMessage(hex, [match.players[0].character]), new EncounterOptionMessage(1), new ObjectiveCompletedMessage(7, 2),
            new ChooseActionMessage(2, 1, 0), new StartCombatMessage(2, 9, 9), new AddPowerMessage(5, 7, 90, null), new StealCardMessage(4, 2, 5),
            new TrapTokenArmedMessage(hex), new CombatCardsMessage(["x"], 3, 2, 0), new BonusExecutedMessage(2, 9, 4),
            new ChooseSectionMessage((int)Faction.Varuza, 1),
        ];

        // Assert.All executes each message and also fails if one throws, so they must be ignored
        // quietly.
        Assert.All(messages, message => message.Execute(match));

        Assert.Equal(before, Velmor.Utilities.GameSerializer.Serialize(match));
    }

    [Fact]
    public void Messages_that_name_what_does_not_exist_change_nothing()
    {
        // A trade is under way here, so the first message meets an action that waits for resources
        // and has to be refused for its unknown kind alone.
        StartTop(Mine, TopActionType.Trade, 0);
        var match = table[1];
        // Taken after the trade has started, since that start has already changed this match.
        var before = Velmor.Utilities.GameSerializer.Serialize(match);
        var hex = match.PlayerCurrent!.matPlayer.workers[0].position!;
        IExecutableMessage[] messages =
        [
            new GainAnyResourceMessage([hex], [[new((ResourceType)7, 1)]], false),
            new ChooseActionMessage((int)Faction.Rovuzu, ChooseActionMessage.TopAction, 9),
            new ChooseActionMessage((int)Faction.Varuza, ChooseActionMessage.TopAction, 0),
            new FactoryMessage("99", (int)Faction.Rovuzu, 0),
        ];

        Assert.All(messages, message => message.Execute(match));

        Assert.Equal(before, Velmor.Utilities.GameSerializer.Serialize(match));
    }

    [Fact]
    public void No_more_factory_cards_are_laid_out_than_there_can_be()
    {
        var match = table[1];
        var shown = 0;
        match.ShowedEmptyCards += amount => shown = amount;
        new EmptyCardsMessage(int.MaxValue).Execute(match);
        // The number from the message is capped at one card more than there are players: for two
        // players int.MaxValue becomes 3.
        Assert.Equal(match.players.Count + 1, shown);
    }

    [Theory]
    [InlineData(Faction.Varuza, true)]
    [InlineData(Faction.Rovuzu, false)]
    public void An_encounter_card_that_comes_after_the_turn_lies_open_in_nobody_elses(Faction atTurn, bool isShown)
    {
        var match = Matches.Online(Faction.Varuza, [Faction.Varuza, Faction.Rovuzu]);
        match.Turn(atTurn);
        new EncounterCardMessage("15", (int)Faction.Varuza).Execute(match);
        // The visit counts in both cases, whoever has the turn, but the card is opened for a
        // decision only while its owner is still at his turn.
        Assert.Equal([1, 0], match.players.Select(player => player.EncountersVisited));
        Assert.Equal(isShown, match.EncounterIsBeignResolved());
    }

    [Theory]
    [InlineData(Faction.Varuza, 2)]
    [InlineData(Faction.Rovuzu, 0)]
    public void Factory_cards_that_come_after_the_turn_are_offered_in_the_next_one(Faction atTurn, int shown)
    {
        var match = Matches.Online(Faction.Varuza, [Faction.Varuza, Faction.Rovuzu]);
        match.Turn(atTurn);
        // The cards are asked for but have not come: the list is empty while the flag says that
        // they are shown.
        match.factoryCards.Clear();
        match.FactoryCardsShown = true;
        new FactoryCardsMessage(["1", "2"]).Execute(match);
        // In the owner's turn both cards are laid out. In another's turn none is, and the flag
        // must drop too, so that the cards can be offered when his next turn comes.
        Assert.Equal((shown, shown > 0), (match.factoryCards.Count, match.FactoryCardsShown));
    }
}
