namespace Velmor.UI;

/// <summary>Lets a person choose the resources to pay with.</summary>
public sealed partial class PayResourcePresenter : ActionPresenter
{
    public readonly HashSet<GameHexPresenter> hexesWithResource = [];
    public override ICollection<GameHexPresenter>? OfferedHexes => hexesWithResource;

    public override void ChangeLayoutForAction(BaseAction action) { }
    public override void OnActionEnded() => HumanInputHandler.Instance.OnInputEnded();
}
