namespace Velmor.Multiplayer;

/// <summary>Where the online games are.</summary>
public interface IGameServer
{
    /// <summary>Calls one of the two, on the main thread and never before this call has returned.</summary>
    /// <param name="message">null when something is only asked for</param>
    void Send(string endpoint, string? message, Action<string> onSuccess, Action<Exception> onError);
}

/// <summary>Sends to the game server and asks it for news.</summary>
public static class RequestController
{
    static RequestController() => App.Resetting += () => Server = null;

    /// <summary>None is set up yet, so every request ends as if there were no connection.</summary>
    public static IGameServer? Server { get; set; }

    public static void RequestGetCall(string endpoint, Action<string> onSuccess, Action<Exception> onError) => Send(endpoint, null, onSuccess, onError);

    /// <param name="asJson">otherwise the message is XML</param>
    public static void RequestPostCall(string endpoint, string message, bool asJson, Action<string> onSuccess, Action<Exception> onError) => Send(endpoint, message, onSuccess, onError);

    static void Send(string endpoint, string? message, Action<string> onSuccess, Action<Exception> onError)
    {
        if (Server is { } server) server.Send(endpoint, message, onSuccess, onError);
        else MainThread.Post(() => onError(new InvalidOperationException("No game server is set up")));
    }

    public static void OnAppPausedStateChanged(bool paused) { }
}
