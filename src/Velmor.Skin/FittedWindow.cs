namespace Velmor;

/// <summary>Shows a window as large as its parent allows: smaller on small canvases, larger for fingers.</summary>
public sealed class FittedWindow : Component
{
    const float Margin = 8;

    static float Largest => PlatformManager.IsMobile ? 1.2f : 1;

    Vector2 room;

    protected override void OnRectChanged() => Fit();

    protected override void OnLateFrame()
    {
        if (Room != room) Fit();
    }

    Vector2 Room => Object.Parent!.Rect.Size;

    void Fit()
    {
        room = Room;
        if (Rect.Height <= 0 || room.Y <= 0) return;
        float scale = Math.Min(Largest, Math.Min(room.X / (Rect.Width + Margin), room.Y / (Rect.Height + Margin)));
        Transform.LocalScale = new(scale, scale, 1);
    }
}
