using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>What stands behind a tab of the top menu. It looks at the match each time it is shown.</summary>
public abstract class TopMenuPage : Component
{
    protected static GameManager Match => GameController.GameManager;

    protected abstract Screens Screen { get; }

    /// <summary>Only called while it is shown.</summary>
    public abstract void Refresh();

    protected override void OnEnabled()
    {
        Refresh();
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screen, Contexts.ingame);
    }
}
