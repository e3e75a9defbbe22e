namespace Velmor.GameLogic;

public partial class Player
{
    /// <summary>The character, then the mechs, then the workers.</summary>
    public List<Unit> GetAllUnits() => [character, .. matFaction.mechs, .. matPlayer.workers];

    public GameHex? GetCapital() => gameManager.gameBoard.bases.GetValueOrDefault(matFaction.faction);

    /// <summary>The hexes that the player controls. The final score also counts armed traps on hexes that are nobody's.</summary>
    public OrderedSet<GameHex> OwnedFields(bool endGameCounting)
    {
        var fields = new OrderedSet<GameHex>();
        AddIfOwned(fields, character.position);
        foreach (var worker in matPlayer.workers)
            AddIfOwned(fields, worker.position);
        foreach (var mech in matFaction.mechs)
            AddIfOwned(fields, mech.position);
        foreach (var building in matPlayer.buildings)
            AddIfOwned(fields, building.position);
        if (endGameCounting && matFaction.faction == Faction.Dovida)
            fields.UnionWith(FieldsHeldByTraps());
        return fields;
    }

    public OrderedSet<GameHex> FieldsWithPlayerBuildings()
        => new(matPlayer.buildings.Select(building => building.position).OfType<GameHex>());

    /// <summary>What lies on the player's hexes, the capital's stock excepted.</summary>
    public OrderedDictionary<ResourceType, int> Resources(bool endGameCounting)
    {
        if (ChoosesFromPool())
            return gameManager.GetTemporaryResources();
        var sum = ResourceCounts.Zero();
        foreach (var hex in OwnedFields(endGameCounting))
        {
            if (hex.hexType == HexType.capital)
                continue;
            sum[ResourceType.food] += hex.resources[ResourceType.food];
            sum[ResourceType.metal] += hex.resources[ResourceType.metal];
            sum[ResourceType.oil] += hex.resources[ResourceType.oil];
            sum[ResourceType.wood] += hex.resources[ResourceType.wood];
        }
        return sum;
    }

    public void UpgradeMaxMoveCount()
    {
        character.UpgradeMaxMoveCount();
        foreach (var mech in matFaction.mechs)
            mech.UpgradeMaxMoveCount();
    }

    /// <summary>The hexes where an armed trap of the player keeps everybody else away.</summary>
    internal IEnumerable<GameHex> FieldsHeldByTraps()
        => from token in matFaction.FactionTokens?.GetPlacedTokens() ?? []
           where token is TrapToken { Armed: true, Position.Owner: null }
           select token.Position!;

    void AddIfOwned(OrderedSet<GameHex> fields, GameHex? hex)
    {
        if (hex != null && hex.Owner == this)
            fields.Add(hex);
    }

    void InitCharacterPosition()
    {
        if (GetCapital() is { } capital)
            character.position = capital;
    }

    /// <summary>The first workers wait around the capital, on this side of the rivers.</summary>
    void InitWorkers()
    {
        if (GetCapital() is not { } capital)
            return;
        foreach (var hex in capital.GetNeighboursAll())
        {
            if (hex.hexType != HexType.lake && !hex.IsRiverBetween(capital))
                matPlayer.workers.Add(new Worker(gameManager, this, 1, matPlayer.workers.Count) { position = hex });
        }
    }
}
