public sealed partial class MenuPopupUI
{
    /// <summary>With room for a line between the text and the answers, and without it.</summary>
    public static readonly Template<MenuPopupUI>
        Described = new(parent => Build(parent, "PopupDescribed", described: true)),
        Plain = new(parent => Build(parent, "Popup", described: false));

    /// <summary>
    /// Builds both variants. Only the described one gets a textDescription, so code that fills in a
    /// popup must allow for its absence in the plain one.
    /// </summary>
    static MenuPopupUI Build(SceneObject parent, string name, bool described)
    {
        const float width = 460, textHeight = 148;
        SceneObject shade = Skin.Shade(parent, name);
        var popup = shade.Add<MenuPopupUI>();
        SceneObject window = Skin.Dialog(shade, "Window", width);
        popup.textTitle = Skin.Title(window, "Title");
        // The list is 400 wide and 148 high; a longer text scrolls inside it, so the window does
        // not grow.
        popup.scrollContent = Skin.List(window, "Content").Sized(width - 60, textHeight);
        popup.textContent = Skin.Text(popup.scrollContent.Content, "Text", size: 13);
        if (described)
        {
            popup.textDescription = Skin.Message(window, "Description", size: 12);
            popup.textDescription.Color = Palette.Faded;
        }
        SceneObject answers = Skin.Answers(window);
        popup.button0 = Skin.Answer(answers, "Button0", "");
        // The back key of Android gives whatever answer is put on button0.
        popup.button0.Object.Add<InvokeButtonOnAndroidBack>();
        popup.button1 = Skin.Answer(answers, "Button1", "");
        popup.button2 = Skin.Answer(answers, "Button2", "");
        return popup;
    }

    /// <summary>
    /// Changes the resting picture and those of the other states together, so that the button keeps
    /// one colour when it is pressed. The button's Target must be an Image, and a colour without a
    /// picture throws.
    /// </summary>
    static void ShowColor(Button button, ButtonColor color)
    {
        string picture = color switch
        {
            ButtonColor.Green => "GreenButton",
            ButtonColor.Red => "MainButton",
            ButtonColor.Brown => "PlainButton",
            _ => throw new ArgumentOutOfRangeException(nameof(color), "There is no defined sprite for " + color),
        };
        (((Image)button.Target!).Sprite, button.Sprites) = (SkinPictures.Get(picture), SkinPictures.StatesOf(picture));
    }
}
