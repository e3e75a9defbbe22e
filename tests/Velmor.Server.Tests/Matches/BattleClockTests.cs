/*
 * Checks who is waited for, and whose time runs, while a battle is being fought in a match hosted
 * by the server. Each test builds a MatchParty, steps it until the battle reaches the wanted
 * state, and then lets time pass, lets someone leave or sends a request. The server's view is read
 * from party.Host and the rules' view from party.Match; the two may name different players,
 * because the player at turn stays the same while the battle asks the other side.
 */
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server.Tests.Matches;

/// <summary>Before and after a fight a battle waits for one side, which need not be the player at turn.</summary>
public class BattleClockTests
{
    /// <summary>
    /// Gives the human whom the battle asks in one of these two stages, or null if nobody is asked,
    /// a bot is, or it is the player at turn himself.
    /// </summary>
    static Player? AskedOutOfTurn(MatchParty party) =>
        party.Match.combatManager is { stage: CombatStage.Diversion or CombatStage.EndingTheBattle, actualPlayer: { IsHuman: true } asked }
            && asked != party.Match.PlayerCurrent ? asked : null;

    [Fact]
    public void Whoever_is_asked_in_a_battle_pays_with_his_own_time_and_the_match_goes_on_without_him()
    {
        const int Hour = 3600;
        using var party = new MatchParty(people: 2, bots: 0, seed: 6, change: room => (room.IsAsynchronous, room.PlayerClockTime) = (true, 60));
        party.PlayTo(round: 1);
        party.Equip();
        party.StepUntil(() => AskedOutOfTurn(party) != null);
        var late = party.Host.SeatOf((int)AskedOutOfTurn(party)!.matFaction.faction)!.Id;
        var atTurn = party.Host.Seats.Find(seat => seat.Id != late)!;
        var before = atTurn.TimeLeft;
        // The list of games shows it as his turn, although PlayerCurrent is the other player.
        Assert.True(Assert.Single(party.Server.Core.Matches.GamesOf(late)).IsPlayerTurn);

        // Half an hour goes by on the account of the one who is asked. The player at turn may lose
        // at most 5 in it.
        party.Server.Pass(Hour / 2);
        Assert.InRange(party.Host.SeatOf(atTurn.Id)!.TimeLeft, before - 5, before);
        // 1800 + 1900 = 3700 s since he was asked, more than the hour, so he is out of time.
        party.Server.Pass(Hour / 2 + 100);
        Assert.Equal(Departure.OutOfTime, party.Host.SeatOf(late)!.Gone);
        // A further 3800 s is again more than an hour, now with only the other player left, and
        // after that the match is gone.
        party.Server.Pass(Hour + 200);
        Assert.Null(party.Server.Core.Matches.Find("Match"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_leaves_after_his_choice_is_called_when_the_battle_waits_for_him_again(bool newServer)
    {
        using var party = new MatchParty(people: 2, bots: 0, seed: 12, change: room => room.IsAsynchronous = true);
        party.PlayTo(round: 1);
        party.Equip();
        // Held is the choice of the side that chose first. Here it must be the one not at turn, so
        // the battle still waits for the other.
        party.StepUntil(() => party.Host.Record.Held is { } held && held.Faction != (int)party.Match.PlayerCurrent!.matFaction.faction);
        var defender = party.Host.SeatOf(party.Host.Record.Held!.Faction)!.Id;
        var device = party.Devices.Find(device => device.Id == defender)!;
        // Registered before he leaves, so that notices can reach him while he is away.
        device.Caller.Send("POST", "Notifications/Register/Device", """{"handle":"somewhere"}""");
        device.Leave();
        if (newServer)
        {
            party.RestartServer();
            device.StartAnew();
        }
        // Once the preparation is over the battle turns to the defender again, even if his choice
        // had to survive a restart.
        party.StepUntil(() => party.Match.combatManager.stage != CombatStage.Preparation);
        Assert.True(party.Host.IsTurnOf(party.Host.SeatOf(defender)!));
        for (var step = 0; step < 50; step++)
            party.Step();
        // Exactly one notice in all: his first choice brought none while he was there, and fifty
        // more steps do not repeat the call.
        Assert.Contains("CombatNotification", Assert.Single(device.Notices));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_battle_goes_on_whoever_leaves_when_one_side_has_chosen(bool leavesHimself)
    {
        using var party = new MatchParty(people: 3, bots: 0, seed: 9);
        party.Equip();
        // From here one side has chosen and the other has not. The leaver is either the one or the
        // other.
        party.StepUntil(() => party.Host.Record.Held != null);
        var first = party.Match.PlayerOf(party.Host.Record.Held!.Faction)!;
        var leaver = leavesHimself ? first : party.Match.combatManager.GetEnemyOf(first)!;
        party.Devices.Find(device => device.OwnFaction == (int)leaver.matFaction.faction)!.Leave();
        // Two more turns can only come if the battle was finished without the leaver.
        party.PlayTo(party.Match.TurnCount + 2);
        party.AssertAgreement();
    }

    [Fact]
    public void Each_lost_battle_brings_one_card_however_often_it_is_asked_for()
    {
        using var party = new MatchParty(people: 3, bots: 0, seed: 8);
        party.Equip();
        for (var battle = 0; battle < 2; battle++)
        {
            party.StepUntil(() => Loser() != null);
            // The cards are counted before the request, since Take changes the very player that is
            // held here.
            var (loser, cards) = (Loser()!, Loser()!.combatCards.Count);
            var device = party.Devices.Find(device => device.OwnFaction == (int)loser.matFaction.faction)!;
            var request = new GetCombatCardsMessage(device.OwnFaction, 1, (int)GainCombatCard.CombatCardGainType.Combat);
            // Both requests are accepted, yet together they add one card: with 3 cards before,
            // there are 4 afterwards and not 5.
            for (var times = 0; times < 2; times++)
                Assert.True(party.Host.Take(device.Caller.Session, GameSerializer.JsonMessageSerializer(request)));
            Assert.Equal(cards + 1, loser.combatCards.Count);
            // Waits until this battle asks no loser any more. Otherwise the second round could
            // meet the same battle again.
            party.StepUntil(() => Loser() == null);
        }

        Player? Loser() => party.Match.combatManager is { stage: CombatStage.EndingTheBattle, actualPlayer: { } asked } battle
            && battle.CanPlayerGetCombatCard(asked) ? asked : null;
    }

    /// <summary>All devices report the same end, and those that are late meet the next one whose time runs.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_the_time_that_is_over_ends_when_others_have_little_left(bool inBattle)
    {
        using var party = new MatchParty(people: 3, bots: 0, seed: 9);
        party.PlayTo(round: 1);
        var seats = party.Host.Seats;
        // Chosen before Awaited is changed below, so that in a battle the late one is one of the
        // two awaited.
        var late = seats.Find(party.Host.IsTurnOf)!;
        // Both sides choose their power.
        if (inBattle)
            party.Host.Record.Awaited = [late.Faction, seats.Find(seat => seat != late)!.Faction];
        // Nothing is left to the late one and a little to each of the others. Spent is cleared so
        // that earlier play does not count against them.
        foreach (var seat in seats)
            (seat.Clock, seat.Spent) = (seat == late ? 0 : 9, 0);
        // The first report removes the late one. The second and third name him still, while the
        // time of someone else is running.
        foreach (var device in party.Devices)
            device.Caller.PostXml($"Velmor/UpdateTime?late={late.Faction}", new Multiplayer.Data.Game(party.Host.Id, false, false));
        Assert.All(party.Host.Seats, seat => Assert.Equal(seat.Id == late.Id ? Departure.OutOfTime : null, seat.Gone));
    }
}
