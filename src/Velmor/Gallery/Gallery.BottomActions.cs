/*
 * Shows the payment for bottom actions and the choices that follow it. StartPaid takes the full
 * way over the player's mat: it lays out goods, selects the section, starts the action and pays by
 * selecting hexes. The two Pay methods skip the mat and enable input for a single cost directly.
 * Entries prepare cards, buildings and recruits before they call these helpers, and may then
 * answer the next question themselves through a presenter of HumanInputHandler.
 */
namespace Velmor;

/// <summary>Paying, and what the four bottom actions ask.</summary>
public static partial class Gallery
{
    static void AddBottomActions()
    {
        // Two units stay unpaid, so the payment is still waiting for the person.
        AddInMatch("PayWood", hub => StartPaid(hub, DownActionType.Build, ResourceType.wood, unpaid: 2));
        AddInMatch("PayWithCard", hub =>
        {
            Person.combatCards.AddRange([new(2), new(2), new(4)]);
            StartPaid(hub, DownActionType.Deploy, ResourceType.metal, unpaid: 3);
            var payment = (PayResourcePresenter)HumanInputHandler.Instance.payDownActionPresenter;
            // StartPaid has left three units open, and this selects the worker's hex once more by
            // hand, with the combat cards already in the player's hand.
            payment.OnHexSelected(hub.GetGameHexPresenter(Person.matPlayer.workers[0].position!));
        });
        AddInMatch("PayAny", hub => Pay(hub, new(GameController.GameManager, false, 2, 0, false, true)));
        AddInMatch("PayDifferent", hub => Pay(hub, new(GameController.GameManager, true, 2, 0, false, true)));
        AddInMatch("PayCards", hub =>
        {
            Person.combatCards.AddRange([new(2), new(2), new(5)]);
            Pay(new PayCombatCard(GameController.GameManager, 2, 0, false, false));
        });
        AddInMatch("PeekCards", hub => Ask(hub, new GainPeekCombatCards(GameController.GameManager, 1, 0, false)));
        AddInMatch("PeekedCards", hub =>
        {
            Player other = GameController.GameManager.players.First(player => player != Person);
            // The other player needs cards before being selected, as these are what the peek
            // reveals.
            other.combatCards.AddRange([new(2), new(3), new(3), new(5)]);
            Ask(hub, new GainPeekCombatCards(GameController.GameManager, 1, 0, false));
            ((PeekCombatCardPresenter)HumanInputHandler.Instance.peekCombatCardPresenter).OnPlayerSelected(other);
        });
        AddInMatch("CoveredHand", hub =>
        {
            // With every player human and the match on hot seat, people share one screen. Both are
            // set before the payment begins, so that the hand can be covered.
            foreach (Player player in GameController.GameManager.players) player.IsHuman = true;
            GameController.GameManager.IsHotSeat = true;
            Person.combatCards.AddRange([new(2), new(2), new(5)]);
            Pay(new PayCombatCard(GameController.GameManager, 2, 0, false, false));
        });
        AddInMatch("Build", hub =>
        {
            // The structure of section 1 gets its hex and owner before it joins the buildings, so
            // the build action starts with one building already standing.
            Building mill = Person.matPlayer.GetPlayerMatSection(1)!.ActionTop!.Structure!;
            (mill.position, mill.player) = (Person.character.position, Person);
            Person.matPlayer.buildings.Add(mill);
            StartPaid(hub, DownActionType.Build, ResourceType.wood);
        });
        AddInMatch("BuildHex", hub =>
        {
            StartPaid(hub, DownActionType.Build, ResourceType.wood);
            ((BuildPresenter)HumanInputHandler.Instance.buildPresenter).OnMineClick();
        });
        AddInMatch("Deploy", hub =>
        {
            StartPaid(hub, DownActionType.Deploy, ResourceType.metal);
            ((DeployPresenter)HumanInputHandler.Instance.deployPresenter).OnMechSelected(2);
        });
        AddInMatch("Enlist", hub =>
        {
            // The recruits are enlisted before the action starts, the player's own in section 1
            // and those of the neighbours in section 2, so the panel opens with places already
            // taken.
            Person.matPlayer.GetPlayerMatSection(1)!.ActionDown!.EnlistRecruit();
            foreach (Player neighbour in GameController.GameManager.GetPlayerNeighbours(Person))
                neighbour.matPlayer.GetPlayerMatSection(2)!.ActionDown!.EnlistRecruit();
            StartPaid(hub, DownActionType.Enlist, ResourceType.food);
        });
        AddInMatch("EnlistBonus", hub =>
        {
            StartPaid(hub, DownActionType.Enlist, ResourceType.food);
            ((EnlistPresenter)HumanInputHandler.Instance.enlistPresenter).OnRecruitSelected(0);
        });
    }

    /// <summary>Begins a bottom action on the mat and pays for it.</summary>
    static void StartPaid(GameController hub, DownActionType type, ResourceType kind, int unpaid = 0)
    {
        // Searches by the bottom action, whose section can differ from one mat to another. A type
        // missing from the mat throws.
        int section = Enumerable.Range(0, MatPlayer.FactorySection).First(id => Person.matPlayer.GetPlayerMatSection(id)!.ActionDown!.Type == type);
        GameHex hex = Person.matPlayer.workers[0].position!;
        // The cost is read from the mat, so the piles on the hex are just large enough to pay it.
        // With unpaid above 0 a worker must also stand on some other hex, or First throws.
        int cost = Person.matPlayer.GetPlayerMatSection(section)!.ActionDown!.GetPayAction(0).Amount;
        foreach (ResourceType lying in (ResourceType[])[kind, ResourceType.oil]) hex.resources[lying] = cost;
        // Without a choice one click would pay everything.
        if (unpaid > 0) Person.matPlayer.workers.Select(worker => worker.position!).First(other => other != hex).resources[kind] = 1;
        hub.gameBoardPresenter.UpdateStaticObjects();
        // Goods must lie on the board before this, and selecting the section must come before the
        // start of its action.
        hub.matPlayer.MatPlayerSectionSelected(section);
        hub.matPlayer.StartBottomAction();
        var payment = (PayResourcePresenter)HumanInputHandler.Instance.payDownActionPresenter;
        // Each round pays one unit by selecting the hex. A cost of 3 with unpaid at 2 gives one
        // round, and with unpaid at 0 three. HaveAction ends the loop early once nothing is left
        // to pay.
        for (int i = unpaid; i < cost && payment.HaveAction(); i++) payment.OnHexSelected(hub.GetGameHexPresenter(hex));
    }

    static void Pay(GameController hub, PayResource cost)
    {
        // Sets each pile to 2 instead of adding to it, so workers that share a hex do not increase
        // the goods there. Every worker's hex then has three kinds to choose from.
        foreach (Worker worker in Person.matPlayer.workers)
            foreach (ResourceType kind in (ResourceType[])[ResourceType.wood, ResourceType.food, ResourceType.oil]) worker.position!.resources[kind] = 2;
        hub.gameBoardPresenter.UpdateStaticObjects();
        Pay(cost);
    }

    static void Pay(PayAction cost)
    {
        GameController.GameManager.ChooseSection(0);
        // The cost is constructed without a player and must get one before input is enabled.
        cost.SetPlayer(Person);
        HumanInputHandler.Instance.EnableInputForPayAction(cost);
    }
}
