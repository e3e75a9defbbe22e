/*
 * Plans which unit goes where, how far and how urgently. UpdateMoveTargets clears the last plan,
 * lets one step after another claim units through Send, and sorts the result. Most steps pass over
 * units that already have an entry, so the order of the calls decides who gets a unit, while the
 * priority decides which move comes first. The plan relies on the ranges from UpdateMoveRangeAll
 * and on the distances from UpdateEncounterAndFactory, which must be up to date before it starts.
 */
namespace Velmor.GameLogic;

/// <summary>Which units should move where.</summary>
public partial class AiStrategicAnalysis
{
    /// <summary>
    /// How many steps ahead encounters and the factory are noticed; this can be farther than the
    /// character moves in one turn.
    /// </summary>
    const int ViewOfCharacter = 3;
    /// <summary>The priority of moves that are better than none.</summary>
    protected const int Casual = 1;

    public void UpdateEncounterAndFactory(AiPlayer aiPlayer)
    {
        gameManager.gameBoard.MoveRange(aiPlayer.player.character, ViewOfCharacter, out characterDistance);
        // Without this reset the ??= below would hold on to the encounter found in an earlier run.
        encounterNearestHex = null;
        // Stays at the maximum when the factory is out of view or held by another player, so the
        // comparison with the character's moves in SendCharacterToFactory fails.
        factoryDistance = int.MaxValue;
        foreach (var (hex, distance) in characterDistance)
        {
            if (!IsFreeOrOwn(aiPlayer, hex))
                continue;
            // The hexes come in the order of their distance.
            if (hex is { hasEncounter: true, encounterUsed: false })
                encounterNearestHex ??= hex;
            if (hex.hexType == HexType.factory)
                factoryDistance = distance;
        }
    }

    /// <summary>
    /// Clearing comes first because Add throws on a unit that is already listed. Workers get a
    /// range of one step, the character and mechs their full move count.
    /// </summary>
    public void UpdateMoveRangeAll(AiPlayer aiPlayer)
    {
        moveRangeAll.Clear();
        AddRange(aiPlayer.player.character, aiPlayer.player.character.MaxMoveCount);
        foreach (var mech in aiPlayer.player.matFaction.mechs)
            AddRange(mech, mech.MaxMoveCount);
        foreach (var worker in aiPlayer.player.matPlayer.workers)
            AddRange(worker, 1);

        void AddRange(Unit unit, int moves)
        {
            // A unit that is not on the board gets no entry.
            if (unit.position == null)
                return;
            gameManager.gameBoard.MoveRange(unit, moves, out var range);
            moveRangeAll.Add(unit, range);
        }
    }

    public virtual void UpdateMoveTargets(AiPlayer aiPlayer, int priProduce1, int priProduce2, int priEncounter, int priFight, int priBuildSpot)
    {
        var seat = Seat(aiPlayer);
        var isIndustrialVuveve = seat is (Faction.Vuveve, PlayerMatType.Industrial);
        // Entries left from an earlier plan would make their units look taken to the steps below.
        ClearMoves();
        SendIdleWorkers(priProduce1, priProduce2, priBuildSpot);
        // Fills moveRange and the list of attackable hexes, which PlanAttack and the search for a
        // factory mech read later.
        foreach (var mech in aiPlayer.player.matFaction.mechs)
            AddAttacker(aiPlayer, mech);
        if (isIndustrialVuveve)
            AddAttacker(aiPlayer, aiPlayer.player.character);
        SendLoadedMechs(aiPlayer, priProduce1, priProduce2);
        PlanAttack(aiPlayer, priFight, atAnyPower: isIndustrialVuveve, weighsFights: isIndustrialVuveve,
            sendsSecond: seat is (Faction.Dezevez or Faction.Vuveve, PlayerMatType.Industrial));
        SendWorkerToVillage(aiPlayer, priProduce2 + 1);
        // Comes before the factory although that has the higher priority, so a character that can
        // reach an encounter is claimed for it and is not sent to the factory.
        SendCharacterToEncounter(aiPlayer, priEncounter);
        if (seat.Faction == Faction.Rovuzu)
            SendCharacterToFactory(aiPlayer, priEncounter + 1);
        if (isIndustrialVuveve)
            SendMechToFactory(aiPlayer, priEncounter + 1);
        if (seat.Faction == Faction.Vuveve)
            SendCharacterToNearest(aiPlayer, IsMountainOrTunnel);
        if (seat.Faction == Faction.Dezevez)
        {
            SendCharacterToLakeOrTunnel(aiPlayer);
            SendRaiders(aiPlayer);
            SpreadFarmers(aiPlayer);
        }
        // Comes after the other steps since it picks up whoever they left at home.
        LeaveCapital(aiPlayer);
        // Has to be last, because it copies the priorities; a unit sent later would be missing
        // from the sorted list.
        SortMoves();
    }

