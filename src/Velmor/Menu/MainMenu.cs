using Common.GameSaves;

namespace Velmor.UI;

/// <summary>The controller of the menu scene.</summary>
public sealed partial class MainMenu : SingletonMono<MainMenu>
{
    static string loadGameFile = "";

    static MainMenu() => App.Resetting += () => loadGameFile = "";

    SceneObject defaultMenu = null!;
    BotMatchPanel botMatch = null!;
    OptionsManager optionsMenu = null!;
    MenuDialog exitGameDialog = null!, errorPanel = null!;
    Button resumeGameButton = null!;
    LoadSaveMenu loadSaveMenu = null!;
    MainMenuCrashPopups crashPopups = null!;

    public static void SetLoadGameFile(string file) => loadGameFile = file;
    public static void AfterLoadingTheGame() => loadGameFile = "";

    protected override void OnFirstRun()
    {
        optionsMenu.LoadOptionsPrefs();
        StartRoutine(Censor.Init());
        UpdateResumeButton();
        if (loadGameFile == "") return;
        string file = loadGameFile;
        AfterLoadingTheGame();
        LoadGame(file);
    }

    protected override void OnFrame()
    {
        // While the splash still covers the menu, its keys are not the menu's.
        if (!Input.KeyDown(Key.Escape) || Scenes.Active != Object.Scene) return;
        if (loadSaveMenu.Object.ActiveSelf || Dropdown.IsAnyOpen) return;   // they have their own Escape
        if (errorPanel.Object.ActiveSelf) errorPanel.Hide();
        else if (crashPopups.IsShown) crashPopups.Dismiss();
        else if (exitGameDialog.Object.ActiveSelf) exitGameDialog.Hide();
        else if (optionsMenu.OptionsPanel.ActiveSelf) optionsMenu.Close();
        else if (botMatch.Object.ActiveSelf) botMatch.Hide();
        else EnableExitGamePopup();
    }

    public void DefaultMenu()
    {
        botMatch.Object.SetActive(false);
        optionsMenu.OptionsPanel.SetActive(false);
        defaultMenu.SetActive(true);
    }

    void WatchBots()
    {
        Click();
        defaultMenu.SetActive(false);
        botMatch.Object.SetActive(true);
    }

    void ShowSaves()
    {
        Click();
        loadSaveMenu.ActivateSaveLoadWindow(true);
    }

    void OptionsMenu()
    {
        Click();
        defaultMenu.SetActive(false);
        optionsMenu.ShowOptionsPanel();
    }

    void HideOptions()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiChatButton);
        defaultMenu.SetActive(true);
    }

    public void StartGame() => SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);

    /// <summary>Goes on with a saved match; one that cannot be read leaves the menu open and says so.</summary>
    public void LoadGame(string file)
    {
        if (SceneController.LoadGame(file)) StartGame();
        else ShowError("MainMenu/SaveUnreadable");
    }

    public void OnLoadSaveClosed() => UpdateResumeButton();

    void UpdateResumeButton() => resumeGameButton.Interactable = GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE);

    void ResumeGame() => loadSaveMenu.OnResumeGameClicked();

    /// <summary>There is no server yet to play on.</summary>
    public void MultiplayerMenu() => ShowError("MainMenu/ConnectionError");

    public void ShowError(string term) => errorPanel.Show(term);

    public void EnableExitGamePopup()
    {
        Click();
        exitGameDialog.Show("MainMenu/ExitQuestion");
    }

    static void Exit()
    {
        Click();
        App.Quit();
    }

    static void Click() => ButtonsSFXManager.Instance.PlaySound(SoundEnum.MenuHotSeatButton);
}
