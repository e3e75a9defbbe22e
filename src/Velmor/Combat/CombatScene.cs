/*
 * Builds the battle canvas with both combat screens and the battlefield layer, all hidden, and
 * hands them to the scene's GameController, which must exist by then.
 */
namespace Velmor;

/// <summary>Battles.</summary>
static class CombatScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject battle = Skin.Canvas("Battle", CanvasOrder.Popup, scene.Find("Ui"));
        hub.combatPresenter = Hidden<CombatPresenter>(battle, "Combat");
        hub.combatPresenterMobile = Hidden<CombatPresenterMobile>(battle, "CombatMobile");
        // Follows the creation of both screens and precedes the next line, which reaches the layer
        // through Combat.
        hub.Combat = PlatformManager.IsMobile ? hub.combatPresenterMobile : hub.combatPresenter;
        hub.Combat.battlefieldLayer = Hidden<BattlefieldsLayer>(battle, "Battlefields");
    }

    static T Hidden<T>(SceneObject parent, string name) where T : Component, new()
    {
        SceneObject panel = Skin.Group(parent, name);
        panel.SetActive(false);
        return panel.Add<T>();
    }
}
