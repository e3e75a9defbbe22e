/*
 * Builds the battle frame once and wires its buttons. Template makes the shades on a canvas of
 * their own, then the frame with both armies and both CombatControls, and at last two parts for
 * the middle: totals and question. Those two lie over each other, and ShowMiddle activates one and
 * hides the other. The buttons are bound here for good; what they do depends on the actions that
 * UpdateDoneButton and Ask store later.
 */
namespace Velmor.UI;

public sealed partial class CombatPanel
{
    /// <summary>
    /// An upper limit: AddQuestion takes less when the frame is narrower than 800.
    /// </summary>
    const float QuestionWidth = 500;

    /// <summary>By <see cref="PanelSide"/>.</summary>
    public CombatControls[] combatControls = [];
    public Button doneButton = null!, medal = null!;
    public Label winnerText = null!, winnerCheer = null!, possiblePowerRange = null!, abilityDescription = null!;
    SceneObject frame = null!, totalsPart = null!, questionPart = null!;
    /// <summary>Not on phones.</summary>
    Label? tieHint;
    Image questionSign = null!;
    UiGroup shades = null!;
    /// <summary>
    /// Kept as functions rather than texts, so that UpdateTexts can call them again in the new
    /// language. ShowMiddle clears the question.
    /// </summary>
    Func<string>? question, verdict;
    Action<bool>? answered;
    /// <summary>
    /// Where the frame rests when open; SlideIn returns to it.
    /// </summary>
    float bottom;

    /// <summary>What it takes of the picture, in units of its canvas.</summary>
    public float Height => bottom + frame.Rect.Height;

    public static readonly Template<CombatPanel> Template = new(parent =>
    {
        BattleMeasures measures = BattleMeasures.For(parent);
        SceneObject whole = Skin.Group(parent, "Combat");
        var panel = whole.Add<CombatPanel>();
        // Under everything else that stays on the screen.
        SceneObject shades = Skin.Canvas("Shades", CanvasOrder.Pages - 2, whole);
        panel.shades = shades.Add<UiGroup>();
        AddShades(shades, measures);

        SceneObject frame = panel.frame = Skin.Group(whole, "Frame");
        // Anchored by the middle of its lower edge, so the y position is the height of that edge
        // above the canvas's foot, and a negative one moves the frame down out of view.
        frame.Rect.AnchorMin = frame.Rect.AnchorMax = frame.Rect.Pivot = new(0.5f, 0);
        (frame.Rect.SizeDelta, frame.Rect.AnchoredPosition) = (new(measures.Width, measures.Height), new(0, panel.bottom = measures.Bottom));
        Army left = Army.Make(frame, "LeftArmy", true, measures.MechHeight), right = Army.Make(frame, "RightArmy", false, measures.MechHeight);
        Image shelf = Skin.Picture(frame, "Shelf", "Shelf").Fill(-4, -3, -4, -4);
        (shelf.KeepAspect, shelf.Kind) = (false, ImageKind.Sliced);
        // The order must match PanelSide, whose values Left and Right use as indexes into this
        // array.
        panel.combatControls = [CombatControls.Make(frame, true, measures), CombatControls.Make(frame, false, measures)];
        (panel.Left.army, panel.Right.army) = (left, right);
        panel.AddTotals(measures);
        panel.AddQuestion(measures);
        // Needs both parts, so it comes after they are built.
        panel.ShowMiddle(question: false);
        return panel;
    });

    /// <summary>Both edges and the foot of the window darken, so that the armies stand out from the board.</summary>
    static void AddShades(SceneObject canvas, BattleMeasures measures)
    {
        const float strength = 0.85f;
        foreach (bool left in (bool[])[true, false])
        {
            Image side = Shade(left ? "LeftShade" : "RightShade", "SideShade");
            (side.Rect.AnchorMin, side.Rect.AnchorMax, side.Rect.Pivot) = (new(left ? 0 : 1, 0), new(left ? 0 : 1, 1), new(0, 0.5f));
            (side.Rect.SizeDelta, side.Rect.AnchoredPosition) = (new(measures.Width / 3, 0), default);
            // Both shades have their pivot on their left edge. Mirroring the right one about it,
            // at the window's right edge, makes it spread inwards.
            if (!left) side.Transform.LocalScale = new(-1, 1, 1);
        }
        // Stretches over the whole width and rises to 1.6 times the frame's height.
        Image foot = Shade("Foot", "FadeUp");
        (foot.Rect.AnchorMin, foot.Rect.AnchorMax, foot.Rect.Pivot) = (default, new(1, 0), new(0.5f, 0));
        (foot.Rect.SizeDelta, foot.Rect.AnchoredPosition) = (new(0, measures.Height * 1.6f), default);

        Image Shade(string name, string picture)
        {
            // Stretched freely to its rectangle, and transparent to the pointer so that the board
            // beneath can still be clicked.
            Image shade = Skin.Picture(canvas, name, picture);
            (shade.KeepAspect, shade.TakesPointerHits, shade.Color) = (false, false, Color.White with { A = strength });
            return shade;
        }
    }

