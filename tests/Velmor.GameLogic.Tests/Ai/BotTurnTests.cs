/*
 * Puts bots into turns that involve people and checks how the bot code copes. Some tests start a
 * bot's turn and let a battle, an encounter or the factory interfere; others bring a person's turn
 * to some halfway point, by real messages or by setting flags, and then hand the seat over with
 * OverridePlayerWithAI. That call plays on at once, so the assertions directly after it see the
 * finished result. Handlers on BotTurnEnded count how often a turn ends, because a turn that is
 * ended twice or too early would upset the order of the seats.
 */
using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Tests.Actions;
using Velmor.GameLogic.Tests.Rules;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Tests.Ai;

/// <summary>Turns that bots share with people: battles against them, and seats that they left.</summary>
public class BotTurnTests
{
    /// <summary>The match may have been loaded meanwhile, so that the bot has not looked at the board yet when it goes on.</summary>
    [Fact]
    public void A_battle_against_a_person_interrupts_the_turn()
    {
        // The first list names the factions of people, the second those of bots.
        var match = Matches.Local([Faction.Vuveve, Faction.Dudaror], [Faction.Rovuzu]);
        var (bot, person) = (match.Turn(Faction.Rovuzu), match.Player(Faction.Vuveve));
        var field = match.Hex(2, 1);
        // The bot starts on a free neighbour from which the character can really enter the field,
        // so that a single move reaches the person.
        bot.character.At(field.GetNeighboursAll().First(hex => hex.Owner == null && hex.GetFieldsAccessible(bot.character, false).Contains(field)));
        person.character.At(field);
        // This metal pays for the deployment after the battle, which shows below as the unlocked
        // fourth skill.
        bot.Field().resources[ResourceType.metal] = 3;
        var ended = 0;
        match.BotTurnEnded += () => ended++;
        // The recipe brings its own move, so that the bot attacks this very field instead of
        // choosing a target itself.
        bot.aiPlayer!.PlayAction(new AiRecipe(bot.aiPlayer.AiTopActions[GainType.Move], "Attack") { moveAction = (_, player) => Attack(player, field) });

        // PlayAction has returned, yet the turn is only suspended: the battle waits for the
        // person, the bottom action is still open and no end was reported.
        Assert.Equal((CombatStage.Preparation, 0, false), (match.combatManager.stage, ended, bot.downActionFinished));
        // The person commits no power and no cards, so the bot wins.
        match.combatManager.AddPlayerPowerInBattle(person, new PowerSelected([], 0, 0));
        // The battle goes on one stage at a time; reaching the last one lets the bot resume its
        // turn.
        while (match.combatManager.stage != CombatStage.CombatResovled)
            match.combatManager.SwitchToNextStage();
        // The turn ended exactly once, the winner holds the field and the loser is back in his
        // capital.
        Assert.Equal((1, field, person.GetCapital()), (ended, bot.character.position, person.character.position));
        Assert.Equal([false, false, false, true], bot.matFaction.SkillUnlocked);
    }

    /// <summary>The person may have left before and come back, so that the bot has already played the seat.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_bot_takes_the_seat_of_a_person_who_left_in_the_midst_of_a_turn(bool playedBefore, bool bottomDone)
    {
        var match = Matches.Online(null, [Faction.Dudaror, Faction.Rovuzu]);
        match.SetCardDecks(2);
        var leaver = match.Turn(Faction.Dudaror);
        var encounter = match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex.hasEncounter);
        leaver.character.At(encounter);
        match.ChooseSection(3);
        // The flags are set directly to stand for a top action already played. The three cases
        // vary whether the bottom action is done too, and whether the bot remembers having
        // executed one from an earlier spell in this seat.
        leaver.topActionFinished = true;
        leaver.downActionFinished = bottomDone;
        leaver.aiPlayer!.bottomActionExecuted = playedBefore;
        var ended = 0;
        match.BotTurnEnded += () => ended++;

