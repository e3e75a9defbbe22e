using Reworked.Options;
using Velmor.Analytics;
using Velmor.Multiplayer.Notifications;

/// <summary>The options screen: it reads everything when it opens and stores each change at once.</summary>
public sealed partial class OptionsManager
{
    static readonly string[] presetTerms =
        ["Common/Default", "Options/PaletteDoomAndGloom", "Options/PaletteMoonlight", "Options/PaletteBlackAndWhite", "Options/PaletteVintage"];

    public SceneObject OptionsPanel = null!, Credits = null!;
    SceneObject window = null!;
    Painting background = null!;
    readonly List<(Toggle Toggle, string Key)> switches = [];
    Dropdown mapColorPreset = null!, languageSelection = null!;
    Button loginAccountsButton = null!;
    Label notKept = null!;
    // Only on the desktop.
    Slider? musicSlider, soundsSlider;
    GraphicSettingsPanel? graphicSettingsPanel;
    // Only on phones.
    Dropdown? notificationsDropdown;
    /// <summary>Only in a local match, whose own setting it is.</summary>
    SceneObject undoPanel = null!;
    /// <summary>Has the same place, for the time when nothing can be undone.</summary>
    SceneObject? besideUndo;
    Choice undoSelection = null!;
    AudioSource preview = null!;
    string[] languages = [];
    /// <summary>The controls are being filled: nobody moved a slider.</summary>
    bool silence;

    public UiEvent Closed { get; } = new();
    /// <summary>The player wants to see the settings of the account.</summary>
    public UiEvent AccountWanted { get; } = new();
    // What the match does itself.
    internal readonly UiEvent<bool> DragAndDropChosen = new(), FastForwardChosen = new();
    internal readonly UiEvent GainsChosen = new(), UndoModeChosen = new(), TracksChosen = new();

    /// <summary>The menu has no board.</summary>
    bool IsInMatch => mapContainer != null;

    public void ShowOptionsPanel() => EnableOptionsPanel(true);

    public void EnableOptionsPanel(bool enable)
    {
        if (enable) Report(Screens.settings);
        else Note(ScreenPreviousNavActions.click_account_settings);
        OptionsPanel.SetActive(enable);
    }

    protected override void OnEnabled()
    {
        silence = true;
        background.Object.SetActive(!IsInMatch);
        if (!IsInMatch) background.Sprite = Page.SoftPicture;
        foreach ((Toggle toggle, string key) in switches) toggle.SetWithoutNotify(IsOn(key));
        mapColorPreset.SetWithoutNotify(StoredMapPreset(DefaultMapPreset));
        graphicSettingsPanel?.Init();
        Fill(musicSlider, PREFS_KEY_MUSIC_VOLUME, IsMusicActive);
        Fill(soundsSlider, PREFS_KEY_SOUNDS_VOLUME, IsSoundsActive);
        notificationsDropdown?.SetWithoutNotify(Prefs.GetInt(PREFS_KEY_NOTIFICATIONS, (int)DEFAULT_NOTIFICATION_SETTING));
        loginAccountsButton.Object.SetActive(!IsInMatch);
        undoPanel.SetActive(IsInMatch && Match is { IsMultiplayer: false });
        besideUndo?.SetActive(!undoPanel.ActiveSelf);
        undoSelection.SetWithoutNotify((int)(Match?.UndoType ?? default));
        OfferLanguages();
        RefreshLanguage();
        silence = false;
        Prefs.Save();   // there may be room on the disk by now
    }

    protected override void OnFrame() => notKept.Object.SetActive(Prefs.CannotBeKept);

    static void Fill(Slider? slider, string key, bool isOn)
    {
        if (slider == null) return;
        slider.SetWithoutNotify(Volumes.Stored(key));
        slider.Interactable = isOn;
    }

    void OfferLanguages()
    {
        languages = PlayerLanguage.Codes;
        languageSelection.Options.Clear();
        foreach (string code in languages)
        {
            bool usable = Fonts.Covers(code);
            string name = usable ? PlayerLanguage.NameOf(code) : string.Format(Texts.Get("Options/LanguageNeedsFont"), PlayerLanguage.EnglishNameOf(code));
            languageSelection.Options.Add(new(name, SkinPictures.Get("Globe")) { Usable = usable });
        }
        languageSelection.SetWithoutNotify(Array.IndexOf(languages, Texts.Language));
    }

    void OnLanguageChosen(int index)
    {
        PlayerLanguage.Choose(languages[index]);
        UpdateLanguage();
    }

    /// <summary>To be called when another language was chosen.</summary>
    public void UpdateLanguage()
    {
        if (IsActive) StartRoutine(RefreshLanguageAtEndOfFrame());
        else RefreshLanguage();   // hidden objects run no routines
    }

    IEnumerator RefreshLanguageAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        RefreshLanguage();
    }

    void RefreshLanguage()
    {
        mapColorPreset.SetOptions(presetTerms.Select(Texts.Get));
        notificationsDropdown?.SetOptions(Enum.GetNames<NotificationsSetting>().Select(static setting => Texts.Get("Options/Notifications" + setting)));
        graphicSettingsPanel?.UpdateTexts();
        TellLanguageChanged();
    }

    /// <summary>The credits leave first.</summary>
    public void Close()
    {
        if (Form.Front is { } notice)   // such as the one about the rulebook
        {
            notice.Leave();
            return;
        }
        if (Credits.ActiveSelf)
        {
            CreditsExit();
            return;
        }
        OptionsPanel.SetActive(false);
        Closed.Raise();
    }

    static void Report(Screens screen) => AnalyticsEventLogger.Instance.LogScreenDisplay(screen, Contexts.outgame);
    static void Note(ScreenPreviousNavActions action) => AnalyticsEventData.lastNavigationAction = action;
}
