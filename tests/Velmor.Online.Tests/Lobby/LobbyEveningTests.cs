namespace Velmor.Online.Tests.Rooms;

/// <summary>Evenings in the lobby. Many of them run only when asked for: -explicit only, with SEED and MATCHES in the environment.</summary>
public sealed class LobbyEveningTests(ITestOutputHelper output)
{
    [Theory, InlineData(1), InlineData(2)]
    public void Everybody_finds_his_game(int seed) => Assert.Equal("", LobbyEvening.WrongsOf(new LobbyEvening(seed)));

    [Fact(Explicit = true)]
    public void Everybody_finds_his_game_on_many_evenings() => ManyEvenings.Pass(output, static seed => LobbyEvening.WrongsOf(new LobbyEvening(seed)));
}
