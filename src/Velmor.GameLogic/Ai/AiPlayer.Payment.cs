using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>What the bot pays with.</summary>
public partial class AiPlayer
{
    /// <summary>Chooses the resources and pays, unless the person before the bot has done so; false when there are not enough.</summary>
    public bool Pay4Action(PayResource? payResource)
    {
        if (payResource is not { Payed: false })
            return true;
        // Some mats would rather keep the resource than the card.
        var prefersCard = MatType is PlayerMatType.Industrial or PlayerMatType.Patriotic or PlayerMatType.Agricultural;
        if (!(HasCardToPay && prefersCard && PayWithCard(payResource, payResource.Amount - 1)))
        {
            var bundles = FindResources(payResource.ResourceToPay, payResource.Amount, out var fulfilled);
            if (fulfilled)
                payResource.SetResources(bundles, null);
            else if (HasCardToPay)
                PayWithCard(payResource, payResource.Amount - 1);
        }
        if (!payResource.CanExecute())
            return false;
        gameManager.actionManager.SetPayAction(payResource);
        gameManager.actionManager.PrepareNextAction();
        return true;
    }

    /// <summary>Takes the resources from the bot's hexes, as far as there are any.</summary>
    public List<ResourceBundle> FindResources(ResourceType resType, int resAmount, out bool fulfilled)
    {
        var stocks = player.OwnedFields(false).Where(hex => hex.hexType != HexType.capital && hex.resources[resType] > 0);
        // What is guarded least is spent first.
        if ((Faction, MatType) is (Faction.Vuveve, PlayerMatType.Industrial))
            stocks = stocks.OrderBy(hex => AiAction.CombatUnitsOn(hex) * 10 + hex.GetOwnerWorkers().Count);
        var bundles = new List<ResourceBundle>();
        foreach (var hex in stocks)
        {
            if (resAmount <= 0)
                break;
            var taken = Math.Min(resAmount, hex.resources[resType]);
            bundles.Add(new ResourceBundle(hex, resType, taken));
            resAmount -= taken;
        }
        fulfilled = resAmount <= 0;
        return bundles;
    }

    bool HasCardToPay => player.matFaction.factionPerk == AbilityPerk.Coercion && player.combatCards.Count > 0;

    /// <summary>The lowest combat card stands in for one resource.</summary>
    bool PayWithCard(PayResource payResource, int otherResources)
    {
        var bundles = FindResources(payResource.ResourceToPay, otherResources, out var fulfilled);
        if (!fulfilled)
            return false;
        bundles.Add(new ResourceBundle(player.character.position!, ResourceType.combatCard, 1));
        player.combatCards.Sort();
        return payResource.SetResources(bundles, player.combatCards[0]);
    }
}
