/*
 * Builds the controls that the kit's screens share: buttons, input fields, switches and scrolling
 * lists. The builders make a group under the given parent, add its image and control, and place
 * the parts by fixed measures; the caller then places most of the results and binds their events.
 * Almost all controls pass through Reachable, which adds the Focusable that TabOrder later links
 * together. Pictures, colours and labels come from the other half of KitLook.
 */
using PentrixNet.Foundation;
using PentrixNet.Utils;
using Velmor;
using ButtonStyle = PentrixNet.UserInterface.AlertController.ButtonStyle;

namespace PentrixNet.UserInterface;

static partial class KitLook
{
    /// <summary>
    /// The five white tints leave a control's picture as it is, so its states show through the
    /// sprites. Only the content of a disabled control is dimmed, to 0.45.
    /// </summary>
    static readonly ControlTints lighter = new(Color.White, Color.White, Color.White, Color.White, Color.White) { DisabledContent = 0.45f };

    /// <summary>
    /// Sprites are found by name: "Cancel" gives CancelHovered, CancelPressed and CancelDisabled.
    /// The third state gets none, and a picture that the bundle lacks is null as well.
    /// </summary>
    public static ControlSprites StatesOf(string name) => new(Picture(name + "Hovered"), Picture(name + "Pressed"), null, Picture(name + "Disabled"));

    /// <param name="key">left out: code writes the text</param>
    public static Button Push(SceneObject parent, string name, string key, ButtonStyle style, string sign = "", float size = 15)
    {
        // The style's name is also the name of its picture, so a new ButtonStyle needs pictures
        // named after it.
        SceneObject target = Skin.Group(parent, name);
        var ground = target.Add<Image>();
        (ground.Sprite, ground.Kind) = (Picture(style.ToString()), ImageKind.Sliced);
        var button = target.Add<Button>();
        (button.Target, button.Sprites, button.Tints) = (ground, StatesOf(style.ToString()), lighter);
        Color ink = InkOn(style);
        // At size 15 the sign is 18 large and sits 22.5 from the left edge, and the text begins at
        // 37.5. Without a sign the text is centred, with 8 free on either side.
        if (sign != "") Sign(target, sign, size * 1.2f, ink).Place(new(0, 0.5f), new(size * 1.2f), new(size * 1.5f, 0));
        button.Label = Write(target, "Label", key, size, ink, sign == "" ? Alignment.MiddleCenter : Alignment.MiddleLeft, "BodyBold")
            .Fill(sign == "" ? 8 : size * 2.5f, 1, 8, 2);
        return button.Reachable();
    }

    public static Color InkOn(ButtonStyle style) => style == ButtonStyle.Default ? OnBrass : Light;

    /// <summary>It can show a spinner in place of its text.</summary>
    public static Button CanWait(this Button button)
    {
        // Needs button.Label, which Push and Link set and RoundButton does not. Afterwards the
        // Waiting property of the added component swaps text and spinner; it does not disable the
        // button.
        var waiting = button.Object.Add<ActivityIndicatorButton>();
        (waiting.text, waiting.button) = (button.Label.Object, button);
        waiting.spinner = Spinner(button.Object, 26).Object;
        // The button is off meanwhile, but its sign is not to fade with it.
        waiting.spinner.Add<UiGroup>().IgnoresEnclosingGroups = true;
        waiting.spinner.SetActive(false);
        return button;
    }

    /// <summary>Only words, for what one rarely needs.</summary>
    public static Button Link(SceneObject parent, string name, string key)
    {
        SceneObject target = Skin.Group(parent, name);
        // Invisible, but makes the whole rectangle clickable and not just the letters.
        target.Add<Image>().Color = Color.Clear;
        var button = target.Add<Button>();
        button.Tints = lighter;
        button.Label = Write(target, "Label", key, 14, Brass, font: "BodyBold");
        return button.Reachable();
    }

    public static Button RoundButton(SceneObject parent, string sign, float size = 32)
    {
        SceneObject target = Skin.Group(parent, sign).Place(new(0.5f), new(size));
        var disc = target.Add<Image>();
        (disc.Sprite, disc.Color) = (Picture("WhiteDisc"), Raised);
        var button = target.Add<Button>();
        Sign(target, sign, size * 0.56f);
        return button.Reachable();
    }

    /// <summary>A field with its name above it, 61 high; what is wrong with it goes below.</summary>
    public static InputField Field(SceneObject parent, string name, string key, float y, float right = 12)
    {
        // The height is made up of the caption from 0 to 18, a gap of 3, and the field from 21 to
        // 61. A change to one of them must be carried over to the others.
        SceneObject place = Skin.Group(parent, name).Across(y, 61, 20, 20);
        Write(place, "Caption", key, 13.5f, Faded).Across(0, 18);
        SceneObject target = Skin.Group(place, "Field").Across(21, 40);
        var ground = target.Add<Image>();
        (ground.Sprite, ground.Kind) = (Picture("Field"), ImageKind.Sliced);
        var field = target.Add<InputField>();
        field.Target = ground;
        field.Sprites = new(Selected: Picture("FieldSelected"));
        field.Tints = lighter;
        field.MaxLength = 200;
        // An Eye is 36 wide and centred 20 from the right edge, so it covers 2 to 38. A field that
        // gets one needs a right margin of at least 38, or the text runs beneath it.
        SceneObject view = Skin.Group(target, "View").Fill(12, 2, right, 2);
        view.Add<ClipRect>();
        // Write makes text shrink and shorten to fit. Both are turned off below, so what is typed
        // keeps its size and is cut by the ClipRect.
        field.Shown = Write(view, "Text");
        (field.Shown.AutoSize, field.Shown.Shortens) = (null, false);
        return field.Reachable();
    }

