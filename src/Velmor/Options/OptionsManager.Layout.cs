/*
 * Builds the options screen on a given canvas: background, window with title, language list and
 * close button, then the sheets, the foot and the credits page. The template fills the fields of
 * the new OptionsManager on the way, and the order matters, because AddBackground hangs its
 * picture on OptionsPanel and AddFoot its buttons on window. The screen is left hidden; OnEnabled
 * puts in the values when it is shown.
 */
using Reworked.Options;

public sealed partial class OptionsManager
{
    /// <summary>
    /// The sheets leave 24 free on either side, 720 - 2 * 24 = 672, as does the foot, whose last
    /// button ends at 578 + 118 = 696.
    /// </summary>
    const float Width = 720, Height = 440, SheetWidth = 672, SheetHeight = 288;

    /// <summary>The window, hidden, on the canvas that it is given.</summary>
    public static readonly Template<OptionsManager> Template = new(parent =>
    {
        SceneObject screen = Skin.Group(parent, "OptionsPanel");
        var options = screen.Add<OptionsManager>();
        options.OptionsPanel = screen;
        options.preview = screen.Add<AudioSource>();
        (options.preview.Group, options.preview.Clip) = (MIXER_VAR_UI_VALUE, AudioClip.Sound(nameof(SoundEnum.CommonBgGreenButton)));
        options.AddBackground();

        SceneObject window = options.window = Skin.Window(screen, "Window", Width, Height);
        window.Add<FittedWindow>();
        Label title = Skin.Title(window, "Title", "Options/Title").At(28, 16, 400, 34);
        (title.Size, title.Align) = (24, Alignment.MiddleLeft);
        options.languageSelection = Skin.Dropdown(window, "Language").At(516, 20, 140, 28);
        options.languageSelection.Style = options.languageSelection.Style! with { Wider = 80 };   // for those that say why they cannot be chosen
        // OfferLanguages fills the list each time the screen opens and selects without notifying,
        // so this runs only for a choice of the player.
        options.languageSelection.Changed.Bind(options.OnLanguageChosen);
        Button close = Skin.IconButton(window, "Close", "Close").At(668, 18, 30, 30);
        close.Object.Add<InvokeButtonOnAndroidBack>();
        close.Click.Bind(options.Close);
        options.AddSheets();
        options.AddFoot();
        // The page gets CreditsExit as its way out, the same that Close takes, so both report the
        // return to the settings.
        options.Credits = CreditsPage.Make(screen, options.CreditsExit);
        screen.SetActive(false);
        return options;
    });

    /// <summary>In the menu the window lies on the soft painting, in a match on the board.</summary>
    void AddBackground()
    {
        background = Skin.Painting(OptionsPanel, "Background", framed: false);
        background.Picture.TakesPointerHits = true;
        // The veil is a child of the painting and vanishes with it when OnEnabled hides the
        // background in a match.
        Skin.Group(background.Object, "Veil").Add<Image>().Color = Color.Hex("#160C07") with { A = 0.45f };
    }

    void AddFoot()
    {
        Skin.SignButton(window, "Rulebook", "Options/Rulebook", "Book", 16).At(24, 384, 128, 32).Click.Bind(OpenRulebook);
        Skin.SignButton(window, "Credits", "Options/Credits", "People", 16).At(158, 384, 118, 32).Click.Bind(CreditsOpen);
        loginAccountsButton = Skin.SignButton(window, "Account", "MainMenu/Account", "Person", 16).At(578, 384, 118, 32);
        loginAccountsButton.Click.Bind(OnShowLoginSettingsClicked);
        // Fits between the buttons with 10 to spare on each side: Credits ends at 276, and this
        // runs from 286 to 568, before Account at 578.
        notKept = Skin.Message(window, "NotKept", "Options/NotKept").At(286, 384, 282, 32);
        notKept.Color = Palette.Warning;
        notKept.AutoSize = (8, 12);
        // OnFrame decides from then on, showing it as long as the preferences cannot be kept.
        notKept.Object.SetActive(false);
    }
}
