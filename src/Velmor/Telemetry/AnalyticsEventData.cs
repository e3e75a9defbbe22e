namespace Velmor.Analytics;

/// <summary>What the next report has to know.</summary>
public static class AnalyticsEventData
{
    public static ScreenPreviousNavActions lastNavigationAction;
    public static MatchLaunchMethods matchLaunchMethod;
    public static bool playerFinishedCurrentTutorialSession;

    static AnalyticsEventData() => App.Resetting += () =>
        (lastNavigationAction, matchLaunchMethod, playerFinishedCurrentTutorialSession) = (default, default, false);

    public static void UpdateMatchSessionID(string id) => GameLogic.Services.GameServices.MatchSession.UpdateMatchSessionID(id);
}
