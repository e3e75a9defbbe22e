/*
 * Runs the closing sequence of a match once, until Reset arms it again. StartEndGameSequence
 * clears the table and turns quiet on, then a routine waits and hands EndGameStats to the points
 * counting. The counting gets ShowWinner as its callback, and the skip button leads there too;
 * ShowWinner starts the last routine, which ends the quiet and opens the phone panel or the table
 * of scores. The flags playedSequence and winnerIsShown keep the stages from running twice, and
 * EndGameStats must be filled before the first wait ends.
 */
namespace Velmor.UI;

/// <summary>What is seen when a match ends: the table is cleared, the points are counted, the camera flies to the winner, the scores come.</summary>
public sealed partial class EndGameSequencePresenter : Component
{
    const float SecondsToCounting = 1.2f, SecondsWithWinner = 4;
    const float SecondsToSlide = 0.6f, SlideSeconds = 1.3f, SlideWay = 300;

    /// <summary>
    /// Keeps hold of what StartEndGameSequence moves off the table, so that Reset can put it back.
    /// </summary>
    readonly Aside aside = new();

    public List<PlayerEndGameStats> EndGameStats { get; set; } = [];
    public EndGameStatsPresenter statsPresenter = null!;
    /// <summary>Phones only.</summary>
    public WinnerPannelMobilePresenter? mobileWinnerPanel;
    public bool playedSequence;

    PointsCountingPresenter pointsCountingPresenter = null!;
    Button skipButton = null!;
    /// <summary>Active while the points are counted and the winner is shown: no tooltips then, and no notices.</summary>
    internal SceneObject quiet = null!;
    public bool IsQuiet => quiet.ActiveInHierarchy;
    bool winnerIsShown;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    /// <summary>
    /// With no match the pattern gives false, so undo is touched only in local matches outside a
    /// campaign.
    /// </summary>
    static bool CanBeTakenBack => Match is { IsMultiplayer: false, IsCampaign: false };

    public bool SequencePlayed() => playedSequence;
    public WinnerPannelMobilePresenter? GetMobileWinnerPanel() => mobileWinnerPanel;

    public void StartEndGameSequence()
    {
        if (playedSequence) return;
        playedSequence = true;
        winnerIsShown = false;
        if (CanBeTakenBack) Hub.undoController.SetUndoInteractivity(false);
        ShowEnemyMoves.Instance.SetupNormalSpeed();
        KeepCamera();
        Hub.objectiveCardPresenter.Object.SetActive(false);
        Hub.turnInfoPanel.DisableEnemyActionInfo();
        Hub.endTurnWarning.Hide();
        Hub.NoMoreBattleAmmoInfo.SetActive(false);
        Hub.waitInfoRecruit.SetActive(false);
        Hub.tokensController.HidePanels();
        Hub.endGamePreviewStats.TurnOff();
        Hub.autoGainPanel.Close();
        Hub.chat?.MakeRoomForScores();
        // LowerEdge is left out because those objects are handed to Sink on the next line, and
        // none should be handled twice.
        aside.Take(Overlapping.Except(LowerEdge));
        aside.Sink(LowerEdge, SecondsToSlide, SlideWay, SlideSeconds);
        Object.SetActive(true);
        // Stays on through counting and winner; EndQuiet turns it off when the scores open, or
        // OnDisabled if the screen closes earlier.
        quiet.SetActive(true);
        NoticePlace.Seize(this);
        skipButton.Object.SetActive(false);
        StartRoutine(ShowPointsAnimation());
    }

    static IEnumerable<SceneObject?> Overlapping =>
    [
        Hub.playersFactions.Object, Hub.matPlayer.Stand, Hub.matFaction.Object, Hub.matFaction.combatCardsPresenter.Object, Hub.playerStats.Object,
        (Hub.Tabs as Component)?.Object, Scenes.FindFirst<ActionLogVisibilityMobile>()?.Object, ActionLogPresenter.Instance?.Object,
        ActionLogPresenter.Instance?.openTab?.Object, Hub.endTurnCorner, Hub.TurnCounter.Object.Parent, Hub.slips,
        Hub.changeFactionPanel?.Object, Scenes.FindFirst<MultiplayerClocksController>()?.Object, Scenes.FindFirst<ObjectivesPreview>()?.Object,
        Scenes.FindFirst<TokensPreview>()?.Object, Scenes.FindFirst<HelpScreen>()?.Object,
        ShowEnemyMoves.Instance.fastForwardButton?.Object,
    ];

