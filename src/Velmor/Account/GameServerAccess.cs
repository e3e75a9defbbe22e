namespace Velmor.Multiplayer;

/// <summary>What signing in asks of the game server. Every call ends in exactly one of its two actions, in a later frame.</summary>
public interface IGameServerAccess
{
    HttpCall Get(string path, Action<string> onSuccess, Action<GameServerError>? onError);
    /// <param name="asJson">otherwise the body is XML</param>
    HttpCall Post(string path, string body, bool asJson, Action<string> onSuccess, Action<GameServerError>? onError);
    HttpCall Put(string path, string body, bool asJson, Action<string> onSuccess, Action<GameServerError>? onError);
    HttpCall GetFunction(string path, Action<string> onSuccess, Action<GameServerError>? onError);

    /// <summary>Numbers of messages begin anew in both directions: the game server has let the player in.</summary>
    void BeginNumbering();
}

/// <summary>The way from the account to the game server, whose client stands above it.</summary>
public static class GameServerAccess
{
    public static IGameServerAccess Current { get; set; } = null!;
}
