namespace Velmor.UI;

/// <summary>Lets a person choose where new workers appear.</summary>
public sealed partial class GainWorkerPresenter : ActionPresenter
{
    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();
}
