/*
 * Spreads seeded bot matches over worker processes and prints statistics of them all. The first
 * process starts the same program once for each share, with the option "first" added; a process
 * that finds this option plays its share and writes one line of JSON for each match. The first
 * process reads these lines, sorts the results by seed and reports them. Its exit code is 1 as
 * soon as one match has not finished.
 */
using System.Diagnostics;
using System.Text.Json;
using Velmor.GameLogic;

namespace Velmor.Bench;

/// <summary>
/// Plays many seeded matches of bots. The rules keep process-wide state, so every core gets a process of its own with its
/// share of the matches.
/// </summary>
public static class BotBench
{
    /// <summary>
    /// The option that makes a process a worker; its value is the index of the first match it
    /// plays.
    /// </summary>
    const string First = "first";

    /// <summary>
    /// Crosses from worker to parent as JSON. Failure holds the text of an exception; a match that
    /// merely did not end has Finished false and Failure null.
    /// </summary>
    sealed record Result(int Seed, string? Failure, bool Finished, int Rounds, double Milliseconds, double[] Turns, BotSeat[] Seats);

    public static int Run(BenchOptions options)
    {
        if (options.Has(First))
        {
            PlayShare(options);
            return 0;
        }
        // There are never more workers than matches, as the rest would have nothing to play. The
        // first ToList starts all workers before any is read; without it each would start only
        // after the one before had ended. Sorting by seed makes the order of the results
        // independent of the number of workers.
        var results = Enumerable.Range(0, Math.Min(options.Get("workers", Environment.ProcessorCount), options.Get("matches", 2000)))
            .Select(share => StartWorker(options, share)).ToList().SelectMany(ReadResults).OrderBy(result => result.Seed).ToList();
        Report(results, options);
        return results.TrueForAll(result => result.Finished) ? 0 : 1;
    }

    static Process StartWorker(BenchOptions options, int share)
    {
        var command = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        // Started by the runtime's own program, the path of the bench is its first argument.
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet")
            command.ArgumentList.Add(typeof(BotBench).Assembly.Location);
        foreach (var argument in options.With((First, share)))
            command.ArgumentList.Add(argument);
        return Process.Start(command)!;
    }

    static IEnumerable<Result> ReadResults(Process worker)
    {
        using (worker)
        {
            // The output is read to its end before the wait: a worker facing a full pipe stops
            // until someone reads, so waiting first could last forever.
            while (worker.StandardOutput.ReadLine() is { } line)
                yield return JsonSerializer.Deserialize<Result>(line)!;
            worker.WaitForExit();
            if (worker.ExitCode != 0)
                throw new InvalidOperationException($"A worker ended with {worker.ExitCode}");
        }
    }

    static void PlayShare(BenchOptions options)
    {
        var matches = options.Get("matches", 2000);
        // This has to give the same number as in Run, because it is the step from match to match.
        // With 10 matches and 4 workers, share 1 plays matches 1, 5 and 9.
        var workers = Math.Min(options.Get("workers", Environment.ProcessorCount), matches);
        var seed = options.Get("seed", 1);
        for (var match = options.Get(First, 0); match < matches; match += workers)
            Console.WriteLine(JsonSerializer.Serialize(Play(seed + match, options)));
    }

