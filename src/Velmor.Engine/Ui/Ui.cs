namespace Velmor.Engine;

/// <summary>The interface as a whole: what is under the pointer, what is selected.</summary>
public static partial class Ui
{
    static readonly List<Canvas> inOrder = [];
    static Selectable? selected;

    static Ui() => App.Resetting += Reset;

    /// <summary>Switches all interface events off.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>Leaves only some elements within the pointer's reach. The others still keep it off the board behind them.</summary>
    public static Func<SceneObject, bool>? Filter { get; set; }

    /// <summary>Board pieces get their own pointer events. Off in the phone presentation, where the board camera calls them.</summary>
    public static bool BoardEvents { get; set; } = true;

    /// <summary>
    /// An element of the interface was under the pointer when the frame began, before any handler ran.
    /// What lies on the board counts only if its canvas covers the board.
    /// </summary>
    public static bool PointerIsOver { get; private set; }

    /// <summary>The one selected control.</summary>
    public static Selectable? Selected
    {
        get => selected.Alive();
        set
        {
            if (value == selected || value is { IsUsable: false }) return;
            Selectable? old = selected;
            selected = value;
            if (old.Alive() != null) Guarded.Call(old!.OnDeselected);
            // The old one's handlers may have chosen somebody else.
            if (value != null && selected == value) Guarded.Call(value.OnSelected);
        }
    }

    /// <summary>The field in which somebody writes.</summary>
    public static InputField? WrittenField => Selected is InputField { IsFocused: true, ReadOnly: false } written ? written : null;

    /// <summary>The keys of this frame went into a field, even if one of them has ended the writing.</summary>
    public static bool KeysWereWritten { get; private set; }

    /// <summary>Nobody writes in it yet, but the next letters are meant for it. To be set in each frame.</summary>
    public static InputField? AwaitedField { get; set; }

    /// <summary>Does what the selected control is for.</summary>
    public static void Submit() => Selected?.Submit();

    /// <summary>All graphics under a point that take hits, from back to front: the last one is in front.</summary>
    /// <param name="canvases">left out: all that are shown</param>
    public static List<Graphic> HitsAt(Vector2 point, IEnumerable<Canvas>? canvases = null)
    {
        var found = new List<Graphic>();
        foreach (Canvas canvas in InDrawingOrder())
            if (canvases == null || canvases.Contains(canvas)) Collect(canvas, point, found);
        return found;
    }

    static void Collect(Canvas canvas, Vector2 point, List<Graphic> found)
    {
        bool inWorld = canvas.Mode == CanvasMode.World;
        if (!inWorld || Camera.Main != null) canvas.Hits.Collect(point, inWorld ? Camera.Main : null, found);
    }

    /// <summary>The shown canvases by order, then by age.</summary>
    static List<Canvas> InDrawingOrder()
    {
        inOrder.Clear();
        foreach (Canvas canvas in Canvas.Shown)
        {
            int at = inOrder.Count;
            while (at > 0 && inOrder[at - 1].Order > canvas.Order) at--;
            inOrder.Insert(at, canvas);
        }
        return inOrder;
    }

    /// <summary>Step 9 of the frame: everything that is to be seen, in drawing order.</summary>
    internal static void Fill(List<CanvasPicture> pictures)
    {
        Painter.PaintAll();
        foreach (Canvas canvas in InDrawingOrder())
            if (canvas.Picture.Quads.Count > 0) pictures.Add(canvas.Picture);
    }

    static void Reset()
    {
        selected = null;
        Enabled = true;
        Filter = null;
        BoardEvents = true;
        PointerIsOver = KeysWereWritten = false;
        AwaitedField = null;
        ForgetPointer();
    }
}
