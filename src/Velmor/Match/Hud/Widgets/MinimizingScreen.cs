/*
 * Moves a panel between a maximized and a minimized shape, by default the whole parent and its
 * lower right corner. Minimize and Maximize start tweens through Animate, while Reset sets the
 * maximized shape in one step. Both ways first turn the presets into points with PointsOf and
 * leave the panel alone when that gives null. An axis whose two anchors differ is stretched and
 * reads the margins; any other reads a position and a size.
 */
namespace Velmor.UI;

/// <summary>Lets a panel shrink out of the way and come back.</summary>
public sealed class MinimizingScreen : Component
{
    public enum AnchorPreset
    {
        /// <summary>
        /// These nine run row by row from the upper left, in the same order as PivotPreset. Ninth
        /// calculates their points from the number, so changing the order would move panels.
        /// </summary>
        TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight, BottomLeft, BottonCenter, BottomRight,
        BottomStretch, VertStretchLeft, VertStretchRight, VertStretchCenter, HorStretchTop, HorStretchMiddle, HorStretchBottom, StretchAll,
    }

    public enum PivotPreset { TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight, BottomLeft, BottomCenter, BottomRight }

    public delegate void MaximizeEnd();

    public PanelShape maximized = new(AnchorPreset.StretchAll, PivotPreset.MiddleCenter), minimized = new(AnchorPreset.BottomRight, PivotPreset.BottomRight);

    /// <summary>The panel has its full size again.</summary>
    public event MaximizeEnd? OnMaximizeEnd;

    public void Minimize() => Animate(minimized);
    /// <summary>
    /// The event hangs on the tween that Animate started last. All its tweens share one duration,
    /// so the end of that one stands for the whole movement. Without a usable shape there is no
    /// tween and no event.
    /// </summary>
    public void Maximize() => Animate(maximized)?.Done(() => OnMaximizeEnd?.Invoke());

    /// <summary>Full size at once, without the event.</summary>
    public void Reset()
    {
        if (PointsOf(maximized) is not var (min, max, pivot)) return;
        // Tweens still running would otherwise go on changing the values set below.
        Tweens.Kill(Rect);
        RectTransform rect = Rect;
        // Place and size further down are measured from these anchors and this pivot. For a
        // stretched axis with margins 10 and 30 and pivot 0.5, Along gives a size of -40 and a
        // place of 10 - 0.5 * 40 = -10.
        rect.AnchorMin = min;
        rect.AnchorMax = max;
        rect.Pivot = pivot;
        rect.LocalScale = maximized.Scale;
        (float left, float width) = Along(min.X != max.X, maximized.LeftMargin, maximized.RightMargin, maximized.PositionX, maximized.Width, pivot.X);
        (float bottom, float height) = Along(min.Y != max.Y, maximized.BottomMargin, maximized.TopMargin, maximized.PositionY, maximized.Height, pivot.Y);
        (rect.SizeDelta, rect.AnchoredPosition) = (new(width, height), new(left, bottom));
    }

    /// <summary>Place of the pivot and size delta on one axis.</summary>
    static (float Place, float Size) Along(bool stretches, float near, float far, float place, float size, float pivot) =>
        stretches ? (near - pivot * (near + far), -near - far) : (place, size);

    Tween? Animate(PanelShape to)
    {
        if (PointsOf(to) is not var (min, max, pivot)) return null;
        RectTransform rect = Rect;
        float time = to.Duration;
        rect.TweenAnchorMin(min, time);
        rect.TweenAnchorMax(max, time);
        rect.TweenPivot(pivot, time);
        rect.TweenScale(to.Scale, time);
        if (min.X != max.X)
        {
            rect.TweenOffsetMinX(to.LeftMargin, time);
            // The upper offset counts from the far anchor, so a margin that goes inwards is
            // negative: 30 becomes -30.
            rect.TweenOffsetMaxX(-to.RightMargin, time);
        }
        else
        {
            rect.TweenAnchoredX(to.PositionX, time);
            rect.TweenSizeDeltaX(to.Width, time);
        }
        if (min.Y != max.Y)
        {
            rect.TweenOffsetMinY(to.BottomMargin, time);
            return rect.TweenOffsetMaxY(-to.TopMargin, time);
        }
        rect.TweenAnchoredY(to.PositionY, time);
        return rect.TweenSizeDeltaY(to.Height, time);
    }

    /// <summary>A shape that cannot be had is logged, and the panel stays as it is.</summary>
    static (Vector2 Min, Vector2 Max, Vector2 Pivot)? PointsOf(PanelShape shape)
    {
        try
        {
            (Vector2 min, Vector2 max) = AnchorPresetToVectors(shape.Anchor);
            return (min, max, PivotPresetToVector(shape.Pivot));
        }
        catch (ArgumentOutOfRangeException error)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    /// <summary>
    /// Equal minimum and maximum on an axis mean a fixed size there; Reset and Animate compare them
    /// to choose between margins and size.
    /// </summary>
    public static (Vector2 Min, Vector2 Max) AnchorPresetToVectors(AnchorPreset preset) => preset switch
    {
        >= AnchorPreset.TopLeft and <= AnchorPreset.BottomRight => (Ninth((int)preset), Ninth((int)preset)),
        AnchorPreset.VertStretchLeft => (new(0, 0), new(0, 1)),
        AnchorPreset.VertStretchRight => (new(1, 0), new(1, 1)),
        AnchorPreset.VertStretchCenter => (new(0.5f, 0), new(0.5f, 1)),
        AnchorPreset.HorStretchTop => (new(0, 1), new(1, 1)),
        AnchorPreset.HorStretchMiddle => (new(0, 0.5f), new(1, 0.5f)),
        AnchorPreset.HorStretchBottom => (new(0, 0), new(1, 0)),
        AnchorPreset.StretchAll => (new(0, 0), new(1, 1)),
        _ => throw new ArgumentOutOfRangeException(nameof(preset), $"No defined anchors for this preset {preset}"),
    };

    /// <summary>
    /// Ninth would calculate a point for any number, so undefined values are stopped here.
    /// MiddleRight is 5: 5 % 3 / 2 gives x = 1, and 1 - 5 / 3 / 2 with whole division first gives y
    /// = 0.5.
    /// </summary>
    public static Vector2 PivotPresetToVector(PivotPreset preset) =>
        Enum.IsDefined(preset) ? Ninth((int)preset) : throw new ArgumentOutOfRangeException(nameof(preset), $"No defined pivot for this preset {preset}");

    /// <summary>Corners, middles of the edges and the centre, row by row from the upper left.</summary>
    static Vector2 Ninth(int number) => new(number % 3 / 2f, 1 - number / 3 / 2f);
}
