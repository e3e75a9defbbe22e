/*
 * Builds the mat section for a factory card in code. Make creates the frame once, with a strip for
 * the painting at its top; LayOut then fills it for a card and may be called again for another,
 * replacing both action presenters. Stretch hides the strip when the section is low.
 */
namespace Velmor.UI;

public sealed partial class FactoryMatPlayerSectionPresenter
{
    Image painting = null!;

    internal static FactoryMatPlayerSectionPresenter Make(SceneObject slot) => new Template<FactoryMatPlayerSectionPresenter>(_ =>
    {
        var section = MakeFrame<FactoryMatPlayerSectionPresenter>(slot, "FactorySection", MatPlayer.FactorySection);
        SceneObject strip = Skin.Group(section.inside.Object, "Painting");
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax) = (new(0, 1), Vector2.One);
        (strip.Rect.OffsetMin, strip.Rect.OffsetMax) = (new(4, -25), new(-4, -4));
        // The strip is 21 high, from 4 to 25 below the top edge, but the picture is 90, so the
        // rest must be cut off.
        strip.Add<ClipRect>();
        section.painting = Skin.Picture(strip, "Picture").Place(new(0.5f), new(MatMeasures.SectionWidth - 8, 90), new(0, 12));
        section.painting.TakesPointerHits = false;
        Image veil = Skin.Picture(strip, "Veil", "SideShade");
        (veil.KeepAspect, veil.TakesPointerHits) = (false, false);
        section.BringHeadingForward();
        AddNotice(section);
        return section;
    }).Make(slot);

    internal override void Stretch(float tallness)
    {
        base.Stretch(tallness);
        // The parent is the whole strip, so the veil goes with the picture; at exactly 0.5 both
        // are hidden.
        painting.Transform.Parent!.Object.SetActive(tallness > 0.5f);
    }

    void LayOut(FactoryCard card)
    {
        // Card 7 asks for factory_07; without the bundle there is no sprite.
        painting.Sprite = Bundle.Load(AssetBundleManager.BUNDLE_GRAPHIC_FACTORY)?.Sprite($"factory_{card.CardId:00}");
        topActionPresenter?.Object.Destroy();
        downActionPresenter?.Object.Destroy();
        new Template<SceneObject>(inside =>
        {
            topActionPresenter = PlayerTopActionPresenter.MakeFactory(inside, card);
            downActionPresenter = PlayerDownActionPresenter.MakeFactory(inside);
            topActionPresenter.notEnoughResourcesDialog = downActionPresenter.notEnoughResourcesDialog = question;
            return inside;
        }).Make(inside.Object);
    }
}
