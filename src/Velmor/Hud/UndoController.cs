/*
 * Receives notice of ended turns, autosaves and loaded games and of changes to undo interactivity,
 * without keeping state.
 */
namespace Velmor.UI;

/// <summary>Takes turns back.</summary>
public class UndoController : Component
{
    public void OnEndTurn() { }
    public void OnAutosave() { }
    public void PrepareAfterGameLoad(bool undo) { }
    public void TriggerUnlimitedUndoInteractivityChange(bool interactable) { }
    public void TriggerUndoInteractivityChange(bool interactable) { }
    public void PopFromStack() { }
}
