/*
 * Builds the frame of a page outside a match and the parts that go on it. Page lays a background
 * and a veil over the whole screen and puts a sheet of fixed size in the middle, with back button,
 * title and a hidden main button; callers add their content to that sheet. The other methods make
 * buttons with signs, pictures, choices, steppers and bars from the shared helpers of this class.
 * Each component gets references to its children while it is built, and some steps, such as
 * setting a value, must wait until those are there.
 */
namespace Velmor;

/// <summary>What the pages outside a match are made of.</summary>
public static partial class Skin
{
    /// <summary>The frame of a page. What it shows goes on its <see cref="Velmor.Page.Sheet"/>.</summary>
    public static Page Page(SceneObject parent, string name, string titleTerm)
    {
        SceneObject screen = Group(parent, name);
        var page = screen.Add<Page>();
        // Sits on the outermost object, so background, veil and sheet belong to one group.
        page.Fading = screen.Add<UiGroup>();
        page.Background = Painting(screen, "Background", framed: false);
        // Painting switches this off for its picture; a page needs it on, so that the pointer does
        // not reach what lies behind.
        page.Background.Picture.TakesPointerHits = true;
        page.Veil = Group(screen, "Veil");
        page.Veil.Add<Image>().Color = Color.Hex("#160C07") with { A = 0.5f };

        // Velmor.Page is written out because Page alone means this method here.
        SceneObject sheet = page.Sheet = Group(screen, "Sheet").Place(new(0.5f), new(Velmor.Page.Width, Velmor.Page.Height));
        page.BackButton = IconButton(sheet, "Back", "Back").At(8, 8, 34, 34);
        page.BackButton.Object.Add<InvokeButtonOnAndroidBack>();
        // Starts 10 to the right of the back button, which ends at 8 + 34 = 42. A long title stays
        // on one line and shrinks from 26 to 14.
        page.Title = Title(sheet, "Title", titleTerm).At(52, 8, 620, 34);
        page.Title.Size = 26;
        page.Title.Align = Alignment.MiddleLeft;
        page.Title.Wrap = false;
        page.Title.AutoSize = (14, 26);
        page.MainButton = MainButton(sheet);
        return page;
    }

    static Button MainButton(SceneObject sheet)
    {
        // Has no text and is hidden at first; a page that wants it sets the label and switches the
        // object on. Its text may grow to 26 instead of the usual 16, as the button is larger than
        // other main ones.
        Button button = Button(sheet, "Main", "", ButtonKind.Main).AtFoot(684, 472, 268, 60);
        button.Label.AutoSize = (12, 26);
        button.Object.SetActive(false);
        return button;
    }

    /// <summary>A button whose text stands at the left, behind a sign.</summary>
    public static Button SignButton(SceneObject parent, string name, string term, string icon, float iconSize = 18, ButtonKind kind = ButtonKind.Plain)
    {
        Button button = Button(parent, name, term, kind);
        // Makes room for the sign: at size 18 the text starts at 38, while the sign covers 12 to
        // 30 around its middle at 21.
        button.Object.Get<HorizontalLayoutGroup>()!.Padding = new(iconSize + 20, 12, 2, 4);
        button.Label.Align = Alignment.MiddleLeft;
        Image sign = Picture(button.Object, "Icon", icon).Place(new(0, 0.5f), new(iconSize, iconSize), new(12 + iconSize / 2, 1));
        // Keeps the button's layout group from placing the sign as a cell beside the label.
        sign.Object.Add<LayoutElement>().Ignore = true;
        sign.TakesPointerHits = false;
        return button;
    }

    /// <summary>A dark plate without a frame, for rows and numbers.</summary>
    public static SceneObject DarkPlate(SceneObject parent, string name) => Stretched(parent, name, "DarkPlate").Object;

    /// <summary>Lies under what is chosen.</summary>
    public static SceneObject LitPlate(SceneObject parent, string name) => Stretched(parent, name, "LitPlate").Object;

    /// <summary>
    /// The view clips picture and shade, while the frame hangs on the outer object and is not
    /// clipped. A framed picture is inset by 1.5 on each side, so that its edge lies within the
    /// frame.
    /// </summary>
    public static Painting Painting(SceneObject parent, string name, Sprite? picture = null, bool framed = true, PaintingShade shade = PaintingShade.None)
    {
        SceneObject room = Group(parent, name), view = Group(room, "View");
        if (framed) view.Fill(1.5f, 1.5f, 1.5f, 1.5f);
        view.Add<ClipRect>();
        var painting = room.Add<Painting>();
        painting.View = view.Rect;
        painting.Picture = Picture(view, "Picture");
        (painting.Picture.TakesPointerHits, painting.Picture.KeepAspect) = (false, false);
        // Set once View and Picture are joined to the painting.
        painting.Sprite = picture;
        if (shade != PaintingShade.None) Shade(view, shade);
        if (framed) Stretched(room, "Frame", "PictureFrame");
        return painting;
    }

