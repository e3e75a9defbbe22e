namespace Velmor.UI;

/// <summary>What an entry of the log tells: in words, and by what it concerns on the board.</summary>
public sealed class LogReport
{
    const int GainPerLine = 2;

    /// <summary>Signs with numbers.</summary>
    public readonly List<string> Paid = [], Gained = [];
    /// <summary>Whole lines: first what is told in other words, then what the gain unlocked or placed.</summary>
    public readonly List<string> Lines = [], Details = [];

    public readonly HashSet<GameHex> Hexes = [];
    public readonly List<Unit> Units = [];
    public readonly List<GameHex> Path = [];
    /// <summary>The hex whose structure is meant.</summary>
    public GameHex? Structure;

    /// <summary>The step brings something as a rule, so it is worth telling when it brought nothing.</summary>
    public bool TellsNothing;

    public string Text => string.Join('\n', [.. Listed("GameScene/Paid", Paid), .. Listed("GameScene/Gained", Gained), .. Lines, .. Details]);

    /// <summary>What the next line is about.</summary>
    public static string Heading(string term) => Texts.Get(term) + ":";

    IEnumerable<string> Listed(string term, List<string> signs)
    {
        if (signs.Count > 0) return [Heading(term), .. signs.Chunk(GainPerLine).Select(line => string.Join(' ', line))];
        return TellsNothing && signs == Gained ? [Heading(term), Texts.Get("GameScene/Nothing")] : [];
    }
}
