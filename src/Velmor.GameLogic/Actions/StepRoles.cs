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

    /// <summary>The step is another participant's and somebody watches this device: it is recorded for the replay.</summary>
    public static bool ReplaysSteps(this GameManager gameManager)
        => gameManager.ReplaysStepsUnwatched() && (!gameManager.IsMultiplayer || gameManager.PlayerOwner != null);

    /// <summary>The same, but online also on a device without a seat.</summary>
    public static bool ReplaysStepsUnwatched(this GameManager gameManager)
        => gameManager.IsMultiplayer ? !gameManager.IsMyTurn() : gameManager.PlayerCurrent is { IsHuman: false };

    /// <summary>The same for new workers and mechs, whose pieces wait for the replay only where there is one.</summary>
    public static bool ReplaysNewUnits(this GameManager gameManager)
        => gameManager.ReplaysSteps() && (gameManager.IsMultiplayer || gameManager.showEnemyActions);

    /// <summary>Somebody here, who does not play the step's player, watches workers board and leave mechs.</summary>
    public static bool WatchesStepsOf(this GameManager gameManager, Player player)
        => gameManager.SpectatorMode || (gameManager.IsMultiplayer
            ? gameManager.PlayerOwner != null && gameManager.PlayerOwner != player
            : gameManager.PlayerCurrent is { IsHuman: false });
}
