/*
 * Runs the in-game menu and the ways out of a match. ShowMenu sets up the buttons and switches the
 * menu's object on or off; OnEnabled and OnDisabled follow from that switch and hold or release
 * the camera and, offline, the game speed. The save window, the options and the dialogs replace
 * the button panel while the object stays active, so the match remains held until the menu itself
 * closes. Each of them leads back through ShowMenu or ReturnFromDialog.
 */
using Common.GameSaves;
using Velmor.Analytics;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>The menu of a running match. An offline match stands still behind it.</summary>
public sealed partial class GameMenu : Component
{
    public LoadSaveMenu? LoadSaveWindow;
    public YesNoDialog? exitGameDialog, surrenderGameDialog;
    /// <summary>Leads here from the match.</summary>
    public SceneObject? OpenButton { get; private set; }
    /// <summary>
    /// Hidden while a window or dialog is in front. Whoever hides it must see to it that each way
    /// back shows it again, or the player is left with an empty dark screen.
    /// </summary>
    SceneObject ButtonsPanel = null!;
    Button LoadButton = null!, SaveButton = null!, OptionsButton = null!, GainsButton = null!, ExitButton = null!, ForfeitButton = null!;
    Label title = null!, blockSaveExplanation = null!;
    /// <summary>Whoever leaves now has finished the lesson.</summary>
    public bool LessonIsDone { private get; set; }
    /// <summary>What the player saw before, and sees again behind the menu.</summary>
    Screens mainScreen = Screens.in_game;

    static GameManager Match => GameController.GameManager;
    static MultiplayerController Online => MultiplayerController.Instance;
    static OptionsManager? Options => GameController.Instance.optionsMenu;
    /// <summary>
    /// False also when there is no options manager.
    /// </summary>
    static bool OptionsAreOpen => Options is { OptionsPanel.ActiveInHierarchy: true };

    public void OnEnableMenuClicked(bool enable)
    {
        AnalyticsEventData.lastNavigationAction = enable ? ScreenPreviousNavActions.click_ingame_menu_button : ScreenPreviousNavActions.click_back_button;
        WorldSFXManager.PlaySound(SoundEnum.CommonCheckBoxV1, AudioSourceType.Buttons);
        ShowMenu(enable);
    }

    /// <summary>From the options it leads back to the menu first.</summary>
    public void ShowMenu(bool show)
    {
        if (OptionsAreOpen)
        {
            // Whatever was asked for, this call does no more than close the options; HideOptions,
            // which listens to their closing, then shows the buttons again.
            Options!.Close();
            return;
        }
        bool wasShown = Object.ActiveSelf;
        if (show)
        {
            // Remembered only on the way in from the match. ShowMenu(true) also runs on returning
            // from a window, when the current screen is one of the menu's own.
            if (!wasShown && AnalyticsEventData.currentScreen != Screens.none) mainScreen = AnalyticsEventData.currentScreen;
            LoadSaveWindow?.Object.SetActive(false);
            ButtonsPanel.SetActive(true);
            ShowWhatIsPossible();
            Report(Screens.ingame_menu);
        }
        else if (wasShown && !GameController.Instance.GameIsLoaded) Report(mainScreen);
        // Switching to the state it already has does not run OnEnabled or OnDisabled again, so a
        // return from a window takes no second hold.
        Object.SetActive(show);
    }

    static void Report(Screens screen) => AnalyticsEventLogger.Instance.LogScreenDisplay(screen, Contexts.ingame);

