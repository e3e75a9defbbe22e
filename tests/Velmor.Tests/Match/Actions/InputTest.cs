/*
 * Sets up the match that the input tests share and offers short ways to its parts. Begin must run
 * before anything else, as it creates the app, starts a game for two and arranges workers, board
 * and camera. Take then starts a top action, and AssertNothingLeftOpen checks at the end that no
 * question, sign or mark remains. Hub, Match and Person read the running game anew at each use, so
 * they stay right after a load.
 */
namespace Velmor.Tests.ActionInput;

/// <summary>A match in which a person of Varuza acts, with two workers on a farm beside its home.</summary>
public abstract class InputTest : IDisposable
{
    protected TestApp app = null!;

    public void Dispose() => app.Dispose();

    protected static GameController Hub => GameController.Instance;
    protected static GameManager Match => GameController.GameManager;
    protected static Player Person => Match.players.First(player => player.IsHuman);
    protected static ActionPresenter? Asking => HumanInputHandler.Instance.GetSelectedPresenter();
    protected static GameHex Farm => Person.matPlayer.workers.Select(worker => worker.position!).First(hex => hex.hexType == HexType.farm);

    protected static PlayerTopActionPresenter OnMat(TopActionType type) =>
        Hub.matPlayer.matSection.Single(section => section.topActionPresenter.actionType == type).topActionPresenter;

    protected void Begin(bool phone = false)
    {
        app = new(phone);
        Game game = GameLogicHandler.Instance!.Game;
        game.CreateNewGameManager();
        game.CreateNewGameId();
        game.GameManager!.Init(
        [
            new("Ida", 0, true, (int)Faction.Varuza, (int)PlayerMatType.Industrial, Guid.Empty),
            new("Bot", 1, true, (int)Faction.Rovuzu, (int)PlayerMatType.Engineering, Guid.Empty),
        ], promoCardsOn: false, expansion: true, balanced: true);
        app.Load("main_mobile");
        app.RunUntil(() => Match.PlayerCurrent == Person);
        // Kept in a variable, because Farm is found through the workers' positions, which change
        // in the next lines.
        GameHex farm = Farm;
        foreach (Worker worker in Person.matPlayer.workers) worker.position = farm;
        Person.matPlayer.workers.Add(new Worker(Match, Person, 1, 0) { position = farm.GetNeighboursAll().First(hex => hex.hexType == HexType.village) });
        // Positions were set directly, so ownership has to be worked out again before the board is
        // drawn. The map has empty places, hence the check for null.
        foreach (GameHex hex in Match.gameBoard.hexMap) hex?.UpdateOwnership();
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        Vector2 place = Hub.GetGameHexPresenter(farm).GetWorldPosition();
        CameraControler.Instance.Load(CameraAim.At([place], ShowEnemyMoves.Instance.zoomBaseHeight, forOwnTurn: true));
        Hub.MinimizePlayerMat();   // as a click on an option does
        app.Run(2);
    }

    protected static void Take(TopActionType type, int gain = 0)
    {
        int section = Enumerable.Range(0, MatPlayer.FactorySection).First(id => Person.matPlayer.GetPlayerMatSection(id)!.ActionTop!.Type == type);
        // The extra coins make sure that the cost of an action does not stand in its way.
        Person.Coins += 5;
        Match.ChooseSection(section);
        Match.actionManager.SetSectionAction(Person.matPlayer.GetPlayerMatSection(section)!.ActionTop!, null, gain);
    }

    /// <summary>After a step, a load or an undo the match looks as if nobody had been asked.</summary>
    protected void AssertNothingLeftOpen()
    {
        // Slips and signs get time to close before they are looked for.
        app.Run(1.5f);
        Assert.Null(Asking);
        Assert.DoesNotContain(Scenes.FindAll<ActionPresenter>(), presenter => presenter is not MovePresenter && presenter.IsActive);
        Assert.Empty(Scenes.FindAll<HexSign>());
        Assert.DoesNotContain(Scenes.FindAll<Slip>(), slip => slip.IsShown);
        Assert.Equal(GameController.SelectionMode.Normal, GameController.HexSelectionMode);
        Assert.False(MapDarkness.Instance.pools.IsActive);
        Assert.False(Match.TemporaryResourcesEnabled());
    }
}
