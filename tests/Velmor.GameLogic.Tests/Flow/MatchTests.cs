/*
 * Plays whole matches with scripted players and checks that they end as they should and can be
 * restored from their document at any point. The tests drive ScriptedPeople or ScriptedFighters
 * turn by turn and listen to their events, so that the round trip is also tried in the middle of
 * an action or a battle. AssertIsKept compares the written text as well as the values that
 * Documents collects by reflection. Write and Reload in Documents also serve the other document
 * tests.
 */
using System.Reflection;
using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Tests.Actions;
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Flow;

public class MatchTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_match_can_be_played_from_its_set_up_to_the_sixth_star(int seed)
    {
        var match = CreateMatch(5);
        var ends = 0;
        match.GameHasEnded += () => ends++;
        using var people = new ScriptedPeople(match, seed);
        // The limit of 200 keeps a match that finds no end from running forever; the first
        // assertion below then fails.
        while (!match.GameFinished && match.TurnCount < 200)
            people.PlayTurn();

        Assert.True(match.GameFinished);
        Assert.Equal(1, ends);
        Assert.Null(match.NextTurn());
        var stats = match.CalculateStats();
        // The results must come sorted by place, with no place shared, and the first one must hold
        // the highest total.
        Assert.Equal([1, 2, 3, 4, 5], stats.Select(result => result.place));
        Assert.Equal(stats.Max(result => result.totalPoints), stats[0].totalPoints);
    }

    [Fact]
    public void A_match_goes_on_from_its_document_at_any_time()
    {
        using var people = new ScriptedPeople(Matches.Local(Faction.Dezevez, Faction.Raruda, Faction.Varuza, Faction.Dovida, Faction.Vuveve), 4);
        // The handler reads Match when the event is raised, so it follows the copy that replaces
        // the match after each turn.
        people.Asked += () => AssertIsKept(people.Match);
        while (!people.Match.GameFinished && people.Match.TurnCount < 200)
        {
            people.PlayTurn();
            // The next turn is played on the copy, so anything lost in reading can also disturb
            // the rest of the match.
            people.Match = people.Match.Reload();
        }
        Assert.True(people.Match.GameFinished);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_fights_and_carries_leaves_the_board_in_order_and_may_be_interrupted_anywhere(int seed)
    {
        // The game's own random source is seeded before the match is created, and the script gets
        // the same seed, so that a failing row can be repeated. Seeds 1 to 3 give 5 to 7 people.
        GameManager.SeedRandom(seed);
        using var people = new ScriptedFighters(CreateMatch(4 + seed), seed);
        foreach (var player in people.Match.players)
        {
            player.Power = 9;
            // Mechs and skills are handed out directly, without the actions that usually bring
            // them, so that fighting and carrying can start in the first turns.
            for (var skill = 0; skill < 4; skill++)
            {
                player.matFaction.mechs.Add(new Mech(people.Match, player, 1) { position = player.Field() });
                player.matFaction.SkillUnlocked[skill] = true;
            }
            // The skill flags were written straight into the list, so the longer move that goes
            // with speed is added separately.
            if (player.matFaction.HasUnlocked(AbilityPerk.Speed))
                player.UpgradeMaxMoveCount();
            player.Field().resources[ResourceType.metal] = 5;
        }
        people.Paused += () => AssertIsKept(people.Match);

        while (!people.Match.GameFinished && people.Match.TurnCount < 12)
        {
            people.PlayTurn();
            var units = people.Match.players.SelectMany(player => player.GetAllUnits()).ToList();
            // Between turns everything carried must have been put down: no worker rides on a mech
            // and no unit holds resources.
            Assert.DoesNotContain(units, unit => unit is Worker { OnMech: true } || unit.resources.Values.Any(amount => amount != 0));
            // Outside the capitals the units on one hex must share one owner, who also owns the
            // hex. Single fails if a lost battle left two sides there.
            Assert.All(units.Where(unit => unit.position!.hexType != HexType.capital).GroupBy(unit => unit.position),
                pieces => Assert.Equal(pieces.Key!.Owner, Assert.Single(pieces.Select(unit => unit.Owner).Distinct())));
        }
        // Without this, a script that met nobody would pass without having tested a battle.
        Assert.True(people.Battles > 0);
    }

    static void AssertIsKept(GameManager match)
    {
        var copy = match.Reload();
        Assert.Equal(match.Write(), copy.Write());
        Assert.Equal(match.Values(), copy.Values());
    }

    static GameManager CreateMatch(int people)
    {
        var match = new GameManager();
        match.Init([.. Enumerable.Range(0, people)
            .Select(i => new MatAndFactionSelection.PlayerEntry($"Player {i}", 0, true, 7, 7, Guid.Empty))], true, true, true);
        return match;
    }
}

