namespace Velmor.Server.Tests.Matches;

/// <summary>
/// Whole matches without screens in which everything happens: a bad network, people who leave and return, servers that end. Runs only
/// when asked for: -explicit only, with SEED and MATCHES in the environment.
/// </summary>
public class ManyHostedMatchesTests(ITestOutputHelper output)
{
    const int LastRound = 45;

    static int Option(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out var given) ? given : otherwise;

    [Fact(Explicit = true)]
    public void Many_matches_agree_after_every_turn()
    {
        int first = Option("SEED", 1), matches = Option("MATCHES", 100);
        List<string> failed = [];
        var ended = 0;
        for (var seed = first; seed < first + matches; seed++)
        {
            try
            {
                if (Play(seed))
                    ended++;
            }
            catch (Exception error)
            {
                failed.Add($"Seed {seed}: {error.GetType().Name} {error.Message}");
                output.WriteLine(failed[^1]);
            }
        }
        output.WriteLine($"{matches} matches, {ended} of them to their scores, {failed.Count} failed");
        Assert.Empty(failed);
    }

    /// <returns>whether it came to its scores within the rounds given</returns>
    static bool Play(int seed)
    {
        var chance = new Random(seed);
        var people = chance.Next(1, 6);
        var bots = chance.Next(people == 1 ? 1 : 0, 8 - people);
        using var party = new MatchParty(people, bots, seed, lost: 10, doubled: 10, longestDelay: 200);
        if (chance.Next(2) == 0)
            party.Equip();
        if (chance.Next(2) == 0)
            party.GoFar();
        party.PlayTo(LastRound, () =>
        {
            if (party.Host.IsOver)
                return;
            if (party.Maybe(1000))
                party.AssertEverybodyAskedActs();
            var device = party.Pick(party.Devices);
            if (device.IsOut)
            {
                // Most come back before a bot has taken their seat for good.
                if (!party.Maybe(40) || !party.MayReturn(device))
                    return;
                party.SignIn(device);   // the server may have been started anew meanwhile
                device.Return();
            }
            else if (party.Maybe(60))
                device.Return();
            else if (party.Maybe(300))
            {
                if (party.Maybe(2))
                    device.StartAnew();
                else
                    device.Leave();
            }
            else if (party.Maybe(1500))
                party.RestartServer();
        });
        party.AssertAgreement();
        return party.Host.IsOver;
    }
}