    /// <summary>
    /// Any kind other than Left and LeftHalf gets the shade at the bottom, even None, so the caller
    /// has to sort None out first.
    /// </summary>
    static void Shade(SceneObject view, PaintingShade kind)
    {
        Image shade = Picture(view, "Shade", kind switch { PaintingShade.Left => "SeatShade", PaintingShade.LeftHalf => "TextShade", _ => "BottomShade" });
        (shade.KeepAspect, shade.TakesPointerHits) = (false, false);
    }

    /// <summary>Two or three answers side by side, one of which holds.</summary>
    public static Choice Choice(SceneObject parent, string name, params string[] terms)
    {
        // Needs at least one term, since the first part is switched on at the end.
        SceneObject field = Group(parent, name);
        Frame(field, "Field");
        Prefer(field, height: 30);
        var choice = field.Add<Choice>();
        var group = field.Add<ToggleGroup>();
        choice.Parts = [.. terms.Select((term, i) => Part(field, term, i, terms.Length))];
        for (int i = 0; i < terms.Length; i++)
        {
            // A copy for each round: the handlers share the loop's own variable and would all
            // report terms.Length once the loop is over.
            int number = i;
            choice.Parts[i].Group = group;
            choice.Parts[i].Changed.Bind(on =>
            {
                // A part that goes off says so too; only the one that goes on is passed on, so a
                // change from 0 to 2 is reported as 2.
                if (on) choice.Changed.Raise(number);
            });
        }
        // The first answer holds from the start, without a report to anyone.
        choice.Parts[0].SetWithoutNotify(true);
        return choice;
    }

    /// <summary>
    /// Each part takes an equal share of the width by its anchors: the second of three spans one
    /// third to two thirds. Insets of 2 leave a gap of 4 between neighbours.
    /// </summary>
    static Toggle Part(SceneObject field, string term, int index, int count)
    {
        // The object is named after what follows the first slash, so "A/B" gives "B"; without a
        // slash IndexOf is -1 and the whole term is used.
        SceneObject part = Group(field, term[(term.IndexOf('/') + 1)..]);
        (part.Rect.AnchorMin, part.Rect.AnchorMax) = (new((float)index / count, 0), new((index + 1f) / count, 1));
        (part.Rect.OffsetMin, part.Rect.OffsetMax) = (new(2, 2), new(-2, -2));
        // Takes the presses, because the lit plate lets the pointer through.
        part.Add<Image>().Color = Color.Clear;
        var toggle = part.Add<Toggle>();
        toggle.Mark = LitPlate(part, "Mark");
        Label label = Text(part, "Label", term).Fill(6, 1, 6, 1);
        label.Font = "BodyBold";
        label.Align = Alignment.MiddleCenter;
        label.Wrap = false;
        label.AutoSize = (9, 12);
        return toggle;
    }

    /// <summary>A field with an arrow at each end, over whose whole end the arrow is pressed.</summary>
    public static Stepper Stepper(SceneObject parent, string name)
    {
        // The field is a button of its own, so its middle can be pressed as well as the two ends.
        Button field = Control<Button>(parent, name, "Field");
        Prefer(field.Object, height: 40);
        var stepper = field.Object.Add<Stepper>();
        (stepper.Field, stepper.Previous, stepper.Next) = (field, End(field.Object, "Previous", "ArrowLeft", 0), End(field.Object, "Next", "ArrowRight", 1));
        return stepper;
    }

    /// <summary>
    /// The side is both anchor and pivot: 0 holds the end to the left edge, 1 to the right, each
    /// over the full height.
    /// </summary>
    static Button End(SceneObject field, string name, string arrow, float side)
    {
        const float width = 26;
        SceneObject end = Group(field, name);
        (end.Rect.AnchorMin, end.Rect.AnchorMax, end.Rect.Pivot) = (new(side, 0), new(side, 1), new(side, 0.5f));
        (end.Rect.SizeDelta, end.Rect.AnchoredPosition) = (new(width, 0), default);
        // The clear image takes presses over the full width of 26, while only the arrow, as
        // Target, is tinted.
        end.Add<Image>().Color = Color.Clear;
        var button = end.Add<Button>();
        Image sign = Picture(end, "Arrow", arrow).Place(new(0.5f), new(14, 14), new(side == 0 ? -1 : 1, 0));
        (button.Target, button.Tints, sign.TakesPointerHits) = (sign, arrowTints, false);
        return button;
    }

    /// <summary>
    /// The ends get no state pictures, so these tints alone show their state.
    /// </summary>
    static readonly ControlTints arrowTints = new(Color.White with { A = 0.6f }, Color.White, Palette.Brass,
        Color.White with { A = 0.6f }, Color.White with { A = 0.2f });

    public static Progress Progress(SceneObject parent, string name)
    {
        SceneObject track = Group(parent, name);
        Frame(track, "SliderTrack").TakesPointerHits = false;
        Prefer(track, 120, 8);
        var progress = track.Add<Progress>();
        // Must be set before Share, whose setter moves the fill's right anchor and switches its
        // object on or off. A share of 0.25 fills 30 of 120 units; 0 hides the fill.
        progress.Fill = Group(track, "Fill");
        Frame(progress.Fill, "SliderFill").TakesPointerHits = false;
        progress.Share = 0;
        return progress;
    }
}
