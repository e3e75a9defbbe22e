namespace Velmor.UI;

/// <summary>The table of points.</summary>
public class EndGameStatsPresenter : Component
{
    public void ShowPreviewStats(List<PlayerEndGameStats> stats) { }
}
