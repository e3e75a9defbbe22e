namespace Velmor.Engine;

/// <summary>Shows a part of something larger. Rows may hand their drags and wheel turns on to it.</summary>
public class ScrollView : Component, IBeginDrag, IDrag, IEndDrag, IScroll
{
    const float UnitsPerNotch = 36, Slowing = 5, SlowestGlide = 8;

    Vector2 speed, lastOffset;
    bool dragging;

    public UiEvent<Vector2> Changed { get; } = new();
    public SceneObject Content { get; set; } = null!;
    /// <summary>The part that clips; by default the content's parent.</summary>
    public SceneObject Viewport { get => field.Alive() ?? Content.Parent ?? Object; set; } = null!;
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    public Scrollbar? VerticalBar
    {
        get;
        set
        {
            field = value;
            value?.Changed.Bind(height => Position = Position with { Y = height });
        }
    }

    /// <summary>From 0 to 1 on both axes; y 1 is the top.</summary>
    public Vector2 Position
    {
        get
        {
            Vector2 hidden = Hidden, below = Below;
            return new(hidden.X > 0 ? Math.Clamp(below.X / hidden.X, 0, 1) : 0, hidden.Y > 0 ? Math.Clamp(below.Y / hidden.Y, 0, 1) : 1);
        }
        set
        {
            Layout.RebuildNow(Content.Rect);
            Vector2 hidden = Vector2.Max(Hidden, Vector2.Zero), wanted = Vector2.Clamp(value, Vector2.Zero, Vector2.One) * hidden;
            Move(new Vector2(Horizontal ? Below.X - wanted.X : 0, Vertical ? Below.Y - wanted.Y : 0));
            speed = default;
        }
    }

    // By how much the content is larger than the view, and how much of that lies left of it and below it.
    Vector2 Hidden => Content.Rect.Size - Viewport.Rect.Size;
    Vector2 Below
    {
        get
        {
            RectTransform content = Content.Rect;
            Area view = Viewport.Rect.Area;
            Vector3 place = content.LocalPosition;
            Area own = content.Area;
            return new(view.X - (place.X + own.X), view.Y - (place.Y + own.Y));
        }
    }

    void Move(Vector2 way)
    {
        if (way != Vector2.Zero) Content.Rect.AnchoredPosition += way;
    }

    /// <summary>Moves the content and keeps it at the edges: a short one stays at the upper left.</summary>
    void MoveWithinLimits(Vector2 way)
    {
        Vector2 hidden = Hidden, below = Below, wanted = below - way;
        wanted.X = !Horizontal ? below.X : hidden.X <= 0 ? 0 : Math.Clamp(wanted.X, 0, hidden.X);
        wanted.Y = !Vertical ? below.Y : hidden.Y <= 0 ? hidden.Y : Math.Clamp(wanted.Y, 0, hidden.Y);
        Move(below - wanted);
    }

    public virtual void OnScroll(PointerEvent e)
    {
        float way = -e.Wheel * UnitsPerNotch;
        speed = default;
        MoveWithinLimits(Vertical ? new(0, way) : new(-way, 0));
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        dragging = true;
        speed = default;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        float scale = Math.Max(1e-3f, Viewport.Transform.WorldScale.X);
        Vector2 way = e.Delta / scale;
        MoveWithinLimits(way);
        if (Clock.UnscaledDeltaTime > 0) speed = Vector2.Lerp(speed, way / Clock.UnscaledDeltaTime, 0.5f);
    }

    public virtual void OnEndDrag(PointerEvent e) => dragging = false;

    // Early, so that whoever gives a handle a length of its own in OnLateFrame has the last word.
    protected internal override void OnFrame()
    {
        if (Content.Alive() != null && VerticalBar.Alive() is { } bar) Show(bar);
    }

    protected internal override void OnLateFrame()
    {
        if (Content.Alive() == null) return;
        float step = Clock.UnscaledDeltaTime;
        if (!dragging && speed != Vector2.Zero)
        {
            speed *= MathF.Exp(-Slowing * step);
            if (speed.Length() < SlowestGlide) speed = default;
        }
        MoveWithinLimits(dragging ? default : speed * step);
        Vector2 offset = Content.Rect.AnchoredPosition;
        if (offset == lastOffset) return;
        lastOffset = offset;
        Changed.Raise(Position);
    }

    protected internal override void OnDisabled() => (dragging, speed) = (false, default);

    void Show(Scrollbar bar)
    {
        float seen = Viewport.Rect.Height / Math.Max(Content.Rect.Height, 1);
        // Half a unit of rounding is no reason for a bar.
        bar.Object.SetActive(seen < 0.999f);
        bar.Size = Math.Clamp(seen, 0.05f, 1);
        bar.SetWithoutNotify(Position.Y);
    }
}