    void ShowWhatIsPossible()
    {
        // Saving is offered in local matches whose missionId is below zero; whether it is possible
        // at this moment is a separate question, which greys the button out instead of hiding it.
        bool canHaveSaves = Match is { IsMultiplayer: false, missionId: < 0 }, canBeSaved = Match.CanGameBeSaved();
        title.Term = Match.IsMultiplayer ? "Tooltips/MenuBasic" : "GameScene/Paused";   // online, nothing waits
        SaveButton.Object.SetActive(canHaveSaves);
        LoadButton.Object.SetActive(canHaveSaves);
        OptionsButton.Object.SetActive(PlatformManager.IsStandalone || Match.missionId < 0);
        SaveButton.Interactable = canBeSaved;
        IEnumerable<int> slots = Enumerable.Range(0, GameSavesManager.NUMBER_OF_SAVES);
        // One existing save among the slots is enough, and the search stops at the first.
        LoadButton.Interactable = slots.Select(GameSavesManager.GetSaveSlotName).Any(GameSavesManager.SaveSlotExists);
        ForfeitButton.Object.SetActive(Match is { IsMultiplayer: true, IsAsynchronous: true, SpectatorMode: false });
        // Online the gains may be set at any time, even in another's turn. In a local match the
        // current player has to be human, and nobody may be waiting to be handed the device.
        GainsButton.Object.SetActive(Match is { IsCampaign: false, SpectatorMode: false } && !GameController.Instance.device.IsAwaited
            && (Match.IsMultiplayer || Match.PlayerCurrent is { IsHuman: true }));
        blockSaveExplanation.Object.SetActive(canHaveSaves && !canBeSaved);
        blockSaveExplanation.Text = Texts.Get(WhySavingIsBlocked);
    }

    /// <summary>
    /// The end of the game is tested first, since it outweighs the rest. The last text remains for
    /// matches without a human player.
    /// </summary>
    static string WhySavingIsBlocked =>
        Match.GameFinished ? "GameScene/GameEnded" : Match.GetPlayersWithoutAICount() > 0 ? "GameScene/SaveBlocked" : "GameScene/SaveBlockedBots";

    void OnSaveButtonClicked() => OpenSaves(load: false, ScreenPreviousNavActions.click_save_game_window_button);
    void OnLoadButtonClicked() => OpenSaves(load: true, ScreenPreviousNavActions.click_load_game_window_button);

    void OpenSaves(bool load, ScreenPreviousNavActions action)
    {
        AnalyticsEventData.lastNavigationAction = action;
        WorldSFXManager.PlaySound(SoundEnum.CommonBgGreenButton, AudioSourceType.Buttons);
        ButtonsPanel.SetActive(false);
        LoadSaveWindow!.ActivateSaveLoadWindow(load);
    }

    void OnHideSaveLoadMenu()
    {
        // The window can also close after the menu has gone, and must not bring it back then.
        if (Object.ActiveInHierarchy) ShowMenu(true);
    }