static class Documents
{
    /// <summary>What only screens need, and what can be worked out again.</summary>
    static readonly HashSet<string> notKept =
    [
        "spawnAnimation", "enemySpawnAnimation", "moveAnimationLeft", "skipTopActionPresentationUpdate", "skipDownActionPresentationUpdate",
        "amountOfCombatCardsLeft", "lost", "Taken", "Victim", "Gained", "Neighbours", "payLogInfos", "SkillIndex", "AmountToGain",
    ];

    /// <summary>All that the match and its parts know. A value that is never written leaves the text of a match read back as it was.</summary>
    public static List<string> Values(this GameManager match)
    {
        var actions = (from player in match.players
            from id in Enumerable.Range(0, player.matPlayer.matPlayerSectionsCount)
            let section = player.matPlayer.GetPlayerMatSection(id)!
            from action in new SectionAction[] { section.ActionTop, section.ActionDown }
            select action).ToList();
        object[] parts =
        [
            // What is left of a battle does not matter to the next one.
            .. match.combatManager.selectedBattlefield == null ? Array.Empty<object>() : [match.combatManager],
            match, match.tokenManager, match.actionManager, match.moveManager, .. match.gameBoard.hexMap, .. match.actionLog.GetLogHistory(),
            .. match.players.SelectMany(player => player.GetAllUnits().Concat<object>([player, player.matPlayer, player.matFaction])),
            .. match.players.SelectMany(player => player.matFaction.FactionTokens?.GetPlacedTokens() ?? []), .. actions,
            .. actions.SelectMany(action => Enumerable.Range(0, action.GetNumberOfPayActions()).Select(action.GetPayAction)),
            .. actions.SelectMany(action => Enumerable.Range(0, action.GetNumberOfGainActions()).Select(action.GetGainAction)),
        ];
        // Stars are kept in a collection, which ValuesOf passes over, so their entries are added
        // by hand.
        return [.. parts.SelectMany(ValuesOf), .. match.players.SelectMany(player => player.stars).Select(star => $"{star.Key}: {star.Value}")];
    }

    static IEnumerable<string> ValuesOf(object part)
    {
        // Private fields of a base type are not returned for the derived one, so the loop climbs
        // the types and reads the fields declared at each level.
        for (var type = part.GetType(); type != null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                // The field behind an auto-property carries the property's name between angle
                // brackets. Splitting there gives three parts, and the middle one can be looked up
                // in notKept.
                var name = field.Name.Split('<', '>') is [_, var property, _] ? property : field.Name;
                var value = field.GetValue(part);
                // Simple values and nulls are listed, other objects are skipped. A reference that
                // is null on one side therefore still shows as a line more. Delegates are left
                // out, since a copy has no listeners and their null would count as a difference.
                if (value is null or int or short or bool or string or Enum && !notKept.Contains(name) && !field.FieldType.IsAssignableTo(typeof(Delegate)))
                    yield return $"{part.GetType().Name}.{name}: {value}";
            }
        }
    }

    public static string Write(this GameManager match) => GameSerializer.Serialize(match);

    public static GameManager Reload(this GameManager match)
    {
        var copy = GameSerializer.DeserializeObject<GameManager>(match.Write())!;
        // Deserializing alone is not enough; callers get a match on which AfterLoad has run.
        copy.AfterLoad();
        return copy;
    }
}
