namespace Velmor.Online.Tests;

public sealed class PeopleOnlineTests(ITestOutputHelper output)
{
    static int Option(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out int given) ? given : otherwise;

    [Fact]
    public void Two_people_and_a_bot_play_at_their_own_devices()
    {
        using var house = new TestHouse(seed: Option("SEED", 7), bots: Option("BOTS", 1), "Anna", "Benno");
        int bad = Option("NET", 0);
        house.Net.Lose(bad).Double(bad).Delay(bad * 2);
        house.PlayUntil(round: Option("ROUND", 5));
        house.AssertAllAgree();
        house.RestartServer();
        house.PlayToTheEnd();
        house.AssertAllAgree();
        output.WriteLine($"{house.Net.Calls} {house.Net.LostOnes}");
    }
}
