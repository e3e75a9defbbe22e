using Velmor.GameLogic;

namespace Velmor.Content.Models.Board;

/// <summary>One hex of the game's board as the models need it.</summary>
public sealed record PlannedHex(int Column, int Row, GameHex Rules)
{
    /// <summary>The middle in tile space. Odd rows lie half a hex to the left.</summary>
    public Vector3 Middle { get; } = new((Column - GameBoard.XBoardCenter - (Row & 1) * 0.5f) * MathF.Sqrt(3), 0, (Row - GameBoard.YBoardCenter) * 1.5f);

    public HexType Terrain => Rules.hexType;

    /// <summary>A number of its own, so that each hex looks the same after every build.</summary>
    public int Seed => Column * 31 + Row * 977 + 5;

    /// <summary>Edges are counted from the lower right one, against the clock seen from above.</summary>
    static readonly EdgeMask[] Edges = [EdgeMask.SE, EdgeMask.E, EdgeMask.NE, EdgeMask.NW, EdgeMask.W, EdgeMask.SW];

    public bool HasRiver(int edge) => (Rules.riverMask & (int)Edges[edge]) != 0;

    public bool IsRim(int edge) => Rules.GetNeighbour(Edges[edge]) == null;
}

public static class BoardPlan
{
    public static PlannedHex[] Hexes { get; } = Read();

    static PlannedHex[] Read()
    {
        var board = new GameBoard(null!);
        board.InitMap();
        var hexes = new List<PlannedHex>();
        for (int row = 0; row < GameBoard.BOARD_SIZE_Y; row++)
            for (int column = 0; column < GameBoard.BOARD_SIZE_X; column++)
                if (board.hexMap[column, row].hexType != HexType.forbidden) hexes.Add(new(column, row, board.hexMap[column, row]));
        return [.. hexes];
    }
}
