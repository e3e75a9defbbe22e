/// <summary>What the people at this device achieved.</summary>
public static class LocalStats
{
    public static void UpdateLocalPlayerStats(Player player, int totalPoints, int place) { }
}
