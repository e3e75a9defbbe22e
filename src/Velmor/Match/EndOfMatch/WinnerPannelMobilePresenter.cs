/*
 * Shows the final result on phones and lets the player look at the board in between. ShowStats
 * takes the entries sorted by place, fills the podium cards and a new score list, and reports
 * achievements. The page button switches between podium and scores, while minimizing and
 * maximizing go through SetLarge, which also holds or releases the camera. Texts follow the
 * language for as long as the panel is enabled.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>The end of a match on phones: a podium for the first three, and on a second page everybody's points.</summary>
public sealed partial class WinnerPannelMobilePresenter : Component
{
    FactionSummaryEndGame[] factionSummaryEndGames = [];
    SceneObject[] winnerPanels = [];
    Button[] winnerPanelsButtons = [];
    MinimizingScreen minimizingScreen = null!;
    Label roundsCounter = null!, bigWinnerName = null!;
    Button backToMenuButton = null!, maximizeButton = null!;
    TopMenuScorePresenter? topMenuScorePresenter;
    List<PlayerEndGameStats> stats = [];

    /// <summary>Told whether the panel covers the board.</summary>
    public event Action<bool>? SizeChanged;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    public TopMenuScorePresenter? GetTopScoreMenuPresenter() => topMenuScorePresenter;

    public void ShowStats(List<PlayerEndGameStats> playerStats, bool multiplayer)
    {
        stats = playerStats;
        // Switching the object on runs OnEnabled, which subscribes to language changes.
        Object.SetActive(true);
        ShowPage(0);
        // Computed for the present width before the window is reset, since Make cannot know the
        // width at the time of showing.
        PlaceBesideButtons();
        minimizingScreen.Reset();
        SetLarge(true);
        Hub.turnInfoPanel.DisableEnemyActionInfo();
        for (int place = 0; place < factionSummaryEndGames.Length; place++)
        {
            // With fewer than three players the spare cards are hidden and left unfilled.
            factionSummaryEndGames[place].Object.SetActive(place < stats.Count);
            if (place >= stats.Count) continue;
            Faction faction = PointsCountingPresenter.FactionOf(stats[place]);
            factionSummaryEndGames[place].SetupPlayerSummaryInfo(
                place, faction, stats[place].totalPoints, EndGameStatsPresenter.NameOf(stats[place]), SkinPictures.Get($"Laurel{place + 1}"),
                AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS)?.Sprite($"Background_Mat_Faction_{faction}"));
        }
        backToMenuButton.Label.Term = multiplayer ? "EndOfMatch/ToLobby" : "GameScene/ExitToMenu";
        // Creates a new, empty list, so the entries, places and points below must be set after it.
        MakeScoreList();
        topMenuScorePresenter!.InitScoreEntries(stats);
        // The index is entry and place at once, which holds because the list is sorted.
        for (int place = 0; place < stats.Count; place++) topMenuScorePresenter.SetPlaceOnPodium(place, place);
        topMenuScorePresenter.ShowStats(stats);
        UpdateTexts();
        EndGameAchievment(multiplayer);
    }

    void UpdateTexts()
    {
        // A language change can arrive before there are entries, and stats[0] would throw then.
        if (stats.Count == 0) return;
        // The count starts at 0, so 0 is shown as round 1.
        roundsCounter.Text = string.Format(Texts.Get("GameScene/Round"), Match.TurnCount + 1);
        bigWinnerName.Text = string.Format(Texts.Get("EndOfMatch/Wins"), EndGameStatsPresenter.NameOf(stats[0]));
        topMenuScorePresenter?.UpdateEntriesLanguage();
    }

    public void EndGameAchievment(bool multiplayer)
    {
        // Does nothing while the match is not finished. Online the achievements go to this
        // device's own player, otherwise to the first who is not a bot, or to nobody if there are
        // only bots.
        if (Match.GameFinished)
            AchievementManager.UpdateAchievementsEndgame(stats, multiplayer ? Match.PlayerOwner : Match.GetPlayersWithoutAI().FirstOrDefault());
    }

    /// <summary>The points have been counted anew.</summary>
    public void UpdateEntries() => topMenuScorePresenter?.ShowStats(stats);

    /// <summary>
    /// Works as a toggle because there are exactly two pages: whenever the podium is open it goes
    /// to the scores, otherwise back.
    /// </summary>
    public void NextPanelButton() => ShowPage(winnerPanels[0].ActiveSelf ? 1 : 0);

    void ShowPage(int page)
    {
        for (int i = 0; i < winnerPanels.Length; i++)
        {
            winnerPanels[i].SetActive(i == page);
            winnerPanelsButtons[i].Object.SetActive(i == page);
        }
    }

    public void MinimizeButton_OnClick()
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiChatButton, AudioSourceType.Buttons);
        minimizingScreen.Minimize();
        SetLarge(false);
        // Raised last, when window, button and camera have already been switched; ShowStats
        // switches to large without raising it.
        SizeChanged?.Invoke(false);
    }

    public void MaximizeButton_OnClick()
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiChatButton, AudioSourceType.Buttons);
        minimizingScreen.Maximize();
        SetLarge(true);
        UpdateTexts();
        SizeChanged?.Invoke(true);
    }

    /// <summary>
    /// Keeps two things in step with the size: the button that brings the window back is there only
    /// while it is small, and the camera is held only while it is large.
    /// </summary>
    void SetLarge(bool large)
    {
        maximizeButton.Object.SetActive(!large);
        if (large) Hub.cameraControler.Hold(this);
        else Hub.cameraControler.Release(this);
    }

    void Leave()
    {
        WorldSFXManager.PlaySound(SoundEnum.ExitButton, AudioSourceType.Buttons);
        // Noted before ExitGame, so that whatever is reported on leaving can name this button.
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_exit_button;
        Hub.ExitGame();
    }

    /// <summary>
    /// Switching off runs OnDisabled, which also unsubscribes and frees the camera.
    /// </summary>
    public void Reset() => Object.SetActive(false);

    protected override void OnEnabled() => OptionsManager.OnLanguageChanged += UpdateTexts;

    protected override void OnDisabled()
    {
        // The event is static and would otherwise keep this presenter alive and go on calling it.
        OptionsManager.OnLanguageChanged -= UpdateTexts;
        // Frees the camera when the panel is closed while large; after a minimize this is a second
        // release. The hub may already be gone when the scene is torn down.
        Hub?.cameraControler.Release(this);
    }
}
