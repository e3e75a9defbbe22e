namespace Velmor.Multiplayer;

/// <summary>Watches the connection of an online game.</summary>
public static class ConnectionProblem
{
    public static bool ErrorShown;
    public static int TimeLeft = 45;
    /// <summary>Terms.</summary>
    public static string currentError = "", currentErrorTitle = "";

    static ConnectionProblem() => App.Resetting += () => (ErrorShown, TimeLeft, currentError, currentErrorTitle) = (false, 45, "", "");
}
