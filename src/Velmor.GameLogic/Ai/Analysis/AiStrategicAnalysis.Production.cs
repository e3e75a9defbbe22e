/*
 * Finds the bot's workers whose hex yields nothing it wants and plans, where possible, how they
 * get away: aboard an own mech on the same hex, or on foot to a better one.
 * UpdateUselessWorkers4Production rebuilds the passenger lists and walking targets from scratch,
 * so it has to run before SendLoadedMechs, which turns the passenger lists into mech moves.
 * SendLoadedMechs also needs moveRangeAll to hold an entry for each loaded mech. A mech gets one
 * destination or, for some seats with Speed, the two hexes chosen by PlanDrop.
 */
namespace Velmor.GameLogic;

/// <summary>Workers who produce nothing wanted, and the mechs that take them elsewhere.</summary>
public partial class AiStrategicAnalysis
{
    public virtual void UpdateUselessWorkers4Production(AiPlayer aiPlayer)
    {
        uselessWorkers4Production.Clear();
        uselessWorkersTargets.Clear();
        moveMechPassengers.Clear();
        foreach (var worker in aiPlayer.player.matPlayer.workers)
        {
            // Workers without a position are left out here, which is what lets the later loop use
            // worker.position without a check.
            if (worker.position != null && ResourcePriority(aiPlayer, worker.position) <= 0)
                uselessWorkers4Production.Add(worker);
        }
        // Has to precede the loop below, so that the released workers are given a mech or a walk
        // as well.
        if (Seat(aiPlayer) is (Faction.Dezevez, PlayerMatType.Patriotic))
            ReleaseMillWorkers(aiPlayer);

        foreach (var worker in uselessWorkers4Production)
        {
            var hex = worker.position!;
            // The mech is tried before the walk, so this loop gives a worker one of the two at
            // most. Find returns the first own mech on the hex, which therefore collects all idle
            // workers there. A worker with neither stays listed as useless, without a target.
            if (hex.Owner == aiPlayer.player && aiPlayer.player.matFaction.mechs.Find(mech => mech.StandsOn(hex)) is { } mech)
                TakeAlong(mech, worker);
            else if (FindBetterPlace(aiPlayer, worker, hex) is { } place)
                uselessWorkersTargets[worker] = place;
        }
        if (Seat(aiPlayer) is (Faction.Vuveve, PlayerMatType.Engineering))
            SendPassengerToTundra(aiPlayer);
    }

    /// <summary>The neighbouring hex to which the worker should walk; none when he is worth nothing anywhere.</summary>
    protected virtual GameHex? FindBetterPlace(AiPlayer aiPlayer, Worker worker, GameHex from)
        => FindBestField(aiPlayer, from.GetFieldsAccessible(worker, false));

    /// <summary>Where a worker is worth most, the first of equals.</summary>
    protected GameHex? FindBestField(AiPlayer aiPlayer, IEnumerable<GameHex> hexes)
    {
        GameHex? best = null;
        // Starting at 0 with a strict comparison rules out hexes of no worth; the result is null
        // when nothing positive is found.
        var bestWorth = 0f;
        foreach (var hex in hexes)
        {
            if (!IsFreeOrOwn(aiPlayer, hex))
                continue;
            var worth = ResourcePriority(aiPlayer, hex);
            if (worth > bestWorth)
                (best, bestWorth) = (hex, worth);
        }
        return best;
    }

    protected void TakeAlong(Mech mech, Worker worker)
    {
        if (!moveMechPassengers.TryGetValue(mech, out var passengers))
            moveMechPassengers.Add(mech, passengers = []);
        passengers.Add(worker);
    }

    protected void SendLoadedMechs(AiPlayer aiPlayer, int priProduce1, int priProduce2)
    {
        foreach (var (mech, passengers) in moveMechPassengers)
        {
            if (FindBestFieldFor(aiPlayer, mech) is not { } best)
                continue;
            var range = moveRangeAll[mech];
            // With priProduce1 at 6 and priProduce2 at 5, a mech with one passenger moves at 6 and
            // one with two or more at 7.
            var priority = passengers.Count < 2 ? priProduce1 : priProduce2 + 2;
            if (DropsWorkersOnTheWay(aiPlayer) && PlanDrop(aiPlayer, mech, passengers.Count) is { } targets)
                Send(mech, priority, targets, 2);
            else
                Send(mech, priority, best, range[best]);

            if (Seat(aiPlayer) is not (Faction.Vuveve, PlayerMatType.Industrial))
                continue;
            var companion = aiPlayer.player.matFaction.mechs.FindLast(other => other != mech && other.StandsOn(mech.position!));
            // The companion starts on the same hex, so the loaded mech's distance is used for it
            // too. It heads for best even when the loaded mech takes the drop route, and a target
            // it already has is left alone.
            if (companion != null && !moveTarget.ContainsKey(companion))
                Send(companion, Casual, best, range[best]);
        }
    }

