namespace Velmor.UI;

/// <summary>Asks what a person pays with.</summary>
public abstract class PaymentPresenter : SlipPresenter
{
    protected static CombatCardsPanelPresenter Hand => Hub.matFaction.combatCardsPresenter;

    /// <summary>What is not paid for does not happen: its action is over.</summary>
    public override void OnEndActionConfirmClicked() => GameController.GameManager.actionManager.BreakSectionAction(false);

    protected override void TidyUp()
    {
        Hand.StopChoosing();
        Hand.HideCombatCards();
    }
}
