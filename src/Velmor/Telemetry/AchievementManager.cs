public static partial class AchievementManager
{
    const string PREFS_UNLOCKED = "UnlockedAchievements_";

    /// <summary>What this run of the program counts as unlocked; null until it is known.</summary>
    public static HashSet<Achievements>? mappedAwards;

    static AchievementManager() => App.Resetting += () => mappedAwards = null;

    /// <param name="checkAlsoInPlayerPerfs">what was once unlocked on this device counts too</param>
    public static bool IsAchievementUnlocked(Achievements achievementTag, bool checkAlsoInPlayerPerfs) =>
        checkAlsoInPlayerPerfs && Prefs.GetInt(PREFS_UNLOCKED + achievementTag, 0) == 1 || mappedAwards?.Contains(achievementTag) == true;

    public static void CheckMultiplayerAchievements() { }
    public static void UpdateAchievementTutorial() { }
    public static void UpdateAchievementEncounter() { }
    public static void UpdateAchievementsEndgame(List<PlayerEndGameStats> stats, Player? localPlayer) { }
    public static void UpdateAchievementFirstInFactory() { }
    public static void UpdateAchievementCombat(GameHex battlefield, Player winner, int winnerUsedPower, int defeatedUsedPower) { }
    public static void UpdateAchievementMine(Building structure, GameHex hex) { }
}
