/*
 * Lists the hexes one unit can enter with a single move from a given hex. The constructor reads
 * the faction, the unlocked skills and the position of the mine once, so a new instance is needed
 * after any of these change. CollectFrom then serves each hex of a search: it stops at hexes that
 * hold the unit, adds neighbours and tunnels, and finally either removes contested hexes for a
 * worker or adds the skill moves of a character or mech. Ownership of hexes is read live.
 */
namespace Velmor.GameLogic;

/// <summary>How one unit moves: what its kind, its faction and the unlocked mech skills allow, found out once for a whole search.</summary>
readonly struct UnitReach
{
    /// <summary>
    /// From this number of players on, Wayfare offers farms instead of capitals.
    /// </summary>
    const int PlayersWithoutFreeCapitals = 6;

    readonly Unit unit;
    readonly Player player;
    readonly GameBoard board;
    readonly GameManager gameManager;
    readonly bool isWorker;
    readonly bool swims;
    readonly bool entersLakes;
    readonly bool submerges;
    readonly bool hasTownship;
    readonly bool hasUnderpass;
    readonly bool hasWayfare;
    readonly bool joinsTokens;
    readonly bool joinsWorkers;
    readonly GameHex? mine;

    public UnitReach(Unit unit, GameBoard board, GameManager gameManager)
    {
        this.unit = unit;
        this.board = board;
        this.gameManager = gameManager;
        player = unit.Owner;
        isWorker = unit.UnitType == UnitType.Worker;
        var mat = player.matFaction;
        CrossesOneRiver = mat.faction == Faction.Dovida;
        foreach (var building in player.matPlayer.buildings)
        {
            // The position is null until the mine is built, and AddIfAny then skips it. This runs
            // before the return for workers because they travel to the mine as well.
            if (building.buildingType == BuildingType.Mine)
                mine = building.position;
        }
        if (isWorker)
        {
            swims = mat.factionPerk == AbilityPerk.Swim;
            // The skill flags stay false for workers, which also closes lakes to them on edges
            // without a river.
            return;
        }
        submerges = mat.HasUnlocked(AbilityPerk.Submerge);
        entersLakes = submerges || mat.HasUnlocked(AbilityPerk.Seaworthy) || mat.HasUnlocked(AbilityPerk.Suiton);
        hasTownship = mat.HasUnlocked(AbilityPerk.Township);
        hasUnderpass = mat.HasUnlocked(AbilityPerk.Underpass);
        hasWayfare = mat.HasUnlocked(AbilityPerk.Wayfare);
        joinsWorkers = mat.HasUnlocked(AbilityPerk.Rally);
        // Rally covers both targets, tokens and workers; Shinobi covers tokens only.
        joinsTokens = joinsWorkers || mat.HasUnlocked(AbilityPerk.Shinobi);
    }

    /// <summary>The unit does not cross two rivers in a row.</summary>
    public bool CrossesOneRiver { get; }

    /// <summary>Adds the hexes that one move leads to; some may come twice, and the hex itself may be among them.</summary>
    public void CollectFrom(GameHex hex, bool riverwalkUsed, List<GameHex> into)
    {
        // Conflict judges by Owner, so a hex without one is worked out first. This can change the
        // hex, not just read it.
        if (hex.Owner == null)
            hex.UpdateOwnership();
        // Adding nothing ends the path here: the unit may enter such a hex but not pass through
        // it.
        if (IsHeld(hex))
            return;
        AddNeighbours(hex, riverwalkUsed, into);
        if (hex.HasTunnelAccess(unit))
        {
            into.AddRange(board.tunnels);
            AddIfAny(mine, into);
        }
        // This goes through the whole list, including what it held before the call, so callers
        // pass an empty one.
        if (isWorker)
            RemoveConflicts(into);
        else
            AddByAbilities(hex, into);
    }

    /// <summary>Another player's units, an encounter or a trap keep the unit where it is.</summary>
    bool IsHeld(GameHex hex)
        => hex.Conflict(unit)
            || (unit.UnitType == UnitType.Character && hex is { hasEncounter: true, encounterUsed: false })
            || (hex.Token is TrapToken { Armed: true } trap && trap.Owner != player);

    void AddNeighbours(GameHex hex, bool riverwalkUsed, List<GameHex> into)
    {
        var neighbours = hex.Neighbours;
        for (var edge = 0; edge < neighbours.Length; edge++)
        {
            var neighbour = neighbours[edge];
            // Capitals are never entered from a neighbour; only Wayfare or a token lying there can
            // offer one.
            if (neighbour == null || neighbour.hexType == HexType.capital)
                continue;
            // On a river edge the crossing rule alone decides, and the lake test is not made. The
            // index of the edge is also its bit in the river mask, so edge 4 is E, with the value
            // 16.
            var open = hex.HasRiver(edge) ? CrossesRiver(hex, neighbour, riverwalkUsed)
                : neighbour.hexType != HexType.lake || entersLakes;
            if (open)
                into.Add(neighbour);
        }
    }

    bool CrossesRiver(GameHex from, GameHex to, bool riverwalkUsed)
        => isWorker ? swims : !(CrossesOneRiver && riverwalkUsed) && player.matFaction.CanRiverwalk(from, to, unit);

    void RemoveConflicts(List<GameHex> hexes)
    {
        for (var i = hexes.Count - 1; i >= 0; i--)
        {
            if (hexes[i].Conflict(unit))
                hexes.RemoveAt(i);
        }
    }

    void AddByAbilities(GameHex hex, List<GameHex> into)
    {
        if (submerges && hex.hexType == HexType.lake)
            into.AddRange(board.lakes);
        // The skill applies to both terrains: a village leads to the factory and the controlled
        // villages, the factory only to those villages.
        if (hasTownship && hex.hexType is HexType.village or HexType.factory)
        {
            if (hex.hexType == HexType.village)
                into.Add(board.factory);
            AddControlled(board.villages, into);
        }
        if (hasUnderpass && hex.hexType == HexType.mountain)
        {
            into.AddRange(board.tunnels);
            AddControlled(board.mountains, into);
            AddIfAny(mine, into);
        }
        else if (hasUnderpass && hex.HasTunnelAccess(unit))
        {
            // The tunnels and the mine are already in the list from CollectFrom, so only the
            // mountains are missing.
            AddControlled(board.mountains, into);
        }
        if (hasWayfare)
            AddWayfare(into);
        if (joinsTokens)
            AddTokens(into);
        if (joinsWorkers)
            AddWorkers(into);
    }

    void AddControlled(List<GameHex> hexes, List<GameHex> into)
    {
        foreach (var hex in hexes)
        {
            if (hex.Owner == player)
                into.Add(hex);
        }
    }

    static void AddIfAny(GameHex? hex, List<GameHex> into)
    {
        if (hex != null)
            into.Add(hex);
    }

    /// <summary>The capitals of absent factions; in a full match, where there are none, the empty farms.</summary>
    void AddWayfare(List<GameHex> into)
    {
        if (gameManager.players.Count >= PlayersWithoutFreeCapitals)
        {
            foreach (var farm in board.farms)
            {
                if (!farm.HasUnitOf(farm.Owner) && !farm.HasUnitOf(farm.Enemy))
                    into.Add(farm);
            }
            return;
        }
        foreach (var (faction, capital) in board.bases)
        {
            // The player's own capital counts too. With 5 players of different factions, 2 of the
            // 7 capitals are free, so 3 are offered.
            if (faction == player.matFaction.faction || gameManager.GetPlayerByFaction(faction) == null)
                into.Add(capital);
        }
    }

    void AddTokens(List<GameHex> into)
    {
        // Factions without tokens add nothing, and tokens without a position are skipped.
        foreach (var token in player.matFaction.FactionTokens?.GetPlacedTokens() ?? [])
            AddIfAny(token.Position, into);
    }

    void AddWorkers(List<GameHex> into)
    {
        foreach (var worker in player.matPlayer.workers)
        {
            // Workers off the board or on a capital are no target. Two workers on one hex add it
            // twice, which the callers filter out.
            if (worker.position is { hexType: not HexType.capital } hex)
                into.Add(hex);
        }
    }
}
