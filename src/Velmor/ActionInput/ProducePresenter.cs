namespace Velmor.UI;

/// <summary>Lets a person choose where the workers produce, and how much.</summary>
public sealed partial class ProducePresenter : ActionPresenter
{
    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();
}
