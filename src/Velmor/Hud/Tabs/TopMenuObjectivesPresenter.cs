/*
 * Takes focus calls for objective cards and carries the preview, which must be assigned from
 * outside before use.
 */
namespace Velmor.UI;

public class TopMenuObjectivesPresenter : Component
{
    public ObjectivesPreview objectivesPreview = null!;

    public void FocusObjectiveCard(int index, bool focus) { }
    public void FocusAllObjectiveCards(bool focus) { }
    public void DisableEndTurnObjectives() { }
}

public class ObjectivesPreview : Component
{
    public void OnUndo() { }
}
