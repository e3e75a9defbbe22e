namespace Velmor.UI;

/// <summary>Knows which stars have been shown, and so which are new.</summary>
sealed class StarMemory
{
    readonly Dictionary<Faction, int[]> shown = [];

    /// <summary>The goals of the stars since the last question, one for each star. Whoever is seen for the first time has no new ones.</summary>
    public List<StarType> TakeNew(Player player)
    {
        StarType[] goals = Enum.GetValues<StarType>();
        int[] now = [.. goals.Select(player.GetNumberOfStars)];
        int[] before = shown.GetValueOrDefault(player.matFaction.faction, now);
        shown[player.matFaction.faction] = now;
        return [.. goals.SelectMany(goal => Enumerable.Repeat(goal, Math.Max(0, now[(int)goal] - before[(int)goal])))];
    }
}
