/*
 * Creates the token controller with its three offers and the penalty popup, all hidden, and hands
 * it to the GameController.
 */
namespace Velmor;

/// <summary>The offers to place and arm faction tokens.</summary>
static class TokensScene
{
    public static void Build(Scene scene)
    {
        var tokens = new SceneObject("Tokens", ui: false).Add<TokensController>();
        tokens.flagsPanel = PlaceFlagPanel.Template.Make(tokens.Object, active: false);
        tokens.trapsPanel = PlaceTrapPanel.Template.Make(tokens.Object, active: false);
        tokens.armTrapPanel = ArmTrapPanel.Template.Make(tokens.Object, active: false);
        tokens.trapAnimation = TrapTriggered.Template.Make(tokens.Object, active: false);
        (tokens.placeFlagGroup, tokens.placeTrapGroup) = (tokens.flagsPanel.tokenPanel, tokens.trapsPanel.tokenPanel);
        // The scene must already hold a GameController, so this builder has to run after the one
        // that adds it.
        scene.First<GameController>()!.tokensController = tokens;
    }
}
