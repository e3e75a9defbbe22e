/*
 * Passes hand-made signal contexts to DesktopHost.End and reads from Cancel whether the default
 * end of the process was held back.
 */
using System.Runtime.InteropServices;

namespace Velmor.Engine.Desktop.Tests;

[Collection("Window")]
public sealed class SignalTests(TestWindow window)
{
    [Fact]
    public void The_end_of_a_session_leaves_the_time_to_keep_what_was_played() => window.Test(() =>
    {
        // The order matters: the same SIGTERM is held back as the first signal and let through as
        // the third.
        Assert.True(LetsTheGameEndByItself(PosixSignal.SIGTERM));
        Assert.True(LetsTheGameEndByItself(PosixSignal.SIGHUP));   // comes right behind it
        Assert.False(LetsTheGameEndByItself(PosixSignal.SIGTERM));   // somebody is in a hurry

        static bool LetsTheGameEndByItself(PosixSignal signal)
        {
            var context = new PosixSignalContext(signal);
            DesktopHost.End(context);
            return context.Cancel;
        }
    });
}
