/*
 * Opens, closes and refreshes the menu, and passes calls from the match on to its pages. Show and
 * ShowPanel open the screen and switch a toggle; its handler calls ShowPage, which remembers the
 * tab in lastScreen and enables just that page. An enabled page refreshes itself. Changes during
 * the match arrive through the IPlayerTabs methods and mostly end in RefreshOpenPage, which does
 * nothing while the menu is closed.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Phones: the menu with everything that can be known about the players, behind seven tabs.</summary>
public sealed partial class TopMenuPanelsManager : SingletonMono<TopMenuPanelsManager>, IPlayerTabs
{
    public TopMenuStarsPresenter topMenuStarsPresenter = null!;
    public TopMenuTracksPresenter topMenuTracksPresenter = null!;
    public TopMenuStatsPresenter topMenuStatsPresenter = null!;
    public TopMenuScorePresenter topMenuScorePresenter = null!;
    public TopMenuStructureBonus topMenuStructureBonus = null!;
    public TopMenuObjectivesPresenter topMenuObjectivesPresenter = null!;
    public TopMenuFactionPresenter topMenuFactionPresenter = null!;

    /// <summary>
    /// Starts as Stars, the enum's zero value, and is kept while the menu is closed, so that Show
    /// returns to the same tab.
    /// </summary>
    TopMenuTab lastScreen;

    public bool IsOpen => TopMenuUI.ActiveInHierarchy;

    static GameManager Match => GameController.GameManager;

    public void Show()
    {
        // Set before the page is shown, because enabling a page logs its screen. If a toggle has
        // to change, OnToggleChanged may replace this action.
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_menu_with_tabs_button;
        ShowPanel(lastScreen);
    }

    /// <summary>Opens the menu at this tab.</summary>
    public void ShowPanel(TopMenuTab tab)
    {
        // A locked tab does not even open the menu.
        if (!topMenuTabToggles[(int)tab].Interactable) return;
        GameController.Instance.autoGainPanel.Close();   // it would lie over the page
        TopMenuUI.SetActive(true);
        Toggle toggle = topMenuTabToggles[(int)tab];
        // A toggle that is already on reports no change when set again, so the page is shown
        // directly; otherwise OnToggleChanged does it.
        if (toggle.IsOn) ShowPage(tab);
        else toggle.IsOn = true;
    }

    public void Hide()
    {
        // Several events call this while the menu is closed; without the check each would log a
        // return to the game.
        if (!TopMenuUI.ActiveSelf) return;
        TopMenuUI.SetActive(false);
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.in_game, Contexts.ingame);
    }

    void OnCloseButtonClicked()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_x_button;
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV1);
        Hide();
        topMenuObjectivesPresenter.objectivesPreview.CheckObjectives();
    }

    void OnToggleChanged(TopMenuTab tab)
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiUpperBeltClick, AudioSourceType.Buttons);
        // Outside the campaign each tab records its action. In the campaign only these three do,
        // so a tap on Stars leaves the former action standing.
        if (!Match.IsCampaign || tab is TopMenuTab.Tracks or TopMenuTab.Score or TopMenuTab.Faction)
            AnalyticsEventData.lastNavigationAction = tabs[(int)tab].Action;
        ShowPage(tab);
    }

    void ShowPage(TopMenuTab tab)
    {
        // Must be set before UpdatePanelTitle, which chooses title and painting by it.
        lastScreen = tab;
        for (int i = 0; i < panelsObjects.Length; i++) panelsObjects[i].SetActive(i == (int)tab);
        UpdatePanelTitle();
    }

    void TrunOffAllPanels()
    {
        foreach (SceneObject panel in panelsObjects) panel.SetActive(false);
    }

    void UpdatePanelTitle()
    {
        // Null when there is no player to show; the faction title is then empty and the rail has
        // no logo.
        Faction? faction = TopMenuPage.PlayerShown?.matFaction.faction;
        panelTitle.Text = lastScreen switch
        {
            TopMenuTab.Stars => Texts.Get("Common/Stars"),
            TopMenuTab.Tracks => Texts.Get("TopMenu/PopularityAndPower"),
            TopMenuTab.Stats => WithRound("Common/Stats"),
            TopMenuTab.Score => WithRound("Common/Score"),
            TopMenuTab.Structures => Texts.Get("Common/Structures"),
            TopMenuTab.Objectives => Texts.Get("Common/Objectives"),
            _ => faction is { } own ? GameController.GetFactionName(own) : "",
        };
        background.Object.SetActive(lastScreen == TopMenuTab.Faction);
        if (lastScreen == TopMenuTab.Faction)
            background.Sprite = AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS)?.Sprite($"Background_Mat_Faction_{faction}");
        // Set whichever tab is open, as the rail shows the logo beside all pages.
        factionLogo.Sprite = faction is { } shown ? GameController.factionInfo[shown].logo : null;
    }

    /// <summary>
    /// TurnCount starts the rounds at zero: a count of 0 is written as round 1.
    /// </summary>
    static string WithRound(string term) => $"{Texts.Get(term)} - {string.Format(Texts.Get("GameScene/Round"), Match.TurnCount + 1)}";

    /// <summary>The match went on while the menu is open.</summary>
    void RefreshOpenPage()
    {
        // Nothing is lost by leaving here, since opening the menu sets the title and enables the
        // page, which refreshes itself.
        if (!TopMenuUI.ActiveInHierarchy) return;
        UpdatePanelTitle();
        SceneObject page = PageOf(lastScreen);
        page.Get<TopMenuPage>()?.Refresh();
        if (lastScreen == TopMenuTab.Score) topMenuScorePresenter.ShowPresentScore();
    }

    public void UpdateStats(Player player) => RefreshOpenPage();

    public void UpdatePlayerInfo(GameController.FactionInfo factionInfo, FactionBasicInfo texts,
        List<ObjectiveCard> objectiveCards, List<CombatCard> combatCards, bool preview)
    {
        // Done even while the menu is closed, because the objectives page ignores Refresh and
        // would keep its old cards.
        topMenuObjectivesPresenter.SetObjectiveCards(objectiveCards);
        GameController.Instance.matFaction.combatCardsPresenter.SetCards(combatCards);
        RefreshOpenPage();
    }

    public void DisableObjectiveCardsTabInteraction() => LetSeeObjectives(false);

    void LetSeeObjectives(bool let)
    {
        Toggle objectives = topMenuTabToggles[(int)TopMenuTab.Objectives];
        objectives.Interactable = let;
        objectives.Object.Find("Sign")!.Get<Image>()!.Sprite = SkinPictures.Get(let ? "Objective" : "Lock");
        // Moves lastScreen off the locked tab. If it stayed there, Show would be turned away by
        // the check in ShowPanel and the menu would not open.
        if (!let && lastScreen == TopMenuTab.Objectives) topMenuTabToggles[(int)TopMenuTab.Stars].IsOn = true;
        topMenuObjectivesPresenter.objectivesPreview.UpdateObjectivePreview();
    }

    void IPlayerTabs.Init(StructureBonusCard card) => RefreshOpenPage();
    void IPlayerTabs.FocusObjectiveCard(int index, bool focus) => topMenuObjectivesPresenter.FocusObjectiveCard(index, focus);
    void IPlayerTabs.FocusAllObjectiveCards(bool focus) => topMenuObjectivesPresenter.FocusAllObjectiveCards(focus);
    void IPlayerTabs.DisableEndTurnObjectives() => topMenuObjectivesPresenter.DisableEndTurnObjectives();
    void IPlayerTabs.ShowObjectiveCardPreviewTitles() => LetSeeObjectives(true);
    void IPlayerTabs.OnUndo() => topMenuObjectivesPresenter.objectivesPreview.OnUndo();

    void IPlayerTabs.HideObjectiveCardPreviewTitles()
    {
        // Closed before locking, so that the switch to Stars in LetSeeObjectives enables no page
        // on the screen and logs no display.
        Hide();
        LetSeeObjectives(false);
    }

    protected override void OnCreated()
    {
        GameController.OnObjectiveCompleted += Hide;   // a claim may end the turn; the menu does not stay over what follows
        OptionsManager.OnLanguageChanged += RefreshOpenPage;
    }

    protected override void OnDestroyed()
    {
        GameController.OnObjectiveCompleted -= Hide;
        OptionsManager.OnLanguageChanged -= RefreshOpenPage;
    }
}
