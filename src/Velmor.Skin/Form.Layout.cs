namespace Velmor;

public sealed partial class Form
{
    const float Width = 360, FieldHeight = 30, SignSize = 44;
    /// <summary>Small buttons are too small for fingers.</summary>
    const float HeightForFingers = 34;

    SceneObject? more;

    internal static Form Make(SceneObject parent, string name, string titleTerm)
    {
        SceneObject shade = Skin.Shade(parent, name);
        var form = shade.Add<Form>();
        form.Window = Skin.Dialog(shade, "Window", Width);
        form.Title = Skin.Title(form.Window, "Title", titleTerm).Sized(-1, 28);
        (form.Title.Size, form.Title.Wrap, form.Title.AutoSize) = (22, false, (12, 22));
        return form;
    }

    /// <param name="longest">in characters; more cannot be typed</param>
    public InputField AddField(string name, string placeholderTerm, int longest, InputKind kind = InputKind.Text)
    {
        InputField field = Skin.Input(Window, name, placeholderTerm);
        field.Object.Sized(-1, FieldHeight).Get<LayoutElement>()!.MinHeight = FieldHeight;
        (field.Kind, field.MaxLength) = (kind, longest);
        field.EndEdit.Bind(_ => OnEndEdit(field));
        fields.Add(field);
        return field;
    }

    /// <summary>A field for several lines.</summary>
    public InputField AddMessageField(string name, string placeholderTerm, int longest, float height)
    {
        InputField field = AddField(name, placeholderTerm, longest);
        field.Object.Sized(-1, height).Get<LayoutElement>()!.MinHeight = height;
        field.MultiLine = field.Shown.Wrap = field.Placeholder.Wrap = true;
        field.Shown.Align = field.Placeholder.Align = Alignment.UpperLeft;
        return field;
    }

    public Label AddText(string name, string term = "") => Skin.Message(Window, name, term, 13);

    /// <summary>A medal under the title that says what it is about.</summary>
    public void AddSign(string icon)
    {
        SceneObject place = Skin.Group(Window, "Sign");
        place.Sized(-1, SignSize).Get<LayoutElement>()!.MinHeight = SignSize;
        Skin.MedalSign(place, "Medal", SignSize, icon);
    }

    /// <summary>Small buttons side by side, for what is not done every time.</summary>
    public Button AddMore(string name, string term, Action clicked)
    {
        more ??= Skin.Row(Window, "More", 8, Alignment.MiddleCenter);
        Button button = AddSmallButton(more, name, term);
        button.Click.Bind(clicked);
        return button;
    }

    public static Button AddSmallButton(SceneObject row, string name, string term)
    {
        Button button = Skin.Button(row, name, term, ButtonKind.Small);
        if (PlatformManager.IsMobile) button.Object.Sized(-1, HeightForFingers).Get<LayoutElement>()!.MinHeight = HeightForFingers;
        return button;
    }

    /// <summary>The error line, and under it the way back and the button that counts.</summary>
    /// <param name="mainLeadsBack">the left button does something else</param>
    public void AddFoot(string backTerm, Action back, string mainTerm, Action main, bool mainLeadsBack = false)
    {
        ErrorLine = Skin.Message(Window, "Error", size: 12.5f);
        (ErrorLine.Color, ErrorLine.Font, ErrorLine.Rich) = (Palette.Warning, "BodyBold", false);
        ErrorLine.Object.Add<LayoutElement>().MinHeight = 17;
        SceneObject row = Skin.Row(Window, "Answers", 12, Alignment.MiddleCenter);
        BackButton = Skin.Button(row, "Back", backTerm);
        BackButton.Object.KeepWidth(96, 34);
        BackButton.Click.Bind(back);
        MainButton = Skin.Button(row, "Main", mainTerm, ButtonKind.Main);
        MainButton.Object.KeepWidth(150, 42, takesRest: true);
        MainButton.Click.Bind(main);
        if (mainLeadsBack) BackButton = MainButton;
        BackButton.Object.Add<InvokeButtonOnAndroidBack>();
    }

    /// <summary>For a window that only tells something: one button ends it, and so do the return key and the back key.</summary>
    public void AddFoot(string term, Action done)
    {
        AddFoot("", done, term, done, mainLeadsBack: true);
        MainButton.Object.Parent!.Find("Back")!.SetActive(false);
        isNotice = true;
    }

    /// <summary>A round button in the upper right corner.</summary>
    public Button AddCornerButton(string name, string icon, Action clicked)
    {
        Button button = Skin.IconButton(Window, name, icon).Place(new Vector2(1), new(26, 26), new(-30, -34));
        button.Object.Get<LayoutElement>()!.Ignore = true;
        button.Click.Bind(clicked);
        return button;
    }
}

public static partial class Skin
{
    /// <summary>A window with fields. Fill it from top to bottom and end with the foot.</summary>
    public static Form Form(SceneObject parent, string name, string titleTerm) => Velmor.Form.Make(parent, name, titleTerm);
}
