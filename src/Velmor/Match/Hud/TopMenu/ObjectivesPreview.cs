/*
 * Offers the player at this device one objective that can be claimed now, as a title beside the
 * button that opens the objectives. CheckObjectives searches and Highlight shows the find; while
 * highlightedObjectiveCard is set, no other is sought. Dismissed cards are passed over until the
 * turn changes. UpdatePreviewVisibility also decides whether the button itself is there, and runs
 * at the start, after loading, on undo and after turns.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Phones: the button of the objectives. Beside it stands the name of one that can be claimed now, until it is waved away.</summary>
public sealed partial class ObjectivesPreview : Component
{
    readonly List<ObjectiveCard> dismissedObjectiveCards = [];
    ObjectiveCard? highlightedObjectiveCard;

    static GameManager Match => GameController.GameManager;

    /// <summary>None who could claim anything.</summary>
    static Player? FindCurrentUIPlayer() => Match switch
    {
        { IsMultiplayer: true, SpectatorMode: true } => null,
        { IsMultiplayer: true } match => match.PlayerOwner,
        { PlayerCurrent: { IsHuman: true } current } => current,
        var match => match.GetPreviousHumanPlayer(),
    };

    /// <summary>
    /// Clear has to come first, because CheckObjectives returns at once while a card is
    /// highlighted.
    /// </summary>
    public void UpdateObjectivePreview()
    {
        Clear();
        CheckObjectives();
    }

    public void CheckObjectives()
    {
        if (highlightedObjectiveCard != null || FindCurrentUIPlayer() is not { } player || !player.CanStillDoneTheObjective()) return;
        // The player found need not be the one at this device, and the title would give away what
        // somebody else can claim.
        if (!GameController.Instance.device.IsWith(player)) return;
        // Besides a fulfilled condition, a card needs either an action that stays possible after
        // completing it or a selected section on the player's mat. The first match in list order
        // wins: of two ready cards, the second appears only once the first is dismissed.
        ObjectiveCard? ready = player.objectiveCards.Find(card => !dismissedObjectiveCards.Contains(card) && card.CheckCondition()
            && (card.CanDoActionAfterCompletingObjective() || player.PlayerMatSectionSelected()));
        if (ready != null) Highlight(ready);
    }

    void Highlight(ObjectiveCard card)
    {
        highlightedObjectiveCard = card;
        objectiveTitleText.Text = GameController.GetObjectiveTitle(card.CardId);
        ShowTitle(true);
    }

    void Clear()
    {
        highlightedObjectiveCard = null;
        ShowTitle(false);
    }

    void ShowTitle(bool show)
    {
        pill.SetActive(show);
        openObjectivesButtonHighlight.Object.SetActive(show);
    }

    void OnDismissButtonClicked()
    {
        // Added before the update, so that the new search skips this card and shows another ready
        // one, or none.
        if (highlightedObjectiveCard is { } card) dismissedObjectiveCards.Add(card);
        UpdateObjectivePreview();
    }

    void OnOpenObjectivesButtonClicked()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_objective_preview_button;
        WorldSFXManager.PlaySound(SoundEnum.GuiUpperBeltClick, AudioSourceType.Buttons);
        TopMenuPanelsManager.Instance.ShowPanel(TopMenuTab.Objectives);
    }

    public void OnUndo() => UpdatePreviewVisibility();

    /// <summary>While bots act nobody can claim anything.</summary>
    void UpdatePreviewVisibility()
    {
        // In multiplayer the button stays during the turns of others and is missing only for
        // spectators. Otherwise it depends on a human being the current player.
        bool isShown = Match.IsMultiplayer ? !Match.SpectatorMode : Match.PlayerCurrent is { IsHuman: true };
        openObjectivesButton.Object.SetActive(isShown);
        Clear();
        if (isShown) CheckObjectives();
    }

    void OnTurnChanged()
    {
        // Emptied before the search that follows, so a card waved away last turn can be offered
        // again. Undo and loading keep the list.
        dismissedObjectiveCards.Clear();
        UpdatePreviewVisibility();
    }

    protected override void OnFirstRun()
    {
        GameController.AfterEndTurnAIAndPlayer += OnTurnChanged;
        GameController.OnGameLoaded += UpdatePreviewVisibility;
        UpdatePreviewVisibility();
    }

    protected override void OnDestroyed()
    {
        GameController.AfterEndTurnAIAndPlayer -= OnTurnChanged;
        GameController.OnGameLoaded -= UpdatePreviewVisibility;
    }
}
