namespace Velmor;

/// <summary>Encounters, factory cards and objectives: the cards that stand in the middle of the screen.</summary>
static class CardsScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject cards = Skin.Canvas("Cards", CanvasOrder.Popup, scene.Find("Ui"));
        cards.Add<CardsBehindResult>();
        hub.encounterCardPresenter = EncounterCardPresenter.Template.Make(cards, active: false);
        hub.factoryCardPresenter = FactoryCardsPresenter.Template.Make(cards, active: false);
        hub.objectiveCardPresenter = ObjectiveCardPresenter.Template.Make(cards, active: false);
    }
}
