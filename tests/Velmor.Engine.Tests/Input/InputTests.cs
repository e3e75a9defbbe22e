/*
 * Feeds raw events into Input and checks what it reports after each frame. Fed events take effect
 * only when a frame runs, so every check comes after app.Frame or app.MoveTo.
 */
namespace Velmor.Engine.Tests;

public sealed class InputTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    [Fact]
    public void A_key_changes_once_per_frame()
    {
        // Three changes of one key need three frames: pressed, released, pressed again. Taken all
        // at once, a quick tap would be lost.
        Input.Feed(InputEvent.Key(Key.Space, true));
        Input.Feed(InputEvent.Key(Key.Space, false));
        Input.Feed(InputEvent.Key(Key.Space, true));
        app.Frame();
        Assert.True(Input.KeyDown(Key.Space) && Input.Key(Key.Space) && Input.AnyDown);
        app.Frame();
        Assert.True(Input.KeyUp(Key.Space) && !Input.Key(Key.Space) && !Input.AnyDown);
        app.Frame();
        Assert.True(Input.KeyDown(Key.Space));
        Input.Feed(InputEvent.Key(Key.Space, true));   // a held key repeats
        app.Frame();
        Assert.True(Input.Key(Key.Space) && !Input.KeyDown(Key.Space));
    }

    [Fact]
    public void Axes_follow_arrows_and_letters()
    {
        Input.Feed(InputEvent.Key(Key.A, true));
        Input.Feed(InputEvent.Key(Key.Up, true));
        app.Frame();
        Assert.Equal((-1, 1), (Input.Axis("Horizontal"), Input.Axis("Vertical")));
        Input.Feed(InputEvent.Key(Key.Right, true));
        app.Frame();
        // A is still held, so -1 and 1 cancel out.
        Assert.Equal(0, Input.Axis("Horizontal"));
    }

    [Fact]
    public void In_the_phone_presentation_the_mouse_is_a_finger()
    {
        Input.MouseIsFinger = true;
        Input.Feed(InputEvent.Move(new(100, 100)));
        Input.Feed(InputEvent.Button(0, true));
        app.Frame();
        Assert.True(Assert.Single(Input.Touches).Began);
        app.MoveTo(new(110, 105));
        Assert.Equal(new(10, 5), Assert.Single(Input.Touches).Delta);
        Input.Feed(InputEvent.Key(Key.LeftControl, true));
        app.Frame();
        Assert.Equal(2, Input.Touches.Count);
        // The second finger mirrors the mouse about the place where the button went down: 2 * 100
        // - 110 = 90 and 2 * 100 - 105 = 95.
        Assert.Equal(new(90, 95), Input.Touches[1].Position);
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
        // One release ends both fingers; they stay in the list for this frame, so that the game
        // can see the end.
        Assert.All(Input.Touches, touch => Assert.True(touch.Ended));
        app.Frame();
        Assert.Empty(Input.Touches);

        Input.Feed(InputEvent.Wheel(1));
        app.Frame();
        Assert.Equal(2, Input.Touches.Count);
        // Position minus Delta is where a finger was before, so turning the wheel by 1 moves the
        // two fingers apart.
        Assert.True(Vector2.Distance(Input.Touches[0].Position, Input.Touches[1].Position)
            > Vector2.Distance(Input.Touches[0].Position - Input.Touches[0].Delta, Input.Touches[1].Position - Input.Touches[1].Delta));
    }
}
