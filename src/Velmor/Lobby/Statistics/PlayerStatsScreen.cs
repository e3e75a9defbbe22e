/*
 * Puts one player's online results over the lobby. Activate stores the player and the lobby, shows
 * the totals and builds one row for each finished game; Deactivate destroys the rows and hides the
 * screen. The click handlers use what Activate stored, so it has to run first. The list of rows is
 * shared: a row that is clicked calls back into RedrawList, and ScrollToRecentGameEntry opens one
 * row of the same list.
 */
using Velmor.Analytics;
using Velmor.UI;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>The online results of one player, over the lobby.</summary>
public sealed partial class PlayerStatsScreen : Component
{
    readonly List<RecentGameEntry> recentGamesEntries = [];
    Lobby? lobby;
    Data.PlayerStats playerStats = new();

    public void Activate(Data.PlayerStats stats, Lobby lobby)
    {
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.statistics_multiplayer, Contexts.outgame);
        (this.lobby, playerStats) = (lobby, stats);
        // Rows are placed only while they can be seen.
        Object.SetActive(true);
        List<Data.GameHistoryEntry> history = stats.GetGamesHistory();
        // The last entry of the history supplies the faction; without games it is null.
        ShowPlayer(stats, history.Count > 0 ? (Faction)history[^1].Faction : null);
        ShowGames(stats);
        // Rows of an earlier visit would otherwise stay above the new ones.
        DestroyRows();
        noRecentGamesText.Object.SetActive(history.Count == 0);
        // Runs backwards, so that the last game of the history becomes the first row.
        for (int i = history.Count - 1; i >= 0; i--) recentGamesEntries.Add(RecentGameEntry.Make(recentGamesList.Content, history[i], RedrawList));
        recentGamesList.Position = Vector2.One;
    }

    void ShowGames(Data.PlayerStats stats)
    {
        Data.GameTotals normal = new(), ranked = new();
        foreach (Data.PlayerFactionStats part in stats.FactionStats.SelectMany(static row => row))
        {
            normal.Add(part.Normal);
            ranked.Add(part.Ranked);
        }
        ShowNumbers(WonOf(normal), normal.GamesAmount, WonOf(ranked), ranked.GamesAmount);
    }

    static int WonOf(Data.GameTotals totals)
    {
        int won = 0;
        // Sums the first places over each size of table, both bounds included.
        for (int players = Data.GameTotals.FewestPlayers; players <= Data.GameTotals.MostPlayers; players++) won += totals.PlacesOf(players)[0];
        return won;
    }

    public void Deactivate()
    {
        DestroyRows();
        Object.SetActive(false);
    }

    /// <summary>Closes the statistics that it opened.</summary>
    public void DeactivatePlayerStatsPresenter() => playerStatsPresenter.HideStats();

    public void OnShowMoreStatsClicked()
    {
        Play(SoundEnum.GuiChatButton);
        Note(ScreenPreviousNavActions.click_more_stats_button);
        playerStatsPresenter.ShowStats(playerStats, Screens.statistics_multiplayer);
    }

    public void OnBackToLobbyClicked()
    {
        Deactivate();
        Play(SoundEnum.GuiChatButton);
        Note(ScreenPreviousNavActions.click_back_button);
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.lobby, Contexts.outgame);
        lobby?.ReturnedToMainLobbyFromPlayerStats();
    }

    /// <summary>Opens this game, closes the others and brings it into view.</summary>
    public void ScrollToRecentGameEntry(string gameId)
    {
        // Null if no row has this id: then all rows are closed and nothing is scrolled.
        RecentGameEntry? found = recentGamesEntries.FindLast(entry => entry.GameId == gameId);
        foreach (RecentGameEntry entry in recentGamesEntries)
        {
            if (entry == found) entry.ShowPlayersList();
            else entry.HidePlayersList();
        }
        // The heights have just changed, and the measuring below needs the new layout.
        RedrawList();
        if (found == null) return;
        RectTransform content = recentGamesList.Content.Rect;
        // Both hang from the upper edge.
        float above = -found.Rect.AnchoredPosition.Y - found.Rect.Height / 2, hidden = content.Height - recentGamesList.Viewport.Rect.Height;
        // 1 is the upper end and 0 the lower. With 1000 of content in a viewport of 400, 600 are
        // hidden; a row that begins 300 below the edge gives 1 - 300 / 600 = 0.5. If everything
        // fits, it stays at 1.
        recentGamesList.Position = new(0, hidden > 0 ? 1 - above / hidden : 1);
    }

    public void RedrawList() => Layout.RebuildNow(recentGamesList.Content.Rect);

    void DestroyRows()
    {
        foreach (RecentGameEntry entry in recentGamesEntries) entry.Object.Destroy();
        recentGamesEntries.Clear();
    }
}
