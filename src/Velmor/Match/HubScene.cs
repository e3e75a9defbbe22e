namespace Velmor;

/// <summary>The hub, and the canvas under which the match's panels hang.</summary>
static class HubScene
{
    public static void Build(Scene scene)
    {
        var hub = new SceneObject("GameController", ui: false).Add<GameController>();
        hub.factionLogos = FactionLooks.All;
        Bundle? board = Bundle.Load("board");
        hub.capitalsIcons = [board?.Sprite("CapitalWaiting"), board?.Sprite("Capital"), null];
        hub.ui = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Ui", CanvasOrder.Hud)).Get<Canvas>();
    }
}
