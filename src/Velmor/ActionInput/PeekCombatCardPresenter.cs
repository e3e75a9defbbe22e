namespace Velmor.UI;

/// <summary>Shows a person the combat cards of an opponent.</summary>
public sealed partial class PeekCombatCardPresenter : ActionPresenter
{
    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();
}
