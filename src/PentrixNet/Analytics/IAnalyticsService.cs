using System.Net;
using System.Net.Sockets;
using PentrixNet.Utils;

namespace PentrixNet.Analytics;

/// <summary>Takes events about the use of the program.</summary>
public interface IAnalyticsService
{
    void LogEvent(string eventType, Dictionary<string, object?>? eventProperties);
    void UpdateUserProperties(Dictionary<string, object?> userProperties);
    void SetUserId(string userId);
}

/// <summary>The library of an analytics service. The program brings one if it has any.</summary>
public interface IAnalyticsClient : IAnalyticsService
{
    void Initialize(string apiKey);
}

/// <summary>Hands everything to the library.</summary>
public sealed class AnalyticsSdkService : IAnalyticsService
{
    static AnalyticsSdkService() => App.Resetting += () => Client = null;

    public AnalyticsSdkService(string apiKey) => Client?.Initialize(apiKey);

    /// <summary>To be set before the kit starts.</summary>
    public static IAnalyticsClient? Client { get; set; }

    public void LogEvent(string eventType, Dictionary<string, object?>? eventProperties) => Client?.LogEvent(eventType, eventProperties);
    public void UpdateUserProperties(Dictionary<string, object?> userProperties) => Client?.UpdateUserProperties(userProperties);
    public void SetUserId(string userId) => Client?.SetUserId(userId);
}

/// <summary>Keeps what such a service wants to know, but sends nothing.</summary>
public sealed class AnalyticsHttpService(string apiKey) : IAnalyticsService
{
    readonly Dictionary<string, object?> userProperties = [], fixedProperties = [];

    public string ApiKey => apiKey;
    public int EventCount { get; private set; }
    public string? UserId { get; private set; }
    public IReadOnlyDictionary<string, object?> UserProperties => userProperties;
    public Dictionary<string, object?> DefaultProperties => new(fixedProperties);

    public void LogEvent(string eventType, Dictionary<string, object?>? eventProperties) => EventCount++;
    public void SetUserId(string userId) => UserId = userId;

    /// <summary>New values win over old ones.</summary>
    public void UpdateUserProperties(Dictionary<string, object?> properties)
    {
        foreach ((string name, object? value) in properties) userProperties[name] = value;
    }

    /// <summary>Whole seconds since 1970.</summary>
    public static long TimeStamp => (long)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Of this device in its own network; null when it has none.</summary>
    public static string? ClientAddress
    {
        get
        {
            try
            {
                return Dns.GetHostAddresses(Dns.GetHostName())
                    .OrderBy(address => address.AddressFamily != AddressFamily.InterNetworkV6)
                    .FirstOrDefault()?.ToString();
            }
            catch (SocketException error)
            {
                QuorLogger.Warning("AnalyticsHttpService", $"The device does not know its own address: {error.Message}");
                return null;
            }
        }
    }
}
