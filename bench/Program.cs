/*
 * Picks a benchmark by the first argument, hands it the remaining ones as options, and returns its
 * result as the exit code of the process. The table below serves both for the lookup and for the
 * help, so a new entry there is enough to make a benchmark known to both.
 */
namespace Velmor.Bench;

/// <summary>Measures the game: the first word chooses what, the options after it how.</summary>
public static class Program
{
    /// <summary>
    /// The help is printed in the order of these entries. Words are compared exactly, so "Bots"
    /// does not find "bots".
    /// </summary>
    static readonly OrderedDictionary<string, (Func<BenchOptions, int> Run, string Help)> benches = new()
    {
        ["bots"] = (BotBench.Run, "matches of bots alone: --matches 2000 --seats 5 (or 2-7) --level Easy|Medium|Hard|Mixed --seed 1"),
        ["matches"] = (MatchesBench.Run, "matches shown to their end in one process, and the memory they leave: --matches 200 --seats 5 --seed 1"),
        ["start"] = (StartBench.Run, "the built program's first picture, and its memory in the menu"),
        ["frames"] = (FrameBench.Run, "frames a second of a full board, and the engine's share for a frame of widgets"),
        ["panels"] = (PanelBench.Run, "the longest frame while a panel of the match opens in the real window: --runs 1 --seconds 2 --phone no --only battle"),
        ["memory"] = (MemoryBench.Run, "the program's memory on a way through all pages and panels: --seconds 2 --matches 1 --phone no --only battle"),
        ["server"] = (ServerBench.Run, "the server with many matches, each with five people and two bots: --matches 1000 --seconds 30 --turn 5"),
        ["online"] = (OnlineBench.Run, "what an online match costs its device in a frame, and how soon it shows the steps of others"),
        ["rules"] = (RulesBench.Run, "the document of a late match, and the reach of a mech"),
    };

    public static int Main(string[] arguments)
    {
        // The pattern needs at least one argument; an empty command line fails it and falls
        // through to the help, as an unknown word does.
        if (arguments is [var word, .. var options] && benches.TryGetValue(word, out var bench))
            return bench.Run(new BenchOptions(word, options));
        foreach (var (name, (_, help)) in benches)
            Console.WriteLine($"{name}: {help}");
        // Not zero, so that a script notices that nothing was measured.
        return 1;
    }
}
