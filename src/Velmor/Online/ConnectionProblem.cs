namespace Velmor.Multiplayer;

/// <summary>Watches the connection of an online game, and ends the player's part in it when it stays away.</summary>
public static class ConnectionProblem
{
    public const string NO_INTERNET_CONNECTION = "GameScene/ConnectionProblemInfo", DISCONNECTED = "GameScene/ConnectionProblem", OUT_OF_TIME = "GameScene/ConnectionProblemOutOfTime";
    /// <summary>In seconds.</summary>
    public const int TIME_TO_RECONNECT = 45;

    static readonly RealTimeTimer connectionTimer = new(1000, repeating: false, DecreaseTimeToConnect);

    public static bool ErrorShown;
    public static int TimeLeft;
    /// <summary>Terms.</summary>
    public static string currentError = "", currentErrorTitle = "";

    /// <summary>The panel opens or closes.</summary>
    public static event Action? ConnectionProblemOccured;
    public static event Action? Disconnected, OutOfTime;

    static ConnectionProblem()
    {
        Init();
        App.Resetting += () =>
        {
            Init();
            (ConnectionProblemOccured, Disconnected, OutOfTime) = (null, null, null);
        };
    }

    static MultiplayerController Online => MultiplayerController.Instance;

    public static void Init()
    {
        (ErrorShown, TimeLeft, currentError, currentErrorTitle) = (false, TIME_TO_RECONNECT, NO_INTERNET_CONNECTION, DISCONNECTED);
        connectionTimer.Stop();
    }

    public static void ShowConnectionProblemPanel()
    {
        (currentError, currentErrorTitle) = (NO_INTERNET_CONNECTION, DISCONNECTED);
        ShowErrorPanel();
        TimeLeft = TIME_TO_RECONNECT;
        connectionTimer.Start();
    }

    /// <summary>The server answers again.</summary>
    public static void HideErrorPanel()
    {
        if (Online.Disconnected || Online.RunOutOfTime || !ErrorShown) return;
        ErrorShown = false;
        connectionTimer.Stop();
        ConnectionProblemOccured?.Invoke();
    }

    /// <summary>The server does not know the player any more, or a bot has the seat.</summary>
    public static void ShowDisconnectedPanel()
    {
        currentError = currentErrorTitle = DISCONNECTED;
        ShowErrorPanel();
        Disconnect();
    }

    public static void ShowOutOfTimePanel()
    {
        currentError = currentErrorTitle = OUT_OF_TIME;
        ShowErrorPanel();
        Online.RunOutOfTime = true;
        OutOfTime?.Invoke();
        // A match against bots is ended by its scene, with scores.
        if (Online.NumberOfPeople > 1) Online.LeaveGame();
    }

    static void ShowErrorPanel()
    {
        if (ErrorShown) return;
        ErrorShown = true;
        ConnectionProblemOccured?.Invoke();
    }

    static void DecreaseTimeToConnect()
    {
        if (--TimeLeft < 1) Disconnect();
        else connectionTimer.Start();
    }

    static void Disconnect()
    {
        connectionTimer.Stop();
        Online.Disconnected = true;
        Online.LeaveGame();
        Disconnected?.Invoke();
    }
}
