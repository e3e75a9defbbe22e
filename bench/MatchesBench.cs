/*
 * Plays bot matches through the game's own scenes, with each frame stepped by hand, and compares
 * the managed memory after the first tenth of them with that at the end. Run opens the menu once;
 * Watch then takes a match from its setup through the loading screen and the end sequence back to
 * the menu. Open and WaitFor step frames until the wanted scene is active. Logged errors are
 * counted all the while and decide the exit code.
 */
using System.Diagnostics;
using Velmor.Engine;
using Velmor.GameLogic;
using Velmor.UI;

namespace Velmor.Bench;

/// <summary>Matches watched to their end one after another in one process, without a window: what each leaves behind.</summary>
public static class MatchesBench
{
    /// <summary>
    /// Seconds of game time in a frame; long steps bring a match to its end in fewer frames.
    /// </summary>
    const float Step = 0.25f;

    public static int Run(BenchOptions options)
    {
        int matches = options.Get("matches", 200), seats = options.Get("seats", 5), seed = options.Get("seed", 1), errors = 0;
        Folders.UseProfile("bench");
        // Attached before the start of the app, so that errors while starting count too.
        Log.Written += (severity, text, stack) =>
        {
            if (severity < Severity.Error) return;
            errors++;
            Console.Error.WriteLine(stack == "" ? text : stack);
        };
        App.Start();
        Startup.Run();
        Open(SceneController.SCENE_MENU_NAME);

        // 200 matches give 20. At least 1 keeps the remainder below from dividing by zero when
        // there are fewer than ten.
        int runningIn = Math.Max(1, matches / 10);
        double before = 0;
        var watch = Stopwatch.StartNew();
        for (int match = 1; match <= matches; match++)
        {
            Watch(seats, seed + match);
            // What is loaded once and then kept is in memory by now, so it does not pass for
            // growth.
            if (match == runningIn) before = Memory();
            if (match % runningIn == 0) Console.Error.WriteLine(FormattableString.Invariant($"{match} matches, {Memory():0.0} MB"));
        }
        double after = Memory();
        Console.WriteLine(FormattableString.Invariant($"matches: {matches}"));
        Console.WriteLine($"errors: {errors}");
        Console.WriteLine(FormattableString.Invariant($"seconds per match: {watch.Elapsed.TotalSeconds / matches:0.00}"));
        Console.WriteLine(FormattableString.Invariant($"memory MB after {runningIn}: {before:0.0}"));
        Console.WriteLine(FormattableString.Invariant($"memory MB after {matches}: {after:0.0}"));
        Console.WriteLine($"objects in the menu: {Scenes.FindAll<Component>(includeHidden: true).Count}");
        return errors == 0 ? 0 : 1;
    }

    static void Watch(int seats, int seed)
    {
        BotMatch.SetUp(seats, AIDifficulty.Hard, seed: seed);
        Open(SceneController.SCENE_MAIN_NAME);
        App.Frame(Step);
        // The loading screen waits for a key.
        Input.Feed(InputEvent.Key(Key.Space, true));
        Input.Feed(InputEvent.Key(Key.Space, false));
        while (!GameController.Instance.endGameSequencePresenter.playedSequence) App.Frame(Step);
        GameController.Instance.ExitGame();
        WaitFor(SceneController.SCENE_MENU_NAME);
    }

    static void Open(string scene)
    {
        SceneController.Instance.LoadScene(scene);
        WaitFor(scene);
    }

    static void WaitFor(string scene)
    {
        // One frame runs before the first look at the active scene.
        do App.Frame(Step);
        while (Scenes.Active.Name != scene);
    }

    /// <summary>
    /// Collects first, so only objects still in reach count. Memory outside the managed heap is not
    /// in it.
    /// </summary>
    static double Memory() => GC.GetTotalMemory(forceFullCollection: true) / 1048576.0;
}
