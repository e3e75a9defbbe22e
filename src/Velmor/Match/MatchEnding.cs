using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>The end of the match: nothing can be played any more, the points are shown, and a local match is counted once.</summary>
public sealed class MatchEnding : Component
{
    /// <summary>The last mission is a whole game and is counted like one.</summary>
    const int FullGameMission = 10;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    /// <summary>A local match ended while another player's steps were shown.</summary>
    public void EndAfterReplay()
    {
        if (!Match.IsMultiplayer) StartRoutine(WaitForReplay());
    }

    IEnumerator WaitForReplay()
    {
        do yield return Wait.EndOfFrame;
        while (!ShowEnemyMoves.Instance.AllAnimationsFinished());
        End();
    }

    public void End()
    {
        GameManager match = Match;
        SetControlsAtGameEnd();
        Hub.device.TakeAway();   // everybody looks at the scores
        if (match.IsCampaign && match.missionId != FullGameMission) return;
        List<PlayerEndGameStats> stats = match.CalculateStats();
        ShowEndOfGame(stats);
        if (match.IsCampaign) return;
        if (!Hub.StatsSaved) Hub.StatsSaved = LocalStats.AddMatch(match, stats);
        if (stats is [{ player.IsHuman: true }, ..]) LocalStats.SaveLastGameWon(true);
        if (!GameController.CanBeResumed) return;
        GameController.MarkAsClosed();
        // Where the results could not be stored, the match can be resumed and ended again.
        if (match.GameFinished && Prefs.Save()) GameController.DeleteAutomaticSave();
    }

    void ShowEndOfGame(List<PlayerEndGameStats> stats)
    {
        // Not only with the scores: one may leave while the points are counted. Until then nothing is told of it.
        if (Match is { GameFinished: true } match)
            AchievementManager.UpdateAchievementsEndgame(stats, match.IsMultiplayer ? match.PlayerOwner : match.GetPlayersWithoutAI().FirstOrDefault());
        Hub.endGameSequencePresenter.EndGameStats = stats;
        Hub.endGameSequencePresenter.StartEndGameSequence();
        MusicManager.Instance.StopMusic();
        MusicManager.Instance.PrepareWinnerMusic();
    }

    /// <summary>Nothing can be played any more.</summary>
    void SetControlsAtGameEnd()
    {
        GameManager match = Match;
        Hub.gameBoardPresenter.UpdateStaticObjects();
        Hub.Combat.battlefieldLayer.Clear();
        Hub.Combat.battlefieldLayer.Object.SetActive(false);
        Hub.Tabs.DisableEndTurnObjectives();
        Hub.endTurnButton.Interactable = false;
        Hub.endTurnHintButton.SetActive(true);
        Hub.endTurnHintType = GameController.EndTurnHintType.GameEnded;
        match.actionManager.BreakSectionAction(false);
        Hub.DisableSections();
        if (match.IsMultiplayer) PlayerClock.StopTimer();
        Hub.Combat.Object.SetActive(false);
        Hub.objectiveCardPresenter.Object.SetActive(false);
        Hub.factoryCardPresenter.Object.SetActive(false);
        Hub.encounterCardPresenter.Object.SetActive(false);
        Hub.darkenUI?.SetActive(false);
    }

    /// <summary>Online: the server's final scores. They may come before the last message of the match.</summary>
    public void OnShowPoints(List<PlayerEndGameStats> stats)
    {
        Hub.endGameSequencePresenter.EndGameStats = stats;
        if (!Match.GameFinished && !Match.SpectatorMode)
        {
            Hub.waitForGameEnd = true;
            return;
        }
        EndOnline();
        if (stats is [var winner, ..] && winner.faction == PlayerInfo.me.Faction) LocalStats.SaveLastGameWon(true);
    }

    public void EndOnline()
    {
        SetControlsAtGameEnd();
        ShowEndOfGame(Hub.endGameSequencePresenter.EndGameStats);
    }
}
