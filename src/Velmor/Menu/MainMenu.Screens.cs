/*
 * Keeps the menu's screens and switches between them. Clicks come in through the handlers, which
 * note the action, play a sound and then change what is active. DefaultMenu is the common way back
 * and closes pages, forms and the play panel together. ShowPlayLocal keeps the panel, the lit
 * plate on its entry and the button outside it in step. The fields hold null until the menu is
 * built, so nothing here may be called before that.
 */
using Velmor.Analytics;

namespace Velmor.UI;

public sealed partial class MainMenu
{
    SceneObject defaultMenu = null!, logoContainer = null!, playLocal = null!, playIsOpen = null!;
    SceneObject hotseatMenu = null!, campaignMenu = null!, album = null!, statsPresenter = null!;
    AwardsPage awards = null!;
    ExtrasPanelMobile? extrasPanel;
    /// <summary>
    /// Set by AddDock on phones only; elsewhere it stays null and OnFirstRun has no button to
    /// press.
    /// </summary>
    Button? extrasButton;
    Button besidePlayLocal = null!;
    SceneObject waitingTurns = null!;
    Label numberOfTurns = null!, onlineInfo = null!;
    /// <summary>
    /// Entry adds to this on standalone only. Elsewhere it stays empty, and the loop in OnFirstRun
    /// that binds the hover sound does nothing.
    /// </summary>
    PointerEventsController[] menuButtons = [];
    OptionsManager optionsMenu = null!;
    ExitGameMenuController exitGameDialog = null!;
    MenuDialog errorPanel = null!;
    ConnectionPanel connectingPanel = null!;
    MainMenuCrashPopups crashPopups = null!;

    /// <summary>Signing in, the account and support.</summary>
    public AccountForms Forms { get; private set; } = null!;

    /// <summary>To the lobby.</summary>
    public void MultiplayerMenu() => Forms.MultiplayerMenu();
    public void SupportPanelOpen() => Forms.SupportPanelOpen();

    /// <summary>Shows the first screen with its buttons.</summary>
    public void LaunchMobileOrPCMenu()
    {
        logoContainer.SetActive(true);
        defaultMenu.SetActive(true);
    }

    /// <summary>Something else takes its place.</summary>
    public void HideFirstScreen()
    {
        defaultMenu.SetActive(false);
        hotseatMenu.SetActive(false);
    }

    /// <summary>Whoever does not want to wait any longer is back at the first screen.</summary>
    void CloseConnectionPanel()
    {
        connectingPanel.HideConnectionWindow();
        DefaultMenu();
    }

    /// <summary>Back from wherever the player is. An open list of the options closes first.</summary>
    public void DefaultMenu()
    {
        // Has to come first, since it asks what is still open and the lines below close it.
        if (PlatformManager.IsStandalone && (playLocal.ActiveSelf || campaignMenu.ActiveSelf || optionsMenu.OptionsPanel.ActiveSelf)) Report(Screens.title);
        LaunchMobileOrPCMenu();
        ShowPlayLocal(false);
        campaignMenu.SetActive(false);
        album.SetActive(false);
        statsPresenter.SetActive(false);
        Forms.Leave();
        bool anyListOpen = false;
        foreach (Dropdown list in optionsMenu.Object.GetAllInChildren<Dropdown>().Where(list => list.IsOpen))
        {
            list.Close();
            anyListOpen = true;
        }
        // An open list uses up this call: the list closes and the options stay. The next call
        // finds no open list and closes the options.
        if (!anyListOpen) optionsMenu.OptionsPanel.SetActive(false);
    }

    void OnPlayLocalClicked()
    {
        // A second press on the entry closes the panel the same way as a press outside it.
        if (playLocal.ActiveSelf)
        {
            OnBackToMenuFromPlayLocalClicked();
            return;
        }
        Note(ScreenPreviousNavActions.click_play_local_button);
        Play(SoundEnum.MenuHotSeatButton);
        UpdateResumeButton();
        LocalPlayWindow(true);
    }

    void OnBackToMenuFromPlayLocalClicked()
    {
        Note(ScreenPreviousNavActions.click_back_button);
        Play(SoundEnum.MenuHotSeatButton);
        LocalPlayWindow(false);
    }

