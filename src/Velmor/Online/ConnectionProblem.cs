namespace Velmor.Multiplayer;

/// <summary>Watches the connection of an online game.</summary>
public static class ConnectionProblem
{
    public const string NO_INTERNET_CONNECTION = "GameScene/ConnectionProblemInfo", DISCONNECTED = "GameScene/ConnectionProblem";
    public const int TIME_TO_RECONNECT = 45;

    public static bool ErrorShown;
    public static int TimeLeft;
    /// <summary>Terms.</summary>
    public static string currentError = "", currentErrorTitle = "";

    static ConnectionProblem()
    {
        Init();
        App.Resetting += Init;
    }

    public static void Init() => (ErrorShown, TimeLeft, currentError, currentErrorTitle) = (false, TIME_TO_RECONNECT, NO_INTERNET_CONNECTION, DISCONNECTED);
}
