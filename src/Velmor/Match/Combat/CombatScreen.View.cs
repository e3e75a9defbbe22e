namespace Velmor.UI;

// The view of the board that a person had before the own battles.
public abstract partial class CombatScreen
{
    Vector3? viewBefore;

    /// <summary>Lessons lead the camera themselves.</summary>
    void RememberView()
    {
        if (IsPersonsTurn && !Match.IsCampaign) viewBefore ??= CameraControler.Instance.Serialize();
    }

    static bool IsPersonsTurn => Match is { GameFinished: false, SpectatorMode: false, PlayerCurrent.IsHuman: true } && Match.IsMyTurn();

    /// <summary>The turn goes on where it was, when the losers have been seen to leave and a card that the battle has won is answered.</summary>
    void LookBack()
    {
        if (viewBefore is not { } view || Battle.stage != CombatStage.CombatResovled || !ShowEnemyMoves.Instance.AllAnimationsFinished()) return;
        if (Hub.CardIsBeingChosen) return;
        viewBefore = null;
        bool looksElsewhere = AnimateCamera.Instance.IsHeldByPlayer || HumanInputHandler.Instance.GetSelectedPresenter() != null;
        if (IsPersonsTurn && !looksElsewhere && OptionsManager.IsCameraAnimationsActive) ShowEnemyMoves.Instance.Fly(view);
    }
}
