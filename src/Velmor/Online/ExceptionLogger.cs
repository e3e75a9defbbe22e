/*
 * Listens to the log while enabled and reports errors to the server. OnWritten filters the entries
 * and supplies a stack trace where none came along, HandleLog cuts the place out of it, and
 * IsKnown decides whether that place is new. At most ten places are remembered, so one that was
 * pushed out is reported again when it recurs. Disabling writes a summary of the counts to the
 * log.
 */
using System.Diagnostics;
using System.Text;
using System.Text.RegularExpressions;
using Velmor.Multiplayer;

/// <summary>During an online match the server is told of each error of this program, once for each place that it comes from.</summary>
public sealed partial class ExceptionLogger : Component
{
    const int maxMemorySize = 10;

    static ExceptionLogger? exceptionLogger;

    /// <summary>How often each place was seen, in the order in which they came.</summary>
    readonly OrderedDictionary<string, int> logMemory = [];
    /// <summary>
    /// Counts the reports; repeats of a remembered place are not in it.
    /// </summary>
    int logsRecieved;

    /// <summary>The second line of a stack trace tells one place from another.</summary>
    [GeneratedRegex("\n.*\n")]
    static partial Regex Place { get; }

    readonly Thread mainThread = Thread.CurrentThread;

    protected override void OnCreated()
    {
        // A second logger would have a memory of its own and report the same errors again.
        if (exceptionLogger.Alive() != null)
        {
            Object.Destroy();
            return;
        }
        exceptionLogger = this;
        Object.SurviveSceneChanges();
    }

    protected override void OnEnabled() => Log.Written += OnWritten;

    protected override void OnDisabled()
    {
        Print();
        Log.Written -= OnWritten;
    }

    void OnWritten(Severity type, string text, string stackTrace)
    {
        // Other threads are ignored, and the memory, which has no lock, is only touched by the
        // thread that made this component.
        if (type < Severity.Error || Thread.CurrentThread != mainThread) return;
        // Only exceptions know where they come from.
        HandleLog(text, stackTrace == "" ? $"{text}\n{TraceOfCaller()}" : stackTrace, type);
    }

    /// <summary>
    /// Skips the frames of the log and of this class, so that the caller's frame follows the text
    /// as second line and becomes the place.
    /// </summary>
    static string TraceOfCaller() => string.Concat(new StackTrace(1).GetFrames()
        .SkipWhile(frame => frame.GetMethod()?.DeclaringType is { } type && (type == typeof(Log) || type == typeof(ExceptionLogger)))
        .Select(frame => $"   at {frame.GetMethod()?.DeclaringType}.{frame.GetMethod()?.Name}\n"));

    public void HandleLog(string logString, string stackTrace, Severity type)
    {
        if (type is not (Severity.Error or Severity.Exception) || !Place.Match(stackTrace).Success) return;
        // Cuts the closing line break but keeps the leading one, which starts a new line per place
        // in the summary.
        if (IsKnown(Place.Match(stackTrace).Value[..^1])) return;
        logsRecieved++;
        RequestController.SaveErronLogOnTheServer(new(Game.GAME_VERSION, type.ToString(), logString, stackTrace));
    }

    bool IsKnown(string place)
    {
        if (logMemory.TryGetValue(place, out int seen))
        {
            logMemory[place] = seen + 1;
            return true;
        }
        if (logMemory.Count < maxMemorySize) logMemory.Add(place, 1);
        else
        {
            // Among equals the first is taken: if all ten were seen once, index 0 is replaced. The
            // new place takes over that slot with a count of 1.
            int rarest = logMemory.IndexOf(logMemory.MinBy(entry => entry.Value).Key);
            logMemory.RemoveAt(rarest);
            logMemory.Insert(rarest, place, 1);
        }
        return false;
    }

    void Print()
    {
        if (logMemory.Count == 0) return;
        var summary = new StringBuilder($"Logs in memory: {logMemory.Count}/{maxMemorySize}\nCount of all logs recieved: {logsRecieved}.\n");
        foreach ((string place, int seen) in logMemory) summary.Append(place).Append($" => called (at least) {seen} time(s).\n");
        Log.Warning(summary.ToString());
    }
}
