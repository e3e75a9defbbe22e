namespace Velmor.Engine;

/// <summary>What the pointer did. One object serves a whole press, so handlers keep no reference to it.</summary>
public sealed class PointerEvent
{
    /// <summary>In pixels from the bottom left.</summary>
    public Vector2 Position { get; set; }
    /// <summary>Way since the last event of this press.</summary>
    public Vector2 Delta { get; set; }
    public Vector2 PressPosition { get; set; }
    /// <summary>0 is the primary button.</summary>
    public int Button { get; set; }
    /// <summary>Notches of the wheel, forward positive.</summary>
    public float Wheel { get; set; }
    /// <summary>The object in front under the pointer.</summary>
    public SceneObject? Hit { get; set; }
    /// <summary>The object that took the press.</summary>
    public SceneObject? Pressed { get; set; }
    /// <summary>The object that takes the drag.</summary>
    public SceneObject? Dragged { get; set; }
    public bool IsDragging { get; set; }
    /// <summary>For exits: the pointer is over no part of the object any more. Moving between its parts raises no exit at all.</summary>
    public bool FullyLeft { get; set; } = true;
}

public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }
public interface IPointerDown { void OnPointerDown(PointerEvent e); }
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
public interface IPointerClick { void OnPointerClick(PointerEvent e); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IEndDrag { void OnEndDrag(PointerEvent e); }
public interface IScroll { void OnScroll(PointerEvent e); }

/// <summary>A press on a piece of the board, also when an interface element is in front: ask <see cref="Ui.PointerIsOver"/>.</summary>
public interface IBoardDown { void OnBoardDown(); }
/// <summary>A press and a release over the same piece.</summary>
public interface IBoardClick { void OnBoardClick(); }
