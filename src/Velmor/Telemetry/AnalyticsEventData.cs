namespace Velmor.Analytics;

/// <summary>What the next report has to know.</summary>
public static partial class AnalyticsEventData
{
    public static ScreenPreviousNavActions lastNavigationAction;
    public static MatchLaunchMethods matchLaunchMethod;
    public static bool playerFinishedCurrentTutorialSession;

    /// <summary>How often a step was taken back in this match.</summary>
    public static int undoCounter;

    static AnalyticsEventData() => App.Resetting += () =>
    {
        (lastNavigationAction, matchLaunchMethod, playerFinishedCurrentTutorialSession, undoCounter) = (default, default, false, 0);
        ForgetTutorial();
    };

    public static void IncreaseUndoCounter() => undoCounter++;

    public static void UpdateMatchSessionID(string id) => GameLogic.Services.GameServices.MatchSession.UpdateMatchSessionID(id);
}
