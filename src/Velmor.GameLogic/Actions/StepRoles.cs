namespace Velmor.GameLogic.Actions;

/// <summary>Who tells the others of an executed step, and who shows it as somebody else's.</summary>
public static class StepRoles
{
    /// <summary>This device plays the step's player online, so it sends the step to the game server.</summary>
    public static bool ReportsStepsOf(this GameManager gameManager, Player player)
    {
        if (!gameManager.IsMultiplayer)
            return false;
        return gameManager.PlayerOwner == null
            ? !player.IsHuman
            : gameManager.IsMyTurn() && player == gameManager.PlayerOwner;
    }

    /// <summary>The step is another participant's, and somebody watches this device: it is recorded for the replay.</summary>
    public static bool ReplaysSteps(this GameManager gameManager)
        => gameManager.ReplaysStepsEvenUnwatched() && (!gameManager.IsMultiplayer || gameManager.PlayerOwner != null);

    /// <summary>The same, but online also where no seat belongs to this device.</summary>
    public static bool ReplaysStepsEvenUnwatched(this GameManager gameManager)
        => gameManager.IsMultiplayer ? !gameManager.IsMyTurn() : !gameManager.PlayerCurrent.IsHuman;
}
