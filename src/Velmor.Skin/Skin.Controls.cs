/*
 * Builds the skin's controls as small trees of objects under a parent and returns the component
 * that runs each. Button, IconButton, Tab, Dropdown, Input and the rows of a dropdown go through
 * Control, which puts frame and control on one object and joins them by Target, Sprites and Tints.
 * Toggle, Slider and Scrollbar join these themselves, because a child shows their state. Each
 * method then makes the remaining children and hands the control those it has to move, fill or
 * show. Pictures laid over a control mostly take no pointer hits, so that the press reaches the
 * control.
 */
namespace Velmor;

public static partial class Skin
{
    /// <summary>
    /// Shared by tabs, dropdowns and input fields, so that they line up in one row; buttons take
    /// their height from their kind.
    /// </summary>
    const float ControlHeight = 26;

    public static Button Button(SceneObject parent, string name, string term, ButtonKind kind = ButtonKind.Plain)
    {
        // The name of the enum member is part of the picture's name: Main asks for "MainButton".
        // Renaming a member changes the picture that is looked up, here and in Dress.
        Button button = Control<Button>(parent, name, kind + "Button");
        var padding = button.Object.Add<HorizontalLayoutGroup>();
        (float side, float height, float size) = kind switch
        {
            ButtonKind.Main => (18, 42, 16),
            ButtonKind.Small => (9, 23, 11),
            _ => (14f, 30, 12f),
        };
        padding.Padding = new(side, side, 2, 4);
        padding.ControlWidth = padding.ControlHeight = padding.ExpandWidth = padding.ExpandHeight = true;
        Prefer(button.Object, height: height);
        // The text stays on one line and shrinks to 60 percent of its size at the least: 16 on a
        // main button may go down to 9.6.
        Label label = Text(button.Object, "Label", term, size);
        (label.Align, label.Wrap, label.AutoSize) = (Alignment.MiddleCenter, false, (size * 0.6f, size));
        label.Font = kind == ButtonKind.Main ? "Headline" : "BodyBold";
        // Dress and the callers that restyle the text reach it through this field.
        button.Label = label;
        return button;
    }

    /// <summary>Makes a button look like one of another kind; its size stays.</summary>
    public static void Dress(Button button, ButtonKind kind)
    {
        // Frame, state pictures and font change together, or the button would fall back to its
        // former kind when the pointer touches it. Height, padding and text size stay as Button
        // set them. The button needs a Label.
        if (button.Target is Image frame) frame.Sprite = SkinPictures.Get(kind + "Button");
        button.Sprites = SkinPictures.StatesOf(kind + "Button");
        button.Label.Font = kind == ButtonKind.Main ? "Headline" : "BodyBold";
    }

    /// <param name="sprite">a picture of the skin; others are set on the child "Icon"</param>
    public static Button IconButton(SceneObject parent, string name, string sprite)
    {
        Button button = Control<Button>(parent, name, "RoundButton");
        // The size is given twice: Place sets it where the parent does not arrange its children,
        // Prefer where a layout group does.
        button.Object.Place(new(0.5f), new(28, 28));
        Prefer(button.Object, 28, 28);
        // The insets leave 16 by 16 of the 28 by 28 for the icon, slightly off the middle in
        // height.
        Picture(button.Object, "Icon", sprite).Fill(6, 7, 6, 5).TakesPointerHits = false;
        return button;
    }

    /// <summary>
    /// Compares only the start of the name, so a picture whose name adds something to "RoundButton"
    /// counts too. Without an image or a sprite the answer is false.
    /// </summary>
    public static bool IsRound(SceneObject control) => control.Get<Image>()?.Sprite?.Name.StartsWith("RoundButton", StringComparison.Ordinal) == true;

    public static Toggle Toggle(SceneObject parent, string name, string term)
    {
        var toggle = Row(parent, name).Add<Toggle>();
        // The whole line is pressed, but only the box shows the state.
        toggle.Object.Add<Image>().Color = Color.Clear;
        Image box = Picture(toggle.Object, "Box", "ToggleBox");
        Prefer(box.Object, 18, 18);
        (toggle.Target, toggle.Sprites, toggle.Tints) = (box, SkinPictures.StatesOf("ToggleBox"), SkinPictures.Tints);
        Image mark = Picture(box.Object, "Mark", "ToggleMark");
        mark.TakesPointerHits = false;
        toggle.Mark = mark.Object;
        Text(toggle.Object, "Label", term);
        return toggle;
    }

