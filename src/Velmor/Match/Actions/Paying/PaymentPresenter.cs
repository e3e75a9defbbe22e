namespace Velmor.UI;

/// <summary>Asks what a person pays with.</summary>
public abstract class PaymentPresenter : SlipPresenter
{
    protected static CombatCardsPanelPresenter Hand => Hub.matFaction.combatCardsPresenter;

    /// <summary>An encounter whose option is not paid for is over as well.</summary>
    public override string? QuestionBeforeEnd =>
        HumanInputHandler.Instance.Step is PayAction { IsEncounter: true } && !GameController.GameManager.EncounterGoesOn
            ? "GameScene/DismissQuestion" : base.QuestionBeforeEnd;

    /// <summary>What is not paid for does not happen: its action is over.</summary>
    public override void OnEndActionConfirmClicked() => GameController.GameManager.actionManager.BreakSectionAction(false);

    protected override void TidyUp()
    {
        Hand.StopChoosing();
        Hand.HideCombatCards();
    }
}
