namespace Velmor.Engine.Desktop;

/// <summary>Opens the window and runs the game in it until it ends.</summary>
public static class DesktopHost
{
    /// <param name="start">runs once, when window and devices are there, before the first frame</param>
    /// <returns>the exit code of the program</returns>
    public static int Run(WindowOptions options, Action start)
    {
        GameWindow window;
        try
        {
            window = new GameWindow(options, start);
        }
        catch (Exception error)
        {
            return NoWindow(error);
        }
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
        }
        return window.ExitCode;
    }

    static int NoWindow(Exception error)
    {
        Console.Error.WriteLine($"{AppDomain.CurrentDomain.FriendlyName}: no window can be opened: {error.Message.ReplaceLineEndings(" ").Trim().TrimEnd('.')}.");
        return 1;
    }
}
