public static class AchievementManager
{
    public static void UpdateAchievementFirstInFactory() { }
    public static void UpdateAchievementMine(Building structure, GameHex hex) { }
}
