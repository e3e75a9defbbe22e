namespace Velmor.Multiplayer;

/// <summary>Sends to the game server and asks it for news.</summary>
public static class RequestController
{
    public static void OnAppPausedStateChanged(bool paused) { }
}
