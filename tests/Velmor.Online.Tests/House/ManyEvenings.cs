namespace Velmor.Online.Tests;

/// <summary>As many evenings as the environment asks for with MATCHES, from the first SEED. DIARIES names a folder that gets what was wrong on each.</summary>
static class ManyEvenings
{
    static int Option(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out int given) ? given : otherwise;

    /// <param name="wrongsOf">the evening of this seed; empty when nobody was wronged</param>
    public static void Pass(ITestOutputHelper output, Func<int, string> wrongsOf)
    {
        int first = Option("SEED", 1);
        List<int> failed = [];
        for (int seed = first; seed < first + Option("MATCHES", 50); seed++)
        {
            string wrongs = wrongsOf(seed);
            output.WriteLine($"Seed {seed}: {wrongs}");
            if (Environment.GetEnvironmentVariable("DIARIES") is { } folder) File.WriteAllText(Path.Combine(folder, $"{seed}.txt"), wrongs);
            if (wrongs != "") failed.Add(seed);
        }
        Assert.Empty(failed);
    }
}
