/*
 * Lists the points of all players of a match in rows below a legend. InitScoreEntries rebuilds
 * legend and rows for a set of players, and ShowStats then keeps the calculated records and fills
 * the rows with them, so the rows must exist first. The ordinary panel does both by itself through
 * ShowPresentScore whenever it is enabled, while the winner panel waits for its caller to hand
 * over players and stats. Rows and records are matched by faction, not by position.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>The points that all players would have if the match ended now, or have at its end.</summary>
public sealed class TopMenuScorePresenter : Component
{
    static readonly Color mine = Color.Hex("#7D5A2C90"), others = Color.Hex("#160C0750");

    /// <summary>Shows the final points that it is given.</summary>
    public bool isWinnerPanel;
    public Toggle detailsToggle = null!;
    readonly List<TopMenuScoreEntry> topMenuScoreEntries = [];
    TopMenuScoreLegend? topMenuScoreLegend;
    SceneObject scoreEntryParent = null!;
    ScoreColumns columns = null!;
    List<PlayerEndGameStats> stats = [];
    /// <summary>Whose row is lit.</summary>
    Player? markedPlayer;
    /// <summary>The match is over: the rows have room for the places.</summary>
    bool hasLaurels;

    static GameManager Match => GameController.GameManager;

    public static TopMenuScorePresenter Make(SceneObject parent, ScoreColumns columns, bool isWinnerPanel = false)
    {
        SceneObject panel = Skin.Column(parent, "Score", 2);
        var score = panel.Add<TopMenuScorePresenter>();
        (score.columns, score.isWinnerPanel) = (columns, isWinnerPanel);
        score.scoreEntryParent = Skin.Column(panel, "Entries", 2);
        score.detailsToggle = Skin.Toggle(panel, "Details", "GameScene/ScoreDetails");
        score.detailsToggle.Changed.Bind(_ => score.DetailsToggle_OnValueChanged());
        return score;
    }

    /// <summary>One row for each player of the match.</summary>
    public void InitScoreEntries() => InitScoreEntries(Match.GetPlayers());
    /// <summary>
    /// The query is lazy and is run more than once below, which works because Reset leaves the
    /// stats alone.
    /// </summary>
    public void InitScoreEntries(List<PlayerEndGameStats> playerStats) => InitScoreEntries(playerStats.Select(entry => entry.player!));

    void InitScoreEntries(IEnumerable<Player> players)
    {
        // Removes the rows of an earlier build first, otherwise the new ones would be added below
        // them.
        Reset();
        markedPlayer = GameController.PlayerShown;
        hasLaurels = TopMenuScoreLegend.ShowsLaurels;
        // A width of zero or less in the columns means that none is set, and the parent's is
        // taken; the parent must have its size by then.
        float width = columns.Width > 0 ? columns.Width : ((RectTransform)Rect.Parent!).Size.X;
        // The winner panel takes its columns as they are; elsewhere they are adapted to the number
        // of players and then to the width.
        ScoreColumns fitting = isWinnerPanel ? columns : columns.WithRoomFor(players.Count()).FitInto(width);
        topMenuScoreLegend = TopMenuScoreLegend.Make(scoreEntryParent, fitting);
        foreach (Player player in players)
            topMenuScoreEntries.Add(TopMenuScoreEntry.Make(scoreEntryParent, fitting, player, player == markedPlayer ? mine : others));
    }

    public void ShowStats(List<PlayerEndGameStats> playerStats)
    {
        stats = playerStats;
        UpdateLegend();
        UpdateEntries(basic: !detailsToggle.IsOn);
    }

    public void UpdateEntries(bool basic)
    {
        foreach (TopMenuScoreEntry entry in topMenuScoreEntries) entry.UpdateEntry(StatsOf(entry), basic);
    }

    public void UpdateEntriesLanguage()
    {
        foreach (TopMenuScoreEntry entry in topMenuScoreEntries) entry.UpdateEntryLanguage(StatsOf(entry), basic: !detailsToggle.IsOn);
    }

    public void UpdateLegend() => topMenuScoreLegend?.UpdateLegend();
    /// <summary>
    /// The index counts the rows in the order in which InitScoreEntries got the players, and one
    /// outside that range throws.
    /// </summary>
    public void SetPlaceOnPodium(int playerIndex, int playerPlace) => topMenuScoreEntries[playerIndex].SetPlaceOnPodium(playerPlace);
    public List<PlayerEndGameStats> GetPlayerEndGameStats() => stats;

    public void Reset()
    {
        foreach (TopMenuScoreEntry entry in topMenuScoreEntries) entry.Object.Destroy();
        topMenuScoreEntries.Clear();
        topMenuScoreLegend?.Object.Destroy();
        // Cleared so that UpdateLegend does nothing until the next build.
        topMenuScoreLegend = null;
    }

    public void DetailsToggle_OnValueChanged()
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiChatButton, AudioSourceType.Buttons);
        UpdateLegend();
        UpdateEntries(basic: !detailsToggle.IsOn);
    }

    /// <summary>Counts anew; the match may have been replaced, too.</summary>
    public void ShowPresentScore()
    {
        // Rows are rebuilt only if the marked player, the need for places, or the players or their
        // order differ; otherwise the present rows just get new numbers.
        if (markedPlayer != GameController.PlayerShown || hasLaurels != TopMenuScoreLegend.ShowsLaurels
            || !topMenuScoreEntries.Select(entry => entry.player).SequenceEqual(Match.GetPlayers()))
            InitScoreEntries();
        ShowStats(new FindWinner(Match).CalculateStats());
    }

    protected override void OnEnabled()
    {
        // The winner panel would replace the final points it was given if it counted here.
        if (!isWinnerPanel) ShowPresentScore();
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.tab_score, Contexts.ingame);
    }

    /// <summary>
    /// Find gives null if no record has the faction, so the list given to ShowStats needs one for
    /// each row. Records without a player are passed over.
    /// </summary>
    PlayerEndGameStats StatsOf(TopMenuScoreEntry entry) => stats.Find(record => record.player?.matFaction.faction == entry.Faction)!;
}
