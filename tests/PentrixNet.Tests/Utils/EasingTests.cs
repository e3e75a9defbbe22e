/*
 * Checks the easing curves by their values and the easing routines by running them frame by frame
 * in a test app. Routines go through Start, which hands them to one runner component made on first
 * use; app.Frame and app.Run then move time on. A routine does its first step within Start, before
 * any further frame, and several expectations here rest on that.
 */
using System.Collections;
using System.Numerics;
using Easing = PentrixNet.Utils.Easing;

namespace PentrixNet.Tests;

public sealed class EasingTests : IDisposable
{
    readonly TestApp app = new();

    [Fact]
    public void Curves_begin_and_end_where_they_should()
    {
        // The loop relies on the enum values from Linear to ElasticInOut following one another
        // without a gap.
        for (EaseType type = EaseType.Linear; type <= EaseType.ElasticInOut; type++)
        {
            Easer curve = Ease.FromType(type);
            // The tolerance is needed: ExpoIn starts at 2^-10, about 0.00098, and ElasticOut ends
            // about 0.0005 above 1.
            Assert.InRange(curve(0), -0.001f, 0.001f);
            Assert.InRange(curve(1), 0.999f, 1.001f);
        }
        Assert.Equal([0.5f, 0.0625f, 0.3f], [Ease.QuadInOut(0.5f), Ease.CubeInOut(0.25f), Ease.FromType((EaseType)19)(0.3f)]);
        // This curve first swings back below its start, by about a tenth at 0.42.
        Assert.InRange(Ease.BackIn(0.42f), -0.101f, -0.099f);
        Assert.Equal(MathF.Pow(2, -10), Ease.ExpoIn(0));
        Assert.Equal(1 + MathF.Pow(2, -11), Ease.ElasticOut(1), 5);
    }

    [Fact]
    public void The_exact_end_follows_one_frame_after_the_curve()
    {
        var seen = new List<float>();
        bool done = false;
        // This frame sets the time step to 0.1, which the first step inside Start already uses.
        app.Frame(0.1f);
        Start(Easing.EaseFromTo(0, 1, 0.25f, Ease.Linear, seen.Add, () => done = true));
        for (int i = 0; i < 3; i++)
        {
            Assert.False(done);
            app.Frame(0.1f);
        }
        // Each step adds 0.1 / 0.25 = 0.4. The third would reach 1.2 and is held at 1; the fourth
        // gives the exact end and calls the callback.
        Assert.Equal([0.4f, 0.8f, 1, 1], seen.Select(value => MathF.Round(value, 4)));
        Assert.True(done);
        // With no duration the end value must arrive within Start, as no frame runs before the
        // check.
        Start(Easing.EaseFromTo(0, 5, 0, Ease.Linear, seen.Add));
        Assert.Equal(5, seen[^1]);
    }

    [Fact]
    public void Objects_come_back_from_where_they_were_put()
    {
        Transform transform = new SceneObject("Thing").Transform;
        transform.LocalPosition = new(1, 2, 3);
        // The object jumps to the given place as soon as MoveFrom is called, not when the routine
        // starts, and its position before the call becomes the goal.
        IEnumerator way = Easing.MoveFrom(transform, new(9, 9, 9), 0.2f, EaseType.CubeInOut);
        Assert.Equal(new(9, 9, 9), transform.LocalPosition);
        Start(way);
        app.Run(0.3f);
        Assert.Equal(new(1, 2, 3), transform.LocalPosition);

        // The curve bends towards (0, 10, 0) and ends at (2, 0, 0). Scaling and shaking run on the
        // same transform meanwhile and must not spoil that end.
        Start(Easing.CurveTo(transform, new(0, 10, 0), new(2, 0, 0), 0.2f));
        Start(Easing.ScaleTo(transform, new(2), 0.2f));
        Start(Easing.Shake(transform.Object.Transform, 0, 0.1f));
        app.Run(0.4f);
        Assert.Equal((new Vector3(2, 0, 0), new Vector3(2)), (transform.LocalPosition, transform.LocalScale));

        bool ended = false;
        Start(Easing.MoveTo(transform, Vector3.Zero, 0.2f, Ease.Linear, _ => ended = true, ["parameter"]));
        // The object goes while the move is running; the callback must still come, or whoever
        // waits for it would wait forever.
        transform.Object.Destroy();
        app.Run(0.3f);
        Assert.True(ended);

        RectTransform rect = new SceneObject("Rect", app.Canvas).Rect;
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        // The anchors stretch over the whole parent, so Size is not the same as SizeDelta and the
        // routine has to allow for the parent's size.
        Start(Easing.ScaleRectransformTo(rect, 120, 60, 0.1f, Ease.Linear));
        app.Run(0.3f);
        Assert.Equal(new(120, 60), rect.Size);
    }

    [Fact]
    public void Waves_swing_and_loops_begin_again()
    {
        // At time 0 the wave is in its middle, 5. An offset of 0.25 is a quarter turn, where the
        // sine is 1, so it gives 10.
        Assert.Equal([5f, 10f], [Easing.Wave(2, 0, 10), Easing.Wave(2, 0, 10, 0.25f)]);
        app.Run(0.5f);
        // Half a second is a quarter of the two-second loop: 2.5 on the way up, 7.5 on the way
        // down. An offset of 1 is a whole round and changes nothing.
        Assert.Equal([2.5f, 7.5f, 2.5f],
            ((float[])[Easing.Loop(2, 0, 10), Easing.Loop(2, 10, 0), Easing.Loop(2, 0, 10, 1)]).Select(value => MathF.Round(value, 3)));
    }

    void Start(IEnumerator steps) => (runner ??= new SceneObject("Runner").Add<Runner>()).StartRoutine(steps);
    Runner? runner;

    sealed class Runner : Component;

    public void Dispose() => app.Dispose();
}
