using System.Globalization;
using Common.GameSaves;
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Saves the match into a slot and loads it from one. Match and main menu have one each.</summary>
public sealed partial class LoadSaveMenu : Component
{
    const int None = -1;
    /// <summary>Nobody expects a failure, and at the start of a turn the board moves as well.</summary>
    const float InfoSeconds = 2.5f, FailureSeconds = 7;

    SceneObject WindowTitleLoad = null!, WindowTitleSave = null!;
    Button SaveButton = null!, LoadButton = null!, DeleteButton = null!;
    SaveSlotRow[] saveSlots = [];
    ToggleGroup slotGroup = null!;
    YesNoDialog lossQuestion = null!;
    int selectedSlot = None;
    int frameOfEscape = None;

    public Label? ActionInfo;
    public SceneObject? WindowToBeClosedAfterLoadSaveAction;
    /// <summary>Only in the menu scene.</summary>
    public ISavesMenu? MainMenuScript;

    public bool LoadGameMode { get; private set; }
    public UiEvent Closed { get; } = new();

    public static string DefaultSaveName => $"[ {Texts.Get("Common/EmptySlot")} ]";

    static int AutomaticSlot => GameSavesManager.GetAutomaticSaveSlotId();

    public void ActivateSaveLoadWindow(bool loadingGameMode)
    {
        Screens screen = loadingGameMode ? Screens.load_game : Screens.save_game;
        AnalyticsEventLogger.Instance.LogScreenDisplay(screen, MainMenuScript == null ? Contexts.ingame : Contexts.outgame);
        LoadGameMode = loadingGameMode;
        Object.SetActive(true);
        WindowTitleLoad.SetActive(LoadGameMode);
        WindowTitleSave.SetActive(!LoadGameMode);
        SaveButton.Object.SetActive(!LoadGameMode);
        LoadButton.Object.SetActive(LoadGameMode);
        ReadSavedSlots();
    }

    /// <summary>Nothing is chosen, and only what can be saved into or loaded can be.</summary>
    public void ReadSavedSlots()
    {
        selectedSlot = None;
        slotGroup.AllowAllOff = true;
        SaveButton.Interactable = LoadButton.Interactable = DeleteButton.Interactable = false;
        for (int slot = 0; slot < saveSlots.Length; slot++)
        {
            SaveSlotRow row = saveSlots[slot];
            bool exists = GameSavesManager.SaveSlotExists(GameSavesManager.GetSaveSlotName(slot));
            row.Switch.SetWithoutNotify(false);
            row.Switch.Interactable = slot == AutomaticSlot ? LoadGameMode && exists : !LoadGameMode;
            row.AllowEditing(false);
            row.ShowChosen(false);
            if (exists) row.ShowUnreadable(slot == AutomaticSlot ? Texts.Get("GameScene/AutomaticSave") : "");
            else row.ShowFree();
        }
        foreach (SaveMetadata save in GameSavesManager.GetSaves())
        {
            if (save.SaveSlotId < 0 || save.SaveSlotId >= saveSlots.Length) continue;
            SaveSlotRow row = saveSlots[save.SaveSlotId];
            bool automatic = save.SaveSlotId == AutomaticSlot, damaged = LoadGameMode && !GameSavesManager.IsSaveSlotAccessible(save.SaveSlotId);
            row.ShowSave(automatic ? Texts.Get("GameScene/AutomaticSave") : save.SaveName ?? "", Moment(save.LastWriteDate, "HH:mm:ss"), damaged);
            if (LoadGameMode && !automatic) row.Switch.Interactable = !damaged;
        }
        slotGroup.AllowAllOff = LoadGameMode;   // a second click on a row would throw away the name written there
    }

