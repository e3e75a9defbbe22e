namespace Velmor;

/// <summary>Paying, and what the four bottom actions ask.</summary>
public static partial class Gallery
{
    static partial void AddBottomActions()
    {
        AddInMatch("PayWood", hub => Pay(hub, new(GameController.GameManager, ResourceType.wood, 3, 0, false, false) { LogInfoType = LogInfoType.Build }));
        AddInMatch("PayAny", hub => Pay(hub, new(GameController.GameManager, false, 2, 0, false, true)));
        AddInMatch("PayDifferent", hub => Pay(hub, new(GameController.GameManager, true, 2, 0, false, true)));
        AddInMatch("PayCards", hub =>
        {
            Person.combatCards.AddRange([new(2), new(2), new(5)]);
            Pay(new PayCombatCard(GameController.GameManager, 2, 0, false, false));
        });
        AddInMatch("PeekCards", hub => Ask(hub, new GainPeekCombatCards(GameController.GameManager, 1, 0, false)));
        AddInMatch("Build", hub => Ask(hub, new GainBuilding(GameController.GameManager, 1, 0, false)));
        AddInMatch("Deploy", hub => Ask(hub, new GainMech(GameController.GameManager, 1, 0, false)));
        AddInMatch("Enlist", hub => Ask(hub, new GainRecruit(GameController.GameManager, 1, 0, false)));
    }

    static void Pay(GameController hub, PayResource cost)
    {
        foreach (Worker worker in Person.matPlayer.workers)
            foreach (ResourceType kind in (ResourceType[])[ResourceType.wood, ResourceType.food, ResourceType.oil]) worker.position!.resources[kind] = 2;
        hub.gameBoardPresenter.UpdateStaticObjects();
        Pay(cost);
    }

    static void Pay(PayAction cost)
    {
        GameController.GameManager.ChooseSection(0);
        cost.SetPlayer(Person);
        HumanInputHandler.Instance.EnableInputForPayAction(cost);
    }
}
