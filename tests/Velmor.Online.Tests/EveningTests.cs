namespace Velmor.Online.Tests;

/// <summary>
/// Evenings on which people, devices, lines and the server come and go: who loses, who waits, and whose time is taken? Many of them run only when
/// asked for: -explicit only, with SEED and MATCHES in the environment.
/// </summary>
public sealed class EveningTests(ITestOutputHelper output)
{
    const int Never = Event.Never;

    static readonly Dictionary<string, Plan> plans = new()
    {
        ["One kills his game and stays in the menu"] = new(2, 0, false, 60, [new(30, 0, Trouble.Kill, 10, InMenu: Never)]),
        ["All lose the server for a while"] = new(3, 0, false, 60, [new(30, 0, Trouble.ServerOff, 900), new(60, 1, Trouble.Close, 500)]),
        ["One leaves just before the server begins anew, and the other one does not answer the offer"] = new(2, 0, false, 60,
            [new(126, 1, Trouble.Close, Never), new(148, 0, Trouble.Sleep, 131, Patience: 5, Answer: Never), new(148, 0, Trouble.NewServer)]),
        ["Both say goodbye at once, and one lets the question run out"] = new(2, 1, false, 60,
            [new(150, 1, Trouble.Leave, Answer: Never), new(150, 0, Trouble.Kill, 335, InMenu: Never)]),
        ["Over days one forgets it"] = new(2, 0, true, 10, [new(30, 0, Trouble.Leave, Answer: Never)]),
    };

    public static TheoryData<string> Stories => new(plans.Keys);

    [Theory, MemberData(nameof(Stories))]
    public void Nobody_is_wronged(string story) => Assert.Equal("", WrongsOf(plans[story]));

    [Fact(Explicit = true)]
    public void Nobody_is_wronged_on_many_evenings() => ManyEvenings.Pass(output, static seed =>
    {
        Plan plan = Plan.Draw(new(seed));
        try
        {
            return WrongsOf(plan);
        }
        catch (Exception error)
        {
            return $"It broke off: {error}\n{plan}";
        }
    });

    static string WrongsOf(Plan plan)
    {
        using var evening = new Evening(plan);
        evening.Pass();
        return evening.Wrongs.Count == 0 ? "" : $"{string.Join("; ", evening.Wrongs.Values)}\n{plan}\n{string.Join('\n', evening.Diary)}";
    }
}