    protected static bool IsMountainOrTunnel(GameHex hex) => hex.hexType == HexType.mountain || hex.hasTunnel;

    protected void ClearMoves()
    {
        movePriority.Clear();
        moveTarget.Clear();
        movePrioritySorted.Clear();
        moveDistance.Clear();
        enemyCanBeAttackedBy.Clear();
        moveRange.Clear();
    }

    protected void Send(Unit unit, int priority, GameHex target, int distance) => Send(unit, priority, [target], distance);

    /// <summary>A unit that is sent anew keeps its place in the order.</summary>
    protected void Send(Unit unit, int priority, List<GameHex> targets, int distance)
    {
        // The three entries belong together: some steps ask movePriority whether a unit is taken
        // and others ask moveTarget, so filling just one would let a unit be claimed twice.
        movePriority[unit] = priority;
        moveTarget[unit] = targets;
        moveDistance[unit] = distance;
    }

    protected void SendIdleWorkers(int priProduce1, int priProduce2, int priBuildSpot)
    {
        // One idle worker gets the first production priority, two or more the second. A needed
        // building site can raise this, but not lower it.
        var priority = uselessWorkers4Production.Count < 2 ? priProduce1 : priProduce2;
        if (gottaMoveToBuild)
            priority = Math.Max(priority, priBuildSpot);
        foreach (var (worker, hex) in uselessWorkersTargets)
            Send(worker, priority, hex, 1);
    }

    /// <summary>Sends one worker to a village while none works there.</summary>
    protected void SendWorkerToVillage(AiPlayer aiPlayer, int priority)
    {
        var workers = aiPlayer.player.matPlayer.workers;
        // Both counts are refreshed before the early return, so they are current even when nobody
        // is sent.
        workersInaVillage = workers.Count(worker => worker.position?.hexType == HexType.village);
        workersOutOfBase = workers.Count(worker => worker.position is { hexType: not HexType.capital });
        if (!WantsWorkers(aiPlayer) || workersInaVillage > 0)
            return;

        // Looks for the worker whose present place is worth least among those with a village in
        // reach.
        Worker? chosen = null;
        GameHex? village = null;
        var worthOfPlace = 0f;
        foreach (var worker in workers)
        {
            if (worker.position == null)
                continue;
            var worth = ResourcePriority(aiPlayer, worker.position);
            // A worker replaces the choice when its place is worth less and it has a village next
            // to it. With places worth 5, 2 and 4, where the second worker has no village nearby,
            // the third is sent.
            if (chosen != null && worth >= worthOfPlace)
                continue;
            foreach (var hex in worker.position.GetFieldsAccessible(worker, false))
            {
                if (hex.hexType == HexType.village)
                    (chosen, village, worthOfPlace) = (worker, hex, worth);
            }
        }
        if (chosen != null && village != null)
            Send(chosen, priority, village, 1);
    }

    protected void SendCharacterToEncounter(AiPlayer aiPlayer, int priority)
    {
        var character = aiPlayer.player.character;
        // The encounter may be in view but too far for this turn, for instance 3 steps away with 2
        // moves; then the character stays free for other tasks.
        if (encounterNearestHex != null && !movePriority.ContainsKey(character) && character.MaxMoveCount >= characterDistance[encounterNearestHex])
            Send(character, priority, encounterNearestHex, characterDistance[encounterNearestHex]);
    }

    /// <summary>Sends the character for a factory card.</summary>
    protected void SendCharacterToFactory(AiPlayer aiPlayer, int priority)
    {
        var player = aiPlayer.player;
        var factory = gameManager.gameBoard.factory;
        // The distance test also protects the lookup in characterDistance, which has no entry for
        // a factory out of view.
        if (!player.matPlayer.HasFactoryCard && factoryDistance <= player.character.MaxMoveCount
            && !movePriority.ContainsKey(player.character) && (factory.Owner == player || !IsOccupied(factory)))
            Send(player.character, priority, factory, characterDistance[factory]);
    }

    protected void SendMechToFactory(AiPlayer aiPlayer, int priority)
    {
        var factory = gameManager.gameBoard.factory;
        if (!IsOccupied(factory))
            SendLastMechToFactory(aiPlayer, priority, _ => true);
    }

    protected void SendLastMechToFactory(AiPlayer aiPlayer, int priority, Func<Mech, bool> suits)
    {
        var factory = gameManager.gameBoard.factory;
        // Takes the last suitable mech in the list. TryGetValue passes over mechs that have no
        // entry in moveRange.
        var mech = aiPlayer.player.matFaction.mechs.FindLast(mech => !movePriority.ContainsKey(mech)
            && moveRange.TryGetValue(mech, out var range) && range.ContainsKey(factory) && suits(mech));
        if (mech != null)
            Send(mech, priority, factory, moveRange[mech][factory]);
    }

