namespace Velmor.UI;

/// <summary>Lets a person choose a recruit, its place and its one-time bonus.</summary>
public sealed partial class EnlistPresenter : ActionPresenter
{
    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();
}
