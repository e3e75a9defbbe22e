namespace Velmor.UI;

/// <summary>Marks the hexes in reach of a unit, one ring after the other: those that are a move farther appear a moment later.</summary>
public sealed class MoveRings : Component
{
    const float FadeOut = 0.3f;

    /// <summary>Seconds.</summary>
    public float rangeMarkersAnimationOffset = 0.2f, fadeInHexTime = 0.3f;

    readonly List<(GameHexPresenter Hex, HexMarkers.MarkerType Marker)> marked = [];
    readonly List<FleeCost> costs = [];
    Routine? rings;
    Unit? unit;
    bool isPreview, isAside;

    /// <summary>Every hex in reach with the one from which it is entered; the unit's own has none.</summary>
    public OrderedDictionary<GameHex, GameHex?> PossibleMoves { get; private set; } = [];

    static GameManager Match => GameController.GameManager;

    /// <param name="preview">only shows the range</param>
    /// <param name="forced">all rings at once, without a fade</param>
    public void Show(Unit unit, bool preview, bool forced)
    {
        Hide(forced: true);
        if (!unit.IsOnMap()) return;
        (this.unit, isPreview, isAside) = (unit, preview, false);
        PossibleMoves = Match.gameBoard.MoveRange(unit, unit.MovesLeft, out OrderedDictionary<GameHex, int> distances);
        if (forced)
            foreach ((GameHex hex, _) in distances) Mark(hex, 0);
        else rings = StartRoutine(ShowOneAfterTheOther(distances));
    }

    /// <summary>Makes room on the board for other marks.</summary>
    public void SetAside(bool aside)
    {
        isAside = aside;
        foreach (FleeCost cost in costs) cost.Object.SetActive(!aside && cost.AttachedHex != null);
        MarkAnew();
    }

    void MarkAnew()
    {
        foreach ((GameHexPresenter hex, HexMarkers.MarkerType marker) in marked) hex.SetFocus(!isAside && BoardGate.Lets(hex), marker, 0, unit is Character);
    }

    protected override void OnEnabled() => BoardGate.Changed += MarkAnew;
    protected override void OnDisabled() => BoardGate.Changed -= MarkAnew;

    public void Hide(bool forced)
    {
        rings?.Stop();
        rings = null;
        foreach ((GameHexPresenter hex, HexMarkers.MarkerType marker) in marked) hex.SetFocus(false, marker, forced ? 0 : FadeOut, unit is Character);
        marked.Clear();
        foreach (FleeCost cost in costs) cost.Clear();
        unit = null;
        PossibleMoves = [];
    }

    public void HidePreviewOf(Unit unit, bool forced)
    {
        if (isPreview && this.unit == unit) Hide(forced);
    }

    IEnumerator ShowOneAfterTheOther(OrderedDictionary<GameHex, int> distances)
    {
        int shown = 1;
        foreach ((GameHex hex, int distance) in distances)   // in the order of their distance
        {
            for (; shown < distance; shown++) yield return Wait.Seconds(rangeMarkersAnimationOffset);
            Mark(hex, fadeInHexTime * Math.Max(1, Clock.TimeScale));
        }
        rings = null;
    }

    void Mark(GameHex hex, float fade)
    {
        if (unit == null || hex == unit.position) return;
        HexMarkers.MarkerType plain = isPreview ? HexMarkers.MarkerType.DistanceRange : HexMarkers.MarkerType.Move;
        HexMarkers.MarkerType marker = IsPlain(hex, unit) ? plain : HexMarkers.MarkerType.MoveToEnemy;
        GameHexPresenter view = GameController.Instance.GetGameHexPresenter(hex);
        if (BoardGate.Lets(view)) view.SetFocus(true, marker, fade, unit is Character);
        marked.Add((view, marker));
        if (!isPreview && FleeCost.Of(hex, unit) is > 0 and int cost) FreeSign().Show(view, cost);
    }

    FleeCost FreeSign()
    {
        if (costs.Find(sign => sign.AttachedHex == null) is { } free) return free;
        costs.Add(FleeCost.Template.Make());
        return costs[^1];
    }

    /// <summary>Nothing happens to the unit there: no battle, no encounter, no trap.</summary>
    static bool IsPlain(GameHex hex, Unit unit) =>
        !hex.Conflict(unit)
        && !(unit is Character && hex is { hasEncounter: true, encounterUsed: false })
        && !(hex.Token is TrapToken { Armed: true } trap && trap.Owner != unit.Owner);
}