        match.OverridePlayerWithAI(Faction.Dudaror);
        // In all three cases the encounter is still dealt with, the bottom action counts as
        // finished and the turn ends once, so the bot's stale memory must not hold it up.
        Assert.Equal((true, true, 1), (encounter.encounterTaken, leaver.downActionFinished, ended));
    }

    /// <summary>Its first skill is unlocked already: a bot that had not looked at the board would ask for it again, and get nothing.</summary>
    /// <param name="steps">of the leaver: he opens the action, pays for it and places the mech; the coins that come with it are left</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_bot_deploys_a_mech_wherever_the_leaver_has_stopped(int steps)
    {
        // The steps add up: with 2 the leaver has opened the action and paid, with 3 he has also
        // placed the mech.
        var match = Matches.Online(null, [Faction.Dudaror, Faction.Rovuzu]);
        var leaver = match.Turn(Faction.Dudaror);
        var field = leaver.Field();
        leaver.AddMech(field);
        leaver.UnlockSkills(0);
        field.resources[ResourceType.metal] = 3;
        // From zero, the 2 coins at the end can only have come with the deployment.
        leaver.Coins = 0;
        match.ChooseSection(1);
        leaver.topActionFinished = true;
        if (steps > 0)
            match.StartBottom(DownActionType.Deploy);
        if (steps > 1)
            new PayResourceMessage(-1, [new ResourceBundle(field, ResourceType.metal, 3)]).Execute(match);
        if (steps > 2)
            new GainMechMessage(field, 1, false).Execute(match);

        match.OverridePlayerWithAI(Faction.Dudaror);
        // The result is the same wherever he stopped: one mech more, the metal paid once and not
        // twice, and the coins received once.
        Assert.Equal((2, 0, 2), (leaver.matFaction.mechs.Count, field.resources[ResourceType.metal], leaver.Coins));
    }

    /// <summary>
    /// The leaver has opened a top action and paid his coin, but left before choosing what to gain.
    /// </summary>
    [Theory]
    [InlineData(TopActionType.Produce, -1)]
    [InlineData(TopActionType.Trade, 0)]
    [InlineData(TopActionType.Bolster, 0)]
    public void A_bot_takes_what_the_leaver_has_not_chosen_yet(TopActionType action, int gain)
    {
        var match = Matches.Online(null, [Faction.Dudaror, Faction.Rovuzu]);
        var leaver = match.Turn(Faction.Dudaror);
        leaver.Power = 0;
        match.StartTop(action, gain);
        new PayCoinMessage(1, false).Execute(match);

        match.OverridePlayerWithAI(Faction.Dudaror);
        // Bolster shows in the power and the other two in the resources, so one sum serves for the
        // three cases.
        Assert.NotEqual(0, leaver.Power + leaver.Resources(false).Values.Sum());
    }

    /// <summary>Nobody else is there, so the bot does nothing more.</summary>
    [Theory]
    [InlineData(3, 1, "1 workers, 3 resources")]
    [InlineData(3, 2, "1 mechs")]
    [InlineData(1, 2, "1 structures")]
    [InlineData(2, 2, "1 recruits")]
    [InlineData(25, 2, "1 upgrades, 2 resources")]
    public void A_bot_takes_what_the_leaver_has_paid_for_at_an_encounter(int card, int option, string gained)
    {
        var match = Matches.Online(null, [Faction.Dudaror], [Faction.Rovuzu]);
        var leaver = match.Turn(Faction.Dudaror);
        leaver.character.At(match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex.hasEncounter));
        (leaver.Coins, leaver.Popularity) = (9, 9);
        match.ChooseSection(3);
        leaver.topActionFinished = true;
        match.ShowEncounterCard(card, (int)Faction.Dudaror);
        new EncounterOptionMessage(option).Execute(match);
        // Both prices are paid in every case, as option 1 costs coins and option 2 popularity.
        new PayCoinMessage(2, true).Execute(match);
        new PayPopularityMessage(2, true).Execute(match);
        // The snapshot is taken after the payment, so that only gains show up in the difference.
        var before = Belongings();

        match.OverridePlayerWithAI(Faction.Dudaror);
        // Both lists have the same order and are compared pair by pair; kinds without a change
        // drop out. For card 3, option 1, one worker and three resources more give "1 workers, 3
        // resources".
        Assert.Equal(gained, string.Join(", ", Belongings().Zip(before, (now, then) => (now.Kind, Amount: now.Amount - then.Amount))
            .Where(gain => gain.Amount != 0).Select(gain => $"{gain.Amount} {gain.Kind}")));
        // The bot has also closed the encounter, not just collected from it.
        Assert.Null(match.LastEncounterCard);

        // Each call counts afresh, and the order of the entries decides the order in the expected
        // texts.
        List<(string Kind, int Amount)> Belongings() =>
        [
            ("workers", leaver.matPlayer.workers.Count), ("mechs", leaver.matFaction.mechs.Count), ("structures", leaver.matPlayer.buildings.Count),
            ("recruits", leaver.matPlayer.RecruitsEnlisted), ("upgrades", leaver.matPlayer.UpgradesDone),
            ("resources", leaver.Resources(false).Values.Sum()),
        ];
    }

    /// <summary>No bot builds at the factory, where all his workers stand.</summary>
    [Fact]
    public void The_match_ends_although_a_bot_cannot_use_what_the_winner_has_paid_for()
    {
        var match = Matches.Online(null, [Faction.Dudaror, Faction.Rovuzu]);
        var (winner, factory) = (match.Turn(Faction.Dudaror), match.gameBoard.factory);
        winner.matPlayer.workers.ForEach(worker => worker.At(factory));
        factory.resources[ResourceType.wood] = 3;
        match.StartBottom(DownActionType.Build);
        new PayResourceMessage(-1, [new ResourceBundle(factory, ResourceType.wood, 3)]).Execute(match);
        // Five stars and the objective make six, which would end the match, but the building that
        // is paid for is still to be placed.
        winner.stars[StarType.Combat] = 5;
        winner.GainStar(StarType.Objective);
        // The end waits for the open action.
        Assert.False(match.EndGamePerformed);

        match.OverridePlayerWithAI(Faction.Dudaror);
        // The bot has to give up the building, or the match would hang here for good.
        Assert.True(match.EndGamePerformed);
    }

    /// <summary>
    /// The move comes from the bottom action of the factory card, not from the top action of a mat
    /// section, and the battle is already pending when the bot takes over.
    /// </summary>
    [Fact]
    public void A_bot_fights_the_battle_that_a_leaver_began_by_the_move_of_his_factory_card()
    {
        var match = Matches.Online(null, [Faction.Dudaror, Faction.Rovuzu]);
        match.SetCardDecks(2);
        var (leaver, other) = (match.Turn(Faction.Dudaror), match.Player(Faction.Rovuzu));
        // The card must be on the mat before its section can be chosen below.
        match.AddFactoryCard(1, (int)Faction.Dudaror, 0);
        var field = match.Hex(2, 1);
        leaver.character.At(field.GetNeighboursAll().First(hex => hex.Owner == null && hex.GetFieldsAccessible(leaver.character, false).Contains(field)));
        other.character.At(field);
        match.ChooseSection(MatPlayer.FactorySection);
        leaver.topActionFinished = true;
        match.actionManager.SetSectionAction(leaver.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection)!.ActionDown, null, -1);
        match.moveManager.SelectUnit(leaver.character);
        match.moveManager.MoveSelectedUnit(field, null, null);
        var ended = 0;
        match.BotTurnEnded += () => ended++;

        match.OverridePlayerWithAI(Faction.Dudaror);
        // The other side is a person who has yet to prepare, so the bot must neither skip the
        // battle nor end the turn.
        Assert.Equal((CombatStage.Preparation, 0), (match.combatManager.stage, ended));
    }

    /// <summary>
    /// The popularity of the first option fills the track and earns a star. With 4 stars that makes
    /// 5, and the bot takes a second option; with 5 it makes 6, the match is over and the second
    /// option is left.
    /// </summary>
    [Theory]
    [InlineData(4, 2)]
    [InlineData(5, 1)]
    public void A_bot_that_may_take_two_options_of_an_encounter_stops_at_the_last_star(int stars, int taken)
    {
        var match = Matches.Local([Faction.Vuveve], [Faction.Dezevez]);
        match.encounterCards.ClearDeck();
        // With this as the only card in the deck, the encounter is sure to draw it.
        match.encounterCards.AddCard(new EncounterCard(29, match));   // 2 coins and 1 popularity; an upgrade; oil and food
        var bot = match.Turn(Faction.Dezevez);
        bot.character.At(match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex.hasEncounter));
        bot.Popularity = Player.MaxPopularity - 1;
        bot.stars[StarType.Combat] = stars;
        // The encounter is handled here outside of a whole turn, so the bot has to be made to look
        // at the board first.
        bot.aiPlayer!.StrategicAnalysisRun();
        var options = 0;
        match.ActionWasSent += message => options += message is EncounterOptionMessage ? 1 : 0;

        bot.aiPlayer.HandleEncounterAndFactory();
        Assert.Equal((taken, stars == 5), (options, match.GameFinished));
    }

    [Fact]
    public void A_bot_takes_one_factory_card_out_of_the_offer()
    {
        var match = Matches.Local([Faction.Vuveve], [Faction.Rovuzu]);
        var bot = match.Turn(Faction.Rovuzu);
        bot.character.At(match.gameBoard.factory);
        var card = match.GetFactoryCards()[0];
        var others = match.GetFactoryCards()[1..];

        bot.aiPlayer!.HandleEncounterAndFactory();
        // The second call must change nothing: a bot that has its card takes no other one.
        bot.aiPlayer.HandleEncounterAndFactory();
        Assert.Same(card, bot.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection));
        Assert.Equal(others, match.GetFactoryCards());
    }

    [Fact]
    public void The_opponent_of_missions_always_finds_something_to_do()
    {
        var match = Matches.Local([], [Faction.Dudaror, Faction.Rovuzu]);
        var player = match.Turn(Faction.Rovuzu);
        var bot = player.aiPlayer = new AiPlayerTutorial03(player, match);
        // The section of the coins was played last and the resources are forbidden, yet the bot
        // must still name a different section.
        player.lastMatSection = bot.AiTopActions[GainType.Coin].matSectionId;
        bot.forbiddenActions.Add(GainType.AnyResource);
        Assert.NotEqual(player.lastMatSection, bot.Bot().action.matSectionId);
    }

    /// <summary>
    /// Of the two numbers, -1 marks the one that does not apply.
    /// </summary>
    [Theory]
    [InlineData(2, -1)]
    [InlineData(8, -1)]
    [InlineData(10, -1)]
    [InlineData(-1, 0)]
    [InlineData(-1, 1)]
    [InlineData(-1, 2)]
    [InlineData(-1, 3)]
    public void Opponents_of_missions_and_challenges_play_while_the_person_passes(int mission, int challenge)
    {
        var match = new GameManager();
        if (mission >= 0)
            match.InitCampaign(mission, 0);
        else
            match.challengesLogicStarter.InitChallenge(match, challenge, 0);
        // Fifteen rounds are enough here; some matches may finish sooner.
        while (match.TurnCount < 15 && !match.GameFinished)
        {
            // For a person nothing is played, so the turn simply passes on.
            if (match.PlayerCurrent is { IsHuman: false } bot)
            {
                bot.aiPlayer!.PlayTurn();
                Assert.True(bot.topActionFinished);
            }
            match.CheckStars();
            match.NextTurn();
        }
        Assert.True(match.TurnCount > 0 || match.GameFinished);
    }

    /// <summary>
    /// Moves the bot's character to the field by hand and then lets the action manager go on, as a
    /// recipe's own move has to do both.
    /// </summary>
    static void Attack(AiPlayer bot, GameHex field)
    {
        var move = (GainMove)bot.AiTopActions[GainType.Move].GetTopGainAction();
        bot.gameManager.moveManager.SetMoveAction(move);
        bot.gameManager.moveManager.SelectUnit(bot.player.character);
        bot.gameManager.moveManager.MoveSelectedUnit(field, null, null);
        bot.gameManager.moveManager.Clear();
        bot.gameManager.actionManager.PrepareNextAction();
    }
}
