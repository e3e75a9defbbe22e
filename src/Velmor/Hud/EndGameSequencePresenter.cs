namespace Velmor.UI;

/// <summary>Names the winner and shows the points when a match ends.</summary>
public class EndGameSequencePresenter : Component
{
    public List<PlayerEndGameStats> EndGameStats = [];
    public EndGameStatsPresenter statsPresenter = null!;
    public bool playedSequence;

    public void StartEndGameSequence()
    {
        if (playedSequence) return;
        playedSequence = true;
        statsPresenter.ShowStats(EndGameStats);
    }

    /// <summary>The match goes on from an earlier state.</summary>
    public void Reset()
    {
        playedSequence = false;
        statsPresenter.TurnOff();
    }

    /// <summary>The clock of the last person ran out.</summary>
    public void UpdateEntries(bool timeOut) { }
}
