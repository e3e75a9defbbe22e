/// <summary>Facts that help to understand an error. The report of a crash is the program's log: they stand beside every error there.</summary>
public static class CrashReporter
{
    static readonly Lock guard = new();
    static readonly OrderedDictionary<string, string> userMetadata = [];

    static CrashReporter()
    {
        App.Resetting += Clear;
        Log.Written += AddMetadata;
    }

    public static void SetUserMetadata(string key, string value)
    {
        lock (guard) userMetadata[key] = value;
    }

    /// <summary>Empty when it was never set.</summary>
    public static string GetUserMetadata(string key)
    {
        lock (guard) return userMetadata.GetValueOrDefault(key, "");
    }

    static void Clear()
    {
        lock (guard) userMetadata.Clear();
    }

    static void AddMetadata(Severity severity, string text, string stack)
    {
        if (severity != Severity.Exception) return;
        string facts;
        lock (guard) facts = string.Join(", ", userMetadata.Select(fact => $"{fact.Key}={fact.Value}"));
        if (facts != "") Log.Info($"Velmor {BuildVersionUtility.GetBuildVersion()}, {facts}");
    }
}
