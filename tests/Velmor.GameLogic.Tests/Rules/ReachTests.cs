/*
 * Checks where a unit may go, mostly through MoveRange. Start builds a match with the workers
 * taken off, the test puts its pieces down, and Reach turns the range into coordinates in the
 * order the search found them. Several tests compare whole lists, so a change in search order
 * fails them even when the hexes are the same. The last two tests read the map itself, in which
 * each reached hex leads to the one before it.
 */
namespace Velmor.GameLogic.Tests.Rules;

public class ReachTests
{
    static readonly Faction[] everybody = Enum.GetValues<Faction>();

    static (GameManager Match, Player Player) Start(Faction faction, params Faction[] others)
    {
        var match = Matches.Local([faction, .. others]);
        // Workers start beside their capitals, where they would block some of the ways.
        foreach (var player in match.players)
            player.matPlayer.workers.Clear();
        // The worker lists were emptied directly, without a move, so ownership has to be
        // recomputed by hand.
        match.gameBoard.UpdateHexOwnerships();
        return (match, match.Turn(faction));
    }

    /// <summary>
    /// The first key of the range is the hex the unit stands on, with no hex before it; skipping it
    /// means that a unit that is held gives an empty list.
    /// </summary>
    static List<(int, int)> Reach(Unit unit, int moves = 1)
        => [.. unit.Owner.gameManager.gameBoard.MoveRange(unit, moves).Keys.Skip(1).Select(hex => (hex.posX, hex.posY))];

    [Fact]
    public void Tunnels_are_joined_and_workers_stay_away_from_units()
    {
        var (match, player) = Start(Faction.Dezevez, Faction.Rovuzu);
        match.Player(Faction.Rovuzu).AddMech(match.Hex(5, 5));
        // (3, 3) and (2, 3) lie beside (3, 2), the others are reached through the tunnel. The
        // enemy mech on (5, 5) keeps the worker out, while the mech below may go there and fight.
        Assert.Equal([(3, 3), (2, 3), (5, 3), (2, 5), (3, 6)], Reach(player.AddWorker(match.Hex(3, 2))));
        Assert.Equal([(3, 3), (2, 3), (5, 3), (2, 5), (5, 5), (3, 6)], Reach(player.AddMech(match.Hex(3, 2))));
    }

    [Fact]
    public void A_mine_is_a_tunnel_for_its_owner()
    {
        var (match, player) = Start(Faction.Dezevez, Faction.Rovuzu);
        var mine = match.Hex(6, 7);
        player.AddBuilding(BuildingType.Mine, mine);
        Assert.Contains((6, 7), Reach(player.AddMech(match.Hex(3, 2))));
        Assert.Contains((3, 2), Reach(player.AddWorker(mine)));
        // Same starting hex, other owner: the mine joins the tunnels for Dezevez but not for
        // Rovuzu.
        Assert.DoesNotContain((6, 7), Reach(match.Player(Faction.Rovuzu).AddMech(match.Hex(3, 2))));
    }

    [Fact]
    public void Encounters_traps_and_battles_hold_a_unit()
    {
        var (match, player) = Start(Faction.Dezevez, Faction.Dovida);
        var character = player.character.At(match.Hex(1, 4));
        // The unused encounter on (1, 4) holds the character but not a mech; marking it as used
        // lets the character go.
        Assert.Empty(Reach(character));
        Assert.NotEmpty(Reach(player.AddMech(match.Hex(1, 4))));
        match.Hex(1, 4).encounterUsed = true;
        Assert.NotEmpty(Reach(character));

        var trapper = match.Player(Faction.Dovida);
        var trap = new TrapToken(match) { Owner = trapper, Armed = true };
        match.Hex(3, 5).Token = trap;
        character.At(match.Hex(3, 5));
        // A trap holds the unit if it is armed and belongs to someone else. The next two checks
        // change one condition at a time: own but armed, then foreign but disarmed.
        Assert.Empty(Reach(character));
        trap.Owner = player;
        Assert.NotEmpty(Reach(character));
        (trap.Owner, trap.Armed) = (trapper, false);
        Assert.NotEmpty(Reach(character));

        trapper.AddMech(match.Hex(3, 3));
        var mech = player.AddMech(match.Hex(3, 5));
        // Setting the position directly puts the mech on the enemy's hex without MoveTo; the range
        // depends on who shares the hex now, not on how the unit came there.
        mech.position = match.Hex(3, 3);
        Assert.Empty(Reach(mech));
    }

    [Fact]
    public void Lakes_and_capitals_need_abilities()
    {
        var (match, player) = Start(Faction.Dezevez, Faction.Rovuzu);
        var mech = player.AddMech(match.Hex(3, 3));
        // Ten moves rule out that lakes and capitals are missing merely because they are too far
        // away.
        Assert.DoesNotContain(Reach(mech, 10), hex => match.Hex(hex.Item1, hex.Item2).hexType is HexType.lake or HexType.capital);
        player.UnlockSkills(1);
        Assert.Contains((4, 3), Reach(mech));
        mech.At(match.Hex(4, 3));
        // Standing on a lake, the mech reaches six further lakes in one move. The worker below has
        // the same player and skill, yet (2, 4) stays closed to it.
        Assert.Equal(6, Reach(mech).Count(hex => match.Hex(hex.Item1, hex.Item2).hexType == HexType.lake));
        Assert.DoesNotContain((2, 4), Reach(player.AddWorker(match.Hex(3, 5))));
    }

