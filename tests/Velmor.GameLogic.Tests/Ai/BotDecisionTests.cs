/*
 * Checks single choices of a bot by setting up just the situation that calls for them and letting
 * the bot act once. The battle tests build on Battle and the others on a SeededMatch of two, whose
 * workers, cards and resources are rearranged before the bot is asked. Where a choice rests on the
 * strategic analysis, StrategicAnalysisRun must come after the board is ready and before the
 * action is played. The results are read from the match itself: committed power, positions,
 * payments and resources on hexes.
 */
using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Tests.Combat;
using Velmor.GameLogic.Tests.Rules;

namespace Velmor.GameLogic.Tests.Ai;

/// <summary>Single decisions of bots: what they commit to a battle, pay with, and place where.</summary>
public class BotDecisionTests
{
    [Fact]
    public void Among_equal_priorities_the_newest_option_comes_first()
    {
        // A SortedList throws when a key is added twice, so InvertedComparer may not call two
        // equal keys equal. Such a list is there to be read in order, not to be searched by key.
        var options = new SortedList<int, string>(new InvertedComparer()) { { 5, "five" }, { 7, "old seven" }, { 1, "one" }, { 7, "new seven" } };
        Assert.Equal(["new seven", "old seven", "five", "one"], options.Values);
    }

    /// <summary>
    /// The rows that give up show what cheap means: power 2 against 6 commits 1, and a bot without
    /// power throws in a card of 2 but keeps one of 3. In the first row the bot adds the better of
    /// its cards, 3, to its power of 5.
    /// </summary>
    [Theory]
    // Power is below the opponent's, but together with a card it may be enough.
    [InlineData(5, new[] { 2, 3 }, 4, 2, true, 5, 3)]
    [InlineData(2, new int[0], 6, 0, false, 1, 0)]
    [InlineData(0, new[] { 2, 4 }, 6, 0, false, 0, 2)]
    [InlineData(0, new[] { 3, 4 }, 6, 0, false, 0, 0)]
    // More than seven power is never committed.
    [InlineData(12, new int[0], 10, 0, true, 7, 0)]
    public void A_bot_fights_or_gives_up_cheaply(int power, int[] cards, int enemyPower, int enemyCards, bool fights, int committed, int cardsPower)
    {
        var battle = new Battle(Faction.Rovuzu, Faction.Vuveve).Start();
        var bot = battle.Attacker;
        (bot.Power, battle.Defender.Power) = (power, enemyPower);
        bot.combatCards = [.. cards.Select(value => new CombatCard(value))];
        battle.Defender.combatCards = [.. Enumerable.Repeat(5, enemyCards).Select(value => new CombatCard(value))];

        // The simulated call must give the same answer as the real one but commit nothing. It
        // comes first, since afterwards the power would be set anyway.
        Assert.Equal(fights, bot.aiPlayer!.CombatPreparation(simulate: true, null, null));
        Assert.False(battle.Combat.IsPowerSet(bot));
        Assert.Equal(fights, bot.aiPlayer.CombatPreparation(simulate: false, null, null));
        var commitment = battle.Combat.usedPower[bot];
        Assert.Equal((committed, cardsPower), (commitment.selectedPower, commitment.cardsPower));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_beaten_bot_sails_away_and_leaves_no_worker_in_the_water_without_a_mech(bool hasMech)
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu);
        var bot = battle.Defender;
        bot.aiDifficulty = AIDifficulty.Hard;
        // The skill is unlocked and the units are placed before Start, so that the battle begins
        // with them.
        Battle.Unlock(bot, 1);
        var worker = bot.matPlayer.workers[0].At(battle.Hex);
        if (hasMech)
            bot.AddMech(battle.Hex);
        battle.Start().Fight(3, 0);

