namespace Velmor.UI;

/// <summary>Opens the presenter of each step that a person has to decide.</summary>
public sealed class HumanInputHandler : Component, IInputHandler
{
    const float MatTime = 0.25f;

    static HumanInputHandler? instance;
    public static HumanInputHandler Instance => instance.Alive()!;

    public ActionPresenter simpleAmountPresenter = null!, movePresenter = null!, producePresenter = null!, tradePresenter = null!,
        payDownActionPresenter = null!, enlistPresenter = null!, deployPresenter = null!, buildPresenter = null!, upgradePresenter = null!,
        gainWorkerPresenter = null!, payCombatCardPresenter = null!, peekCombatCardPresenter = null!;

    EndActionController? endActionController;

    /// <summary>Owns the step that waits for a choice.</summary>
    public ActionPresenter? selectedPresenter { get; private set; }

    /// <summary>The step that was asked for last.</summary>
    public BaseAction? Step { get; private set; }

    public ActionPresenter? GetSelectedPresenter() => selectedPresenter;
    public void SetEndActionController(EndActionController controller) => endActionController = controller;

    public void EnableInputForGainAction(GainAction action)
    {
        if (action.GetPlayer() is { IsHuman: true } && PresenterFor(action.GetGainType()) is { } presenter) ShowPresenter(presenter, action);
    }

    public void EnableInputForPayAction(PayAction action)
    {
        if (action.GetPlayer() is { IsHuman: true } && PresenterFor(action.GetPayType()) is { } presenter) ShowPresenter(presenter, action);
    }

    public void ShowPresenter(ActionPresenter presenter, BaseAction action)
    {
        (selectedPresenter, Step) = (presenter, action);
        GameController.Instance.matFaction.ClearHintStories();
        GameController.Instance.EndTurnButtonDisable();
        if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(presenter.MatMeanwhile, MatTime);
        presenter.Object.SetActive(true);
        presenter.ChangeLayoutForAction(action);
        if (Step == action && selectedPresenter is { LetsTurnEnd: true } && IsPartOfTopAction(action)) GameController.Instance.EndTurnButtonEnable();
    }

    static bool IsPartOfTopAction(BaseAction step) =>
        GameController.GameManager.PlayerCurrent is { topActionInProgress: true } player && step.GetPlayer() == player;

    /// <summary>Shows the button that ends the running step early, after the presenter had another one in its place.</summary>
    public void OfferEnd() => endActionController?.SetButtonActive(true);

    /// <summary>The running step shall end early, if the person means it.</summary>
    public void AskToEnd() => endActionController?.ShowEndActionDialog();

    /// <summary>Ends the running step like <see cref="AskToEnd"/>, and then the turn goes on to its end.</summary>
    public void AskToEndBefore(Action endOfTurn) => endActionController?.AskToEndBefore(endOfTurn);

    /// <returns>false when no step can be ended early</returns>
    public bool EndStepByKey() => endActionController is { } controller && controller.PressByKey();

    /// <summary>The choice stands in the step. May open the next presenter before it returns.</summary>
    public void OnInputEnded()
    {
        if (selectedPresenter != payCombatCardPresenter && selectedPresenter != payDownActionPresenter) endActionController?.SetButtonActive(false);
        selectedPresenter = null;
        CloseNested();
        GameManager match = GameController.GameManager;
        if (!match.IsMultiplayer || match.IsMyTurn()) GameController.Instance.EndTurnButtonEnable();
        match.actionManager.PrepareNextAction();
    }

    public void OnBreakSectionAction()
    {
        selectedPresenter?.OnActionEnded();
        selectedPresenter = null;
    }

    /// <summary>Another state of the match is about to come: whatever is open closes without a choice.</summary>
    public void Clear()
    {
        selectedPresenter = null;
        foreach (ActionPresenter presenter in Presenters) presenter.Clear();
        endActionController?.SetButtonActive(false);
    }

    /// <summary>A step inside another one is over with it.</summary>
    void CloseNested()
    {
        foreach (ActionPresenter presenter in Presenters)
            if (presenter is { NestedMode: true, IsActive: true }) presenter.Clear();
    }

    protected override void OnCreated() => instance = this;

    protected override void OnEnabled()
    {
        ActionManager.InputForPayAction += EnableInputForPayAction;
        ActionManager.InputForGainAction += EnableInputForGainAction;
        ActionManager.BreakActionInput += OnBreakSectionAction;
    }

    protected override void OnDisabled()
    {
        ActionManager.InputForPayAction -= EnableInputForPayAction;
        ActionManager.InputForGainAction -= EnableInputForGainAction;
        ActionManager.BreakActionInput -= OnBreakSectionAction;
    }

    ActionPresenter[] Presenters =>
    [
        simpleAmountPresenter, movePresenter, producePresenter, tradePresenter, payDownActionPresenter, enlistPresenter, deployPresenter,
        buildPresenter, upgradePresenter, gainWorkerPresenter, payCombatCardPresenter, peekCombatCardPresenter,
    ];

    ActionPresenter? PresenterFor(GainType gain) => gain switch
    {
        GainType.Coin or GainType.Popularity or GainType.Power or GainType.CombatCard or GainType.Resource => simpleAmountPresenter,
        GainType.Produce => producePresenter,
        GainType.AnyResource => tradePresenter,
        GainType.Move => movePresenter,
        GainType.Upgrade => upgradePresenter,
        GainType.Mech => deployPresenter,
        GainType.Worker => gainWorkerPresenter,
        GainType.Building => buildPresenter,
        GainType.Recruit => enlistPresenter,
        GainType.PeekCombatCards => peekCombatCardPresenter,
        _ => null,
    };

    /// <summary>Everything else is paid without a question.</summary>
    ActionPresenter? PresenterFor(PayType cost) => cost switch
    {
        PayType.CombatCard => payCombatCardPresenter,
        PayType.Resource => payDownActionPresenter,
        _ => null,
    };
}
