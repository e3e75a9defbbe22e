using System.Runtime.InteropServices;

namespace Velmor.Engine.Desktop;

/// <summary>Opens the window and runs the game in it until it ends.</summary>
public static class DesktopHost
{
    static bool wasToldToEnd;

    /// <param name="start">runs once, when window and devices are there, before the first frame</param>
    /// <returns>the exit code of the program</returns>
    public static int Run(WindowOptions options, Action start)
    {
        // Whoever starts the game from a terminal sees at once what goes wrong; the log file has it all.
        Log.Written += (severity, text, stack) =>
        {
            if (severity >= Severity.Error) Notice.TellTerminal(stack == "" ? text : stack);
        };
        GameWindow window;
        try
        {
            Sdl.UseRealPixels();
            Sdl.TakeFirstClick();
            Sdl.ShowInputMethods();
            Sdl.SetName(options.Title);
            window = new GameWindow(options, start);
        }
        catch (Exception error)
        {
            return NoWindow(error);
        }
        using PosixSignalRegistration shutdown = EndOn(PosixSignal.SIGTERM), interruption = EndOn(PosixSignal.SIGINT), hangUp = EndOn(PosixSignal.SIGHUP);
        using (window)
        {
            try
            {
                window.Run();
            }
            catch (Exception error) when (!window.HasStarted)
            {
                return NoWindow(error);
            }
            catch (Exception error)
            {
                Log.Exception(error);
                App.End();
                Notice.ShowWithoutTerminal($"The game had to stop: {error.Message}\n\nMore in {Path.Combine(Folders.Persistent, "velmor.log")}");
                return 1;
            }
        }
        return window.ExitCode;
    }

    static PosixSignalRegistration EndOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, End);

    /// <summary>
    /// A computer that shuts down ends the game as the window's own button does: what was played is kept. A second signal ends it at once.
    /// A hang-up is none: systems that end a session send it right behind the first.
    /// </summary>
    internal static void End(PosixSignalContext context)
    {
        bool isHangUp = context.Signal == PosixSignal.SIGHUP;
        context.Cancel = isHangUp || !wasToldToEnd;
        wasToldToEnd |= !isHangUp;
        App.Quit();
    }

    static int NoWindow(Exception error)
    {
        string reason = error.Message.ReplaceLineEndings(" ").Trim().TrimEnd('.', '!');
        Notice.ShowError($"{AppDomain.CurrentDomain.FriendlyName}: no window can be opened: {reason}.");
        return 1;
    }
}
