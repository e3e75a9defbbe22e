/*
 * Plans the hard bot's moves in three stages: production, combat, and secondary goals such as
 * encounters, the factory, mountains and tunnels. The stages share movePriority and moveTarget,
 * and several steps pass over a unit that already has an entry there, so the order of the calls
 * decides which goal gets the unit. Choices that depend on faction and mat are made by matching
 * the seat. Destinations for the character and for spreading workers come from moveRangeAll, which
 * must be filled beforehand.
 */
namespace Velmor.GameLogic;

/// <summary>Where a hard bot sends its units, the urgent moves first.</summary>
public partial class AiStrategicAnalysisAdv
{
    public void UpdateMoveTargetsProduction(AiPlayer aiPlayer, int priProduce1, int priProduce2, int priBuildSpot)
    {
        SendIdleWorkers(priProduce1, priProduce2, priBuildSpot);
        SendLoadedMechs(aiPlayer, priProduce1, priProduce2);
    }

    /// <summary>Only units that have nothing else to do attack, and only they are counted.</summary>
    public void UpdateMoveTargetsCombat(AiPlayer aiPlayer, int priFight)
    {
        var seat = Seat(aiPlayer);
        foreach (var mech in aiPlayer.player.matFaction.mechs)
        {
            if (!movePriority.ContainsKey(mech))
                AddAttacker(aiPlayer, mech);
        }
        // The word "or" belongs to the pattern, not to the condition, so the check for an existing
        // move covers both factions.
        if (!movePriority.ContainsKey(aiPlayer.player.character)
            && seat is (Faction.Vuveve, PlayerMatType.Industrial) or (Faction.Raruda, PlayerMatType.Industrial or PlayerMatType.Agricultural))
            AddAttacker(aiPlayer, aiPlayer.player.character);
        // Attackers must be gathered before this call. In the last pattern the mat applies to all
        // three factions, so none of them matches it without Industrial.
        PlanAttack(aiPlayer, priFight,
            atAnyPower: seat is (Faction.Vuveve, PlayerMatType.Industrial or PlayerMatType.Engineering),
            weighsFights: seat is (Faction.Vuveve, PlayerMatType.Industrial or PlayerMatType.Engineering or PlayerMatType.Mechanical),
            sendsSecond: seat is (Faction.Dezevez or Faction.Raruda or Faction.Vuveve, PlayerMatType.Industrial));
    }

    public void UpdateMoveTargetsSecondary(AiPlayer aiPlayer, int priProduce2, int priEncounter)
    {
        // The added 1 puts the village walk above priProduce2 but still below the priProduce2 + 2
        // of a mech with several passengers.
        SendWorkerToVillage(aiPlayer, priProduce2 + 1);
        SendCharacterToEncounter(aiPlayer, priEncounter);
        switch (Seat(aiPlayer))
        {
            case (Faction.Rovuzu, var mat):
                // One above priEncounter, so a trip to the factory outranks one to an encounter.
                SendCharacterToFactory(aiPlayer, priEncounter + 1);
                if (mat == PlayerMatType.Industrial)
                    SendSpareMechToFactory(aiPlayer, priEncounter + 1);
                break;
            case (Faction.Vuveve, PlayerMatType.Industrial):
                SendMechToFactory(aiPlayer, priEncounter + 1);
                SendSpareMechToFactory(aiPlayer, priEncounter + 1);
                // Nobody stays at home for the sake of a mountain.
                LeaveCapital(aiPlayer);
                SendCharacterToBestMountainOrTunnel(aiPlayer);
                break;
            // Needs its place above the Vuveve catch-all: this mat looks for the nearest mountain
            // or tunnel, the mats below for the one with the best score.
            case (Faction.Vuveve, PlayerMatType.Agricultural):
                SendCharacterToNearest(aiPlayer, IsMountainOrTunnel);
                break;
            case (Faction.Vuveve, _):
                SendCharacterToBestMountainOrTunnel(aiPlayer);
                break;
            case (Faction.Dezevez, _):
                SendCharacterToLakeOrTunnel(aiPlayer);
                SendRaiders(aiPlayer);
                SendMechToFactory(aiPlayer, priEncounter + 1);
                SpreadFarmers(aiPlayer);
                break;
            case (Faction.Raruda, _):
                SendCharacterToPlaceToken(aiPlayer);
                SpreadWorkers(aiPlayer);
                break;
        }
        LeaveCapital(aiPlayer);
    }

