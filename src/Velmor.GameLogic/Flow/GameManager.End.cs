using Velmor.GameLogic.Services;

namespace Velmor.GameLogic;

/// <summary>The sixth star, and what follows.</summary>
public partial class GameManager
{
    public const int StarsToEndTheGame = 6;

    public bool AnyPlayerHasSixStars() => players.Exists(player => player.GetNumberOfStars() == StarsToEndTheGame);

    /// <summary>Ends the match at the sixth star, but not before the step or the battle that brought it is done: its end calls here again.</summary>
    public void CheckStars()
    {
        if (EndGamePerformed || !AnyPlayerHasSixStars())
            return;
        GameFinished = true;
        if (combatManager.selectedBattlefield == null && actionManager.GetLastBonusAction() == null && actionManager.GetLastSelectedGainAction() == null)
            EndGame();
    }

    public void EndGame()
    {
        EndGamePerformed = true;
        GameLength = GameServices.UtcNow - GameStartTime;
        if (GameHasEnded == null)
            return;
        if (IsMultiplayer && MultiplayerGameEnded != null)
            MultiplayerGameEnded();
        else
            GameHasEnded();
    }

    public void EndTutorial()
    {
        GameFinished = true;
        EndGame();
    }

    public void GameFinishedState(bool gameFinished) => GameFinished = gameFinished;

    /// <summary>The results of all players, the winner first.</summary>
    public List<PlayerEndGameStats> CalculateStats()
    {
        var stats = new FindWinner(this).CalculateStats();
        StatsCalculated = true;
        return stats;
    }

    /// <summary>The server's final scores arrived.</summary>
    public void OnShowPoints(List<PlayerEndGameStats> stats) => OnShowStats?.Invoke(stats);
}
