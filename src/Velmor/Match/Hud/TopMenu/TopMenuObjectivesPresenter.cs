/*
 * Shows up to two objectives on large sheets. The cards are pushed in through SetObjectiveCards,
 * and the focus methods then address card and sheet by the same index. A change of language shows
 * the same cards again.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>The own objectives, large enough for fingers.</summary>
public sealed class TopMenuObjectivesPresenter : TopMenuPage
{
    /// <summary>
    /// Make leaves this null; it must be set before the first focus call, which uses it unchecked.
    /// </summary>
    public ObjectivesPreview objectivesPreview = null!;
    ObjectiveSheet[] sheets = [];
    List<ObjectiveCard> objectiveCards = [];

    protected override Screens Screen => Screens.tab_objectives;

    public static TopMenuObjectivesPresenter Make(SceneObject page)
    {
        var objectives = page.Add<TopMenuObjectivesPresenter>();
        objectives.sheets = [.. Enumerable.Range(0, 2).Select(slot => ObjectiveSheet.MakeLarge(page, slot))];
        return objectives;
    }

    /// <summary>The match itself tells of every change.</summary>
    public override void Refresh() { }

    public void SetObjectiveCards(List<ObjectiveCard> objectiveCards)
    {
        this.objectiveCards = objectiveCards;
        for (int i = 0; i < sheets.Length; i++)
            if (i < objectiveCards.Count) sheets[i].Show(objectiveCards[i]);
            else sheets[i].Object.SetActive(false);
    }

    public void FocusObjectiveCard(int index, bool focus)
    {
        // After the end of the game, or for an index beyond the cards, the sheet stays as it is,
        // but the preview is still updated.
        if (!Match.GameFinished && index < objectiveCards.Count) sheets[index].Focus(objectiveCards[index], focus);
        objectivesPreview.UpdateObjectivePreview();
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

    void UpdateTexts()
    {
        SetObjectiveCards([.. objectiveCards]);
        Match.CheckObjectiveCards();
    }

    /// <summary>
    /// The event is static and would keep calling a destroyed page without the matching removal.
    /// </summary>
    protected override void OnCreated() => OptionsManager.OnLanguageChanged += UpdateTexts;
    protected override void OnDestroyed() => OptionsManager.OnLanguageChanged -= UpdateTexts;
}
