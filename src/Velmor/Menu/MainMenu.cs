using PentrixNet.Foundation;
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>The controller of the menu scene. What leads to which screen stands in the other parts of this class.</summary>
public sealed partial class MainMenu : SingletonMono<MainMenu>, ISavesMenu
{
    public enum State { None = 0, Campaign = 1 }

    static string loadGameFile = "";

    static MainMenu() => App.Resetting += () => (loadGameFile, loadState, OpenExtrasOnLoad) = ("", State.None, false);

    /// <summary>Where the next start of the menu leads at once.</summary>
    public static State loadState { get; set; }
    /// <summary>The next start of the menu opens the extras, from which the player left for another scene.</summary>
    public static bool OpenExtrasOnLoad { get; set; }

    public static void SetLoadGameFile(string file) => loadGameFile = file;
    public static void AfterLoadingTheGame() => loadGameFile = "";

    protected override void OnFirstRun()
    {
        connectingPanel = SceneController.Instance.loadingScreenLobby;
        connectingPanel.Cancelled.Add(CloseConnectionPanel);
        Chance.Seed(Clock.Now.Millisecond);
        if (!OpenExtrasOnLoad) Report(Screens.title);
        if (loadState == State.Campaign)
        {
            CampaignMenu();
            campaignMenu.Get<LearnPage>()!.GoOnAfter(GameController.GameManager.missionId);
        }
        loadState = State.None;
        optionsMenu.LoadOptionsPrefs();
        StartRoutine(Censor.Init());
        foreach (PointerEventsController button in menuButtons) button.buttonHoover += MenuButtonsHoover;
        AndroidBackButtonChecker.NoWayBack += LeaveByBackKey;
        if (SceneController.Instance.SaveWasUnreadable) ShowError("MainMenu/SaveUnreadable");
        ThisDevice.ListWanted += ShowAwards;
        if (!AchievementManager.AchievementsListGenerated()) AchievementManager.GenerateAchievementList();
        OpenPendingSave();
        LaunchMobileOrPCMenu();
        if (OpenExtrasOnLoad) extrasButton?.Click.Raise();
        OpenExtrasOnLoad = false;
        RateGamePanel.Instance.OnSceneLoaded();
    }

    /// <summary>A save that cannot be read must not meet the player again at the next start.</summary>
    void OpenPendingSave()
    {
        string file = loadGameFile;
        AfterLoadingTheGame();
        if (file != "") LoadGame(file);
    }

    protected override void OnFrame()
    {
        // On phones every way back names its button for this key; see AndroidBackButtonChecker.
        // While the splash still covers the menu, its keys are not the menu's.
        if (PlatformManager.IsAndroid || !Input.KeyDown(Key.Escape) || Scenes.Active != Object.Scene) return;
        if (!HasOwnEscape) (WayBack ?? EnableExitGamePopup)();
    }

    bool HasOwnEscape => loadSaveMenu.Object.ActiveSelf || YesNoDialog.IsAnyShown || Dropdown.IsAnyOpen || IsKitDialogOpen;
    static bool IsKitDialogOpen => CoreApplication.HasInstance && CoreApplication.Instance!.UINavigationManager is { IsDialogOpen: true };

    /// <summary>Closes what lies in front; none on the first screen.</summary>
    Action? WayBack =>
        errorPanel.Object.ActiveSelf ? errorPanel.Hide
        : crashPopups.IsShown ? crashPopups.Dismiss
        : exitGameDialog.Object.ActiveSelf ? exitGameDialog.NoButtonClicked
        : connectingPanel.Object.ActiveSelf ? CloseConnectionPanel
        : Form.Front is { } form ? form.Leave
        : optionsMenu.OptionsPanel.ActiveSelf ? optionsMenu.Close
        : Page.Front is { } page ? page.BackButton.Press
        : playLocal.ActiveSelf ? OnBackToMenuFromPlayLocalClicked
        : null;

    /// <summary>Nothing else is open.</summary>
    public bool IsOnFirstScreen => !HasOwnEscape && WayBack == null;

    void LeaveByBackKey()
    {
        if (Scenes.Active == Object.Scene) EnableExitGamePopup();
    }

    /// <summary>The paintings are large, and a match needs none of them.</summary>
    protected override void OnDestroyed()
    {
        connectingPanel.Cancelled.Remove(CloseConnectionPanel);
        ThisDevice.ListWanted -= ShowAwards;
        AndroidBackButtonChecker.NoWayBack -= LeaveByBackKey;
        AfterLoadingTheGame();
        Bundle[] paintings = [.. Bundle.All.Where(bundle => bundle.Name.StartsWith("graphic_", StringComparison.Ordinal))];
        foreach (Bundle bundle in paintings) bundle.Unload(releaseSprites: true);
    }

    internal static void Play(SoundEnum sound) => ButtonsSFXManager.Instance.PlaySound(sound);

    internal static void Report(Screens screen) => AnalyticsEventLogger.Instance.LogScreenDisplay(screen, Contexts.outgame);

    internal static void Note(ScreenPreviousNavActions action) => AnalyticsEventData.lastNavigationAction = action;
}
