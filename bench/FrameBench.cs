/*
 * Measures how fast the real window draws a board and how long the engine takes for frames without
 * a window. Without the option "scene", Run first measures widgets and a person's turn in its own
 * process, then starts the program again for each row of the scenes table. Such a child opens one
 * window, where a Counter gathers frames until its time is up and quits; then the child prints the
 * numbers. A child that fails ends the whole run with its exit code.
 */
using System.Diagnostics;
using Velmor.Engine;
using Velmor.Engine.Desktop;

namespace Velmor.Bench;

/// <summary>Frames a second of the real window with a full board, and what the engine itself needs for a frame of widgets.</summary>
public static class FrameBench
{
    /// <summary>
    /// The option "scene" is an index into this table, so its order ties the starting process to
    /// the child.
    /// </summary>
    static readonly (string Name, string Panel, int Quality)[] scenes =
    [
        ("idle frames per second", "Board", 1),
        ("moving frames per second, low", "BoardMoving", 1),
        ("moving frames per second, lowest", "BoardMoving", 0),
        ("stepping frames per second, low", "BoardSteps", 1),
        ("flying frames per second, low", "BoardFlight", 1),
        ("flying frames per second, lowest", "BoardFlight", 0),
    ];

    public static int Run(BenchOptions options)
    {
        if (options.Has("scene"))
        {
            // One window a process, as in the game.
            Measure(scenes[options.Get("scene", 0)], options.Get("seconds", 6));
            return 0;
        }
        MeasureWidgets();
        MeasureTurn(phone: false);
        MeasureTurn(phone: true);
        for (int scene = 0; scene < scenes.Length; scene++)
        {
            // The child's output is not redirected, so its lines appear among those of this
            // process.
            using var run = Process.Start("dotnet", [typeof(FrameBench).Assembly.Location, .. options.With(("scene", scene))]);
            run.WaitForExit();
            if (run.ExitCode != 0) return run.ExitCode;
        }
        return 0;
    }

    static void Measure((string Name, string Panel, int Quality) scene, int seconds)
    {
        Counter? counter = null;
        // The lines behind this call read the counter, so they rely on Run returning only after
        // the counter has quit the program.
        DesktopHost.Run(new WindowOptions { Width = 1280, Height = 720, KeepSize = true, Quality = scene.Quality }, () =>
        {
            Startup.Run(false);
            Display.FrameRate = 0;
            // Waiting for the screen would cap the count at its refresh rate.
            Display.VSync = false;
            Gallery.Open(scene.Panel);
            counter = new SceneObject("Counter").Add<Counter>();
            // This has to be set before the first counted frame: with 0 seconds the counter would
            // quit right there, with no frame counted.
            counter.Seconds = seconds;
        });
        Print(scene.Name, counter!.Frames / counter.Measured);
        Print($"{scene.Name}, ms of the slowest frames", counter.Slow * 1000);
        Print($"{scene.Name}, bytes allocated a frame", counter.Bytes / (double)counter.Frames);
    }

    static void MeasureWidgets()
    {
        const int widgets = 1000, changes = 50, frames = 400;
        App.Start(null);
        var canvas = new SceneObject("Canvas", ui: true).Add<Canvas>();
        var labels = new List<Label>();
        for (int i = 0; i < widgets; i++)
        {
            var label = new SceneObject("Label", canvas.Object).Add<Label>();
            // Sixteen labels make a row: label 17 gets 30 + 1 * 60 = 90 and 10 + 1 * 8 = 18.
            label.Place(new(0, 0), new(60, 16), new(30 + i % 16 * 60, 10 + i / 16 * 8));
            label.Text = "Text " + i;
            labels.Add(label);
        }
        var watch = new Stopwatch();
        // The first 400 frames run without the watch, so that compiling and first layouts stay out
        // of the mean. Only the second 400 are timed, which is why the total is divided by frames
        // and not by twice as many.
        for (int frame = 0; frame < 2 * frames; frame++)
        {
            if (frame == frames) watch.Start();
            for (int i = 0; i < changes; i++) labels[(frame * changes + i) % widgets].Text = i % 2 == 0 ? "Changed" : "Again";
            App.Frame(1 / 60f);
        }
        Print("engine ms for 1000 widgets, 50 changed", watch.Elapsed.TotalMilliseconds / frames);
    }

    /// <summary>A person's turn with its whole interface, without drawing.</summary>
    static void MeasureTurn(bool phone)
    {
        const int frames = 600;
        App.Reset();
        App.Start(null);
        Startup.Run(phone);
        // Loading moves on only while frames run, so the loop below has to drive it.
        SceneLoad load = Scenes.Load(SceneController.SCENE_MAIN_NAME);
        while (!load.IsDone) App.Frame(1 / 60f);
        // 1200 frames are 20 seconds of game time, in which the opening of the match can pass
        // before anything is measured.
        for (int i = 0; i < 1200; i++) App.Frame(1 / 60f);
        var watch = Stopwatch.StartNew();
        // Counts this thread alone, which is the one that runs the frames.
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < frames; i++) App.Frame(1 / 60f);
        string where = phone ? " on phones" : "";
        Print($"engine ms for a person's turn in which nothing changes{where}", watch.Elapsed.TotalMilliseconds / frames);
        Print($"engine bytes allocated for it{where}", (GC.GetAllocatedBytesForCurrentThread() - bytes) / (double)frames);
        App.Reset();
    }

    static void Print(string name, double value) => Console.WriteLine(FormattableString.Invariant($"{name}: {value:0.##}"));

    /// <summary>Counts after a second of running in.</summary>
    sealed class Counter : Component
    {
        readonly Stopwatch watch = Stopwatch.StartNew();
        /// <summary>
        /// Room for 10,000 frames from the start, so that the growing of the list does not show up
        /// in the allocated bytes before that.
        /// </summary>
        readonly List<double> times = new(10_000);
        double start, last;
        long bytesBefore;

        public int Seconds, Frames;
        public double Measured;
        public long Bytes;

        /// <summary>One frame in a hundred takes longer; a single one may have waited for other programs.</summary>
        public double Slow => times.Order().ElementAt(times.Count * 99 / 100);

        protected override void OnFrame()
        {
            double now = watch.Elapsed.TotalSeconds;
            // Frames of the first 1.5 seconds after the counter was made are left out.
            if (now < 1.5) return;
            // The first frame past that only sets the marks, as there is no earlier one to measure
            // it from. Zero can mean "not begun" because now is at least 1.5 here. From the next
            // call on, each frame adds its distance to the last.
            if (start == 0) (start, bytesBefore) = (now, GC.GetAllocatedBytesForCurrentThread());
            else
            {
                Frames++;
                times.Add(now - last);
            }
            last = now;
            (Measured, Bytes) = (now - start, GC.GetAllocatedBytesForCurrentThread() - bytesBefore);
            // The totals were brought up to date just before, so they are complete when the host
            // returns.
            if (Measured >= Seconds) App.Quit();
        }
    }
}
