public static class RectTransformExtensions
{
    /// <summary>Fills its parent.</summary>
    public static void Reset(this RectTransform rectTransform) => rectTransform.Fill();

    /// <summary>The rectangle in pixels of the window, measured within its canvas.</summary>
    public static Area GetScreenRect(this RectTransform rectTransform)
    {
        Vector3[] own = rectTransform.GetWorldCorners();
        Vector3[] all = rectTransform.Object.GetInParents<Canvas>()!.Rect.GetWorldCorners();
        Vector3 scale = new Vector3(Display.Size, 1) / Vector3.Max(all[2] - all[0], new Vector3(1e-6f));
        Vector3 start = (own[0] - all[0]) * scale, size = (own[2] - own[0]) * scale;
        return new(start.X, start.Y, size.X, size.Y);
    }

    /// <summary>Gives it this size in the world, whatever the scale of its parents.</summary>
    public static void SetGlobalScale(this Transform transform, Vector3 globalScale)
    {
        transform.LocalScale = Vector3.One;
        transform.LocalScale = globalScale / transform.WorldScale;
    }
}
