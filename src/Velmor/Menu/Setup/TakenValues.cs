/// <summary>
/// Which factions, or which player mats, the seats of a set-up have taken, and the way from one free one to the next. The
/// value 7 is "random" and always free.
/// </summary>
/// <param name="isExpansion">values that can be chosen only while the expansion is in the game</param>
public sealed class TakenValues(int count, Predicate<int> isExpansion)
{
    public const int Random = MatAndFactionSelection.RandomMarker;

    /// <summary>One bit for each taken value.</summary>
    public int Mask { get; private set; }
    public bool ExpansionUnlocked { get; set; } = true;

    public bool IsFree(int value) => value == Random || (Mask & 1 << value) == 0;

    /// <summary>It belongs to the game that is being set up, whoever holds it.</summary>
    public bool IsSelectable(int value) => value == Random || value >= 0 && value < count && (ExpansionUnlocked || !isExpansion(value));

    public void Mark(int value, bool taken)
    {
        if (value == Random) return;
        Mask = taken ? Mask | 1 << value : Mask & ~(1 << value);
    }

    public void Clear() => Mask = 0;

    /// <summary>Gives the value up and takes the next one that no seat holds. "Random" lies between the last and the first.</summary>
    public int Step(int from, bool next)
    {
        Mark(from, false);
        int value = from;
        do value = (value + (next ? 1 : count)) % (count + 1);
        while (!IsSelectable(value) || !IsFree(value));
        Mark(value, true);
        return value;
    }

    /// <summary>All others are taken, so a random pick can only be this one.</summary>
    public bool IsLastFree(int value) =>
        IsFree(value) && Enumerable.Range(0, count).All(other => other == value || !IsSelectable(other) || !IsFree(other));

    /// <summary>A random value, which leaves the pool.</summary>
    public static int Draw(List<int> pool)
    {
        int at = Chance.Range(0, pool.Count), value = pool[at];
        pool.RemoveAt(at);
        return value;
    }
}
