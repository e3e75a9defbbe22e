namespace Velmor.UI;

/// <summary>Counts the points and names the winner.</summary>
public class EndGameSequencePresenter : Component
{
    public List<PlayerEndGameStats> EndGameStats = [];
    public bool playedSequence;

    public void StartEndGameSequence() => playedSequence = true;
    public void Reset() => playedSequence = false;
    /// <summary>The clock of the last person ran out.</summary>
    public void UpdateEntries(bool timeOut) { }
}
