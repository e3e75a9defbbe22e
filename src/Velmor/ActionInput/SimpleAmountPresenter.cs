namespace Velmor.UI;

/// <summary>Asks a person how much of a gain to take.</summary>
public sealed partial class SimpleAmountPresenter : ActionPresenter
{
    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();
}
