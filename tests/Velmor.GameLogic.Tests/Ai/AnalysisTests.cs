/*
 * Puts a bot on a prepared board, runs its strategic analysis and compares what that leaves
 * behind: wanted resources, move priorities and targets, objectives and the order of upgrades.
 * Most tests begin with Seat, which gives a two-player match without workers and objective cards,
 * then place units and resources and only then call Analyse, since the analysis judges the board
 * as it stands at that moment. Analyse returns the object that the bot itself keeps, so a second
 * run changes what a test already holds. The tests of fights, mech skills and structures skip the
 * full run and call one method of the analysis directly.
 */
using Velmor.Bench;
using Velmor.GameLogic.Tests.Rules;

namespace Velmor.GameLogic.Tests.Ai;

/// <summary>What bots make of a board that was set up for them.</summary>
public class AnalysisTests
{
    /// <summary>
    /// These are the numbers handed to the ObjectiveCard constructor to pick a card, not amounts of
    /// hexes.
    /// </summary>
    const int Tunnels = 2;
    const int Forests = 10;
    const int AroundTheFactory = 17;

    /// <summary>
    /// The two Dovida rows differ only in the level: on the same tundra the medium bot wants oil
    /// and the hard one wood, so the level is part of the decision and not only the seat.
    /// </summary>
    [Theory]
    [InlineData(Faction.Varuza, PlayerMatType.Industrial, AIDifficulty.Medium, HexType.tundra, ResourceType.oil, ResourceType.food)]
    [InlineData(Faction.Vuveve, PlayerMatType.Agricultural, AIDifficulty.Medium, HexType.tundra, ResourceType.food, ResourceType.food)]
    // The urgent wood takes the place of the oil and is then dropped, for it is produced already.
    [InlineData(Faction.Dezevez, PlayerMatType.Engineering, AIDifficulty.Medium, HexType.forest, ResourceType.wood, ResourceType.combatCard)]
    [InlineData(Faction.Dovida, PlayerMatType.Militant, AIDifficulty.Medium, HexType.tundra, ResourceType.oil, ResourceType.food)]
    [InlineData(Faction.Dovida, PlayerMatType.Militant, AIDifficulty.Hard, HexType.tundra, ResourceType.wood, ResourceType.wood)]
    public void A_bot_wants_what_its_seat_needs_most(Faction faction, PlayerMatType mat,
        AIDifficulty level, HexType land, ResourceType most, ResourceType notProduced)
    {
        var player = Seat(faction, mat, level);
        // Two hexes of the wanted land get a worker each, and the mech joins the first. The land
        // decides what the bot can produce already, and so what is left for the second expected
        // resource.
        var fields = player.gameManager.gameBoard.hexMap.Cast<GameHex>().Where(hex => hex.hexType == land).Take(2).ToList();
        fields.ForEach(hex => player.AddWorker(hex));
        player.AddMech(fields[0]);
        var analysis = Analyse(player);
        Assert.Equal((most, notProduced), (analysis.resourceHighestPriority, analysis.resourceHighestPriorityNoProduce));

        // The demand is worked out once more with zero for each resource in resourceAccess. With
        // nothing to tell the resources apart, both priorities must fall back to combat cards.
        analysis.UpdateResourceDemandPriority(player.aiPlayer!,
            new OrderedDictionary<ResourceType, int>(analysis.resourceAccess.Keys.Select(key => KeyValuePair.Create(key, 0))));
        Assert.Equal((ResourceType.combatCard, ResourceType.combatCard), (analysis.resourceHighestPriority, analysis.resourceHighestPriorityNoProduce));
    }

