/*
 * Builds the mat section of the factory card. Make sets up frame, painting and notice once; LayOut
 * then fills the inside with the two actions of a card and can be called again for another card.
 */
namespace Velmor.UI;

public sealed partial class FactoryMatPlayerSectionPresenter
{
    Image painting = null!;

    /// <summary>
    /// The parent given to the template is ignored, because MakeFrame already gets the same slot.
    /// </summary>
    internal static FactoryMatPlayerSectionPresenter Make(SceneObject slot) => new Template<FactoryMatPlayerSectionPresenter>(_ =>
    {
        var section = MakeFrame<FactoryMatPlayerSectionPresenter>(slot, "FactorySection", MatPlayer.FactorySection);
        section.painting = Skin.Picture(section.inside.Object, "Painting");
        AddNotice(section);
        return section;
    }).Make(slot);

    void LayOut(FactoryCard card)
    {
        // Null on the first call. Later the old rows must go first, or those of two cards would
        // share the section.
        topActionPresenter?.Object.Destroy();
        downActionPresenter?.Object.Destroy();
        new Template<SceneObject>(inside =>
        {
            topActionPresenter = PlayerTopActionPresenter.MakeFactory(inside, card.ActionTop);
            downActionPresenter = PlayerDownActionPresenter.MakeFactory(inside);
            // Both actions use the section's one question instead of a dialog each.
            topActionPresenter.notEnoughResourcesDialog = downActionPresenter.notEnoughResourcesDialog = question;
            return inside;
        }).Make(inside.Object);
    }
}
