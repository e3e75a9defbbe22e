/*
 * Keeps a number between two limits and shows it by moving the anchors of a handle and a fill. A
 * press or drag is turned by ValueAt into a number, which goes through Value to Set; there it is
 * rounded, limited, shown and reported. Changes of the limits take the same path, so they can
 * raise Changed as well.
 */
namespace Velmor.Engine;

/// <summary>A number between two limits, chosen by dragging.</summary>
public class Slider : Selectable, IDrag
{
    float value, min, max = 1;
    bool wholeNumbers;
    SceneObject? handle, fill;

    public UiEvent<float> Changed { get; } = new();

    public float Value { get => value; set => Set(value, notify: true); }

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Limit();
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Limit();
        }
    }

    public bool WholeNumbers
    {
        get => wholeNumbers;
        set
        {
            wholeNumbers = value;
            Limit();
        }
    }

    /// <summary>Runs from bottom to top instead of left to right.</summary>
    public bool IsVertical { get; set; }

    /// <summary>Moves along its parent.</summary>
    public SceneObject? Handle
    {
        get => handle;
        set
        {
            handle = value;
            ShowValue();
        }
    }

    /// <summary>Fills its parent up to the value.</summary>
    public SceneObject? Fill
    {
        get => fill;
        set
        {
            fill = value;
            ShowValue();
        }
    }

    public void SetWithoutNotify(float value) => Set(value, notify: false);

    void Limit()
    {
        // Set returns early if the value still fits, yet its share of the track may differ, hence
        // the second ShowValue: value 1 with Max going from 1 to 4 moves from the end to a
        // quarter.
        Set(value, notify: true);
        ShowValue();
    }

    void Set(float wanted, bool notify)
    {
        if (float.IsNaN(wanted)) return;
        if (wholeNumbers) wanted = MathF.Round(wanted);
        // Math.Clamp throws if the lower limit exceeds the upper one, which happens while both are
        // being set. Min 5 with Max still 1 holds the value at 5.
        wanted = Math.Clamp(wanted, min, Math.Max(min, max));
        if (wanted == value) return;
        value = wanted;
        ShowValue();
        if (notify) Changed.Raise(value);
    }

    protected virtual void ShowValue()
    {
        float share = max > min ? (value - min) / (max - min) : 0;
        if (handle != null)
        {
            RectTransform rect = handle.Rect;
            // Only the axis of movement is touched; the anchors across it keep their layout.
            rect.AnchorMin = IsVertical ? rect.AnchorMin with { Y = share } : rect.AnchorMin with { X = share };
            rect.AnchorMax = IsVertical ? rect.AnchorMax with { Y = share } : rect.AnchorMax with { X = share };
        }
        if (fill != null) fill.Rect.AnchorMax = IsVertical ? fill.Rect.AnchorMax with { Y = share } : fill.Rect.AnchorMax with { X = share };
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Button == 0) Follow(e);
    }

    public virtual void OnDrag(PointerEvent e) => Follow(e);

    void Follow(PointerEvent e)
    {
        // Asked at each movement, so a slider disabled during a drag stops following.
        if (IsUsable) Value = ValueAt(e.Position);
    }

    /// <param name="point">in pixels of the window</param>
    protected virtual float ValueAt(Vector2 point)
    {
        RectTransform track = handle?.Transform.Parent as RectTransform ?? Rect;
        Vector2 shares = track.ToShares(point);
        // Points beyond the track count as its ends. From 10 to 20, a quarter of the way gives
        // 12.5; with WholeNumbers, Set makes it 12, as halves round to even.
        return min + Math.Clamp(IsVertical ? shares.Y : shares.X, 0, 1) * (max - min);
    }
}