    /// <summary>Workers in a village that needs no more of them walk to the farm next door, or ride with the mech that is there.</summary>
    [Theory]
    [InlineData(1, false, 130)]
    [InlineData(2, false, 134)]
    [InlineData(1, true, 130)]
    [InlineData(2, true, 136)]
    public void Idle_workers_walk_or_ride_to_where_they_are_useful(int idle, bool withMech, int priority)
    {
        var player = Seat(Faction.Dudaror, PlayerMatType.Mechanical, AIDifficulty.Easy);
        GameHex village = player.gameManager.Hex(1, 4), farm = player.gameManager.Hex(0, 4);
        // The bot has five workers in each row, so only their places differ: with idle = 2,
        // workers 0 and 1 stand in the village and the other three at (6, 6).
        for (var worker = 0; worker < 5; worker++)
            player.AddWorker(worker < idle ? village : player.gameManager.Hex(6, 6));
        // Seat emptied the worker list, so the first worker is one that the loop put in the
        // village, for idle is at least 1.
        Unit mover = withMech ? player.AddMech(village) : player.matPlayer.workers[0];
        var analysis = Analyse(player);

        Assert.Equal(idle, analysis.uselessWorkers4Production.Count);
        Assert.Equal((priority, farm), (analysis.movePriority[mover], analysis.moveTarget[mover][0]));
        Assert.Equal(withMech ? idle : 0, analysis.moveMechPassengers.Values.Sum(passengers => passengers.Count));
        // Walking takes one move per worker, riding one for the whole group: two idle workers give
        // two entries of 134 on foot, but a single 136 with the mech.
        Assert.Equal(mover is Mech ? 1 : idle, analysis.movePriority.Values.Count(value => value == priority));
    }

    /// <summary>A deployment costs 3: only from the fourth passenger on is there somebody left to open up another resource.</summary>
    [Theory]
    [InlineData(AIDifficulty.Medium, 3, 1)]
    [InlineData(AIDifficulty.Medium, 4, 2)]
    [InlineData(AIDifficulty.Hard, 4, 2)]
    public void A_fast_mech_drops_workers_on_its_way(AIDifficulty level, int passengers, int stops)
    {
        var player = Seat(Faction.Vuveve, PlayerMatType.Mechanical, level);
        player.UnlockSkills(3);
        var (village, mountain, tundra) = (player.gameManager.Hex(1, 6), player.gameManager.Hex(0, 6), player.gameManager.Hex(1, 7));
        // Those who do not ride wait at (6, 7), which keeps the number of workers at five: 3
        // passengers leave two there, 4 leave one.
        for (var worker = 0; worker < 5; worker++)
            player.AddWorker(worker < passengers ? village : player.gameManager.Hex(6, 7));
        var mech = player.AddMech(village);
        // The order of the stops counts too. With stops = 1 the slice holds only the mountain,
        // with 2 the mountain and then the tundra.
        Assert.Equal(new[] { mountain, tundra }[..stops], Analyse(player).moveTarget[mech]);
    }

    [Fact]
    public void Among_equally_urgent_moves_the_last_one_planned_comes_first()
    {
        var player = Seat(Faction.Rovuzu, PlayerMatType.Mechanical, AIDifficulty.Easy);
        var home = player.GetCapital()!;
        var workers = new[] { player.AddWorker(home), player.AddWorker(home) };
        var analysis = Analyse(player);
        // The workers were added as 0 and 1 and must come out as 1 and 0. The character follows,
        // as its priority is only 1.
        Assert.Equal([workers[1], workers[0], player.character], analysis.movePrioritySorted.Values);
        // The key 134 appears twice, so the sorted list has to keep entries of equal priority side
        // by side instead of refusing or replacing one.
        Assert.Equal([134, 134, 1], analysis.movePrioritySorted.Keys);
    }

