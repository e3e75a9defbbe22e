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
        if (on)
        {
            points.SetActive(true);
            Layout.RebuildNow(pages[id].Rect);
            MakeRoom(pages[id].Rect);
            SlideIn(pages[id].Rect);
        }
        ActionLogPresenter.Instance?.StandBeside(Hub.tabToggles.Any(tab => tab.IsOn));
        if (on && id == (int)PlayerTab.Objectives)
            foreach (ObjectivePreview title in objectivePreviewTitle) title.SwitchStateToIdle();
    }

    /// <summary>Titles that a page leaves half covered are gone meanwhile: they stand on it as well.</summary>
    protected override void OnFrame()
    {
        RectTransform? page = Array.Find(pages, page => page.ActiveInHierarchy)?.Rect;
        if (page != null) MakeRoom(page);
        bool covered = page != null && page.GetWorldCorners()[0].Y < objectivePreviewTitle[0].Rect.GetWorldCorners()[1].Y;
        (titlesLook.Alpha, titlesLook.TakesPointerHits) = (covered ? 0 : 1, !covered);
    }

    /// <summary>
    /// A page ends above the mat, and above "End turn" where a factory card has raised it. The points below the objectives have a tab of
    /// their own: they go before the rest becomes too small to read.
    /// </summary>
    void MakeRoom(RectTransform page)
    {
        const float Smallest = 0.85f;
        float foot = MatMeasures.Edge + MatMeasures.Now.High;
        if (Hub.matPlayer.matSection.Count > MatPlayer.FactorySection) foot += Hub.endTurnCorner.Rect.SizeDelta.Y + 2 * Gap;
        float room = Rect.Size.Y - Top - foot;
        if (page.Size.Y * Smallest > room && points.ActiveInHierarchy)
        {
            points.SetActive(false);
            Layout.RebuildNow(page);
        }
        page.LocalScale = new(Math.Min(1, room / page.Size.Y));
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
        rivers.Refresh();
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
}
