/*
 * Builds the property sets of the analytics events as dictionaries; nothing is sent here. The
 * event methods hand their own pairs to Event, which fills in the common header first and then
 * lays the pairs over it. Many values come from the static state of AnalyticsEventData, and some
 * methods change that state too: the screen events move the current screen or tab, and the
 * tutorial event advances the step. Build such an event once, when it happens, because a second
 * call would move the state again. GetEventHeaderData likewise uses up an event number with each
 * call.
 */
using System.Globalization;
using PentrixNet.Foundation;

namespace Velmor.Analytics;

/// <summary>What each event tells. Here: the common part and the short events; those of a match stand in the other part.</summary>
public static partial class AnalyticsEvent
{
    /// <summary>
    /// Keeps the numbers written with it the same on every device: 2.5 stays "2.5" where the
    /// player's culture would write "2,5".
    /// </summary>
    static readonly CultureInfo invariant = CultureInfo.InvariantCulture;

    /// <summary>
    /// Only the launch method boot drops the session times from the header; any other launch
    /// reports them as usual.
    /// </summary>
    public static Dictionary<string, object?> AppBoot(LaunchMethods launchMethod) =>
        Event([("launch_method", $"{launchMethod}")], appBoot: launchMethod == LaunchMethods.boot);

    /// <summary>
    /// Enums and flags are sent as text here, so pushOpen arrives as "True" or "False".
    /// </summary>
    public static Dictionary<string, object?> PusnNotificationReceived(PushTypes pushType, bool pushOpen, string title, string title2, string message) =>
        Event([("push_type", $"{pushType}"), ("push_open", $"{pushOpen}"), ("title", title), ("title2", title2), ("message", message)]);

    public static Dictionary<string, object?> FriendManagement(ActionsOnFriend action, string friendUserID, int friendsCount) =>
        Event([("action", $"{action}"), ("friend_user_id", friendUserID), ("friend_count", friendsCount)]);

    public static Dictionary<string, object?> CreatePentrixNetAccount(bool newsletter, SingupPaths path) =>
        Event([("is_email_opt_in", $"{newsletter}"), ("signup_path", $"{path}")]);

    /// <summary>
    /// The id goes out as text, unlike friend_count above, which stays a number.
    /// </summary>
    public static Dictionary<string, object?> AchievementUnlock(int achievement) => Event([("achievement_id", achievement.ToString(invariant))]);

    public static Dictionary<string, object?> ContentUnlock(int achievement, string contentType, UnlockReasons unlockReason) =>
        Event([("content_id", achievement.ToString(invariant)), ("content_type", contentType), ("unlock_reason", $"{unlockReason}")]);

    /// <summary>The next step follows.</summary>
    public static Dictionary<string, object?> TutorialStep(StepStatuses status)
    {
        // The properties must be read before UpdateTutorialStep, which moves the step and its
        // sequence number on. With sequence number 3 stored, this event reports 3 and the next one
        // 4; in the other order the report would name the step that follows.
        Dictionary<string, object?> properties = Event(
        [
            ("step_id", $"{AnalyticsEventData.currentStep}"),
            ("step_sequence_number", (float)AnalyticsEventData.currentStepSequence),
            ("step_status", $"{status}"),
            ("time_on_step", AnalyticsEventData.TimeOnStep().ToString("N3", Texts.Culture)),
            ("is_tuto_complete", AnalyticsEventData.IsTutoComplete()),
        ]);
        AnalyticsEventData.UpdateTutorialStep();
        return properties;
    }

    // ---- screens ------------------------------------------------------------------------------------------------

    public static Dictionary<string, object?> ScreenDisplay(Screens screen, Contexts context)
    {
        // Has to come first: it counts the screen, stores the context and moves the current screen
        // with its seconds into the previous one, and the lines below read the result. Called
        // after them, the event would name the screen before the one just left.
        AnalyticsEventData.ScreenDisplayed(screen, context);
        Screens previous = AnalyticsEventData.previousScreen;
        // On the first screen there is nothing before it: the name is sent empty and the time
        // still has its start value, so "-1" goes out. Later times are rounded to milliseconds,
        // 12.34567 to "12.346".
        return Event(
        [
            .. ScreenProperties(previous == Screens.none ? "" : $"{previous}", screen),
            ("time_screen_previous_sec", Math.Round(AnalyticsEventData.previousScreenTime, 3).ToString(invariant)),
        ]);
    }

