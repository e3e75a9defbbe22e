using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>What stands behind a tab of the top menu. It looks at the match each time it is shown.</summary>
public abstract class TopMenuPage : Component
{
    protected static GameManager Match => GameController.GameManager;

    /// <summary>Where only bots play, the one whose turn it is.</summary>
    internal static Player? PlayerShown => GameController.PlayerShown ?? Match.PlayerMaster;

    protected abstract Screens Screen { get; }

    /// <summary>Only called while it is shown.</summary>
    public abstract void Refresh();

    protected override void OnEnabled()
    {
        Refresh();
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screen, Contexts.ingame);
    }
}
