/*
 * Turns what the game reports into analytics events and hands them to one service, chosen when the
 * instance is made: the platform library if it has a client, otherwise plain HTTP. Most public Log
 * methods pass a function that builds the properties; Log runs it only if CanAddData agrees, and
 * LogEvent adds user id, user properties and header at the moment of sending. On phones
 * delayedAppBoot marks a start that is not reported yet, and other events wait while it is set.
 * Focus changes and frames drive the session times kept in AnalyticsEventData.
 */
namespace Velmor.Analytics;

/// <summary>Tells how the game is used, if the player agrees and there is a server for it. What happens without one of them is never told later.</summary>
public sealed class AnalyticsEventLogger : GenericSingletonClass<AnalyticsEventLogger>
{
    /// <summary>In seconds. Whoever was away for longer begins a new session.</summary>
    const float MAX_TIME_OUT_OF_FOCUS = 300;
    /// <summary>On phones the start is reported a moment later, because only then it is known whether a notification led to it.</summary>
    const float DelayOfAppBoot = 2;

    IAnalyticsService analyticsService = null!;
    /// <summary>
    /// Set only while the start on a phone still waits to be reported. LogEvent and
    /// LogPushNotification go by it.
    /// </summary>
    Routine? delayedAppBoot;
    float timeSpentOutOfFocus;
    bool firstAppBootEvent = true, hasFocus = true, outOfFocusSessionEndSend;

