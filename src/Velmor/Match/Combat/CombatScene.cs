/*
 * Makes the battle screen under the Ui object, registers it as the controller's Combat and gives
 * it the slips it speaks through.
 */
namespace Velmor;

/// <summary>Battles.</summary>
static class CombatScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject battles = Skin.Canvas("Battles", CanvasOrder.Popup, scene.Find("Ui"));
        hub.Combat = CombatScreen.Template.Make(battles);
        (hub.Combat.slip, hub.Combat.retreat.slip) = (Slip.Make(hub.slips, "Battlefields"), Slip.Make(hub.slips, "Retreat"));
        CombatEnemyActionInfo waiting = hub.Combat.combatEnemyActionInfo;
        waiting.slip = Slip.Make(hub.slips, "WaitForOpponent");
        // Needs the slip from the line before, because the dot sits on its sign.
        waiting.presence = PresenceDot.AddTo(waiting.slip.Sign);
        (hub.Combat.slip.Sign.Sprite, hub.Combat.retreat.slip.Sign.Sprite) = (SkinPictures.Get("CombatVictory"), SkinPictures.Get("Seaworthy"));
    }
}
