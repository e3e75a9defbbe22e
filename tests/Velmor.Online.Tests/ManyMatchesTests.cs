namespace Velmor.Online.Tests;

/// <summary>
/// Matches in which everything happens: a bad network, servers that end, players who leave and come back. Runs only when
/// asked for: -explicit only, with SEED, MATCHES, PEOPLE and BOTS in the environment, DAYS=1 for matches over days, and
/// CLOCK=3 so that the time of some runs out. The same seed gives the same match.
/// </summary>
public sealed class ManyMatchesTests(ITestOutputHelper output)
{
    static int Option(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out int given) ? given : otherwise;

    [Fact(Explicit = true)]
    public void Many_matches_agree_to_the_end()
    {
        int first = Option("SEED", 1);
        List<string> failed = [];
        for (int seed = first; seed < first + Option("MATCHES", 10); seed++)
        {
            try
            {
                output.WriteLine($"Seed {seed}: {Play(seed, new(seed))}");
            }
            catch (Exception error)
            {
                failed.Add($"Seed {seed}: {error.Message}");
                output.WriteLine(failed[^1]);
            }
        }
        Assert.Empty(failed);
    }

    static string Play(int seed, Random chance)
    {
        string[] people = [.. new[] { "Anna", "Benno", "Clara", "David", "Emil" }.Take(Option("PEOPLE", 2))];
        int? clock = Option("CLOCK", 0) is > 0 and int minutes ? minutes : null;
        using var house = new TestHouse(seed, Option("BOTS", 1), overDays: Option("DAYS", 0) > 0, clock, people) { LetsPeopleGo = true };
        house.Net.Lose(percent: 10).Double(percent: 10).Delay(longest: 20);
        if (seed % 2 == 0) LeaveAndComeBack([.. house.Devices], house.GoFar);
        for (int round = 2; !house.IsOver; round++)
        {
            house.PlayUntil(round);
            // Battles are short, and the best moment for a fault.
            bool inBattle = chance.Next(2) == 0;
            int steps = inBattle ? 200 : chance.Next(60);
            house.RunUntil(() => steps-- <= 0 || house.IsOver || inBattle && house.IsFighting && chance.Next(5) == 0, acts: true);
            // Who is on the way to the scores when the server ends does not get them any more.
            if (house.IsOver) break;
            Device somebody = house.Devices[chance.Next(house.Devices.Count)];
            switch (chance.Next(8))
            {
                case 0 or 1 or 2:
                    house.RestartServer();
                    break;
                case 3 or 4:
                    LeaveAndComeBack([somebody]);
                    break;
                case 5:
                    LeaveAndComeBack([.. house.Devices.OrderBy(_ => chance.Next())]);
                    break;
                // On phones a match over days stands behind several pages.
                case 6 when Option("DAYS", 0) == 0:
                    house.RunUntil(() => house.HasGone(somebody) || somebody.IsPlaying(), acts: true);
                    if (house.HasGone(somebody)) break;
                    Device again = house.StartAnew(somebody);
                    house.RunUntil(() => house.HasGone(again) || again.ComeBack(), acts: true);
                    break;
                default:
                    house.AssertAllAgree();
                    break;
            }
        }
        house.PlayToTheEnd();
        return $"{house.Net.Calls} calls, {house.Devices.FirstOrDefault()?.Scores()}";

        void LeaveAndComeBack(Device[] leavers, Action? meanwhile = null)
        {
            foreach (Device leaver in leavers)
            {
                house.RunUntil(() => house.HasGone(leaver) || leaver.IsPlaying(), acts: true);
                if (house.HasGone(leaver)) continue;
                leaver.Leave();
                house.RunUntil(() => leaver.IsOutside() || house.IsOver, acts: true);
            }
            meanwhile?.Invoke();
            int away = chance.Next(300);
            house.RunUntil(() => away-- <= 0 || house.IsOver, acts: true);
            foreach (Device leaver in leavers) house.RunUntil(() => house.HasGone(leaver) || leaver.ComeBack(), acts: true);
        }
    }
}
