namespace Velmor.UI;

/// <summary>From one turn to the next.</summary>
public sealed partial class GameController
{
    public EndTurnHintType endTurnHintType;
    public bool AIActionInterrupt, gameFinishedTimeOut;

    public void EndTurnButtonReset() { }
    public void EndTurnButtonEnable() { }
    public void EndTurnButtonDisable() { }
    public void EndTurnHint() { }
    public void UpdateTurnCounterText() { }
    public void ShowTurnInfo() { }
    public void ShowTurnInfoNoInput() { }
    public void ShowTurnInfoNoInput(Player player) { }
    public void PopupWindowsBeforeNextTurn() { }
    public void NextTurn() { }
    public void FinishCurrentAction() { }
    public void ContinueBotAction() { }
    public void GetNextPlayerAfterEnemyAnimation() { }
    public void TurnOffGameEndedListerner() { }
    public void AddGameEndedListerner() { }
    public void UpdateTurnInfo(Player player) { }
    public void SaveGame() { }
    public void RunOutOfTime() { }
}
