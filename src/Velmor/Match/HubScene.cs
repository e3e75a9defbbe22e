namespace Velmor;

/// <summary>The hub, and the canvas under which the match's panels hang.</summary>
static class HubScene
{
    public static void Build(Scene scene)
    {
        var hub = new SceneObject("GameController", ui: false).Add<GameController>();
        hub.ui = Skin.Canvas("Ui", CanvasOrder.Hud).Get<Canvas>();
    }
}
