namespace Velmor.UI;

/// <summary>What an entry of the log tells: in words, and by what it concerns on the board.</summary>
public sealed class LogReport
{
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

    public string Text =>
        string.Join('\n', ((string[])[Listed("GameScene/Paid", Paid), Listed("GameScene/Gained", Gained), .. Lines, .. Details]).Where(line => line != ""));

    string Listed(string term, List<string> signs)
    {
        string heading = $"<color={Faded}>{Texts.Get(term)}</color>   ";
        if (signs.Count > 0) return heading + string.Join("   ", signs);
        return TellsNothing && signs == Gained ? heading + Texts.Get("GameScene/Nothing") : "";
    }

    const string Faded = "#D9BD93";
}
