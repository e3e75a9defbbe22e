/*
 * Forwards everything to endTurn and keeps no state of its own beyond that reference. The field
 * begins as null, so it has to be assigned before any of the other members here is used.
 */
namespace Velmor.UI;

/// <summary>The names under which everybody reaches the end-turn button.</summary>
public sealed partial class GameController
{
    public EndTurnControl endTurn = null!;

    public EndTurnHintType endTurnHintType { get => endTurn.hintType; set => endTurn.hintType = value; }
    public void EndTurnButtonReset() => endTurn.Reset();
    public void EndTurnButtonEnable() => endTurn.Enable();
    public void EndTurnButtonDisable() => endTurn.Disable();
    public void SuggestEndTurn() => endTurn.Suggest();
    public void EndTurnHint() => endTurn.ToggleHint();
    public void PopupWindowsBeforeNextTurn() => endTurn.OnClicked();
    public void RunOutOfTime() => endTurn.RunOutOfTime();
}
