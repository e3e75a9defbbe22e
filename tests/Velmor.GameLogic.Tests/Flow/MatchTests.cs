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

    private static GameManager CreateMatch(int people)
    {
        var match = new GameManager();
        match.Init([.. Enumerable.Range(0, people).Select(i => new MatAndFactionSelection.PlayerEntry($"Player {i}", 0, true, 7, 7, Guid.Empty))], true, true, true);
        return match;
    }
}

internal static class Documents
{
    public static string Write(this GameManager match) => GameSerializer.Serialize(match);

    public static GameManager Reload(this GameManager match)
    {
        var copy = GameSerializer.DeserializeObject<GameManager>(match.Write())!;
        copy.AfterLoad();
        return copy;
    }
}
