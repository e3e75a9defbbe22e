/*
 * Runs iterators in slices: Step goes on until the steps yield something to wait for, and the
 * routine then rests until that is over. Start takes the first step at once; after that RunDue
 * takes up routines whose wait has ended, and RunEndOfFrame those that wait for the end of the
 * frame. A yielded iterator runs as a nested call, with its callers on a stack. Ended routines
 * stay in the shared list, only marked as done, until RunDue sweeps it, so the loops can go by
 * index while steps start and stop routines.
 */
namespace Velmor.Engine;

/// <summary>Steps that go on over several frames. They end with their component and when its object is hidden.</summary>
public sealed class Routine : IAwaited
{
    static readonly List<Routine> running = [];
    static bool someEnded;

    readonly Component owner;
    readonly Stack<IEnumerator> outer = new();
    IEnumerator steps;
    object? waitsFor;
    double until;
    /// <summary>
    /// The frame of the last wait; it keeps a routine from going on twice in one frame without
    /// waiting.
    /// </summary>
    long yieldedIn;
    bool isStepping;

    Routine(Component owner, IEnumerator steps) => (this.owner, this.steps) = (owner, steps);

    public bool IsDone { get; private set; }

    internal static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.IsDestroyed || !owner.Object.ActiveInHierarchy)
        {
            // A destroyed or dying owner is an ordinary end and gives no warning.
            if (!owner.IsDestroyed && !owner.Object.Dying) Log.Warning($"A routine of {owner} did not start: the object is hidden");
            routine.IsDone = true;
            return routine;
        }
        (owner.Routines ??= []).Add(routine);
        // Listed before the first step, because that step may already end the routine or stop all
        // routines of its owner.
        running.Add(routine);
        routine.Step();
        return routine;
    }

    public void Stop()
    {
        if (IsDone) return;
        End();
        // When steps stop their own routine, MoveNext is still under way; Step then closes them
        // after it returns.
        if (!isStepping) CloseSteps();
    }

    internal static void StopAllOf(Component component)
    {
        while (component.Routines is { Count: > 0 } routines) routines[^1].Stop();
    }

    internal static void RunDue()
    {
        someEnded = false;
        // The count is fixed first: routines started during this pass have already taken their
        // first step.
        for (int i = 0, count = running.Count; i < count; i++)
            if (!running[i].IsDone && running[i].IsDue()) running[i].Step();
        // Who waits for a routine that ended just now goes on in the same frame.
        while (someEnded)
        {
            // Repeated for chains: if A waits for B and B for C, the end of C lets B end in one
            // pass and A go on in that pass or the next.
            someEnded = false;
            for (int i = 0; i < running.Count; i++)
                if (!running[i].IsDone && running[i].waitsFor is Routine { IsDone: true }) running[i].Step();
        }
        running.RemoveAll(static routine => routine.IsDone);
    }

    internal static void RunEndOfFrame()
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (!running[i].IsDone && running[i].waitsFor is Wait { Kind: Wait.Sort.EndOfFrame }) running[i].Step();
    }

    bool IsDue()
    {
        switch (waitsFor)
        {
            case null: return Clock.FrameCount > yieldedIn;
            case IAwaited awaited: return awaited.IsDone;
            case Wait { Kind: Wait.Sort.GameTime }: return Clock.FrameCount > yieldedIn && Clock.Time >= until;
            case Wait { Kind: Wait.Sort.RealTime }: return Clock.FrameCount > yieldedIn && Clock.UnscaledTime >= until;
            case Wait { IsTrue: { } isTrue }:
                try
                {
                    return isTrue();
                }
                catch (Exception error)
                {
                    Log.Exception(error);
                    // A condition that throws would throw again each frame, so it ends the
                    // routine.
                    Stop();
                    return false;
                }
            // Waits for the end of the frame land here and are left to RunEndOfFrame.
            default: return false;
        }
    }

    /// <summary>Runs to the next wait.</summary>
    void Step()
    {
        isStepping = true;
        while (true)
        {
            bool more;
            try
            {
                more = steps.MoveNext();
            }
            catch (Exception error)
            {
                Log.Exception(error);
                // An error in a nested iterator ends the whole routine; its callers are closed,
                // not resumed.
                End();
                more = false;
            }
            // Also reached when the steps stopped this routine themselves.
            if (IsDone) break;
            if (!more)
            {
                (steps as IDisposable)?.Dispose();
                if (outer.TryPop(out IEnumerator? caller))
                {
                    // The caller goes on in the same frame, as after an ordinary call.
                    steps = caller;
                    continue;
                }
                End();
                break;
            }
            object? next = steps.Current;
            if (next is IEnumerator inner)
            {
                outer.Push(steps);
                steps = inner;
                continue;
            }
            // What is already over costs no frame.
            if (next is IAwaited { IsDone: true }) continue;
            WaitFor(next);
            break;
        }
        isStepping = false;
        if (IsDone) CloseSteps();
    }

    void WaitFor(object? next)
    {
        if (next is not (null or Wait or IAwaited))
        {
            Log.Error($"A routine of {owner} cannot wait for {next}");
            // Treated like a yielded null, so the routine goes on in the next frame.
            next = null;
        }
        waitsFor = next;
        yieldedIn = Clock.FrameCount;
        // A wait of 0.1 begun at 2 is over from 2.0995 on.
        if (next is Wait wait) until = (wait.Kind == Wait.Sort.RealTime ? Clock.UnscaledTime : Clock.Time) + wait.Length - Clock.Tolerance;
    }

    void End()
    {
        IsDone = true;
        someEnded = true;
        owner.Routines?.Remove(this);
    }

    /// <summary>Lets the finally blocks of steps that were cut short run.</summary>
    void CloseSteps()
    {
        // From the innermost steps outwards, as nested finally blocks run.
        do
        {
            if (steps is IDisposable closable) Guarded.Call(closable.Dispose);
        }
        while (outer.TryPop(out steps!));
    }
}
