namespace Velmor.UI;

/// <summary>Lets a person choose where a structure is built.</summary>
public sealed partial class BuildPresenter : ActionPresenter
{
    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();
}
