/*
 * Sizes and centres a rect so that it covers its canvas or parent in the proportions of its
 * sprite. The Image is fetched once on the first run; Scale then works out everything anew each
 * frame, so a changed reference or sprite needs no event.
 */
namespace Velmor.UI;

/// <summary>Makes a picture cover its canvas, or its parent, and keeps its shape.</summary>
public sealed class BackgroundScaler : Component
{
    static readonly Vector2 pivot = new(0.5f), anchor = new(0.5f);

    public bool useCanvasAsParent = true;
    Image? picture;

    protected override void OnFirstRun()
    {
        picture = Object.Get<Image>();
        Scale();
    }

    protected override void OnFrame() => Scale();

    public void Scale()
    {
        RectTransform? reference = useCanvasAsParent ? Canvas.Of(Transform)?.Rect : Transform.Parent as RectTransform;
        if (reference == null) return;
        Rect.AnchorMin = anchor;
        Rect.AnchorMax = anchor;
        Rect.Pivot = pivot;
        Rect.AnchoredPosition = default;
        Rect.LocalScale = Vector3.One;
        float aspect = picture?.Sprite is { Size: var size } ? size.X / size.Y : 1;
        // At aspect 2, a reference of 1000 by 400 gives 1000 by 500, and one of 800 by 600 gives
        // 1200 by 600.
        Rect.SizeDelta = reference.Width > aspect * reference.Height
            ? new(reference.Width, reference.Width / aspect)
            : new(aspect * reference.Height, reference.Height);
        Rect.Position = reference.Position;
    }
}