    /// <summary>One of several tabs; give all of them the same <see cref="ToggleGroup"/>.</summary>
    public static Toggle Tab(SceneObject parent, string name, string term, ToggleGroup? group = null)
    {
        Toggle tab = Control<Toggle>(parent, name, "Tab");
        var padding = tab.Object.Add<HorizontalLayoutGroup>();
        padding.Padding = new(14, 14, 4, 3);
        padding.ControlWidth = padding.ControlHeight = padding.ExpandWidth = padding.ExpandHeight = true;
        Prefer(tab.Object, height: ControlHeight);
        SceneObject mark = Group(tab.Object, "Mark");
        // Without this the tab's layout group would treat the mark as a second cell and put it
        // beside the label.
        mark.Add<LayoutElement>().Ignore = true;
        Frame(mark, "TabOn").TakesPointerHits = false;
        tab.Mark = mark;
        Label label = Text(tab.Object, "Label", term);
        (label.Font, label.Align, label.Wrap) = ("BodyBold", Alignment.MiddleCenter, false);
        tab.Group = group;
        return tab;
    }

    public static Slider Slider(SceneObject parent, string name, float min, float max, bool wholeNumbers)
    {
        var slider = Group(parent, name).Add<Slider>();
        // Invisible, but it lets the whole area of the slider take the pointer, since track and
        // fill let it through.
        slider.Object.Add<Image>().Color = Color.Clear;
        Prefer(slider.Object, 120, 18);
        // The track spans the width at half height and is 12 shorter than the slider: 108 of 120,
        // which leaves room at the ends for the handle.
        SceneObject track = Group(slider.Object, "Track");
        (track.Rect.AnchorMin, track.Rect.AnchorMax, track.Rect.SizeDelta) = (new(0, 0.5f), new(1, 0.5f), new(-12, 8));
        Frame(track, "SliderTrack").TakesPointerHits = false;
        SceneObject fill = Group(track, "Fill");
        Frame(fill, "SliderFill").TakesPointerHits = false;
        Image handle = Picture(track, "Handle", "SliderHandle").Place(new(0, 0.5f), new(18, 18));
        (slider.Target, slider.Sprites, slider.Tints) = (handle, SkinPictures.StatesOf("SliderHandle"), SkinPictures.Tints);
        (slider.Min, slider.Max, slider.WholeNumbers) = (min, max, wholeNumbers);
        (slider.Handle, slider.Fill) = (handle.Object, fill);
        return slider;
    }

    /// <summary>
    /// The direction only sets IsVertical; thickness and place are left to the caller, as List does
    /// for its own bar.
    /// </summary>
    public static Scrollbar Scrollbar(SceneObject parent, string name, bool vertical = true)
    {
        SceneObject track = Group(parent, name);
        Frame(track, "ScrollTrack");
        var bar = track.Add<Scrollbar>();
        bar.IsVertical = vertical;
        SceneObject handle = Group(track, "Handle");
        (bar.Target, bar.Sprites, bar.Tints) = (Frame(handle, "ScrollHandle"), SkinPictures.StatesOf("ScrollHandle"), SkinPictures.Tints);
        bar.Handle = handle;
        return bar;
    }

