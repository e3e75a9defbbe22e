using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Steps in the phones' top menu, which holds what the desktop has round the board.</summary>
static class TopMenuGuide
{
    static TopMenuPanelsManager Menu => TopMenuPanelsManager.Instance;

    /// <summary>The lesson itself opens the menu.</summary>
    public static void Open(TopMenuTab tab)
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.ingame_event;
        Menu.ShowPanel(tab);
    }

    public static void Close() => Menu.Hide();

    /// <summary>The player opens the menu with the book, and finds this tab.</summary>
    public static LessonStep PressBook(StepIDs id, TopMenuTab tab) => new(id)
    {
        Controls = [() => Menu.OpenButton.Object],
        Until = () =>
        {
            if (!Menu.IsOpen) return false;
            Open(tab);
            return true;
        },
    };

    public static LessonStep PressTab(StepIDs id, TopMenuTab tab) =>
        new(id) { Controls = [() => Menu.TabOf(tab).Object], Until = () => IsShown(tab), Sheet = LessonSheetPlace.Foot };

    /// <summary>Explains parts of a page. Pages begin with what matters most, so the sheet stands below. An arrow would lie on the line above.</summary>
    public static LessonStep Read(StepIDs id, params Func<SceneObject?>[] parts) => new(id)
    {
        Controls = parts,
        Arrow = LessonArrow.None,
        Sheet = LessonSheetPlace.Foot,
    };

    public static bool IsShown(TopMenuTab tab) => Menu.PageOf(tab).ActiveInHierarchy;

    public static SceneObject PageOf(TopMenuTab tab) => Menu.PageOf(tab);

    /// <summary>A part of a page.</summary>
    public static Func<SceneObject?> On(TopMenuTab tab, string path) => () => Menu.PageOf(tab).Find(path);

    /// <summary>Part of what a player has reached.</summary>
    /// <param name="sign">the heading of the column</param>
    public static Func<SceneObject?> StatOf(Player player, string sign) => On(TopMenuTab.Stats, $"Table/Rows/{player.matFaction.faction}/{sign}");
}
