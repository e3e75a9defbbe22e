/*
 * Checks how a match ends and what is left of it: scores, ratings, history, notices and the match
 * itself. The tests give players stars by hand, so that the end is one star or one step away, and
 * then play on while people leave, return or lose the server. Changes made to party.Match are the
 * server's; each device holds a match of its own and has to agree with it at the end, which
 * AssertAgreement checks. LetObjectiveWin and AssertPlayedToTheEnd are the common start and finish
 * of the tests about objectives.
 */
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server.Tests.Matches;

public class EndOfMatchTests
{
    [Fact]
    public void The_sixth_star_brings_scores_ratings_and_statistics()
    {
        using var party = new MatchParty(people: 2, bots: 1, seed: 5, change: settings => settings.IsRanked = true);
        party.PlayTo(round: 2);
        // Six stars are enough to win, but setting them ends nothing by itself. The end comes
        // while the match is stepped on.
        foreach (var star in Enum.GetValues<StarType>().Take(6))
            party.Match.players.Find(player => player.IsHuman)!.stars[star] = 1;
        // The limit keeps a match that never ends from hanging the test. The assertion after the
        // loop then fails.
        for (var i = 0; i < 5000 && !party.Host.IsOver; i++)
            party.Step();
        Assert.True(party.Host.IsOver);
        // Talk goes on. The result counts once.
        Assert.True(party.Host.Take(party.Devices[0].Caller.Session, GameSerializer.JsonMessageSerializer(new ChatMessage("Well played"))));
        PlayerStats[] stats = [.. party.Host.Seats.Where(seat => !seat.IsBot).Select(seat => party.Server.Core.Rooms.Records.Read(seat.Id))];
        // Winner and loser move 100 away from 1000 in opposite directions. They are sorted because
        // either seat may come first.
        Assert.Equal([900, 1100], stats.Select(record => record.ELO).Order());
        // One game in the history and one ranked game over all factions: the chat after the end
        // has not counted the result again.
        Assert.All(stats,
            record => Assert.Equal((1, 1, 55),
                (record.GetGamesHistory().Count, record.FactionStats.SelectMany(row => row).Sum(part => part.Ranked.GamesAmount), record.Karma)));
    }

    /// <summary>Whoever has left has lost, even if his bot wins.</summary>
    [Theory]
    [InlineData(true, true, "\"PlayerPlace\":3,\"EloGained\":-100,\"KarmaGained\":5")]
    [InlineData(false, true, "\"PlayerPlace\":3,\"EloGained\":0,\"KarmaGained\":5")]
    [InlineData(true, false, "\"PlayerPlace\":0,\"EloGained\":-100,\"KarmaGained\":-20")]
    public void Whoever_is_elsewhere_is_told_once_how_his_match_has_ended(bool ranked, bool overDays, string told)
    {
        // Ranked decides whether rating is lost, and a match over days whether leaving is held
        // against the player: karma +5 there, -20 otherwise.
        using var party = new MatchParty(people: 2, bots: 1, seed: 5, change: settings => (settings.IsRanked, settings.IsAsynchronous) = (ranked, overDays));
        party.PlayTo(round: 2);
        var ann = party.Devices.Find(device => device.OwnFaction == (int)party.Match.PlayerCurrent!.matFaction.faction)!;
        var ben = party.Devices.Find(device => device != ann)!;
        // Over days Ann wins and Ben is third of three. Otherwise Ben's own seat gets the six
        // stars, and he is still told place 0, since he left.
        var winner = overDays ? ann : ben;
        foreach (var star in Enum.GetValues<StarType>().Take(6))
            party.Match.GetPlayerByFaction((Faction)winner.OwnFaction)!.stars[star] = 1;
        // Has to come before he leaves, or there is no handle to send the notice to.
        ben.Caller.Send("POST", "Notifications/Register/Device", """{"handle":"somewhere"}""");
        ben.Leave();
        for (var i = 0; i < 5000 && !party.Host.IsOver; i++)
            party.Step();
        // Talk after the end must not bring a second notice. The fifty steps give it time to
        // arrive.
        ann.Streams.Add(new ChatMessage("Well played"));
        for (var i = 0; i < 50; i++)
            party.Step();
        Assert.Contains(told, Assert.Single(ben.Notices, notice => notice.Contains("GameOverNotification")));
        var game = Assert.Single(party.Server.Core.Rooms.Records.Read(ben.Id).GetGamesHistory());
        Assert.Equal((ranked, overDays, ben.OwnFaction), (game.Ranked, game.Asynchronous, game.Faction));
    }

