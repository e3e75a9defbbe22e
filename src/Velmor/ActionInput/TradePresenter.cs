namespace Velmor.UI;

/// <summary>Lets a person choose the resources that are traded, and where they are put.</summary>
public sealed partial class TradePresenter : ActionPresenter
{
    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();
}
