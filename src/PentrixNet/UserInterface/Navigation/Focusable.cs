using PentrixNet.Foundation;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>Lets keyboard and controller reach the control beside it.</summary>
public sealed class Focusable : Component
{
    const string ModuleName = "Focusable";

    FocusableLayer? registeredWith;
    Routine? bounce;

    // Set where the object is built.
    /// <summary>Takes the focus when nothing has it.</summary>
    public bool firstFocusable;
    /// <summary>Where Tab leads. Without it the nearest control below is taken.</summary>
    public Focusable? next;
    /// <summary>Shown while the control was reached without the pointer.</summary>
    public SceneObject? mark;

    public Focusable? previous { get; private set; }
    public Selectable? Selectable { get; private set; }
    public InputField? InputField => Selectable as InputField;
    public bool IsInputField => InputField != null;
    public bool CanHaveFocus => IsActive && Selectable is { IsUsable: true };

    /// <summary>The nearest one above the control's own object.</summary>
    public FocusableLayer? FocusableLayer => Object.Parent?.GetInParents<FocusableLayer>() ?? Manager?.RootFocusableLayer;

    static UINavigationManager? Manager => CoreApplication.HasInstance ? CoreApplication.Instance!.UINavigationManager : null;

    protected override void OnCreated() => Selectable = Object.Get<Selectable>();

    protected override void OnFirstRun()
    {
        if (Selectable == null) QuorLogger.Error(ModuleName, "Missing Selectable component");
        if (next != null) next.previous = this;
    }

    protected override void OnEnabled()
    {
        registeredWith = FocusableLayer;
        registeredWith?.RegisterFocusable(this);
    }

    protected override void OnDisabled()
    {
        mark?.SetActive(false);
        if (!CoreApplication.IsQuitting) registeredWith?.UnRegisterFocusable(this);
    }

    /// <summary>In shares of the screen from its lower left corner.</summary>
    public Vector2 ViewportPosition
    {
        get
        {
            Canvas? surface = Object.IsUi ? Canvas.Of(Transform) : null;
            if (surface is { Mode: CanvasMode.Screen })
            {
                Vector3[] corners = Rect.GetWorldCorners();
                Vector3 centre = (corners[0] + corners[2]) / 2;
                return new Vector2(centre.X, centre.Y) / Vector2.Max(Display.Size, Vector2.One);
            }
            if (Camera.Main is not { } camera) return default;
            Vector3 seen = camera.WorldToScreen(Transform.Position);
            return new Vector2(seen.X, seen.Y) / Vector2.Max(Display.Size, Vector2.One);
        }
    }

    /// <summary>In a list the control may lie outside the part that is seen.</summary>
    public void ComeIntoView()
    {
        if (!Object.IsUi || Object.GetInParents<ScrollView>() is not { } list) return;
        RectTransform view = list.Viewport.Rect;
        Vector3[] corners = Rect.GetWorldCorners();
        Vector3 low = view.InverseTransformPoint(corners[0]), high = view.InverseTransformPoint(corners[2]);
        Area seen = view.Area;
        list.Content.Rect.AnchoredPosition += new Vector2(
            list.Horizontal ? WayInto(low.X, high.X, seen.X, seen.Right) : 0, list.Vertical ? WayInto(low.Y, high.Y, seen.Y, seen.Top) : 0);

        static float WayInto(float from, float to, float start, float end) => to > end ? end - to : from < start ? MathF.Min(start - from, end - to) : 0;
    }

    /// <summary>Tells that the focus cannot go on from here.</summary>
    public void Bounce()
    {
        bounce?.Stop();
        bounce = StartRoutine(Shrink());
    }

    IEnumerator Shrink()
    {
        const float size = 1.1f, duration = 0.3f;
        for (float elapsed = 0; elapsed <= duration; elapsed += Clock.UnscaledDeltaTime)
        {
            Transform.LocalScale = new Vector3(size + (1 - size) * elapsed / duration);
            yield return null;
        }
        Transform.LocalScale = Vector3.One;
    }
}