    /// <summary>
    /// SendLoadedMechs in the base class calls this, so widening the condition is enough to give
    /// Dezevez Engineering the two-hex drop. Speed is required here as well.
    /// </summary>
    protected override bool DropsWorkersOnTheWay(AiPlayer aiPlayer) => base.DropsWorkersOnTheWay(aiPlayer)
        || (aiPlayer.player.matFaction.HasUnlocked(AbilityPerk.Speed) && Seat(aiPlayer) is (Faction.Dezevez, PlayerMatType.Engineering));

    /// <summary>
    /// Decides the single destination in SendLoadedMechs and, when null, that the loaded mech gets
    /// no move there. For Dezevez Engineering a hex of higher worth is passed over if its
    /// AccessFrom exceeds that of the current choice.
    /// </summary>
    protected override GameHex? FindBestFieldFor(AiPlayer aiPlayer, Mech mech) => Seat(aiPlayer) is (Faction.Dezevez, PlayerMatType.Engineering)
        ? FindFieldOfScarceResource(aiPlayer, moveRangeAll[mech].Keys)
        : base.FindBestFieldFor(aiPlayer, mech);

    /// <summary>A mech that leaves no workers behind helps to hold the factory, unless two units do already.</summary>
    void SendSpareMechToFactory(AiPlayer aiPlayer, int priority)
    {
        var factory = gameManager.gameBoard.factory;
        // An occupied factory of another player ends the attempt, as do two own combat units
        // there. With one own unit the count is 1 and a second mech may still be sent.
        if (IsOccupied(factory) && (factory.Owner != aiPlayer.player || AiAction.CombatUnitsOn(factory) > 1))
            return;
        // Spare means not yet at the factory and with no own worker on the same hex, so nobody who
        // could ride along is left behind.
        SendLastMechToFactory(aiPlayer, priority,
            mech => mech.position != factory && !aiPlayer.player.matPlayer.workers.Exists(worker => worker.position == mech.position));
    }

    void SendCharacterToBestMountainOrTunnel(AiPlayer aiPlayer)
    {
        var character = aiPlayer.player.character;
        // A character that already has a target, is off the board or stands on a mountain or
        // tunnel stays out of this.
        if (moveTarget.ContainsKey(character) || character.position == null || IsMountainOrTunnel(character.position))
            return;
        // A tunnel scores 2, a mountain 1 and a hex with both 3. Another player's hex scores 0,
        // which SendCharacterToBest never picks.
        SendCharacterToBest(aiPlayer, Casual, hex => IsFreeOrOwn(aiPlayer, hex)
            ? (hex.hasTunnel ? 2 : 0) + (hex.hexType == HexType.mountain ? 1 : 0)
            : 0);
    }

    /// <summary>Raruda's character goes where it can leave a token.</summary>
    void SendCharacterToPlaceToken(AiPlayer aiPlayer)
    {
        const int priority = 4;
        if (movePriority.ContainsKey(aiPlayer.player.character) || aiPlayer.player.matPlayer.matType is not (PlayerMatType.Mechanical
            or PlayerMatType.Agricultural or PlayerMatType.Militant or PlayerMatType.Innovative))
            return;
        // A missing token decides first: its 100 exceeds the 80 that all other bonuses reach
        // together. A factory without a token or tunnel scores 160, a plain hex without a token
        // 110. The 1000 taken off for another player's occupied hex pushes any total below zero
        // and so out of the choice, whereas another player's empty hex stays eligible.
        SendCharacterToBest(aiPlayer, priority, hex
            => (hex.hexType == HexType.capital ? 0 : 10)
            + (hex.Token == null ? 100 : 0)
            + (hex.hasTunnel ? 20 : 0)
            + (hex.hexType == HexType.factory ? 50 : 0)
            - (hex.Owner != aiPlayer.player && IsOccupied(hex) ? 1000 : 0));
    }