    static Result Play(int seed, BenchOptions options)
    {
        var start = Stopwatch.GetTimestamp();
        var expansion = options.Get("expansion", "yes") == "yes";
        // "Mixed" becomes null; any other name must be one of AIDifficulty. A wrong name throws
        // outside the try below and so ends the worker instead of counting as a failed match.
        AIDifficulty? level = options.Get("level", "Hard") is var name && name == "Mixed" ? null : Enum.Parse<AIDifficulty>(name);
        SeededMatch? match = null;
        string? failure = null;
        var finished = false;
        // An exception becomes part of the result, so the worker goes on with the other matches of
        // its share.
        try
        {
            match = new SeededMatch(seed, ChooseSeats(seed, options), level, expansion);
            finished = match.Play();
        }
        catch (Exception e)
        {
            failure = $"{e.GetType().Name}: {e.Message} {string.Join(" <- ", (e.StackTrace ?? "").Split('\n').Take(4).Select(DescribeFrame))}";
        }
        var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        BotSeat[] seats = finished ? BotOutcome.SeatsOf(match!.Match) : [];
        // If the constructor threw, match is still null, and the result has no rounds and no
        // turns.
        return new Result(seed, failure, finished, match?.Match.TurnCount ?? 0, milliseconds, [.. match?.TurnMilliseconds ?? []], seats);
    }

    static string DescribeFrame(string frame) => $"{frame.Trim().Split('(')[0]}:{frame.Split(':')[^1].Trim()}";

    /// <summary>A number, or a range such as 2-7 that the matches go through one after another.</summary>
    static int ChooseSeats(int seed, BenchOptions options)
    {
        var range = options.Get("seats", "5").Split('-').Select(int.Parse).ToArray();
        // With 2-7, seed 10 gives 2 + 10 % 6 = 6 seats. A single number is both ends of its range,
        // so the remainder is 0.
        return range[0] + seed % (range[^1] - range[0] + 1);
    }

    static void Report(List<Result> results, BenchOptions options)
    {
        // Rounds and wins come from finished matches alone; the times and the fingerprint take in
        // the others too.
        var finished = results.FindAll(result => result.Finished);
        Console.WriteLine($"matches: {results.Count}");
        Console.WriteLine($"failed: {results.Count(result => result.Failure != null)}");
        Console.WriteLine($"unfinished: {results.Count(result => result is { Finished: false, Failure: null })}");
        Console.WriteLine($"median turn ms: {Median(results.SelectMany(result => result.Turns)):0.000}");
        Console.WriteLine($"median match ms: {Median(results.Select(result => result.Milliseconds)):0.0}");
        var rounds = finished.Select(result => (double)result.Rounds).ToList();
        Console.WriteLine($"median rounds: {Median(rounds):0}, a tenth of the matches has {Quantile(rounds, 0.9):0} or more");
        Console.WriteLine($"fingerprint: {BotFingerprint.Of(results.Select(result => new BotOutcome(result.Seed, result.Rounds, result.Seats)))}");
        ReportWins("level", finished, seat => seat.Level);
        ReportWins("faction", finished, seat => seat.Faction);
        if (options.Get("mats", "no") == "yes")
            ReportWins("mat", finished, seat => seat.Mat);
        foreach (var result in results.Where(result => !result.Finished))
            Console.WriteLine($"seed {result.Seed}: {result.Failure ?? $"not ended after {result.Rounds} rounds"}");
    }

    static void ReportWins<T>(string kind, List<Result> finished, Func<BotSeat, T> key)
    {
        foreach (var group in finished.SelectMany(result => result.Seats).GroupBy(key).OrderBy(group => group.Key))
        {
            var wins = group.Count(seat => seat.Place == 1);
            // The share is one of seats, not of matches: five bots of one level in each match win
            // 20 % of their seats.
            var (share, points) = (100.0 * wins / group.Count(), group.Average(seat => seat.Points));
            Console.WriteLine($"wins of {kind} {group.Key}: {wins} of {group.Count()} ({share:0.0} %, {points:0.0} points)");
        }
    }

    static double Median(IEnumerable<double> values) => Quantile(values, 0.5);

    static double Quantile(IEnumerable<double> values, double share)
    {
        double[] sorted = [.. values.Order()];
        // The index is cut to a whole number: of 10 values, 0.5 takes index 5, the upper of the
        // middle two, and 0.9 takes index 9, the largest. The share has to stay below 1.
        return sorted.Length == 0 ? 0 : sorted[(int)(sorted.Length * share)];
    }
}
