namespace Velmor.Engine;

/// <summary>
/// The rectangle of an interface object. Origin bottom left, y up. Size and place are worked out from the parent when they are read.
/// </summary>
public sealed class RectTransform : Transform
{
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), anchoredPosition, sizeDelta = new(100);
    float depth;

    internal RectTransform() { }

    /// <summary>Size when the layout last looked, and when <see cref="Component.OnRectChanged"/> last told of it.</summary>
    internal Vector2 LaidOutSize, ReportedSize;
    /// <summary>Which children the layout last saw.</summary>
    internal int ChildrenStamp;
    internal int RebuildStamp;

    /// <summary>Lower left anchor, in shares of the parent. Setting anchors or pivot keeps position and size delta.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    /// <summary>Upper right anchor, in shares of the parent.</summary>
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }
    /// <summary>The point that is placed and about which the rectangle turns, in shares of its own size.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }
    /// <summary>The pivot, measured from its point between the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }
    /// <summary>By how much the rectangle is larger than the space between its anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    /// <summary>The lower left corner, measured from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - pivot * sizeDelta;
        set
        {
            Vector2 change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>The upper right corner, measured from its anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + (Vector2.One - pivot) * sizeDelta;
        set
        {
            Vector2 change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    public Vector2 Size => (anchorMax - anchorMin) * ParentSize + sizeDelta;
    public float Width => (anchorMax.X - anchorMin.X) * ParentSize.X + sizeDelta.X;
    public float Height => (anchorMax.Y - anchorMin.Y) * ParentSize.Y + sizeDelta.Y;

    /// <summary>The rectangle as its own graphics and children see it: measured from the pivot.</summary>
    public Area Area
    {
        get
        {
            Vector2 size = Size;
            return new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>The pivot point, measured from the parent's pivot point.</summary>
    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchoredPosition, depth);
        set
        {
            if (value == LocalPosition) return;
            anchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
            depth = value.Z;
            Moved();
        }
    }

    RectTransform? ParentRect => Parent as RectTransform;
    Vector2 ParentSize => ParentRect?.Size ?? default;

    Vector2 AnchorPoint => ParentRect is { } parent
        ? (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot) * parent.Size
        : default;

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Moved();
    }

    /// <summary>Lower left first, clockwise. In a screen canvas these are pixels.</summary>
    public Vector3[] GetWorldCorners()
    {
        var corners = new Vector3[4];
        GetWorldCorners(corners);
        return corners;
    }

    public void GetWorldCorners(Span<Vector3> corners)
    {
        Matrix4x4 toWorld = LocalToWorld;
        Area area = Area;
        corners[0] = Vector3.Transform(new Vector3(area.X, area.Y, 0), toWorld);
        corners[1] = Vector3.Transform(new Vector3(area.X, area.Top, 0), toWorld);
        corners[2] = Vector3.Transform(new Vector3(area.Right, area.Top, 0), toWorld);
        corners[3] = Vector3.Transform(new Vector3(area.Right, area.Y, 0), toWorld);
    }

    /// <summary>Turns a pointer position into a point of this rectangle, measured from its pivot like the children's places.</summary>
    public Vector2 ToLocal(Vector2 screenPoint)
    {
        Vector3 local;
        if (Canvas.Of(this) is { Mode: CanvasMode.World } && Camera.Main is { } camera)
        {
            Ray ray = camera.ScreenToRay(screenPoint);
            Vector3 from = InverseTransformPoint(ray.Origin), to = InverseTransformPoint(ray.Origin + ray.Direction);
            float way = to.Z - from.Z;
            local = way == 0 ? from : from + (to - from) * (-from.Z / way);
        }
        else local = InverseTransformPoint(new Vector3(screenPoint, 0));
        return new(local.X, local.Y);
    }

    /// <summary>Where a pointer position lies, in shares of the width and height.</summary>
    internal Vector2 ToShares(Vector2 screenPoint)
    {
        Area area = Area;
        return (ToLocal(screenPoint) - new Vector2(area.X, area.Y)) / Vector2.Max(area.Size, new(1e-3f));
    }
}
