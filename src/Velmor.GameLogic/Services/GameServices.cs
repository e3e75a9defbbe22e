namespace Velmor.GameLogic.Services;

/// <summary>
/// Everything the rules ask of the program around them. The program puts its own services here when it starts;
/// without it, as on a server or in a test, the defaults do no harm.
/// </summary>
public static class GameServices
{
    public static ILog Log { get; set; } = new SilentLog();
    public static IPreferences Preferences { get; set; } = new PreferencesOfThisRun();
    public static IFolders Folders { get; set; } = new TemporaryFolders();
    public static ITexts Texts { get; set; } = new TermsAsTexts();
    public static IAchievements Achievements { get; set; } = new NoAchievements();
    public static IMatchSession MatchSession { get; set; } = new MatchSession();
    /// <summary>The one game of the program; none until its holder has made it.</summary>
    public static Game? CurrentGame { get; set; }
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    public static DateTime UtcNow => Clock.GetUtcNow().UtcDateTime;
}
