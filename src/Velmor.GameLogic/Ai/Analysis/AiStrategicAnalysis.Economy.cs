/*
 * Works out which resources the bot's workers produce, which ones it lacks for its remaining
 * bottom actions, and which one it should get next. UpdateEconomy runs the steps in a fixed order,
 * since they pass their results on through shared fields: access and the trade loop feed the
 * ranking, and the demand then strikes out what is covered. The ranking in turn feeds
 * WorthOfWorkerOn, which rates hexes for workers when moves are planned. Throughout, a combat card
 * in place of a resource means none.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>What the bot produces, pays and still needs.</summary>
public partial class AiStrategicAnalysis
{
    /// <summary>
    /// What one trade brings in, set against the price of a bottom action in UpdateTradeLoop.
    /// </summary>
    const int GoodsPerTrade = 2;

    /// <summary>A resource wanted this much is taken although others are not produced at all.</summary>
    const int UrgentPriority = 10;

    /// <summary>What workers produce on the terrain; a combat card stands for none.</summary>
    public static ResourceType ResourceProduced(HexType hexType) => GainProduce.ResourceOf(hexType) ?? ResourceType.combatCard;

    /// <summary>
    /// Counts workers, not goods: two on hexes of one resource and a third on a hex that produces
    /// nothing give that resource 2 and add nothing elsewhere.
    /// </summary>
    public void UpdateResourceAccess(AiPlayer aiPlayer)
    {
        // Sets the entries to zero instead of removing them, because the ++ below and the ranking
        // read them by key and need the key to be there.
        for (var i = 0; i < resourceAccess.Count; i++)
            resourceAccess.SetAt(i, 0);
        foreach (var worker in aiPlayer.player.matPlayer.workers)
        {
            if (worker.position != null && IsProduction(worker.position))
                resourceAccess[ResourceProduced(worker.position.hexType)]++;
        }
    }

    /// <summary>
    /// Tells whether a single trade is enough to pay for the bottom action beneath it, so that the
    /// bot can do both in one turn.
    /// </summary>
    public void UpdateTradeLoop(AiPlayer aiPlayer)
    {
        var bottom = aiPlayer.AiTopActions[GainType.AnyResource].downAction;
        var amount = bottom.GetPayAction(0).Amount;
        // A bottom action that costs no resource leaves the earlier tradeLoopResource in place.
        if (PaidWith(bottom) is var resource and not ResourceType.combatCard)
            tradeLoopResource = resource;
        var savesUp = Seat(aiPlayer) is (Faction.Dovida, PlayerMatType.Militant)
            or (Faction.Raruda, PlayerMatType.Industrial or PlayerMatType.Militant or PlayerMatType.Innovative);
        // Seats that save up count their stock too. With a price of 3 and 1 in stock they reach 1
        // + 2 = 3 and have a loop, while others stop at 2 and have none.
        var affordable = savesUp ? aiPlayer.player.Resources(false).GetValueOrDefault(tradeLoopResource) + GoodsPerTrade : GoodsPerTrade;
        tradeLoopPresent = affordable >= amount && bottom.GetGainAction(0).GainAvaliable();
    }

    /// <summary>
    /// Demand is what all the missing improvements cost together, less the stock: 3 missing
    /// upgrades at 2 oil with 1 oil held give 3 * 2 - 1 = 5. A surplus makes it negative, which
    /// ChooseResources treats like zero.
    /// </summary>
    public void UpdateResourceDemand(AiPlayer aiPlayer)
    {
        var player = aiPlayer.player;
        var held = player.Resources(false);
        SetDemand(ResourceType.oil, aiPlayer.gainUpgradeActionPosition, MatPlayer.AllUpgrades - player.matPlayer.UpgradesDone);
        SetDemand(ResourceType.metal, aiPlayer.gainMechActionPosition, MatFaction.AllMechs - player.matFaction.mechs.Count);
        SetDemand(ResourceType.wood, aiPlayer.gainBuildingActionPosition, MatPlayer.AllBuildings - player.matPlayer.buildings.Count);
        SetDemand(ResourceType.food, aiPlayer.gainRecruitActionPosition, MatPlayer.AllRecruits - player.matPlayer.RecruitsEnlisted);

        void SetDemand(ResourceType resource, List<int> positions, int missing)
        {
            var cost = BottomOf(aiPlayer, positions).GetPayAction(0).Amount;
            // Kept apart from the total because the move planning compares this price with the
            // number of workers on a field.
            resourceCostSingleAction[resource] = cost;
            resourceDemandTotal[resource] = missing * cost - held[resource];
        }
    }

    /// <summary>
    /// Ranking comes first, since it overwrites the four priorities; run afterwards, it would bring
    /// back the resources that ChooseResources has set to zero.
    /// </summary>
    public virtual void UpdateResourceDemandPriority(AiPlayer aiPlayer, OrderedDictionary<ResourceType, int> resourceDemand)
    {
        RankResources(aiPlayer);
        ChooseResources(resourceDemand);
    }

    /// <summary>
    /// The loop is present when at least as many workers stand on the needed resource as the bottom
    /// action beneath Produce costs, and that action still has something to gain. It relies on the
    /// counts from UpdateResourceAccess.
    /// </summary>
    public void UpdateProduceLoop(AiPlayer aiPlayer)
    {
        var bottom = aiPlayer.AiTopActions[GainType.Produce].downAction;
        produceLoopPresent = resourceAccess.GetValueOrDefault(PaidWith(bottom)) >= bottom.GetPayAction(0).Amount
            && bottom.GetGainAction(0).GainAvaliable();
    }

    /// <summary>
    /// The result is the limit that WantsWorkers checks: at 5 workers a bot with the usual target
    /// stops wanting more, while an Industrial Vuveve bot with nothing left to trade for goes on to
    /// 8.
    /// </summary>
    public virtual void UpdateWorkerCountTarget(AiPlayer aiPlayer)
    {
        const int usual = 5;
        const int everybody = 8;
        var wantsNothing = aiPlayer.TradeResourceType() == ResourceType.combatCard;
        workerCountTarget = Seat(aiPlayer) is (Faction.Vuveve, PlayerMatType.Industrial) && wantsNothing ? everybody : usual;
    }

    /// <summary>What a worker on the hex is worth.</summary>
    public virtual float ResourcePriority(AiPlayer aiPlayer, GameHex hex) => WorthOfWorkerOn(aiPlayer, hex, true, 0);

    /// <summary>The character could go on from the hex to a tunnel with one step.</summary>
    public bool HasNeighbourTunel(AiPlayer aiPlayer, GameHex hex)
    {
        foreach (var reached in gameManager.gameBoard.MoveRange(aiPlayer.player.character, hex, 1, out _).Keys)
        {
            // The start hex is left out, so a tunnel on the hex itself doesn't count here;
            // WorthOfWorkerOn rates that separately.
            if (reached != hex && reached.hasTunnel)
                return true;
        }
        return false;
    }

    protected static bool IsProduction(GameHex hex) => ResourceProduced(hex.hexType) != ResourceType.combatCard;

    protected int AccessFrom(GameHex hex) => resourceAccess.GetValueOrDefault(ResourceProduced(hex.hexType));

    /// <summary>What lies near the character, everything about resources, and which bottom actions the bot can afford.</summary>
    protected void UpdateEconomy(AiPlayer aiPlayer)
    {
        UpdateEncounterAndFactory(aiPlayer);
        // Has to run before the ranking and the produce loop, which both read the worker counts.
        UpdateResourceAccess(aiPlayer);
        // Has to run before the ranking, which lowers the traded resource for one of the seats.
        UpdateTradeLoop(aiPlayer);
        UpdateResourceDemand(aiPlayer);
        UpdateResourceDemandPriority(aiPlayer, resourceDemandTotal);
        UpdateProduceLoop(aiPlayer);

        // These flags ask for two things: the star of that kind is still to be won, and the bottom
        // action can be paid now.
        canUpgrade = CanWorkForStar(aiPlayer, StarType.Upgrades, aiPlayer.gainUpgradeActionPosition);
        canDeploy = CanWorkForStar(aiPlayer, StarType.Mechs, aiPlayer.gainMechActionPosition);
        canEnlist = CanWorkForStar(aiPlayer, StarType.Recruits, aiPlayer.gainRecruitActionPosition);
        var affordsStructure = CanWorkForStar(aiPlayer, StarType.Structures, aiPlayer.gainBuildingActionPosition);
        canBuild = affordsStructure && AiAction.FindAnyBuildingSite(aiPlayer.player) != null;
        // Set when the bot could pay for a building but has no site and may still play Move. It
        // then raises the worth of hexes without a building and the priority of idle workers.
        gottaMoveToBuild = Seat(aiPlayer) is (Faction.Vuveve, PlayerMatType.Industrial)
            && affordsStructure && !canBuild && aiPlayer.CanPlayTopAction(GainType.Move);
    }

    /// <summary>How much the bot wants each resource, before it looks at what it has.</summary>
    protected void RankResources(AiPlayer aiPlayer)
    {
        var mechs = aiPlayer.player.matFaction.mechs.Count;
        // The default for seats without a case of their own, and the base for cases that change a
        // single resource. Cases are tried in order, so those naming a mat must stay above the
        // wildcard of the same faction.
        Rank(food: 4, metal: 3, oil: 5, wood: 2);
        switch (Seat(aiPlayer))
        {
            case (Faction.Vuveve, PlayerMatType.Agricultural):
                Rank(food: 5, metal: 4, oil: 3, wood: 2);
                break;
            case (Faction.Vuveve, PlayerMatType.Industrial):
                Rank(food: 2, metal: 5, oil: 3, wood: 4);
                break;
            case (Faction.Vuveve, _) when mechs <= 1:
                resourceDemandPriority[ResourceType.metal] = UrgentPriority;
                break;
            case (Faction.Rovuzu, PlayerMatType.Industrial):
                if (aiPlayer.player.matPlayer.UpgradesDone >= 3)
                    resourceDemandPriority[ResourceType.food] = UrgentPriority;
                break;
            case (Faction.Rovuzu, PlayerMatType.Engineering):
                // One trade already covers this resource, so it drops below the others, yet stays
                // above zero and can still be chosen when they are no longer needed.
                if (tradeLoopPresent)
                    resourceDemandPriority[tradeLoopResource] = 1;
                break;
            case (Faction.Rovuzu, PlayerMatType.Patriotic or PlayerMatType.Agricultural):
                // With a worker on food the order is metal 10, food 9, wood 8, oil 5; without one
                // metal falls to 3 and comes last.
                Rank(food: 9, metal: resourceAccess[ResourceType.food] >= 1 ? UrgentPriority : 3, oil: 5, wood: 8);
                break;
            case (Faction.Rovuzu, _) when mechs <= 1:
                resourceDemandPriority[ResourceType.metal] = 8;
                break;
            case (Faction.Dezevez, _):
                if (aiPlayer.player.matPlayer.buildings.Count == 0)
                    resourceDemandPriority[ResourceType.wood] = UrgentPriority;
                // One above urgent, so a first mech goes ahead of a first building when both are
                // missing.
                if (mechs == 0)
                    resourceDemandPriority[ResourceType.metal] = UrgentPriority + 1;
                break;
        }
    }

    protected void Rank(int food, int metal, int oil, int wood)
    {
        resourceDemandPriority[ResourceType.food] = food;
        resourceDemandPriority[ResourceType.metal] = metal;
        resourceDemandPriority[ResourceType.oil] = oil;
        resourceDemandPriority[ResourceType.wood] = wood;
    }

    /// <summary>
    /// Drops what is no longer needed and picks the resource wanted most, and the one wanted most of those that no worker
    /// produces. An urgent resource takes that second place although it is produced, which can leave the place empty.
    /// </summary>
    protected void ChooseResources(OrderedDictionary<ResourceType, int> resourceDemand)
    {
        var priority = resourceDemandPriority;
        foreach (var (resource, demand) in resourceDemand)
        {
            if (demand < 1)
                priority[resource] = 0;
        }
        // Oil is a mere starting value for both searches; the checks at the end turn it into none
        // if it turns out unneeded or, for the second, produced.
        var highest = ResourceType.oil;
        var notProduced = ResourceType.oil;
        foreach (var resource in resourceDemand.Keys)
        {
            if (priority[resource] > priority[highest])
                highest = resource;
            // A pick that is itself produced gives way to any eligible resource, even a less
            // wanted one: oil at 5 with a worker on it is replaced by unproduced wood at 2.
            var better = priority[resource] > priority[notProduced] || resourceAccess[notProduced] >= 1;
            // Urgent metal at 10 may replace oil at 5 although metal is produced, but once an
            // urgent resource holds the place, another produced one can't take it.
            var eligible = resourceAccess[resource] == 0 || (priority[resource] >= UrgentPriority && priority[notProduced] < UrgentPriority);
            if (better && eligible)
                notProduced = resource;
        }
        resourceHighestPriority = priority[highest] == 0 ? ResourceType.combatCard : highest;
        resourceHighestPriorityNoProduce = priority[notProduced] == 0 || resourceAccess[notProduced] > 0 ? ResourceType.combatCard : notProduced;
    }

    /// <param name="aiPlayer">The bot.</param>
    /// <param name="hex">Where the worker would stand.</param>
    /// <param name="tunnelsAlwaysCount">A tunnel next door counts also where the resource is not wanted.</param>
    /// <param name="worthOfFreeHex">What it adds that nobody controls the hex.</param>
    protected float WorthOfWorkerOn(AiPlayer aiPlayer, GameHex hex, bool tunnelsAlwaysCount, float worthOfFreeHex)
    {
        // The tunnel bonuses add up to 0.9, less than one step between the whole-number
        // priorities, so they settle ties: 4 becomes at most 4.9 and stays behind 5. The building
        // site outweighs any priority.
        const float worker = 10;
        const float nearTunnel = 0.4f;
        const float tunnel = 0.5f;
        const float buildingSite = 100;
        if (!IsProduction(hex))
            return hex.hexType == HexType.village && WantsWorkers(aiPlayer) ? worker : 0;

        var seat = Seat(aiPlayer);
        var expands = seat is (Faction.Vuveve, PlayerMatType.Industrial);
        float worth = resourceDemandPriority[ResourceProduced(hex.hexType)];
        if (expands && (tunnelsAlwaysCount || worth != 0) && HasNeighbourTunel(aiPlayer, hex))
            worth += nearTunnel;
        // The or belongs to the pattern, so the tunnel is required for both factions.
        if (hex.hasTunnel && seat is (Faction.Vuveve, PlayerMatType.Industrial or PlayerMatType.Patriotic or PlayerMatType.Agricultural)
            or (Faction.Rovuzu, PlayerMatType.Patriotic))
            worth += tunnel;
        if (expands && hex.Owner == null)
            worth += worthOfFreeHex;
        if (gottaMoveToBuild && hex.Building == null)
            worth += buildingSite;
        return worth;
    }

    protected bool WantsWorkers(AiPlayer aiPlayer) => aiPlayer.player.matPlayer.workers.Count < workerCountTarget;

    /// <summary>
    /// Looks at the first position alone, so the list must hold at least one.
    /// </summary>
    static DownAction BottomOf(AiPlayer aiPlayer, List<int> positions) => aiPlayer.AiActions[positions[0]].downAction;

    static bool CanWorkForStar(AiPlayer aiPlayer, StarType star, List<int> positions)
        => aiPlayer.player.GetNumberOfStars(star) == 0 && BottomOf(aiPlayer, positions).CanPlayerPayActions();

    /// <summary>What the bottom action costs; a combat card stands for none.</summary>
    internal static ResourceType PaidWith(DownAction action) => action.Type switch
    {
        DownActionType.Upgrade => ResourceType.oil,
        DownActionType.Deploy => ResourceType.metal,
        DownActionType.Build => ResourceType.wood,
        DownActionType.Enlist => ResourceType.food,
        _ => ResourceType.combatCard,
    };
}
