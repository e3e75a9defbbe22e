namespace Velmor.Engine;

/// <summary>A change over time. Settings are made right after it was begun; see docs/engine.md for the rules.</summary>
public abstract class Tween : IAwaited
{
    List<Action>? done;
    internal object? Owner, Key;
    internal Sequence? Within;
    internal bool HasBegun, IsUnscaled;
    double time;
    bool isHeld;

    /// <summary>From the call that makes it until it ends, its delay included.</summary>
    public bool IsRunning => Within?.IsRunning ?? (IsListed && !OwnerIsGone);
    public bool IsDone => !IsRunning;
    /// <summary>The length without the delay, all repetitions included.</summary>
    public float Seconds => Loops < 0 ? float.PositiveInfinity : Length * Loops;

    internal bool IsListed { get; set; }
    internal float DelaySeconds { get; private set; }
    internal int Loops { get; private set; } = 1;
    internal bool BackAndForth { get; private set; }
    internal bool IsEndless => float.IsPositiveInfinity(Seconds);
    internal bool OwnerIsGone => Owner is IDestroyable { IsDestroyed: true };
    /// <summary>The length of one run.</summary>
    internal abstract float Length { get; }

    internal virtual bool Answers(object ownerOrId) =>
        ReferenceEquals(Owner, ownerOrId) || Equals(Key, ownerOrId)
        || ownerOrId is SceneObject whole && (Owner as Transform)?.Object == whole | (Owner as Component)?.Object == whole;

    public virtual Tween Ease(EaseKind kind) => this;
    public virtual Tween Ease(Curve curve) => this;

    /// <summary>Called at the end, after all that were given before.</summary>
    public virtual Tween Done(Action action)
    {
        (done ??= []).Add(action);
        return this;
    }

    public virtual Tween Delay(float seconds)
    {
        DelaySeconds = Math.Max(0, seconds);
        return this;
    }

    /// <param name="times">−1 never ends.</param>
    /// <param name="backAndForth">Every second run goes backwards.</param>
    public virtual Tween Loop(int times, bool backAndForth = false)
    {
        (Loops, BackAndForth) = (times < 0 ? -1 : Math.Max(1, times), backAndForth);
        return this;
    }

    public virtual Tween Id(object id)
    {
        Key = id;
        return this;
    }

    /// <summary>Goes on while the game is paused.</summary>
    public virtual Tween Unscaled()
    {
        IsUnscaled = true;
        return this;
    }

    /// <summary>Jumps to the end and runs the callbacks inside the call. What never ends stops where it stands.</summary>
    public void Complete()
    {
        if (Within != null)
        {
            Within.Complete();
            return;
        }
        if (!IsRunning || IsEndless)
        {
            Kill();
            return;
        }
        if (!HasBegun) Begin();
        MoveTo(Seconds);
        if (IsListed) Finish();
    }

    /// <summary>Stops where it stands, without callbacks.</summary>
    public void Kill()
    {
        if (Within != null) Within.Kill();
        else IsListed = false;
    }

    public void Hold() => isHeld = true;
    public void Play() => isHeld = false;

    /// <summary>Passes the frame's time. False while the tween is held or its delay lasts.</summary>
    internal bool Pass()
    {
        if (isHeld) return false;
        time += IsUnscaled ? Clock.UnscaledDeltaTime : Clock.DeltaTime;
        return time >= DelaySeconds - Clock.Tolerance;
    }

    internal void Show()
    {
        double at = time - DelaySeconds;
        if (!HasBegun) Begin();
        if (at >= Seconds - Clock.Tolerance)
        {
            MoveTo(Seconds);
            if (IsListed) Finish();
        }
        else MoveTo(Math.Max(0, at));
    }

    void Finish()
    {
        IsListed = false;
        CallDone();
    }

    internal void CallDone()
    {
        if (done == null) return;
        for (int i = 0; i < done.Count; i++) Guarded.Call(done[i]);
    }

    /// <summary>Reads the start value.</summary>
    internal virtual void Begin() => HasBegun = true;

    /// <summary>Shows the state at this time since the beginning. Time only grows.</summary>
    internal abstract void MoveTo(double seconds);

    /// <summary>Shows the first state again, for a repetition of the sequence around it.</summary>
    internal abstract void Rewind();

    /// <summary>Shows the state at a time that may lie before the last one, without callbacks.</summary>
    internal abstract void Show(double seconds);

    /// <summary>The time within one run, turned round for a run that goes backwards.</summary>
    internal double WithinRun(double seconds)
    {
        if (Length <= 0) return 0;
        if (seconds < Length) return seconds;
        double runs = Math.Floor(seconds / Length);
        if (Loops > 0 && runs >= Loops) runs = Loops - 1;
        double rest = seconds - runs * Length;
        return BackAndForth && (long)runs % 2 == 1 ? Length - rest : rest;
    }
}