    /// <summary>
    /// Three, five and seven players in all, with and without bots.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 71)]
    [InlineData(5, 0, 72)]
    [InlineData(4, 3, 73)]
    public void It_comes_whoever_leaves_in_the_last_turns(int people, int bots, int seed)
    {
        using var party = new MatchParty(people, bots, seed);
        // Everybody is one star short, so the end may come in any turn and at the hands of anyone,
        // also of a bot that has taken over.
        foreach (var player in party.Match.players)
            foreach (var star in Enum.GetValues<StarType>().Take(5))
                player.stars[star] = 1;
        party.Equip();
        // Runs as the match is played: now and then one device is picked, which leaves if it is
        // there and comes back if it is out and may do so.
        party.PlayTo(round: 40, () =>
        {
            var device = party.Pick(party.Devices);
            if (!party.Maybe(15))
                return;
            if (!device.IsOut)
                device.Leave();
            else if (party.MayReturn(device))
                device.Return();
        });
        Assert.True(party.Host.IsOver);
        party.AssertAgreement();
    }

    /// <summary>His device ends the match then, and sends nothing more.</summary>
    [Theory]
    [InlineData(false, false), InlineData(true, false), InlineData(true, true)]
    public void It_comes_when_an_objective_wins_beside_an_option_that_is_given_up(bool objectiveFirst, bool byLeaving)
    {
        const int OffersUpgrade = 29;
        using var party = new MatchParty(people: 2, bots: 1, seed: 5);
        party.PlayTo(round: 2);
        // Done before the encounter begins, so that the winning card is in place when the device
        // claims it.
        LetObjectiveWin(party);
        var device = party.BeginEncounter(OffersUpgrade, option: 1);
        // The three cases are: option given up, then objective; objective, then option given up;
        // objective, then leaving with the option still open. The claim is made exactly once in
        // each.
        if (objectiveFirst)
            device.Do(match => match.OnObjectiveCompleted(0));
        // Lets the first step reach the server before the second is made, so that their order is
        // certain.
        party.Rest();
        if (byLeaving)
            device.Leave();
        else
            device.Do(match => match.actionManager.BreakSectionAction(false));
        if (!objectiveFirst)
            device.Do(match => match.OnObjectiveCompleted(0));
        party.Rest();
        AssertPlayedToTheEnd(party, device);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Who_leaves_when_the_match_waits_only_for_what_he_has_paid_for_has_won_it(bool otherIsAway)
    {
        using var party = new MatchParty(people: 2, bots: 1, seed: 5);
        party.PlayTo(round: 2);
        // The section is set to 0 with its top action done, so that the bottom action, which has
        // to be paid for, comes next.
        var winner = LetObjectiveWin(party);
        (winner.currentMatSection, winner.topActionFinished) = (0, true);
        // Nine of each good lie where a worker stands, so the payment cannot fail for want of
        // goods.
        var field = winner.matPlayer.workers[0].position!;
        foreach (var good in GameBoard.Goods)
            field.resources[good] = 9;
        // All this was set in the server's match only. The devices come back to get it before one
        // of them acts on its own copy.
        party.Devices.ForEach(device => device.Return());
        party.Rest();
        var device = party.Devices.Find(device => device.Match.IsMyTurn())!;
        device.Do(match =>
        {
            // Starts the bottom action and pays for it, but does not carry out what was paid for.
            // That is what the match then waits for.
            match.actionManager.SetSectionAction(match.PlayerCurrent!.matPlayer.GetPlayerMatSection(0)!.ActionDown, null, -1);
            var pay = (PayResource)match.actionManager.GetLastPayAction()!;
            // The field is looked up again by its position, because the one held outside belongs
            // to the server's match and not to this device's.
            Assert.True(pay.SetResources([new(match.gameBoard.hexMap[field.posX, field.posY]!, pay.ResourceToPay, pay.Amount)], null));
            match.actionManager.PrepareNextAction();
            match.OnObjectiveCompleted(0);
        });
        party.Rest();
        // The objective is claimed, but the open action still holds the end back. Leaving has to
        // resolve it.
        Assert.False(party.Host.IsOver);
        // With the other one gone first, the leaver is the last human, and the match must still
        // end as his victory.
        if (otherIsAway)
            party.Devices.Find(other => other != device)!.Leave();
        device.Leave();
        party.Rest();
        AssertPlayedToTheEnd(party, device);
    }

    /// <summary>The one at turn needs only to claim it.</summary>
    static Player LetObjectiveWin(MatchParty party)
    {
        const int AfterWonBattle = 6;
        // Must be called while a human is at turn if a device is to claim the card.
        var winner = party.Match.PlayerCurrent!;
        // Five stars of other kinds, so the objective brings the sixth. Were its star among them,
        // claiming it would add no new kind.
        foreach (var star in Enum.GetValues<StarType>().Except([StarType.Objective]).Take(5))
            winner.stars[star] = 1;
        (winner.wonBattle, winner.Power) = (true, 7);
        // The hand is emptied first, so that the new card has index 0, which the tests pass to
        // OnObjectiveCompleted.
        winner.objectiveCards.Clear();
        winner.AddObjectiveCard(new ObjectiveCard(party.Match, AfterWonBattle));
        return winner;
    }

    static void AssertPlayedToTheEnd(MatchParty party, MatchDevice device)
    {
        Assert.True(party.Host.IsOver);
        // One entry, and not marked as a leaver, even if the device left at the very end.
        Assert.False(Assert.Single(party.Server.Core.Rooms.Records.Read(device.Id).GetGamesHistory()).Leaver);
        // A finished match must not be offered to him for return.
        Assert.Empty(party.Server.Core.Matches.OffersFor(device.Id));
        party.AssertAgreement();
    }

    [Fact]
    public void Who_comes_back_to_bots_that_end_it_at_once_sees_the_scores()
    {
        using var party = new MatchParty(people: 2, bots: 1, seed: 5);
        party.PlayTo(round: 2);
        var winner = party.Match.PlayerCurrent!;
        foreach (var star in Enum.GetValues<StarType>().Take(6))
            winner.stars[star] = 1;
        var other = party.Devices.Find(device => device.OwnFaction != (int)winner.matFaction.faction)!;
        other.Leave();
        // The other human, who is the one with six stars. After this only bots are playing.
        party.Devices.Find(device => device != other)!.Leave();
        other.Return();
        // No step was made in between, so the match ended within the calls to leave and return.
        Assert.True(party.Host.IsOver);
        // The match is over already. This gives the returned device the chance to take in the end
        // before the copies are compared.
        party.PlayTo(round: 3);
        party.AssertAgreement();
    }

    /// <summary>The connection broke as it ended, or the server did.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Who_missed_the_end_by_seconds_sees_the_scores(bool newServer)
    {
        using var party = new MatchParty(people: 2, bots: 1, seed: 7);
        party.PlayTo(round: 2);
        foreach (var star in Enum.GetValues<StarType>().Take(6))
            party.Match.players.Find(player => player.IsHuman)!.stars[star] = 1;
        for (var i = 0; i < 5000 && !party.Host.IsOver; i++)
            party.Step();
        // Either the whole server starts anew just after the end, or one device signs in again.
        if (newServer)
            party.RestartServer();
        else
            party.Devices[1].Return();
        party.Server.Pass(5);
        party.PlayTo(round: 3);
        for (var i = 0; i < 100; i++)
            party.Step();
        party.AssertAgreement();
        // The end is recorded once, even if the server has read the finished match again after a
        // restart.
        Assert.Single(party.Server.Core.Rooms.Records.Read(party.Devices[1].Id).GetGamesHistory());
        // The ended match is kept for a while for those who are late, and is gone after 200 s
        // more.
        party.Server.Pass(200);
        Assert.Null(party.Server.Core.Matches.Find("Match"));
    }

    [Fact]
    public void A_match_that_ends_before_all_are_back_from_an_outage_counts_for_all()
    {
        using var party = new MatchParty(people: 2, bots: 1, seed: 8, change: settings => settings.IsRanked = true);
        party.PlayTo(round: 1);
        var ann = party.Devices.Find(device => device.OwnFaction == (int)party.Match.PlayerCurrent!.matFaction.faction)!;
        var ben = party.Devices.Find(device => device != ann)!;
        // The server is away for an hour, and only Ann signs in afterwards. Ben's device stays out
        // until the end.
        party.Server.Restart(off: 3600);
        party.SignIn(ann);
        ann.Return();
        // Ben gets the stars although he is away, so his victory has to count in his absence.
        foreach (var star in Enum.GetValues<StarType>().Take(6))
            party.Match.GetPlayerByFaction((Faction)ben.OwnFaction)!.stars[star] = 1;
        for (var i = 0; i < 500 && !party.Host.IsOver; i++)
            party.Step();
        PlayerStats[] stats = [.. new[] { ann, ben }.Select(device => party.Server.Core.Rooms.Records.Read(device.Id))];
        // Not sorted here: Ann, listed first, must have lost and Ben must have won.
        Assert.Equal([900, 1100], stats.Select(record => record.ELO));
        // Nobody has played for the hour of the outage.
        Assert.All(stats, record => Assert.InRange(record.FactionStats.SelectMany(row => row).Sum(part => part.Ranked.PlayTime.TotalMinutes), 0.1, 10));
    }

    /// <summary>An ability brings it before the blows fall, and then the server ends. In most matches nobody gets it so.</summary>
    [Fact]
    public void Who_comes_back_into_the_last_battle_fights_it_to_the_end()
    {
        var comesBack = false;
        // Tries one seed after another until a match gets into the wanted state. The limit below
        // turns an endless search into a failure.
        for (var seed = 40; !comesBack; seed++)
        {
            Assert.True(seed < 400);
            using var party = new MatchParty(people: 2, bots: 3, seed);
            party.Equip();
            // Five stars each, without those for power and combat, and much power: the sixth can
            // then come from power in the middle of a battle.
            foreach (var player in party.Match.players)
            {
                player.Power = 15;
                foreach (var star in Enum.GetValues<StarType>().Except([StarType.Power, StarType.Combat]).Take(5))
                    player.stars[star] = 1;
            }
            // The devices fetch the changed match before play begins.
            party.Devices.ForEach(device => device.Return());
            party.PlayTo(round: 40, () =>
            {
                // The moment sought: the rules call the match finished, the scores are not yet
                // made up, and a battlefield is still open. The flag keeps the server from being
                // restarted twice.
                if (comesBack || party.Match is not { GameFinished: true, EndGamePerformed: false, combatManager.battlefields.Count: > 0 })
                    return;
                comesBack = true;
                party.RestartServer();
            });
            // Holds for each seed tried, also for those that never reach that moment. Agreement is
            // checked only after the restart.
            Assert.True(party.Host.IsOver);
            if (comesBack)
                party.AssertAgreement();
        }
    }
}
