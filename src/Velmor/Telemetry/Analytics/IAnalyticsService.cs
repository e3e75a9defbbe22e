using PentrixNet.Analytics;

namespace Velmor.Analytics;

/// <summary>Takes the finished events.</summary>
public interface IAnalyticsService
{
    void LogEvent(AnalyticsEventTypes eventType, Dictionary<string, object?> headerProperties, Dictionary<string, object?> eventProperties);
    /// <summary>For all events that follow.</summary>
    void UpdateUserProperties(Dictionary<string, object?> userProperties);
    void SetUserId(string userId);
}

/// <summary>Hands everything to the analytics library of the platform, which has a header of its own.</summary>
public sealed class AnalyticsSdkService : IAnalyticsService
{
    readonly IAnalyticsClient library;

    public AnalyticsSdkService(IAnalyticsClient library, string apiKey)
    {
        this.library = library;
        library.Initialize(apiKey);
    }

    public void LogEvent(AnalyticsEventTypes eventType, Dictionary<string, object?> headerProperties, Dictionary<string, object?> eventProperties) =>
        library.LogEvent($"{eventType}", eventProperties);

    public void UpdateUserProperties(Dictionary<string, object?> userProperties) => library.UpdateUserProperties(userProperties);
    public void SetUserId(string userId) => library.SetUserId(userId);
}
