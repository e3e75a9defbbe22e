namespace PentrixNet.Utils;

public sealed class ActionState(string name, Action? actionEnter = null, Action? actionUpdate = null, Action? actionExit = null)
{
    public string Name => name;
    public Action? ActionEnter { get; set; } = actionEnter;
    public Action? ActionUpdate { get; set; } = actionUpdate;
    public Action? ActionExit { get; set; } = actionExit;
}

public enum TransitionType { Normal, WithDuration }

/// <summary>A way from one state to another; without a start it leads there from everywhere.</summary>
public sealed record Transition(ActionState? ActionStateStart, ActionState ActionStateEnd, Func<bool>? Condition = null,
    TransitionType TransitionType = TransitionType.Normal, float TransitionDuration = 0);

/// <summary>Goes from state to state when the conditions between them come true. Set the current state before the first update.</summary>
public sealed class StateMachine(string fsmName)
{
    readonly List<ActionState> listState = [];
    readonly List<Transition> listTransition = [];
    double enteredAt = Clock.Time;

    public string FSMName => fsmName;
    public bool Enabled { get; set; } = true;
    public bool IsDebug { get; set; }
    public ActionState? CurrentState { get; set; }
    public ActionState? PreviousState { get; private set; }
    /// <summary>The current state has not been updated yet.</summary>
    public bool FirstUpdate { get; private set; }
    public Action? OnStateChanged { get; set; }

    public ActionState AddActionState(string name, Action? actionEnter = null, Action? actionUpdate = null, Action? actionExit = null)
    {
        var state = new ActionState(name, actionEnter, actionUpdate, actionExit);
        listState.Add(state);
        return state;
    }

    public Transition AddTransition(ActionState actionStateEnd, Func<bool> condition) => Add(new(null, actionStateEnd, condition));
    public Transition AddTransition(ActionState actionStateStart, ActionState actionStateEnd, Func<bool> condition) =>
        Add(new(actionStateStart, actionStateEnd, condition));

    /// <summary>Leaves the state when it has lasted this many seconds.</summary>
    public Transition AddTransition(ActionState actionStateStart, ActionState actionStateEnd, float transitionDuration) =>
        Add(new(actionStateStart, actionStateEnd, null, TransitionType.WithDuration, transitionDuration));

    Transition Add(Transition transition)
    {
        listTransition.Add(transition);
        return transition;
    }

    public void Reset()
    {
        listState.Clear();
        listTransition.Clear();
    }

    public void Update()
    {
        if (!Enabled) return;
        CurrentState?.ActionUpdate?.Invoke();
        FirstUpdate = false;
        if (listTransition.Find(Fires) is { } transition) Take(transition);
    }

    bool Fires(Transition transition)
    {
        bool startsHere = transition.ActionStateStart == null ? transition.ActionStateEnd != CurrentState : transition.ActionStateStart == CurrentState;
        if (!startsHere) return false;
        return transition.TransitionType == TransitionType.WithDuration
            ? Clock.Time - enteredAt >= transition.TransitionDuration
            : transition.Condition?.Invoke() == true;
    }

    void Take(Transition transition)
    {
        if (IsDebug) Log.Info($"FSM {FSMName} : {CurrentState?.Name} -> {transition.ActionStateEnd.Name}");
        CurrentState?.ActionExit?.Invoke();
        FirstUpdate = true;
        (CurrentState, PreviousState, enteredAt) = (transition.ActionStateEnd, transition.ActionStateStart, Clock.Time);
        OnStateChanged?.Invoke();
        CurrentState.ActionEnter?.Invoke();
    }
}