    /// <summary>Sends a character that has nothing else to do, and does not stand on such a hex, to the nearest one.</summary>
    protected void SendCharacterToNearest(AiPlayer aiPlayer, Predicate<GameHex> isWanted)
    {
        var character = aiPlayer.player.character;
        if (moveTarget.ContainsKey(character) || character.position == null || isWanted(character.position))
            return;
        // The range is ordered by distance, so the first hex that fits is the nearest and the
        // search can stop there.
        foreach (var (hex, distance) in moveRangeAll[character])
        {
            if (!IsFreeOrOwn(aiPlayer, hex) || !isWanted(hex))
                continue;
            Send(character, Casual, hex, distance);
            return;
        }
    }

    protected void SendCharacterToLakeOrTunnel(AiPlayer aiPlayer)
    {
        // The lake has precedence: if this call sends the character, the next one finds it taken.
        // A character on a tunnel therefore still leaves for a lake in reach, but otherwise stays.
        SendCharacterToNearest(aiPlayer, hex => hex.hexType == HexType.lake);
        SendCharacterToNearest(aiPlayer, hex => hex.hexType == HexType.lake || hex.hasTunnel);
    }

    /// <summary>Mechs that chase workers without shame go for workers and for the resources that nobody defends.</summary>
    protected void SendRaiders(AiPlayer aiPlayer)
    {
        const int worthOfResource = 8;
        var mat = aiPlayer.player.matFaction;
        if (!mat.HasUnlocked(AbilityPerk.Camaraderie))
            return;
        foreach (var mech in mat.mechs)
        {
            if (moveTarget.ContainsKey(mech))
                continue;
            GameHex? target = null;
            var best = 0;
            foreach (var hex in moveRangeAll[mech].Keys)
            {
                if (hex.Owner == aiPlayer.player || hex.IsDefended)
                    continue;
                // A hex with 2 enemy workers and 1 resource scores 2 + 8 = 10, one with 3 workers
                // and nothing else 3. The best score also becomes the priority of the move, so
                // rich raids compete with the other plans; a score of zero sends nobody.
                var score = (hex.Enemy == null ? 0 : hex.GetEnemyWorkers().Count) + worthOfResource * hex.GetResourceCount();
                if (score > best)
                    (target, best) = (hex, score);
            }
            if (target != null)
                Send(mech, best, target, moveRangeAll[mech][target]);
        }
    }

    /// <summary>Where food is cheap, the last worker of a farm makes room.</summary>
    protected void SpreadFarmers(AiPlayer aiPlayer)
    {
        // Acts when a recruit costs at most 2 food and at least 2 workers produce it.
        if (Seat(aiPlayer) is not (Faction.Dezevez, PlayerMatType.Agricultural)
            || resourceCostSingleAction[ResourceType.food] > 2 || resourceAccess[ResourceType.food] < 2)
            return;
        var worker = aiPlayer.player.matPlayer.workers.FindLast(worker => worker.position?.hexType == HexType.farm && !moveTarget.ContainsKey(worker));
        // Takes the last hex in the range that fits, thus one of the farthest.
        if (worker != null)
            Send(worker, Casual, moveRangeAll[worker].Keys.Last(hex => hex == worker.position || IsFreeOrOwn(aiPlayer, hex)), 1);
    }

    /// <summary>Whoever still stands at home goes out, best to a hex that nobody controls.</summary>
    protected void LeaveCapital(AiPlayer aiPlayer)
    {
        foreach (var (unit, range) in moveRangeAll)
        {
            if (unit.position?.hexType != HexType.capital || movePriority.ContainsKey(unit))
                continue;
            GameHex? target = null;
            foreach (var hex in range.Keys)
            {
                if (hex.hexType == HexType.capital || !IsFreeOrOwn(aiPlayer, hex))
                    continue;
                // Remembers the hex but searches on until one without an owner turns up. If there
                // is none, the last of the bot's own hexes in the range is the target.
                target = hex;
                if (hex.Owner == null)
                    break;
            }
            if (target != null)
                Send(unit, Casual, target, range[target]);
        }
    }

    protected void SortMoves()
    {
        movePrioritySorted.Clear();
        // Several units often share a priority, such as Casual, so the sorted list must accept
        // equal keys.
        foreach (var (unit, priority) in movePriority)
            movePrioritySorted.Add(priority, unit);
        // Reads the first key as the highest, which needs a descending order. Without any move the
        // value is -1, below the lowest priority used here for a casual move.
        movePriorityHighest = movePrioritySorted.Count == 0 ? -1 : movePrioritySorted.Keys[0];
    }
}
