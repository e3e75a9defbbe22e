/*
 * Accepts the calls by which the game reports matches, screens, achievements, friends, cross
 * promotion and tutorial steps, and does nothing with them: each body is empty, so no argument is
 * read, stored or sent.
 */
namespace Velmor.Analytics;

/// <summary>Tells how the game is used.</summary>
public class AnalyticsEventLogger : Singleton<AnalyticsEventLogger>
{
    /// <summary>Makes the logger unless there is one: asking for it has done so.</summary>
    public void Create() { }

    public void LogMatchStart() { }
    public void LogMatchStop(EndReasons reason) { }
    public void LogAchievementUnlocked(int achievement) { }
    public void LogContentUnlock(int achievement, string contentType, UnlockReasons unlockReason) { }
    public void LogFriendManagement(ActionsOnFriend action, string friendID, int friendsCount) { }
    /// <summary>
    /// The dictionary comes back to the caller unchanged, so nothing may count on entries being
    /// added to it here or in the other cross promotion calls.
    /// </summary>
    public void LogCrossPromoOpened(string? crossPromoType, Dictionary<string, object?> eventProperties) { }
    public void LogCrossPromoScreenDisplay(Dictionary<string, object?> screenDisplayProperties) { }
    public void LogCrossPromoRedirected(Dictionary<string, object?> eventProperties) { }
    public void LogCrossPromoClosed(Dictionary<string, object?> eventProperties) { }
    public void LogTutorialStep(StepStatuses status) { }
    public void LogScreenDisplay(Screens screen, Contexts context) { }
    public void LogScreenDisplay(Screens screen, Screens previousScreen, Contexts context) { }
}
