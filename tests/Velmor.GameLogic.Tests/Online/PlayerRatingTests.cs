/*
 * Checks new ratings after a match against worked figures. Player turns a short text into a
 * PlayerRating: rating, matches played and place, parted by slashes. The calculator changes the
 * players it is given, and the tests read the result from them.
 */
using VelmorWebRole.ServerLogic;

namespace Velmor.GameLogic.Tests.Online;

public class PlayerRatingTests
{
    /// <summary>
    /// In the row of four, the second player loses 16 to one and wins 16 from two others: (984 +
    /// 1016 + 1016) / 3 is 1005.33, so 1005.
    /// </summary>
    [Theory]
    [InlineData("1000/9/1 1000/9/2", "1016 984")]
    [InlineData("1000/5/1 1000/6/2", "1100 988")]        // the newcomer takes long steps, the other one short ones
    [InlineData("1000/9/1 1000/9/1", "1000 1000")]
    [InlineData("1400/9/2 1000/9/1", "1371 1029")]
    [InlineData("1000/9/1 1000/9/2 1000/9/3 1000/9/4", "1016 1005 995 984")]
    [InlineData("1000/9/1", "1000")]
    public void Ratings_move_by_the_mean_of_all_pairs(string players, string expected)
    {
        // ToList matters: a lazy query would make new players with their old ratings when read
        // again.
        var ranking = players.Split(' ').Select(Player).ToList();

        PlayerRatingCalculator.CalculateRatingChange(ranking);

        Assert.Equal(expected, string.Join(' ', ranking.Select(player => player.Rating)));
    }

    [Theory]
    [InlineData(1499.5, 1500)]
    [InlineData(1498.5, 1498)]
    public void Halves_go_to_the_even_rating(double mean, int expected)
    {
        var player = Player("1400/9/1");
        // The mean is not added to the 1400, which remains as OldRating.
        player.IncreaseNewRating(mean);

        player.ApplyChange();

        Assert.Equal((expected, 1400), (player.Rating, player.OldRating));
    }

    static PlayerRating Player(string text)
    {
        var values = text.Split('/').Select(int.Parse).ToArray();
        var player = new PlayerRating(Guid.NewGuid(), values[2]);
        player.UpdateData(values[0], values[1]);
        return player;
    }
}
