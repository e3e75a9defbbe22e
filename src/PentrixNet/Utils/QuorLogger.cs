using System.Globalization;

namespace PentrixNet.Utils;

/// <summary>The kit's way into the log. What is secret by its name never gets there.</summary>
public static class QuorLogger
{
    public enum Severity { Trace, Debug, Info, Notice, Warning, Error, Fatal }

    public delegate string LazyString();

    static QuorLogger()
    {
#if DEBUG
        IsDebugBuild = true;
#endif
        LogLevel = IsDebugBuild ? Severity.Debug : Severity.Info;
        Info("QuorLogger", "QuorLogger initialized", new() { ["IsDebugBuild"] = IsDebugBuild });
    }

    public static bool IsDebugBuild { get; set; }
    /// <summary>Errors are then logged as warnings.</summary>
    public static bool EnableTestMode { get; set; }
    public static Severity LogLevel { get; set; }

    public static void Trace(string module, string message, Dictionary<string, object?>? extraInfo = null) => Log(Severity.Trace, module, message, extraInfo);
    public static void Debug(string module, string message, Dictionary<string, object?>? extraInfo = null) => Log(Severity.Debug, module, message, extraInfo);
    public static void Info(string module, string message, Dictionary<string, object?>? extraInfo = null) => Log(Severity.Info, module, message, extraInfo);
    public static void Notice(string module, string message, Dictionary<string, object?>? extraInfo = null) => Log(Severity.Notice, module, message, extraInfo);
    public static void Warning(string module, string message, Dictionary<string, object?>? extraInfo = null) =>
        Log(Severity.Warning, module, message, extraInfo);
    public static void Error(string module, string message, Dictionary<string, object?>? extraInfo = null) => Log(Severity.Error, module, message, extraInfo);
    public static void Fatal(string module, string message, Dictionary<string, object?>? extraInfo = null) => Log(Severity.Fatal, module, message, extraInfo);

    public static void Trace(string module, LazyString message, Dictionary<string, object?>? extraInfo = null) =>
        Log(Severity.Trace, module, message, extraInfo);
    public static void Debug(string module, LazyString message, Dictionary<string, object?>? extraInfo = null) =>
        Log(Severity.Debug, module, message, extraInfo);
    public static void Info(string module, LazyString message, Dictionary<string, object?>? extraInfo = null) => Log(Severity.Info, module, message, extraInfo);
    public static void Notice(string module, LazyString message, Dictionary<string, object?>? extraInfo = null) =>
        Log(Severity.Notice, module, message, extraInfo);
    public static void Warning(string module, LazyString message, Dictionary<string, object?>? extraInfo = null) =>
        Log(Severity.Warning, module, message, extraInfo);
    public static void Error(string module, LazyString message, Dictionary<string, object?>? extraInfo = null) =>
        Log(Severity.Error, module, message, extraInfo);
    public static void Fatal(string module, LazyString message, Dictionary<string, object?>? extraInfo = null) =>
        Log(Severity.Fatal, module, message, extraInfo);

    public static bool CanLog(Severity severity) => severity >= LogLevel;

    public static void Log(Severity severity, string module, LazyString lazyMessage, Dictionary<string, object?>? extraInfo = null)
    {
        if (CanLog(severity)) Log(severity, module, lazyMessage(), extraInfo);
    }

    public static void Log(Severity severity, string module, string message, Dictionary<string, object?>? extraInfo = null)
    {
        if (!CanLog(severity)) return;
        string line = string.Create(CultureInfo.InvariantCulture, $"[{DateTime.UtcNow:o}][{severity}][{module}] {message}");
        if (extraInfo is { Count: > 0 }) line += " " + Json.WriteTable(Json.WithoutSecrets(extraInfo));
        if (severity <= Severity.Info) Velmor.Engine.Log.Info(line);
        else if (severity <= Severity.Warning || EnableTestMode) Velmor.Engine.Log.Warning(line);
        else Velmor.Engine.Log.Error(line);
    }

    public static void LogException(Exception exception, string moduleName, Severity severity) => Log(severity, moduleName, "Inner Exception", new()
    {
        ["type"] = exception.GetType().Name,
        ["message"] = exception.Message,
        ["inner_type"] = exception.InnerException?.GetType().Name,
        ["inner_message"] = exception.InnerException?.Message,
        ["stack"] = exception.StackTrace,
    });
}
