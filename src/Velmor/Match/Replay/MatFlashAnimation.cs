/*
 * Runs a half-transparent light down through a clipping window each time the overlay is switched
 * on. Make builds the overlay switched off; activating it calls OnEnabled, which sets the light to
 * its start and begins the tween. At the end only the light goes out: the rim stays until the
 * overlay itself is switched off.
 */
namespace Velmor.UI;

/// <summary>Points out a sign on an opponent's mat: a light sweeps down over it within a rim.</summary>
public class MatFlashAnimation : Component
{
    /// <summary>
    /// Heights of the light's anchor. The light is 34 high for an upgrade and 90 for enlisting, so
    /// each starts and ends at least its own height from the middle.
    /// </summary>
    const float UpgradeStart = 34, UpgradeEnd = -34, EnlistStart = 95, EnlistEnd = -91.5f;

    public Image imageToAnimate = null!;
    public bool enlistAnimation;
    public float animationDuration = 0.75f;

    /// <summary>
    /// Made inactive because OnEnabled reads the image and the enlist flag, which must be set by
    /// then.
    /// </summary>
    public static MatFlashAnimation Make(SceneObject parent, string name, Color color, bool enlist = false) => new Template<MatFlashAnimation>(_ =>
    {
        SceneObject overlay = Skin.Group(parent, name);
        Skin.Rim(overlay, color);
        SceneObject window = Skin.Group(overlay, "Window");
        window.Add<ClipRect>();
        var flash = overlay.Add<MatFlashAnimation>();
        flash.enlistAnimation = enlist;
        flash.imageToAnimate = Skin.Group(window, "Light").Place(new(0.5f), new(60, enlist ? 90 : 34)).Add<Image>();
        flash.imageToAnimate.Color = Color.Lerp(color, Color.White, 0.6f) with { A = 0.5f };
        flash.imageToAnimate.TakesPointerHits = false;
        return flash;
    }).Make(parent, active: false);

    public float GetAnimationDuration() => animationDuration;

    protected override void OnEnabled()
    {
        RectTransform light = imageToAnimate.Rect;
        // The run before left the light at the lower end, so it has to go back up first.
        light.AnchoredPosition = light.AnchoredPosition with { Y = enlistAnimation ? EnlistStart : UpgradeStart };
        imageToAnimate.Object.SetActive(true);
        light.TweenAnchoredY(enlistAnimation ? EnlistEnd : UpgradeEnd, animationDuration).Done(() => imageToAnimate.Object.SetActive(false));
    }
}
