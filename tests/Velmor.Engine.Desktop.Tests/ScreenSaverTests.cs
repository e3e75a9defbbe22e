/*
 * Sets Display.SleepTimeout, runs a frame and asks SDL itself whether the screen saver may start.
 */
using System.Runtime.InteropServices;

namespace Velmor.Engine.Desktop.Tests;

[Collection("Window")]
public sealed class ScreenSaverTests(TestWindow window)
{
    delegate int Ask();

    [Fact]
    public void The_screen_gets_dark_by_itself_unless_the_game_needs_it() => window.Test(() =>
    {
        Ask maySleep = Marshal.GetDelegateForFunctionPointer<Ask>(Sdl.Find("SDL_IsScreenSaverEnabled"));
        // -2 lets the screen sleep and -1 keeps it awake; the second -2 shows that the way back
        // works too.
        foreach ((int timeout, int expected) in ((int, int)[])[(-2, 1), (-1, 0), (-2, 1)])
        {
            Display.SleepTimeout = timeout;
            window.Frame();
            Assert.Equal(expected, maySleep());
        }
    });
}
