using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>A tab of the desktop that a step opens for the person, and closes again unless it was open before.</summary>
/// <param name="index">0 for the recruits, 1 for the mechs</param>
sealed class StepTab(int index)
{
    bool isOpen, openedEarlier;

    Toggle? Tab => GameController.Instance.tabToggles.ElementAtOrDefault(index);

    public void Open()
    {
        if (PlatformManager.IsMobile || Tab is not { } tab) return;
        if (!isOpen) (isOpen, openedEarlier) = (true, tab.IsOn);
        if (tab.IsOn) return;
        Report(Screens.tab_enlist + index, Screens.in_game);
        tab.IsOn = true;
    }

    public void Close()
    {
        if (!isOpen) return;
        isOpen = false;
        if (openedEarlier) return;
        Report(Screens.in_game, Screens.tab_enlist + index);
        if (Tab is { } tab) tab.IsOn = false;
    }

    static void Report(Screens screen, Screens previous)
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.ingame_event;
        AnalyticsEventLogger.Instance.LogScreenDisplay(screen, previous, Contexts.ingame);
    }
}
