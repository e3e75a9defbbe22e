namespace Velmor.Online.Tests;

/// <summary>
/// Matches in which everything happens: a bad network, servers that end, players who leave and come back. Runs only when
/// asked for: -explicit only, with SEED, MATCHES and PEOPLE in the environment.
/// </summary>
public sealed class ManyMatchesTests(ITestOutputHelper output)
{
    static int Option(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out int given) ? given : otherwise;

    [Fact(Explicit = true)]
    public void Many_matches_agree_to_the_end()
    {
        int first = Option("SEED", 1);
        for (int seed = first; seed < first + Option("MATCHES", 10); seed++)
        {
            output.WriteLine($"Seed {seed}");
            Play(seed, new(seed));
        }
    }

    static void Play(int seed, Random chance)
    {
        string[] people = [.. new[] { "Anna", "Benno", "Clara", "David" }.Take(Option("PEOPLE", 2))];
        using var house = new TestHouse(seed, bots: 1, people);
        house.Net.Lose(percent: 10).Double(percent: 10).Delay(longest: 20);
        for (int round = 2; !house.IsOver; round++)
        {
            house.PlayUntil(round);
            int steps = chance.Next(60);
            house.RunUntil(() => steps-- <= 0 || house.IsOver, acts: true);
            // Who is on the way to the scores when the server ends does not get them any more.
            if (house.IsOver) break;
            Device somebody = house.Devices[chance.Next(people.Length)];
            switch (chance.Next(4))
            {
                case 0 or 1:
                    house.RestartServer();
                    break;
                case 2:
                    house.RunUntil(somebody.IsPlaying, acts: true);
                    somebody.Leave();
                    house.PlayUntil(round + 1);
                    house.RunUntil(() => house.IsOver || somebody.ComeBack(), acts: true);
                    if (house.IsOver) return;   // nobody waits any more
                    break;
                default:
                    house.AssertAllAgree();
                    break;
            }
        }
        house.PlayToTheEnd();
    }
}