    /// <summary>An eye in the field: on while the text is hidden.</summary>
    public static Toggle Eye(InputField field)
    {
        SceneObject target = Skin.Group(field.Object, "ShowPassword").Place(new(1, 0.5f), new(36, 36), new(-20, 0));
        target.Add<Image>().Color = Color.Clear;
        var toggle = target.Add<Toggle>();
        SceneObject open = Sign(target, "Eye", 20, Faded).Object, closed = Sign(target, "EyeOff", 20, Light).Object;
        // Set by hand, because the toggle is switched on before its handler is bound and nothing
        // else would hide this sign at the start.
        closed.SetActive(false);
        (toggle.Mark, toggle.IsOn) = (open, true);
        toggle.Changed.Bind(hidden =>
        {
            // The open eye is the toggle's Mark, so only the closed one has to be switched here.
            closed.SetActive(!hidden);
            if (Preferences.IsDesktop) field.Activate();   // one writes on; on other devices it would bring up their keyboard
        });
        return toggle;
    }

    /// <summary>A line with a switch at its left.</summary>
    public static ToggleButton Switch(SceneObject parent, string name, string key, float y)
    {
        SceneObject line = Skin.Group(parent, name).Across(y, 40, 20, 20);
        line.Add<Image>().Color = Color.Clear;
        var toggle = line.Add<ToggleButton>();
        toggle._ui.onLayer = Layer("SwitchOn");
        toggle._ui.offLayer = Layer("SwitchOff");
        // The button covers the whole line, so a click on the words works the switch too.
        line.Add<Button>().Click.Bind(toggle.OnButtonClicked);
        line.Get<Button>()!.Reachable();
        // The switch picture takes up 0 to 42 from the left, so the text starts 10 after it.
        Write(line, "Label", key, 14, wrap: true).Fill(52);
        return toggle;

        SceneObject Layer(string picture)
        {
            Image layer = Flat(line, picture, Color.White).Place(new(0, 0.5f), new(42, 24), new(21, 0));
            layer.Sprite = Picture(picture);
            return layer.Object;
        }
    }

    /// <summary>Lets keyboard and controller reach a control; a line around it shows where they are.</summary>
    /// <param name="marksInside">where what lies outside the control would be cut off</param>
    public static T Reachable<T>(this T control, bool marksInside = false) where T : Selectable
    {
        float edge = marksInside ? 0 : -4;
        Image mark = Tinted(control.Object, "FocusLine", Color.White).Fill(edge, edge, edge, edge);
        // Keeps the line out of any layout that arranges the control's children.
        mark.Object.Add<LayoutElement>().Ignore = true;
        mark.Object.SetActive(false);
        control.Object.Add<Focusable>().mark = mark.Object;
        return control;
    }

    /// <summary>The way of the Tab key, which begins again after the last one.</summary>
    public static void TabOrder(params Selectable[] controls)
    {
        // The remainder leads the last control back to the first: of three, number 2 goes to (2 +
        // 1) % 3 = 0. Every control must have been through Reachable, or its Focusable is null
        // here, and at least one must be given, since the first is marked below.
        for (int i = 0; i < controls.Length; i++) controls[i].Object.Get<Focusable>()!.next = controls[(i + 1) % controls.Length].Object.Get<Focusable>();
        controls[0].Object.Get<Focusable>()!.firstFocusable = true;
    }

    /// <summary>Something longer than its place. What it shows goes under its content, which hangs from the upper left corner.</summary>
    public static ScrollView Scrolling(SceneObject parent, string name, bool horizontal = false)
    {
        const float bar = 5;
        var list = Skin.Group(parent, name).Add<ScrollView>();
        (list.Horizontal, list.Vertical) = (horizontal, !horizontal);
        // A vertical list keeps 12 free at the right, 5 for the bar and 7 as a gap. A horizontal
        // one has no bar and uses the full width.
        SceneObject view = Skin.Group(list.Object, "Viewport").Fill(right: horizontal ? 0 : bar + 7);
        // Gives the pointer something to hit in the gaps between the entries as well.
        view.Add<Image>().Color = Color.Clear;
        view.Add<ClipRect>();
        SceneObject content = Skin.Group(view, "Content");
        // A vertical list hangs from the upper edge, as wide as the view and 0 high until
        // something sizes it. A horizontal one starts at the left edge, as high as the view and 0
        // wide.
        RectTransform rect = content.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = horizontal
            ? (Vector2.Zero, new Vector2(0, 1), new Vector2(0, 0.5f))
            : (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        (rect.SizeDelta, rect.AnchoredPosition) = (default, default);
        (list.Viewport, list.Content) = (view, content);
        if (horizontal) return list;

        SceneObject track = Skin.Group(list.Object, "Scrollbar");
        // Anchored to the right edge over the full height, with the bar's width reaching inwards
        // into the space that the view left free.
        track.Rect.AnchorMin = new(1, 0);
        track.Rect.AnchorMax = Vector2.One;
        track.Rect.OffsetMin = new(-bar, 0);
        track.Rect.OffsetMax = default;
        track.Add<Image>().Color = Well;
        var scrollbar = track.Add<Scrollbar>();
        SceneObject handle = Skin.Group(track, "Handle");
        var grip = handle.Add<Image>();
        grip.Color = Edge;
        (scrollbar.Target, scrollbar.Handle) = (grip, handle);
        list.VerticalBar = scrollbar;
        return list;
    }
}
