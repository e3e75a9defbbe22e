namespace Velmor;

/// <summary>Battles.</summary>
static class CombatScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject battles = Skin.Canvas("Battles", CanvasOrder.Popup, scene.Find("Ui"));
        hub.Combat = CombatScreen.Template.Make(battles);
        (hub.Combat.slip, hub.Combat.retreat.slip) = (Skin.Slip(hub.slips, "Battlefields"), Skin.Slip(hub.slips, "Retreat"));
        hub.Combat.combatEnemyActionInfo.slip = Skin.Slip(hub.slips, "WaitForOpponent");
        (hub.Combat.slip.Sign.Sprite, hub.Combat.retreat.slip.Sign.Sprite) = (SkinPictures.Get("CombatVictory"), SkinPictures.Get("Seaworthy"));
    }
}
