/*
 * Accepts calls that report events and does nothing with them: the bodies are empty, so no state
 * changes, nothing is sent, and no call depends on another. Screens can therefore call these
 * methods at any time and in any order, with a stop before its start or without one. The class is
 * partial and static, so callers name the same class here as for its other events.
 */
using PentrixNet.Network.RestApi;

namespace PentrixNet.Analytics;

/// <summary>Events of the kit that this program does not report. Screens may tell them all the same.</summary>
public static partial class AnalyticsEvents
{
    /// <summary>
    /// The arguments are still evaluated by the caller, although nothing here looks at them. An
    /// empty or missing list of products makes no difference.
    /// </summary>
    public static void LogCrossPromoDisplayedEvent(ShowcaseProduct[] products,
        CROSSPROMO_DISPLAYED.crosspromo_type type, Dictionary<string, object?>? customEventProperties = null) { }
    /// <summary>
    /// The choice about the newsletter goes no further than this call; whoever needs it has to pass
    /// it on elsewhere.
    /// </summary>
    public static void LogCreatePentrixNetAccountEvent(bool newsletter, Dictionary<string, object?>? customEventProperties = null) { }
    /// <summary>
    /// Takes the outcome of a connection, error text included, and drops it. A caller cannot learn
    /// from this whether something was recorded.
    /// </summary>
    public static void LogConnectPentrixNetStopEvent(bool isSuccess, string? lastError,
        bool didResetPassword, Dictionary<string, object?>? customEventProperties = null) { }
    /// <summary>
    /// From here on the events have a single optional parameter, so a call without arguments is
    /// valid. A dictionary that is passed is neither read, changed nor kept, and the caller may go
    /// on using it.
    /// </summary>
    public static void LogAppBootEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogContentDlStartEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogContentDlStopEvent(Dictionary<string, object?>? customEventProperties = null) { }
    /// <summary>
    /// Giving one of these a body would take effect at once for the calls that exist already,
    /// including those that leave the properties out and so pass null.
    /// </summary>
    public static void LogMatchStartEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogMatchStopEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogLobbyStartEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogLobbyStopEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogTableStartEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogTableStopEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogScreenDisplayEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogShopStartEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogShopStopEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogShopItemFocusEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogSocialNetworkConnectEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogSocialNetworkShareEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogSocialNetworkPentrixRedirectedEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogMilestoneEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogAdDisplayEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogContentUnlockEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogAchievementUnlockEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogFriendManagementEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogTutorialStepEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogSettingChangeEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogConnectPentrixNetStartEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogInstallSourceEvent(Dictionary<string, object?>? customEventProperties = null) { }
    public static void LogCustomerSupportDisplayedEvent(Dictionary<string, object?>? customEventProperties = null) { }
}
