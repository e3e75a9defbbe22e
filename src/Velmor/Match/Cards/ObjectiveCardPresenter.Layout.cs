/*
 * Builds the tree of controls for one objective card and returns its presenter, whose fields the
 * rest of the class then fills and switches. What may fade sits on the parchment sheet; the light,
 * the seal and the close button hang on the card itself and stay out of that fade. Positions
 * follow from the size constants, so a change there moves the parts together.
 */
namespace Velmor.UI;

public sealed partial class ObjectiveCardPresenter
{
    const float Width = 260, Height = 316, PictureHeight = 142, SealSize = 78;
    static readonly Color warm = Color.Hex("#FFC96B") with { A = 0.5f };

    public static readonly Template<ObjectiveCardPresenter> Template = new(parent =>
    {
        var presenter = Skin.Group(parent, "Objective").Add<ObjectiveCardPresenter>();
        SceneObject card = presenter.card = Skin.Group(presenter.Object, "Card").Place(new(0.5f), new(Width, Height), new(0, 26));
        Image light = Skin.Picture(card, "Light", "Shine").Fill(-110, -110, -110, -110);
        (light.KeepAspect, light.TakesPointerHits, light.Color) = (false, false, warm);
        SceneObject sheet = Skin.Parchment(card, "Sheet");
        presenter.fading = sheet.Add<UiGroup>();

        presenter.picture = Skin.Painting(sheet, "Picture").At(8, 7, Width - 16, PictureHeight);
        presenter.logo = Skin.MedalSign(sheet, "Logo", 42);
        // The field keeps only the inner picture, whose sprite changes; the sign as a whole is
        // placed through its parent.
        presenter.logo.Object.Parent!.At(14, 12, 42, 42);
        presenter.title = Skin.InkText(sheet, "Title", 20, align: Alignment.MiddleLeft).At(14, PictureHeight + 14, Width - 28, 26);
        (presenter.title.Font, presenter.title.Wrap, presenter.title.AutoSize) = ("Headline", false, (11, 20));
        presenter.description = Skin.InkText(sheet, "Description", 12.5f).At(14, PictureHeight + 42, Width - 28, 68);
        presenter.description.AutoSize = (9, 12.5f);

        presenter.setAsideHint = Skin.InkText(sheet, "SetAside", 10.5f, "Cards/OtherIsSetAside", Alignment.MiddleCenter).At(12, Height - 75, Width - 24, 16);
        presenter.claim = Skin.Button(sheet, "Claim", "", ButtonKind.Main).At(12, Height - 56, Width - 24, 46);
        presenter.claim.Label.AutoSize = (9, 16);
        presenter.claim.Click.Bind(presenter.Claim);
        // Shares the strip of the claim button (262 to 304 against 260 to 306). Refresh never
        // shows both: the button needs an open objective, the stamp one that is not.
        presenter.stamp = Skin.InkText(sheet, "Stamp", 17, align: Alignment.MiddleCenter).At(12, Height - 54, Width - 24, 42);
        presenter.stamp.Font = "Headline";
        presenter.seal = Skin.Picture(card, "Seal", "Seal").At(Width - 8 - SealSize, PictureHeight - 34, SealSize, SealSize);
        presenter.seal.TakesPointerHits = false;
        Skin.IconButton(card, "Close", "Close").At(Width - 41, 12, 28, 29).Click.Bind(presenter.Close);
        return presenter;
    });
}
