namespace Velmor.UI;

/// <summary>Lets a person choose where new workers appear.</summary>
public class GainWorkerPresenter : ActionPresenter
{
    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() { }
}
