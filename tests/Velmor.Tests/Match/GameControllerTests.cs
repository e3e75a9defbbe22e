using Common.GameSaves;

namespace Velmor.Tests.Match;

public sealed class GameControllerTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    [Fact]
    public void A_scene_opened_without_a_match_starts_one_against_two_bots()
    {
        app.Load("main_mobile");
        Assert.Equal(["Tarnwick", "Bot 1", "Bot 2"], Match.players.OrderByDescending(player => player.IsHuman).ThenBy(player => player.Name).Select(player => player.Name));
        Assert.Equal((Faction.Varuza, PlayerMatType.Industrial), (Match.PlayerCurrent!.matFaction.faction, Match.PlayerCurrent.matPlayer.matType));
        Assert.Equal("Round 1", app.TextOf("TurnCounter"));
    }

    [Fact]
    public void A_running_match_is_marked_until_it_is_left()
    {
        app.Load("main_mobile");
        Assert.Equal(0, Prefs.GetInt("GameClosedCorrect", 1));
        Assert.Equal(GameController.Game.GetGameId(), Prefs.GetText("OfflineGameId", ""));
        Assert.True(GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE));
        app.Load("loading");
        Assert.Equal(1, Prefs.GetInt("GameClosedCorrect", 0));
    }
}
