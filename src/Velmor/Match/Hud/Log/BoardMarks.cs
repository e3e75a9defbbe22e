namespace Velmor.UI;

/// <summary>
/// Shows hexes, pieces and a way on the board for as long as somebody points at what they belong to. Whatever a person is
/// being asked meanwhile steps aside and comes back.
/// </summary>
public sealed class BoardMarks(LineView path)
{
    const float Height = 0.6f, Darkness = 0.45f;
    static readonly Color light = Color.Hex("#FFF9E8");

    readonly List<GameHexPresenter> hexes = [];
    readonly List<(Outline Line, bool Enabled, Color Color, float Width)> outlines = [];
    BuildingPresenter? structure;
    bool setAside;

    static GameController Hub => GameController.Instance;

    public void ShowHexes(IEnumerable<GameHex> marked)
    {
        HideHexes();
        SetInputAside(true);
        hexes.AddRange(marked.Select(Hub.GetGameHexPresenter));
        // The pointer is on the interface now, so its own marks on the board are free.
        foreach (GameHexPresenter hex in hexes) hex.SetFocus(true, HexMarkers.MarkerType.FieldSelected);
        if (hexes.Count > 0) MapDarkness.Instance?.Hold(this, hexes, Darkness);
    }

    public void HideHexes()
    {
        foreach (GameHexPresenter hex in hexes) hex.SetFocus(false, HexMarkers.MarkerType.FieldSelected);
        hexes.Clear();
        MapDarkness.Instance?.Release(this);
        SetInputAside(false);
    }

    /// <summary>Pieces of an earlier copy of the match are found by owner, kind and number.</summary>
    public void Outline(IEnumerable<Unit> units)
    {
        HideOutlines();
        foreach (Unit unit in units)
        {
            Unit? present = GameController.GameManager.GetPlayerByFaction(unit.Owner.matFaction.faction)?.GetAllUnits()
                .Find(other => other.Id == unit.Id && other.UnitType == unit.UnitType);
            if (present != null && GameController.GetUnitPresenter(present)?.outline is { } line) Outline(line);
        }
    }

    public void OutlineStructure(GameHex place)
    {
        if (Hub.GetGameHexPresenter(place).building?.Get<BuildingPresenter>() is not { buildingLogical: not null } piece) return;
        structure = piece;
        piece.ActivateOutline(true);
    }

    void Outline(Outline line)
    {
        outlines.Add((line, line.Enabled, line.Color, line.Width));
        (line.Color, line.Width, line.Enabled) = (light, 1, true);
    }

    public void HideOutlines()
    {
        foreach ((Outline line, bool enabled, Color color, float width) in outlines)
            if (line.Alive() != null) (line.Color, line.Width, line.Enabled) = (color, width, enabled);
        outlines.Clear();
        if (structure.Alive() is { buildingLogical: not null } piece) piece.ActivateOutline(false);
        structure = null;
    }

    public void ShowPath(IReadOnlyList<GameHex> way)
    {
        path.Object.SetActive(way.Count > 1);
        if (way.Count > 1) path.Points = [.. way.Select(hex => HexCoordinates.HexToWorld3D(Hub.GetGameHexPresenter(hex).position) + new Vector3(0, Height, 0))];
    }

    public void HideAll()
    {
        HideOutlines();
        HideHexes();
        path.Object.SetActive(false);
    }

    void SetInputAside(bool aside)
    {
        if (setAside == aside) return;
        setAside = aside;
        MakeRoom(aside);
    }

    /// <summary>Takes off the board what a person is being asked, or puts it back.</summary>
    public static void MakeRoom(bool isNeeded)
    {
        if (GameController.Instance == null) return;   // the match was left
        HexChoice.Open?.SetAside(isNeeded);
        Hub.Combat.battlefieldLayer.IsAside = isNeeded;
        HumanInputHandler.Instance?.GetSelectedPresenter()?.EnableVisuals(!isNeeded);
    }
}
