namespace Velmor.UI;

/// <summary>
/// Lets a person choose a hex, from the moment it is made until it is disposed: marks the hexes and lights them in the
/// darkness, keeps the pieces out of the way of the clicks and reports each click on one of them. Only one is open at a time; a new one ends the one before.
/// </summary>
public sealed class HexChoice : IDisposable
{
    /// <summary>Places to build and deploy on fade in and out and glow as long as they are offered.</summary>
    const float FadeIn = 1, FadeOut = 0.3f;

    readonly HexMarkers.MarkerType marker;
    readonly Action<GameHexPresenter> chosen;
    bool over, isAside;

    static HexChoice() => App.Resetting += () => Open = null;

    public HexChoice(GameController.SelectionMode mode, HexMarkers.MarkerType marker, ICollection<GameHexPresenter> hexes, Action<GameHexPresenter> chosen)
    {
        Open?.Dispose();
        Open = this;
        (this.marker, this.chosen, Hexes) = (marker, chosen, [.. hexes]);
        GameController.HexSelectionMode = mode;
        GameController.HexGetFocused += OnClicked;
        Board.SetCollidersEnabledOnUnits(false);
        BoardGate.Changed += MarkAnew;
        Mark(true, FadeIn);
    }

    public static HexChoice? Open { get; private set; }

    public ICollection<GameHexPresenter> Hexes { get; private set; }
    /// <summary>Where not all hexes get the same marker. Counts from the first <see cref="Offer"/> on.</summary>
    public Func<GameHexPresenter, HexMarkers.MarkerType>? MarkerOf { get; init; }

    static FlatWorld Board => GameController.Instance.gameBoardPresenter;

    /// <summary>From now on these can be chosen.</summary>
    public void Offer(ICollection<GameHexPresenter> hexes)
    {
        if (over) return;
        Mark(false);
        Hexes = [.. hexes];
        Mark(true);
    }

    /// <summary>Takes marks and light away while something else is shown on the board.</summary>
    public void SetAside(bool aside)
    {
        if (over) return;
        isAside = aside;
        Mark(!aside);
        if (aside) MapDarkness.Instance?.Release(this);
    }

    public void Dispose()
    {
        if (over) return;
        over = true;
        Open = null;
        GameController.HexGetFocused -= OnClicked;
        BoardGate.Changed -= MarkAnew;
        GameController.HexSelectionMode = GameController.SelectionMode.Normal;
        if (GameController.Instance != null)   // else the match was left
        {
            CameraControler.Instance?.HooverReset();
            Mark(false, FadeOut);
            MapDarkness.Instance?.Release(this);
            Board.SetCollidersEnabledOnUnits(true);
        }
        Hexes = [];
    }

    void OnClicked(GameHexPresenter hex)
    {
        if (Hexes.Contains(hex)) chosen(hex);
    }

    void MarkAnew()
    {
        if (!isAside) Mark(true);
    }

    void Mark(bool on, float fadeTime = 0)
    {
        if (marker != HexMarkers.MarkerType.DeployTrade) fadeTime = 0;
        foreach (GameHexPresenter hex in Hexes) hex.SetFocus(on && BoardGate.Lets(hex), MarkerOf?.Invoke(hex) ?? marker, fadeTime);
        if (on) MapDarkness.Instance?.Hold(this, [.. Hexes.Where(BoardGate.Lets)]);
    }
}
