namespace Velmor;

/// <summary>The hub, and the canvas under which the match's panels hang.</summary>
static class HubScene
{
    static readonly string[] bundles = ["board", "portraits"];

    /// <summary>The menu shows few of them, and those read themselves again.</summary>
    public static void ReleasePictures()
    {
        foreach (string bundle in bundles)
            foreach (Sprite picture in Bundle.Load(bundle)?.Sprites ?? []) picture.Release();
    }

    public static void Build(Scene scene)
    {
        foreach (string bundle in bundles) Bundle.Load(bundle)?.Prepare();
        var hub = new SceneObject("GameController", ui: false).Add<GameController>();
        hub.reopener = hub.Object.Add<ActionReopener>();
        hub.ending = hub.Object.Add<MatchEnding>();
        hub.display = hub.Object.Add<PlayerDisplay>();
        hub.loader = hub.Object.Add<MatchLoader>();
        hub.factionLogos = FactionLooks.All;
        hub.capitalsIcons = [BoardPictures.Get("CapitalWaiting"), BoardPictures.Get("Capital"), null];
        hub.ui = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Ui", CanvasOrder.Hud)).Get<Canvas>();
        hub.slips = Skin.Canvas("Slips", CanvasOrder.Slips, hub.ui!.Object);
    }
}