    void OnSlotClicked(int slot, bool on)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.MenuHotSeatButton);
        SaveSlotRow row = saveSlots[slot];
        row.ShowChosen(on);
        DeleteButton.Interactable = on && row.IsOccupied;
        (LoadButton.Interactable, SaveButton.Interactable) = (on, on);
        selectedSlot = on ? slot : None;
        if (LoadGameMode) return;
        row.AllowEditing(on);
        if (on) row.Name.Activate();
        else row.ShowStoredName();
    }

    /// <summary>Writing a name ended: Return saves, Escape brings the old name back and lets go of the row. A click elsewhere keeps both.</summary>
    public void DisableSlotInput(InputField inputField)
    {
        if (selectedSlot == None || saveSlots[selectedSlot] is var row && row.Name != inputField) return;
        if (Input.KeyDown(Key.Return) || Input.KeyDown(Key.KeypadEnter)) SaveGame(selectedSlot);
        else if (Input.KeyDown(Key.Escape))
        {
            frameOfEscape = (int)Clock.FrameCount;
            slotGroup.AllowAllOff = true;
            row.Switch.IsOn = false;
            slotGroup.AllowAllOff = LoadGameMode;
        }
    }

    static string Moment(DateTime moment, string time) => moment.ToString("dd/MM/yyyy " + time, CultureInfo.InvariantCulture);

    void SaveGame(int slot)
    {
        try
        {
            string name = saveSlots[slot].Name.Text.Trim();
            if (name == "" || name == DefaultSaveName) name = string.Format(Texts.Get("Common/Game"), Moment(Clock.Now, "HH:mm"));
            GameSavesManager.SaveGame(slot, name, GameController.Game.GetGameId());
            ShowInfoMessage(string.Format(Texts.Get("GameScene/GameSaved"), RichText.Plain(name)));
        }
        catch (Exception error)   // a full disk, a folder that cannot be written
        {
            Log.Error($"The game could not be saved: {error.Message}");
            TellThatSavingFailed();
        }
        DeactivateSaveLoadWindow();
        WindowToBeClosedAfterLoadSaveAction?.SetActive(false);
    }

    void OnSaveButtonClicked()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_save_game_button;
        if (selectedSlot != None) SaveGame(selectedSlot);
    }

    void OnLoadButtonClicked()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_load_game_button;
        int slot = selectedSlot;
        if (slot != None) AskBeforeLoss(() => LoadGame(slot, false), slot);
    }

    /// <summary>There is one automatic save: another match, or an earlier turn of the same, takes the place of what is in it.</summary>
    /// <param name="slot">what is about to be loaded, if it is a save</param>
    public void AskBeforeLoss(YesNoDialog.OnClick begin, int slot = None)
    {
        bool isInMatch = MainMenuScript == null;
        // Who has deleted the automatic save, or had no room for it, still plays the match that belongs there.
        if (isInMatch && (GameController.AutomaticSaveFailed || !GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE)))
            GameController.Instance.KeepTurnStart();
        int? lost = isInMatch && GameController.AutomaticSaveFailed ? GameController.GameManager.TurnCount + 1
            : slot == AutomaticSlot ? null : GameSavesManager.GetRoundSavedOnlyAutomatically();
        if (lost is { } round) lossQuestion.Ask(string.Format(Texts.Get("GameScene/MatchWouldBeLost"), round)).Show(null, begin, null);
        else begin();
    }

    /// <summary>Opens the saved match. One that cannot be read changes nothing and says so.</summary>
    public void LoadGame(int slotId, bool crashPopupCall)
    {
        string file = GameSavesManager.GetSaveSlotName(slotId);
        if (MainMenuScript != null) MainMenuScript.LoadGame(file);
        else if (!GameSavesManager.SaveSlotExists(file) || !GameSavesManager.IsSaveSlotValid(slotId)) ShowInfoMessage(Texts.Get("GameScene/GameLoadFailed"));
        else
        {
            GameController hub = GameController.Instance;
            hub.GameIsLoaded = true;
            hub.ExitGame();
            SceneController.SetLoadGameFile(file);   // read when this match has gone
            SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);
        }
        if (!crashPopupCall) DeactivateSaveLoadWindow();
        WindowToBeClosedAfterLoadSaveAction?.SetActive(false);
    }

    void OnDeleteButtonClicked()
    {
        if (selectedSlot == None) return;
        try
        {
            GameSavesManager.DeleteGame(GameSavesManager.GetSaveSlotName(selectedSlot));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The save could not be deleted: {error.Message}");
            ShowInfoMessage(Texts.Get("Lobby/UnknownErrorTitle"));
        }
        ReadSavedSlots();
    }

    /// <summary>In the menu the last game goes on where it saved itself; in a match its turn begins again.</summary>
    public void OnResumeGameClicked()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_resume_button;
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        if (MainMenuScript != null) MainMenuScript.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
        else ShowInfoMessage(GameController.Instance.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE)
            ? string.Format(Texts.Get("GameScene/GameLoaded"), Texts.Get("GameScene/AutomaticSave"))
            : Texts.Get("GameScene/GameLoadFailed"));
    }

    public bool AutomaticSaveFileCanBeLoaded() =>
        GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE) && GameSavesManager.IsSaveSlotValid(AutomaticSlot);

    public void DeactivateSaveLoadWindow()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV1);
        selectedSlot = None;
        Object.SetActive(false);
        if (MainMenuScript != null)
        {
            AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.play_local_window, Contexts.outgame);
            MainMenuScript.OnLoadSaveClosed();
        }
        Closed.Raise();
    }

    public void OnBackButtonClicked()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_back_button;
        DeactivateSaveLoadWindow();
    }

    protected override void OnFrame()
    {
        // The Escape that ended the writing of a name leaves the window open.
        if (Input.KeyDown(Key.Escape) && frameOfEscape != (int)Clock.FrameCount && !YesNoDialog.TakesEscape) OnBackButtonClicked();
    }

    public void TellThatSavingFailed() => ShowInfoMessage(Texts.Get("GameScene/GameSaveFailed"), FailureSeconds);

    void ShowInfoMessage(string message, float seconds = InfoSeconds)
    {
        if (ActionInfo == null) return;
        ActionInfo.Text = message;
        SceneObject plate = ActionInfo.Object.Parent!;
        plate.SetActive(true);
        UiGroup group = plate.Get<UiGroup>()!;
        Tweens.Kill(group);
        // Also seen while the game is paused.
        Tweens.To(() => 1f, alpha => group.Alpha = alpha, 0, seconds, owner: group).Ease(EaseKind.QuartIn).Unscaled().Done(() => plate.SetActive(false));
    }
}
