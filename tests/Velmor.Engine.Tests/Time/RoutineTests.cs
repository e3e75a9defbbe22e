/*
 * Checks how a Doer runs routines written as iterators. The steps add words to the shared log, the
 * test runs frames through the TestApp, and the log then shows what ran and in which order.
 * StartRoutine runs a routine to its first yield at once; later frames carry it on until it ends,
 * throws or its object is hidden.
 */
namespace Velmor.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    readonly TestApp app = new();
    readonly Doer owner;
    readonly List<string> log = [];

    public RoutineTests() => owner = new SceneObject("Owner").Add<Doer>();
    public void Dispose() => app.Dispose();

    [Fact]
    public void Runs_to_its_first_wait_at_once_and_goes_on_frame_by_frame()
    {
        IEnumerator Steps()
        {
            log.Add("start");
            yield return null;
            log.Add("next frame");
            yield return Wait.EndOfFrame;
            log.Add("end of frame");
        }
        // EachFrame runs before the routines go on, and Wait.EndOfFrame comes back within the same
        // frame, so all three entries fall into one frame.
        owner.EachFrame = () => log.Add("frame");
        Routine routine = owner.StartRoutine(Steps());
        Assert.Equal(["start"], log);
        app.Frame();
        Assert.Equal(["start", "frame", "next frame", "end of frame"], log);
        Assert.True(routine.IsDone);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.2f)]
    [InlineData(0.45f)]
    [InlineData(0.75f)]
    [InlineData(1f)]
    [InlineData(2.1f)]
    public void A_wait_takes_as_many_frames_as_fit_into_it(float seconds)
    {
        // Starts the wait at an odd time, so that it is not measured from zero and rounding errors
        // of the clock can show.
        app.Run(0.37f);
        IEnumerator Steps() { yield return Wait.Seconds(seconds); }
        Routine routine = owner.StartRoutine(Steps());
        int frames = 0;
        while (!routine.IsDone)
        {
            app.Frame();
            frames++;
        }
        // Frames last a sixtieth of a second, so 0.45 seconds must take 27 frames, neither 26 nor
        // 28.
        Assert.Equal((int)MathF.Round(seconds * 60), frames);
    }

    [Fact]
    public void Real_time_goes_on_in_the_pause()
    {
        IEnumerator Steps(Wait wait) { yield return wait; }
        Routine game = owner.StartRoutine(Steps(Wait.Seconds(0.5f))), real = owner.StartRoutine(Steps(Wait.RealSeconds(0.5f)));
        Clock.TimeScale = 0;
        app.Run(1);
        Assert.True(real.IsDone);
        Assert.False(game.IsDone);
        Clock.TimeScale = 3;
        // Ten frames at triple speed are 10 / 60 * 3 = 0.5 seconds of game time, just enough for
        // the wait the pause held up.
        app.Frames(10);
        Assert.True(game.IsDone);
    }

    [Fact]
    public void Waits_for_steps_inside_other_routines_and_conditions()
    {
        bool open = false;
        IEnumerator Inner()
        {
            log.Add("inner");
            yield return null;
            log.Add("inner end");
        }
        IEnumerator Steps(Routine other)
        {
            yield return Inner();
            log.Add("after inner");
            yield return other;
            log.Add("after other");
            yield return Wait.Until(() => open);
            log.Add("open");
        }
        IEnumerator Other() { yield return Wait.Seconds(0.1f); }
        // The argument is evaluated first, so Other is already running when Steps begins.
        owner.StartRoutine(Steps(owner.StartRoutine(Other())));
        app.Frame();
        // One frame finishes Inner and also carries the outer routine on; returning from an inner
        // iterator costs no extra frame.
        Assert.Equal(["inner", "inner end", "after inner"], log);
        app.Run(0.1f);
        Assert.Equal("after other", log[^1]);
        open = true;
        app.Frame();
        Assert.Equal("open", log[^1]);
    }

    [Fact]
    public void Ends_with_its_hidden_object_but_not_with_the_disabled_component()
    {
        IEnumerator Forever()
        {
            try
            {
                while (true)
                {
                    log.Add("step");
                    yield return null;
                }
            }
            finally { log.Add("closed"); }
        }
        IEnumerator HidesItself()
        {
            yield return null;
            owner.Object.SetActive(false);
            log.Add("still runs to its next wait");
            yield return null;
            log.Add("never");
        }
        Routine routine = owner.StartRoutine(Forever());
        // Disabling the component does not stop its routines, so the second step still comes.
        owner.Enabled = false;
        app.Frame();
        Assert.Equal(["step", "step"], log);
        owner.StartRoutine(HidesItself());
        app.Frames(3);
        Assert.True(routine.IsDone);
        // In the first of the three frames Forever takes its third step, then the other routine
        // hides the object. That closes Forever at once, running its finally block before
        // SetActive returns. The routine that did the hiding still runs to its next yield and is
        // not resumed after it.
        Assert.Equal(["step", "step", "step", "closed", "still runs to its next wait"], log);
        // On a hidden object a new routine is over as soon as it is started.
        Assert.True(owner.StartRoutine(Forever()).IsDone);
    }

    [Fact]
    public void An_error_ends_only_its_own_routine()
    {
        IEnumerator Bad()
        {
            yield return null;
            throw new InvalidOperationException("bad step");
        }
        IEnumerator Good()
        {
            yield return null;
            log.Add("good");
        }
        // Bad is started first, so its error comes before Good has its turn. The error goes to the
        // log instead of out of app.Frame, and Good still runs in that frame.
        owner.StartRoutine(Bad());
        owner.StartRoutine(Good());
        app.Frame();
        app.TakeError("bad step");
        Assert.Equal(["good"], log);
    }
}
