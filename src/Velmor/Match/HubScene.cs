namespace Velmor;

/// <summary>The hub, and the canvas under which the match's panels hang.</summary>
static class HubScene
{
    public static void Build(Scene scene)
    {
        foreach (string bundle in (string[])["board", "portraits"]) Bundle.Load(bundle)?.Prepare();
        var hub = new SceneObject("GameController", ui: false).Add<GameController>();
        hub.reopener = hub.Object.Add<ActionReopener>();
        hub.ending = hub.Object.Add<MatchEnding>();
        hub.factionLogos = FactionLooks.All;
        hub.capitalsIcons = [BoardPictures.Get("CapitalWaiting"), BoardPictures.Get("Capital"), null];
        hub.ui = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Ui", CanvasOrder.Hud)).Get<Canvas>();
        hub.slips = Skin.Canvas("Slips", CanvasOrder.Slips, hub.ui!.Object);
    }
}
