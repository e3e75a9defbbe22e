namespace Velmor;

/// <summary>The factions in turn order, the bottom bar and the automatic gains.</summary>
static class StripScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject strip = Skin.Canvas("Strip", CanvasOrder.Hud, scene.Find("Ui"));
        hub.playersFactions = Skin.Group(strip, "PlayerOrder").Add<PlayerOrder>();
        hub.autoGainPanel = Skin.Group(strip, "AutomaticGains").Add<AutomaticGainPresenter>();
        Skin.Group(strip, "BottomBar").Add<BottomBar>();
    }
}
