namespace Velmor.UI;

/// <summary>Asks a person for what one step of an action needs. It is shown only while its step waits.</summary>
public abstract class ActionPresenter : Component
{
    public bool NestedMode { get; set; }
    protected ActionPresenter? mainPresenter;

    Slip? slip;

    /// <summary>Where it says what to do. It hides with the presenter.</summary>
    public Slip Slip => slip.Alive() ?? (slip = Slip.Make(GameController.Instance.slips, GetType().Name.Replace("Presenter", "")));

    /// <summary>The hex that the person has to choose now. It ends with the panel.</summary>
    protected HexChoice? choice;

    /// <summary>The hexes that can be chosen now; the pointer marks only these.</summary>
    public virtual ICollection<GameHexPresenter>? OfferedHexes => choice?.Hexes;

    /// <summary>Its slip has room for the button that ends the step early; false while a button of its own does that.</summary>
    public virtual bool CanBeEndedEarly => true;

    /// <summary>In a top action "End turn" can be pressed meanwhile: it ends the step first.</summary>
    public virtual bool LetsTurnEnd => CanBeEndedEarly;

    /// <summary>Asked before the step ends early. None where nothing would be lost.</summary>
    public virtual string? QuestionBeforeEnd => "GameScene/EndActionQuestion";

    /// <summary>Phones: the mat makes room for the board, unless something is chosen on it.</summary>
    public virtual BottomBar.BottomBarState MatMeanwhile => BottomBar.BottomBarState.Hidden;

    public abstract void ChangeLayoutForAction(BaseAction action);

    /// <summary>The step belongs to another one, to which its end is reported.</summary>
    public virtual void ChangeLayoutForAction(BaseAction action, ActionPresenter mainPresenter) => (this.mainPresenter, NestedMode) = (mainPresenter, true);

    public virtual void OnEndActionConfirmClicked() => OnActionEnded();
    public abstract void OnActionEnded();
    public virtual void OnNestedActionEnded() { }

    /// <summary>Hides what stands on the board for the step while an old one is looked at. Marks of a <see cref="HexChoice"/> hide by themselves.</summary>
    public virtual void EnableVisuals(bool enabled) { }

    /// <summary>Closes without a choice: another state of the match is about to come.</summary>
    public virtual void Clear() { }

    public void EnableMapBlackout() => GameController.Instance.gameBoardPresenter.EnableMapBlackout();
    public void DisableMapBlackout() => GameController.Instance.gameBoardPresenter.DisableMapBlackout();

    protected override void OnDisabled()
    {
        choice?.Dispose();
        slip.Alive()?.Hide();
    }
}
