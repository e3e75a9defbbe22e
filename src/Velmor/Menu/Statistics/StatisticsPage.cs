using Velmor.Analytics;
using Velmor.Multiplayer.Data;

namespace Velmor.UI;

/// <summary>What the people at this device achieved, for the chosen factions and mats. With none chosen all of them count.</summary>
sealed partial class StatisticsPage : Component
{
    const int PlayerCounts = GameTotals.MostPlayers - GameTotals.FewestPlayers + 1;

    readonly Toggle[] logoToggles = new Toggle[PlayerStats.Kinds], matToggles = new Toggle[PlayerStats.Kinds];
    SceneObject numbers = null!;
    Label heading = null!;
    Choice players = null!;
    BarChart chart = null!;

    PlayerStats? actualPlayerStats;
    int activePanel;

    protected override void OnEnabled()
    {
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.statistics_overview, Contexts.outgame);
        actualPlayerStats = LocalStats.GetLocalPlayerStats();
        UpdateView();
    }

    void ShowStatsWindow(int id)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV1);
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
        if (actualPlayerStats is not { } stats || !IsActive) return;
        GameTotals sum = SumOf(stats);
        StatisticsTab tab = StatisticsTab.All[activePanel];
        ShowNumbers(tab.Numbers(sum));
        heading.Term = $"Statistics/{tab.Name}Chart";
        bool byPlayers = activePanel == StatisticsTab.PlacesTab;
        players.Object.SetActive(byPlayers);
        chart.Show(tab.Bars(sum, byPlayers && players.Chosen > 0 ? players.Chosen + GameTotals.FewestPlayers - 1 : 0));
    }

    GameTotals SumOf(PlayerStats stats)
    {
        bool anyFaction = Array.TrueForAll(logoToggles, static toggle => !toggle.IsOn), anyMat = Array.TrueForAll(matToggles, static toggle => !toggle.IsOn);
        GameTotals sum = new();
        for (int faction = 0; faction < PlayerStats.Kinds; faction++)
            for (int mat = 0; mat < PlayerStats.Kinds; mat++)
            {
                if (!anyFaction && !logoToggles[faction].IsOn || !anyMat && !matToggles[mat].IsOn) continue;
                sum.Add(stats.FactionStats[faction][mat].Normal);
                sum.Add(stats.FactionStats[faction][mat].Ranked);
            }
        return sum;
    }
}
