namespace Velmor;

/// <summary>How far something has come. Made by <see cref="Skin.Progress"/>.</summary>
public sealed class Progress : Component
{
    internal SceneObject Fill = null!;

    /// <summary>From 0 to 1.</summary>
    public float Share
    {
        get => Fill.Rect.AnchorMax.X;
        set
        {
            Fill.Rect.AnchorMax = new(Math.Clamp(value, 0, 1), 1);
            Fill.SetActive(value > 0);
        }
    }
}
