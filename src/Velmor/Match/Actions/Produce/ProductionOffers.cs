namespace Velmor.UI;

/// <summary>The hexes on which a production can still happen, and how many units work on each.</summary>
static class ProductionOffers
{
    public static OrderedDictionary<GameHex, int> Of(GainProduce step)
    {
        Player player = step.GetPlayer();
        GameHex? mill = OpenMill(step);
        var offers = new OrderedDictionary<GameHex, int>();
        foreach (GameHex hex in player.matPlayer.workers.Select(worker => worker.position).Append(mill).OfType<GameHex>().Distinct())
        {
            if (step.ResourceFields.ContainsKey(hex) || step.FieldsLeftToProduce <= 0 && hex != mill) continue;
            int units = hex.GetOwnerWorkers().Count + (hex == mill ? 1 : 0);
            if (hex.hexType == HexType.village) units = Math.Min(units, player.matPlayer.IdleWorkersCount());
            if (units > 0 && step.CheckLogic(hex, units)) offers[hex] = units;
        }
        return offers;
    }

    /// <summary>Where the player's mill can still work. It does not in the production of a factory card.</summary>
    public static GameHex? OpenMill(GainProduce step)
    {
        Player player = step.GetPlayer();
        if (!step.MillProduce || player.currentMatSection == MatPlayer.FactorySection) return null;
        if (player.matPlayer.GetBuilding(BuildingType.Mill)?.position is not { } hex) return null;
        return hex.Owner == player && !step.ResourceFields.ContainsKey(hex) ? hex : null;
    }
}