    void ShowOptions()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_option_button;
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        ButtonsPanel.SetActive(false);
        // Removed before it is added, so opening the options a second time does not make
        // HideOptions run twice.
        Options!.Closed.Remove(HideOptions);
        Options.Closed.Add(HideOptions);
        Options.ShowOptionsPanel();
    }

    void ShowAutomaticGains()
    {
        // The menu closes first, which lets go of the camera and the game speed before the panel
        // appears.
        OnEnableMenuClicked(false);
        GameController.Instance.autoGainPanel.Object.SetActive(true);
    }

    void HideOptions()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_x_button;
        ShowMenu(true);
    }

    void OnExitGameDialogShow()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_exit_button;
        AskToLeave(GameController.Instance.ExitGame);
    }

    void AskToLeave(YesNoDialog.OnClick leave)
    {
        Report(Screens.exit_game_popup);
        // The save is tried again before the question is put together, because WhatLeavingMeans
        // reads AutomaticSaveFailed and should tell the newest result.
        if (GameController.AutomaticSaveFailed) GameController.Instance.KeepTurnStart();   // there may be room on the disk by now
        exitGameDialog!.Ask(Texts.Get("GameScene/ExitGameQuestion"), WhatLeavingMeans()).Show(null, leave, RefuseDialog);
        ButtonsPanel.SetActive(false);
    }

    /// <summary>Something on the screen leads out of the match. Nobody is asked where nothing of his would be lost.</summary>
    public void FollowOut(YesNoDialog.OnClick leave)
    {
        if (Match.GameFinished || Match.GetPlayersWithoutAICount() == 0)
        {
            leave();
            return;
        }
        // The dialog's way back shows the button panel, which is seen only inside an active menu,
        // so the menu is opened even though the player did not ask for it.
        ShowMenu(true);
        AskToLeave(leave);
    }

    /// <summary>
    /// The first case that fits decides, so the order matters: a match over days gets its own text
    /// even if nobody else is there. An empty text means that there is nothing to warn of. A ranked
    /// match that others still play gets both the note on returning and the penalty.
    /// </summary>
    string WhatLeavingMeans()
    {
        if (Match.IsCampaign) return LessonIsDone || Match.GameFinished ? "" : Texts.Get("GameScene/ExitGameLesson");
        if (!Match.IsMultiplayer) return WhatIsKept();
        if (Match.SpectatorMode || Online.MatchIsOver) return "";
        if (Match.IsAsynchronous) return Texts.Get("GameScene/ExitGameOverDays");
        if (Online.IsAlone) return LeavingAlone;
        string canReturn = Texts.Get("GameScene/ExitGameReconnectWarning");
        return Match.IsRanked ? $"{canReturn} {Texts.Get("GameScene/ExitGamePenaltyWarning")}" : canReturn;
    }

    internal static string LeavingAlone => Texts.Get(Online.OthersMayReturn ? "GameScene/NobodyElseIsBack" : "GameScene/ExitGameAlone");

    /// <summary>Nothing is promised where the player has deleted the automatic save himself.</summary>
    static string WhatIsKept()
    {
        if (!GameController.CanBeResumed || Match.GameFinished) return "";
        // Told before the slot is looked up, as a file from an earlier save may still be there and
        // would otherwise pass for the current state.
        if (GameController.AutomaticSaveFailed) return Texts.Get("GameScene/GameSaveFailed");
        if (!GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE)) return "";
        return Texts.Get(GameController.Instance.undoController.BeganInMidTurn ? "GameScene/ExitGameLoaded" : "GameScene/ExitGameSaved");
    }

    void OnForfeitGameDialogShow()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_surrender_button;
        Report(Screens.surrender_game_popup);
        // With nobody else there, the question is that of leaving, and no loss of karma is
        // announced.
        if (Online.IsAlone) surrenderGameDialog!.Ask(Texts.Get("GameScene/ExitGameQuestion"), LeavingAlone);
        else surrenderGameDialog!.Ask(Texts.Get("GameScene/SurrenderQuestion"), Texts.Get(Match.IsRanked ? "Lobby/KarmaEloLose" : "Lobby/KarmaLose"));
        surrenderGameDialog.Show(null, GameController.Instance.ForfeitGame, RefuseDialog);
        ButtonsPanel.SetActive(false);
    }

    /// <summary>The menu itself lies behind each of its windows.</summary>
    public bool IsMenuElementVisible() => Object.ActiveInHierarchy || OptionsAreOpen;

    public void CloseExitGameDialog()
    {
        // Unlike RefuseDialog this leaves lastNavigationAction as it is, since no button was
        // clicked here.
        exitGameDialog?.Hide();
        ReturnFromDialog();
    }

    void RefuseDialog()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_no_button;
        ReturnFromDialog();
    }

    void ReturnFromDialog()
    {
        ButtonsPanel.SetActive(true);
        Report(Screens.ingame_menu);
    }

    protected override void OnEnabled()
    {
        CameraControler.BlockEverything = true;
        GameController.Instance.cameraControler.Hold(this);
        // An online match goes on behind the menu, so speed 0 is held offline only. The hold is in
        // this menu's name, and OnDisabled has to release it with the same one.
        if (!Match.IsMultiplayer) GameSpeed.Hold(this, 0);
        if (Match.IsCampaign) AnalyticsEventData.TutorialStepStoped();
    }

    protected override void OnDisabled()
    {
        CameraControler.BlockEverything = false;
        // The camera may be gone already when the menu is disabled along with the match, hence the
        // test for null.
        CameraControler.Instance?.Release(this);
        GameSpeed.Release(this);
        if (Match.IsCampaign) AnalyticsEventData.TutorialStepStarted();
        if (!Match.IsMultiplayer) ShowEnemyMoves.Instance?.OnPauseEnd();
    }
}
