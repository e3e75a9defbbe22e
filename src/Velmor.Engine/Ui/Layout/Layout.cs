namespace Velmor.Engine;

/// <summary>Sizes that something asks for on one axis; negative values are no opinion.</summary>
public readonly record struct LayoutSize(float Minimum, float Preferred, float Flexible = -1)
{
    public static readonly LayoutSize None = new(-1, -1);
}

/// <summary>Tells the group above which sizes it wants.</summary>
public interface ILayoutInput
{
    void CalculateLayoutInputHorizontal();
    void CalculateLayoutInputVertical();
    LayoutSize Wanted(int axis);
    /// <summary>On one object the highest priority with an opinion wins.</summary>
    int LayoutPriority => 0;
}

/// <summary>Sets sizes and places: of children, or of its own rectangle.</summary>
public interface ILayoutControl
{
    void SetLayoutHorizontal();
    void SetLayoutVertical();
    /// <summary>Such controls come first: the others place children in the size that results.</summary>
    bool ControlsItself => false;
}

/// <summary>Brings marked branches in order once per frame, or at once.</summary>
public static class Layout
{
    // Sizes that follow from others settle after two rounds; the limit stops groups that disagree for ever.
    const int Rounds = 5;

    static readonly HashSet<RectTransform> marked = [];
    static readonly List<(int Depth, RectTransform Rect)> work = [];
    static readonly List<RectTransform> resized = [];
    static int stamp;

    static Layout() => App.Resetting += marked.Clear;

    /// <summary>The rectangle or what it wants has changed: its branch is laid out before the next drawing.</summary>
    public static void Mark(RectTransform rect) => marked.Add(rect);

    /// <summary>Sets a value on which the rectangle's layout depends.</summary>
    internal static void Set<T>(RectTransform rect, ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Mark(rect);
    }

    /// <summary>Lays out the branch at once; sizes may be read afterwards.</summary>
    public static void RebuildNow(RectTransform rect)
    {
        int now = ++stamp;
        marked.Remove(rect);
        Rebuild(rect, now);
        RebuildBelow(rect, now);
    }

    static void RebuildBelow(RectTransform rect, int now)
    {
        foreach (Transform child in rect.ChildList)
        {
            if (child is not RectTransform inner || !child.Object.ActiveSelf) continue;
            if (inner.RebuildStamp != now && HasControl(inner)) Rebuild(inner, now);
            RebuildBelow(inner, now);
        }
    }

    /// <summary>Step 9 of the frame.</summary>
    internal static void NextFrame()
    {
        foreach (Canvas canvas in Canvas.Shown) canvas.FitToWindow();
        for (int round = 0; round < Rounds; round++)
        {
            foreach (Canvas canvas in Canvas.Shown)
                if (canvas.Root == canvas) FindChanges(canvas.Rect, canvas.Rect.Size);
            if (marked.Count == 0) break;
            RebuildMarked();
        }
        TellSizes();
    }

    static void RebuildMarked()
    {
        int now = ++stamp;
        foreach (RectTransform rect in marked)
        {
            if (rect.IsDestroyed || !rect.Object.ActiveInHierarchy) continue;
            RectTransform root = RootOf(rect);
            work.Add((Depth(root), root));
        }
        marked.Clear();
        work.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach ((_, RectTransform root) in work)
            if (root.RebuildStamp != now) Rebuild(root, now);
        work.Clear();
    }

    /// <summary>The outermost group that this rectangle's wishes reach.</summary>
    static RectTransform RootOf(RectTransform rect)
    {
        RectTransform root = rect;
        while (root.Parent is RectTransform outer && Has<LayoutGroup>(outer)) root = outer;
        return root;
    }

    static int Depth(Transform at)
    {
        int depth = 0;
        while (at.Parent is { } parent) (at, depth) = (parent, depth + 1);
        return depth;
    }

    static void Rebuild(RectTransform rect, int now)
    {
        try
        {
            Calculate(rect, 0);
            Control(rect, 0, now);
            Calculate(rect, 1);
            Control(rect, 1, now);
        }
        catch (Exception e) { Log.Exception(e); }
    }

