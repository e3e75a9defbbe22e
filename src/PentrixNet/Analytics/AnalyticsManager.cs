/*
 * Holds the open analytics contexts in a dictionary, where event code adds one when something
 * begins, reads it meanwhile and removes it at the end. A type that is no context is a caller's
 * mistake and throws, while a missing or doubled context is only logged.
 */
using PentrixNet.Utils;

namespace PentrixNet.Analytics;

/// <summary>Keeps what events that belong together have in common: one context of each type at a time.</summary>
public sealed class AnalyticsManager : Component
{
    public sealed record AnalyticsApiKeys(string dev, string prod);

    const string _kModuleName = "AnalyticsManager";

    /// <summary>
    /// Keyed by the exact runtime type, so a lookup by a base class does not find a context of a
    /// derived one.
    /// </summary>
    readonly Dictionary<Type, AnalyticsContext> _contextData = [];

    /// <summary>Set where the object is built.</summary>
    public AnalyticsApiKeys _analyticsAPIKeys { get; set; } = new("", "");
    public string AnalyticsAPIKey => _analyticsAPIKeys.prod;

    public IAnalyticsService? _analyticsService { get; private set; }

    /// <summary>
    /// The service is null until this runs. The key is read at this moment, so a later change of
    /// _analyticsAPIKeys does not reach it.
    /// </summary>
    protected override void OnFirstRun() => _analyticsService = new AnalyticsSdkService(AnalyticsAPIKey);

    public bool HasContext(Type type) => _contextData.ContainsKey(Checked(type));

    /// <summary>
    /// A second context of the same type is logged as an error but still replaces the first.
    /// </summary>
    public void AddContext(AnalyticsContext context)
    {
        if (_contextData.ContainsKey(context.GetType())) QuorLogger.Error(_kModuleName, $"Context {context.GetType()} already exist");
        _contextData[context.GetType()] = context;
    }

    public AnalyticsContext? GetContext(Type type)
    {
        if (_contextData.TryGetValue(Checked(type), out AnalyticsContext? context)) return context;
        QuorLogger.Error(_kModuleName, $"The required context {type} does not exist");
        return null;
    }

    public void RemoveContext(Type type)
    {
        if (!_contextData.Remove(Checked(type))) QuorLogger.Error(_kModuleName, $"Try to remove unknown context {type}");
    }

    /// <summary>
    /// AnalyticsContext itself also passes, although the message speaks of subclasses.
    /// </summary>
    static Type Checked(Type type) =>
        type.IsAssignableTo(typeof(AnalyticsContext)) ? type : throw new ArgumentException($"Wrong context {type}. Must be a subclass of AnalyticsContext");

    // The kit's own events stay here: what leaves it goes through the game.
    public void LogEvent(string eventType, Dictionary<string, object?>? eventProperties) { }
    public void SetUserProperties(Dictionary<string, object?> userProperties) { }
    public string UserId { set { } }
}