    [Fact]
    public void Wayfare_leads_to_free_capitals_and_in_a_full_match_to_empty_farms()
    {
        var (match, player) = Start(Faction.Varuza, Faction.Rovuzu);
        player.UnlockSkills(1);
        var mech = player.AddMech(match.Hex(3, 5));
        // One move leads to six capitals from the middle of the board, with (4, 0) left out while
        // Rovuzu is in the match.
        Assert.Equal(6, Reach(mech).Count(hex => match.Hex(hex.Item1, hex.Item2).hexType == HexType.capital));
        Assert.DoesNotContain((4, 0), Reach(mech));

        (match, player) = Start(Faction.Varuza, [.. everybody.Where(faction => faction is not (Faction.Varuza or Faction.Dovida))]);
        player.UnlockSkills(1);
        mech = player.AddMech(match.Hex(3, 3));
        match.Player(Faction.Rovuzu).AddWorker(match.Hex(2, 1));
        match.Player(Faction.Rovuzu).AddBuilding(BuildingType.Armory, match.gameBoard.farms[^1]);
        var farms = match.gameBoard.farms.Where(farm => farm != match.Hex(2, 1)).Select(farm => (farm.posX, farm.posY));
        // Farms come last in the range, in the order of the board's own list. The farm with the
        // worker is filtered from the expected hexes, the one with the armory is not: a structure
        // alone does not close a farm.
        Assert.Equal(farms, Reach(mech).TakeLast(6));
    }

    /// <summary>
    /// Each pair of digits is one hex, x before y, so "13 04" means (1, 3) and then (0, 4). With
    /// skill 0 a Dezevez mech also reaches (2, 3), which its worker cannot; for Rovuzu it is the
    /// worker that gets further, to (2, 5).
    /// </summary>
    [Theory]
    [InlineData(Faction.Dezevez, UnitType.Mech, "13 04 23")]
    [InlineData(Faction.Dezevez, UnitType.Worker, "13 04")]
    [InlineData(Faction.Rovuzu, UnitType.Mech, "13 04 15 23")]
    [InlineData(Faction.Rovuzu, UnitType.Worker, "13 04 15 23 25")]
    [InlineData(Faction.Raruda, UnitType.Mech, "13 04 23 25")]
    [InlineData(Faction.Dovida, UnitType.Mech, "13 04 15 23 25")]
    public void Rivers_are_crossed_as_the_faction_can(Faction faction, UnitType type, string expected)
    {
        var (match, player) = Start(faction, Faction.Varuza);
        player.UnlockSkills(0);
        Unit unit = type == UnitType.Mech ? player.AddMech(match.Hex(1, 4)) : player.AddWorker(match.Hex(1, 4));
        Assert.Equal(expected, string.Join(' ', Reach(unit).Select(hex => $"{hex.Item1}{hex.Item2}")));
    }

    [Fact]
    public void Dovida_does_not_cross_two_rivers_in_a_row()
    {
        var (match, player) = Start(Faction.Dovida, Faction.Rovuzu);
        player.UnlockSkills(0);
        var mech = player.AddMech(match.Hex(0, 4));
        // From (1, 4) the table above gives Dovida five hexes; with true as the second argument
        // the crossings to (1, 5), (2, 3) and (2, 5) drop out.
        Assert.Equal([match.Hex(1, 3), match.Hex(0, 4)], match.Hex(1, 4).GetFieldsAccessible(mech, true));
        // Behind the river lies a forest with rivers on four sides.
        var reach = match.gameBoard.MoveRange(mech, 2);
        // A step's key is the hex reached and its value the hex before it, so this says that no
        // way leads on from (1, 5) across a second river. (2, 5) is still found, through (1, 4),
        // because the step to (1, 4) crossed none.
        Assert.DoesNotContain(reach, step => step.Value == match.Hex(1, 5) && match.Hex(1, 5).IsRiverBetween(step.Key));
        Assert.Same(match.Hex(1, 4), reach[match.Hex(2, 5)]);
    }

    [Fact]
    public void The_distances_tell_the_shortest_way()
    {
        var (match, player) = Start(Faction.Rovuzu, Faction.Dezevez);
        var mech = player.AddMech(match.Hex(3, 3));
        var reach = match.gameBoard.MoveRange(mech, 3, out var distances);
        Assert.Equal(reach.Keys, distances.Keys);
        Assert.Null(reach[match.Hex(3, 3)]);
        // The start is skipped since it has no hex before it; each other hex must be one step
        // further than its predecessor. With zero moves the start alone remains.
        Assert.All(reach.Skip(1), step => Assert.Equal(distances[step.Key], distances[step.Value!] + 1));
        Assert.Single(match.gameBoard.MoveRange(mech, 0));
    }
}
