using Velmor.GameLogic;
using Velmor.Multiplayer.Data;
using VelmorWebRole.ServerLogic;

namespace Velmor.Server;

/// <summary>A person at the end of a match.</summary>
/// <param name="TimeLeft">Seconds on his clock.</param>
/// <param name="Stayed">From the beginning until he was last at the board.</param>
/// <param name="HasLeft">A bot has played on for him, and he did not come back.</param>
public sealed record FinishedSeat(Guid Player, string Name, int Faction, int TimeLeft, TimeSpan Stayed, bool HasLeft);

/// <summary>What a finished match changes for its players: ratings, statistics, history, conduct.</summary>
public sealed class MatchResults(ServerCore server, PlayerRecords records)
{
    const int LongestHistory = 100, LongestRatingList = 21;
    const int KarmaForStaying = 5, KarmaForLeaving = -20, LowestKarma = -20, HighestKarma = 100;

    /// <summary>Stores all of it, and enters the ratings before and after the match into the results for their message.</summary>
    /// <param name="results">Of all players, the winner first.</param>
    /// <param name="clock">What each person's clock began with, in seconds.</param>
    public void Store(string matchId, GameManager match, IReadOnlyList<PlayerEndGameStats> results, IReadOnlyList<FinishedSeat> people, int clock)
    {
        var stats = people.ToDictionary(person => person.Player, person => records.Read(person.Player));
        var ratings = match.IsRanked ? Rate(results, people, stats) : [];
        foreach (var person in people)
        {
            var result = ResultOf(person, results);
            result.oldRating = stats[person.Player].ELO;
            result.rating = ratings.GetValueOrDefault(person.Player, result.oldRating);
        }
        List<string> lines = [.. results.Select(result => result.Serialize())];
        foreach (var person in people)
        {
            var record = stats[person.Player];
            var result = ResultOf(person, results);
            var usedTime = Math.Max(0, clock - person.TimeLeft);
            record.Name = person.Name;
            if (match.IsRanked)
                AddRankedGame(record, result, person.HasLeft);
            AddToTotals(record, match, result, person.HasLeft, match.IsAsynchronous ? TimeSpan.FromSeconds(usedTime) : person.Stayed);
            record.Karma = Math.Clamp(record.Karma + KarmaFor(person.HasLeft), LowestKarma, HighestKarma);
            var entry = new GameHistoryEntry
            {
                GameId = matchId,
                Place = result.place,
                Points = result.totalPoints,
                Leaver = person.HasLeft,
                PlayersStats = lines,
                Faction = result.faction,
                PlayerMat = (int)result.player!.matPlayer.matType,
                Asynchronous = match.IsAsynchronous,
                Ranked = match.IsRanked,
                DVF = match.Drovenfall,
                UsedTime = usedTime,
                PlayerClock = clock,
                StructureBonus = match.StructureBonus?.CardId ?? 0,
            };
            record.SetGamesHistory([.. record.GetGamesHistory().TakeLast(LongestHistory - 1), entry]);
            // Of a deleted account nothing is kept.
            if (server.Accounts.Book.Find(person.Player) != null)
                records.Write(record);
            server.Rooms.TellStanding(person.Player);
        }
    }

    public static int KarmaFor(bool hasLeft) => hasLeft ? KarmaForLeaving : KarmaForStaying;

    static PlayerEndGameStats ResultOf(FinishedSeat person, IReadOnlyList<PlayerEndGameStats> results) =>
        results.First(result => result.faction == person.Faction);

    /// <summary>Only people have ratings. Whoever left has lost against all who stayed.</summary>
    static Dictionary<Guid, int> Rate(IReadOnlyList<PlayerEndGameStats> results, IReadOnlyList<FinishedSeat> people, Dictionary<Guid, PlayerStats> stats)
    {
        List<PlayerRating> ratings = [.. people.Select(person =>
        {
            var rating = new PlayerRating(person.Player, person.HasLeft ? results.Count + 1 : ResultOf(person, results).place);
            rating.UpdateData(stats[person.Player].ELO, stats[person.Player].RankedGames);
            return rating;
        })];
        PlayerRatingCalculator.CalculateRatingChange(ratings);
        return ratings.ToDictionary(rating => rating.Id, rating => rating.Rating);
    }

    static void AddRankedGame(PlayerStats record, PlayerEndGameStats result, bool hasLeft)
    {
        record.ELO = result.rating;
        record.RankedGames++;
        record.ELOList = [.. record.ELOList.TakeLast(LongestRatingList - 1), record.ELO];
        record.GamesList = [.. record.GamesList.TakeLast(LongestRatingList - 1), record.RankedGames];
        record.RankedFirstPlaceStreak = !hasLeft && result.place == 1 ? record.RankedFirstPlaceStreak + 1 : 0;
        if (!hasLeft)
            record.RankedTopScore = Math.Max(record.RankedTopScore, result.totalPoints);
    }

    static void AddToTotals(PlayerStats record, GameManager match, PlayerEndGameStats result, bool hasLeft, TimeSpan playTime)
    {
        var player = result.player!;
        var parts = record.FactionStats[(int)player.matFaction.faction][(int)player.matPlayer.matType];
        var totals = match.IsRanked ? parts.Ranked : parts.Normal;
        if (hasLeft)
            totals.AddLeft();
        else
            totals.Add(player, result.totalPoints, result.place, match.PlayerCount);
        totals.Add(playTime);
    }
}
