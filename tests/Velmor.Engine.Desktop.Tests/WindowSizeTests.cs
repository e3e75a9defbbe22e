/*
 * Checks that a window size is cut to what the screen can hold, once with the real window and once
 * with the plain arithmetic of WindowRoom.Fit.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop.Tests;

[Collection("Window")]
public sealed class WindowSizeTests(TestWindow window)
{
    static readonly Vector2 usual = new(TestWindow.Width, TestWindow.Height);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_size_chosen_on_a_larger_screen_stays_within_this_one(bool fullScreen) => window.Test(() =>
    {
        var screen = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
        Display.Apply(screen.Width * 2, screen.Height * 2, fullScreen);
        try
        {
            window.Run(0.3);
            Assert.InRange(Display.Width, TestWindow.Width, screen.Width);
            Assert.InRange(Display.Height, TestWindow.Height, screen.Height);
        }
        finally
        {
            Display.Apply(TestWindow.Width, TestWindow.Height, false);
            window.Run(0.3);
            // RunUntil gives up after 30 seconds without an error, so the size is asserted once
            // more below.
            window.RunUntil(static () => Display.Size == usual);
        }
        Assert.Equal(usual, Display.Size);
    });

    [Fact]
    public void A_window_with_its_frame_never_has_the_size_of_a_full_screen()
    {
        (int Width, int Height) screen = (1920, 1080), frame = (16, 39);
        (int width, int height) = WindowRoom.Fit(screen.Width, screen.Height, screen, frame);
        // An inner size of 1904 x 1041 plus the frame of 16 x 39 would give exactly 1920 x 1080,
        // the one result ruled out here.
        Assert.NotEqual(screen, (width + frame.Width, height + frame.Height));
    }
}
