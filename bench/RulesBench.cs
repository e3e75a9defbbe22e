using System.Diagnostics;
using Velmor.GameLogic;
using Velmor.Utilities;

namespace Velmor.Bench;

/// <summary>The operations of the rules that run most often: on every save and undo, and on every look at a unit's reach.</summary>
public static class RulesBench
{
    public static int Run(BenchOptions options)
    {
        var match = PlayLateMatch(options.Get("seed", 1));
        var document = GameSerializer.Serialize(match);
        Console.WriteLine($"rounds: {match.TurnCount}");
        Console.WriteLine($"document kB: {document.Length / 1024}");
        Console.WriteLine($"median write ms: {MedianMilliseconds(200, () => GameSerializer.Serialize(match)):0.000}");
        Console.WriteLine($"median read ms: {MedianMilliseconds(200, () => GameSerializer.DeserializeObject<GameManager>(document)):0.000}");

        var mech = match.players.SelectMany(player => player.matFaction.mechs).First(mech => mech.position!.hexType != HexType.capital);
        Array.Fill(mech.Owner.matFaction.SkillUnlocked, true);
        Console.WriteLine($"median move range microseconds: {MedianMilliseconds(20_000, () => match.gameBoard.MoveRange(mech, 2)) * 1000:0.0}");
        return 0;
    }

    /// <summary>A five-player match one round before its end.</summary>
    static GameManager PlayLateMatch(int seed)
    {
        var whole = new SeededMatch(seed, 5, AIDifficulty.Hard, true);
        whole.Play();
        var late = new SeededMatch(seed, 5, AIDifficulty.Hard, true);
        late.Play(whole.Match.TurnCount - 1);
        return late.Match;
    }

    static double MedianMilliseconds(int times, Action action)
    {
        // The compiler needs some calls, and a moment, until the code is as fast as it gets.
        for (var i = 0; i < times; i++)
            action();
        Thread.Sleep(200);
        var measured = new double[times];
        for (var i = 0; i < times; i++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            measured[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(measured);
        return measured[times / 2];
    }
}
