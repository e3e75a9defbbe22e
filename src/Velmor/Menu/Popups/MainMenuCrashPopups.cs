/*
 * Offers to resume a match when the preference PREFS_GAME_CLOSED_CORRECT is 0. OnFirstRun checks
 * it and looks for a save, and AskAfterConsent waits on mobile devices until the privacy question
 * is settled. DisplayProperPopup then offers the automatic save, else the newest manual one, else
 * tells that resuming failed. Each answer passes through Close, which sets the preference back to
 * 1 before anything is loaded.
 */
using Common.GameSaves;
using Velmor.Analytics;

/// <summary>Offers to go on with a match that ended without being left, at the next start of the menu.</summary>
public sealed class MainMenuCrashPopups : Component
{
    SceneObject offlineGameInProgress = null!, corruptedSavePopup = null!;
    Button gameInProgressResumeButton = null!;
    LoadSaveMenu loadSaveMenu = null!;

    public static MainMenuCrashPopups Make(SceneObject parent, LoadSaveMenu loadSaveMenu)
    {
        var popups = parent.Add<MainMenuCrashPopups>();
        popups.loadSaveMenu = loadSaveMenu;
        (popups.offlineGameInProgress, SceneObject answers) = Popup(parent, "ResumePopup", "GameScene/ResumeGame");
        popups.gameInProgressResumeButton = Skin.Answer(answers, "Resume", "GameScene/Resume", ButtonKind.Main);
        WayBack(Skin.Answer(answers, "Cancel", "Common/No"), popups.Cancel_OnClick);
        (popups.corruptedSavePopup, answers) = Popup(parent, "CorruptedSavePopup", "GameScene/ResumeFailed");
        WayBack(Skin.Answer(answers, "Ok", "Common/Ok", ButtonKind.Main), popups.Ok_OnClick);
        return popups;

        // In both popups the back key of Android presses the button that leads back to the menu.
        static void WayBack(Button button, Action click)
        {
            button.Click.Bind(click);
            button.Object.Add<InvokeButtonOnAndroidBack>();
        }
    }

    static (SceneObject Popup, SceneObject Answers) Popup(SceneObject parent, string name, string term)
    {
        SceneObject screen = Skin.Shade(parent, name);
        SceneObject content = Skin.Dialog(screen, "Content", 470);
        Skin.Message(content, "Text", term);
        screen.SetActive(false);
        return (screen, Skin.Answers(content));
    }

    /// <summary>
    /// Both popups are built hidden, so this is false until DisplayProperPopup has run.
    /// </summary>
    public bool IsShown => offlineGameInProgress.ActiveSelf || corruptedSavePopup.ActiveSelf;

    /// <summary>
    /// A missing value reads as 1, so a first start asks nothing.
    /// </summary>
    public static bool IsGameClosedCorrect() => Prefs.GetInt(OptionsManager.PREFS_GAME_CLOSED_CORRECT, 1) != 0;

    protected override void OnFirstRun()
    {
        if (IsGameClosedCorrect()) return;
        // Without a save there is nothing to offer, so the flag is put right silently.
        if (WasSaved) StartRoutine(AskAfterConsent());
        else Prefs.SetInt(OptionsManager.PREFS_GAME_CLOSED_CORRECT, 1);
    }

    IEnumerator AskAfterConsent()
    {
        if (PlatformManager.IsMobile && !PrivacyPolicyMobile.IsPrivacyPolicyAccepted())
        {
            yield return null;   // it comes in the same frame, later
            // The pattern also holds for null, so the wait ends both when the question is answered
            // and when no such object is found.
            yield return Wait.Until(() => Scenes.FindFirst<PrivacyPolicyMobile>() is not { IsAsking: true });
        }
        DisplayProperPopup();
    }

    /// <summary>A match that was cut off before its first turn left no save, and that of an older one is not its own.</summary>
    static bool WasSaved => GameSavesManager.ManualWorkingSaveExist() || SavedItself;

    /// <summary>A save that cannot be read may be its own.</summary>
    static bool SavedItself => GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE)
        && (GameSavesManager.GetAutomaticSaveGameId() is var match && match == "" || match == Prefs.GetText(OptionsManager.PREFS_OFFLINE_GAME_ID));

    public void DisplayProperPopup()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.ingame_event;
        // SavedItself is also true for a save whose match id is empty, so whether it can be loaded
        // is asked separately. If it cannot, a manual save is tried before the notice of failure.
        if (SavedItself && loadSaveMenu.AutomaticSaveFileCanBeLoaded()) Offer(Screens.return_to_last_game_popup, LoadAutomaticSave);
        else if (GameSavesManager.ManualWorkingSaveExist()) Offer(Screens.select_save_popup, LoadLastManualSave);
        else
        {
            AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.corrupted_save_popup, Contexts.outgame);
            corruptedSavePopup.SetActive(true);
        }
    }

    void Offer(Screens screen, Action resume)
    {
        AnalyticsEventLogger.Instance.LogScreenDisplay(screen, Contexts.outgame);
        offlineGameInProgress.SetActive(true);
        // One popup serves both kinds of save. Without removing the earlier handler, a second
        // offer would make one click load twice.
        gameInProgressResumeButton.Click.RemoveAll();
        gameInProgressResumeButton.Click.Add(resume);
    }

    /// <summary>
    /// The slot is looked up at the click and not when the offer is made.
    /// </summary>
    public void LoadAutomaticSave() => Resume(GameSavesManager.GetAutomaticSaveSlotId());

    /// <summary>The newest one that the player made of the interrupted match.</summary>
    public void LoadLastManualSave() => Resume(GameSavesManager.GetManualSavesByAutomaticGameId()[0].SaveSlotId);

    void Resume(int slot)
    {
        // The popup is closed and the flag set before loading starts.
        Close(offlineGameInProgress, ScreenPreviousNavActions.click_resume_button);
        loadSaveMenu.LoadGame(slot, true);
    }

    public void Ok_OnClick()
    {
        Close(corruptedSavePopup, ScreenPreviousNavActions.click_ok_button);
        // With the popup gone the title screen is what the player sees, so it is logged as
        // displayed.
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.title, Contexts.outgame);
    }

    public void Cancel_OnClick()
    {
        Close(offlineGameInProgress, ScreenPreviousNavActions.click_cancel_button);
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.title, Contexts.outgame);
    }

    /// <summary>Escape declines.</summary>
    public void Dismiss()
    {
        // When neither popup is open this still runs the cancel branch with its sound and log
        // entry, so IsShown has to be asked first.
        if (corruptedSavePopup.ActiveSelf) Ok_OnClick();
        else Cancel_OnClick();
    }

    /// <summary>Whatever the answer is, the question is not asked again.</summary>
    static void Close(SceneObject popup, ScreenPreviousNavActions action)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        // Written for every answer, including a refusal, since OnFirstRun looks only at this flag
        // to decide whether to ask.
        Prefs.SetInt(OptionsManager.PREFS_GAME_CLOSED_CORRECT, 1);
        AnalyticsEventData.lastNavigationAction = action;
        popup.SetActive(false);
    }
}
