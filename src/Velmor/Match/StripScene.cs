/*
 * Builds the strip with the faction order, the last action and the bottom bar, and sets the
 * automatic gains on a canvas of their own at dialog order; the scene must already hold the
 * GameController that keeps both presenters.
 */
namespace Velmor;

/// <summary>The factions in turn order, the bottom bar and the automatic gains.</summary>
static class StripScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject strip = Skin.Canvas("Strip", CanvasOrder.Hud, scene.Find("Ui"));
        strip.Add<OpenToAll>();
        hub.playersFactions = PlayerOrder.Template.Make(strip);
        hub.autoGainPanel = AutomaticGainPresenter.Template.Make(Skin.Canvas("AutomaticGains", CanvasOrder.Dialog, scene.Find("Ui")));
        LastActionInfoPresenter.Template.Make(strip);
        Skin.Group(strip, "BottomBar").Add<BottomBar>();
    }
}
