using Common.GameSaves;
using Velmor.Analytics;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>The end of the match, and the ways out of it.</summary>
public sealed partial class GameController
{
    /// <summary>The last mission is a whole game and is counted like one.</summary>
    const int FullGameMission = 10;

    /// <summary>A local match ended while another player's steps were shown.</summary>
    public void GameEnded()
    {
        if (IsLocalGame) StartRoutine(WaitWithEndGamePresentationUntilAnimationsAreFinished());
    }

    IEnumerator WaitWithEndGamePresentationUntilAnimationsAreFinished()
    {
        do yield return Wait.EndOfFrame;
        while (!ShowEnemyMoves.Instance.AllAnimationsFinished());
        OnGameEnded();
    }

    void OnGameEnded()
    {
        GameManager match = GameManager;
        SetControlsAtGameEnd();
        if (CanBeResumed)
        {
            MarkAsClosed();
            if (match.GameFinished) GameSavesManager.DeleteGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
        }
        if (match.IsCampaign && match.missionId != FullGameMission) return;
        List<PlayerEndGameStats> stats = match.CalculateStats();
        ShowEndOfGame(stats);
        if (match.IsCampaign) return;
        if (!StatsSaved)
        {
            StatsSaved = true;
            for (int i = 0; i < stats.Count; i++)
                if (stats[i].player is { IsHuman: true } person) LocalStats.UpdateLocalPlayerStats(person, stats[i].totalPoints, i + 1);
        }
        if (stats is [{ player.IsHuman: true }, ..]) RateGamePanel.SaveLastGameWon(true);
    }

    void ShowEndOfGame(List<PlayerEndGameStats> stats)
    {
        endGameSequencePresenter.EndGameStats = stats;
        endGameSequencePresenter.StartEndGameSequence();
        MusicManager.Instance.StopMusic();
        MusicManager.Instance.PrepareWinnerMusic();
    }

    /// <summary>Nothing can be played any more.</summary>
    void SetControlsAtGameEnd()
    {
        GameManager match = GameManager;
        gameBoardPresenter.UpdateStaticObjects();
        Combat.battlefieldLayer.Clear();
        Combat.battlefieldLayer.Object.SetActive(false);
        DisableEndTurnObjectives();
        endTurnButton.Interactable = false;
        endTurnHintButton.SetActive(true);
        endTurnHintType = EndTurnHintType.GameEnded;
        match.actionManager.BreakSectionAction(false);
        DisableSections();
        if (match.IsMultiplayer) PlayerClock.StopTimer();
        Combat.Object.SetActive(false);
        objectiveCardPresenter.Object.SetActive(false);
        factoryCardPresenter.Object.SetActive(false);
        darkenUI?.SetActive(false);
    }

    /// <summary>Online: the server's final scores. They may come before the last message of the match.</summary>
    void OnShowPoints(List<PlayerEndGameStats> stats)
    {
        endGameSequencePresenter.EndGameStats = stats;
        if (!GameManager.GameFinished && !GameManager.SpectatorMode)
        {
            waitForGameEnd = true;
            return;
        }
        OnMultiplayerGameEnded();
        if (stats is [var winner, ..] && winner.faction == PlayerInfo.me.Faction) RateGamePanel.SaveLastGameWon(true);
    }

    void OnMultiplayerGameEnded()
    {
        SetControlsAtGameEnd();
        ShowEndOfGame(endGameSequencePresenter.EndGameStats);
    }

    public void ExitGame()
    {
        ReportExit();
        if (!GameIsLoaded) AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_exit_button;
        menu.exitGameDialog?.Object.SetActive(false);
        Moves.Clear();
        bool testing = GameManager.TestingMode;
        if (testing) MultiplayerController.Instance.CloseMultiplayer();
        else if (PlaysOnline)
        {
            returnToLobby = true;
            MultiplayerController.Instance.ReturnToLobby();
            SceneController.Instance.LoadScene(SceneController.SCENE_LOBBY_NAME);
            return;
        }
        // A save chosen in the menu is loaded by opening the scene again.
        if (testing || !GameIsLoaded) SceneController.Instance.LoadScene(SceneController.SCENE_MENU_NAME);
    }

    public void ForfeitGame()
    {
        if (!GameManager.GameFinished) AnalyticsEventLogger.Instance.LogMatchStop(EndReasons.surrender);
        AnalyticsEventData.UpdateMatchSessionID("");
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_yes_button;
        Moves.Clear();
        if (GameManager.TestingMode || !PlaysOnline)
        {
            SceneController.Instance.LoadScene(SceneController.SCENE_MENU_NAME);
            return;
        }
        returnToLobby = true;
        MultiplayerController.Instance.Forfeit();
        SceneController.Instance.LoadScene(SceneController.SCENE_LOBBY_NAME);
    }

    static bool PlaysOnline => GameManager.IsMultiplayer && !MultiplayerController.Instance.Disconnected;

    void ReportExit()
    {
        AnalyticsEventLogger analytics = AnalyticsEventLogger.Instance;
        if (GameIsLoaded) analytics.LogMatchStop(EndReasons.game_load);
        else if (GameManager.GameFinished) analytics.LogMatchStop(EndReasons.game_completed);
        else if (GameManager.IsCampaign)
        {
            bool finished = AnalyticsEventData.playerFinishedCurrentTutorialSession;
            if (!finished) analytics.LogTutorialStep(StepStatuses.quit);
            analytics.LogMatchStop(finished ? EndReasons.game_completed : EndReasons.quit);
        }
        else analytics.LogMatchStop(GameManager.IsMultiplayer && MultiplayerController.Instance.RunOutOfTime ? EndReasons.time_up : EndReasons.quit);
    }
}
