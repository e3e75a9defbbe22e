namespace Velmor.Server.Tests.Matches;

public class HostedMatchTests
{
    [Theory]
    [InlineData(2, 1, 1)]
    [InlineData(3, 0, 2)]
    [InlineData(1, 3, 3)]
    public void Everybody_sees_the_same_match(int people, int bots, int seed)
    {
        using var party = new MatchParty(people, bots, seed);
        party.PlayTo(round: 15);
        Assert.All(party.Devices, device => Assert.Empty(device.Differences));
        Assert.All(party.Devices, device => Assert.Equal(0, device.MatchesSent));
    }
}