    /// <summary>Lies in one row with the mat.</summary>
    static SceneObject[] LowerEdge =>
        [Hub.matPlayer.Stand, Hub.endTurnCorner, PlatformManager.IsMobile ? Hub.playersFactions.Object : Hub.playerStats.Object];

    IEnumerator ShowPointsAnimation()
    {
        yield return Wait.Seconds(SecondsToCounting);
        // ShowWinner may have been called during the wait, and counting would then run over the
        // winner. Without any stats the sequence goes no further: no counting, no winner, no
        // scores.
        if (EndGameStats.Count == 0 || winnerIsShown) yield break;
        skipButton.Object.SetActive(true);   // until now the button that ends a turn was there
        MapDarkness.Instance.Hold(this, strength: 0.7f);
        pointsCountingPresenter.AnimatePointsCounting(EndGameStats, ShowWinner);
    }

    /// <summary>The end of the counting, and the button that skips it.</summary>
    public void ShowWinner()
    {
        // The skip button and the counting's own callback can both arrive here; the first one
        // wins, so only one ShowStatsSummary routine is started.
        if (winnerIsShown || EndGameStats.Count == 0) return;
        winnerIsShown = true;
        skipButton.Object.SetActive(false);
        pointsCountingPresenter.Cleanup();
        ShowWinnersPiece(besideTheTable: false);
        MusicManager.Instance.PrepareWinnerMusic();   // once more from its opening call
        StartRoutine(ShowStatsSummary(SecondsWithWinner));
    }

    IEnumerator ShowStatsSummary(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        EndQuiet();
        ShowWinnersPiece(besideTheTable: true);
        if (mobileWinnerPanel != null) mobileWinnerPanel.ShowStats(EndGameStats, Match.IsMultiplayer);
        else if (Match.IsRanked) statsPresenter.ShowMultiplayerStats(EndGameStats);
        else statsPresenter.ShowStats(EndGameStats);
        if (Match is { IsMultiplayer: true, SpectatorMode: false }) Hub.ShowChat(messages: true);
        // Undo was locked at the start; it comes back with the scores, and only as far as CanUndo
        // allows.
        if (CanBeTakenBack) Hub.undoController.TriggerUndoInteractivityChange(Hub.undoController.CanUndo());
    }

    void EndQuiet()
    {
        quiet.SetActive(false);
        NoticePlace.Leave(this);
    }

    /// <summary>The table was put aside to look at the board, or called back.</summary>
    void OnTableSizeChanged(bool large)
    {
        if (large) ShowWinnersPiece(besideTheTable: true);
        else ShowBoard();
    }

    /// <summary>The match goes on from an earlier state.</summary>
    public void Reset()
    {
        // A sequence that has not started has nothing to give back. winnerIsShown is left as it
        // is, since the next StartEndGameSequence clears it.
        if (!playedSequence) return;
        playedSequence = false;
        statsPresenter.TurnOff();
        mobileWinnerPanel?.Reset();
        pointsCountingPresenter.Cleanup();
        // Deactivating also brings on OnDisabled, which ends the quiet and releases the map's
        // darkness.
        Object.SetActive(false);
        GiveCameraBack();
        aside.GiveBack();
    }

    /// <summary>The clock of the last person ran out.</summary>
    public void UpdateEntries(bool timeOut)
    {
        if (playedSequence) mobileWinnerPanel?.UpdateEntries();
    }

    protected override void OnDisabled()
    {
        EndQuiet();
        MapDarkness.Instance?.Release(this);
        fireworks?.Destroy();
        fireworks = null;
    }
}
