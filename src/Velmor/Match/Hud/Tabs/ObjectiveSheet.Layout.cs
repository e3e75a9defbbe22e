/*
 * Builds the sheet in two forms: a low one of fixed height with the picture at the left, and a
 * large one that takes half a page with the picture on top. Both fill the same fields and bind the
 * same claim handler, so Show and Focus work on either. Stamp and claim button lie on the same
 * spot at the bottom, since Show makes just one of them visible.
 */
namespace Velmor.UI;

public sealed partial class ObjectiveSheet
{
    public const float Height = 96;
    /// <summary>
    /// The picture is 72 wide around 43 and so ends at 79, which leaves 7 before the text.
    /// </summary>
    const float TextLeft = 86;

    /// <param name="slot">which of the player's two cards</param>
    public static ObjectiveSheet Make(SceneObject parent, int slot)
    {
        SceneObject paper = Skin.Parchment(parent, $"Objective{slot}").Sized(-1, Height);
        var sheet = paper.Add<ObjectiveSheet>();
        sheet.slot = slot;
        sheet.picture = Skin.Painting(paper, "Picture").Place(new(0, 1), new(72, 54), new(43, -34));
        sheet.picture.Object.Add<Button>().Click.Bind(sheet.Enlarge);
        Skin.Picture(paper, "Star", "StarUnlocked").Place(default, new(20), new(43, 18)).TakesPointerHits = false;
        sheet.title = Skin.Title(paper, "Title").Fill(TextLeft, 0, 9, 6);
        (sheet.title.Align, sheet.title.Wrap, sheet.title.AutoSize) = (Alignment.UpperLeft, false, (9, 13.5f));
        sheet.description = Skin.Text(paper, "Text").Fill(TextLeft, 31, 9, 21);
        (sheet.description.Font, sheet.description.Align, sheet.description.AutoSize) = ("Text", Alignment.UpperLeft, (7, 10.5f));
        // The margins leave a band from 7 to 30 above the lower edge, because the top margin is 96
        // - 30 = 66.
        sheet.stamp = Skin.Text(paper, "Stamp", size: 12.5f).Fill(TextLeft, 7, 9, Height - 30);
        (sheet.stamp.Font, sheet.stamp.Color, sheet.stamp.Align) = ("BodyBold", Color.Hex("#A8322A"), Alignment.MiddleCenter);
        sheet.claim = Skin.Button(paper, "Claim", "");
        // Fill stretches the button over the height of the sheet. The next line ties its top to
        // the lower edge instead, so it reaches from 5 to 30 and ends just below the description,
        // which keeps 31 free.
        RectTransform place = sheet.claim.Object.Fill(TextLeft, 5, 9, 0).Rect;
        (place.AnchorMax, place.OffsetMax) = (new(1, 0), new(-9, 30));
        sheet.claim.Label!.AutoSize = (7, 11.5f);
        sheet.claim.Click.Bind(sheet.Claim);
        sheet.claimRim = Skin.Rim(sheet.claim.Object, Color.Hex("#E09A20"));
        return sheet;
    }

    /// <summary>Phones: half a page wide, the picture on top.</summary>
    public static ObjectiveSheet MakeLarge(SceneObject parent, int slot)
    {
        // Slot 0 takes the left half and slot 1 the right. Each gives up 4 at the middle, which
        // makes a gap of 8, while the outer edges stay flush.
        SceneObject paper = Skin.Parchment(parent, $"Objective{slot}");
        (paper.Rect.AnchorMin, paper.Rect.AnchorMax) = (new(slot * 0.5f, 0), new(slot * 0.5f + 0.5f, 1));
        (paper.Rect.OffsetMin, paper.Rect.OffsetMax) = (new(slot * 4, 0), new(slot * 4 - 4, 0));
        var sheet = paper.Add<ObjectiveSheet>();
        sheet.slot = slot;
        sheet.picture = Skin.Painting(paper, "Picture").Fill(10, 150, 10, 10);
        // From below, the large sheet holds the button up to 55, the description from 58 to 118,
        // the title from 118 to 144 and the picture from 150. Change one of these and its
        // neighbours must move too.
        sheet.title = Skin.Title(paper, "Title").Fill(16, 118, 16, 0);
        (sheet.title.Rect.AnchorMax, sheet.title.Rect.OffsetMax) = (new(1, 0), new(-16, 144));
        (sheet.title.Align, sheet.title.Wrap, sheet.title.AutoSize) = (Alignment.MiddleLeft, false, (12, 19));
        sheet.description = Skin.Text(paper, "Text").Fill(16, 58, 16, 0);
        (sheet.description.Rect.AnchorMax, sheet.description.Rect.OffsetMax) = (new(1, 0), new(-16, 118));
        (sheet.description.Font, sheet.description.Align, sheet.description.AutoSize) = ("Text", Alignment.UpperLeft, (9, 14));
        sheet.stamp = Skin.Text(paper, "Stamp", size: 17).Place(new(0.5f, 0), new(220, 40), new(0, 32));
        (sheet.stamp.Font, sheet.stamp.Color, sheet.stamp.Align) = ("BodyBold", Color.Hex("#A8322A"), Alignment.MiddleCenter);
        sheet.claim = Skin.Button(paper, "Claim", "", ButtonKind.Main).Place(new(0.5f, 0), new(250, 44), new(0, 33));
        sheet.claim.Label!.AutoSize = (9, 16);
        sheet.claim.Click.Bind(sheet.Claim);
        sheet.claimRim = Skin.Rim(sheet.claim.Object, Color.Hex("#E09A20"));
        return sheet;
    }
}
