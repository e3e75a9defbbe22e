namespace Velmor.Engine;

/// <summary>On the window, or lying in the scene.</summary>
public enum CanvasMode { Screen, World }

/// <summary>Which side of the window decides how many pixels a unit has.</summary>
public enum CanvasScaling
{
    /// <summary>The whole reference area is always visible.</summary>
    Expand,
    /// <summary>The window never shows more than the reference area.</summary>
    Shrink,
    /// <summary>The reference height fills the window.</summary>
    Height,
}

/// <summary>What lies in front of what.</summary>
public static class CanvasOrder
{
    public const int BoardUnder = 1, Blackout = 5, BoardLabels = 8, Pages = 18, Slips = 19, Hud = 20, Popup = 30, Lesson = 35,
        Dialog = 40, HandOver = 50, PauseMenu = 60, Loading = 90, Top = 100;
}

/// <summary>The root of an interface branch. Inside another canvas it only gives its branch an order of its own.</summary>
public sealed class Canvas : Component
{
    static readonly List<Canvas> all = [];

    CanvasMode mode;
    CanvasScaling scaling;
    Vector2 referenceSize = new(960, 540);
    float scaleFactor = 1;
    bool coversBoard;

    internal readonly HitList Hits = new();

    /// <summary>The shown canvases, in the order of their age.</summary>
    internal static List<Canvas> Shown => all;

    /// <summary>What it showed in the last frame.</summary>
    public CanvasPicture Picture { get; } = new();

    public int Order { get; set; }

    /// <summary>A click on its elements is none on the board behind. Always so on the window; in the world only for controls.</summary>
    public bool CoversBoard
    {
        get => Mode == CanvasMode.Screen || Root.coversBoard;
        set => coversBoard = value;
    }

    public CanvasMode Mode
    {
        get => Root.mode;
        set
        {
            mode = value;
            FitToWindow();
        }
    }

    /// <summary>The units that fit into the window.</summary>
    public Vector2 ReferenceSize
    {
        get => Root.referenceSize;
        set
        {
            referenceSize = value;
            FitToWindow();
        }
    }

    public CanvasScaling Scaling
    {
        get => Root.scaling;
        set
        {
            scaling = value;
            FitToWindow();
        }
    }

    /// <summary>Pixels per unit; 1 in the world.</summary>
    public float ScaleFactor => Root.scaleFactor;

    public event Action? ScaleChanged;

    /// <summary>The outermost canvas around this one.</summary>
    public Canvas Root
    {
        get
        {
            Canvas root = this;
            for (SceneObject? at = Object.Parent; at != null; at = at.Parent)
                if (at.Get<Canvas>() is { } outer) root = outer;
            return root;
        }
    }

    /// <summary>The nearest canvas around a rectangle.</summary>
    public static Canvas? Of(Transform rect) => rect.Object.GetInParents<Canvas>();

    protected internal override void OnEnabled()
    {
        int at = all.FindIndex(other => other.AddedAs > AddedAs);
        all.Insert(at < 0 ? all.Count : at, this);
        FitToWindow();
    }

    protected internal override void OnDisabled()
    {
        all.Remove(this);
        Picture.Quads.Clear();
        Hits.Clear();
    }

    /// <summary>Lays a screen canvas over the window, so that one world unit is one pixel.</summary>
    internal void FitToWindow()
    {
        if (Object == null || Root != this) return;
        float before = scaleFactor;
        if (mode == CanvasMode.World) scaleFactor = 1;
        else
        {
            Vector2 window = Display.Size, ratio = window / referenceSize;
            scaleFactor = Math.Max(0.01f, scaling switch
            {
                CanvasScaling.Expand => Math.Min(ratio.X, ratio.Y),
                CanvasScaling.Shrink => Math.Max(ratio.X, ratio.Y),
                _ => ratio.Y,
            });
            RectTransform rect = Rect;
            rect.AnchorMin = rect.AnchorMax = default;
            rect.SizeDelta = window / scaleFactor;
            rect.LocalScale = new Vector3(scaleFactor);
            rect.LocalPosition = new Vector3(rect.Pivot * window, 0);
        }
        if (scaleFactor != before && ScaleChanged is { } changed) Guarded.Call(changed);
    }
}
