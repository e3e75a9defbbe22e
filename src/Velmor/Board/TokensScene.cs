namespace Velmor;

/// <summary>The offers to place and arm faction tokens.</summary>
static class TokensScene
{
    public static void Build(Scene scene) => scene.First<GameController>()!.tokensController = new SceneObject("Tokens", ui: false).Add<TokensController>();
}
