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

    [Theory]
    [InlineData(2, 1, 71)]
    [InlineData(5, 0, 72)]
    [InlineData(4, 3, 73)]
    public void It_comes_whoever_leaves_in_the_last_turns(int people, int bots, int seed)
    {
        using var party = new MatchParty(people, bots, seed);
        foreach (var player in party.Match.players)
            foreach (var star in Enum.GetValues<StarType>().Take(5))
                player.stars[star] = 1;
        party.Equip();
        party.PlayTo(round: 40, () =>
        {
            var device = party.Pick(party.Devices);
            if (!party.Maybe(15))
                return;
            if (!device.IsOut)
                device.Leave();
            else if (party.MayReturn(device))
                device.Return();
        });
        Assert.True(party.Host.IsOver);
        party.AssertAgreement();
    }
}
