namespace Velmor.UI;

/// <summary>Lets a person choose the gain and the cost that an upgrade changes.</summary>
public sealed partial class UpgradePresenter : ActionPresenter
{
    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();
}
