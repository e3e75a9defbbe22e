namespace Velmor;

/// <summary>Shows what the other players do.</summary>
static class ReplayScene
{
    public static void Build(Scene scene) => new SceneObject("ShowEnemyMoves", ui: false).Add<ShowEnemyMoves>();
}
