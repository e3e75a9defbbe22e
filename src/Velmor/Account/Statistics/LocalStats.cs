using System.Text.Json;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;

/// <summary>What the people at this device achieved.</summary>
public static class LocalStats
{
    const string PREFS_LOCAL_STATS = "LocalStats";
    public const string PREFS_LAST_GAME_WON = "LastGameWon";
    const int LongestHistory = 21;

    /// <summary>A record that cannot be read is begun anew.</summary>
    public static PlayerStats GetLocalPlayerStats()
    {
        if (Prefs.GetText(PREFS_LOCAL_STATS) is { Length: > 0 } stored)
            try
            {
                return PlayerStats.FromJson(stored);
            }
            catch (Exception error) when (error is JsonException or InvalidOperationException)
            {
                Log.Warning($"The statistics of this device cannot be read: {error.Message}");
            }
        string? name = PlatformManager.IsStandalone ? PentrixLogic.Instance.GetPlayerName() : null;
        PlayerStats fresh = new() { Name = name, ELOList = [0], GamesList = [0] };
        SetLocalPlayerStats(fresh);
        return fresh;
    }

    public static void SetLocalPlayerStats(PlayerStats stats)
    {
        Prefs.SetText(PREFS_LOCAL_STATS, PlayerStats.ToJson(stats));
        Prefs.Save();
    }

    public static void SaveLastGameWon(bool won) => Prefs.SetInt(PREFS_LAST_GAME_WON, won ? 1 : 0);

    /// <summary>Adds the result of one person. Games at this device count among the ranked ones.</summary>
    /// <param name="place">1 for the winner</param>
    public static void UpdateLocalPlayerStats(Player player, int totalPoints, int place)
    {
        PlayerStats stats = GetLocalPlayerStats();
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
        SetLocalPlayerStats(stats);
    }
}