    /// <summary>
    /// The first four rows change one thing at a time: a second card lifts the worth from 0 to 2.5,
    /// a second attacker to 12.5, and the hard level brings the same fight down to 1.
    /// </summary>
    [Theory]
    // Equal power and cards: the defender would win.
    [InlineData(Faction.Vuveve, PlayerMatType.Industrial, AIDifficulty.Medium, 1, 0, 0, 3, 0)]
    [InlineData(Faction.Vuveve, PlayerMatType.Industrial, AIDifficulty.Medium, 1, 1, 0, 3, 2.5)]
    [InlineData(Faction.Vuveve, PlayerMatType.Industrial, AIDifficulty.Medium, 2, 1, 0, 3, 12.5)]
    // Few popularity is not risked for a fight: only the resources count.
    [InlineData(Faction.Vuveve, PlayerMatType.Industrial, AIDifficulty.Hard, 2, 1, 0, 3, 1)]
    [InlineData(Faction.Rovuzu, PlayerMatType.Industrial, AIDifficulty.Medium, 1, 0, 3, 0, -1)]
    [InlineData(Faction.Dudaror, PlayerMatType.Industrial, AIDifficulty.Hard, 1, 0, 3, 0, 1)]
    [InlineData(Faction.Raruda, PlayerMatType.Patriotic, AIDifficulty.Hard, 1, 1, 1, 0, 1)]
    public void Fights_are_worth_their_spoils(Faction faction, PlayerMatType mat, AIDifficulty level,
        int attackers, int moreCards, int workers, int wood, float worth)
    {
        var player = Seat(faction, mat, level);
        // Seat makes matches of two, so whoever is not the bot is its only opponent.
        var enemy = player.gameManager.players.Find(other => other != player)!;
        var field = player.gameManager.Hex(3, 3);
        enemy.AddMech(field);
        for (var i = 0; i < workers; i++)
            enemy.AddWorker(field);
        field.resources[ResourceType.wood] = wood;
        (player.Power, enemy.Power, player.Popularity) = (5, 5, 6);
        // Both sides have power 5 and cards of value 2, so the number of cards alone tips the
        // balance: the enemy holds one, the bot 1 + moreCards.
        enemy.combatCards = [new CombatCard(2)];
        player.combatCards = [.. Enumerable.Repeat(2, 1 + moreCards).Select(value => new CombatCard(value))];

        var analysis = player.aiPlayer!.strategicAnalysis;
        // The full analysis is not run here, so the list of possible attackers is filled by hand.
        // isWorthAttacking needs the entry for this field, with one mech per attacker.
        analysis.enemyCanBeAttackedBy[field] = [.. Enumerable.Range(0, attackers).Select(_ => player.AddMech(player.gameManager.Hex(4, 4)))];
        Assert.Equal(worth, analysis.isWorthAttacking(field, player.aiPlayer));
    }

    [Fact]
    public void Raiders_go_for_undefended_resources()
    {
        var player = Seat(Faction.Dezevez, PlayerMatType.Mechanical, AIDifficulty.Medium);
        player.UnlockSkills(2);
        // No unit is placed on this hex, and the mech starts right beside it at (1, 4). The food
        // must be there before the analysis runs, or there would be nothing to raid.
        var loot = player.gameManager.Hex(0, 4);
        loot.resources[ResourceType.food] = 2;
        var mech = player.AddMech(player.gameManager.Hex(1, 4));
        var analysis = Analyse(player);
        Assert.Equal((16, loot), (analysis.movePriority[mech], analysis.moveTarget[mech][0]));
    }

