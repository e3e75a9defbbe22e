namespace VelmorWebRole.ServerLogic;

/// <summary>Elo for any number of players: each pair counts as a game of two, and the mean of these results holds.</summary>
public static class PlayerRatingCalculator
{
    /// <summary>Gives every player of a finished game the new rating.</summary>
    public static void CalculateRatingChange(IReadOnlyList<PlayerRating> endGameRanking)
    {
        for (var i = 0; i < endGameRanking.Count; i++)
        {
            for (var j = i + 1; j < endGameRanking.Count; j++)
                CalculateNewRating(endGameRanking[i], endGameRanking[j]);
            // All pairs of this player are summed by now, so nobody reads the changed rating.
            endGameRanking[i].ApplyChange();
        }
    }

    public static void CalculateNewRating(PlayerRating player1, PlayerRating player2)
    {
        var (rating1, rating2) = (player1.Rating, player2.Rating);
        player1.IncreaseNewRating(rating1 + GetMaximumEloChange(player1, player2) * (ScoreRanked(player1, player2) - ExpectedScore(rating1, rating2)));
        player2.IncreaseNewRating(rating2 + GetMaximumEloChange(player2, player1) * (ScoreRanked(player2, player1) - ExpectedScore(rating2, rating1)));
    }

    public static int GetMaximumEloChange(PlayerRating player, PlayerRating enemy)
        => player.IsProvisional ? 200 : enemy.IsProvisional ? 24 : 32;

    public static double ScoreRanked(PlayerRating player, PlayerRating enemy)
        => player.Place < enemy.Place ? 1 : player.Place > enemy.Place ? 0 : 0.5;

    static double ExpectedScore(int rating, int enemyRating) => 1 / (1 + Math.Pow(10, (enemyRating - rating) / 400.0));
}
