/*
 * Finds the longest frame while each panel of a match opens, with a new process for each visit and
 * run, so that every opening is a first one. The parent starts the program again with the option
 * "visit"; this child opens a window, where a Watcher opens the panels in turn and writes a line
 * with a name, a tab and the milliseconds. The parent gathers these by panel over all runs and
 * prints median, least and most. A child that fails ends the run with its exit code, before any
 * result is printed.
 */
using System.Diagnostics;
using System.Globalization;
using Velmor.Engine;
using Velmor.Engine.Desktop;
using Velmor.UI;

namespace Velmor.Bench;

/// <summary>The longest frame of the real window while each panel of a match opens for the first time. Each visit has a program of its own.</summary>
public static class PanelBench
{
    /// <summary>
    /// The option that makes a process the child; its value names the visit.
    /// </summary>
    const string Visit = "visit";

    public static int Run(BenchOptions options)
    {
        if (options.Has(Visit)) return Watch(options);
        IEnumerable<string> visits = options.Has("only") ? [options.Get("only", "")] : PanelVisits.All.Keys;
        // Keeps the panels in the order in which they were first reported.
        var longest = new OrderedDictionary<string, List<double>>();
        for (int run = 0; run < options.Get("runs", 1); run++)
            foreach (string visit in visits)
            {
                // Started through dotnet, the program needs its own path as first argument. The
                // other options, such as "phone" and "seconds", go along to the child.
                string[] arguments = [typeof(PanelBench).Assembly.Location, .. options.With((Visit, visit))];
                using var program = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
                while (program.StandardOutput.ReadLine() is { } line)
                {
                    // Any other text on the output is passed over; a result has exactly one tab.
                    if (line.Split('\t') is not [var panel, var milliseconds]) continue;
                    if (!longest.TryGetValue(panel, out List<double>? known)) longest.Add(panel, known = []);
                    known.Add(double.Parse(milliseconds, CultureInfo.InvariantCulture));
                }
                program.WaitForExit();
                if (program.ExitCode != 0) return program.ExitCode;
            }
        foreach ((string panel, List<double> frames) in longest)
        {
            // With an even number of runs this is the upper of the middle two, so of two runs the
            // longer.
            double median = frames.Order().ElementAt(frames.Count / 2);
            Console.WriteLine(FormattableString.Invariant(
                $"{panel}, ms of the longest frame: {median:0.#} (of {frames.Count}: {frames.Min():0.#} to {frames.Max():0.#})"));
        }
        return 0;
    }

    static int Watch(BenchOptions options) => DesktopHost.Run(new WindowOptions { Width = 1280, Height = 720, KeepSize = true }, () =>
    {
        Startup.Run(options.Get("phone", "no") == "yes");
        Startup.GetReady();
        // Otherwise the wait for the screen would be part of each frame's time.
        Display.VSync = false;
        BattleExample.SetUp((GameLogic.Faction.Varuza, true), (GameLogic.Faction.Dudaror, false), (GameLogic.Faction.Dovida, false));
        var watcher = new SceneObject("Watcher").Add<Watcher>();
        // The routine loads the scene of the match itself and has to outlive the change.
        watcher.Object.SurviveSceneChanges();
        watcher.StartRoutine(watcher.OpenAll(options.Get(Visit, ""), options.Get("seconds", 2)));
    });

    sealed class Watcher : Component
    {
        /// <summary>
        /// Runs from one OnFrame to the next. It stands still until the first call, which therefore
        /// reads 0.
        /// </summary>
        readonly Stopwatch frame = new();
        double longest;

        protected override void OnFrame()
        {
            longest = Math.Max(longest, frame.Elapsed.TotalMilliseconds);
            frame.Restart();
        }

        public System.Collections.IEnumerator OpenAll(string visit, float seconds)
        {
            const float UntilBoardRests = 6;
            _ = Gallery.Names;   // its own list is no part of any panel
            yield return Scenes.Load(SceneController.SCENE_MAIN_NAME);
            yield return Wait.RealSeconds(UntilBoardRests);
            foreach ((string name, Action open, Action? close) in PanelVisits.All[visit](GameController.Instance))
            {
                // Set back right before opening. The work done in open() falls between two calls
                // of OnFrame, so it is part of the next time taken.
                longest = 0;
                open();
                yield return Wait.RealSeconds(seconds);
                // Written before closing, so that the frames of closing do not count.
                Console.WriteLine(FormattableString.Invariant($"{name}\t{longest}"));
                close?.Invoke();
                // Lets the closing pass, so that it does not run into the time of the next panel.
                yield return Wait.RealSeconds(seconds);
            }
            App.Quit();
        }
    }
}