    /// <summary>One unit holds a forest already. Two more can be reached from a tunnel, and two units can move.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void A_hard_bot_moves_for_its_objective_only_when_that_fulfils_it(int movers, bool fulfilled)
    {
        var player = Seat(Faction.Dezevez, PlayerMatType.Mechanical, AIDifficulty.Hard);
        var match = player.gameManager;
        GiveObjectives(player, Forests);
        var holder = player.AddWorker(match.Hex(1, 3));
        // Workers that are not movers stand at (6, 6), away from the forests. With movers = 2 the
        // holder and two arrivals make three forests; with 1 they would make only two, and the bot
        // must not set out at all.
        for (var worker = 0; worker < 4; worker++)
            player.AddWorker(worker < movers ? match.Hex(3, 2) : match.Hex(6, 6));
        // The objective fields belong to the derived class, so this cast also demands that a hard
        // bot uses it.
        var analysis = (AiStrategicAnalysisAdv)Analyse(player);

        Assert.Equal(fulfilled, analysis.moveToObjective);
        // The holder gets an entry of its own once the objective is pursued, but not with priority
        // 600: the next check finds just the two movers under that number.
        Assert.Equal(fulfilled, analysis.movePriority.ContainsKey(holder));
        Assert.Equal(fulfilled ? [match.Hex(3, 3), match.Hex(5, 3)] : [],
            analysis.movePriority.Where(move => move.Value == 600).Select(move => analysis.moveTarget[move.Key][0]));
    }

    [Fact]
    public void A_hard_bot_pursues_the_objective_it_can_best_play_for()
    {
        var player = Seat(Faction.Dezevez, PlayerMatType.Mechanical, AIDifficulty.Hard);
        var board = player.gameManager.gameBoard;
        var enemy = player.gameManager.players.Find(other => other != player)!;
        // An enemy unit takes the first tunnel out of the area, whereas an enemy building on the
        // second does not: the expected area skips only the first.
        enemy.AddWorker(board.tunnels[0]);
        enemy.AddBuilding(BuildingType.Mill, board.tunnels[1]);
        GiveObjectives(player, Forests, Tunnels);
        var analysis = (AiStrategicAnalysisAdv)Analyse(player);
        Assert.Equal(board.tunnels.Skip(1), analysis.objectiveArea);

        // The cards were given as Forests, Tunnels, so index 1 is the tunnel card. Once it is
        // completed, the bot has to turn to the forests, and there only to those without an owner.
        player.objectiveCards[1].status = ObjectiveCard.ObjectiveStatus.Completed;
        // The result can be dropped, because the run refreshes the same object that analysis
        // refers to.
        Analyse(player);
        Assert.Equal(board.forest.Where(hex => hex.Owner == null), analysis.objectiveArea);

        GiveObjectives(player, AroundTheFactory);
        Analyse(player);
        Assert.Equal((6, 2), (analysis.objectiveArea.Count, analysis.objectiveTarget));
    }

    [Fact]
    public void Scattered_units_claim_a_hex_each()
    {
        var player = Seat(Faction.Raruda, PlayerMatType.Militant, AIDifficulty.Hard);
        var crowded = player.gameManager.Hex(1, 4);
        var workers = Enumerable.Range(0, 3).Select(_ => player.AddWorker(crowded)).ToList();
        var analysis = (AiStrategicAnalysisAdv)Analyse(player);
        // Scatter comes after the full run, as it works with the ranges and move tables that the
        // run has filled.
        analysis.Scatter(player.aiPlayer!, 2000);

        // Free hexes are taken in the order of the first worker's range, one per worker. All three
        // start on the same hex, so one range speaks for all. The comparison needs at most three
        // free hexes, and a worker left without one simply has no target.
        var free = analysis.moveRangeAll[workers[0]].Keys.Where(hex => hex.Owner == null).ToList();
        Assert.Equal(free, workers.Where(analysis.moveTarget.ContainsKey).Select(worker => analysis.moveTarget[worker][0]));
        // The priority is built on the number passed to Scatter: 2000 becomes 2006 here.
        Assert.All(analysis.movePriority.Values, priority => Assert.Equal(2006, priority));
    }

