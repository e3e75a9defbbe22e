namespace Velmor.Multiplayer;

/// <summary>The numbered messages to the game server and from it.</summary>
public static partial class RequestController
{
    public static void ProcessResponse(string text) { }

    public static void ShowErrorPanel(GameServerError error) { }

    /// <summary>Forgets what was to be sent and what was not yet taken.</summary>
    public static void Reset() => appPaused = false;
}
