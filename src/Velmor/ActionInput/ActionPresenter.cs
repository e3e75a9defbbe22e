namespace Velmor.UI;

/// <summary>Asks a person for what one step of an action needs.</summary>
public abstract class ActionPresenter : Component
{
    public bool NestedMode { get; set; }
    protected ActionPresenter? mainPresenter;

    /// <summary>The hexes that can be chosen now; the pointer marks only these.</summary>
    public virtual ICollection<GameHexPresenter>? OfferedHexes => null;

    public abstract void ChangeLayoutForAction(BaseAction action);

    /// <summary>The step belongs to another one, to which its end is reported.</summary>
    public virtual void ChangeLayoutForAction(BaseAction action, ActionPresenter mainPresenter) => (this.mainPresenter, NestedMode) = (mainPresenter, true);

    public virtual void OnEndActionConfirmClicked() => OnActionEnded();
    public abstract void OnActionEnded();
    public virtual void OnNestedActionEnded() { }
    public virtual void Clear() { }

    public void EnableMapBlackout() => GameController.Instance.gameBoardPresenter.EnableMapBlackout();
    public void DisableMapBlackout() => GameController.Instance.gameBoardPresenter.DisableMapBlackout();
}
