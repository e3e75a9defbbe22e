namespace Velmor.UI;

/// <summary>A flash over a place of an opponent's mat.</summary>
public class MatFlashAnimation : Component
{
    public Image imageToAnimate = null!;
    public bool enlistAnimation;
    public float animationDuration = 0.75f;

    public float GetAnimationDuration() => animationDuration;
}
