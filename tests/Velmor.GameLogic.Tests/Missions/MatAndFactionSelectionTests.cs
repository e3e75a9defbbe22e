/*
 * Deals factions and player mats to seats many times over and looks for a pair or an owner that
 * the rules forbid. Deal prepares a GameManager with its map and card decks and passes the seats
 * to CreatePlayerList, where expansion and balanced apply to the match and HasExpansion to a
 * single seat. IsTooStrong asks the game's own rule, so the tests hold no second table of banned
 * pairs. No seed is set, so results may differ from run to run.
 */
using PlayerEntry = Velmor.GameLogic.MatAndFactionSelection.PlayerEntry;

namespace Velmor.GameLogic.Tests.Missions;

public class MatAndFactionSelectionTests
{
    /// <summary>
    /// Leaves the choice to the deal. Seven seats that pass it as their faction still end up with
    /// seven different ones.
    /// </summary>
    const int Any = 7;
    /// <summary>
    /// A single deal could miss a forbidden pair by luck, hence the repetition.
    /// </summary>
    const int Deals = 200;

    [Theory]
    [InlineData(5, false)]
    [InlineData(7, true)]
    public void Every_faction_and_mat_is_dealt_once_and_no_pair_is_too_strong(int seats, bool expansion)
    {
        for (var i = 0; i < Deals; i++)
        {
            var players = Deal(expansion, balanced: true, [.. Enumerable.Repeat((Any, Any, true), seats)]);
            Assert.Equal(seats, players.Select(player => player.matFaction.faction).Distinct().Count());
            Assert.Equal(seats, players.Select(player => player.matPlayer.matType).Distinct().Count());
            Assert.DoesNotContain(players, IsTooStrong);
            // Seven seats use up all seven factions, so those of the expansion must turn up; the
            // five seats without it must get none.
            Assert.Equal(expansion, players.Exists(player => MatAndFactionSelection.IsDLCFaction(player.matFaction.faction)));
        }
    }

    [Fact]
    public void Whoever_does_not_want_balance_gets_the_strong_pairs_too()
    {
        Assert.Contains(Enumerable.Range(0, Deals), _ =>
        {
            // Goes through Init instead of Deal, so the balanced flag is followed from there. One
            // strong pair in 200 matches is enough.
            var match = new GameManager();
            match.Init([.. Enumerable.Repeat(new PlayerEntry("", 0, true, Any, Any, Guid.Empty), 7)], false, expansion: true, balanced: false);
            return match.players.Exists(IsTooStrong);
        });
    }

    [Fact]
    public void What_belongs_to_the_expansion_goes_to_seats_that_have_it_or_chose_it()
    {
        for (var i = 0; i < Deals; i++)
        {
            // The first seat neither has the expansion nor chose from it, the second lacks it but
            // chose Raruda, the third has it.
            var players = Deal(true, false, (Any, Any, false), ((int)Faction.Raruda, Any, false), (Any, Any, true));
            Assert.Equal(Faction.Raruda, players[1].matFaction.faction);
            Assert.False(MatAndFactionSelection.IsDLCFaction(players[0].matFaction.faction));
            // Choosing a faction of the expansion does not open its mats to that seat, so the
            // second one is checked as well.
            Assert.All(players[..2], player => Assert.False(MatAndFactionSelection.IsDLCPlayerMatType(player.matPlayer.matType)));
        }
    }

    [Fact]
    public void Balance_gives_way_only_where_the_seats_leave_no_other_place()
    {
        // The last seat chose the mat that Dudaror must not have, and only Dudaror is left.
        var players = Deal(false, true,
            ((int)Faction.Varuza, Any, true), ((int)Faction.Rovuzu, Any, true), ((int)Faction.Dezevez, Any, true),
            ((int)Faction.Vuveve, Any, true), (Any, (int)PlayerMatType.Industrial, true));
        Assert.Equal(Faction.Dudaror, players[4].matFaction.faction);
    }

    [Fact]
    public void The_last_free_mat_is_kept_from_the_faction_that_must_not_have_it()
    {
        for (var i = 0; i < Deals; i++)
        {
            var players = Deal(false, true,
                (Any, Any, true), (Any, (int)PlayerMatType.Agricultural, true), (Any, (int)PlayerMatType.Mechanical, true),
                (Any, (int)PlayerMatType.Engineering, true), (Any, (int)PlayerMatType.Patriotic, true));
            Assert.DoesNotContain(players, IsTooStrong);
        }
    }

    [Fact]
    public void Seats_that_leave_the_pools_too_small_still_get_a_faction_each()
    {
        // Raruda belongs to the expansion, so at most six factions are open to these seven seats.
        // The deal must reach beyond them without repeating one.
        var players = Deal(true, true, [.. Enumerable.Repeat((Any, Any, false), 7)]);
        Assert.Equal(7, players.Select(player => player.matFaction.faction).Distinct().Count());
    }

    static bool IsTooStrong(Player player)
        => MatAndFactionSelection.FactionIsOverpoweredWithPlayerMat(player.matFaction.faction, player.matPlayer.matType);

    /// <summary>
    /// Players come back in the order of the seats, which the tests that look at players[1] or
    /// players[4] rely on.
    /// </summary>
    static List<Player> Deal(bool expansion, bool balanced, params (int Faction, int Mat, bool HasExpansion)[] seats)
    {
        var match = new GameManager();
        match.InitMap();
        match.SetCardDecks(seats.Length);
        return MatAndFactionSelection.CreatePlayerList(match,
            [.. seats.Select(seat => new PlayerEntry("", 0, seat.HasExpansion, seat.Faction, seat.Mat, Guid.Empty))], expansion, balanced);
    }
}
