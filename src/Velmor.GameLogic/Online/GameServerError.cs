namespace Velmor.Multiplayer;

public enum GameServerErrorKind
{
    /// <summary>The server does not know the player, or no longer; its message says why.</summary>
    Unauthorized,
    /// <summary>There was no connection in time.</summary>
    Timeout,
    /// <summary>What was asked for is no longer there, and will not come back.</summary>
    Gone,
    Failed,
}

/// <summary>Why a request to the game server came to nothing.</summary>
public sealed record GameServerError(GameServerErrorKind Kind, string Message);
