/*
 * Checks under which conditions AchievementManager adds an award to mappedAwards. The constructor
 * sets up a match of one person and two bots; each test then changes the board, the players or the
 * match flags and calls one of the manager's update methods. End builds a ranking and passes it on
 * as the end of the game, and Gained reads back what has been awarded. Awards pile up in static
 * state during a test, so absence has to be checked before the step that brings the award. The
 * last test plays whole bot matches instead of setting up single states.
 */
using static Achievements;

namespace Velmor.Tests.Telemetry;

/// <summary>One person, playing Raruda, against Dovida and Varuza.</summary>
public sealed class AchievementRuleTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so the app exists before GameController
    /// is touched there.
    /// </summary>
    readonly TestApp app = new();
    readonly GameManager match;
    readonly Player person, dovida, varuza;

    public AchievementRuleTests()
    {
        GameController.Game.CreateNewGameManager();
        match = GameController.GameManager;
        match.Init([Seat("Anna", 0, Faction.Raruda), Seat("Bot 1", 2, Faction.Dovida), Seat("Bot 2", 2, Faction.Varuza)],
            promoCardsOn: false, expansion: true, balanced: false);
        // The players are looked up by faction, so the tests do not depend on the order in which
        // Init leaves them in match.players.
        person = match.GetPlayerByFaction(Faction.Raruda)!;
        dovida = match.GetPlayerByFaction(Faction.Dovida)!;
        varuza = match.GetPlayerByFaction(Faction.Varuza)!;
        match.playerCurrentId = match.players.IndexOf(person);
    }

    public void Dispose() => app.Dispose();

    static MatAndFactionSelection.PlayerEntry Seat(string name, int type, Faction faction) => new(name, type, true, (int)faction, (int)faction, Guid.Empty);

    /// <summary>
    /// No awards yet may mean a null dictionary, which reads as empty here. The keys come sorted by
    /// enum value, so an expected list must be in enum order or be sorted before it is compared.
    /// </summary>
    static IEnumerable<Achievements> Gained => AchievementManager.mappedAwards?.Keys.Order() ?? Enumerable.Empty<Achievements>();

    GameHex Hex(int x, int y) => match.gameBoard.hexMap[x, y];

    /// <summary>The scores in this order, with nothing on the board that anybody leads with.</summary>
    void End(Player winner, int points = 80, Action<PlayerEndGameStats>? change = null)
    {
        // False sorts before true, so the winner comes first, and the stable sort leaves the
        // others in seat order. With the default of 80 the scores are 80, 79 and 78, and everybody
        // has one territory.
        List<PlayerEndGameStats> stats = [.. match.players.OrderBy(player => player != winner)
            .Select((player, i) => new PlayerEndGameStats(false) { player = player, totalPoints = points - i, territories = 1 })];
        // Only the winner's entry is changed. The list is already filled at this point, so the
        // change stays in the objects that are handed over.
        change?.Invoke(stats[0]);
        // The last argument is the player whose awards are judged, not the winner: End(varuza) in
        // a local match still asks what the person gains.
        AchievementManager.UpdateAchievementsEndgame(stats, match.IsMultiplayer ? match.PlayerOwner : person);
    }

    /// <summary>
    /// Ownership alone is not all that is set: each hex also gets a worker of the player standing
    /// on it. The worker's last number is the count so far, so several hexes in one call get
    /// different numbers.
    /// </summary>
    static void Own(Player player, params GameHex[] hexes)
    {
        foreach (GameHex hex in hexes)
        {
            hex.Owner = player;
            player.matPlayer.workers.Add(new(player.gameManager, player, 1, player.matPlayer.workers.Count) { position = hex });
        }
    }

    /// <summary>What is just not enough, and what just is.</summary>
    public static TheoryData<Achievements, Action<AchievementRuleTests>, Action<AchievementRuleTests>> Limits => new()
    {
        { Win100Coins, test => test.End(test.person, 99), test => test.End(test.person, 100) },
        { WinLowPopularity, test => { test.person.Popularity = 7; test.End(test.person); }, test => { test.person.Popularity = 6; test.End(test.person); } },
        { WinMultipleCombats, test => { test.person.CombatWon = 2; test.End(test.person); }, test => { test.person.CombatWon = 3; test.End(test.person); } },
        { WinWith5Battles, test => { test.person.CombatWon = 4; test.End(test.person); }, test => { test.person.CombatWon = 5; test.End(test.person); } },
        { WinIn15Turns, test => { test.match.TurnCount = 16; test.End(test.person); }, test => { test.match.TurnCount = 15; test.End(test.person); } },
        { WinWith13Territories, test => test.End(test.person, change: first => first.territories =
            12), test => test.End(test.person, change: first => first.territories = 13) },
        { WinWithoutAttacking, test =>
        {
            // Both steps of a row run on the same match, so the second one has to take this back
            // to 0 before it ends the game again.
            test.person.StartedCombatsAsAnAttacker = 1;
            test.End(test.person);
        }, test => { test.person.StartedCombatsAsAnAttacker = 0; test.End(test.person); } },
        { WinHighStructureBonus, test => test.End(test.person, change: first => first.structurePoints = 2), test => test.End(test.person,
            change: first => first.structurePoints = test.match.StructureBonus!.structureBonus.HighestBonus()) },
        { WinWithFactoryNeighborhood, test =>
        {
            // These two hexes stay owned in the second step, which adds (3, 5). The award
            // therefore comes with three hexes, not with the last one alone.
            Own(test.person, test.Hex(3, 3), test.Hex(4, 4));
            test.End(test.person);
        }, test => { Own(test.person, test.Hex(3, 5)); test.End(test.person); } },
        { FactoryInControl, test =>
        {
            // Varuza wins in both steps. What changes is the holder of (3, 4): a bot's hold brings
            // nothing, the person's does, even without a victory.
            Own(test.dovida, test.Hex(3, 4));
            test.End(test.varuza);
        }, test => { Own(test.person, test.Hex(3, 4)); test.End(test.varuza); } },
        { WinEnemy6Stars, test =>
        {
            // Five stars of the winner's own do not count; six on a rival's side do.
            test.person.stars[StarType.Combat] = 5;
            test.End(test.person);
        }, test => { test.dovida.stars[StarType.Combat] = 6; test.End(test.person); } },
        { BattleStars, test => test.person.GainStar(StarType.Combat), test => test.person.GainStar(StarType.Combat) },
        { Encounters, test =>
        {
            // The larger number comes first on purpose: 6 visits bring nothing and 5 do, so the
            // rule is not "five or more".
            test.person.EncountersVisited = 6;
            AchievementManager.UpdateAchievementEncounter();
        }, test => { test.person.EncountersVisited = 5; AchievementManager.UpdateAchievementEncounter(); } },
        { FirstInFactory, test =>
        {
            // The person is given no card in either step. A rival's card holds the award back, and
            // it comes once that rival is no longer among the players.
            test.dovida.matPlayer.AddFactoryCard(new(1, test.match));
            AchievementManager.UpdateAchievementFirstInFactory();
        }, test => { test.match.players.Remove(test.dovida); AchievementManager.UpdateAchievementFirstInFactory(); } },
        // Beside the home base of Dezevez, who does not play, and of Dovida.
        { MineEnemyBase, test => test.Build(BuildingType.Mine, 1, 3), test => test.Build(BuildingType.Mine, 5, 6) },
        { ReachElo1250Rating, _ => Rate(1249), _ => Rate(1250) },
    };

    /// <summary>
    /// The first action leaves the match just outside the rule, the second moves it inside. Some
    /// limits are approached from above, such as 16 and then 15 turns. The row for BattleStars has
    /// the same call twice: the first combat star is too little, the second is enough.
    /// </summary>
    [Theory, MemberData(nameof(Limits))]
    public void An_award_comes_at_its_limit(Achievements award, Action<AchievementRuleTests> tooLittle, Action<AchievementRuleTests> enough)
    {
        tooLittle(this);
        Assert.DoesNotContain(award, Gained);
        enough(this);
        Assert.Contains(award, Gained);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void To_win_with_a_bare_mat_is_an_award_for_each_column(bool hasOneOfEach)
    {
        // One upgrade, recruit, mech and building each are enough to lose all four awards
        // together.
        if (hasOneOfEach)
        {
            person.matPlayer.IncreaseUpgradeCounter();
            person.matPlayer.IncrementEnlistedRecruitsCounter();
            person.matFaction.mechs.Add(new(match, person, 1));
            person.matPlayer.buildings.Add(new(BuildingType.Mill, match));
        }
        End(person);
        Achievements[] bare = [WinNoUpgrades, WinNoMechs, WinNoStructures, WinNoRecruits];
        // Intersect keeps the order of Gained and drops the other awards of a victory, such as
        // WinGame. The names in bare must therefore stand in enum order.
        Assert.Equal(hasOneOfEach ? [] : bare, Gained.Intersect(bare));
    }

    /// <summary>
    /// The building is only passed to the manager together with the hex; nothing is placed on the
    /// board.
    /// </summary>
    void Build(BuildingType type, int x, int y) => AchievementManager.UpdateAchievementMine(new(type, match), Hex(x, y));

    static void Rate(int rating)
    {
        PlayerInfo.me.PlayerStats.ELO = rating;
        AchievementManager.CheckMultiplayerAchievements();
    }

    [Fact]
    public void Only_mines_disturb_the_neighbours_and_only_those_of_others()
    {
        // The same hex brings MineEnemyBase when a mine is built there, so here it is the
        // building's type that prevents it.
        Build(BuildingType.Mill, 5, 6);
        Build(BuildingType.Mine, 1, 1);   // one's own home
        Assert.Empty(Gained);
    }

    [Fact]
    public void A_bot_that_wins_takes_nothing_from_the_person_who_leads()
    {
        // Five free hexes, together with the food on the first, put the person ahead in land and
        // resources.
        GameHex[] land = [.. match.gameBoard.hexMap.Cast<GameHex>().Where(hex => hex is { Owner: null, hexType: HexType.farm or HexType.forest }).Take(5)];
        Own(person, land);
        land[0].resources[ResourceType.food] = 9;
        // The bot is placed first but the person is judged, so the two awards for leading come and
        // those for winning stay away.
        End(varuza);
        Assert.Equal([WinMostTiles, WinMostResources], Gained);
    }

    [Fact]
    public void Nobody_leads_with_nothing_and_a_tie_goes_to_the_better_placed()
    {
        // Without workers, and with the hexes under the characters given up, all players start
        // from nothing.
        foreach (Player player in match.players)
        {
            player.matPlayer.workers.Clear();
            player.character.position!.Owner = null;
        }
        End(varuza);
        Assert.Empty(Gained);
        // One hex each makes a tie. With varuza placed first the person gets nothing; with the
        // person first the same tie brings the award.
        Own(person, Hex(3, 3));
        Own(varuza, Hex(4, 4));
        End(varuza);
        Assert.Empty(Gained);
        End(person);
        Assert.Contains(WinMostTiles, Gained);
    }

    /// <summary>Beaten units stand there, and nobody has more land for it.</summary>
    [Fact]
    public void Whoever_is_at_home_has_no_territory_there()
    {
        // With his own base given up, (3, 3) is what puts the person ahead. If a rival's base
        // counted as land it could make up that lead, and varuza, placed first, would win the tie.
        person.character.position!.Owner = null;
        Own(person, Hex(3, 3));
        End(varuza);
        Assert.Contains(WinMostTiles, Gained);
    }

    [Fact]
    public void The_seventh_faction_and_mat_complete_their_sets()
    {
        // "And" binds tighter than "or", so the exception for Raruda belongs to the factions only.
        // The loop relies on faction awards and mat awards each being an unbroken range of the
        // enum.
        foreach (Achievements award in Enum.GetValues<Achievements>())
            if (award is >= WinAsDezevez and <= WinAsVuveve and not WinAsRaruda or >= WinWithIndustrial and <= WinWithInnovative)
                AchievementManager.UpdateAchievement(award);
        // The mat awards follow the order of the mat types, so the type's number is the distance
        // from the first one. Now one faction and one mat are missing, the very ones the person
        // wins with.
        AchievementManager.mappedAwards!.Remove(WinWithIndustrial + (int)person.matPlayer.matType);
        Assert.DoesNotContain(WinAsEveryFaction, Gained);
        End(person);
        Assert.Superset(new HashSet<Achievements> { WinAsRaruda, WinAsEveryFaction, WinWithAllMats }, Gained.ToHashSet());
    }

    /// <summary>Nobody was at the board when it ended.</summary>
    [Theory]
    [InlineData(1, false, new[] { WinGame, WinAsVaruza, WinWithMilitant, WinOnlineGame })]
    [InlineData(1, true, new Achievements[0])]
    [InlineData(2, false, new Achievements[0])]
    public void An_online_match_that_was_won_brings_its_awards_in_the_lobby(int place, bool hasLeft, Achievements[] gained)
    {
        // The game history is the only source here, as End is not called. A first place without
        // leaving brings the four awards; a second place, or a first place with Leaver set, brings
        // none.
        PlayerInfo.me.PlayerStats.SetGamesHistory(
            [new() { Place = place, Leaver = hasLeft, Points = 99, Faction = (int)Faction.Varuza, PlayerMat = (int)PlayerMatType.Militant }]);
        AchievementManager.CheckMultiplayerAchievements();
        Assert.Equal(gained, Gained);
    }

    [Theory]
    [InlineData(HexType.lake, 3, false, new[] { DefeatEnemyOnLake, BeatDovidaWithRaruda })]
    [InlineData(HexType.factory, 0, true, new[] { CombatUse0Power, DefeatEnemyHero, DefeatEnemyOnFactory, BeatDovidaWithRaruda })]
    public void A_won_battle_is_judged_by_its_place_its_price_and_its_loser(HexType place, int power, bool characterFights, Achievements[] gained)
    {
        // The owner, dovida, is the defender and the person attacks, so the attacker flag set
        // below decides which of them has won.
        GameHex hex = match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex.hexType == place);
        (hex.Owner, hex.Enemy) = (dovida, person);
        if (characterFights) dovida.character.position = hex;
        match.combatManager.AddBattlefield(hex);
        match.combatManager.SelectBattlefield(hex);
        match.combatManager.SetAttackerIsWinner(false);
        AchievementManager.UpdateAchievementCombat(hex, dovida, power, 0);
        Assert.Empty(Gained);   // a bot has won
        match.combatManager.SetAttackerIsWinner(true);
        AchievementManager.UpdateAchievementCombat(hex, person, power, 0);
        // The lists in the test data are not in enum order, hence the sorting.
        Assert.Equal(gained.Order(), Gained);
    }

    [Theory]
    [InlineData("campaign", false)]
    [InlineData("challenge", false)]
    [InlineData("watching", false)]
    [InlineData("online, one's own seat", true)]
    [InlineData("online, somebody else's seat", false)]
    [InlineData("online, loading", true)]
    public void What_counts_is_a_real_match_of_somebody_at_this_device(string mode, bool counts)
    {
        // Watching also runs as multiplayer, so SpectatorMode is what tells it from playing
        // online. The word "else" in the mode gives the device varuza's seat instead of the
        // person's.
        match.IsMultiplayer = mode.StartsWith("online") || mode == "watching";
        match.playerId = match.players.IndexOf(mode.Contains("else") ? varuza : person);
        match.IsCampaign = mode == "campaign";
        match.IsChallenge = mode == "challenge";
        match.SpectatorMode = mode == "watching";
        match.GameLoading = mode.EndsWith("loading");
        AchievementManager.UpdateAchievementStars(StarType.Power, person);
        Assert.Equal(counts ? [PowerStar] : [], Gained);
        // Loading ends before the match does; the star above had to count even while it lasted.
        match.GameLoading = false;
        End(person);
        Assert.Equal(counts, Gained.Contains(WinGame));
        // Both modes that count are online ones, so the two awards are expected together.
        Assert.Equal(counts, Gained.Contains(WinOnlineGame));
        // A finished lesson counts in each of the modes, even where the match itself does not.
        TutorialMissionSelection.MissionCompleted(3);
        Assert.Contains(FirstTutorial, Gained);
    }

    /// <summary>Judged as if a person had played one of the seats. Awards for odd ways of winning are not for bots.</summary>
    [Fact]
    public void In_whole_matches_no_usual_award_is_impossible_and_none_comes_by_itself()
    {
        // Seeds 1 to 150 give each table size from 2 to 7 players 25 times: seed 5 seats seven,
        // seed 6 seats two.
        const int matches = 150;
        var counts = new Dictionary<Achievements, int>();
        for (int seed = 1; seed <= matches; seed++)
        {
            // Starting from nothing for each match makes a count the number of matches in which an
            // award came, not a running total.
            AchievementManager.mappedAwards = null;
            GameManager played = BotMatch.SetUp(2 + seed % 6, seed: seed);
            while (!played.GameFinished)
            {
                played.PlayerCurrent!.aiPlayer!.PlayTurn();
                played.CheckStars();
                // CheckStars may have ended the match, and then no further turn may begin.
                if (!played.GameFinished) played.NextTurn();
            }
            Player one = played.players[seed % played.PlayerCount];
            // The seat becomes human only after the last turn, so aiPlayer has made all its moves.
            // Its star awards are then made up for from the final star counts.
            one.IsHuman = true;
            foreach (StarType star in one.stars.Keys.Where(star => one.stars[star] > 0)) AchievementManager.UpdateAchievementStars(star, one);
            AchievementManager.UpdateAchievementsEndgame(played.CalculateStats(), one);
            foreach (Achievements award in Gained) counts[award] = counts.GetValueOrDefault(award) + 1;
        }
        Achievements[] usual =
        [
            WinGame, MechStar, StructureStar, UpgradeStar, EnlistStar, BattleStars, ObjectiveStar, PopularityStar, PowerStar,
            WinEnemy6Stars, Win100Coins, WinMostTiles, WinMostResources, FactoryInControl, WinWithoutAttacking,
        ];
        Assert.Empty(usual.Except(counts.Keys));
        // This holds for all awards, not just the usual ones: with 150 matches the bound is 135,
        // so 136 would fail.
        Assert.DoesNotContain(counts, award => award.Value > matches * 0.9);
    }
}
