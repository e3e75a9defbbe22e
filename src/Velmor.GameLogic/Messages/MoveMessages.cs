/*
 * Repeats another device's unit moves, unloading and retreats on the running match. Constructors
 * reduce units and hexes to types, ids and positions, and Execute looks up their counterparts here
 * before it changes anything. Ordinary moves and unloading work on the unit selected in the move
 * manager, so the messages must run in the order they were sent. A retreat is not part of that
 * selection and uses a GainMove of its own. GainMoveMessage finally lets the action manager go on.
 */
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;

namespace Velmor.Multiplayer.Messages;

public class MoveUnitMessage : Message, IExecutableMessage
{
    /// <summary>
    /// Where the unit stood before the move; it is looked up there by type and id.
    /// </summary>
    public int startX;
    public int startY;
    public int unitType;
    public int unitId;
    public int endX;
    public int endY;
    public int distance;
    public int oil;
    public int metal;
    public int food;
    public int wood;
    public List<int>? workersIndexes;

    public MoveUnitMessage(GameHex destination, GameHex start, Unit unit, int distance,
        IEnumerable<KeyValuePair<ResourceType, int>>? resources, IEnumerable<Unit>? workers)
    {
        startX = start.posX;
        startY = start.posY;
        unitType = (int)unit.UnitType;
        unitId = unit.Id;
        endX = destination.posX;
        endY = destination.posY;
        this.distance = distance;
        // Null counts as no resources, and kinds not listed stay 0: oil 2 and wood 1 travel with
        // metal 0 and food 0.
        foreach (var (resource, count) in resources ?? [])
        {
            switch (resource)
            {
                case ResourceType.oil:
                    oil = count;
                    break;
                case ResourceType.metal:
                    metal = count;
                    break;
                case ResourceType.food:
                    food = count;
                    break;
                case ResourceType.wood:
                    wood = count;
                    break;
            }
        }
        workersIndexes = [.. (workers ?? []).Select(worker => worker.Id)];
    }

    public void Execute(GameManager gameManager)
    {
        var moves = gameManager.moveManager;
        var destination = gameManager.HexAt(endX, endY);
        var unit = moves.GetUnit((UnitType)unitType, startX, startY, unitId);
        // Bots also name workers who have walked ahead. Like on their own device, those just do not ride.
        var workers = workersIndexes?.Select(id => moves.GetUnit(UnitType.Worker, startX, startY, id)).OfType<Unit>().ToList();
        // A unit whose owner is not the moving player is refused, as is a position off the board.
        if (destination == null || unit == null || !moves.IsPlayerMoving(unit.Owner))
            return;
        // MoveSelectedUnit takes no unit, so the selection has to come first.
        moves.SelectUnit(unit);
        // Names all four kinds, zeros included, in a fixed order.
        var resources = new OrderedDictionary<ResourceType, int>
        {
            [ResourceType.food] = food,
            [ResourceType.metal] = metal,
            [ResourceType.oil] = oil,
            [ResourceType.wood] = wood,
        };
        moves.MoveSelectedUnit(destination, resources, workers);
    }
}

public class UnloadAllResourcesMessage : Message, IExecutableMessage
{
    public void Execute(GameManager gameManager) => gameManager.moveManager.UnloadResources();
}

public class UnloadWorkerMessage(GameHex hex, int workerId) : Message, IExecutableMessage
{
    public int x = hex.posX;
    public int y = hex.posY;
    public int workerId = workerId;

    public void Execute(GameManager gameManager)
    {
        // The worker is looked up at the position sent; if it is not there, nothing is unloaded.
        if (gameManager.moveManager.GetUnit(UnitType.Worker, x, y, workerId) is { } worker)
            gameManager.moveManager.UnloadWorkerFromSelectedMech(worker);
    }
}

/// <summary>The loser of a battle withdraws its units.</summary>
public class WithdrawUnitsMessage : Message, IExecutableMessage
{
    public int withdrawPositionX;
    public int withdrawPositionY;
    public List<int>? unitsIndexes;
    public List<int>? unitsTypes;
    /// <summary>The workers that leave on the first unit, a mech.</summary>
    public List<int>? workersToLoad;

    public WithdrawUnitsMessage(GameHex hex, IReadOnlyList<Unit> units)
    {
        withdrawPositionX = hex.posX;
        withdrawPositionY = hex.posY;
        // This list and the next run in parallel: the same index gives the id and type of one
        // unit.
        unitsIndexes = [.. units.Select(unit => unit.Id)];
        unitsTypes = [.. units.Select(unit => (int)unit.UnitType)];
        // Only the first unit's load is recorded, and only if it is a mech; otherwise the list is
        // empty.
        workersToLoad = units.Count > 0 && units[0] is Mech mech ? mech.LoadedWorkers.ConvertAll(worker => worker.Id) : [];
    }

    public void Execute(GameManager gameManager)
    {
        var battlefield = gameManager.combatManager.selectedBattlefield;
        var defeated = gameManager.combatManager.GetDefeated();
        var destination = gameManager.HexAt(withdrawPositionX, withdrawPositionY);
        // The count comparison also fails when the types are null, so from here on each id has its
        // type.
        if (battlefield == null || defeated == null || destination == null || unitsIndexes == null || unitsTypes?.Count != unitsIndexes.Count)
            return;

        Unit? OnBattlefield(UnitType type, int id)
            => gameManager.moveManager.GetUnit(type, battlefield.posX, battlefield.posY, id, defeated);

        var riding = workersToLoad ?? [];
        // Riding workers are taken out, so that they do not also withdraw by themselves. With mech
        // 3, workers 1 and 2, and worker 1 riding, units holds mech 3 and worker 2, and passengers
        // holds worker 1. The type is compared too, so a mech with the id of a riding worker stays
        // in.
        var units = unitsIndexes.Zip(unitsTypes, (id, type) => (Id: id, Type: (UnitType)type))
            .Where(unit => unit.Type != UnitType.Worker || !riding.Contains(unit.Id))
            .Select(unit => OnBattlefield(unit.Type, unit.Id)).ToList();
        var passengers = riding.ConvertAll(id => OnBattlefield(UnitType.Worker, id));
        // The last check before the match changes: one missing unit drops the whole retreat. It
        // also ensures that the casts below hold, as passengers require a mech in first place.
        if (units.Count == 0 || units.Contains(null) || passengers.Contains(null) || (passengers.Count > 0 && units[0] is not Mech))
            return;

        var retreat = new GainMove(gameManager);
        retreat.SetPlayer(defeated);
        // Loading comes before the withdrawal, so that the workers leave with the mech.
        foreach (var worker in passengers)
            retreat.LoadWorkerToMech((Worker)worker!, (Mech)units[0]!);
        retreat.WithdrawDefeatedPlayer(defeated, units.ConvertAll(unit => unit!), destination);
        retreat.Execute();
        retreat.Clear();
    }
}

/// <summary>The move gain is over.</summary>
public class GainMoveMessage : Message, IExecutableMessage
{
    /// <summary>
    /// Carries no data, since the moves themselves came in earlier messages; it only ends the step.
    /// </summary>
    public void Execute(GameManager gameManager) => gameManager.actionManager.PrepareNextAction();
}
