namespace Velmor.Multiplayer;

/// <summary>
/// What is wrong with the connection of an online game. While it is lost, the polls go on, also after the count: only an
/// answer of the server tells whether the seat is still there.
/// </summary>
public static class ConnectionProblem
{
    public const string
        NO_INTERNET_CONNECTION = "GameScene/ConnectionProblemInfo",
        DISCONNECTED = "GameScene/ConnectionProblem",
        OUT_OF_TIME = "GameScene/ConnectionProblemOutOfTime",
        SignedInElsewhere = "GameScene/SignedInElsewhere",
        SignedInElsewhereInfo = "GameScene/SignedInElsewhereInfo";

    /// <summary>In seconds. After them the panel shows the way out.</summary>
    public const int TIME_TO_RECONNECT = 45;

    static DateTime countBegan;

    public static bool ErrorShown;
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
            ConnectionProblemOccured = null;
            Disconnected = null;
            OutOfTime = null;
        };
    }

    static MultiplayerController Online => MultiplayerController.Instance;

    public static int TimeLeft => Math.Clamp(TIME_TO_RECONNECT - (int)(Clock.UtcNow - countBegan).TotalSeconds, 0, TIME_TO_RECONNECT);

    public static void Init()
    {
        ErrorShown = false;
        currentError = NO_INTERNET_CONNECTION;
        currentErrorTitle = DISCONNECTED;
        countBegan = Clock.UtcNow;
    }

    public static void ShowConnectionProblemPanel()
    {
        ShowErrorPanel(NO_INTERNET_CONNECTION, DISCONNECTED);
        countBegan = Clock.UtcNow;
    }

    /// <summary>The server answers again.</summary>
    public static void HideErrorPanel()
    {
        if (Online.Disconnected || Online.RunOutOfTime || !ErrorShown) return;
        ErrorShown = false;
        ConnectionProblemOccured?.Invoke();
        // The server may have slept. Then it has missed nobody, and does not tell the time by itself.
        if (Online.IsMultiplayer && !ReconnectManager.IsActive) Online.LookAtClocksOnServer();
    }

    /// <summary>Another device has taken the player's place.</summary>
    public static void ShowDisconnectedPanel()
    {
        ShowErrorPanel(SignedInElsewhereInfo, SignedInElsewhere);
        Online.Disconnected = true;
        Online.LeaveGame();
        Disconnected?.Invoke();
    }

    public static void ShowOutOfTimePanel()
    {
        ShowErrorPanel(OUT_OF_TIME, OUT_OF_TIME);
        Online.RunOutOfTime = true;
        OutOfTime?.Invoke();
        // A match against bots is ended by its scene, with scores.
        if (Online.NumberOfPeople > 1) Online.LeaveGame();
    }

    static void ShowErrorPanel(string error, string title)
    {
        currentError = error;
        currentErrorTitle = title;
        if (ErrorShown) return;
        ErrorShown = true;
        ConnectionProblemOccured?.Invoke();
    }
}
