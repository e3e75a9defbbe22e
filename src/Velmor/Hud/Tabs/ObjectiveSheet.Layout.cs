/*
 * Builds the sheet for one objective card in code and keeps its parts in fields for the rest of
 * the class. Clicks on the picture go to Enlarge and clicks on the button to Claim.
 */
namespace Velmor.UI;

public sealed partial class ObjectiveSheet
{
    public const float Height = 92;

    /// <param name="slot">which of the player's two cards</param>
    public static ObjectiveSheet Make(SceneObject parent, int slot)
    {
        SceneObject paper = Skin.Parchment(parent, $"Objective{slot}").Sized(-1, Height);
        var sheet = paper.Add<ObjectiveSheet>();
        sheet.slot = slot;
        sheet.picture = Skin.Picture(paper, "Picture").Place(new(0, 1), new(84, 54), new(49, -34));
        sheet.picture.Object.Add<Button>().Click.Bind(sheet.Enlarge);
        Skin.Picture(paper, "Star", "StarUnlocked").Place(default, new(20), new(49, 17)).TakesPointerHits = false;
        sheet.title = Skin.Title(paper, "Title").Fill(97, 0, 9, 6);
        (sheet.title.Align, sheet.title.Wrap, sheet.title.AutoSize) = (Alignment.UpperLeft, false, (9, 13.5f));
        sheet.description = Skin.Text(paper, "Text").Fill(97, 34, 9, 23);
        (sheet.description.Font, sheet.description.Align, sheet.description.AutoSize) = ("Text", Alignment.UpperLeft, (8, 10.5f));
        // Reaches from 7 to 30 above the lower edge, the same strip that the claim button uses.
        sheet.stamp = Skin.Text(paper, "Stamp", size: 12.5f).Fill(97, 7, 9, Height - 30);
        (sheet.stamp.Font, sheet.stamp.Color, sheet.stamp.Align) = ("BodyBold", Color.Hex("#A8322A"), Alignment.MiddleCenter);
        sheet.claim = Skin.Button(paper, "Claim", "");
        // Fill stretches the button over the height of the paper; the next line pulls its top edge
        // down to 33 above the lower edge. With the bottom margin of 5 it is 28 high and ends just
        // below the description, which starts at 34.
        RectTransform place = sheet.claim.Object.Fill(97, 5, 9, 0).Rect;
        (place.AnchorMax, place.OffsetMax) = (new(1, 0), new(-9, 33));
        sheet.claim.Label!.AutoSize = (7, 11.5f);
        sheet.claim.Click.Bind(sheet.Claim);
        sheet.claimRim = Skin.Rim(sheet.claim.Object, Color.Hex("#E09A20"));
        return sheet;
    }
}
