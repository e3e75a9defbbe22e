/*
 * Shows the statistics of an online record, or those of this device while actualPlayerStats is
 * null. ShowStats stores the record and then switches the page on, which leads to OnEnabled;
 * HideStats drops the record again. Changes of tab, filter or size all end in UpdateView, which
 * empties the room and lets the window of activePanel draw the chosen games anew.
 */
using Velmor.Analytics;
using Velmor.Multiplayer.Data;

namespace Velmor.UI;

/// <summary>Which games of an online record are counted.</summary>
enum RankedFilter { All, Ranked, Normal }

/// <summary>
/// What somebody achieved with the chosen factions and mats; with none chosen all of them count. It shows the games of this
/// device until it is given an online record.
/// </summary>
sealed partial class StatisticsPage : Component
{
    /// <summary>Only online records have the first tab, with the rating.</summary>
    const int FirstOfDevice = 1;

    readonly Toggle[] logoToggles = new Toggle[PlayerStats.Kinds], matToggles = new Toggle[PlayerStats.Kinds];
    /// <summary>
    /// The tab id is the index here and in screenListToggles, so both must keep the same order.
    /// </summary>
    readonly StatsWindow[] statsTabWindows =
        [new OverviewStatsPresenter(), new ScoreStatsPresenter(), new PlacesStatsPresenter(), new CombatStatsPresenter(), new OtherStatsPresenter()];
    readonly List<Toggle> screenListToggles = [];
    SceneObject room = null!, choices = null!;
    Choice filter = null!;
    Label playerName = null!;

    PlayerStats? actualPlayerStats;
    Screens previousMainScreen;
    bool initializing;
    int activePanel;

    bool IsOfDevice => actualPlayerStats == null;
    PlayerStats Record => actualPlayerStats ?? LocalStats.GetLocalPlayerStats();
    /// <summary>
    /// The choice is cast straight to the enum, so its entries must stand in the order of
    /// RankedFilter. For the device the choice is ignored.
    /// </summary>
    RankedFilter ActualRankedFilter => IsOfDevice ? RankedFilter.All : (RankedFilter)filter.Chosen;

    /// <summary>Opens the page on an online record.</summary>
    public void ShowStats(PlayerStats stats, Screens previousScreen)
    {
        (actualPlayerStats, previousMainScreen) = (stats, previousScreen);
        if (PlatformManager.IsMobile) activePanel = 0;
        // The record must be set before this, because OnEnabled decides by it which tab to open.
        Object.SetActive(true);
    }

    public void HideStats()
    {
        actualPlayerStats = null;
        Object.SetActive(false);
    }

    public void XButtonClicked()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiChatButton);
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_x_button;
        AnalyticsEventLogger.Instance.LogScreenDisplay(previousMainScreen, Contexts.outgame);
        HideStats();
    }

    protected override void OnEnabled()
    {
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.statistics_overview, Contexts.outgame);
        initializing = true;
        if (IsOfDevice) activePanel = FirstOfDevice;
        Arrange();
        // Marks the tab without raising its change; the next line draws the window itself.
        screenListToggles[activePanel].SetWithoutNotify(true);
        ShowStatsWindow(activePanel);
        initializing = false;
    }

    /// <summary>Charts are drawn for the room that there is; a page gets its height after it has opened.</summary>
    protected override void OnRectChanged() => UpdateView();

    void OnTabClicked(int id)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV1);
        ShowStatsWindow(id);
    }

    void ShowStatsWindow(int id)
    {
        if (!initializing && id != activePanel)
        {
            // The id is added to the first enum value, so tab 2 reports statistics_overview + 2.
            // Both enums must list the tabs in the order of their ids.
            AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_stats_overview_button + id;
            AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.statistics_overview + id, Contexts.outgame);
        }
        activePanel = id;
        UpdateView();
    }

    void OnFilterChanged()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV1);
        UpdateView();
    }

    void UpdateView()
    {
        // A change of size can arrive while the page is off, when nothing should be drawn.
        if (!IsActive) return;
        PlayerStats stats = Record;
        room.DestroyChildren();
        statsTabWindows[activePanel].Show(room, stats, [.. ChosenGames(stats)]);
    }

    IEnumerable<GameTotals> ChosenGames(PlayerStats stats)
    {
        // True when no toggle is on, in which case the loops below leave none out.
        bool anyFaction = Array.TrueForAll(logoToggles, static toggle => !toggle.IsOn), anyMat = Array.TrueForAll(matToggles, static toggle => !toggle.IsOn);
        for (int faction = 0; faction < PlayerStats.Kinds; faction++)
            for (int mat = 0; mat < PlayerStats.Kinds; mat++)
            {
                // With factions 1 and 3 on and no mat on, each mat passes for these two factions
                // and the others are skipped.
                if (!anyFaction && !logoToggles[faction].IsOn || !anyMat && !matToggles[mat].IsOn) continue;
                // All passes both conditions, so a pair then gives two totals; Ranked or Normal
                // gives one.
                if (ActualRankedFilter != RankedFilter.Ranked) yield return stats.FactionStats[faction][mat].Normal;
                if (ActualRankedFilter != RankedFilter.Normal) yield return stats.FactionStats[faction][mat].Ranked;
            }
    }
}