    protected virtual bool DropsWorkersOnTheWay(AiPlayer aiPlayer) => aiPlayer.player.matFaction.HasUnlocked(AbilityPerk.Speed)
        && Seat(aiPlayer) is (Faction.Vuveve, PlayerMatType.Industrial or PlayerMatType.Mechanical or PlayerMatType.Agricultural);

    /// <summary>Where the mech takes its passengers.</summary>
    protected virtual GameHex? FindBestFieldFor(AiPlayer aiPlayer, Mech mech) => FindBestField(aiPlayer, moveRangeAll[mech].Keys);

    /// <summary>Of the hexes where workers are worth something the best one, as long as others produce its resource less.</summary>
    protected GameHex? FindFieldOfScarceResource(AiPlayer aiPlayer, IEnumerable<GameHex> hexes)
    {
        GameHex? choice = null;
        var worthOfChoice = 0f;
        foreach (var hex in hexes)
        {
            if (!IsFreeOrOwn(aiPlayer, hex))
                continue;
            var worth = ResourcePriority(aiPlayer, hex);
            // A later hex must be worth more without having a higher AccessFrom than the current
            // choice, so the order of the hexes counts. After a hex of worth 3 and access 2, one
            // of worth 5 and access 3 is refused, and one of worth 4 and access 1 is taken.
            if (worth > worthOfChoice && (choice == null || AccessFrom(hex) <= AccessFrom(choice)))
                (choice, worthOfChoice) = (hex, worth);
        }
        return choice;
    }

    /// <summary>Two hexes in a row: enough workers for one action stay on the first, the others open up a new resource.</summary>
    List<GameHex>? PlanDrop(AiPlayer aiPlayer, Mech mech, int passengers)
    {
        var neighbours = moveRangeAll[mech].Where(reached => reached.Value == 1 && IsProduction(reached.Key)).Select(reached => reached.Key);
        // At a cost of 2, two passengers give no drop, while three leave one over for the second
        // hex. On null, SendLoadedMechs falls back to a single destination.
        if (FindFieldOfScarceResource(aiPlayer, neighbours) is not { } first
            || passengers <= resourceCostSingleAction[ResourceProduced(first.hexType)])
            return null;

        // The second hex lies within one step of the first, which itself is one step from the
        // mech; hence the distance of 2 that SendLoadedMechs passes on.
        var opened = gameManager.gameBoard.MoveRange(mech, first, 1, out _).Keys
            .Where(hex => IsProduction(hex) && hex.hexType != first.hexType && AccessFrom(hex) == 0);
        return FindBestField(aiPlayer, opened) is { } second ? [first, second] : null;
    }

    /// <summary>One worker is enough for a mill in the forest.</summary>
    void ReleaseMillWorkers(AiPlayer aiPlayer)
    {
        var millWorkers = aiPlayer.player.matPlayer.workers.FindAll(worker
            => worker.position is { hexType: HexType.forest, Building.buildingType: BuildingType.Mill });
        foreach (var worker in millWorkers.Count >= 2 ? millWorkers.Skip(1) : millWorkers)
        {
            // The worker may already be listed because his hex is worth nothing. A second entry
            // would make the caller's loop put him on the passenger list twice.
            if (!uselessWorkers4Production.Contains(worker))
                uselessWorkers4Production.Add(worker);
        }
    }

    /// <summary>A single source of oil is not enough: a passenger of the first mech walks to a tundra instead.</summary>
    void SendPassengerToTundra(AiPlayer aiPlayer)
    {
        var mech = aiPlayer.player.matFaction.mechs.FirstOrDefault();
        // Applies when oil access is exactly 1, not when it is 0, and one action costs at least 2
        // oil.
        if (mech == null || resourceAccess[ResourceType.oil] != 1 || resourceCostSingleAction[ResourceType.oil] < 2
            || mech.position?.hexType != HexType.village || !moveMechPassengers.TryGetValue(mech, out var passengers) || passengers.Count == 0)
            return;
        var worker = passengers[0];
        foreach (var hex in worker.position!.GetFieldsAccessible(worker, false))
        {
            if (hex.hexType != HexType.tundra || !IsFreeOrOwn(aiPlayer, hex))
                continue;
            // Taking him off the passenger list keeps him from being planned both as a passenger
            // and as a walker. One worker and the first suitable tundra are enough, so the search
            // ends here.
            passengers.RemoveAt(0);
            uselessWorkersTargets[worker] = hex;
            return;
        }
    }
}
