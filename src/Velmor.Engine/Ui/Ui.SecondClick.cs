namespace Velmor.Engine;

/// <summary>
/// Whoever clicks twice means what lay there at the first click. If something else has opened there meanwhile, it is still unread,
/// and the second click does nothing.
/// </summary>
public static partial class Ui
{
    /// <summary>Two clicks at one place belong together when no more time lies between them.</summary>
    public const double DoubleClick = 0.5;
    /// <summary>On a slow machine the second one comes a few frames later.</summary>
    const int FewestFrames = 3;
    /// <summary>How far a finger strays, in shares of the window's height.</summary>
    const float SamePlace = 0.05f;

    /// <summary>What took the last click, or lay there; none for the board.</summary>
    static SceneObject? clicked;
    /// <summary>What was written on it: a button may offer the next thing without leaving the screen.</summary>
    static string? clickedTerm;
    static Vector2 clickedAt;
    static double clickedTime;
    static long clickedFrame;

    static void RememberClick()
    {
        clicked = Clickable(hits);
        (clickedTerm, clickedAt, clickedTime, clickedFrame) = (TermOn(clicked), Input.Pointer, Clock.RealTime, Clock.FrameCount);
    }

    /// <summary>For what only kept a click off: the next one is a first one again.</summary>
    public static void ForgetClick() => (clicked, clickedAt) = (null, Input.Outside);

    /// <summary>Something has opened there since the last click: a press so soon would be its second one, and do nothing.</summary>
    public static bool IsUnread(Vector2 point)
    {
        bool isSecond = Clock.RealTime - clickedTime < DoubleClick || Clock.FrameCount - clickedFrame <= FewestFrames;
        if (!isSecond || Vector2.Distance(point, clickedAt) > SamePlace * Display.Height) return false;
        SceneObject? present = Clickable(HitsAt(clickedAt));
        return present != clicked || TermOn(present) != clickedTerm || present != null && HasReturned(present);
    }

    static SceneObject? Clickable(List<Graphic> hits) => hits.Count == 0 ? null : Taker<IPointerClick>(hits[^1].Object) ?? hits[^1].Object;

    static string? TermOn(SceneObject? target) => target?.GetInChildren<Label>()?.Term;

    /// <summary>Hidden and shown since the click, as a window is that asks the next question.</summary>
    static bool HasReturned(SceneObject target) => target.ComponentList.Exists(static part => part is IPointerClick && part.RunsFromFrame >= clickedFrame);
}
