namespace Velmor.Online.Tests;

public sealed class PeopleOnlineTests(ITestOutputHelper output)
{
    static int Option(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out int given) ? given : otherwise;

    [Fact]
    public void Two_people_and_a_bot_play_at_their_own_devices()
    {
        int bad = Option("NET", 0);
        using var house = new TestHouse(seed: Option("SEED", 7), bots: Option("BOTS", 1), "Anna", "Benno");
        house.Net.Lose(bad).Double(bad).Delay(bad * 2);
        for (int round = Option("EVERY", 4); !house.IsOver; round += Option("EVERY", 4))
        {
            house.PlayUntil(round);
            if (house.IsOver) break;
            house.AssertAllAgree();
            if (Option("RESTART", 1) == 1) house.RestartServer();
        }
        house.PlayToTheEnd();
        output.WriteLine($"{house.Net.Calls} {house.Net.LostOnes}");
    }
}