    /// <summary>A tab of a match opens, or closes again: the screen below stays the same.</summary>
    public static Dictionary<string, object?> ScreenDisplay(Screens screen, Screens previousScreen, Contexts context)
    {
        // Read before TabEnabled changes it, since an open tab is named as the previous screen in
        // place of the argument.
        Screens tab = AnalyticsEventData.GetCurrentTab();
        bool leavesTab = tab != Screens.none || IsTab(previousScreen);
        // Closing or switching a tab reports the tab's seconds; opening one from the match screen
        // reports those of the screen below, whose clock runs on because ScreenDisplayed is not
        // called. A tab with 4 seconds kept, shown again at 107 and left at 110, gives 4 + 110 -
        // 107 = 7.
        double seconds = leavesTab ? AnalyticsEventData.TimeTabPreviousSec() : AnalyticsEventData.TimeScreenPreviousSecForTabs();
        Dictionary<string, object?> properties = Event(
        [
            .. ScreenProperties($"{(tab != Screens.none ? tab : previousScreen)}", screen),
            ("time_screen_previous_sec", seconds.ToString(invariant)),
        ]);
        // The old tab is closed before the new one opens. Closing clears the current tab and its
        // kept seconds, so in the other order a switch from tab to tab would end with no tab open.
        if (leavesTab) AnalyticsEventData.TabEnabled(false, previousScreen);
        if (IsTab(screen)) AnalyticsEventData.TabEnabled(true, screen);
        return properties;
    }

    /// <summary>
    /// Relies on the order of the Screens enum: both ends count, and a value placed between them is
    /// taken for a tab.
    /// </summary>
    static bool IsTab(Screens screen) => screen is >= Screens.tab_enlist and <= Screens.tab_faction;

    /// <summary>
    /// Count, context and navigation action are read from the shared state at the call, so a caller
    /// that changes them must do so first.
    /// </summary>
    static (string, object?)[] ScreenProperties(string previous, Screens screen) =>
    [
        ("screen_previous", previous),
        ("screen_current", $"{screen}"),
        ("screen_count", AnalyticsEventData.screenCount),
        ("context", $"{AnalyticsEventData.current_context}"),
        ("screen_previous_nav_action", $"{AnalyticsEventData.lastNavigationAction}"),
    ];

    // ---- recommended games: the kit tells what happens there ---------------------------------------------------------

    public static Dictionary<string, object?> CrossPromoScreenDisplay(Dictionary<string, object?> given) => Event(
    [
        Text(given, "crosspromo_session_id"), Text(given, "crosspromo_type"), Number(given, "screen_count"),
        Text(given, "screen_current"), Text(given, "screen_previous"), Number(given, "screen_previous_time_sec"), Text(given, "screen_previous_nav_action"),
        Text(given, "more_game_category", "more_games_category"),
        Text(given, "game_detail_product_id"), Text(given, "game_detail_product_name"), Text(given, "game_detail_product_type"),
        Text(given, "clicked_crosspromo_tile_size"), Text(given, "clicked_crosspromo_tile_position_xy"),
    ]);

    public static Dictionary<string, object?> CrossPromoRedirected(Dictionary<string, object?> given) => Event(
    [
        Text(given, "crosspromo_session_id"), Text(given, "crosspromo_type"), Text(given, "more_game_category", "more_games_category"),
        Text(given, "product_id"), Text(given, "product_name"), Text(given, "product_type"),
    ]);

    /// <summary>
    /// A key that is missing or holds null is sent as an empty string, so the property is present
    /// anyway. With sentAs the name changes on the way out: more_game_category is looked up,
    /// more_games_category is sent.
    /// </summary>
    static (string, object?) Text(Dictionary<string, object?> given, string key, string? sentAs = null) =>
        (sentAs ?? key, given.GetValueOrDefault(key)?.ToString() ?? "");
    /// <summary>
    /// Takes only a boxed int: a missing key, null, a long or a number written as text gives -1.
    /// </summary>
    static (string, object?) Number(Dictionary<string, object?> given, string key) => (key, given.GetValueOrDefault(key) as int? ?? -1);

    // ---- what all events have in common --------------------------------------------------------------------------------

    static Dictionary<string, object?> Event(ReadOnlySpan<(string Key, object? Value)> own, bool appBoot = false)
    {
        Dictionary<string, object?> properties = [];
        EventHeaderEventProperties(properties, appBoot);
        // The indexer overwrites, so an own pair wins over a header entry of the same key, and of
        // two equal own keys the last one stays.
        foreach ((string key, object? value) in own) properties[key] = value;
        return properties;
    }

