namespace Velmor;

/// <summary>The land, its hexes and what every hex copies.</summary>
static class BoardScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        hub.gameBoard2d = new SceneObject("GameBoard", ui: false);
        var world = hub.gameBoard2d.Add<FlatWorld>();
        world.centerOfTheMap = hub.gameBoard2d;
        hub.gameBoardPresenter = world;
    }
}
