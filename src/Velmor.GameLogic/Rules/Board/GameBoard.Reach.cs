namespace Velmor.GameLogic;

public partial class GameBoard
{
    /// <summary>
    /// Every hex the unit reaches, with the hex it is entered from (none for the start), in the order in which they are
    /// reached; apart from that its distance.
    /// </summary>
    public OrderedDictionary<GameHex, GameHex?> MoveRange(Unit unit, GameHex startPosition, int moveCounter, out OrderedDictionary<GameHex, int> distance)
    {
        distance = [];
        return Search(unit, startPosition, moveCounter, distance);
    }

    public OrderedDictionary<GameHex, GameHex?> MoveRange(Unit unit, int moveCounter, out OrderedDictionary<GameHex, int> distance)
        => MoveRange(unit, HexOf(unit), moveCounter, out distance);

    public OrderedDictionary<GameHex, GameHex?> MoveRange(Unit unit, int moveCounter) => Search(unit, HexOf(unit), moveCounter, null);

    GameHex HexOf(Unit unit)
    {
        var position = unit.position ?? throw new InvalidOperationException($"A {unit.UnitType} that is not on the board has no reach");
        return hexMap[position.posX, position.posY];
    }

    /// <summary>Goes outwards from the start, one move at a time. The map of what is reached is the queue as well.</summary>
    OrderedDictionary<GameHex, GameHex?> Search(Unit unit, GameHex start, int moves, OrderedDictionary<GameHex, int>? distanceMap)
    {
        const int unreached = -1;
        const int playableHexes = 54;
        const int hexesPerMove = 16;
        Span<int> distances = stackalloc int[BOARD_SIZE_X * BOARD_SIZE_Y];
        distances.Fill(unreached);
        Span<bool> reachedOverRiver = stackalloc bool[BOARD_SIZE_X * BOARD_SIZE_Y];

        var reach = new UnitReach(unit, this, gameManager);
        var offered = new List<GameHex>(32);
        var reached = new OrderedDictionary<GameHex, GameHex?>(Math.Clamp(moves * hexesPerMove, 1, playableHexes)) { { start, null } };
        distances[start.Cell] = 0;
        distanceMap?.Add(start, 0);

        for (var next = 0; next < reached.Count; next++)
        {
            var hex = reached.GetAt(next).Key;
            var distance = distances[hex.Cell] + 1;
            // The hexes come in the order of their distance, so all the others are too far, too.
            if (distance > moves)
                break;
            offered.Clear();
            reach.CollectFrom(hex, reachedOverRiver[hex.Cell], offered);
            foreach (var target in offered)
            {
                if (distances[target.Cell] != unreached)
                    continue;
                distances[target.Cell] = distance;
                reached.Add(target, hex);
                distanceMap?.Add(target, distance);
                if (reach.CrossesOneRiver)
                    reachedOverRiver[target.Cell] = hex.IsRiverBetween(target) && !hex.CanMoveThroughTunnels(target, unit);
            }
        }
        return reached;
    }
}
