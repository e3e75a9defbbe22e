/// <summary>Whether interface rectangles are on the screen, as a camera sees them.</summary>
public static class RendererExtensions
{
    public static int CountCornersVisibleFrom(this RectTransform rectTransform, Camera? camera) =>
        rectTransform.GetWorldCorners()
            .Count(corner => OnScreen(corner, camera) is { X: >= 0, Y: >= 0 } point && point.X < Display.Width && point.Y < Display.Height);

    public static bool IsVisibleFrom(this RectTransform rectTransform, Camera? camera) => rectTransform.CountCornersVisibleFrom(camera) > 0;

    public static bool IsFullyVisibleFrom(this RectTransform rectTransform, Camera? camera) => rectTransform.CountCornersVisibleFrom(camera) == 4;

    /// <summary>How far the lower left corner lies from the lower edge of the screen.</summary>
    public static float ProtrusionHeight(this RectTransform rectTransform, Camera? camera) => MathF.Abs(OnScreen(rectTransform.GetWorldCorners()[0], camera).Y);

    /// <summary>What lies on a screen canvas is placed in pixels already and needs no camera.</summary>
    static Vector3 OnScreen(Vector3 corner, Camera? camera) => camera == null ? corner : camera.WorldToScreen(corner);
}
