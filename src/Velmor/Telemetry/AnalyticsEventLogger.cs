namespace Velmor.Analytics;

/// <summary>Tells how the game is used.</summary>
public class AnalyticsEventLogger : Singleton<AnalyticsEventLogger>
{
    public void LogMatchStart() { }
    public void LogMatchStop(EndReasons reason) { }
    public void LogTutorialStep(StepStatuses status) { }
    public void LogScreenDisplay(Screens screen, Contexts context) { }
    public void LogScreenDisplay(Screens screen, Screens previousScreen, Contexts context) { }
}