    /// <summary>
    /// For changes the player makes, which are reported. DefaultMenu and AddPlayLocal call
    /// ShowPlayLocal directly, so that closing the panel there does not report the title from here.
    /// </summary>
    void LocalPlayWindow(bool show)
    {
        Report(show ? Screens.play_local_window : Screens.title);
        ShowPlayLocal(show);
    }

    /// <summary>While it is open, the next thing to press is in it.</summary>
    void ShowPlayLocal(bool show)
    {
        // SlideIn takes the present position as its goal, so a slide still running must be brought
        // to its end first. Otherwise a panel caught at 436 on its way to 442 would come to rest
        // at 436, and further left each time.
        Tweens.Complete(playLocal);
        if (show) SlideIn(playLocal.Rect);
        playLocal.SetActive(show);
        playIsOpen.SetActive(show);
        // Active only along with the panel; left on, it would go on taking presses beside the
        // column.
        besidePlayLocal.Object.SetActive(show);
    }

    static void SlideIn(RectTransform panel)
    {
        float place = panel.AnchoredPosition.X;
        panel.AnchoredPosition -= new Vector2(12, 0);
        panel.TweenAnchoredX(place, 0.15f);
    }

    void HotSeatMenu()
    {
        Note(ScreenPreviousNavActions.click_hotseat_button);
        Report(Screens.game_setup);
        Play(SoundEnum.CommonBgGreenButton);
        hotseatMenu.SetActive(true);
    }

    void OptionsMenu()
    {
        Play(SoundEnum.MenuHotSeatButton);
        Note(ScreenPreviousNavActions.click_option_button);
        // On phones the first screen stays switched on while the options are shown.
        if (PlatformManager.IsStandalone) defaultMenu.SetActive(false);
        optionsMenu.ShowOptionsPanel();
    }

    void HideOptions()
    {
        Play(SoundEnum.GuiChatButton);
        Note(ScreenPreviousNavActions.click_x_button);
        // The extras are asked first, then the panel. The panel's own flag survives while its
        // parent, the first screen, is hidden, so it shows again when defaultMenu is switched on
        // below.
        Report(extrasPanel?.Object.ActiveSelf == true ? Screens.extras : playLocal.ActiveSelf ? Screens.play_local_window : Screens.title);
        optionsMenu.OptionsPanel.SetActive(false);
        defaultMenu.SetActive(true);
    }

    /// <summary>The game service shows the awards; without it one is told why there are none.</summary>
    void OnShowAchievementsClicked()
    {
        Play(SoundEnum.MenuHotSeatButton);
        // A missing service always gives the notice. A service without a list gives it on
        // standalone, but on a phone only if Google Games is not available either.
        if (GameServicesNotConnected()) ShowLogOutPopup();
        else GameServiceController.Instance.ShowAchievementsList();
    }

    /// <summary>Phones can still sign in on the way to the list.</summary>
    static bool GameServicesNotConnected() => GameServiceController.Instance is not { } service
        || !service.HasAchievementsList() && (PlatformManager.IsStandalone || !service.IsAndroidGoogleGamesAvailable());

    void ShowLogOutPopup()
    {
        string term = PlatformManager.IsMobile ? "MainMenu/LoggedOutGameCenter" : "MainMenu/NotInstalledGooglePlayAchievements";
        // The name is replaced in the translated text, so it works only where a translation spells
        // it exactly "Game Center". ShowText therefore gets finished text, while ShowError passes
        // on a term.
        errorPanel.ShowText(PlatformManager.IsAndroid ? Texts.Get(term).Replace("Game Center", "Google Play", StringComparison.Ordinal) : Texts.Get(term));
    }

    /// <param name="read">called when the notice is closed</param>
    public void ShowError(string term, Action? read = null) => errorPanel.Show(term, read);

    public void EnableExitGamePopup()
    {
        Play(SoundEnum.MenuHotSeatButton);
        exitGameDialog.Object.SetActive(true);
    }

    static void MenuButtonsHoover() => Play(SoundEnum.PlayersBoardShowEnemysboardRelease);
}
