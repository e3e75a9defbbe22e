using System.Buffers.Binary;
using System.Globalization;
using System.Text;

namespace Velmor.Analytics;

/// <summary>
/// What the next report has to know. Here: who and what is reported; the clocks, the screens, the match and the lesson stand in
/// the other parts.
/// </summary>
public static partial class AnalyticsEventData
{
    const string DEVICE_ID_KEY = "DeviceId", EVENT_ID_KEY = "EventId";
    const string TimeFormat = "yyyy-MM-ddTHH:mm:ss.fffffff";

    /// <summary>Set by the program's start.</summary>
    public static IReportedGame Game { get; set; } = new NoGame();

    static Environments environmentType;
    static string ip = "";

    static AnalyticsEventData() => App.Resetting += () =>
    {
        Game = new NoGame();
        environmentType = Environments.dev;
        ip = "";
        appBootSessionID = "";
        IsNotificationSystemReady = false;
        ForgetTimes();
        ForgetScreens();
        ForgetMatch();
        ForgetTutorial();
    };

    public static string appBootSessionID { get; private set; } = "";
    /// <summary>Notifications can arrive.</summary>
    public static bool IsNotificationSystemReady { get; private set; }

    public static Environments Environment => environmentType;
    public static void SetEnvironnement(Environments environment) => environmentType = environment;
    public static void NotificationSystemReady() => IsNotificationSystemReady = true;
    public static void CreateAppBootSessionID() => appBootSessionID = Guid.NewGuid().ToString();

    /// <summary>Of this device, as the server of the reports sees it.</summary>
    public static string IP => ip;
    public static void UpdateIP(string address) => ip = address.TrimEnd();

    public static string DeviceID()
    {
        if (Prefs.GetText(DEVICE_ID_KEY) is { Length: > 0 } known) return known;
        Prefs.SetText(DEVICE_ID_KEY, Device.Id);
        return Device.Id;
    }

    /// <summary>Counts the events of this device. The number 1 is never used, and the server's evaluations know it so.</summary>
    public static int EventID()
    {
        int id = Prefs.GetInt(EVENT_ID_KEY);
        Prefs.SetInPassing(EVENT_ID_KEY, Prefs.GetInt(EVENT_ID_KEY, 1) + 1);
        return id;
    }

    internal static string Write(DateTime time) => time.ToString(TimeFormat, CultureInfo.InvariantCulture);

    const DateTimeStyles WorldTime = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;

    static DateTime? ReadTime(string key) =>
        DateTime.TryParseExact(Prefs.GetText(key), TimeFormat, CultureInfo.InvariantCulture, WorldTime, out DateTime time) ? time : null;

    /// <summary>The second of its start and letters of this device: enough to tell its matches apart.</summary>
    static string NewMatchID()
    {
        Span<byte> bytes = stackalloc byte[16];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, unchecked((int)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds));
        Encoding.ASCII.GetBytes(DeviceID().PadRight(12, '0').AsSpan(0, 12), bytes[4..]);
        return new Guid(bytes).ToString();
    }
}

/// <summary>What the reports ask of the parts of the game above them.</summary>
public interface IReportedGame
{
    /// <summary>The player has agreed that the use of the game is reported.</summary>
    bool HasConsent { get; }
    /// <summary>The board of a match is on the screen.</summary>
    bool IsInMatchScene { get; }
    /// <summary>Of the publisher's account; empty when nobody is signed in there.</summary>
    string UserID { get; }
    /// <summary>Ends with a slash; empty: there is no server, and nothing is reported.</summary>
    string Server { get; }
    /// <summary>Empty until the server has told it.</summary>
    string ApiKey { get; }
}

sealed class NoGame : IReportedGame
{
    public bool HasConsent => false;
    public bool IsInMatchScene => false;
    public string UserID => "";
    public string Server => "";
    public string ApiKey => "";
}
