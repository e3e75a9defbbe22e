/*
 * Begins, resumes and loads matches from the main menu. A new match is first set up in
 * GameController.Game, then StartNewGame opens the main scene, asking first if a resumable match
 * could be lost. A saved match goes through LoadGame, which opens the scene only if the file could
 * be read. UpdateResumeButton makes the start screen agree with the automatic save and runs again
 * after a failed load and when the window of saves closes.
 */
using System.Globalization;
using Common.GameSaves;
using Velmor.Analytics;

namespace Velmor.UI;

public sealed partial class MainMenu
{
    Button newGameButton = null!, resumeGameButton = null!;
    Label resumeInfo = null!;
    Painting resumePicture = null!;
    Image resumeRim = null!;
    LoadSaveMenu loadSaveMenu = null!;
    HotseatPanelController hotseatPanel = null!;

    /// <summary>Starts what the set-up says.</summary>
    public void OnStartGame()
    {
        Play(SoundEnum.CommonBgGreenButton);
        Note(ScreenPreviousNavActions.click_new_game_button);
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.main;
        GameController.gameFromSave = false;
        InitGame();
        StartNewGame();
    }

    /// <summary>
    /// Order matters: the new manager has to exist before GameManager is read, and its mode and
    /// undo type are set before Init deals with the seats. The seats are also stored as
    /// preferences.
    /// </summary>
    void InitGame()
    {
        List<MatAndFactionSelection.PlayerEntry> seats = hotseatPanel.GetPlayersAndTheirSettings();
        hotseatPanel.SaveHotseatPrefs(seats);
        Game game = GameController.Game;
        game.CreateNewGameId();
        game.CreateNewGameManager();
        GameManager match = game.GameManager!;
        (match.IsMultiplayer, match.UndoType) = (false, hotseatPanel.GetUndoType());
        match.Init(seats, hotseatPanel.PromoCardsUnlocked(), hotseatPanel.ExpansionEnabled(), hotseatPanel.Balanced());
    }

    public static void StartGame() => SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);

    /// <summary>Opens the match that was set up, unless the player would rather keep the one that can be resumed.</summary>
    public static void StartNewGame()
    {
        // StartGame is handed over as what to do once the question is settled, so nothing is
        // loaded here while the player decides.
        if (GameController.CanBeResumed) Instance.loadSaveMenu.AskBeforeLoss(StartGame);
        else StartGame();
    }

    /// <summary>Goes on with a saved match; one that cannot be read leaves the menu open and says so.</summary>
    public void LoadGame(string file)
    {
        if (SceneController.LoadGame(file)) StartGame();
        else
        {
            ShowError("MainMenu/SaveUnreadable");
            UpdateResumeButton();
        }
    }

    void OnLoadGameClicked()
    {
        Play(SoundEnum.CommonBgGreenButton);
        Note(ScreenPreviousNavActions.click_load_game_window_button);
        loadSaveMenu.ActivateSaveLoadWindow(true);
    }

    public void OnLoadSaveClosed() => UpdateResumeButton();

    void ResumeGame() => loadSaveMenu.OnResumeGameClicked();

    void UpdateResumeButton()
    {
        // Null in two cases: the automatic save cannot be loaded, or no listed save has its slot
        // id. Both leave the button disabled and the picture dimmed.
        SaveMetadata? save = loadSaveMenu.AutomaticSaveFileCanBeLoaded()
            ? GameSavesManager.GetSaves().Find(static save => save.SaveSlotId == GameSavesManager.GetAutomaticSaveSlotId())
            : null;
        resumeGameButton.Interactable = save != null;
        // What most people want next stands out.
        Skin.Dress(newGameButton, save != null ? ButtonKind.Plain : ButtonKind.Main);
        resumeRim.Object.SetActive(save != null);
        resumePicture.Picture.Color = save != null ? Color.White : new Color(0.45f, 0.45f, 0.45f);
        // Matters only when there is no save to offer: a file that exists but cannot be used
        // counts as damaged, otherwise there is nothing to resume.
        string whyNot = GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE) ? "GameScene/SaveDamaged" : "MainMenu/NothingToResume";
        resumeInfo.Text = save == null ? Texts.Get(whyNot) : TimeOf(save.LastWriteDate);
    }

    /// <summary>
    /// Compares calendar days, not hours passed: a match saved at 23:50 is no longer "today" at
    /// 00:10 and is shown with its date. The date follows the culture of the texts, the time is
    /// HH:mm in every language.
    /// </summary>
    static string TimeOf(DateTime saved)
    {
        string time = saved.ToString("HH:mm", CultureInfo.InvariantCulture), day = saved.ToString("d", Texts.Culture);
        return saved.Date == Clock.Now.Date ? string.Format(Texts.Get("MainMenu/SavedToday"), time) : string.Format(Texts.Get("MainMenu/SavedOn"), day, time);
    }
}
