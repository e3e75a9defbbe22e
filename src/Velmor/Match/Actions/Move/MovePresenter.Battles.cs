namespace Velmor.UI;

/// <summary>
/// Moves that lead to battles. Against workers alone the battle comes at once and the moves go on after it; all others are
/// fought when the moves are over.
/// </summary>
public sealed partial class MovePresenter
{
    CombatManager? battles;
    /// <summary>The battle screen asks; no clicks are taken here.</summary>
    bool battleGoesOn;

    void FollowBattles()
    {
        battles = Match.combatManager;
        battles.OnCombatStageChanged += OnCombatStageChanged;
    }

    void OnCombatStageChanged(CombatStage stage)
    {
        bool isOver = stage == CombatStage.CombatResovled;
        if (isOver && battleGoesOn) OnCombatEnded();
        else if (isOver)   // workers alone fled at once, and that cost popularity
        {
            Hub.UpdateStats(true, true);
            Hub.EndTurnButtonEnable();
        }
        else if (!battleGoesOn) OnCombatBegin();
    }

    /// <summary>Also called when a match is joined in the midst of a battle.</summary>
    public void OnCombatBegin()
    {
        if (battles == null) FollowBattles();
        battleGoesOn = true;
        Slip.Hide();
        Hub.EndTurnButtonDisable();
        Hub.UpdateStats(true, true);
    }

    /// <summary>The board shows where the workers have fled; then the moves go on where they were.</summary>
    IEnumerator ReturnView(Vector3 stand)
    {
        do yield return null;   // their flight may be reported only now
        while (battleGoesOn || !ShowEnemyMoves.Instance.AllAnimationsFinished());
        if (isOpen && OptionsManager.IsCameraAnimationsActive) ShowEnemyMoves.Instance.AnimateCamToStand(stand);
    }

    void OnCombatEnded()
    {
        battleGoesOn = false;
        if (Match.combatManager.GetBattlefields().Count == 0) Hub.EndTurnButtonEnable();
        if (!isOpen)
        {
            StopListening();
            return;
        }
        GameController.HexSelectionMode = GameController.SelectionMode.MoveAction;
        Hub.UpdateStats(true, false);
        SayWhatToDo();
        Slip.Show();
    }
}
