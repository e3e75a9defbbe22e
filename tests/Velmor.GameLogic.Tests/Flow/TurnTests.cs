/*
 * Checks the order of turns, neighbours, the search for human players, and which device acts and
 * reports in local and online matches. Each test builds its match through Matches, moves the
 * current player with Turn or NextTurn and reads the state back from the GameManager. Devices are
 * imitated by the owner given to Matches.Online: playerId becomes the index of that player, or -1
 * for the server. Tests that watch messages subscribe to ActionWasSent after the set-up, so what
 * they collect comes from the calls under test.
 */
using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Tests.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Tests.Flow;

public class TurnTests
{
    /// <summary>
    /// The order matters: Matches hands out mats by position, so Dezevez begins, and three[..2]
    /// leaves Varuza free to be seated as a bot.
    /// </summary>
    static readonly Faction[] three = [Faction.Dezevez, Faction.Rovuzu, Faction.Varuza];

    [Fact]
    public void The_lowest_mat_starts_and_the_others_follow_around_the_board()
    {
        var match = Matches.Local(Faction.Varuza, Faction.Dezevez, Faction.Rovuzu);
        Assert.Equal([Faction.Varuza, Faction.Dezevez, Faction.Rovuzu], match.GetPlayersFactions());
    }

    [Fact]
    public void A_turn_passes_on_and_a_full_round_counts()
    {
        var match = Matches.Local(three);
        var first = match.PlayerCurrent!;
        match.ChooseSection(2);
        // A second choice in the same turn changes nothing: section 2 stays in force.
        match.ChooseSection(3);
        Assert.Equal(2, first.currentMatSection);
        first.wonBattle = true;

        Assert.Same(match.players[1], match.NextTurn());
        // Ending the turn moves section 2 to lastMatSection, puts -1 (none chosen) in its place
        // and clears wonBattle. TurnCount stays 0 because two players have yet to play.
        Assert.Equal((2, -1, 0, false), (first.lastMatSection, first.currentMatSection, match.TurnCount, first.wonBattle));
        match.NextTurn();
        Assert.Same(first, match.NextTurn());
        Assert.Equal(1, match.TurnCount);
    }

    [Fact]
    public void Neighbours_are_the_next_factions_on_both_sides()
    {
        var four = Matches.Local(Faction.Dezevez, Faction.Rovuzu, Faction.Varuza, Faction.Vuveve);
        Assert.Equal([Faction.Varuza, Faction.Dezevez], NeighboursOf(four, Faction.Rovuzu));
        // The next faction comes first in the result, then the previous one. Vuveve sits last, so
        // its next neighbour wraps round to Dezevez.
        Assert.Equal([Faction.Dezevez, Faction.Varuza], NeighboursOf(four, Faction.Vuveve));
        var two = Matches.Local(Faction.Dezevez, Faction.Rovuzu);
        // With two players, next and previous are the same one, who must be listed once.
        Assert.Equal([Faction.Dezevez], NeighboursOf(two, Faction.Rovuzu));

        static IEnumerable<Faction> NeighboursOf(GameManager match, Faction faction)
            => match.GetPlayerNeighbours(match.GetPlayerByFaction(faction)!).Select(player => player.matFaction.faction);
    }

    [Fact]
    public void The_nearest_person_is_found_past_the_bots_or_is_oneself()
    {
        // Seen from Varuza, a bot sits on either side, so both searches have to step over one to
        // reach Dezevez.
        var match = Matches.Local([Faction.Dezevez, Faction.Varuza], [Faction.Rovuzu, Faction.Vuveve]);
        match.Turn(Faction.Varuza);
        Assert.Equal(Faction.Dezevez, match.GetNextHumanPlayer()!.matFaction.faction);
        Assert.Equal(Faction.Dezevez, match.GetPreviousHumanPlayer()!.matFaction.faction);
        match.GetNextHumanPlayer()!.IsHuman = false;
        Assert.Same(match.PlayerCurrent, match.GetNextHumanPlayer());
    }

    [Fact]
    public void Every_device_knows_whether_it_acts()
    {
        var owner = Matches.Online(Faction.Rovuzu, three[..2], Faction.Varuza);
        var server = Matches.Online(null, three[..2], Faction.Varuza);
        // Has the same owner as the first device, so spectator mode alone accounts for the
        // different answers.
        var spectator = Matches.Online(Faction.Rovuzu, three[..2], Faction.Varuza);
        spectator.StartSpectatorMode();
        var local = Matches.Local(three[..2], [Faction.Varuza]);

        Assert.Equal([false, true, false], Turns(owner));
        Assert.Equal([false, false, true], Turns(server));
        Assert.Equal([false, false, false], Turns(spectator));
        Assert.Equal([true, true, true], Turns(local));
        Assert.Equal((false, true, true), (owner.IsServer, server.IsServer, local.IsAIHotSeat == false));

        // Runs lazily: each step first makes it that faction's turn and then asks, so the answers
        // line up with the order of three.
        static IEnumerable<bool> Turns(GameManager match)
        {
            foreach (var faction in three)
            {
                match.Turn(faction);
                yield return match.IsMyTurn();
            }
        }
    }

    [Fact]
    public void Only_the_device_that_acts_tells_the_others()
    {
        var sent = new List<Type>();
        // Both devices go through the same turn of Dezevez and share one list. The two expected
        // messages are those of the owner Dezevez; the device of Rovuzu adds none.
        foreach (var owner in new[] { Faction.Dezevez, Faction.Rovuzu })
        {
            var match = Matches.Online(owner, three);
            match.Turn(Faction.Dezevez);
            match.ActionWasSent += message => sent.Add(message.GetType());
            match.ChooseSection(1);
            match.NextTurn();
        }
        Assert.Equal([typeof(ChooseSectionMessage), typeof(EndTurnMessage)], sent);

        var watcher = Matches.Online(null, three[..2], Faction.Varuza);
        watcher.StartSpectatorMode();
        watcher.Turn(Faction.Varuza);
        watcher.ActionWasSent += message => Assert.Fail($"Whoever only watches a bot sends {message}");
        watcher.ChooseSection(1);
        watcher.NextTurn();
    }

    [Fact]
    public void A_bonus_that_waits_for_a_leaver_is_taken_by_the_device_that_plays_the_bots()
    {
        var match = Matches.Online(null, [Faction.Rovuzu, Faction.Varuza], Faction.Dezevez);
        var bot = match.Turn(Faction.Dezevez);
        var leaver = match.GetPlayerByFaction(Faction.Varuza)!;
        leaver.Enlist(DownActionType.Deploy);
        // Leaves the coming bonus open for its player, so that it is still waiting when the player
        // is replaced.
        leaver.automaticGain.Clear();
        match.StartBottom(DownActionType.Deploy);
        match.PayFrom(bot.Field());
        match.Choose<GainMech>(gain => gain.SetMechAndLocation(new Mech(match, bot, 1), bot.Field(), 1));
        Assert.Same(leaver, match.actionManager.GetLastBonusAction()!.GetPlayer());
        var coins = leaver.Coins;

        match.OverridePlayerWithAI(Faction.Varuza);

        Assert.Equal((false, coins + 1, null), (leaver.IsHuman, leaver.Coins, match.actionManager.GetLastBonusAction()));
    }
}
