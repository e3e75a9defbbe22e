/*
 * Measures a line from each hex with a structure in each direction and pays for the longest; one
 * of its ends is among the starts, so its full length is found.
 */
namespace Velmor.GameLogic;

/// <summary>Counts the structures of the longest straight line.</summary>
public class InlineStructuresCard() : StructureBonusCard(5, 2, 4, 6, 9)
{
    HashSet<GameHex> buildings = [];

    public override int CalculateBonus(Player player)
    {
        buildings = [.. player.FieldsWithPlayerBuildings()];
        var lines = buildings.SelectMany(_ => Enum.GetValues<EdgeMask>(), CountLine);
        // Three in a row count 3 from an end and pay 6. Without structures there are no lines, so
        // the default 0 pays nothing.
        return structureBonus[lines.DefaultIfEmpty().Max()];
    }

    int CountLine(GameHex start, EdgeMask direction)
    {
        var length = 1;
        for (var hex = start.GetNeighbour(direction); hex != null && buildings.Contains(hex); hex = hex.GetNeighbour(direction))
            length++;
        return length;
    }
}
