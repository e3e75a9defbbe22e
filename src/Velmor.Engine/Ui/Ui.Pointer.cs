/*
 * Turns the pointer, buttons and wheel of each frame into calls on the components under the
 * pointer. NextFrame collects the graphics hit, takes the front one, updates hovering, then leads
 * each button through Begin, Go and End, and last serves the wheel and the board. Taker climbs
 * from the hit object to the nearest one that handles an event, and Send calls the handlers on
 * that object alone. What a button pressed, may click or drags is kept in its Press between
 * frames, until End or ForgetPointer clears it.
 */
namespace Velmor.Engine;

/// <summary>From the state of the devices to the handlers of the components.</summary>
public static partial class Ui
{
    const float DragStart = 10;
    const int PressableButtons = 3;

    /// <summary>
    /// Runs from back to front. RememberClick reads it too, so it must hold this frame's hits until
    /// the buttons are done.
    /// </summary>
    static readonly List<Graphic> hits = [];
    static List<SceneObject> under = [], before = [];
    static readonly Press[] presses = [new(0), new(1), new(2)];
    static readonly PointerEvent hover = new() { Button = -1 };

    /// <summary>One mouse button from its press to its release.</summary>
    sealed class Press(int button)
    {
        /// <summary>
        /// The same event object serves each press of this button, so a handler that keeps it will
        /// see its values change.
        /// </summary>
        public readonly PointerEvent Event = new() { Button = button };
        public SceneObject? ClickTarget, DragTarget;
        public bool IsDown, IsIgnored;
    }

    /// <summary>Step 3 of the frame.</summary>
    internal static void NextFrame()
    {
        AwaitedField = null;
        hits.Clear();
        foreach (Canvas canvas in InDrawingOrder()) Collect(canvas, Input.Pointer, hits);
        // Taken before Enabled and Filter are applied, so elements they rule out still count as
        // being under the pointer.
        PointerIsOver = hits.Exists(static graphic => Canvas.Of(graphic.Transform) is { CoversBoard: true });
        SceneObject? hit = Enabled && hits.Count > 0 ? hits[^1].Object : null;
        if (hit != null && Filter?.Invoke(hit) == false) hit = null;
        bool isTooSoon = Input.ButtonDown(0) && IsUnread(Input.Pointer);
        PointerIsOver |= isTooSoon;

        // Kept in a local because the keys may end the writing or change the selection;
        // KeysWereWritten stays true even then.
        var field = Selected as InputField;
        KeysWereWritten = field is { IsFocused: true };
        if (KeysWereWritten) Guarded.Call(field!.TakeKeys);
        Hover(hit);
        for (int button = 0; button < PressableButtons; button++)
        {
            if (Input.ButtonDown(button) && Enabled) Begin(presses[button], hit, canClick: button != 0 || !isTooSoon);
            if (presses[button].IsDown) Go(presses[button], hit);
            // Go has run just before, so the last movement is reported ahead of the release.
            // Switching the interface off ends a held press as well; without a hit there is no
            // click, but release and end of drag are still told.
            if (Input.ButtonUp(button) || presses[button].IsDown && !Enabled) End(presses[button], Enabled && !Input.WasInterrupted ? hit : null);
        }
        if (Input.Wheel != 0 && hit != null)
        {
            (hover.Wheel, hover.Position, hover.Hit) = (Input.Wheel, Input.Pointer, hit);
            Send<IScroll>(Taker<IScroll>(hit), hover, static (handler, e) => handler.OnScroll(e));
        }
        if (!isTooSoon) SendBoardEvents();
    }

    static void Hover(SceneObject? hit)
    {
        (before, under) = (under, before);
        // Holds the hit object and all its parents. Moving from a button's label to its icon
        // leaves the button in both lists, so it hears neither exit nor enter.
        under.Clear();
        for (SceneObject? at = hit; at != null; at = at.Parent) under.Add(at);
        (hover.Position, hover.Hit) = (Input.Pointer, hit);
        // Who still has the pointer over one of its parts has not been left.
        foreach (SceneObject left in before)
            if (!under.Contains(left)) Send<IPointerExit>(left, hover, static (handler, e) => handler.OnPointerExit(e));
        // Walks a copy, so that a handler may cause the list to change meanwhile.
        foreach (SceneObject entered in under.ToArray())
            if (!before.Contains(entered)) Send<IPointerEnter>(entered, hover, static (handler, e) => handler.OnPointerEnter(e));
    }

