using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>
/// How a bot carries out the top half of a section. Coins, popularity, power and combat cards need nothing from it: bots
/// take them in full.
/// </summary>
public partial class AiAction
{
    public void ActionTopExecute(AiRecipe recipe, AiPlayer player)
    {
        switch (GetTopGainAction().GetGainType())
        {
            case GainType.Produce:
                GainProduce(player);
                break;
            case GainType.AnyResource:
                GainTrade(recipe, player);
                break;
            case GainType.Move:
                GainMove(recipe, player);
                break;
        }
    }

    public void GainProduce(AiPlayer aiPlayer)
    {
        var player = aiPlayer.player;
        var gain = (GainProduce)aiPlayer.AiTopActions[GainType.Produce].GetTopGainAction();
        // A mill alone cannot work while everybody is at home, and then the action is over already.
        if (!topAction.ActionPayed() || !gain.GainAvaliable())
            return;
        foreach (var hex in player.OwnedFields(false))
        {
            var workers = hex.GetOwnerWorkers().Count;
            // With a mill the rules leave it to whoever plays to keep to the number of hexes.
            if (workers < 1 || hex.HasMillOf(player) || gain.FieldsLeftToProduce <= 0)
                continue;
            if (hex.hexType is HexType.mountain or HexType.forest or HexType.farm or HexType.tundra
                || (hex.hexType == HexType.village && player.matPlayer.workers.Count < aiPlayer.strategicAnalysis.workerCountTarget))
                gain.ExecuteOnce(hex, workers);
        }
        foreach (var hex in player.FieldsWithPlayerBuildings())
        {
            if (hex.HasMillOf(player) && hex.Owner == player)
                gain.ExecuteOnce(hex, hex.GetOwnerWorkers().Count + 1);
        }
        gain.SelectAction();
        gameManager.actionManager.PrepareNextAction();
        gain.Clear();
    }

    public void GainTrade(AiRecipe recipe, AiPlayer aiPlayer)
    {
        if (!topAction.ActionPayed())
            return;
        var gain = (GainAnyResource)aiPlayer.AiTopActions[GainType.AnyResource].GetTopGainAction();
        var delivery = FindDeliveryHex(aiPlayer.player);
        if (IsOnBoard(delivery))
        {
            var resource = aiPlayer.TradeResourceType() is var wanted && wanted != ResourceType.combatCard ? wanted : ResourceType.oil;
            foreach (var bought in recipe.tradeResource ?? [resource, resource])
                gain.AddResourceToField(bought, delivery, 1);
        }
        gameManager.actionManager.PrepareNextAction();
    }

    public void GainMove(AiRecipe recipe, AiPlayer aiPlayer)
    {
        if (!TryPrescribedMove(recipe, aiPlayer))
            MoveByAnalysisPriority(recipe, aiPlayer);
        gameManager.moveManager.Clear();
        aiPlayer.HandleEncounterAndFactory();
    }

    /// <summary>Moves the units that the analysis ranks highest to their targets.</summary>
    public void MoveByAnalysisPriority(AiRecipe recipe, AiPlayer player)
    {
        var gain = (GainMove)player.AiTopActions[GainType.Move].GetTopGainAction();
        gameManager.moveManager.SetMoveAction(gain);
        var ranking = player.strategicAnalysis.movePrioritySorted.Values;
        for (var rank = 0; rank < Math.Min(gain.Amount, ranking.Count); rank++)
            MoveToTarget(ranking[rank], player);
        gameManager.actionManager.PrepareNextAction();
    }

    /// <summary>Whether the unit carries the resources of its hex along, which leaves nothing there for others to guard.</summary>
    public static bool ShouldTakeResources(Unit unit, List<GameHex> targets)
    {
        var hex = unit.position!;
        var mat = unit.Owner.matPlayer.matType;
        switch (unit.Owner.matFaction.faction)
        {
            case Faction.Rovuzu:
                return CombatUnitsOn(hex) < 2;
            case Faction.Vuveve:
                if (mat is PlayerMatType.Industrial or PlayerMatType.Agricultural && hex.GetOwnerUnitCount() > 1
                    && targets.Exists(target => target.Owner != null && target.Owner != unit.Owner && CombatUnitsOn(target) > 0))
                    return false;
                return CombatUnitsOn(hex) < 2;
            default:
                return true;
        }
    }

    /// <summary>The character and the mechs of whoever controls the hex.</summary>
    internal static int CombatUnitsOn(GameHex hex) => hex.GetOwnerUnitCount() - hex.GetOwnerWorkers().Count;

    static bool IsOnBoard(GameHex? hex) => hex is { hexType: not HexType.capital };

    static GameHex? FindDeliveryHex(Player player)
    {
        var first = player.matPlayer.workers[0].position;
        return IsOnBoard(first) ? first : player.matPlayer.workers.Select(worker => worker.position).Where(IsOnBoard).MaxBy(hex => hex!.GetOwnerMechs().Count);
    }

    /// <summary>An opening knows the board only as it should be by then: when its move fails, the bot makes its own.</summary>
    static bool TryPrescribedMove(AiRecipe recipe, AiPlayer aiPlayer)
    {
        if (recipe.moveAction == null)
            return false;
        try
        {
            recipe.moveAction(recipe, aiPlayer);
            return true;
        }
        catch (Exception e)
        {
            aiPlayer.Log($"{recipe.description} failed: {e.Message}\n");
            return false;
        }
    }

    void MoveToTarget(Unit unit, AiPlayer player)
    {
        var analysis = player.strategicAnalysis;
        var targets = analysis.moveTarget[unit];
        gameManager.moveManager.SelectUnit(unit);
        var resources = ShouldTakeResources(unit, targets) ? player.kickstarter.HexResources(unit.position!) : null;
        List<Worker> passengers = unit is Mech carrier && analysis.moveMechPassengers.TryGetValue(carrier, out var listed) ? [.. listed] : [];
        gameManager.moveManager.MoveSelectedUnit(targets[0], resources, passengers);
        if (unit is not Mech mech || targets.Count < 2)
            return;

        // The first stop keeps as many workers as one bottom action needs, and the others ride on.
        var needed = analysis.resourceCostSingleAction.GetValueOrDefault(AiStrategicAnalysis.ResourceProduced(targets[0].hexType));
        if (needed >= passengers.Count)
            return;
        gameManager.moveManager.UnloadAllWorkersFromMech(mech);
        gameManager.moveManager.MoveSelectedUnit(targets[1], resources, targets[0].GetOwnerWorkers().Skip(needed).ToList());
    }
}
