namespace Velmor.GameLogic;

public partial class GameBoard
{
    /// <summary>
    /// The rows from north to south. A cell is a terrain letter (B and the faction's letter for a capital), then "t" for a
    /// tunnel or "e" for an encounter; the digit before it names its rivers on the western edges, the digit after it those on
    /// the eastern ones. Every river stands on both hexes that share it.
    /// </summary>
    static readonly string[] hexMapLayout =
    [
        "   .    Bb   .    .    Bn   .    .    .",
        " .    M    F    Ve6 6W    O6  2V    . ",
        "   L   4Oe   L   1Ot3 2Me6 3F4  4Fe4  .",
        " Bp   W3  6Mt   W    L   1Wt6 3V1  1Br",
        "  4F4  4Ve5  L    X    M2  7Oe   M    .",
        " We5 5W5  5Ft   O    L    Vt1  L    . ",
        "  1M1  1Ve3 2Ve4 4Ot4 4W    Me   O    .",
        " Bs   O    L   1F1  1Me3 2V    F    Bd",
        "   .    .    Bc   V    .    .    .    .",
    ];

    const int EasternEdges = 3;

    public void InitMap()
    {
        bases.Clear();
        foreach (var list in (List<GameHex>[])[tunnels, lakes, villages, mountains, farms, tundras, forest])
            list.Clear();
        foreach (var (x, y, cell) in LayoutCells())
            hexMap[x, y] = CreateHex(x, y, cell);
    }

    /// <summary>Puts the encounters back where the layout has them.</summary>
    public void RestoreEncounters()
    {
        foreach (var (x, y, cell) in LayoutCells())
            hexMap[x, y].hasEncounter |= HasMarker(cell, 'e');
    }

    /// <summary>Whether the layout has an encounter there, also in lessons and challenges, which take them away.</summary>
    public static bool HasPlaceForEncounter(int x, int y) => LayoutCells().Any(place => (place.X, place.Y) == (x, y) && HasMarker(place.Cell, 'e'));

    public void RemoveEncounters()
    {
        foreach (var hex in hexMap)
            hex.hasEncounter = false;
    }

    static IEnumerable<(int X, int Y, string Cell)> LayoutCells()
    {
        for (var y = 0; y < BOARD_SIZE_Y; y++)
        {
            var cells = hexMapLayout[y].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var x = 0; x < BOARD_SIZE_X; x++)
                yield return (x, y, cells[x]);
        }
    }

    GameHex CreateHex(int x, int y, string cell)
    {
        var hex = new GameHex(gameManager) { gameBoard = this, posX = x, posY = y };
        if (char.IsAsciiDigit(cell[0]))
            hex.riverMask = cell[0] - '0';
        if (char.IsAsciiDigit(cell[^1]))
            hex.riverMask |= (cell[^1] - '0') << EasternEdges;

        var terrain = cell.TrimStart(Digits);
        hex.hexType = TerrainOf(terrain[0]);
        ListOf(hex.hexType)?.Add(hex);
        if (hex.hexType == HexType.factory)
            factory = hex;
        if (hex.hexType == HexType.capital)
        {
            hex.factionBase = FactionOf(terrain[1]);
            bases.Add(hex.factionBase, hex);
        }

        hex.hasEncounter = HasMarker(cell, 'e');
        hex.hasTunnel = HasMarker(cell, 't');
        if (hex.hasTunnel)
            tunnels.Add(hex);
        return hex;
    }

    static readonly char[] Digits = [.. "0123456789"];

    static bool HasMarker(string cell, char marker) => cell.Contains(marker);

    static HexType TerrainOf(char letter) => letter switch
    {
        'B' => HexType.capital,
        'F' => HexType.farm,
        'L' => HexType.lake,
        'M' => HexType.mountain,
        'O' => HexType.tundra,
        'V' => HexType.village,
        'W' => HexType.forest,
        'X' => HexType.factory,
        _ => HexType.forbidden,
    };

    static Faction FactionOf(char letter) => letter switch
    {
        'b' => Faction.Raruda,
        'c' => Faction.Varuza,
        'd' => Faction.Dovida,
        'n' => Faction.Rovuzu,
        'p' => Faction.Dezevez,
        'r' => Faction.Dudaror,
        's' => Faction.Vuveve,
        _ => throw new ArgumentOutOfRangeException(nameof(letter), letter, "No faction has this letter"),
    };

    List<GameHex>? ListOf(HexType terrain) => terrain switch
    {
        HexType.mountain => mountains,
        HexType.forest => forest,
        HexType.farm => farms,
        HexType.tundra => tundras,
        HexType.village => villages,
        HexType.lake => lakes,
        _ => null,
    };
}