    static void Begin(Press press, SceneObject? hit, bool canClick)
    {
        PointerEvent e = press.Event;
        e.Position = e.PressPosition = Input.Pointer;
        e.Delta = default;
        e.Hit = hit;
        e.IsDragging = false;
        e.Dragged = null;
        (press.IsDown, press.IsIgnored) = (true, !canClick);
        // A press beside all controls, or on one that is off, ends typing as well.
        Selected = hit?.GetInParents<Selectable>() is { IsUsable: true } control ? control : null;
        e.Pressed = canClick ? Taker<IPointerDown>(hit) : null;
        press.ClickTarget = canClick && e.Button == 0 ? Taker<IPointerClick>(hit) : null;
        // Does not depend on canClick: a press that came too soon to click can still drag.
        press.DragTarget = e.Button == 0 ? Taker<IDrag>(hit) : null;
        Send<IPointerDown>(e.Pressed, e, static (handler, e) => handler.OnPointerDown(e));
    }

    static void Go(Press press, SceneObject? hit)
    {
        PointerEvent e = press.Event;
        (e.Delta, e.Position, e.Hit) = (Input.Pointer - e.Position, Input.Pointer, hit);
        if (!e.IsDragging)
        {
            // Measured from the press point, not from the last frame: steps of 4 and 7 in one
            // direction make 11 and start the drag.
            if (press.DragTarget.Alive() == null || Vector2.Distance(e.Position, e.PressPosition) < DragStart) return;
            (e.IsDragging, e.Dragged) = (true, press.DragTarget);
            // The first step covers the whole way since the press, so what is dragged does not lag
            // behind by the starting distance.
            e.Delta = e.Position - e.PressPosition;
            // If the pressed object takes the drag itself, it keeps its press and can still get a
            // click on release.
            if (press.DragTarget != e.Pressed) EndPress(press);
            Send<IBeginDrag>(e.Dragged, e, static (handler, e) => handler.OnBeginDrag(e));
        }
        if (e.Delta != Vector2.Zero) Send<IDrag>(e.Dragged, e, static (handler, e) => handler.OnDrag(e));
    }

    /// <summary>Somebody else took the drag: the pressed one hears of its release, but of no click.</summary>
    static void EndPress(Press press)
    {
        Send<IPointerUp>(press.Event.Pressed, press.Event, static (handler, e) => handler.OnPointerUp(e));
        press.Event.Pressed = press.ClickTarget = null;
    }

    static void End(Press press, SceneObject? hit)
    {
        // A button pressed while the interface was off has no press to end.
        if (!press.IsDown) return;
        press.IsDown = false;
        PointerEvent e = press.Event;
        // Comes before the handlers, which may change the label or open something else; IsUnread
        // later compares with what was there at the click. An ignored press does not renew the
        // time.
        if (e.Button == 0 && !e.IsDragging && !press.IsIgnored) RememberClick();
        e.Hit = hit;
        // Fetched before OnPointerUp, whose handlers may clear the press.
        SceneObject? target = press.ClickTarget.Alive();
        Send<IPointerUp>(e.Pressed, e, static (handler, e) => handler.OnPointerUp(e));
        // A click needs the release to lead to the same taker as the press; which child was hit
        // does not matter.
        if (target != null && target == Taker<IPointerClick>(hit)) Send<IPointerClick>(target, e, static (handler, e) => handler.OnPointerClick(e));
        if (e.IsDragging) Send<IEndDrag>(e.Dragged, e, static (handler, e) => handler.OnEndDrag(e));
        // Cleared only now, so the handlers above can still tell that this was a drag and of what.
        e.IsDragging = false;
        e.Dragged = null;
        e.Pressed = null;
        press.ClickTarget = null;
        press.DragTarget = null;
    }

    /// <summary>The nearest object at or above the hit one that handles this.</summary>
    static SceneObject? Taker<T>(SceneObject? hit) where T : class
    {
        for (SceneObject? at = hit.Alive(); at != null; at = at.Parent)
            foreach (Component component in at.ComponentList)
                if (Takes<T>(component)) return at;
        return null;
    }

    /// <summary>
    /// A component that implements the interface can still decline it through IPicksEvents; the
    /// search then goes on to the parents.
    /// </summary>
    static bool Takes<T>(Component component) where T : class =>
        component is T && component.IsActive && (component is not IPicksEvents picky || picky.Takes(typeof(T)));

    static void Send<T>(SceneObject? target, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (target.Alive() == null) return;
        List<Component> components = target!.ComponentList;
        // Handlers may add or remove components, so the count is read anew each time. A failing
        // handler is logged and the rest still run.
        for (int i = 0; i < components.Count; i++)
        {
            if (!Takes<T>(components[i])) continue;
            try { call((T)(object)components[i], e); }
            catch (Exception failure) { Log.Exception(failure); }
        }
    }

    /// <summary>
    /// Drops hover, presses and the remembered click without telling any handler.
    /// </summary>
    static void ForgetPointer()
    {
        hits.Clear();
        under.Clear();
        before.Clear();
        boardPressed = null;
        ForgetClick();
        foreach (Press press in presses)
        {
            (press.IsDown, press.ClickTarget, press.DragTarget) = (false, null, null);
            press.Event.Pressed = null;
            press.Event.Dragged = null;
            press.Event.Hit = null;
            press.Event.IsDragging = false;
        }
    }
}
