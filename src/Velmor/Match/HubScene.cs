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

    /// <summary>Without those of factions that nobody plays. Should a saved match bring one, they read themselves, too.</summary>
    static void PreparePictures()
    {
        List<Player> players = GameController.GameManager?.players ?? [];
        string[] absent = players.Count == 0
            ? []
            : [.. Enum.GetValues<Faction>().Except(players.Select(player => player.matFaction.faction)).Select(faction => faction.ToString())];
        foreach (string bundle in bundles) Bundle.Load(bundle)?.Prepare(picture => !Array.Exists(absent, picture.Name.EndsWith));
    }

    public static void Build(Scene scene)
    {
        PreparePictures();
        var hub = new SceneObject("GameController", ui: false).Add<GameController>();
        hub.reopener = hub.Object.Add<ActionReopener>();
        hub.ending = hub.Object.Add<MatchEnding>();
        hub.display = hub.Object.Add<PlayerDisplay>();
        hub.device = hub.Object.Add<SharedDevice>();
        hub.loader = hub.Object.Add<MatchLoader>();
        hub.factionLogos = FactionLooks.All;
        hub.capitalsIcons = [BoardPictures.Get("CapitalWaiting"), BoardPictures.Get("Capital"), null];
        hub.ui = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Ui", CanvasOrder.Hud)).Get<Canvas>();
        hub.slips = Skin.Canvas("Slips", CanvasOrder.Slips, hub.ui!.Object);
    }
}
