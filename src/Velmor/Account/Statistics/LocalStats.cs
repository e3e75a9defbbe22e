using System.Globalization;
using System.Text.Json;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;

/// <summary>What the people at this device achieved.</summary>
public static class LocalStats
{
    const string PREFS_LOCAL_STATS = "LocalStats", Unreadable = "LocalStatsUnreadable";
    const string LastMatch = "LocalStatsLastMatch", BeforeLastMatch = "LocalStatsBeforeLastMatch", EndTakenBack = "LocalStatsEndTakenBack";
    public const string PREFS_LAST_GAME_WON = "LastGameWon";
    const int LongestHistory = 21;

    /// <summary>A record that cannot be read is kept aside, and the one before the last match takes its place, or a new one.</summary>
    public static PlayerStats GetLocalPlayerStats()
    {
        if (Read(PREFS_LOCAL_STATS) is { } stats) return stats;
        if (Prefs.GetText(PREFS_LOCAL_STATS) is { Length: > 0 } unreadable) Prefs.SetText(Unreadable, unreadable);
        string? name = PlatformManager.IsStandalone ? PentrixLogic.Instance.GetPlayerName() : null;
        stats = Read(BeforeLastMatch) ?? new() { Name = name, ELOList = [0], GamesList = [0] };
        SetLocalPlayerStats(stats);
        return stats;
    }

    static PlayerStats? Read(string key)
    {
        if (Prefs.GetText(key) is not { Length: > 0 } stored) return null;
        try
        {
            return PlayerStats.FromJson(stored);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            Log.Warning($"The statistics of this device cannot be read: {error.Message}");
            return null;
        }
    }

    public static void SetLocalPlayerStats(PlayerStats stats)
    {
        Prefs.SetText(PREFS_LOCAL_STATS, PlayerStats.ToJson(stats));
        Prefs.Save();
    }

    public static void SaveLastGameWon(bool won) => Prefs.SetInt(PREFS_LAST_GAME_WON, won ? 1 : 0);

    /// <summary>The match counted last goes on, and its next end counts instead.</summary>
    public static void TakeEndBack() => Prefs.SetInt(EndTakenBack, 1);

    /// <summary>
    /// Adds the results of a match. One that is loaded from an older save and ends again keeps its first result, unless its end was taken
    /// back or another match has been counted since.
    /// </summary>
    /// <param name="results">the winner first</param>
    /// <returns>whether they count</returns>
    public static bool AddMatch(GameManager match, List<PlayerEndGameStats> results)
    {
        int people = results.Count(static result => result.player is { IsHuman: true });
        if (people == 0) return false;
        PlayerStats stats = GetLocalPlayerStats();
        string start = match.GameStartTime.ToOADate().ToString(CultureInfo.InvariantCulture);   // its saves have the same
        if (Prefs.GetText(LastMatch) == start && Read(BeforeLastMatch) is { } before && before.RankedGames + people == stats.RankedGames)
        {
            if (Prefs.GetInt(EndTakenBack) == 0) return false;
            stats = before;
        }
        else Prefs.SetText(BeforeLastMatch, Prefs.GetText(PREFS_LOCAL_STATS));
        Prefs.SetText(LastMatch, start);
        Prefs.SetInt(EndTakenBack, 0);
        for (int i = 0; i < results.Count; i++)
            if (results[i].player is { IsHuman: true } person) Add(stats, person, results[i].totalPoints, i + 1);
        SetLocalPlayerStats(stats);
        return true;
    }

    /// <summary>Adds the result of one person.</summary>
    /// <param name="place">1 for the winner</param>
    public static void UpdateLocalPlayerStats(Player player, int totalPoints, int place)
    {
        PlayerStats stats = GetLocalPlayerStats();
        Add(stats, player, totalPoints, place);
        SetLocalPlayerStats(stats);
    }

    /// <summary>Games at this device count among the ranked ones.</summary>
    static void Add(PlayerStats stats, Player player, int totalPoints, int place)
    {
        stats.RankedGames++;
        stats.RankedTopScore = Math.Max(stats.RankedTopScore, totalPoints);
        stats.RankedFirstPlaceStreak = place == 1 ? stats.RankedFirstPlaceStreak + 1 : 0;
        if (stats.ELOList.Count >= LongestHistory)
        {
            stats.ELOList.RemoveAt(0);
            stats.GamesList.RemoveAt(0);
        }
        stats.ELOList.Add(stats.ELO);
        stats.GamesList.Add(stats.RankedGames);
        (int faction, int mat) = ((int)player.matFaction.faction, (int)player.matPlayer.matType);
        if (faction < PlayerStats.Kinds && mat < PlayerStats.Kinds)
            stats.FactionStats[faction][mat].Ranked.Add(player, totalPoints, place, player.gameManager.GetPlayers().Count);
    }
}
