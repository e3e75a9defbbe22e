namespace Velmor.Analytics;

/// <summary>Which screen the player sees, which one he saw before, and for how long. Tabs of a match lie above its screen.</summary>
public static partial class AnalyticsEventData
{
    /// <summary>What the player did last to get from one screen to another.</summary>
    public static ScreenPreviousNavActions lastNavigationAction;

    static Screens currentTab;
    /// <summary>Seconds seen before the player last looked away, and when it was shown again.</summary>
    static double currentScreenTime, currentScreenVisibleStart, tabTime, currentTabVisibleStart;

    public static int screenCount { get; private set; }
    public static Screens previousScreen { get; private set; }
    public static Screens currentScreen { get; private set; }
    public static Contexts current_context { get; private set; }
    /// <summary>Seconds; -1 before there was a screen.</summary>
    public static double previousScreenTime { get; private set; } = -1;

    public static Screens GetCurrentTab() => currentTab;

    static void ForgetScreens()
    {
        lastNavigationAction = default;
        currentTab = default;
        previousScreen = default;
        currentScreen = default;
        current_context = default;
        screenCount = 0;
        previousScreenTime = -1;
        currentScreenTime = 0;
        currentScreenVisibleStart = 0;
        tabTime = 0;
        currentTabVisibleStart = 0;
    }

    public static void ScreenDisplayed(Screens screen, Contexts context)
    {
        (current_context, screenCount) = (context, screenCount + 1);
        if (currentScreen != Screens.none) (previousScreen, previousScreenTime, currentScreenTime) = (currentScreen, TimeScreenPreviousSecForTabs(), 0);
        (currentScreen, currentScreenVisibleStart) = (screen, Clock.RealTime);
    }

    /// <summary>Of the screen below the tabs, until now.</summary>
    public static double TimeScreenPreviousSecForTabs() => currentScreenTime + Clock.RealTime - currentScreenVisibleStart;
    public static double TimeTabPreviousSec() => tabTime + Clock.RealTime - currentTabVisibleStart;

    public static void TabEnabled(bool enabled, Screens tab)
    {
        if (enabled) (currentTab, currentTabVisibleStart) = (tab, Clock.RealTime);
        else (currentTab, tabTime) = (Screens.none, 0);
    }

    static void HideScreens()
    {
        currentScreenTime = TimeScreenPreviousSecForTabs();
        if (currentTab != Screens.none) tabTime = TimeTabPreviousSec();
        ShowScreensAgain();
    }

    static void ShowScreensAgain() => currentScreenVisibleStart = currentTabVisibleStart = Clock.RealTime;
}
