/*
 * Passes each pointer callback on to the event of the same kind, so that code can listen to an
 * object without writing a component for it. The class implements all the pointer interfaces, so
 * its type alone does not tell which events are wanted; Takes answers that from the handlers bound
 * at the moment of the call.
 */
namespace Velmor.Engine;

/// <summary>Takes events only where it has a handler for them.</summary>
interface IPicksEvents
{
    bool Takes(Type handler);
}

/// <summary>Pointer events for objects without a class of their own.</summary>
public sealed class PointerTrigger : Component, IPicksEvents,
    IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag, IScroll
{
    public UiEvent<PointerEvent> Enter { get; } = new();
    public UiEvent<PointerEvent> Exit { get; } = new();
    public UiEvent<PointerEvent> Down { get; } = new();
    public UiEvent<PointerEvent> Up { get; } = new();
    public UiEvent<PointerEvent> Click { get; } = new();
    public UiEvent<PointerEvent> BeginDrag { get; } = new();
    public UiEvent<PointerEvent> Drag { get; } = new();
    public UiEvent<PointerEvent> EndDrag { get; } = new();
    public UiEvent<PointerEvent> Scroll { get; } = new();

    void IPointerEnter.OnPointerEnter(PointerEvent e) => Enter.Raise(e);
    void IPointerExit.OnPointerExit(PointerEvent e) => Exit.Raise(e);
    void IPointerDown.OnPointerDown(PointerEvent e) => Down.Raise(e);
    void IPointerUp.OnPointerUp(PointerEvent e) => Up.Raise(e);
    void IPointerClick.OnPointerClick(PointerEvent e) => Click.Raise(e);
    void IBeginDrag.OnBeginDrag(PointerEvent e) => BeginDrag.Raise(e);
    void IDrag.OnDrag(PointerEvent e) => Drag.Raise(e);
    void IEndDrag.OnEndDrag(PointerEvent e) => EndDrag.Raise(e);
    void IScroll.OnScroll(PointerEvent e) => Scroll.Raise(e);

    /// <summary>
    /// The three drag interfaces share the last line: a handler for Drag alone makes IBeginDrag and
    /// IEndDrag taken too, which keeps a drag whole. Any type not named above also ends there, so a
    /// further interface needs a line of its own.
    /// </summary>
    bool IPicksEvents.Takes(Type handler) =>
        handler == typeof(IPointerEnter) ? Enter.HasHandlers :
        handler == typeof(IPointerExit) ? Exit.HasHandlers :
        handler == typeof(IPointerDown) ? Down.HasHandlers :
        handler == typeof(IPointerUp) ? Up.HasHandlers :
        handler == typeof(IPointerClick) ? Click.HasHandlers :
        handler == typeof(IScroll) ? Scroll.HasHandlers :
        BeginDrag.HasHandlers || Drag.HasHandlers || EndDrag.HasHandlers;
}