    void AddTotals(BattleMeasures measures)
    {
        // With a middle of 400, each total is 182 wide and centred 109.2 from the middle, so the
        // two leave a gap of about 36 between them.
        float field = measures.Middle * 0.455f, apart = measures.Middle * 0.273f;
        totalsPart = MiddlePart("Totals", measures.Middle);
        Left.overallPower = Total("LeftTotal", -apart);
        Right.overallPower = Total("RightTotal", apart);
        // Stands below the right total, with the same centre and width.
        possiblePowerRange = Skin.Text(totalsPart, "PossiblePower", size: 12).Place(new(0.5f, 1), new(field, 16), new(apart, -100));
        (possiblePowerRange.Align, possiblePowerRange.Color) = (Alignment.MiddleCenter, Palette.Faded);

        doneButton = Skin.Button(totalsPart, "Done", "GameScene/Fight", ButtonKind.Main);
        // ButtonAt.Y counts downwards from the upper edge, anchored positions upwards, hence the
        // sign.
        doneButton.Place(new(0, 1), measures.ButtonSize, measures.ButtonAt with { Y = -measures.ButtonAt.Y });
        doneButton.Click.Bind(OnDoneClicked);
        doneButton.Label.Wrap = true;   // while one waits it says more than a word
        // On phones tieHint stays null, so its users have to check for that.
        if (!PlatformManager.IsMobile)
        {
            tieHint = Skin.Text(totalsPart, "TieHint", "Battle/TieHint", 10.5f).Place(new(0.5f, 0), new(measures.Middle, 16), new(0, 24));
            (tieHint.Align, tieHint.Color, tieHint.AutoSize) = (Alignment.MiddleCenter, Palette.Faded, (7, 10.5f));
        }

        medal = Medal(totalsPart, "Map", "Medallion", 48, "CombatVictory").Object.Add<Button>();
        medal.Tints = ControlTints.None with { Pressed = Color.Hex("#D8D8D8") };
        medal.Click.Bind(OnMapClicked);

        winnerText = Skin.Ribbon(totalsPart, "Victory");
        (winnerText.Size, winnerText.AutoSize) = (21, (12, 21));
        winnerText.Fill(28, 26, 28, 5);
        // The label's parent is the ribbon itself; ShowWinnerText reaches it in the same way.
        SceneObject ribbon = winnerText.Object.Parent!.Place(new(0.5f, 1), new(400, 60), new(0, 12));
        winnerCheer = Skin.Text(ribbon, "Cheer", size: 13).Fill(28, 8, 28, 33);
        (winnerCheer.Align, winnerCheer.AutoSize) = (Alignment.MiddleCenter, (9, 13));
        // ShowWinnerText fades the ribbon in through this group and needs it to be there.
        ribbon.Add<UiGroup>().TakesPointerHits = false;
        ribbon.SetActive(false);

        Label Total(string name, float x)
        {
            Label total = Skin.Title(totalsPart, name).Place(new(0.5f, 1), new(field, 60), new(x, -64));
            (total.Size, total.Wrap) = (measures.TotalSize, false);
            return total;
        }
    }

    void AddQuestion(BattleMeasures measures)
    {
        // Leaves at least 150 free on each side: a frame 700 wide gives 400, one of 800 or more
        // gives 500.
        float width = Math.Min(QuestionWidth, measures.Width - 2 * 150);
        questionPart = MiddlePart("Question", width);
        // Keeps the inner picture, found by the name that Medal gives it, so that Ask can change
        // the sign.
        questionSign = Medal(questionPart, "Medal", "MedallionDark", 68, "").Object.Find("Sign")!.Get<Image>()!;
        abilityDescription = Skin.Text(questionPart, "Text", size: 14).Place(new(0.5f, 1), new(Math.Min(width - 20, 360), 74), new(0, -76));
        (abilityDescription.Align, abilityDescription.AutoSize) = (Alignment.MiddleCenter, (9, 14));
        // With buttons 120 wide, the centres lie at -66 and 66, which leaves 12 between them.
        float yes = measures.ButtonSize.X, y = -measures.ButtonAt.Y - 4;
        // The keyboard shortcuts find both buttons by the names "Yes" and "No", so these must not
        // change alone.
        Skin.Button(questionPart, "Yes", "Common/Yes", ButtonKind.Main).Place(new(0.5f, 1), measures.ButtonSize, new(-yes / 2 - 6, y)).Click.Bind(OnYesClicked);
        Button no = Skin.Button(questionPart, "No", "Common/No");
        no.Place(new(0.5f, 1), new(yes, PlatformManager.IsMobile ? 44 : 34), new(yes / 2 + 6, y));
        no.Click.Bind(OnNoClicked);
    }

    /// <summary>
    /// Spans the full height of the frame, centred, with a fixed width.
    /// </summary>
    SceneObject MiddlePart(string name, float width)
    {
        SceneObject part = Skin.Group(frame, name);
        (part.Rect.AnchorMin, part.Rect.AnchorMax, part.Rect.SizeDelta) = (new(0.5f, 0), new(0.5f, 1), new(width, 0));
        return part;
    }

    /// <summary>Lies half above the ledge.</summary>
    static Image Medal(SceneObject part, string name, string picture, float size, string sign)
    {
        Image medal = Skin.Picture(part, name, picture).Place(new(0.5f, 1), new(size), new(0, -2));
        // Lets the pointer through to the medal, which is itself the button in the totals.
        Skin.Picture(medal.Object, "Sign", sign).Place(new(0.5f), new(size * 0.58f)).TakesPointerHits = false;
        return medal;
    }
}
