namespace Velmor.GameLogic.Actions;

/// <summary>Who tells the others of an executed step, and who shows it as somebody else's.</summary>
public static class StepRoles
{
    /// <summary>Online: this device speaks for the player, as its own seat or, without one, as a bot's.</summary>
    public static bool IsPlayedHere(this GameManager gameManager, Player player)
        => gameManager.PlayerOwner is { } owner ? player == owner : !player.IsHuman;

    /// <summary>This device plays the step's player online, so it sends the step to the game server.</summary>
    public static bool ReportsStepsOf(this GameManager gameManager, Player player)
        => gameManager is { IsMultiplayer: true, SpectatorMode: false } && gameManager.IsPlayedHere(player)
            && (gameManager.PlayerOwner == null || gameManager.IsMyTurn());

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
