namespace Velmor.GameLogic;

/// <summary>How many coins a structure bonus card pays for a count of 1, 2, 3 and so on.</summary>
public class StructureBonus(params int[] bonuses)
{
    const char CoinsOne = '\u278A';
    const char CoinsNone = '\u24FF';

    public List<int> bonusList = [.. bonuses];

    /// <summary>Counts beyond the list pay its last entry.</summary>
    public int this[int count] => count < 1 ? 0 : bonusList[Math.Min(count, bonusList.Count) - 1];

    public int HighestBonus() => bonusList[^1];

    public int BonusListCount() => bonusList.Count;

    public int NumberOfTiers() => Tiers().Count();

    /// <summary>The tier that pays the value, from 1; 0 for nothing and the last one for a value that no tier pays.</summary>
    public int TierForValue(int value)
    {
        if (value == 0)
            return 0;
        var tier = 0;
        foreach (var bonus in Tiers())
        {
            tier++;
            if (bonus == value)
                break;
        }
        return tier;
    }

    /// <summary>The table as rich text, from the lowest tier in red to the highest in green.</summary>
    public override string ToString()
    {
        var parts = new List<string>();
        for (int first = 0, next; first < bonusList.Count; first = next)
        {
            var value = bonusList[first];
            for (next = first + 1; next < bonusList.Count && bonusList[next] == value;)
                next++;
            if (value == 0)
                continue;
            var counts = next == first + 1 ? $"{next}" : $"{first + 1} - {next}";
            var coins = value is >= 1 and <= 10 ? (char)(CoinsOne + value - 1) : CoinsNone;
            parts.Add($"{counts}: <color={ColourOf(parts.Count + 1)}>{coins}</color>");
        }
        return string.Join("    ", parts);
    }

    string ColourOf(int tier) => (tier, NumberOfTiers()) switch
    {
        (1, _) => "#F82424FF",
        (2, 4) => "#F66110FF",
        (2, 3) or (3, 4) => "#F6C010FF",
        var (last, tiers) when last == tiers => "#0BFF2BFF",
        _ => "\"white\"",
    };

    /// <summary>The entries that pay more than all before them.</summary>
    IEnumerable<int> Tiers()
    {
        var highest = 0;
        foreach (var bonus in bonusList)
        {
            if (bonus <= highest)
                continue;
            highest = bonus;
            yield return bonus;
        }
    }
}
