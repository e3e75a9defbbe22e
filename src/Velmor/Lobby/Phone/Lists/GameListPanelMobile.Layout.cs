/*
 * Builds the phone's list of games: three tab areas on the same spot, each with a scrolling grid
 * of cards and a notice for when it is empty, and a refresh button with counters at the foot. The
 * toggles come from PhoneTabs, made beforehand, and the panel keeps them to know which tab is
 * chosen.
 */
namespace Velmor.Multiplayer;

public sealed partial class GameListPanelMobile
{
    /// <summary>Beside the tabs.</summary>
    public const float Left = 92, Width = 860;
    /// <summary>
    /// Three cards of 277 with two gaps of 8 take 847 of the 860 in Width; a wider card or a fourth
    /// column would not fit.
    /// </summary>
    const int Columns = 3;
    const float Gap = 8;

    Toggle joinTabToggle = null!, resumeTabToggle = null!, spectateTabToggle = null!;
    SceneObject joinTab = null!, resumeTab = null!, spectateTab = null!, joinContainer = null!, resumeContainer = null!, spectateContainer = null!;
    SceneObject noGameToJoinObject = null!, noGameToResumeObject = null!, noGameToSpectateObject = null!, yourTurnIndicatorObject = null!;
    Label numberOfYourTurnsLabel = null!;

    public static GameListPanelMobile Make(SceneObject sheet, Lobby lobby, PhoneTabs tabs)
    {
        var panel = Skin.Group(sheet, "Games").Add<GameListPanelMobile>();
        panel.lobby = lobby;
        (panel.joinTabToggle, panel.resumeTabToggle, panel.spectateTabToggle) = (tabs["Join"], tabs["Resume"], tabs["Watch"]);
        (panel.joinTab, panel.joinContainer, panel.noGameToJoinObject) = Tab(panel.Object, "JoinTab", "Lobby/NoGamesToJoin");
        (panel.resumeTab, panel.resumeContainer, panel.noGameToResumeObject) = Tab(panel.Object, "ResumeTab", "Lobby/NoGamesToResume");
        (panel.spectateTab, panel.spectateContainer, panel.noGameToSpectateObject) = Tab(panel.Object, "SpectateTab", "Lobby/NoGamesToSpectate");
        // The join area is shown directly and not through SwitchToJoinTab, which would also
        // refresh the lists while the panel is still being built.
        panel.HideTabs();
        panel.joinTab.SetActive(true);
        panel.refreshListButton = Skin.IconButton(panel.Object, "Refresh", "Refresh").AtFoot(Left, 480, 46, 46);
        panel.refreshListButton.Click.Bind(panel.RefreshButton_OnClick);
        LobbyCounters.Make(Skin.Group(panel.Object, "Foot").AtFoot(Left + 56, 490, 400, 26), 14);
        (panel.yourTurnIndicatorObject, panel.numberOfYourTurnsLabel) = tabs.AddBadge("Resume");
        return panel;
    }

    /// <summary>
    /// All three areas get the same measures, so just one may be active at a time.
    /// </summary>
    static (SceneObject Tab, SceneObject Cards, SceneObject NothingThere) Tab(SceneObject panel, string name, string nothingTerm)
    {
        SceneObject tab = Skin.Group(panel, name).Growing(Left, 52, Width, 414);
        ScrollView list = Skin.List(tab, "Cards");
        LongList.On(list);
        SceneObject cards = Skin.Group(list.Content, "Grid");
        var grid = cards.Add<StretchyGridLayout>();
        (grid.cellSize, grid.spacing, grid.constraintCount) = (GameListEntry.CardSize, new(Gap), Columns);
        // The notice hangs on the tab, not in the grid, so it takes no cell there. It stays hidden
        // until a list has been shown and found empty.
        Label nothing = Skin.Text(tab, "Nothing", nothingTerm, 15).At(6, 6, Width - 20, 44);
        nothing.Color = Palette.Faded;
        nothing.Object.SetActive(false);
        return (tab, cards, nothing.Object);
    }
}
