namespace Velmor.UI;

/// <summary>Lets a person choose the combat cards to pay with.</summary>
public sealed partial class PayCombatCardPresenter : ActionPresenter
{
    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();
}