    /// <summary>Sends the character to the hex with the highest score above zero, the nearest of equals.</summary>
    void SendCharacterToBest(AiPlayer aiPlayer, int priority, Func<GameHex, int> score)
    {
        var character = aiPlayer.player.character;
        GameHex? target = null;
        var best = 0;
        foreach (var hex in moveRangeAll[character].Keys)
        {
            // The strict comparison keeps the first of equals, so ties depend on the order of the
            // keys in moveRangeAll.
            var value = score(hex);
            if (value > best)
                (target, best) = (hex, value);
        }
        if (target != null)
            Send(character, priority, target, moveRangeAll[character][target]);
    }

    /// <summary>Raruda's workers who are not needed where they are open up new hexes.</summary>
    void SpreadWorkers(AiPlayer aiPlayer)
    {
        foreach (var worker in aiPlayer.player.matPlayer.workers)
        {
            // The position is tested first because the spare check needs a hex. Workers with a
            // move or a place on a mech are passed over, so spreading does not undo an earlier
            // plan.
            if (worker.position == null || movePriority.ContainsKey(worker) || IsPassenger(worker)
                || !(uselessWorkers4Production.Contains(worker) || IsSpareWorkerOfMilitant(aiPlayer, worker.position)))
                continue;
            if (FindNewField(aiPlayer, moveRangeAll[worker].Keys) is { } target)
                Send(worker, Casual, target, 1);
        }
    }

    /// <summary>More workers stand there than resources are needed, or trading brings the resource as well.</summary>
    bool IsSpareWorkerOfMilitant(AiPlayer aiPlayer, GameHex hex)
    {
        const int nearlyEnough = 3;
        if (aiPlayer.player.matPlayer.matType != PlayerMatType.Militant || !IsProduction(hex))
            return false;
        var resource = ResourceProduced(hex.hexType);
        var demand = resourceDemandTotal[resource];
        // The answer concerns the hex, so it is the same for each worker on it. A demand of 2 with
        // three workers there is true at once; a demand of 3 leaves the decision to the trade
        // clause.
        return demand < hex.GetOwnerWorkers().Count
            || (resource == tradeLoopResource && demand - aiPlayer.player.Resources(false)[resource] < nearlyEnough);
    }

    GameHex? FindNewField(AiPlayer aiPlayer, IEnumerable<GameHex> hexes)
    {
        switch (aiPlayer.player.matPlayer.matType)
        {
            case PlayerMatType.Mechanical:
                // Takes the last unowned hex whether it produces or not; null when each one has an
                // owner.
                return hexes.LastOrDefault(hex => hex.Owner == null);
            case PlayerMatType.Militant:
                var fields = hexes.Where(hex => IsProduction(hex) && IsFreeOrOwn(aiPlayer, hex)).ToList();
                // Own hexes qualify here too. The last field with open demand and an AccessFrom of
                // 0 is preferred; failing that the first field is taken, and null is returned only
                // when there are no fields.
                return fields.FindLast(hex => resourceDemandTotal[ResourceProduced(hex.hexType)] >= 1 && AccessFrom(hex) == 0) ?? fields.FirstOrDefault();
        }

        var anywhere = aiPlayer.player.matPlayer.matType == PlayerMatType.Patriotic;
        GameHex? target = null;
        foreach (var hex in hexes)
        {
            if (hex.Owner != null || !(anywhere || IsProduction(hex)))
                continue;
            // The first candidate is accepted without a test, so there is a result even when no
            // resource is short. If it has priority 2, a later hex of priority 5 replaces it at
            // demand 3 and access 1, but not at demand 1 and access 1. Patriotic skips the
            // shortage test, since its candidates need not produce anything.
            if (target == null || (ResourcePriority(aiPlayer, hex) > ResourcePriority(aiPlayer, target) && (anywhere || IsShort(hex))))
                target = hex;
        }
        return target;

        bool IsShort(GameHex hex) => resourceDemandTotal[ResourceProduced(hex.hexType)] > AccessFrom(hex);
    }
}