    static void Calculate(RectTransform rect, int axis)
    {
        if (!HasControl(rect) && !Has<ILayoutInput>(rect)) return;
        foreach (Transform child in rect.ChildList)
            if (child is RectTransform inner && child.Object.ActiveSelf) Calculate(inner, axis);
        foreach (Component component in rect.Object.ComponentList)
        {
            if (component is not ILayoutInput input || !component.Enabled) continue;
            if (axis == 0) input.CalculateLayoutInputHorizontal();
            else input.CalculateLayoutInputVertical();
        }
    }

    static void Control(RectTransform rect, int axis, int now)
    {
        if (!HasControl(rect)) return;
        rect.RebuildStamp = now;
        Control(rect, axis, itself: true);
        Control(rect, axis, itself: false);
        rect.LaidOutSize = rect.Size;
        foreach (Transform child in rect.ChildList)
            if (child is RectTransform inner && child.Object.ActiveSelf) Control(inner, axis, now);
    }

    static void Control(RectTransform rect, int axis, bool itself)
    {
        List<Component> components = rect.Object.ComponentList;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutControl control || !components[i].Enabled || control.ControlsItself != itself) continue;
            if (axis == 0) control.SetLayoutHorizontal();
            else control.SetLayoutVertical();
        }
    }

    // Asked of every rectangle in every frame, and quicker than the general form below.
    static bool HasControl(RectTransform rect)
    {
        foreach (Component component in rect.Object.ComponentList)
            if (component is ILayoutControl && component.Enabled && !component.IsDestroyed) return true;
        return false;
    }

    static bool Has<T>(RectTransform rect)
    {
        foreach (Component component in rect.Object.ComponentList)
            if (component is T && component.Enabled && !component.IsDestroyed) return true;
        return false;
    }

    /// <summary>Marks groups whose own size, whose children or whose children's sizes are other than at the last layout.</summary>
    static void FindChanges(RectTransform rect, Vector2 size)
    {
        if (size != rect.ReportedSize) resized.Add(rect);
        bool control = HasControl(rect), group = control && Has<LayoutGroup>(rect);
        if (control && size != rect.LaidOutSize) marked.Add(rect);
        rect.LaidOutSize = size;
        int children = 0;
        foreach (Transform child in rect.ChildList)
        {
            if (child is not RectTransform inner || !child.Object.ActiveSelf) continue;
            Vector2 innerSize = (inner.AnchorMax - inner.AnchorMin) * size + inner.SizeDelta;
            if (group)
            {
                children = children * 31 + child.Object.Id;
                if (innerSize != inner.LaidOutSize) marked.Add(rect);
            }
            FindChanges(inner, innerSize);
        }
        if (group && children != rect.ChildrenStamp)
        {
            rect.ChildrenStamp = children;
            marked.Add(rect);
        }
    }

    static void TellSizes()
    {
        // Handlers may resize others: those are told in the next frame.
        for (int i = 0; i < resized.Count; i++)
        {
            RectTransform rect = resized[i];
            Vector2 size = rect.Size;
            if (rect.IsDestroyed || size == rect.ReportedSize) continue;
            rect.ReportedSize = size;
            List<Component> components = rect.Object.ComponentList;
            for (int c = 0; c < components.Count; c++)
            {
                if (components[c].IsActive) Guarded.Call(static c => c.OnRectChanged(), components[c]);
            }
        }
        resized.Clear();
    }

    /// <summary>What all components of an object together want on one axis; 0 without any.</summary>
    internal static LayoutSize WantedBy(RectTransform rect, int axis)
    {
        float minimum = 0, preferred = 0, flexible = 0;
        int minimumFrom = int.MinValue, preferredFrom = int.MinValue, flexibleFrom = int.MinValue;
        foreach (Component component in rect.Object.ComponentList)
        {
            if (component is not ILayoutInput input || !component.Enabled || component.IsDestroyed) continue;
            LayoutSize wanted = input.Wanted(axis);
            Take(wanted.Minimum, input.LayoutPriority, ref minimum, ref minimumFrom);
            Take(wanted.Preferred, input.LayoutPriority, ref preferred, ref preferredFrom);
            Take(wanted.Flexible, input.LayoutPriority, ref flexible, ref flexibleFrom);
        }
        return new(minimum, Math.Max(minimum, preferred), flexible);
    }

    static void Take(float value, int priority, ref float best, ref int from)
    {
        if (value < 0 || priority < from) return;
        best = priority > from ? value : Math.Max(best, value);
        from = priority;
    }
}
