namespace Velmor.GameLogic.Tests.Saves;

public class GameTests
{
    private readonly Game game = new();

    [Fact]
    public void A_match_read_back_writes_the_same_text()
    {
        var saved = Matches.Local(Faction.Raruda, Faction.Rovuzu, Faction.Dovida);
        var text = Velmor.Utilities.GameSerializer.Serialize(saved);

        game.LoadFromString(text);

        Assert.Equal(text, game.SaveToString());
    }
}
