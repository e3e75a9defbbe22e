namespace Velmor.UI;

/// <summary>One key takes the interface from the board and brings it back.</summary>
public sealed class CanvasHider : SingletonMono<CanvasHider>
{
    readonly List<Canvas> canvases = [];

    /// <summary>All of it together, also what is registered meanwhile.</summary>
    public bool IsHiding
    {
        get;
        set
        {
            field = value;
            if (value) Ui.Selected = null;   // nobody writes where he does not see it
            canvases.RemoveAll(static canvas => canvas.Alive() == null);
            foreach (Canvas canvas in canvases) canvas.Enabled = !value;
        }
    }

    public void RegisterCanvas(Canvas canvas)
    {
        canvases.Add(canvas);
        canvas.Enabled = !IsHiding;
    }

    protected override void OnFrame()
    {
        if (Input.KeyDown(Key.F11)) IsHiding = !IsHiding;
    }
}