    /// <summary>Rows go under the list's content, which places them from top to bottom.</summary>
    public static ScrollView List(SceneObject parent, string name)
    {
        const float bar = 10;
        var list = Group(parent, name).Add<ScrollView>();
        // Keeps 12 free at the right: 10 for the bar and 2 as a gap.
        SceneObject view = Group(list.Object, "Viewport").Fill(right: bar + 2);
        // Gives the pointer something to hit in the gaps between rows and below the last one.
        view.Add<Image>().Color = Color.Clear;
        view.Add<ClipRect>();
        SceneObject content = Column(view, "Content", 4);
        // Tied to the upper edge with its pivot there and as wide as the viewport, so the content
        // grows downwards when the fitter below changes its height.
        RectTransform rect = content.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1), Vector2.One, new(0.5f, 1));
        (rect.SizeDelta, rect.AnchoredPosition) = (default, default);
        content.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        (list.Viewport, list.Content) = (view, content);
        // Stands at the right edge over the full height of the list; the pivot at its right side
        // keeps all 10 units inside.
        Scrollbar scrollbar = Scrollbar(list.Object, "Scrollbar");
        (scrollbar.Rect.AnchorMin, scrollbar.Rect.AnchorMax, scrollbar.Rect.Pivot) = (new(1, 0), Vector2.One, new(1, 0.5f));
        (scrollbar.Rect.SizeDelta, scrollbar.Rect.AnchoredPosition) = (new(bar, 0), default);
        list.VerticalBar = scrollbar;
        return list;
    }

    public static Dropdown Dropdown(SceneObject parent, string name)
    {
        Dropdown dropdown = Control<Dropdown>(parent, name, "Field");
        Prefer(dropdown.Object, 140, ControlHeight);
        // The 24 at the right are for the arrow, which is 12 wide around a point 14 from the edge
        // and so covers 8 to 20.
        dropdown.Caption = Text(dropdown.Object, "Label").Fill(10, 3, 24, 3);
        (dropdown.Caption.Wrap, dropdown.Caption.AutoSize) = (false, (8, 12));
        dropdown.CaptionPicture = Picture(dropdown.Object, "Icon").Place(new(0, 0.5f), new(16, 16), new(16, 0));
        dropdown.CaptionPicture.TakesPointerHits = false;
        Picture(dropdown.Object, "Arrow", "ArrowDown").Place(new(1, 0.5f), new(12, 12), new(-14, 0)).TakesPointerHits = false;
        dropdown.PictureRoom = 18;
        // These numbers repeat what the two builders do and must change with them: 22 is the
        // height in DropdownRow, 16 the sum of the insets 9 and 7 in DropdownList.
        dropdown.Style = new(DropdownList, DropdownRow, RowHeight: 22, Frame: 16);
        // Comes last, when caption, picture and style are in place.
        dropdown.Refresh();
        return dropdown;
    }

    static ScrollView DropdownList(SceneObject frame)
    {
        Frame(frame, "Panel");
        ScrollView list = List(frame, "Options").Fill(8, 9, 7, 7);
        // Rows must touch for the row height in the style to add up: five rows take 110, but with
        // the 4 that List puts between them they would take 126.
        list.Content.Get<VerticalLayoutGroup>()!.Spacing = 0;
        return list;
    }

    static Button DropdownRow(SceneObject content, DropdownOption option, bool chosen)
    {
        Button row = Control<Button>(content, "Option", "ListRow");
        Prefer(row.Object, height: 22);
        // An icon covers 8 to 24 from the left, so text beside it starts at 28; without one it
        // starts at 8.
        Label text = Text(row.Object, "Label").Fill(option.Sprite == null ? 8 : 28, 2, 6, 2);
        (text.Text, text.Wrap, text.AutoSize) = (option.Text, false, (8, 12));
        if (chosen) (text.Color, text.Font) = (Palette.Brass, "BodyBold");
        if (option.Sprite == null) return row;
        // Made without a picture name, because the option brings its own sprite.
        Image icon = Picture(row.Object, "Icon").Place(new(0, 0.5f), new(16, 16), new(16, 0));
        (icon.Sprite, icon.TakesPointerHits) = (option.Sprite, false);
        return row;
    }

    public static InputField Input(SceneObject parent, string name, string placeholderTerm)
    {
        InputField input = Control<InputField>(parent, name, "Field");
        Prefer(input.Object, 140, ControlHeight);
        // Text longer than the field is cut off at this inner edge instead of running over the
        // frame. Placeholder and typed text share it, so both start at the same place.
        SceneObject view = Group(input.Object, "View").Fill(8, 3, 8, 3);
        view.Add<ClipRect>();
        input.Placeholder = Text(view, "Placeholder", placeholderTerm);
        (input.Placeholder.Color, input.Placeholder.Wrap) = (Palette.Faded with { A = 0.6f }, false);
        // Rich is off so that tags somebody types appear as plain characters.
        input.Shown = Text(view, "Text");
        (input.Shown.Rich, input.Shown.Wrap) = (false, false);
        return input;
    }

    /// <summary>A control whose own object bears the frame with a picture for each state.</summary>
    static T Control<T>(SceneObject parent, string name, string picture) where T : Selectable, new()
    {
        SceneObject target = Group(parent, name);
        Image frame = Frame(target, picture);
        var control = target.Add<T>();
        control.Target = frame;
        // When the picture is not found, the control keeps its own defaults for states and tints.
        if (frame.Sprite != null) (control.Sprites, control.Tints) = (SkinPictures.StatesOf(picture), SkinPictures.Tints);
        return control;
    }
}
