namespace Velmor.UI;

/// <summary>One key takes the interface from the board and brings it back.</summary>
public sealed class CanvasHider : SingletonMono<CanvasHider>
{
    readonly List<Canvas> canvases = [];

    public void RegisterCanvas(Canvas canvas) => canvases.Add(canvas);

    protected override void OnFrame()
    {
        if (!Input.KeyDown(Key.F11)) return;
        canvases.RemoveAll(static canvas => canvas.Alive() == null);
        foreach (Canvas canvas in canvases) canvas.Enabled = !canvas.Enabled;
    }
}
