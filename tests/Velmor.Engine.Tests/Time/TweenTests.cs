/*
 * Drives tweens and sequences with hand-fed frames and checks their values, callback order and
 * lifetime. The tests share one float, value, which the linear tweens from To read and write, so
 * progress shows as a plain proportion; position, scale and turn tests use the scene object piece
 * instead. Time moves when Frames passes steps to the TestApp, a tenth of a second unless told
 * otherwise, so a count of frames stands for a duration. Callbacks append to log, whose order is
 * then compared.
 */
namespace Velmor.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    readonly TestApp app = new();
    readonly List<string> log = [];
    readonly Transform piece;
    float value;

    public TweenTests() => piece = new SceneObject("Piece").Transform;
    public void Dispose() => app.Dispose();

    /// <summary>
    /// Tweens made here all write the same field, so two that run together compete for it. The
    /// linear ease keeps the expected numbers simple: half the time is half the way.
    /// </summary>
    Tween To(float target, float seconds, object? owner = null) => Tweens.To(() => value, v => value = v, target, seconds, owner).Ease(EaseKind.Linear);

    void Frames(int count, float seconds = 0.1f)
    {
        for (int i = 0; i < count; i++) app.Frame(seconds);
    }

    [Fact]
    public void Ten_frames_of_a_tenth_finish_a_second()
    {
        // The local function looks the tween up by an id that is set two lines later, which works
        // because it runs at the end. It must log False: a tween no longer counts as running when
        // its callbacks are called.
        Tween tween = To(1, 1).Done(() => log.Add($"first {tween_running()}")).Done(() => log.Add("second"));
        bool tween_running() => Tweens.IsRunning("id");
        tween.Id("id");
        Frames(5);
        Assert.Equal(0.5f, value, 4);
        Frames(4);
        Assert.True(tween.IsRunning);
        // The tenth step must finish exactly on 1, although ten times 0.1f does not add up to
        // exactly one second.
        Frames(1);
        Assert.Equal(1, value);
        Assert.False(tween.IsRunning);
        Assert.Equal(["first False", "second"], log);
    }

    [Fact]
    public void The_start_is_read_when_the_delay_is_over()
    {
        To(10, 1).Delay(0.5f);
        // Tells the possible starts apart. One frame after the delay a start at 2 gives about 2.8
        // and a start at 8 about 8.2, but a start read at creation, 0, would give 1 and fall below
        // the range.
        value = 2;
        Frames(5);
        value = 8;
        Frames(1);
        Assert.InRange(value, 2, 9);
        // A write from outside has no lasting effect, since the tween reckons from the start it
        // has stored.
        value = 0;
        Frames(20);
        Assert.Equal(10, value);
    }

    [Fact]
    public void An_early_end_sets_the_end_of_the_curve_not_the_target()
    {
        // The curve is at 1 half way, hence a height of 2, and back at 0 at its end. Complete must
        // therefore return the piece to 0 and not leave it at the target 2.
        Tween jump = piece.TweenPositionY(2, 1).Ease(new Curve((0, 0), (0.5f, 1), (1, 0)));
        Frames(5);
        Assert.Equal(2, piece.Position.Y, 3);
        jump.Complete();
        Assert.Equal(0, piece.Position.Y, 3);
        piece.TweenScale(1.2f, 0.5f).Ease(EaseKind.Flash);
        Tweens.Complete(piece);
        Assert.Equal(Vector3.One, piece.LocalScale);
    }

    [Fact]
    public void All_standard_eases_begin_at_0_and_end_at_1()
    {
        foreach (EaseKind kind in Enum.GetValues<EaseKind>())
        {
            // Flash ends where it began, as the scale test above shows, so the rule of ending at 1
            // does not hold for it.
            if (kind == EaseKind.Flash) continue;
            Assert.Equal(0, Easing.At(kind, 0), 5);
            Assert.Equal(1, Easing.At(kind, 1), 5);
            // Looks just inside both ends too, so that a formula that is right only at exactly 0
            // and 1 is caught.
            Assert.True(MathF.Abs(Easing.At(kind, 0.001f)) < 0.02f && MathF.Abs(Easing.At(kind, 0.999f) - 1) < 0.02f, $"{kind} jumps");
        }
        Assert.Equal(0.75f, Easing.At(EaseKind.QuadOut, 0.5f));
    }

    [Fact]
    public void A_completed_sequence_does_every_remaining_step_in_order()
    {
        // The parts lie at 0 to 1, the call at 1, the second tween at 1 to 2 with the joined move
        // beside it until 1.5, then 0.2 of pause: 2.2 seconds. The inserted call at 0.5 adds no
        // length, and completing must run it before the end of the first tween.
        Sequence sequence = Tweens.Sequence().Append(To(1, 1).Done(() => log.Add($"a {value}"))).Call(() => log.Add("call"))
            .Append(To(5, 1).Done(() => log.Add($"b {value}"))).Join(piece.TweenPositionX(3, 0.5f)).Pause(0.2f)
            .Insert(0.5f, Tweens.After(0, () => log.Add("inserted"))).Done(() => log.Add("end"));
        Assert.Equal(2.2f, sequence.Seconds, 3);
        sequence.Complete();
        Assert.Equal(["inserted", "a 1", "call", "b 5", "end"], log);
        Assert.Equal(3, piece.Position.X);
    }

    [Fact]
    public void A_sequence_played_frame_by_frame_gives_the_same()
    {
        Tween inner = To(1, 0.3f).Done(() => log.Add("a"));
        Tweens.Sequence().Append(inner).Append(To(5, 0.2f).Done(() => log.Add("b"))).Done(() => log.Add("end"));
        Frames(2);
        // Two tenths of 0.3 seconds are two thirds of the way. The second part then starts from
        // the 1 that the first one left, so half of its time gives 3.
        Assert.Equal(2f / 3, value, 3);
        Frames(1);
        Assert.Equal(["a"], log);
        Frames(1);
        Assert.Equal(3, value, 3);
        Frames(1);
        Assert.Equal(["a", "b", "end"], log);
        Assert.Equal(5, value);

        log.Clear();
        // A sequence without parts still reports its end, on the next frame.
        Sequence empty = Tweens.Sequence().Done(() => log.Add("empty"));
        Assert.Equal(0, empty.Seconds);
        Frames(1);
        Assert.Equal(["empty"], log);
    }

    [Fact]
    public void Completing_a_part_completes_the_whole_and_killing_calls_nobody()
    {
        Tween part = To(1, 1);
        Tweens.Sequence().Append(part).Append(piece.TweenPositionX(3, 1)).Done(() => log.Add("end"));
        // Completing one part carries the whole sequence along, so the move behind it also reaches
        // 3 and the sequence reports its end.
        part.Complete();
        Assert.Equal((1, 3), (value, piece.Position.X));
        Assert.Equal(["end"], log);

        To(9, 1).Done(() => log.Add("never")).Kill();
        Frames(20);
        Assert.Equal(1, value);
        Assert.Equal(["end"], log);
    }

    [Fact]
    public void Loops_repeat_turn_back_and_never_end()
    {
        // One way takes 0.2 seconds. After 0.3 seconds the tween is half way back, and after 0.7
        // seconds again, so both checks expect 0.5.
        Tween pulse = To(1, 0.2f).Loop(-1, backAndForth: true);
        Frames(3);
        Assert.Equal(0.5f, value, 3);
        Frames(4);
        Assert.Equal(0.5f, value, 3);
        // An endless tween has no end to go to, so CompleteAll leaves it running and KillAll has
        // to stop it.
        Tweens.CompleteAll();
        Assert.True(pulse.IsRunning);
        Tweens.KillAll(complete: true);
        Assert.False(pulse.IsRunning);

        value = 0;
        int runs = 0;
        // One round lasts 0.3 seconds, so three rounds fill the nine frames. The inner callback
        // runs once a round, the outer one once at the very end.
        Tweens.Sequence().Append(To(1, 0.2f)).Append(To(0.5f, 0.1f).Done(() => runs++)).Loop(3).Done(() => log.Add("end"));
        Frames(9);
        Assert.Equal((3, 0.5f), (runs, value));
        Assert.Equal(["end"], log);
    }

    [Fact]
    public void Completing_all_copes_with_what_callbacks_start()
    {
        Tween? next = null;
        // The new tween is born while CompleteAll is at work and must not be swept up by it, or
        // value would be 5.
        To(1, 1).Done(() => next = To(5, 1));
        Tweens.CompleteAll();
        Assert.Equal(1, value);
        Assert.True(next!.IsRunning);
    }

    [Fact]
    public void A_hidden_owner_goes_on_and_a_destroyed_one_does_not()
    {
        piece.TweenPositionX(1, 0.2f).Done(() => log.Add("shown"));
        piece.Object.SetActive(false);
        Frames(2);
        Assert.Equal(["shown"], log);
        piece.TweenPositionX(5, 0.2f).Done(() => log.Add("never"));
        // The tween was started through the transform but is also found through its scene object.
        Assert.True(Tweens.IsRunning(piece.Object));
        piece.Object.Destroy();
        Frames(3);
        Assert.Equal(["shown"], log);
    }

    [Fact]
    public void Who_began_last_wins()
    {
        // This one is created first but begins later, after its delay. At 0.5 seconds the other
        // alone would have brought value to 50, so anything lower shows that the delayed one
        // writes last.
        To(1, 1).Delay(0.3f);
        To(100, 1);
        Frames(5);
        Assert.InRange(value, 0, 60);
        Assert.True(value < 50, $"{value}");
    }

    [Fact]
    public void In_the_pause_only_unscaled_ones_go_on()
    {
        Clock.TimeScale = 0;
        Tweens.After(0.5f, () => log.Add("game"));
        Tweens.After(0.5f, () => log.Add("real"), realTime: true);
        Frames(10);
        Assert.Equal(["real"], log);
    }

    [Fact]
    public void Turns_and_jumps()
    {
        // From 350 to 10 the short way is 20 degrees through 0, so half way is 0. With
        // Turn.Numbers the figures count as they stand: from 10 to 370, half way is 190.
        piece.EulerAngles = new(0, 350, 0);
        piece.TweenRotation(new(0, 10, 0), 1).Ease(EaseKind.Linear);
        Frames(5);
        Assert.Equal(0, Angles.Difference(0, piece.EulerAngles.Y), 2);
        Tweens.Complete(piece);
        piece.TweenRotation(new(0, 370, 0), 1, Turn.Numbers).Ease(EaseKind.Linear);
        Frames(5);
        Assert.Equal(190, piece.EulerAngles.Y, 2);
        Tweens.Complete(piece);

        // The first turn lays the up direction along the Z axis, and a quarter turn about the
        // world's Y axis then carries it to X.
        piece.EulerAngles = new(90, 0, 0);
        piece.TweenRotation(new(0, 90, 0), 1, Turn.AddWorld);
        Frames(10);
        Assert.Equal(1, piece.Up.X, 3);

        piece.TweenJump(2, 1, 1);
        Frames(5);
        Assert.Equal(2, piece.Position.Y, 3);
        piece.EulerAngles = new(0, 30, 0);
        // The shake begins while the jump is still falling. It lasts five frames, and after eight
        // both have ended, with the height and the angle back where they were.
        piece.TweenShake(new(5, 0, 5), 0.5f);
        Frames(3);
        Assert.NotEqual(30, piece.EulerAngles.Y);
        Frames(5);
        Assert.Equal(0, piece.Position.Y, 3);
        Assert.Equal(30, piece.EulerAngles.Y, 2);
    }

    [Fact]
    public void Named_animations_replace_each_other()
    {
        var animations = piece.Object.Add<NamedAnimations>().Add("Idle", () => null).Add("Gain", () => To(1, 1)).Add("Loss", () => To(0, 1));
        Assert.True(animations.IsReady);
        animations.Play("Gain");
        Frames(5);
        // Loss has to stop Gain, which would otherwise go on writing to the same value. Disabling
        // the component later stops Gain before its first frame, so value stays 0.
        animations.Set("Loss", true);
        Assert.Equal("Loss", animations.Playing);
        Frames(10);
        Assert.Equal(0, value);
        animations.Set("Gain", true);
        animations.Enabled = false;
        Frames(10);
        Assert.Equal(0, value);
    }
}
