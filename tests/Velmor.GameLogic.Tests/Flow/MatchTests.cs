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
        while (!match.GameFinished && match.TurnCount < 200)
            people.PlayTurn();

        Assert.True(match.GameFinished);
        Assert.Equal(1, ends);
        Assert.Null(match.NextTurn());
        var stats = match.CalculateStats();
        Assert.Equal([1, 2, 3, 4, 5], stats.Select(result => result.place));
        Assert.Equal(stats.Max(result => result.totalPoints), stats[0].totalPoints);
    }

    [Fact]
    public void A_match_goes_on_from_its_document_at_any_time()
    {
        using var people = new ScriptedPeople(Matches.Local(Faction.Dezevez, Faction.Raruda, Faction.Varuza, Faction.Dovida, Faction.Vuveve), 4);
        people.Asked += () => Assert.Equal(people.Match.Write(), people.Match.Reload().Write());
        while (!people.Match.GameFinished && people.Match.TurnCount < 200)
        {
            people.PlayTurn();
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
        GameManager.SeedRandom(seed);
        using var people = new ScriptedFighters(CreateMatch(4 + seed), seed);
        foreach (var player in people.Match.players)
        {
            player.Power = 9;
            for (var skill = 0; skill < 4; skill++)
            {
                player.matFaction.mechs.Add(new Mech(people.Match, player, 1) { position = player.Field() });
                player.matFaction.SkillUnlocked[skill] = true;
            }
            player.Field().resources[ResourceType.metal] = 5;
        }
        people.Paused += () => Assert.Equal(people.Match.Write(), people.Match.Reload().Write());

        while (!people.Match.GameFinished && people.Match.TurnCount < 12)
        {
            people.PlayTurn();
            var units = people.Match.players.SelectMany(player => player.GetAllUnits()).ToList();
            Assert.DoesNotContain(units, unit => unit is Worker { OnMech: true } || unit.resources.Values.Any(amount => amount != 0));
            Assert.All(units.Where(unit => unit.position!.hexType != HexType.capital).GroupBy(unit => unit.position),
                pieces => Assert.Equal(pieces.Key!.Owner, Assert.Single(pieces.Select(unit => unit.Owner).Distinct())));
        }
        Assert.True(people.Battles > 0);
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
    public static string Write(this GameManager match) => GameSerializer.Serialize(match);

    public static GameManager Reload(this GameManager match)
    {
        var copy = GameSerializer.DeserializeObject<GameManager>(match.Write())!;
        copy.AfterLoad();
        return copy;
    }
}