    /// <param name="appBoot">the session has no length yet</param>
    public static void EventHeaderEventProperties(Dictionary<string, object?> properties, bool appBoot = false)
    {
        properties["client_local_time"] = AnalyticsEventData.Write(Clock.Now);
        properties["first_party"] = $"{FirstParty}";
        properties["environment"] = $"{AnalyticsEventData.Environment}";
        // The casts cut off fractions: 1920.5 by 1080 becomes "1920*1080".
        properties["screen_resolution"] = string.Create(invariant, $"{(int)Display.Width}*{(int)Display.Height}");
        properties["connection_type"] = $"{(Device.NetworkReachable ? ConnectionTypes.wifi : ConnectionTypes.not_connected)}";
        properties["pentrixnet_sdk_version"] = SDKVersionManager.Version();
        if (appBoot) return;
        // Both are whole seconds reckoned from stored start times; a start that is missing or
        // unreadable adds 0.
        properties["time_session"] = AnalyticsEventData.TimeSession();
        properties["time_session_gameplay"] = AnalyticsEventData.TimeSessionGameplay();
    }

    /// <summary>
    /// The first match wins, so Steam is asked before the mobile systems; whatever fits none of
    /// them is Standalone.
    /// </summary>
    static FirstParties FirstParty =>
        PlatformManager.IsSteam ? FirstParties.Steam
        : PlatformManager.IsIPhone || PlatformManager.IsIPad ? FirstParties.AppStore
        : PlatformManager.IsAndroid ? FirstParties.GooglePlay
        : FirstParties.Standalone;

    /// <summary>Who sends the event, and from where.</summary>
    public static Dictionary<string, object?> GetEventHeaderData(AnalyticsEventTypes eventType) => new()
    {
        ["user_id"] = AnalyticsEventData.Game.UserID,
        ["device_id"] = AnalyticsEventData.DeviceID(),
        ["event_type"] = $"{eventType}",
        ["client_event_time"] = AnalyticsEventData.Write(Clock.UtcNow),
        ["event_id"] = AnalyticsEventData.EventID(),
        ["insert_id"] = Guid.NewGuid().ToString(),
        ["session_id"] = AnalyticsEventData.sessionStart,
        ["app_version"] = BuildVersionUtility.GetBuildVersion(),
        ["os_name"] = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux",
        ["os_version"] = Device.OperatingSystem,
        ["device_brand"] = "",
        ["device_manufacturer"] = "",
        ["device_family"] = PlatformManager.IsSteam ? "PC" : "",
        ["device_type"] = $"{Device.Kind}",
        ["device_carrier"] = "",
        ["ip"] = AnalyticsEventData.IP,
        ["language"] = NameOfLanguage(Device.Language),
        ["platform"] = System.Runtime.InteropServices.RuntimeInformation.RuntimeIdentifier,
        ["library"] = "http/1.0",
    };

    /// <summary>
    /// Gives the English name whatever the player's own language, "German" for "de". A code that
    /// .NET does not accept throws and is sent unchanged, so it does not break the report.
    /// </summary>
    static string NameOfLanguage(string code)
    {
        try
        {
            return CultureInfo.GetCultureInfo(code).EnglishName;
        }
        catch (CultureNotFoundException)
        {
            return code;
        }
    }

    /// <summary>
    /// Karma and rating are -1 while nobody is signed in, which sets them apart from a real 0. The
    /// time zone is the present offset in minutes, daylight saving included: two hours ahead of UTC
    /// gives 120.
    /// </summary>
    public static Dictionary<string, object?> GetUserProperties(bool appBoot)
    {
        // Notifications come with the answers of the game's own server, which needs no sender of its own.
        Dictionary<string, object?> properties = new()
        {
            ["app_boot_session_id"] = AnalyticsEventData.appBootSessionID,
            ["push_platform"] = PlatformManager.IsMobile ? "game_server" : "",
            ["push_user_id"] = "",
            ["user_id_first_party"] = GameServiceController.Instance is { } service ? service.PlayerId() : "",
            ["timezone_client"] = (int)TimeZoneInfo.Local.GetUtcOffset(Clock.UtcNow).TotalMinutes,
            ["ab_test_group"] = "",
            ["karma"] = IsSignedIn ? PlayerInfo.me.PlayerStats.Karma : -1,
            ["elo_rating"] = IsSignedIn ? PlayerInfo.me.PlayerStats.ELO : -1,
        };
        // At boot the totals are neither sent nor touched. Otherwise both calls write them to
        // Prefs and add just the seconds not yet counted: a stored total of 100, a session of 30
        // and 20 counted already make 110.
        if (appBoot) return properties;
        properties["time_ltd"] = AnalyticsEventData.TimeLTD();
        properties["time_ltd_gameplay"] = AnalyticsEventData.TimeLTDGameplay();
        return properties;
    }

    static bool IsSignedIn => PlayerInfo.me.PlayerStats.Id != Guid.Empty;
}
