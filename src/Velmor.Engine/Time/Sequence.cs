/*
 * Holds tweens as parts with start times on one time line and drives them itself. Take hands a
 * tween over and stretches the length; MoveTo then turns the time since the beginning into a run
 * and a place in it. Forward runs go through PlayTo, which begins and ends parts in order and
 * calls back, while backward runs only show states through ShowParts. Callbacks may kill the
 * sequence, so PlayTo, FinishRun and End return false as soon as it is no longer alive, and their
 * callers must stop there.
 */
namespace Velmor.Engine;

/// <summary>Tweens, pauses and calls one after the other or side by side. It takes the tweens over.</summary>
public sealed class Sequence : Tween
{
    sealed class Part
    {
        public required Tween Tween;
        public double Start;
        public bool HasBegun, HasEnded;
        /// <summary>
        /// Read anew each time, and infinite for a tween that never ends.
        /// </summary>
        public double End => Start + Tween.DelaySeconds + Tween.Seconds;
    }

    readonly List<Part> parts = [];
    /// <summary>
    /// The end of the latest part, the start Join uses, and the place reached in the present run.
    /// </summary>
    double length, lastStart, now;
    long run;

    internal override float Length => (float)length;

    internal override bool Answers(object ownerOrId) => base.Answers(ownerOrId) || parts.Exists(part => part.Tween.Answers(ownerOrId));

    /// <summary>Begins when all before it has ended.</summary>
    public Sequence Append(Tween tween) => Take(tween, length);

    /// <summary>Begins together with the one added last.</summary>
    public Sequence Join(Tween tween) => Take(tween, lastStart);

    /// <summary>
    /// This also sets the start for Join, so a Join after it begins with the inserted tween.
    /// </summary>
    public Sequence Insert(float at, Tween tween) => Take(tween, at);

    public Sequence Pause(float seconds) => Take(new PauseTween(seconds), length);

    public Sequence Call(Action action)
    {
        // A part without length begins and ends at the same event, which runs the action once in
        // each forward run.
        var call = new PauseTween(0);
        call.Done(action);
        return Take(call, length);
    }

    /// <summary>
    /// These overrides only narrow the return type, so that Append and Join can follow in a chain.
    /// </summary>
    public override Sequence Done(Action action) => (Sequence)base.Done(action);
    public override Sequence Delay(float seconds) => (Sequence)base.Delay(seconds);
    public override Sequence Loop(int times, bool backAndForth = false) => (Sequence)base.Loop(times, backAndForth);
    public override Sequence Id(object id) => (Sequence)base.Id(id);
    public override Sequence Unscaled() => (Sequence)base.Unscaled();

    Sequence Take(Tween tween, double start)
    {
        if (tween == this || tween.Within != null) throw new InvalidOperationException("The tween already belongs to a sequence");
        if (HasBegun) throw new InvalidOperationException("The sequence is already running");
        // From here on the tween has no life of its own: whether it runs or is alive is asked of
        // the sequence around it.
        tween.IsListed = false;
        tween.Within = this;
        var part = new Part { Tween = tween, Start = start };
        parts.Add(part);
        lastStart = start;
        // Fixed here, so a delay or loop set on the tween later does not lengthen the sequence.
        // After Append of 1 second and Join of 2, the length is 2, and the next Append begins
        // there.
        length = Math.Max(length, part.End);
        return this;
    }

    internal override void MoveTo(double seconds)
    {
        // With length 2 and 3 loops, 5 seconds fall in run 2 at place 1. At 6 the division gives
        // 3, which the limit below turns back into run 2, shown at its end.
        long last = Length <= 0 ? 0 : (long)Math.Floor((seconds + Clock.Tolerance) / Length);
        if (Loops > 0) last = Math.Min(last, Loops - 1);
        while (run < last)
        {
            // Runs that a long frame skipped are finished one by one, so their callbacks are not
            // lost.
            if (!FinishRun()) return;
            run++;
            if (!BackAndForth) StartAgain();
        }
        if (GoesBack) ShowParts(WithinRun(seconds));
        else PlayTo(run == 0 ? seconds : seconds - run * (double)Length);
    }

    bool GoesBack => BackAndForth && run % 2 == 1;

    bool FinishRun()
    {
        if (!GoesBack) return PlayTo(Length);
        // A backward run calls nothing back; it ends with the parts at their start, ready to begin
        // again.
        StartAgain();
        return true;
    }

    void StartAgain()
    {
        // Must come before the flags are cleared, because ShowParts passes over parts that have
        // not begun.
        Rewind();
        now = 0;
        foreach (Part part in parts) (part.HasBegun, part.HasEnded) = (false, false);
    }

    /// <summary>Goes from event to event, so that a long step calls back in the same order as many short ones. False when a callback stopped it.</summary>
    bool PlayTo(double target)
    {
        // Two tweens of 1 second and a step to 1.5: event 0 begins the first, event 1 ends it and
        // begins the second, event 2 lies too far, and the second is moved to 0.5.
        while (NextEvent() is { } at && at <= target + Clock.Tolerance)
        {
            now = Math.Max(now, at);
            // Ends come before beginnings, so a tween that starts where another stops reads the
            // finished value.
            for (int i = 0; i < parts.Count; i++)
            {
                Part part = parts[i];
                if (part.HasBegun && !part.HasEnded && part.End <= now && !End(part)) return false;
            }
            for (int i = 0; i < parts.Count; i++)
            {
                Part part = parts[i];
                if (part.HasBegun || part.Start + part.Tween.DelaySeconds > now) continue;
                // Marked even when the owner is gone; otherwise its beginning would stay the next
                // event for ever.
                part.HasBegun = true;
                if (!part.Tween.OwnerIsGone) part.Tween.Begin();
                if (part.End <= now && !End(part)) return false;
            }
        }
        now = Math.Max(now, target);
        foreach (Part part in parts)
        {
            if (!part.HasBegun || part.HasEnded || part.Tween.OwnerIsGone) continue;
            part.Tween.MoveTo(now - part.Start - part.Tween.DelaySeconds);
            // A nested sequence may have called back during the move.
            if (!IsAlive) return false;
        }
        return true;
    }

    double? NextEvent()
    {
        double? next = null;
        foreach (Part part in parts)
        {
            if (part.HasEnded) continue;
            double at = part.HasBegun ? part.End : part.Start + part.Tween.DelaySeconds;
            if (next == null || at < next) next = at;
        }
        return next;
    }

    bool End(Part part)
    {
        // Set before the callbacks, so this end is not found again as an event.
        part.HasEnded = true;
        if (part.Tween.OwnerIsGone) return IsAlive;
        part.Tween.MoveTo(part.Tween.Seconds);
        if (IsAlive) part.Tween.CallDone();
        return IsAlive;
    }

    /// <summary>A callback may kill or complete the sequence that is just calling it.</summary>
    bool IsAlive => Within?.IsAlive ?? IsListed;

    void ShowParts(double at)
    {
        // Last to first, so that on a rewind the part added first writes last, and its start value
        // remains where several change the same thing.
        for (int i = parts.Count - 1; i >= 0; i--)
        {
            Part part = parts[i];
            double local = at - part.Start - part.Tween.DelaySeconds;
            // Parts that have not begun have no start value yet to show.
            if (part.HasBegun && !part.Tween.OwnerIsGone) part.Tween.Show(Math.Clamp(local, 0, part.Tween.Seconds));
        }
    }

    internal override void Rewind() => ShowParts(0);

    internal override void Show(double seconds) => ShowParts(WithinRun(seconds));
}
