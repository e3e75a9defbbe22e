/*
 * Builds the menu once: the button that opens it, the hidden screen, the rail of tabs and one page
 * for each tab. Toggles, pages and the tabs table are all indexed by the value of TopMenuTab, so a
 * new tab needs its entry at the same place in each. Make first creates the empty pages and then
 * lets each presenter fill its own. The other half of the class switches between them.
 */
using Velmor.Analytics;

namespace Velmor.UI;

public sealed partial class TopMenuPanelsManager
{
    const float Edge = 8, Rail = 56, TabWidth = 48, TabHeight = 49, HeadHeight = 48;

    /// <summary>The own emblem takes the place of the last sign.</summary>
    static readonly (string Sign, ScreenPreviousNavActions Action)[] tabs =
    [
        ("StarUnlocked", ScreenPreviousNavActions.tab_stars_toggle), ("Popularity", ScreenPreviousNavActions.tab_tracks_toggle),
        ("List", ScreenPreviousNavActions.tab_stats_toggle), ("Laurel1", ScreenPreviousNavActions.tab_score_toggle),
        ("Building", ScreenPreviousNavActions.tab_structure_toggle), ("Objective", ScreenPreviousNavActions.tab_objectives_toggle),
        ("", ScreenPreviousNavActions.tab_faction_toggle),
    ];

    /// <summary>Always on the screen.</summary>
    public Button OpenButton { get; private set; } = null!;
    public Button CloseButton { get; private set; } = null!;

    SceneObject TopMenuUI = null!;
    Label panelTitle = null!;
    Toggle[] topMenuTabToggles = [];
    SceneObject[] panelsObjects = [];
    Painting background = null!;
    Image factionLogo = null!;

    /// <summary>The button with the book, and the menu that it opens.</summary>
    public static TopMenuPanelsManager Make(SceneObject parent)
    {
        var menu = Skin.Group(parent, "TopMenu").Add<TopMenuPanelsManager>();
        menu.OpenButton = Skin.IconButton(menu.Object, "OpenTopMenu", "Book").Place(new(1, 1), new(36), new(-108, -24));
        menu.OpenButton.Click.Bind(menu.Show);
        SceneObject screen = menu.TopMenuUI = Skin.Shade(menu.Object, "TopMenuScreen");
        screen.Add<Canvas>().Order = CanvasOrder.Popup + 1;   // it can be opened during a battle
        screen.SetActive(false);   // pages look at the match as soon as they are shown
        SceneObject plate = Skin.Panel(screen, "Page").Fill(Edge, Edge, Edge, Edge);
        // The painting begins at 64, right of the rail, and stays off until UpdatePanelTitle turns
        // it on for the faction tab.
        menu.background = Skin.Painting(plate, "Painting", shade: PaintingShade.Left).Fill(Rail + 8, 6, 6, 6);
        Image dusk = Skin.Group(menu.background.Object, "Dusk").Fill().Add<Image>();   // texts run over the sky
        (dusk.Color, dusk.TakesPointerHits) = (Palette.Night with { A = 0.6f }, false);
        menu.background.Object.SetActive(false);
        // The next line turns the filled title into a strip of 48 along the top edge. The 70 on
        // the right keep it clear of the close button, which reaches 50 inwards (centre at 30,
        // half its size 20).
        menu.panelTitle = Skin.Title(plate, "Title").Fill(Rail + 20, 0, 70, 0);
        (menu.panelTitle.Rect.AnchorMin, menu.panelTitle.Rect.OffsetMin) = (new(0, 1), new(Rail + 20, -HeadHeight));
        (menu.panelTitle.Align, menu.panelTitle.Size, menu.panelTitle.Wrap) = (Alignment.MiddleLeft, 22, false);
        menu.CloseButton = Skin.IconButton(plate, "Close", "Close").Place(new(1), new(40), new(-30, -28));
        menu.CloseButton.Click.Bind(menu.OnCloseButtonClicked);
        menu.CloseButton.Object.Add<InvokeButtonOnAndroidBack>();
        menu.MakeRail(plate);

        // Must come before the first PageOf below, which reads this array.
        menu.panelsObjects = [.. Enum.GetValues<TopMenuTab>().Select(tab => Skin.Group(plate, $"{tab}").Fill(Rail + 16, 10, 12, HeadHeight))];
        // Opening the screen enables each page that is active in itself, and an enabled page
        // refreshes and logs its display. Turned off here, they wait until ShowPage picks one.
        menu.TrunOffAllPanels();
        menu.topMenuStarsPresenter = TopMenuStarsPresenter.Make(menu.PageOf(TopMenuTab.Stars));
        menu.topMenuTracksPresenter = TopMenuTracksPresenter.Make(menu.PageOf(TopMenuTab.Tracks));
        menu.topMenuStatsPresenter = TopMenuStatsPresenter.Make(menu.PageOf(TopMenuTab.Stats));
        menu.topMenuScorePresenter = TopMenuScorePresenter.Make(menu.PageOf(TopMenuTab.Score), ScoreColumns.ForPhones);
        menu.topMenuStructureBonus = TopMenuStructureBonus.Make(menu.PageOf(TopMenuTab.Structures));
        menu.topMenuObjectivesPresenter = TopMenuObjectivesPresenter.Make(menu.PageOf(TopMenuTab.Objectives));
        menu.topMenuFactionPresenter = TopMenuFactionPresenter.Make(menu.PageOf(TopMenuTab.Faction));
        return menu;
    }

    void MakeRail(SceneObject plate)
    {
        SceneObject rail = Skin.Column(plate, "Tabs", 3);
        (rail.Rect.AnchorMax, rail.Rect.OffsetMin, rail.Rect.OffsetMax) = (new(0, 1), new(7, 8), new(7 + Rail, -7));
        rail.Add<Image>().Color = Color.Hex("#160C07") with { A = 0.4f };
        // The padding centres the tabs in the rail: (56 - 48) / 2 leaves 4 on either side.
        var column = rail.Get<VerticalLayoutGroup>()!;
        (column.Padding, column.ExpandHeight) = (new((Rail - TabWidth) / 2, (Rail - TabWidth) / 2, 2, 2), true);
        var group = rail.Add<ToggleGroup>();
        topMenuTabToggles = new Toggle[tabs.Length];
        for (int i = 0; i < tabs.Length; i++)
        {
            // A variable of its own for each turn of the loop; the handler below would otherwise
            // see the final value of i.
            var tab = (TopMenuTab)i;
            Toggle toggle = topMenuTabToggles[i] = Skin.SignTab(rail, $"Tab{tab}", tabs[i].Sign, group, TabWidth, TabHeight);
            // At TabHeight the seven would take 343, at this minimum 210, gaps not counted.
            toggle.Object.Get<LayoutElement>()!.MinHeight = 30;   // seven fit on every screen
            // The tab that loses the choice reports a change too; only the one that gains it may
            // open a page.
            toggle.Changed.Bind(on =>
            {
                if (on) OnToggleChanged(tab);
            });
        }
        // This tab is made without a picture; UpdatePanelTitle sets the logo when the faction is
        // known.
        factionLogo = topMenuTabToggles[(int)TopMenuTab.Faction].Object.Find("Sign")!.Get<Image>()!;
    }

    public Toggle TabOf(TopMenuTab tab) => topMenuTabToggles[(int)tab];
    public SceneObject PageOf(TopMenuTab tab) => panelsObjects[(int)tab];
}
