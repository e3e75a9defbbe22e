namespace Velmor.Online.Tests.Rooms;

/// <summary>Evenings in the lobby. Many of them run only when asked for: -explicit only, with SEED and MATCHES in the environment.</summary>
public sealed class LobbyEveningTests(ITestOutputHelper output)
{
    static int Option(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out int given) ? given : otherwise;

    [Theory, InlineData(1), InlineData(2)]
    public void Everybody_finds_his_game(int seed) => Assert.Equal("", WrongsOf(seed));

    [Fact(Explicit = true)]
    public void Everybody_finds_his_game_on_many_evenings()
    {
        int first = Option("SEED", 1);
        List<int> failed = [];
        for (int seed = first; seed < first + Option("MATCHES", 50); seed++)
        {
            string wrongs = WrongsOf(seed);
            output.WriteLine($"Seed {seed}: {wrongs}");
            if (Environment.GetEnvironmentVariable("DIARIES") is { } folder) File.WriteAllText(Path.Combine(folder, $"{seed}.txt"), wrongs);
            if (wrongs != "") failed.Add(seed);
        }
        Assert.Empty(failed);
    }

    static string WrongsOf(int seed)
    {
        using var evening = new LobbyEvening(seed);
        try
        {
            evening.Pass();
        }
        catch (Exception error)
        {
            return $"It broke off: {error}\n{string.Join('\n', evening.Diary)}";
        }
        return evening.Wrongs.Count == 0 ? "" : $"{string.Join('\n', evening.Wrongs.Values)}\n\n{string.Join('\n', evening.Diary)}";
    }
}
