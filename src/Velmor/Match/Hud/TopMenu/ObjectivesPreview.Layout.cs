/*
 * Builds the button that opens the objectives and, beside it, the pill with the title of a
 * claimable one. Make wires both to the handlers in the rest of the class and leaves pill and glow
 * hidden, to be switched on together by ShowTitle.
 */
namespace Velmor.UI;

public sealed partial class ObjectivesPreview
{
    const float ButtonSize = 36, PillWidth = 190, Height = 183;

    Button openObjectivesButton = null!;
    Image openObjectivesButtonHighlight = null!;
    SceneObject pill = null!;
    Label objectiveTitleText = null!;

    public static ObjectivesPreview Make(SceneObject parent)
    {
        var preview = Skin.Group(parent, "ObjectivesPreview").Add<ObjectivesPreview>();
        preview.Object.Add<Canvas>().Order = CanvasOrder.Pages - 1;   // the table of all players lies over it
        Button open = preview.openObjectivesButton = Skin.IconButton(preview.Object, "OpenObjectives", "Objective")
            .Place(default, new(ButtonSize), new(26, Height));
        open.Click.Bind(preview.OnOpenObjectivesButtonClicked);
        preview.openObjectivesButtonHighlight = Skin.Picture(open.Object, "Glow", "Shine").Place(new(0.5f), new(62));
        (preview.openObjectivesButtonHighlight.Color, preview.openObjectivesButtonHighlight.TakesPointerHits) = (Palette.Brass with { A = 0.4f }, false);
        // The x is 50 + 190 / 2 = 145. Adding half the width keeps the left edge at 50 whatever
        // PillWidth is, clear of the button, which reaches 26 + 18 = 44.
        preview.pill = Skin.Pill(preview.Object, "Title").Place(default, new(PillWidth, 35), new(50 + PillWidth / 2, Height));
        preview.pill.Get<Image>()!.TakesPointerHits = true;
        preview.pill.Add<Button>().Click.Bind(preview.OnOpenObjectivesButtonClicked);
        Skin.Rim(preview.pill, Color.Hex("#FFD36A"));
        // The right margin of 38 keeps the title off the dismiss button, which reaches 19 + 13.5 =
        // 32.5 inward from that edge.
        preview.objectiveTitleText = Skin.Text(preview.pill, "Text").Fill(14, 3, 38, 3);
        (preview.objectiveTitleText.Wrap, preview.objectiveTitleText.AutoSize) = (false, (9, 14));
        Skin.IconButton(preview.pill, "Dismiss", "Close").Place(new(1, 0.5f), new(27), new(-19, 0)).Click.Bind(preview.OnDismissButtonClicked);
        preview.pill.SetActive(false);
        preview.openObjectivesButtonHighlight.Object.SetActive(false);
        return preview;
    }
}
