/// <summary>Who and what the game owes thanks to; lies over the options.</summary>
static class CreditsPage
{
    /// <summary>
    /// Each name is also part of the text keys: "Fonts" needs both Credits/FontsHeading and
    /// Credits/Fonts. The order here is the order on the page.
    /// </summary>
    static readonly string[] groups = ["Game", "Fonts", "Libraries"];

    /// <summary>
    /// The page is returned hidden, so the caller has to activate it. Closing only calls leave,
    /// which therefore has to hide it again.
    /// </summary>
    public static SceneObject Make(SceneObject parent, Action leave)
    {
        SceneObject page = Skin.Shade(parent, "CreditsPage");
        SceneObject dialog = Skin.Dialog(page, "Window", 460);
        Skin.Title(dialog, "Title", "Options/Credits");
        foreach (string group in groups)
        {
            Label heading = Skin.Message(dialog, group + "Heading", $"Credits/{group}Heading", 12);
            (heading.Font, heading.Color) = ("BodyBold", Palette.Brass);
            Skin.Message(dialog, group, "Credits/" + group, 12);
        }
        Button close = Skin.Answer(Skin.Answers(dialog), "Close", "Common/Close", ButtonKind.Main);
        close.Click.Bind(leave);
        close.Object.Add<InvokeButtonOnAndroidBack>();
        page.SetActive(false);
        return page;
    }
}
