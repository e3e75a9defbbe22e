namespace Velmor.GameLogic;

/// <summary>Pays every player at the end of the match for the places of the player's structures.</summary>
public abstract class StructureBonusCard : Card
{
    public StructureBonus structureBonus;

    protected StructureBonusCard(int id, params int[] bonuses)
    {
        cardId = id;
        structureBonus = new StructureBonus(bonuses);
    }

    /// <summary>The coins for the player.</summary>
    public abstract int CalculateBonus(Player player);

    /// <summary>How many different hexes of a kind lie next to structures of the player.</summary>
    protected static int CountNeighbours(Player player, Func<GameHex, bool> isCounted)
        => player.FieldsWithPlayerBuildings().SelectMany(hex => hex.GetNeighboursAll()).Where(isCounted).Distinct().Count();
}

public class TunnelNeighbourCard() : StructureBonusCard(1, 2, 4, 4, 6, 6, 9)
{
    public override int CalculateBonus(Player player) => structureBonus[CountNeighbours(player, hex => hex.hasTunnel)];
}

public class LakeNeighbourCard() : StructureBonusCard(2, 2, 4, 4, 6, 6, 9, 9)
{
    public override int CalculateBonus(Player player) => structureBonus[CountNeighbours(player, hex => hex.hexType == HexType.lake)];
}

public class EncounterNeighbourCard() : StructureBonusCard(3, 2, 4, 4, 6, 6, 9, 9)
{
    public override int CalculateBonus(Player player) => structureBonus[CountNeighbours(player, hex => hex.hasEncounter)];
}

public class OccupationTunnelCard() : StructureBonusCard(4, 2, 4, 6, 6)
{
    public override int CalculateBonus(Player player) => structureBonus[player.FieldsWithPlayerBuildings().Count(hex => hex.hasTunnel)];
}

public class OccupationResourceCard() : StructureBonusCard(6, 2, 4, 6, 9)
{
    public override int CalculateBonus(Player player)
        => structureBonus[player.FieldsWithPlayerBuildings().Count(hex => hex.hexType is HexType.farm or HexType.tundra)];
}
