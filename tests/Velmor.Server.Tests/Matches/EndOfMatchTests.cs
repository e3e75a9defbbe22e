using Velmor.GameLogic;
using Velmor.Multiplayer.Data;

namespace Velmor.Server.Tests.Matches;

public class EndOfMatchTests
{
    [Fact]
    public void The_sixth_star_brings_scores_ratings_and_statistics()
    {
        using var party = new MatchParty(people: 2, bots: 1, seed: 5, change: settings => settings.IsRanked = true);
        party.PlayTo(round: 2);
        foreach (var star in Enum.GetValues<StarType>().Take(6))
            party.Match.players.Find(player => player.IsHuman)!.stars[star] = 1;
        for (var i = 0; i < 5000 && !party.Host.IsOver; i++)
            party.Step();
        Assert.True(party.Host.IsOver);
        PlayerStats[] stats = [.. party.Host.Seats.Where(seat => !seat.IsBot).Select(seat => party.Server.Core.Rooms.Records.Read(seat.Id))];
        Assert.Equal([900, 1100], stats.Select(record => record.ELO).Order());
        Assert.All(stats, record => Assert.Equal((1, 1, 55), (record.GetGamesHistory().Count, record.FactionStats.SelectMany(row => row).Sum(part => part.Ranked.GamesAmount), record.Karma)));
    }
}
