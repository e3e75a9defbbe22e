using BoardHex = Velmor.BoardPresenter.GameHexPresenter;

namespace Cellwork;

/// <summary>What the pointer does on the board: clicks and the marker under it.</summary>
public partial class CameraControler
{
    const float Reach = 100;

    public List<Canvas> UI = [];
    /// <summary>The hex that carries the hover marker.</summary>
    public BoardHex? hooverHex;

    static MovePresenter? Moves => HumanInputHandler.Instance?.movePresenter as MovePresenter;

    /// <summary>True when no element of the interface is under the pointer. Beside the window the board would go on, unseen.</summary>
    public bool MouseHitTestUI() => Input.PointerIsInside && !Ui.PointerIsOver;

    void HandleClick()
    {
        if (PlatformManager.IsMobile && Input.Touches.Count > 1 || !Input.ButtonUp(0)) return;
        bool isClick = !drag && !tokenWasExplained && !Input.WasInterrupted
            && GameController.Instance?.gameBoardPresenter is { status: GameBoardPresenter.Status.Ready }
            && (PlatformManager.IsStandalone || allZoomTouchesReleased);
        drag = false;
        if (!isClick || !mouseLastDownOnMap || !mouseHitTestNoUI || GameController.HexSelectionMode == GameController.SelectionMode.Normal) return;
        if (PointedHex() is { } hex) GameController.SetFocusHex(hex);
    }

    /// <summary>The hex under the pointer; none when a piece is in front of it. On a phone the piece takes the click.</summary>
    public BoardHex? PointedHex()
    {
        Ray ray = lens.ScreenToRay(Input.Pointer);
        if (Colliders.Cast(ray, Reach, Layer.Units, out Hit piece))
        {
            if (PlatformManager.IsMobile && piece.Object.GetInParents<UnitPresenter>() is { } unit)
            {
                unit.OnBoardDown();
                unit.OnBoardClick();
            }
            return null;
        }
        return HexBehindPieces();
    }

    /// <param name="among">others do not hide them</param>
    internal UnitPresenter? PointedPiece(IReadOnlySet<UnitPresenter>? among = null)
    {
        Predicate<SceneObject>? counts = among == null ? null : solid => solid.GetInParents<UnitPresenter>() is { } piece && among.Contains(piece);
        return Colliders.Cast(lens.ScreenToRay(Input.Pointer), Reach, Layer.Units, out Hit hit, counts) ? hit.Object.GetInParents<UnitPresenter>() : null;
    }

    /// <summary>The hex under the pointer, whatever stands in front of it.</summary>
    public BoardHex? HexBehindPieces()
    {
        BoardHex? pointed = HexOfPileNumber(Input.Pointer)
            ?? (Colliders.Cast(lens.ScreenToRay(Input.Pointer), Reach, Layer.Hex2d, out Hit hex) ? HexNamed(hex.Object.Name) : null);
        return pointed != null && BoardGate.Lets(pointed) ? pointed : null;
    }

    /// <summary>The number of a pile may hang over the next hex. It is clicked all the same while goods are paid, or where a lesson asks for its hex.</summary>
    BoardHex? HexOfPileNumber(Vector2 pointer)
    {
        IEnumerable<BoardHex>? offered = GameController.HexSelectionMode == GameController.SelectionMode.PayResource
            ? HumanInputHandler.Instance?.GetSelectedPresenter()?.OfferedHexes
            : BoardGate.Hexes == null ? null : GameController.Instance.gameBoardPresenter.hexes.Values.Where(BoardGate.Lets);
        if (offered == null) return null;
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (BoardHex hex in offered)
        {
            foreach (BoardHex.HexResource pile in hex.resources)
            {
                if (!pile.resourceCountInfo.Object.ActiveInHierarchy) continue;
                pile.resourceCountInfo.Object.Parent!.Rect.GetWorldCorners(corners);
                Vector3 low = lens.WorldToScreen(corners[0]), high = lens.WorldToScreen(corners[2]);
                if (pointer.X > low.X && pointer.X < high.X && pointer.Y > low.Y && pointer.Y < high.Y) return hex;
            }
        }
        return null;
    }

    /// <summary>A hex's object is called "Hex" and its column and row.</summary>
    static BoardHex? HexNamed(string name) =>
        name.Length > 4 && char.IsAsciiDigit(name[3]) && char.IsAsciiDigit(name[4])
            ? GameController.Instance.GetGameHexPresenter(name[3] - '0', name[4] - '0')
            : null;

    public void HooverReset()
    {
        hooverHex?.SetFocus(false, HexMarkers.MarkerType.Hoover);
        hooverHex = null;
    }

    void UpdateHover()
    {
        switch (GameController.HexSelectionMode)
        {
            case GameController.SelectionMode.MoveAction:
                HoverForMove();
                break;
            case GameController.SelectionMode.Combat:
                HoverOver(HexChoice.Open?.Hexes);
                break;
            case GameController.SelectionMode.Deploy or GameController.SelectionMode.Build or GameController.SelectionMode.PayResource:
                HoverOver(HumanInputHandler.Instance?.GetSelectedPresenter()?.OfferedHexes);
                break;
        }
    }

    void HoverOver(ICollection<BoardHex>? offered)
    {
        BoardHex? hex = mouseHitTestNoUI ? PointedHex() : null;
        if (hex == hooverHex) return;
        HooverReset();
        if (hex != null && offered?.Contains(hex) == true) Mark(hex);
    }

    void HoverForMove()
    {
        if (Moves is not { } moves) return;
        if (!mouseHitTestNoUI)
        {
            HooverReset();
            moves.ShowPath(null);
            return;
        }
        if (moves.GetSelectedUnit() is Worker && GameController.GameManager.moveManager.DoesUnitCannotMoveBecauseOfTheLakeCaseClick()) return;
        GameController hub = GameController.Instance;
        if (hub.DragAndDrop && (!hub.hookController.IsUnitDragged() || hub.hookController.IsResourceDragged())) return;
        BoardHex? hex = PlatformManager.IsStandalone && PointedPiece() is { } piece ? moves.HexMeantBy(piece) : PointedHex();
        if (hex != null && !moves.IsMovePossible(hex.GetGameHexLogic())) hex = null;
        moves.ShowPath(hex?.GetGameHexLogic());
        if (hex == hooverHex) return;
        HooverReset();
        if (hex != null) Mark(hex);
    }

    void Mark(BoardHex hex)
    {
        hex.SetFocus(true, HexMarkers.MarkerType.Hoover);
        hooverHex = hex;
    }
}
