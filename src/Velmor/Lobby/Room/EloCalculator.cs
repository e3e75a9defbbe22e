/*
 * Works out the range of a rating change by playing through two results with the game's
 * calculator: the own player first, then last. Each run builds new PlayerRating objects, so
 * neither touches the real statistics or the other run.
 */
using VelmorWebRole.ServerLogic;

namespace Velmor.Multiplayer;

/// <summary>How far a ranked game could move the own rating: the game's own rule, asked about a defeat and a victory.</summary>
public static class EloCalculator
{
    /// <summary>What the last one loses and the first one gains.</summary>
    public readonly record struct PossibleEloChange(int min, int max);

    public static PossibleEloChange CalculatePossibleEloChange(IReadOnlyList<PlayerInfo> players)
    {
        int rating = PlayerInfo.me.PlayerStats.ELO;
        // A rating of 1200 that would become 1188 or 1215 gives -12 and 15.
        return new(GetMinimalELO(players) - rating, GetMaximalELO(players) - rating);
    }

    public static int GetMaximalELO(IReadOnlyList<PlayerInfo> players)
    {
        PlayerRating me = RatingOf(PlayerInfo.me);
        // The order of the list is the result: who is added first gets place 1.
        List<PlayerRating> ranking = [me];
        AddAllPlayers(ranking, players);
        return After(ranking, me);
    }

    public static int GetMinimalELO(IReadOnlyList<PlayerInfo> players)
    {
        PlayerRating me = RatingOf(PlayerInfo.me);
        List<PlayerRating> ranking = [];
        AddAllPlayers(ranking, players);
        ranking.Add(me);
        return After(ranking, me);
    }

    /// <summary>
    /// The own player is left out by Id, because the callers add him themselves.
    /// </summary>
    public static void AddAllPlayers(List<PlayerRating> ratings, IReadOnlyList<PlayerInfo> players) =>
        ratings.AddRange(players.Where(static player => player.PlayerStats.Id != PlayerInfo.me.PlayerStats.Id).Select(RatingOf));

    static PlayerRating RatingOf(PlayerInfo player)
    {
        var rating = new PlayerRating(player.PlayerStats.Id);
        rating.UpdateData(player.PlayerStats.ELO, player.PlayerStats.RankedGames);
        return rating;
    }

    static int After(List<PlayerRating> ranking, PlayerRating me)
    {
        // Places count from 1 and must be set before the calculation. The new rating is then read
        // from me, which has to be the same object as in the list.
        for (int i = 0; i < ranking.Count; i++) ranking[i].SetPlace(i + 1);
        PlayerRatingCalculator.CalculateRatingChange(ranking);
        return me.Rating;
    }
}
