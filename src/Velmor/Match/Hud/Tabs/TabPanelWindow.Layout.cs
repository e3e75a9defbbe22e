/*
 * Builds the column of tabs at the right edge and the page that belongs to each. Make creates tabs
 * and pages in one loop, then fills the pages for structure bonus, mechs, objectives and score,
 * and at last puts the objective titles at the end-turn corner. The toggles and the river panel
 * are also handed to the hub, which shares them. PlayerTab is the index into tabs, pages and
 * toggles alike.
 */
namespace Velmor.UI;

public sealed partial class TabPanelWindow
{
    /// <summary>
    /// 280 - 2 * 11 = 258 is what the content of a page can use.
    /// </summary>
    public const float Width = 280, RoomOnPage = Width - 2 * PageEdge;
    const int PageEdge = 11;
    /// <summary>
    /// PageRight is 8 + 34 + 6 = 48, so an open page ends 6 to the left of the tabs.
    /// </summary>
    const float Top = 50, Step = 38, TabWidth = 34, TabHeight = 32, Edge = 8, Gap = 6, PageRight = Edge + TabWidth + Gap;
    /// <summary>
    /// Must keep the order of PlayerTab, because the loop in Make casts the index to it.
    /// </summary>
    static readonly (string Sign, string Title)[] tabs =
    [
        ("Recruit", "GameScene/TabRecruits"), ("Mech", "GameScene/TabMechs"), ("Building", "GameScene/TabStructureBonus"),
        ("Objective", "GameScene/YourObjectives"), ("StarUnlocked", "GameScene/TabScore"),
    ];

    SceneObject[] pages = [];
    StructureBonusPage structureBonus = null!;
    TokenStrip tokens = null!;
    RiverwalkPreview rivers = null!;
    ObjectiveSheet[] objectiveSheets = [];
    ObjectivePreview[] objectivePreviewTitle = [];
    TopMenuScorePresenter[] scores = [];
    SceneObject previewTitles = null!, points = null!;
    UiGroup titlesLook = null!;

    /// <summary>The tabs at the right edge; an open one shows its page at its left.</summary>
    public static TabPanelWindow Make(SceneObject parent, GameController hub)
    {
        var panel = Skin.Group(parent, "PlayerTabs").Add<TabPanelWindow>();
        var group = panel.Object.Add<ToggleGroup>();
        // Lets the open tab be switched off again, so that no page is shown.
        group.AllowAllOff = true;
        hub.tabToggles = new Toggle[tabs.Length];
        panel.pages = new SceneObject[tabs.Length];
        for (int i = 0; i < tabs.Length; i++)
        {
            // The handler below needs its own copy. All handlers would share the loop variable i
            // and report 5 after the loop.
            int id = i;
            panel.pages[i] = panel.MakePage((PlayerTab)i);
            Toggle tab = hub.tabToggles[i] = Skin.SignTab(panel.Object, $"Tab{(PlayerTab)i}", tabs[i].Sign, group, TabWidth, TabHeight)
                .Explained($"Tab{(PlayerTab)i}");
            // The first tab has its middle at -25, -66, and each further one lies 38 lower, which
            // leaves 6 between tabs of height 32.
            tab.Place(new(1, 1), new(TabWidth, TabHeight), new(-Edge - TabWidth / 2, -Top - TabHeight / 2 - i * Step));
            tab.Changed.Bind(on => panel.OnTabToggled(id, on));
        }
        // The pages are filled after the loop, since all of them must exist by then:
        // FillObjectives also writes to the score page.
        panel.structureBonus = StructureBonusPage.Make(panel.pages[(int)PlayerTab.StructureBonus]);
        panel.tokens = TokenStrip.Make(panel.pages[(int)PlayerTab.Mechs]);
        panel.rivers = RiverwalkPreview.Make(panel.pages[(int)PlayerTab.Mechs]);
        hub.riverwalkPreview = panel.rivers.Object;
        TokensCounterPresenter.MakeOn(hub.tabToggles[(int)PlayerTab.Mechs]);
        panel.FillObjectives(panel.pages[(int)PlayerTab.Objectives]);
        panel.MakePreviewTitles(hub.endTurnCorner);
        return panel;
    }

    SceneObject MakePage(PlayerTab tab)
    {
        SceneObject page = Skin.Panel(Object, $"Page{tab}");
        page.Add<Canvas>().Order = CanvasOrder.Pages;   // a long page must not hide what is asked
        (page.Rect.AnchorMin, page.Rect.AnchorMax, page.Rect.Pivot) = (new(1), new(1), new(1));
        (page.Rect.SizeDelta, page.Rect.AnchoredPosition) = (new(Width, 60), new(-PageRight, -Top));
        var column = page.Add<VerticalLayoutGroup>();
        (column.Padding, column.Spacing) = (new(PageEdge, PageEdge, 7, 9), 5);
        column.ControlWidth = column.ControlHeight = column.ExpandWidth = true;
        // The height follows the content, so the 60 above does not last; the width stays at 280.
        page.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        MakeHeading(page, tabs[(int)tab].Title);
        // Pages start hidden and get their content while inactive.
        page.SetActive(false);
        return page;
    }

    static void MakeHeading(SceneObject page, string term)
    {
        SceneObject line = Skin.Group(page, "Heading").Sized(-1, 18);
        Label title = Skin.Title(line, "Title", term).Fill(left: 4);
        (title.Align, title.Size, title.Wrap) = (Alignment.MiddleLeft, 14.5f, false);
    }

    void FillObjectives(SceneObject page)
    {
        objectiveSheets = [ObjectiveSheet.Make(page, 0), ObjectiveSheet.Make(page, 1)];
        points = Skin.Column(page, "Points", 5);
        MakeHeading(points, "GameScene/IfEndedNow");
        // Index 0 is the table under the objectives and index 1 the one in the score tab; the
        // lines below depend on this order.
        scores = [MakeScore(points), MakeScore(pages[(int)PlayerTab.Score])];
        scores[0].detailsToggle.Object.SetActive(false);
        // A click on either opens the large table. The one in its own tab is a button, because a key presses it.
        scores[0].Object.Add<PointerTrigger>().Click.Bind(static _ => GameController.Instance.ShowScorePreview());
        scores[1].Object.Add<Button>().Click.Bind(static () => GameController.Instance.ShowScorePreview());
    }

    static TopMenuScorePresenter MakeScore(SceneObject page)
    {
        TopMenuScorePresenter score = TopMenuScorePresenter.Make(page, ScoreColumns.Narrow);
        // Invisible, but it gives the whole table a surface for the clicks that FillObjectives
        // binds.
        score.Object.Add<Image>().Color = Color.Clear;
        return score;
    }

    /// <summary>They go wherever the end-turn button goes.</summary>
    void MakePreviewTitles(SceneObject corner)
    {
        previewTitles = Skin.Group(corner, "ObjectiveTitles");
        titlesLook = previewTitles.Add<UiGroup>();
        previewTitles.Transform.SiblingIndex = 0;   // the reason why the turn cannot end lies over them
        // The middle of slot 0 is at 91 and that of slot 1 at 63. With a height of 26 this leaves
        // 2 between them. Both share one handler, which is not told the slot.
        objectivePreviewTitle = [.. Enumerable.Range(0, 2).Select(slot =>
            ObjectivePreview.Make(previewTitles, slot, OnObjectivePreviewClicked).Place(new(0.5f, 0), new(153, 26), new(0, 91 - 28 * slot)))];
    }
}
