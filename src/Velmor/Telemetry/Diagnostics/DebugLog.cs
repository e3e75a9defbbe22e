/// <summary>Messages for developers, silent in this build. What must leave a trace goes to <see cref="Log"/>.</summary>
public static class DebugLog
{
    public static void Log(string message) { }
    public static void LogWarning(string message) { }
    public static void LogError(string message) { }
}