    [Theory]
    [InlineData(Faction.Varuza, PlayerMatType.Agricultural, AIDifficulty.Medium, new[] { 3, 0, 1, 2 })]
    [InlineData(Faction.Vuveve, PlayerMatType.Mechanical, AIDifficulty.Medium, new[] { 3, 1, 0, 2 })]
    [InlineData(Faction.Vuveve, PlayerMatType.Mechanical, AIDifficulty.Hard, new[] { 0, 3, 1, 2 })]
    [InlineData(Faction.Raruda, PlayerMatType.Patriotic, AIDifficulty.Hard, new[] { 0, 1, 2, 3 })]
    [InlineData(Faction.Dovida, PlayerMatType.Militant, AIDifficulty.Hard, new[] { 3, 0, 1, 2 })]
    public void Mech_skills_are_unlocked_in_the_order_of_the_seat(Faction faction, PlayerMatType mat, AIDifficulty level, int[] order)
    {
        var player = Seat(faction, mat, level);
        var analysis = player.aiPlayer!.strategicAnalysis;
        var unlocked = new List<int>();
        // This runs one round more than there are skills, five for four. The extra round must
        // yield -1, the sign that nothing is left to unlock.
        while (unlocked.Count <= order.Length)
        {
            analysis.UpdateMechOrder(player.aiPlayer);
            unlocked.Add(analysis.mechNext);
            // Each unlocked skill feeds the next update; without this step the same skill would be
            // proposed again. -1 is no index and must not be passed on.
            if (analysis.mechNext >= 0)
                player.UnlockSkills(analysis.mechNext);
        }
        Assert.Equal([.. order, -1], unlocked);
    }

    [Theory]
    [InlineData(Faction.Vuveve, PlayerMatType.Industrial, new[] { BuildingType.Mill, BuildingType.Monument, BuildingType.Armory, BuildingType.Mine })]
    [InlineData(Faction.Raruda, PlayerMatType.Industrial, new[] { BuildingType.Mine, BuildingType.Monument, BuildingType.Mill, BuildingType.Armory })]
    public void Structures_are_built_in_the_order_of_the_seat(Faction faction, PlayerMatType mat, BuildingType[] order)
    {
        var player = Seat(faction, mat, AIDifficulty.Medium);
        // The index puts each structure on a farm of its own. It is added only after the check,
        // because the next proposal depends on what stands already.
        foreach (var (index, type) in order.Index())
        {
            player.aiPlayer!.strategicAnalysis.UpdateBuildingOrder(player.aiPlayer);
            Assert.Equal(type, player.aiPlayer.strategicAnalysis.buildingNext);
            player.AddBuilding(type, player.gameManager.gameBoard.farms[index]);
        }
    }

    /// <summary>A bot with its character at home and no workers, and one opponent far away.</summary>
    static Player Seat(Faction faction, PlayerMatType mat, AIDifficulty level)
    {
        // The opponent steps aside when the bot takes its usual faction or mat, so that neither is
        // dealt twice: a Rovuzu bot meets Varuza, an Engineering bot meets Industrial.
        var other = faction == Faction.Rovuzu ? Faction.Varuza : Faction.Rovuzu;
        var otherMat = mat == PlayerMatType.Engineering ? PlayerMatType.Industrial : PlayerMatType.Engineering;
        var match = new SeededMatch(1, true, (faction, mat, level), (other, otherMat, AIDifficulty.Easy)).Match;
        var player = match.Turn(faction);
        player.matPlayer.workers.Clear();
        GiveObjectives(player);
        // Ownership has to be worked out again after the workers are gone; otherwise their hexes
        // would still count as taken, and tests that look for a null Owner would miss them.
        match.gameBoard.UpdateHexOwnerships();
        return player;
    }

    static AiStrategicAnalysis Analyse(Player player)
    {
        // Needs a seat played by a bot, as aiPlayer is taken to be not null.
        player.aiPlayer!.StrategicAnalysisRun();
        return player.aiPlayer.strategicAnalysis;
    }

    /// <summary>
    /// Replaces the hand instead of adding to it; called without numbers, it leaves the player no
    /// objective at all.
    /// </summary>
    static void GiveObjectives(Player player, params int[] cards)
    {
        player.objectiveCards.Clear();
        foreach (var card in cards)
            player.AddObjectiveCard(new ObjectiveCard(player.gameManager, card));
    }
}
