namespace Velmor.UI;

/// <summary>
/// Everything about the player at this device, on the desktop: recruits and mechs, the structure bonus, the objectives and
/// the points, each behind a tab at the right edge. The objectives' titles also stand above the end-turn button.
/// </summary>
public sealed partial class TabPanelWindow : Component, IPlayerTabs
{
    List<ObjectiveCard> objectiveCards = [];

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    /// <summary>Several people look at one screen: titles are shown only to whom they belong.</summary>
    static bool IsShared => Match.IsHotSeat && Match.GetPlayersWithoutAICount() > 1;

    /// <summary>What stands behind a tab. Things can be added to it; they are placed from top to bottom.</summary>
    public SceneObject PageOf(PlayerTab tab) => pages[(int)tab];

    public void Init(StructureBonusCard card) => structureBonus.Show(card);

    public void UpdatePlayerInfo(GameController.FactionInfo factionInfo, FactionBasicInfo texts,
        List<ObjectiveCard> objectiveCards, List<CombatCard> combatCards, bool preview)
    {
        SetObjectiveCards(objectiveCards);
        tokens.Show(Match.GetPlayerByFaction(factionInfo.faction)!);
        Hub.matFaction.combatCardsPresenter.SetCards(combatCards);
        UpdateScores();
    }

    void UpdateScores()
    {
        foreach (TopMenuScorePresenter score in scores)
            if (score.Object.ActiveInHierarchy) score.ShowPresentScore();
    }

    public void SetObjectiveCards(List<ObjectiveCard> objectiveCards)
    {
        this.objectiveCards = objectiveCards;
        for (int i = 0; i < objectiveSheets.Length; i++)
        {
            bool isHeld = i < objectiveCards.Count;
            objectiveSheets[i].Object.SetActive(isHeld);
            objectivePreviewTitle[i].Object.SetActive(isHeld && objectiveCards[i].status == ObjectiveCard.ObjectiveStatus.Open);
            if (!isHeld) continue;
            objectiveSheets[i].Show(objectiveCards[i]);
            objectivePreviewTitle[i].SetText(GameController.GetObjectiveTitle(objectiveCards[i].CardId));
        }
    }

    public void FocusObjectiveCard(int index, bool focus)
    {
        if (Match.GameFinished || index >= objectiveCards.Count) return;
        objectiveSheets[index].Focus(objectiveCards[index], focus);
        ObjectivePreview title = objectivePreviewTitle[index];
        title.IsActiveToClear = focus;
        if (focus) title.SwitchStateToHighlighted();
        else title.SwitchStateToIdle();
    }

    public void FocusAllObjectiveCards(bool focus)
    {
        for (int i = 0; i < objectiveCards.Count; i++) FocusObjectiveCard(i, focus);
    }

    public void DisableEndTurnObjectives()
    {
        for (int i = 0; i < objectiveCards.Count; i++)
            if (!objectiveCards[i].CanDoActionAfterCompletingObjective()) FocusObjectiveCard(i, false);
    }

    public bool IsAnyObjectiveReady() => Match.PlayerCurrent is { } current && current.CanCompleteAnyObjective();

    public bool ObjectivesAreHidden => !Hub.tabToggles[(int)PlayerTab.Objectives].Interactable;

    public void HideObjectiveCardPreviewTitles()
    {
        previewTitles.SetActive(false);
        DisableObjectiveCardsTab();
    }

    public void ShowObjectiveCardPreviewTitles()
    {
        previewTitles.SetActive(true);
        Hub.tabToggles[(int)PlayerTab.Objectives].Interactable = true;
    }

    /// <summary>For those who only watch.</summary>
    public void DisableObjectiveCardsTab()
    {
        Toggle tab = Hub.tabToggles[(int)PlayerTab.Objectives];
        (tab.IsOn, tab.Interactable) = (false, false);
    }

    public void OnObjectivePreviewClicked()
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiUpperBeltClick, AudioSourceType.Buttons);
        Toggle tab = Hub.tabToggles[(int)PlayerTab.Objectives];
        tab.IsOn = !tab.IsOn;
    }

    void OnTabToggled(int id, bool on)
    {
        Hub.OnLeftTabToggleClicked(id);
        pages[id].SetActive(on);
        if (on) SlideIn(pages[id].Rect);
        ActionLogPresenter.Instance?.StandBeside(Hub.tabToggles.Any(tab => tab.IsOn));
        if (on && id == (int)PlayerTab.Objectives)
            foreach (ObjectivePreview title in objectivePreviewTitle) title.SwitchStateToIdle();
    }

    /// <summary>Over a factory card the corner for ending the turn stands so high that a long page would leave stumps of it.</summary>
    protected override void OnFrame()
    {
        bool isRaised = Hub.endTurnCorner.Get<Canvas>()!.Order < CanvasOrder.Pages;
        RectTransform? page = isRaised ? Array.Find(pages, page => page.ActiveInHierarchy)?.Rect : null;
        ShowUnless(Covers(page, objectivePreviewTitle[0].Rect), titlesLook);
        ShowUnless(Covers(page, Hub.endTurnButton.Rect), cornerLook);

        static bool Covers(RectTransform? page, RectTransform part) => page != null && page.GetWorldCorners()[0].Y < part.GetWorldCorners()[1].Y;
        static void ShowUnless(bool covered, UiGroup look) => (look.Alpha, look.TakesPointerHits) = (covered ? 0 : 1, !covered);
    }

    static void SlideIn(RectTransform page)
    {
        const float Way = 24, SlideTime = 0.2f;
        Tweens.Kill(page.Object);
        page.AnchoredPosition = page.AnchoredPosition with { X = Way - PageRight };
        page.TweenAnchoredX(-PageRight, SlideTime).Unscaled();
    }

    void UpdateTexts()
    {
        structureBonus.UpdateTexts();
        SetObjectiveCards([.. objectiveCards]);
        Match.CheckObjectiveCards();
    }

    protected override void OnCreated()
    {
        OptionsManager.OnLanguageChanged += UpdateTexts;
        TokensController.OnTokenPlaced += tokens.UpdateTokens;
        TokensController.OnTokenPlaced += UpdateScores;   // a flag counts at once
    }

    protected override void OnDestroyed()
    {
        OptionsManager.OnLanguageChanged -= UpdateTexts;
        TokensController.OnTokenPlaced -= tokens.UpdateTokens;
        TokensController.OnTokenPlaced -= UpdateScores;
    }

    protected override void OnFirstRun()
    {
        if (IsShared) HideObjectiveCardPreviewTitles();
    }
}
