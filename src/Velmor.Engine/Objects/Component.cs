namespace Velmor.Engine;

/// <summary>Behaviour of a scene object. The engine calls the hooks; see docs/engine.md for their order.</summary>
public abstract class Component : IDestroyable
{
    internal readonly long AddedAs = Waking.NextNumber();
    internal Build? SleepsIn;
    internal bool Created, On, FirstRunDone, FirstRunWaits;
    internal long RunsFromFrame;
    internal List<Routine>? Routines;
    bool enabled = true;

    /// <summary>The scene object that carries this component.</summary>
    public SceneObject Object { get; internal set; } = null!;
    public Transform Transform => Object.Transform;
    /// <summary>The rectangle of an interface object.</summary>
    public RectTransform Rect => Object.Rect;
    public bool IsDestroyed { get; internal set; }
    /// <summary>Enabled, and the object is active in the hierarchy.</summary>
    public bool IsActive => enabled && !IsDestroyed && Object.ActiveInHierarchy;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (value) Waking.Enable(this);
            else Waking.Disable(this);
        }
    }

    /// <summary>Destroys only this component, not its object.</summary>
    public void Destroy() => Waking.DestroyComponent(this);

    /// <summary>Runs the steps to their first wait and goes on with them frame by frame while the object is shown.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routine.Start(this, steps);

    public void StopRoutines() => Routine.StopAllOf(this);

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnFirstRun() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnLateFrame() { }
    protected internal virtual void OnRectChanged() { }
    protected internal virtual void OnDestroyed() { }
    protected internal virtual void OnApplicationFocus(bool focused) { }
    protected internal virtual void OnApplicationPause(bool paused) { }
    protected internal virtual void OnApplicationQuit() { }

    public override string ToString() => $"{GetType().Name} of {Object?.Name}";
}
