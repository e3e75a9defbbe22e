/*
 * Shows the own objective cards on a phone page with two large sheets. SetObjectiveCards stores
 * the cards and fills the sheets, the focus methods act on single cards by index, and closing
 * through Open lets objectivesPreview check the objectives. That preview is assigned from outside
 * and must be set before the page closes or a card is focused.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Phones: the own objectives, large enough for fingers.</summary>
public sealed class TopMenuObjectivesPresenter : Component
{
    public ObjectivesPreview objectivesPreview = null!;
    ObjectiveSheet[] sheets = [];
    SceneObject page = null!;
    /// <summary>
    /// A card and its sheet share one index, so the list must not hold more cards than there are
    /// sheets.
    /// </summary>
    List<ObjectiveCard> objectiveCards = [];

    static GameManager Match => GameController.GameManager;

    public static TopMenuObjectivesPresenter Make(SceneObject parent)
    {
        var objectives = Skin.Group(parent, "Objectives").Add<TopMenuObjectivesPresenter>();
        (objectives.page, Label title, SceneObject content) = PhonePage.Make(objectives.Object, "ObjectivesPage", () => objectives.Open(false));
        title.Term = "GameScene/YourObjectives";
        objectives.sheets = [.. Enumerable.Range(0, 2).Select(slot => ObjectiveSheet.MakeLarge(content, slot))];
        return objectives;
    }

    public void Open(bool open)
    {
        if (open) AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.tab_objectives, Contexts.ingame);
        page.SetActive(open);
        // Only closing runs this check; opening just shows the page.
        if (!open) objectivesPreview.CheckObjectives();
    }

    public void SetObjectiveCards(List<ObjectiveCard> objectiveCards)
    {
        this.objectiveCards = objectiveCards;
        // With one card, sheet 0 shows it and sheet 1 is hidden.
        for (int i = 0; i < sheets.Length; i++)
            if (i < objectiveCards.Count) sheets[i].Show(objectiveCards[i]);
            else sheets[i].Object.SetActive(false);
    }

    public void FocusObjectiveCard(int index, bool focus)
    {
        // After the end of the match, or for an index beyond the cards, the sheet stays as it is;
        // the preview is still refreshed below.
        if (!Match.GameFinished && index < objectiveCards.Count) sheets[index].Focus(objectiveCards[index], focus);
        objectivesPreview.UpdateObjectivePreview();
    }

    public void FocusAllObjectiveCards(bool focus)
    {
        for (int i = 0; i < objectiveCards.Count; i++) FocusObjectiveCard(i, focus);
    }

    public void DisableEndTurnObjectives()
    {
        // Only cards that allow no action after their completion lose the focus; the others keep
        // theirs.
        for (int i = 0; i < objectiveCards.Count; i++)
            if (!objectiveCards[i].CanDoActionAfterCompletingObjective()) FocusObjectiveCard(i, false);
    }

    void UpdateTexts()
    {
        // Showing the same cards again makes the sheets write their texts anew; the copy keeps the
        // stored list separate from the one passed earlier.
        SetObjectiveCards([.. objectiveCards]);
        Match.CheckObjectiveCards();
    }

    /// <summary>A claim may end the turn; the page does not stay over what follows.</summary>
    void CloseAfterClaim() => page.SetActive(false);

    protected override void OnCreated()
    {
        OptionsManager.OnLanguageChanged += UpdateTexts;
        // This handler hides the page directly and not through Open, so it does not run
        // CheckObjectives.
        GameController.OnObjectiveCompleted += CloseAfterClaim;
    }

    protected override void OnDestroyed()
    {
        OptionsManager.OnLanguageChanged -= UpdateTexts;
        GameController.OnObjectiveCompleted -= CloseAfterClaim;
    }
}