    /// <summary>Makes the logger unless there is one.</summary>
    public static void Create() => _ = Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        // A second copy stops here, so it neither picks a service nor clears the session times
        // that the first one started.
        if (Instance != this) return;
        analyticsService = PentrixNet.Analytics.AnalyticsSdkService.Client is { } library
            ? new AnalyticsSdkService(library, AnalyticsEventData.Game.ApiKey) : Object.Add<AnalyticsHttpService>();
        AnalyticsEventData.CleanSessionTimes();
        AnalyticsEventData.SetEnvironnement(Environments.prod);
        AnalyticsEventData.SessionTimeStart();
        AnalyticsEventData.CreateAppBootSessionID();
        if (PlatformManager.IsMobile) delayedAppBoot = StartRoutine(LogAppBootWithDelay());
        else LogAppBoot(LaunchMethods.boot);
    }

    IEnumerator LogAppBootWithDelay()
    {
        yield return Wait.RealSeconds(DelayOfAppBoot);
        LogAppBoot(LaunchMethods.boot);
        delayedAppBoot = null;
    }

    void LogAppBoot(LaunchMethods launchMethod) => Log(AnalyticsEventTypes.APP_BOOT, () => AnalyticsEvent.AppBoot(launchMethod));

    /// <summary>The game may tell something now.</summary>
    public static bool CanAddData() => AnalyticsEventData.Game is { HasConsent: true, Server: not "" } && Device.NetworkReachable;

    /// <summary>
    /// The properties come as a function so that no builder runs, and none can change any state,
    /// while reporting is not allowed.
    /// </summary>
    void Log(AnalyticsEventTypes eventType, Func<Dictionary<string, object?>> properties)
    {
        if (CanAddData()) LogEvent(eventType, properties());
    }

    void LogEvent(AnalyticsEventTypes eventType, Dictionary<string, object?> eventProperties)
    {
        // The start has to arrive first. An event logged 0.5 s after it waits 2 s of its own and
        // leaves at about 2.5 s, behind the boot event at 2 s. Its properties were built when it
        // was logged; the header is made only in Send.
        if (eventType != AnalyticsEventTypes.APP_BOOT && delayedAppBoot != null) StartRoutine(SendLater());
        else Send();

        IEnumerator SendLater()
        {
            yield return Wait.RealSeconds(DelayOfAppBoot);
            Send();
        }

        void Send()
        {
            // User id and user properties go before the event, because the HTTP service copies the
            // user properties it holds into each event as it is logged.
            analyticsService.SetUserId(AnalyticsEventData.Game.UserID);
            analyticsService.UpdateUserProperties(AnalyticsEvent.GetUserProperties(false));
            analyticsService.LogEvent(eventType, AnalyticsEvent.GetEventHeaderData(eventType), eventProperties);
        }
    }

    // ---- the player looks away and comes back --------------------------------------------------------------------------

    protected override void OnApplicationFocus(bool hasFocus)
    {
        this.hasFocus = hasFocus;
        if (!hasFocus)
        {
            firstAppBootEvent = false;   // not every window tells that it has the focus from the start
            AnalyticsEventData.ApplicationFocusChanged(false, false);
            return;
        }
        // The first gain of focus belongs to the start, which OnCreated reports, so it is no
        // resume. If a loss came first the flag is already down, and this gain counts as a return.
        if (firstAppBootEvent)
        {
            firstAppBootEvent = false;
            return;
        }
        if (PlatformManager.IsMobile)
        {
            AnalyticsEventData.CreateAppBootSessionID();
            LogAppBoot(LaunchMethods.resume);
        }
        // Has to run before the counter is cleared, since it passes on whether the absence reached
        // the limit: false after 299 s, true after 300 s.
        AnalyticsEventData.ApplicationFocusChanged(true, timeSpentOutOfFocus >= MAX_TIME_OUT_OF_FOCUS);
        (timeSpentOutOfFocus, outOfFocusSessionEndSend) = (0, false);
    }

    protected override void OnFrame()
    {
        if (hasFocus) return;
        timeSpentOutOfFocus += Clock.UnscaledDeltaTime;
        // The flag ends the session once per absence; without it each further frame past 300 s
        // would end it again. Coming back clears both flag and counter.
        if (timeSpentOutOfFocus < MAX_TIME_OUT_OF_FOCUS || outOfFocusSessionEndSend) return;
        AnalyticsEventData.SessionTimeEnd(AnalyticsEventData.IsInGameplay);
        outOfFocusSessionEndSend = true;
    }

    protected override void OnApplicationQuit() => AnalyticsEventData.CleanSessionTimes();

    // ---- what happens in the game --------------------------------------------------------------------------------------

    public void LogScreenDisplay(Screens screen, Contexts context) =>
        Log(AnalyticsEventTypes.SCREEN_DISPLAY, () => AnalyticsEvent.ScreenDisplay(screen, context));

    /// <summary>For the tabs of a match.</summary>
    public void LogScreenDisplay(Screens screen, Screens previousScreen, Contexts context) =>
        Log(AnalyticsEventTypes.SCREEN_DISPLAY, () => AnalyticsEvent.ScreenDisplay(screen, previousScreen, context));

    public void LogMatchStart() => Log(AnalyticsEventTypes.MATCH_START, AnalyticsEvent.MatchStart);

    public void LogMatchStop(EndReasons reason)
    {
        // Does not go through Log, because a match has to be closed even when nothing may be
        // reported. The MatchStop builder does not run then, so CloseMatch is called directly.
        if (CanAddData()) LogEvent(AnalyticsEventTypes.MATCH_STOP, AnalyticsEvent.MatchStop(reason));
        else AnalyticsEventData.CloseMatch();
    }

    public void LogTutorialStep(StepStatuses status) => Log(AnalyticsEventTypes.TUTORIAL_STEP, () => AnalyticsEvent.TutorialStep(status));
    public void LogAchievementUnlocked(int achievement) => Log(AnalyticsEventTypes.ACHIEVEMENT_UNLOCK, () => AnalyticsEvent.AchievementUnlock(achievement));

    public void LogContentUnlock(int achievement, string contentType, UnlockReasons unlockReason) =>
        Log(AnalyticsEventTypes.CONTENT_UNLOCK, () => AnalyticsEvent.ContentUnlock(achievement, contentType, unlockReason));

    public void LogFriendManagement(ActionsOnFriend action, string friendID, int friendsCount) =>
        Log(AnalyticsEventTypes.FRIEND_MANAGEMENT, () => AnalyticsEvent.FriendManagement(action, friendID, friendsCount));

    public void LogCreatePentrixNetAccount(bool newsletter, SingupPaths path) =>
        Log(AnalyticsEventTypes.CREATE_PENTRIXNET_ACCOUNT, () => AnalyticsEvent.CreatePentrixNetAccount(newsletter, path));

    public void LogPushNotification(PushTypes pushType, bool pushOpen, string title, string title2, string message)
    {
        // A pending boot is left running here; its own routine asks CanAddData again when the
        // delay is over.
        if (!CanAddData()) return;
        if (pushOpen && delayedAppBoot != null)
        {
            // Left alone, the routine would report the same start a second time as an ordinary
            // boot. Clearing the field also lets the push event below go out at once, right behind
            // the boot event.
            delayedAppBoot.Stop();
            delayedAppBoot = null;
            LogAppBoot(LaunchMethods.notification);
        }
        LogEvent(AnalyticsEventTypes.PUSH_NOTIFICATION, AnalyticsEvent.PusnNotificationReceived(pushType, pushOpen, title, title2, message));
    }

    public void LogCrossPromoOpened(string? crossPromoType, Dictionary<string, object?> eventProperties) =>
        LogCompleted(AnalyticsEventTypes.CROSSPROMO_OPENED, eventProperties);
    public void LogCrossPromoClosed(Dictionary<string, object?> eventProperties) => LogCompleted(AnalyticsEventTypes.CROSSPROMO_CLOSED, eventProperties);

    public void LogCrossPromoScreenDisplay(Dictionary<string, object?> screenDisplayProperties) =>
        Log(AnalyticsEventTypes.CROSSPROMO_SCREEN_DISPLAY, () => AnalyticsEvent.CrossPromoScreenDisplay(screenDisplayProperties));

    public void LogCrossPromoRedirected(Dictionary<string, object?> screenDisplayProperties) =>
        Log(AnalyticsEventTypes.CROSSPROMO_REDIRECTED, () => AnalyticsEvent.CrossPromoRedirected(screenDisplayProperties));

    void LogCompleted(AnalyticsEventTypes eventType, Dictionary<string, object?> properties) => Log(eventType, () =>
    {
        // Works on the caller's own dictionary, and that same object is then handed to the
        // service.
        AnalyticsEvent.EventHeaderEventProperties(properties);
        return properties;
    });
}