        bot.aiPlayer!.WithdrawUnits();
        // The character reaches a lake in both rows. The worker goes with it only if a mech is
        // there too, and is sent to the capital otherwise.
        Assert.Equal((HexType.lake, hasMech ? HexType.lake : HexType.capital), (bot.character.position!.hexType, worker.position!.hexType));
        Assert.Empty(battle.Combat.GetUnitsToWithdraw());
    }

    /// <summary>
    /// The cost is 3 wood, and a card stands in for one of them. Industrial pays 2 wood and a card
    /// although it has all 3; Engineering does so only when it has no third wood.
    /// </summary>
    [Theory]
    [InlineData(PlayerMatType.Industrial, 3, 2, true)]
    [InlineData(PlayerMatType.Engineering, 3, 3, false)]
    [InlineData(PlayerMatType.Engineering, 2, 2, true)]
    public void Varuza_pays_with_its_lowest_card(PlayerMatType mat, int wood, int paidWood, bool paysCard)
    {
        var match = new Bench.SeededMatch(1, false, (Faction.Varuza, mat, AIDifficulty.Easy),
            (Faction.Rovuzu, PlayerMatType.Agricultural, AIDifficulty.Easy)).Match;
        var player = match.Turn(Faction.Varuza);
        // The better card comes first, so a bot that just took the first one would fail.
        player.combatCards = [new CombatCard(5), new CombatCard(2)];
        player.matPlayer.workers[0].position!.resources[ResourceType.wood] = wood;
        player.currentMatSection = 0;
        var cost = new PayResource(match, ResourceType.wood, 3, 0, false, false);
        cost.SetPlayer(player);

        Assert.True(player.aiPlayer!.Pay4Action(cost));
        Assert.Equal(paidWood, cost.ResourceBundles.Where(bundle => bundle.resourceType == ResourceType.wood).Sum(bundle => bundle.amount));
        Assert.Equal(paysCard ? 2 : null, cost.CardToPay?.CombatBonus);
    }

    [Theory]
    [InlineData(Faction.Rovuzu, PlayerMatType.Industrial, false)]
    [InlineData(Faction.Vuveve, PlayerMatType.Agricultural, true)]
    public void A_new_mech_goes_where_the_faction_needs_it(Faction faction, PlayerMatType mat, bool wantsCompany)
    {
        var match = new Bench.SeededMatch(1, false, (faction, mat, AIDifficulty.Easy), (Faction.Dudaror, PlayerMatType.Engineering, AIDifficulty.Easy)).Match;
        var player = match.Turn(faction);
        player.matPlayer.workers.Clear();
        // Only farms without an owner are used, which requires at least two of them on this board.
        var land = match.gameBoard.farms.FindAll(hex => hex.Owner == null);
        GameHex guarded = land[0], alone = land[1];
        player.AddMech(guarded);
        for (var i = 0; i < 3; i++)
            player.AddWorker(guarded);
        // The metal pays for the new mech. It lies with the lone worker, while the other hex has a
        // mech and three workers, so the two places differ clearly.
        player.AddWorker(alone).position!.resources[ResourceType.metal] = 9;
        var bot = player.aiPlayer!;
        bot.StrategicAnalysisRun();
        // The recipe's move step is replaced by one that only passes on to the next action, so the
        // bot goes on to the deployment without moving anybody.
        bot.PlayAction(new AiRecipe(bot.AiActions[bot.gainMechActionPosition[0]], "Deploy") { moveAction = (_, _) => match.actionManager.PrepareNextAction() });

        // Index 0 is the mech placed by hand; index 1 is the one the bot has deployed.
        Assert.Equal(wantsCompany ? guarded : alone, player.matFaction.mechs[1].position);
    }

    /// <summary>Its workers stand at the factory, where no bot builds.</summary>
    [Fact]
    public void A_bot_pays_for_no_structure_that_it_has_no_place_for()
    {
        var match = new Bench.SeededMatch(1, false, (Faction.Dudaror, PlayerMatType.Engineering, AIDifficulty.Easy),
            (Faction.Rovuzu, PlayerMatType.Industrial, AIDifficulty.Easy)).Match;
        var player = match.Turn(Faction.Dudaror);
        var factory = match.gameBoard.factory;
        player.matPlayer.workers.ForEach(worker => worker.At(factory));
        // The wood is there to be spent, so it is the missing place and not poverty that stops the
        // bot. The same 3 must still lie here at the end.
        factory.resources[ResourceType.wood] = 3;
        var bot = player.aiPlayer!;
        bot.StrategicAnalysisRun();
        Assert.False(bot.strategicAnalysis.canBuild);

        bot.PlayAction(new AiRecipe(bot.AiTopActions[GainType.Power], "Bolster and build"));
        Assert.Equal(3, factory.resources[ResourceType.wood]);
    }

    /// <summary>
    /// With four workers the mill's hex yields 2, one for its worker and one for the mill, and two
    /// more hexes yield 1 each. The fourth stays empty, as only three hexes may produce.
    /// </summary>
    [Theory]
    [InlineData(4, 2, 1, 1, 0)]
    // The rules let nobody produce whose workers are all at home.
    [InlineData(0, 0, 0, 0, 0)]
    public void With_a_mill_a_bot_produces_no_more_than_allowed(int workers, params int[] produced)
    {
        var match = new Bench.SeededMatch(1, false, (Faction.Dudaror, PlayerMatType.Mechanical, AIDifficulty.Easy),
            (Faction.Rovuzu, PlayerMatType.Engineering, AIDifficulty.Easy)).Match;
        var player = match.Turn(Faction.Dudaror);
        player.matPlayer.workers.Clear();
        var land = match.gameBoard.forest.Concat(match.gameBoard.farms).Where(hex => hex.Owner == null).Take(4).ToList();
        land.Take(workers).ToList().ForEach(hex => player.AddWorker(hex));
        // One worker stays at home in both rows. In the row of zeros it is the only one, so that
        // even the mill yields nothing.
        player.AddWorker(player.GetCapital()!);
        player.AddBuilding(BuildingType.Mill, land[0]);
        ((GainProduce)player.matPlayer.GetTopAction(TopActionType.Produce)!.GetGainAction(0)).MillProduce = true;
        var bot = player.aiPlayer!;
        bot.StrategicAnalysisRun();
        // The section has to be chosen before its top action can be played, as in a normal turn.
        match.ChooseSection(bot.AiTopActions[GainType.Produce].matSectionId);
        bot.PlayTopAction(new AiRecipe(bot.AiTopActions[GainType.Produce], "Produce"), bot.AiTopActions[GainType.Produce]);

        Assert.Equal(produced, land.ConvertAll(hex => hex.GetResourceCount()));
    }
}
