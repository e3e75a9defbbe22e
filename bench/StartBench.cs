/*
 * Runs the game's program as a separate process that writes a picture to a file and then ends. The
 * appearance of that file is the signal for the time to the first picture; for the memory the
 * program stays open for some seconds and is sampled from outside. The runs follow one another,
 * because they share the path of the picture.
 */
using System.Diagnostics;

namespace Velmor.Bench;

/// <summary>Starts the built program as a player does: the time to its first picture, and its memory in the menu.</summary>
public static class StartBench
{
    public static int Run(BenchOptions options)
    {
        string program = typeof(Velmor.Program).Assembly.Location, picture = Path.Combine(Path.GetTempPath(), $"velmor-start-{Environment.ProcessId}.png");
        try
        {
            // Sorted, so that the middle one is the median: the third of 5 starts. One slow start
            // does not move it much.
            double[] starts = [.. Enumerable.Range(0, options.Get("runs", 5)).Select(_ => MeasureStart(program, picture)).Order()];
            Print("first picture ms", starts[starts.Length / 2]);
            Print("menu memory MB", MeasureMemory(program, picture, options.Get("seconds", 12)));
            return 0;
        }
        finally
        {
            File.Delete(picture);
        }
    }

    static double MeasureStart(string program, string picture)
    {
        // A picture left by the run before would stop the clock at once.
        File.Delete(picture);
        var watch = Stopwatch.StartNew();
        using var game = Start(program, picture, 0);
        while (!File.Exists(picture) && !game.HasExited) Thread.Sleep(1);
        // Read before waiting for the exit, so that the time for closing stays out.
        double first = watch.Elapsed.TotalMilliseconds;
        game.WaitForExit();
        if (!File.Exists(picture)) throw new InvalidOperationException("The program ended without a picture.");
        return first;
    }

    static double MeasureMemory(string program, string picture, int seconds)
    {
        // The program takes its picture after as many seconds as are sampled here, so the sampling
        // stops at about that moment.
        using var game = Start(program, picture, seconds);
        var watch = Stopwatch.StartNew();
        // Overwritten by each sample: the result is the last one, not the highest, and 0 if there
        // was none.
        double memory = 0;
        // The picture at the end takes memory, too.
        while (watch.Elapsed.TotalSeconds < seconds && !game.WaitForExit(100))
        {
            game.Refresh();
            if (!game.HasExited && game.WorkingSet64 is > 0 and var now) memory = now / 1048576.0;   // it may end at any moment
        }
        game.WaitForExit();
        return memory;
    }

    static Process Start(string program, string picture, int after) =>
        Process.Start("dotnet", [program, "--profile", "bench", "--size", "1280x720", "--shot", picture, "--after", after.ToString()]);

    static void Print(string name, double value) => Console.WriteLine(FormattableString.Invariant($"{name}: {value:0.#}"));
}
