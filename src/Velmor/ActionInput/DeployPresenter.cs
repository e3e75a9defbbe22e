namespace Velmor.UI;

/// <summary>Lets a person choose a mech and where it appears.</summary>
public sealed partial class DeployPresenter : ActionPresenter
{
    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();
}
