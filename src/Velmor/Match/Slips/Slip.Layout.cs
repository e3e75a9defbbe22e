/*
 * Builds the slip and its parts, and holds the measures that the other half of the class reckons
 * with. The template lays the parts in one row, in the order in which they are added, and leaves
 * the optional ones hidden until SetSteps, More or Offer asks for them. MakeNote, AddStep and
 * Dress serve later calls, when a note, a step or a button is wanted.
 */
namespace Velmor;

public sealed partial class Slip
{
    /// <summary>How much of it stays hidden behind the mat.</summary>
    const float Tucked = 7;
    /// <summary>
    /// Limits for the texts in Say and OnRectChanged. If a sheet with 330 of text is 700 wide where
    /// 630 is allowed, the texts get 330 + 630 - 700 = 260; they never get less than 60, even if
    /// the sheet then stays too wide.
    /// </summary>
    const float WidestText = 330, NarrowestText = 60;

    /// <summary>As wide as the four sections of the mat; on phones up to the button that brings the mat back.</summary>
    float WidestSheet => IsPhone ? Object.Parent!.Rect.Width - 75 : 630;

    static bool IsPhone => PlatformManager.IsMobile;

    /// <summary>Hidden until it is shown.</summary>
    /// <param name="parent">the canvas <c>Slips</c> of the match</param>
    public static Slip Make(SceneObject parent, string name)
    {
        Slip slip = Template.Make(parent);
        slip.Object.Name = name;
        return slip;
    }

    static readonly Template<Slip> Template = new(parent =>
    {
        (float height, float headingSize, float lineSize, float signSize) = IsPhone ? (52, 17, 13, 31) : (44, 15.5f, 12f, 26f);
        SceneObject sheet = Skin.Parchment(parent, "Slip");
        RectTransform rect = sheet.Rect;
        // The pivot lies where the sheet is anchored, so on phones a longer text makes it grow to
        // the left only, elsewhere to both sides.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(IsPhone ? 1 : 0.5f, 0);
        (rect.SizeDelta, rect.AnchoredPosition) = (new(100, height + Tucked), new(IsPhone ? -8 : -2, -Tucked));
        var row = sheet.Add<HorizontalLayoutGroup>();
        (row.Padding, row.Spacing, row.ChildAlignment) = (new(11, 8, 0, Tucked), 9, Alignment.MiddleLeft);
        row.ControlWidth = row.ControlHeight = true;
        // Only the width follows the contents. The change of size leads to OnRectChanged, which
        // narrows the texts when the sheet gets too wide.
        sheet.Add<ContentSizeFitter>().Width = FitMode.Preferred;

        var slip = sheet.Add<Slip>();
        slip.steps = Skin.Row(sheet, "Steps", 3);
        slip.steps.SetActive(false);
        slip.Sign = Skin.Picture(sheet, "Sign").Sized(signSize, signSize);
        SceneObject texts = Skin.Column(sheet, "Texts", 0);
        slip.textRoom = texts.Add<LayoutElement>();
        slip.heading = Write(texts, "Heading", "Headline", headingSize);
        slip.line = Write(texts, "Line", "Text", lineSize);

        SceneObject more = Skin.Row(sheet, "More", 3);
        (slip.more, more.Get<HorizontalLayoutGroup>()!.Padding) = (more, new(0, 3, 0, 0));
        more.Add<SlipRule>();
        more.SetActive(false);

        slip.CloseButton = Skin.IconButton(sheet, "Close", "Close");
        slip.CloseButton.Sized(35, 35).Object.SetActive(false);
        slip.Button = Skin.Button(sheet, "Button", "", ButtonKind.Main);
        // The width is fixed whatever the label says; a long label gets smaller letters through
        // Dress instead.
        slip.Button.Object.KeepWidth(IsPhone ? 124 : 104, IsPhone ? 42 : 34);
        slip.Button.Object.Get<HorizontalLayoutGroup>()!.Padding = new(9, 9, 2, 4);
        // Bound once: Offer only exchanges the action that OnButtonClicked calls.
        slip.Button.Click.Bind(slip.OnButtonClicked);
        slip.Button.Object.SetActive(false);
        sheet.SetActive(false);
        return slip;
    });

    Label MakeNote()
    {
        const float Width = 300;
        SceneObject plate = Skin.Panel(Object, "Note");
        // Keeps the plate out of the slip's row, which would otherwise place it beside the button
        // and widen the sheet.
        plate.Add<LayoutElement>().Ignore = true;
        RectTransform rect = plate.Rect;
        rect.AnchorMin = rect.AnchorMax = Vector2.One;
        // The lower right corner sits on the upper edge of the slip, so a longer text grows
        // upwards.
        rect.Pivot = new(1, 0);
        rect.SizeDelta = new(Width, 30);
        var column = plate.Add<VerticalLayoutGroup>();
        column.Padding = new(12, 12, 8, 9);
        column.ControlWidth = column.ControlHeight = column.ExpandWidth = true;
        plate.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        // The label must stay a direct child of the plate: Explain moves and hides its parent.
        return Skin.Text(plate, "Text", size: IsPhone ? 13 : 12);
    }

    static Label Write(SceneObject texts, string name, string font, float size)
    {
        // Room for one line: size 15.5 gives 19.375, rounded up to 20.
        Label label = Skin.Text(texts, name, size: size).Sized(-1, MathF.Ceiling(size * 1.25f));
        label.Font = font;
        label.Color = Palette.Ink;
        label.Wrap = false;
        label.AutoSize = (7, size);
        return label;
    }

    /// <param name="order">below 0 for a step that is done, 0 for the present one</param>
    static void AddStep(SceneObject steps, string sign, int order)
    {
        // The order comes from CompareTo. With step 1 of three present, step 0 gets a small disc
        // with a check, step 1 a large one with its sign, step 2 a small one with its sign half
        // faded.
        float size = (order == 0 ? 32 : 24) * (IsPhone ? 1.15f : 1);
        Image disc = Skin.Picture(steps, "Step", order == 0 ? "StepNow" : "Step").Sized(size, size);
        Image picture = Skin.Picture(disc.Object, "Sign", order < 0 ? "Check" : sign).Place(new(0.5f), new(size * 0.58f));
        picture.Color = Color.White with { A = order > 0 ? 0.5f : 1 };
    }

    static void Dress(Button button, bool isRed)
    {
        Skin.Dress(button, isRed ? ButtonKind.Main : ButtonKind.Plain);
        button.Label.AutoSize = (7, (isRed ? 16 : 12.5f) * (IsPhone ? 1.1f : 1));
    }
}

/// <summary>A thin line at the left of what an input has put on its slip.</summary>
sealed class SlipRule : Graphic
{
    public SlipRule() => TakesPointerHits = false;

    public override void Draw(QuadList quads)
    {
        Area area = Rect.Area;
        // Drawn 5 left of the row, in the gap of 9 before it. An empty row is only as wide as its
        // padding of 3 and gets no line.
        if (area.Width > 4) quads.Add(new(area.X - 5, area.Y + 2, 1, area.Height - 4), Palette.Ink with { A = 0.25f });
    }
}
