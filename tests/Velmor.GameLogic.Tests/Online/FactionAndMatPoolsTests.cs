/*
 * Checks the pools from which the seats of an online room get their faction and mat. MayTake
 * judges a pair, Draw finds one, Take removes it from the pools and GiveBack returns it. The
 * personFollows argument tells whether someone still needs a valid pair from what is left, which
 * can forbid a pair that is fine in itself.
 */
namespace Velmor.GameLogic.Tests.Online;

public class FactionAndMatPoolsTests
{
    /// <summary>
    /// Shares its name with System.Random, which does no harm: after new the compiler looks for a
    /// type and passes over the constant.
    /// </summary>
    const int Random = FactionAndMatPools.Random;

    /// <summary>
    /// The second row leaves Dudaror with Patriotic, which is allowed. The fourth is refused
    /// although nobody follows, because other pairs are still there.
    /// </summary>
    [Theory]
    [InlineData(Faction.Rovuzu, PlayerMatType.Patriotic, true, false)]      // Dudaror with Industrial would be left
    [InlineData(Faction.Rovuzu, PlayerMatType.Industrial, true, true)]
    [InlineData(Faction.Rovuzu, PlayerMatType.Patriotic, false, true)]      // nobody has to take the rest
    [InlineData(Faction.Dudaror, PlayerMatType.Industrial, false, false)]
    [InlineData(Faction.Vuveve, PlayerMatType.Industrial, false, false)]    // taken already
    public void A_pick_is_neither_too_strong_nor_leaves_the_next_person_without_one(Faction faction, PlayerMatType mat, bool personFollows, bool valid)
    {
        var pools = Left([Faction.Rovuzu, Faction.Dudaror], [PlayerMatType.Industrial, PlayerMatType.Patriotic]);

        Assert.Equal(valid, pools.MayTake((int)faction, (int)mat, personFollows));
    }

    [Fact]
    public void Whole_rooms_of_random_picks_end_with_valid_pairs_only()
    {
        // The fixed seed makes a failing room come back in the next run.
        var random = new Random(4);
        for (var room = 0; room < 2000; room++)
        {
            var pools = new FactionAndMatPools(expansion: room % 2 == 0);
            // The Random entry is in the list too, hence the minus one. The count includes the
            // seat being served, so seats > 1 means that a person follows.
            for (var seats = pools.Factions.Count - 1; seats > 0; seats--)
            {
                var (faction, mat) = pools.Draw(Random, Random, seats > 1, random);
                // Has to be asked before Take, which removes the pair from the pools.
                Assert.True(pools.MayTake(faction, mat, seats > 1));
                // MayTake alone would not do, since it lets the last seat have a banned pair when
                // nothing else is left. Careful draws must never get there.
                Assert.False(FactionAndMatPools.IsBanned(faction, mat));
                pools.Take(faction, mat);
            }
        }
    }

    [Fact]
    public void The_last_seat_gets_even_a_banned_pair_if_there_is_no_other()
    {
        var pools = Left([Faction.Dudaror], [PlayerMatType.Industrial]);

        var pick = pools.Draw(Random, Random, personFollows: false, new Random(1));

        Assert.Equal(((int)Faction.Dudaror, (int)PlayerMatType.Industrial), pick);
        Assert.True(pools.MayTake(pick.Faction, pick.Mat, personFollows: false));
    }

    [Fact]
    public void What_a_leaver_had_can_be_taken_again_and_random_stays_last()
    {
        var pools = new FactionAndMatPools(expansion: false);
        pools.Take((int)Faction.Vuveve, (int)PlayerMatType.Industrial);
        Assert.False(pools.MayTake((int)Faction.Vuveve, (int)PlayerMatType.Industrial, true));

        pools.GiveBack((int)Faction.Vuveve, (int)PlayerMatType.Industrial);

        Assert.True(pools.MayTake((int)Faction.Vuveve, (int)PlayerMatType.Industrial, true));
        // A value that was simply appended would now stand behind Random.
        Assert.Equal((Random, Random), (pools.Factions[^1], pools.Mats[^1]));
    }

    /// <summary>
    /// Keeps the Random entry, as in full pools. A faction or mat that the pools lack without the
    /// expansion would not be added, only missing.
    /// </summary>
    static FactionAndMatPools Left(Faction[] factions, PlayerMatType[] mats)
    {
        var pools = new FactionAndMatPools(expansion: false);
        pools.Factions.RemoveAll(value => value != Random && !factions.Contains((Faction)value));
        pools.Mats.RemoveAll(value => value != Random && !mats.Contains((PlayerMatType)value));
        return pools;
    }
}
