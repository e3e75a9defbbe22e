namespace Velmor;

/// <summary>Battles, encounters, factory cards and objectives.</summary>
static class CombatScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject cards = Skin.Canvas("Cards", CanvasOrder.Popup, scene.Find("Ui"));
        hub.combatPresenter = Hidden<CombatPresenter>(cards, "Combat");
        hub.combatPresenterMobile = Hidden<CombatPresenterMobile>(cards, "CombatMobile");
        hub.Combat = PlatformManager.IsMobile ? hub.combatPresenterMobile : hub.combatPresenter;
        hub.Combat.battlefieldLayer = Hidden<BattlefieldsLayer>(cards, "Battlefields");
        hub.encounterCardPresenter = Hidden<EncounterCardPresenter>(cards, "Encounter");
        hub.factoryCardPresenter = Hidden<FactoryCardsPresenter>(cards, "FactoryCards");
        hub.objectiveCardPresenter = Hidden<ObjectiveCardPresenter>(cards, "Objective");
    }

    static T Hidden<T>(SceneObject parent, string name) where T : Component, new()
    {
        SceneObject panel = Skin.Group(parent, name);
        panel.SetActive(false);
        return panel.Add<T>();
    }
}
