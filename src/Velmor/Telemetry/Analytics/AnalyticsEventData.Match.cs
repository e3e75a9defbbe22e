using Velmor.GameLogic.Services;

namespace Velmor.Analytics;

/// <summary>The present match: its id, which its saves hold too, and what was counted in it.</summary>
public static partial class AnalyticsEventData
{
    public static MatchLaunchMethods matchLaunchMethod;

    /// <summary>How often a step was taken back in this match.</summary>
    public static int undoCounter;

    static string matchSessionID = "";
    /// <summary>The results when the match was left, the winner first.</summary>
    static List<PlayerEndGameStats> endgameStats = [];

    /// <summary>A save is only being tried out: the present match keeps its id.</summary>
    public static bool saveTestLoading { get; set; }

    static GameManager? Match => GameServices.CurrentGame?.GameManager;

    static void ForgetMatch() => (matchLaunchMethod, undoCounter, matchSessionID, endgameStats, saveTestLoading) = (default, 0, "", [], false);

    public static void IncreaseUndoCounter() => undoCounter++;

    public static string MatchSessionID()
    {
        if (matchSessionID == "") CreateMatchSessionID();
        return matchSessionID;
    }

    public static void UpdateMatchSessionID(string? id)
    {
        if (!saveTestLoading) matchSessionID = id ?? "";
    }

    /// <summary>All players of an online match report the same one.</summary>
    static void CreateMatchSessionID()
    {
        if (Match is not { IsMultiplayer: true }) UpdateMatchSessionID(NewMatchID());
        else if (PlayerInfo.me.PlayerStats.Id != Guid.Empty) UpdateMatchSessionID(PlayerInfo.me.RoomId);
    }

    public static void UpdateEndgameStats() => endgameStats = Match?.CalculateStats() ?? [];

    /// <summary>The player at this device: online the own one, else the first person.</summary>
    public static PlayerEndGameStats? GetStats() => endgameStats.Find(IsOwn);
    public static PlayerEndGameStats? GetStats(Player player) => endgameStats.Find(stats => stats.player == player);

    /// <summary>1 for the winner, 0 when the player at this device has no result.</summary>
    public static int PlayerRank() => endgameStats.FindIndex(IsOwn) + 1;

    static bool IsOwn(PlayerEndGameStats stats) =>
        stats.player is { } player && player == (Match is { IsMultiplayer: true } online ? online.PlayerOwner : Match?.players.Find(other => other.IsHuman));

    /// <summary>Nothing of this match may count for the next one.</summary>
    public static void CloseMatch()
    {
        SessionGameplayTimeEnd();
        (undoCounter, endgameStats) = (0, []);
        UpdateMatchSessionID("");
    }
}
