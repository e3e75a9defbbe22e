/*
 * Checks the end of a match: what popularity makes stars, hexes and goods worth, what FindWinner
 * counts for a player, how ties are ordered and how a result is kept as a line of text. The tests
 * change a fresh match and calculate its points from there, so the expected numbers include what
 * the players start with.
 */
namespace Velmor.GameLogic.Tests.Rules;

public class ScoringTests
{
    [Theory]
    [InlineData(0, 3, 2, 1)]
    [InlineData(6, 3, 2, 1)]
    [InlineData(7, 4, 3, 2)]
    [InlineData(12, 4, 3, 2)]
    [InlineData(13, 5, 4, 3)]
    [InlineData(18, 5, 4, 3)]
    [InlineData(19, 0, 0, 0)]
    public void Popularity_decides_what_everything_is_worth(int popularity, int star, int territory, int pairOfResources)
    {
        // Resources count in whole pairs: 7 make three, and the odd one is lost. At popularity 7
        // that is 3 * 2 = 6. The rows test both ends of the ranges 0 to 6, 7 to 12 and 13 to 18;
        // 19 is off the track and earns nothing.
        Assert.Equal((star, territory, pairOfResources * 3),
            (PopularityTrack.StarBonus(1, popularity), PopularityTrack.TerritoryBonus(1, popularity), PopularityTrack.ResourceBonus(7, popularity)));
    }

    [Fact]
    public void The_factory_counts_three_times_and_the_capital_not_at_all()
    {
        var match = Matches.Local(Faction.Dezevez, Faction.Rovuzu);
        var player = match.Player(Faction.Dezevez);
        // The workers stand on two hexes, the character in the capital.
        player.AddMech(match.gameBoard.factory);
        player.GetCapital()!.resources[ResourceType.oil] = 9;
        match.Hex(1, 3).resources[ResourceType.wood] = 5;

        var stats = new FindWinner(match).CalculatePoints(player);
        // Two hexes with workers and three for the factory make 5 territories, at 2 points each
        // 10. The 5 wood give two pairs at 1 point; the 9 oil in the capital are left out.
        Assert.Equal((5, 10, 5, 2), (stats.territories, stats.territoryPoints, stats.resources, stats.resourcePoints));
        // The 12 are the 10 for territories and the 2 for resources.
        Assert.Equal(stats.structurePoints + player.Coins + 12, stats.totalPoints);
    }

    [Fact]
    public void Flags_count_twice_away_from_home()
    {
        var match = Matches.Local(Faction.Raruda, Faction.Rovuzu);
        var player = match.Player(Faction.Raruda);
        player.AddMech(match.Hex(1, 3));
        foreach (var (x, y) in new[] { (2, 1), (1, 3), (3, 3) })
            player.matFaction.FactionTokens!.GetFirstUnplacedToken()!.PlaceToken(match.Hex(x, y), true);
        // Three flags are down but the bonus is 1, so it is not simply the number of flags placed.
        Assert.Equal(1, new FindWinner(match).CalculateRarudaBonusPoints(player));
        Assert.Equal(4, new FindWinner(match).CalculatePoints(player).territories);
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(6, 3)]
    public void Where_an_encounter_was_Dezevez_earns_coins_in_a_large_match(int players, int coins)
    {
        var match = Matches.Local([.. Enum.GetValues<Faction>().Take(players)]);
        var player = match.Player(Faction.Dezevez);
        player.AddMech(match.Hex(1, 4));
        var stats = new FindWinner(match).CalculatePoints(player);
        // The coins for encounters are found as the remainder of the total once the other parts
        // are taken away.
        Assert.Equal(coins, stats.totalPoints - stats.structurePoints - stats.coinPoints - stats.resourcePoints - stats.starPoints - stats.territoryPoints);
    }

    [Fact]
    public void An_armed_trap_holds_a_hex_that_is_nobodys()
    {
        var match = Matches.Local(Faction.Dovida, Faction.Rovuzu);
        var player = match.Player(Faction.Dovida);
        var trap = (TrapToken)player.matFaction.FactionTokens!.GetFirstUnplacedToken()!;
        trap.PlaceToken(match.Hex(3, 3), true);
        trap.Armed = true;
        match.Hex(3, 3).resources[ResourceType.wood] = 2;
        // The trap on (3, 3) adds a territory although no unit stands there, and the bonus of 1 is
        // the trap's share.
        Assert.Equal((1, 3), (new FindWinner(match).CalculateDovidaBonusPoints(player), new FindWinner(match).CalculatePoints(player).territories));
        // The argument decides whether hexes held by a trap count: with true their 2 wood belong
        // to the player, with false they do not.
        Assert.Equal((2, 0), (player.Resources(true)[ResourceType.wood], player.Resources(false)[ResourceType.wood]));
        trap.Armed = false;
        Assert.DoesNotContain(match.Hex(3, 3), player.OwnedFields(true));
    }

    [Fact]
    public void Equal_scores_are_ordered_by_pieces_power_popularity_and_goods()
    {
        var match = Matches.Local(Faction.Dezevez, Faction.Rovuzu, Faction.Vuveve, Faction.Dudaror, Faction.Varuza);
        foreach (var player in match.players)
            (player.Coins, player.Power, player.Popularity) = (0, 0, 0);
        // Each is ahead in one thing only, and none of them brings points.
        match.players[1].matPlayer.workers[0].position!.resources[ResourceType.wood] = 1;
        match.players[2].Popularity = 1;
        match.players[3].Power = 1;
        // In the capital the mech adds a piece but no territory. In the same way one wood is less
        // than a pair, and popularity 1 stays in the lowest range.
        match.players[4].AddMech(match.players[4].GetCapital()!);

        var stats = match.CalculateStats();
        Assert.Single(stats.Select(entry => entry.totalPoints).Distinct());
        // The player with the extra mech comes first, then power, popularity and wood; the first
        // player, who has nothing extra, comes last. That is the order of the players reversed.
        Assert.Equal(Enumerable.Reverse(match.players), stats.Select(entry => entry.player));
    }

    [Fact]
    public void A_result_line_keeps_a_name_with_blanks()
    {
        // Nine numbers come first and the popularity last; what lies between them is the name,
        // blanks included.
        var stats = PlayerEndGameStats.Deserialize("3 4 12 6 9 2 33 980 995 Red Fox 7");
        Assert.Equal((3, 33, 980, 995, "Red Fox", 7, true),
            (stats.faction, stats.totalPoints, stats.oldRating, stats.rating, stats.name, stats.popularity, stats.ranked));

        var match = Matches.Local(Faction.Dezevez, Faction.Dudaror);
        match.Player(Faction.Dudaror).Name = "Red Fox";
        match.Player(Faction.Dudaror).Popularity = 7;
        // A line of nine numbers is completed from the match: name and popularity are those of the
        // player whose faction it gives. Writing it yields the long form. Three numbers are too
        // few and throw.
        var ownLine = PlayerEndGameStats.Deserialize("3 4 12 6 9 2 33 980 995", match);
        Assert.Equal("3 4 12 6 9 2 33 980 995 Red Fox 7", ownLine.Serialize());
        Assert.ThrowsAny<Exception>(() => PlayerEndGameStats.Deserialize("3 4 12"));
    }
}
