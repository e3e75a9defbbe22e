/*
 * Checks the map: its terrains, rivers and neighbours, who holds a hex, and how a board is written
 * and read. The tests work on one local match and reach its hexes by column and row. Ownership
 * follows from the units and structures on a hex, so the tests place and move these and then look
 * at Owner and Enemy.
 */
namespace Velmor.GameLogic.Tests.Rules;

public class BoardTests
{
    /// <summary>
    /// xUnit makes a new instance for each test, so hexes changed in one do not reach the next.
    /// </summary>
    readonly GameManager match = Matches.Local(Faction.Dezevez, Faction.Rovuzu);

    GameBoard Board => match.gameBoard;

    [Fact]
    public void The_board_has_its_terrains_tunnels_encounters_and_capitals()
    {
        var hexes = Board.hexMap.Cast<GameHex>().ToList();
        // The array also has cells outside the map, marked forbidden. The six terrains below make
        // 46 hexes, and the factory and seven capitals bring them to 54.
        Assert.Equal(54, hexes.Count(hex => hex.hexType != HexType.forbidden));
        Assert.Equal((9, 8, 8, 7, 7, 7),
            (Board.villages.Count, Board.mountains.Count, Board.tundras.Count, Board.farms.Count, Board.forest.Count, Board.lakes.Count));
        Assert.Equal([(3, 2), (2, 3), (5, 3), (2, 5), (5, 5), (3, 6)], Board.tunnels.Select(hex => (hex.posX, hex.posY)));
        Assert.Equal(11, hexes.Count(hex => hex.hasEncounter));
        Assert.Same(match.Hex(3, 4), Board.factory);
        Assert.Equal([Faction.Raruda, Faction.Rovuzu, Faction.Dezevez, Faction.Dudaror, Faction.Vuveve, Faction.Dovida, Faction.Varuza], Board.bases.Keys);
        Assert.All(Board.bases, capital => Assert.Equal(capital.Key, capital.Value.factionBase));
    }

    [Fact]
    public void Both_hexes_beside_a_river_know_it()
    {
        foreach (var hex in Board.hexMap)
            Assert.All(hex.GetNeighboursAll(), neighbour => Assert.Equal(hex.IsRiverBetween(neighbour), neighbour.IsRiverBetween(hex)));
        Assert.True(match.Hex(3, 1).IsRiverBetween(match.Hex(4, 1)));
        Assert.False(match.Hex(3, 1).IsRiverBetween(match.Hex(2, 1)));
        // Hexes that do not touch have no river between them, and asking is no error.
        Assert.False(match.Hex(3, 1).IsRiverBetween(match.Hex(5, 5)));
    }

    /// <summary>
    /// Even rows lie half a hex to the right: from (3, 2) the two upper neighbours are (3, 1) and
    /// (4, 1). Null comes back at the rim, and also for a mask of two edges, as only a single edge
    /// names a neighbour.
    /// </summary>
    [Theory]
    [InlineData(3, 1, EdgeMask.E, 4, 1)]
    [InlineData(3, 1, EdgeMask.SE, 3, 2)]
    [InlineData(3, 2, EdgeMask.NW, 3, 1)]
    [InlineData(3, 2, EdgeMask.NE, 4, 1)]
    [InlineData(1, 3, EdgeMask.SW, 0, 4)]
    [InlineData(1, 0, EdgeMask.NE, null, null)]
    [InlineData(7, 3, EdgeMask.E, null, null)]
    [InlineData(3, 2, EdgeMask.NW | EdgeMask.W, null, null)]
    public void Rows_are_offset_by_half_a_hex(int x, int y, EdgeMask edge, int? neighbourX, int? neighbourY)
    {
        var neighbour = match.Hex(x, y).GetNeighbour(edge);
        Assert.Equal((neighbourX, neighbourY), (neighbour?.posX, neighbour?.posY));
    }

    [Fact]
    public void Units_control_a_hex_before_structures_and_the_attacker_only_when_alone()
    {
        var hex = match.Hex(3, 3);
        var (builder, attacker) = (match.Player(Faction.Dezevez), match.Player(Faction.Rovuzu));
        // The structure alone makes its builder the owner, though no unit is there.
        builder.AddBuilding(BuildingType.Armory, hex);
        Assert.Same(builder, hex.Owner);
        Assert.Equal(0, hex.GetOwnerUnitCount());

        var worker = builder.AddWorker(hex);
        var mech = attacker.AddMech(match.Hex(4, 4));
        // Setting the position by itself does not enter the attacker, so Enemy and UpdateOwnership
        // follow by hand. The later calls of At need no such help.
        mech.position = hex;
        hex.Enemy = attacker;
        hex.UpdateOwnership();
        Assert.Equal((builder, attacker), (hex.Owner, hex.Enemy));
        Assert.True(hex.Conflict(mech));
        Assert.False(hex.Conflict(worker));

        // With the last unit of the builder gone, the attacker becomes owner in spite of the
        // armory and is no longer the enemy. Once the mech leaves too, the structure decides
        // again.
        worker.At(match.Hex(4, 4));
        Assert.Equal((attacker, null), (hex.Owner, hex.Enemy));
        mech.At(match.Hex(4, 4));
        Assert.Same(builder, hex.Owner);
    }

    [Fact]
    public void Reading_a_board_leaves_nothing_of_the_match_before()
    {
        match.Hex(3, 1).encounterUsed = true;
        match.Hex(3, 1).resources[ResourceType.wood] = 2;
        match.Hex(3, 1).resources[ResourceType.food] = 1;
        var text = XmlText.Write(Board);
        // Hexes in their initial state are left out. R2 is the food and R3 the wood, whatever
        // order they were set in.
        Assert.Equal("<Item><Hex X=\"3\" Y=\"1\" EncUsed=\"True\" R2=\"1\" R3=\"2\" /></Item>", text);

        // These hexes are not in the text, so reading has to reset the whole board and not just
        // the hex it finds there.
        match.Hex(4, 2).encounterTaken = true;
        match.Hex(4, 2).hasEncounter = false;
        match.Hex(0, 4).resources[ResourceType.oil] = 5;
        match.Player(Faction.Dezevez).AddBuilding(BuildingType.Mill, match.Hex(0, 4));
        XmlText.Read(text, Board);
        Assert.Equal(text, XmlText.Write(Board));
        Assert.True(match.Hex(4, 2).hasEncounter);
        Assert.Null(match.Hex(0, 4).Building);
        Assert.Null(match.Hex(0, 4).Owner);
        Assert.Equal(ResourceType.food, match.Hex(3, 1).GetFirstAvaliableResource());
        // Nothing is left on this hex, yet the answer is oil. The result alone does not prove that
        // a resource is there.
        Assert.Equal(ResourceType.oil, match.Hex(0, 4).GetFirstAvaliableResource());
    }
}
