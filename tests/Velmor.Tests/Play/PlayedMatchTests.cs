/*
 * Plays whole matches through PlayedMatch, each from one PlaySetup, and fails when playing or
 * disposing throws. One PlayDiary is handed to each match of a test, so its counts add up over the
 * matches. The fixed cases leave the match to Dispose after the test, while the explicit run
 * disposes each match itself and goes on after a fault.
 */
namespace Velmor.Tests.Play;

/// <summary>Whole matches against bots, played through the interface alone. Many more run when asked for:
/// -explicit only, with SEED and MATCHES in the environment, and PEOPLE=2 for two to four people in each.</summary>
public sealed class PlayedMatchTests : IDisposable
{
    static int Option(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out int given) ? given : otherwise;

    readonly PlayDiary diary = new();
    PlayedMatch? match;

    public void Dispose() => match?.Dispose();

    [Theory]
    [InlineData(1, 1, 2, false)]
    [InlineData(2, 1, 2, true)]
    public void People_who_only_see_the_screen_finish_a_match(int seed, int people, int bots, bool phone) =>
        Play(new() { Seed = seed, People = people, Bots = bots, Phone = phone, BeginsAtFactory = phone });

    [Fact]
    public void Restless_clicking_breaks_nothing() => Play(new() { Seed = 4, People = 1, Bots = 2, BeginsAtFactory = true, Restless = true });

    [Theory]
    [InlineData(3, 2, 1, false)]
    [InlineData(13, 2, 1, true)]
    public void People_at_one_device_see_only_what_is_theirs(int seed, int people, int bots, bool phone)
    {
        Play(new() { Seed = seed, People = people, Bots = bots, Phone = phone });
        // SecretsWatch notes this for an open hand of whoever holds the device. Without one, the
        // match would pass though nothing had been put to the test.
        Assert.True(diary["own hand seen"] > 0, "Nobody saw even the own cards");
    }

    [Fact(Explicit = true)]
    public void Many_matches_are_finished()
    {
        // SEED=5 and MATCHES=3 play the seeds 5, 6 and 7; an unset or unreadable value falls back
        // to the number given here.
        int first = Option("SEED", 1), matches = Option("MATCHES", 10), people = Option("PEOPLE", 1), failed = 0;
        for (int seed = first; seed < first + matches; seed++)
        {
            var setup = PlaySetup.Of(seed, people);
            string? fault = null;
            try
            {
                Play(setup);
                match!.Dispose();
            }
            catch (Exception error)
            {
                fault = error.ToString();
                // Disposing can throw a TestFailure of its own; its message goes in front of the
                // first error, so neither is lost.
                try { match!.Dispose(); } catch (TestFailure logged) { fault = logged.Message + "\n" + fault; }
            }
            // Otherwise Dispose would dispose the last match again after the test.
            match = null;
            diary.Note($"{(setup.Phone ? "phone" : "desktop")}{(setup.Restless ? ", restless" : "")}: {(fault == null ? "matches" : "faults")}");
            if (fault == null) continue;
            failed++;
            Console.WriteLine($"FAULT {setup}: {fault[..Math.Min(9000, fault.Length)]}\n");
        }
        Console.WriteLine(diary);
        Assert.True(failed == 0, $"{failed} of {matches}, see above");
    }

    void Play(PlaySetup setup)
    {
        // The field is set before playing starts, so the match can still be disposed when Play
        // throws.
        match = new(setup, diary);
        match.Play();
    }
}
