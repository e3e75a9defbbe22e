namespace Velmor.Engine;

/// <summary>Shows which part of a longer thing is seen, and moves it.</summary>
public class Scrollbar : Selectable, IBeginDrag, IDrag
{
    float value, size = 0.2f, grip;
    SceneObject? handle;

    public UiEvent<float> Changed { get; } = new();

    /// <summary>From 0 to 1: left to right, or bottom to top.</summary>
    public float Value { get => value; set => Set(value, notify: true); }

    /// <summary>Length of the handle, in shares of the bar.</summary>
    public float Size
    {
        get => size;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == size) return;
            size = value;
            ShowValue();
        }
    }

    public bool IsVertical { get; set; } = true;

    public SceneObject? Handle
    {
        get => handle;
        set
        {
            handle = value;
            ShowValue();
        }
    }

    public void SetWithoutNotify(float value) => Set(value, notify: false);

    void Set(float wanted, bool notify)
    {
        if (float.IsNaN(wanted)) return;
        wanted = Math.Clamp(wanted, 0, 1);
        if (wanted == value) return;
        value = wanted;
        ShowValue();
        if (notify) Changed.Raise(value);
    }

    void ShowValue()
    {
        if (handle == null) return;
        RectTransform rect = handle.Rect;
        float from = value * (1 - size), to = from + size;
        rect.AnchorMin = IsVertical ? new(0, from) : new(from, 0);
        rect.AnchorMax = IsVertical ? new(1, to) : new(to, 1);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Button != 0 || !IsUsable) return;
        float at = ShareAt(e.Position), from = value * (1 - size);
        // A press beside the handle brings its middle to the pointer; on the handle it is held where it was gripped.
        grip = at >= from && at <= from + size ? at - from : size / 2;
        Follow(at);
    }

    public virtual void OnBeginDrag(PointerEvent e) { }

    public virtual void OnDrag(PointerEvent e)
    {
        if (IsUsable) Follow(ShareAt(e.Position));
    }

    void Follow(float at)
    {
        if (size < 1) Value = (at - grip) / (1 - size);
    }

    float ShareAt(Vector2 position)
    {
        RectTransform track = handle?.Transform.Parent as RectTransform ?? Rect;
        Vector2 shares = track.ToShares(position);
        return IsVertical ? shares.Y : shares.X;
    }
}
