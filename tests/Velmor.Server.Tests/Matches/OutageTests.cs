/*
 * Checks what becomes of a match, its seats and the ratings of its players when the server stops,
 * its machine sleeps or devices fall silent. A party is set up, usually by Start, and then time is
 * moved by Server.Pass, in which nobody calls, or by Pass, in which the named devices call every
 * second. In between, devices leave, give up through the DELETE call, or come back by SignIn and
 * then Return; that order matters after a new start of the server, since the session has to be
 * open first. Ratings begin at 1000, so RatingOf shows in the end who was held to have lost.
 */
using Newtonsoft.Json.Linq;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Message = Velmor.Multiplayer.Messages.Message;

namespace Velmor.Server.Tests.Matches;

/// <summary>The server is off, or nobody can reach it.</summary>
public class OutageTests
{
    /// <summary>
    /// In seconds, as Server.Pass counts them.
    /// </summary>
    const int Hour = 3600;

    /// <summary>
    /// PlayTo goes on while a bot is at turn or a person is in combat, and then rests, so a test
    /// begins at a person's turn with nothing left on its way. The room is ranked because the tests
    /// judge by the ratings.
    /// </summary>
    static MatchParty Start(int people = 2)
    {
        var party = new MatchParty(people, bots: 1, seed: 8, change: room => room.IsRanked = true);
        party.PlayTo(round: 1);
        return party;
    }

    static int RatingOf(MatchParty party, MatchDevice device) => party.Server.Core.Rooms.Records.Read(device.Id).ELO;

    /// <summary>Time passes, and only these devices are on.</summary>
    static void Pass(MatchParty party, int seconds, params MatchDevice[] awake)
    {
        // This takes no step of the party: the awake devices give a sign of life but play nothing,
        // so the clock of whoever is at turn runs on.
        for (; seconds > 0; seconds--)
        {
            // The number stays 1 whatever has come, so these calls do not confirm later messages,
            // and News can still find them.
            foreach (var device in awake)
                device.Caller.Get("Velmor/Update?lastExecutedMessage=1");
            party.Server.Pass(1);
        }
    }

    /// <summary>
    /// Looks into the session instead of calling as the device, so that reading is no sign of life
    /// and confirms nothing. The session must be open, which after a new start takes SignIn or
    /// StartAnew.
    /// </summary>
    static List<Message> News(MatchDevice device) => [.. ReplyDocument.Read(device.Caller.Server.Core.Sessions.Find(device.Id)!.Waiting().Text)
        .Select(text => GameSerializer.JsonMessageDeserializer<Message>(text)!)];

    /// <summary>The minutes that he reads when he comes into the lobby.</summary>
    static int Told(MatchParty party, MatchDevice device) =>
        Assert.IsType<TimeToReconnectPassedMessage>(Assert.Single(party.Server.Core.Matches.OffersFor(device.Id))).timeToReconnectInMinutes;

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_match_that_all_have_lost_at_once_stands_still_until_they_are_back(bool newServer)
    {
        using var party = Start();
        var times = party.Host.Seats.ConvertAll(seat => seat.TimeLeft);
        if (newServer)
            party.Server.Restart();
        party.Server.Pass(20 * Hour);
        // Of 72,000 seconds a seat may be charged fewer than 15: one that had 500 left must still
        // have more than 485.
        Assert.All(party.Host.Seats.Zip(times), seat => Assert.True(seat.First.TimeLeft > seat.Second - 15));

        // The first one back is alone for a while, and plays on.
        foreach (var device in party.Devices)
        {
            // The second device comes 30 seconds after the first, which must cost neither of them
            // the seat.
            party.SignIn(device);
            device.Return();
            party.Server.Pass(30);
        }
        party.PlayTo(round: 3);
        party.AssertAgreement();
    }

    [Fact]
    public void Nobody_is_late_because_the_server_was_off_when_the_boards_were_to_load()
    {
        // The constructor takes no step, so no device has reported its board as loaded when the
        // server stops.
        using var party = new MatchParty(people: 2, bots: 1, seed: 8);
        party.Server.Restart(off: Hour);
        // Starts the server a second time, now with its log and chance set again, and brings both
        // devices back. Their Return sends the MapLoadedMessage that was still owed.
        party.RestartServer();
        party.Server.Pass(1);
        Assert.All(party.Host.Seats, seat => Assert.False(seat.IsTakenOver));
        party.PlayTo(round: 2);
        party.AssertAgreement();
    }

    [Fact]
    public void Nobody_loses_the_time_for_which_the_servers_machine_slept()
    {
        using var party = new MatchParty(people: 2, bots: 0, seed: 8, change: room => room.IsAsynchronous = true);
        party.PlayTo(round: 1);
        var times = party.Host.Seats.ConvertAll(seat => seat.TimeLeft);
        party.Server.CatchUp(8 * Hour);
        party.Server.Pass(2);
        // The upper bound matters too: the time caught up must neither be charged, all but 15
        // seconds of it, nor be given to anybody as a present.
        Assert.All(party.Host.Seats.Zip(times), seat => Assert.InRange(seat.First.TimeLeft, seat.Second - 15, seat.Second));
    }

    [Fact]
    public void If_nobody_comes_back_for_a_day_it_ends_and_nobody_has_lost()
    {
        using var party = Start(people: 3);
        // He leaves 310 seconds before the other two fall silent. In a match that ended by the
        // usual rules this would make him the loser; here all keep their 1000.
        party.Devices[2].Leave();
        Pass(party, 310, party.Devices[0], party.Devices[1]);
        // The match is looked for after 0, 9 and 18 hours and must still be there; the third night
        // makes it 27 hours, more than a day. As each night ends with a new start, the hours have
        // to add up across restarts.
        for (var night = 0; night < 3; night++)
        {
            Assert.NotNull(party.Server.Core.Matches.Find("Match"));
            party.Server.Pass(9 * Hour);
            // Any device may ask the server to look, also between two seconds.
            party.Server.Player("Eve").PostXml("Velmor/CheckForLeavers", new Game("Match", false, false));
            party.Server.Restart();
        }
        party.Server.Pass(1);
        Assert.Null(party.Server.Core.Matches.Find("Match"));
        Assert.All(party.Devices, device => Assert.Equal(1000, RatingOf(party, device)));
        // Another start shows that the end was stored, and not just forgotten by the running
        // server.
        party.Server.Restart();
        Assert.Null(party.Server.Core.Matches.Find("Match"));
        Assert.All(party.Devices, device => Assert.Equal(TimeToReconnectPassedMessage.DoesNotCount, Told(party, device)));
    }

    /// <summary>He has killed his game; the other one only puts his phone away, and does not come back either.</summary>
    [Fact]
    public void Who_has_fallen_silent_before_the_other_one_has_lost()
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        // These 30 seconds, in which only Ben calls, are the whole difference between the two.
        // Without them both would fall silent at once, and nobody would have lost.
        Pass(party, 30, ben);
        party.Server.Pass(400);
        Assert.Equal((900, 1100), (RatingOf(party, ann), RatingOf(party, ben)));
    }

    [Fact]
    public void Whoever_is_asked_in_the_lobby_whether_he_returns_need_not_hurry_as_long_as_nobody_plays()
    {
        using var party = Start();
        party.Server.Restart();
        party.Devices[0].StartAnew();
        int confirmed = 0, left = 0;
        // Counts down as his device would: each offer sets the time anew and each second takes one
        // off. An offer of 300 read in second 350 leaves 250 after second 399. A single offer of
        // 300 at the start would end at -100, so the server has to renew it.
        for (var second = 0; second < 400; second++, left--)
        {
            foreach (var text in ReplyDocument.Read(party.Devices[0].Caller.Get($"Velmor/Update?lastExecutedMessage={confirmed}").Text))
            {
                var news = GameSerializer.JsonMessageDeserializer<Message>(text)!;
                // Unlike in Pass, the number moves on here, so that an offer already read does not
                // come again and set the countdown back.
                confirmed = news.GetCounter();
                left = news is GameInProgressMessage offer ? offer.timeLeftInSeconds : left;
            }
            party.Server.Pass(1);
        }
        Assert.DoesNotContain(party.Server.Core.Matches.Find("Match")!.Seats, seat => seat.IsTakenOver);
        Assert.InRange(left, 200, 300);   // at the end of it his device gives the match up
    }

    /// <summary>
    /// Three ways of being away for long: a short stop after which nobody gets through for 9 hours,
    /// a stop of 50 hours, and an hour in which the machine slept. The last value chooses whether
    /// Ann then gives up or only leaves.
    /// </summary>
    [Theory]
    [InlineData(0, 9 * Hour, false, false), InlineData(50 * Hour, 20, false, true), InlineData(Hour, 20, true, false)]
    public void Nobody_could_know_when_the_server_is_back(int off, int unreachable, bool machineSlept, bool otherGivesUp)
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        party.Server.Pass(60);
        if (machineSlept)
            party.Server.Sleep(off);
        else
            party.Server.Restart(off);
        party.Server.Pass(unreachable);
        party.SignIn(ann);
        ann.Return();
        Pass(party, 400, ann);
        // A bot plays for Ben by now, but that does not close his seat: he is still asked whether
        // he returns.
        Assert.True(party.Host.SeatOf(ben.Id)!.IsTakenOver);
        Assert.IsType<GameInProgressMessage>(Assert.Single(party.Server.Core.Matches.OffersFor(ben.Id)));
        if (otherGivesUp)
            ann.Caller.Send("DELETE", $"Game/Reconnect?gameId={party.Host.Id}");
        else
            ann.Leave();
        party.Server.Pass(400);
        Assert.Equal((1000, 1000), (RatingOf(party, ann), RatingOf(party, ben)));
        // Giving up ends the match, so Ben hears that it does not count. If Ann has merely left,
        // it stays open for him.
        if (otherGivesUp)
            Assert.Equal(TimeToReconnectPassedMessage.DoesNotCount, Told(party, ben));
        else
            Assert.IsType<GameInProgressMessage>(Assert.Single(party.Server.Core.Matches.OffersFor(ben.Id)));
    }

    /// <summary>When the server went off, his line had just been dead, or he had left for a moment.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_match_waits_also_if_one_was_just_away_when_the_server_went_off(bool leaves)
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        if (leaves)
            ann.Leave();
        // Without an outage, 30 seconds of silence before the other one cost the match. The stop
        // that follows must set this aside, for a dead line as well as for a leaver.
        Pass(party, 30, ben);
        party.Server.Restart(off: Hour);
        party.Server.Pass(2 * Hour);
        var match = party.Server.Core.Matches.Find("Match");
        Assert.NotNull(match);
        Assert.All(party.Devices, device => Assert.True(match.MayReturn(match.SeatOf(device.Id)!)));
    }

    /// <summary>He finds nobody and goes to bed, or his line breaks.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_seat_that_waits_after_an_outage_is_not_lost_because_the_only_player_goes(bool leaves)
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        party.Server.Restart(off: Hour);
        party.SignIn(ann);
        ann.Return();
        Pass(party, 180, ann);
        // She signs in and returns halfway, so her 360 seconds alone are made up of two visits.
        party.SignIn(ann);
        ann.Return();
        Pass(party, 180, ann);
        if (leaves)
            ann.Leave();
        party.Server.Pass(2 * Hour);
        party.SignIn(ben);
        ben.Return();
        Pass(party, 30, ben);
        // Ben's seat was open, or he could not have returned. What remains to be shown is that
        // Ann, gone for two hours, has not lost hers to him.
        Assert.True(party.MayReturn(ann));
    }

    [Fact]
    public void Two_who_could_not_know_that_it_goes_on_can_still_play_when_the_third_one_gives_up()
    {
        using var party = Start(people: 3);
        party.Server.Restart(off: Hour);
        party.SignIn(party.Devices[0]);
        party.Devices[0].Return();
        Pass(party, 90, party.Devices[0]);
        // Nobody else is back yet, so giving up costs the first one nothing. The match must go on
        // waiting for the other two.
        party.Devices[0].Caller.Send("DELETE", $"Game/Reconnect?gameId={party.Host.Id}");
        party.Server.Pass(Hour);
        foreach (var device in party.Devices.Skip(1))
        {
            party.SignIn(device);
            device.Return();
        }
        Pass(party, 2, party.Devices[1], party.Devices[2]);
        party.Devices[1].Caller.Send("DELETE", $"Game/Reconnect?gameId={party.Host.Id}");
        party.Server.Pass(400);
        // The second one gave up after two seconds together with the third, and that counts: 100
        // points pass from him to the third, while the first keeps his 1000.
        Assert.Equal([1000, 900, 1100], party.Devices.Select(device => RatingOf(party, device)));
    }

    /// <summary>They look in one after the other, and then find each other.</summary>
    [Fact]
    public void Nobody_can_lose_before_two_are_back_together()
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        party.Server.Restart(off: Hour);
        party.SignIn(ann);
        ann.Return();
        party.Server.Restart();   // its owner has forgotten something
        foreach (var device in party.Devices)
        {
            party.SignIn(device);
            device.Return();
            Pass(party, 100, device);
            // The mark afterOutage tells the one who is alone that the others may not know yet
            // that the match goes on. It comes once in the 100 seconds, also for the second
            // visitor, because the two have not met.
            Assert.True(Assert.Single(News(device).OfType<LastPlayerMessage>()).afterOutage);
            device.Leave();
            party.Server.Pass(Hour);
        }
        foreach (var device in party.Devices)
        {
            party.SignIn(device);
            device.Return();
        }
        // Five seconds together are enough for the usual rules to hold again: from here on, giving
        // up loses.
        Pass(party, 5, ann, ben);
        ann.Caller.Send("DELETE", $"Game/Reconnect?gameId={party.Host.Id}");
        Pass(party, 5, ben);
        Assert.False(Assert.Single(News(ben).OfType<LastPlayerMessage>()).afterOutage);
        // The result stands already, since Ann went first; leaving now does not cost Ben his win.
        ben.Leave();
        party.Server.Pass(2);
        Assert.Equal((900, 1100), (RatingOf(party, ann), RatingOf(party, ben)));
    }

    /// <summary>The bot that takes his seat after a minute has not come yet.</summary>
    [Fact]
    public void Who_is_not_back_has_no_part_in_it_when_the_others_soon_go_again()
    {
        using var party = Start(people: 3);
        var (ann, ben, cid) = (party.Devices[0], party.Devices[1], party.Devices[2]);
        party.Server.Restart(off: Hour);
        foreach (var device in (MatchDevice[])[ann, ben])
        {
            party.SignIn(device);
            device.Return();
        }
        // Only twelve seconds pass from here to the result, so Cid's seat is still without a bot
        // when the match ends. He must not be counted as a loser for that: no change of rating and
        // no entry in his history.
        Pass(party, 5, ann, ben);
        ann.Caller.Send("DELETE", $"Game/Reconnect?gameId={party.Host.Id}");
        Pass(party, 5, ben);
        ben.Leave();
        party.Server.Pass(2);
        Assert.Equal([900, 1100, 1000], party.Devices.Select(device => RatingOf(party, device)));
        Assert.Empty(party.Server.Core.Rooms.Records.Read(cid.Id).GetGamesHistory());
        Assert.Equal(TimeToReconnectPassedMessage.DoesNotCount, Told(party, cid));
    }

    /// <summary>The other one gives it up before this device gets through again.</summary>
    [Fact]
    public void A_device_that_shows_a_match_without_a_result_learns_that_it_is_gone()
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        // The watcher is added behind the two players, as Devices[2].
        party.AddWatcher();
        party.Server.Pass(330);
        ben.StartAnew();
        ben.Caller.Send("DELETE", $"Game/Reconnect?gameId={party.Host.Id}");
        party.Server.Pass(2);
        Assert.Null(party.Server.Core.Matches.Find("Match"));
        // Ben gave up, yet the message carries Ann's own id: she is told that she herself is out
        // of the match. The watcher has no seat to lose and gets a message of his own.
        Assert.Contains(News(ann).OfType<PlayerLeftMessage>(), left => left.id == ann.Id);
        Assert.Single(News(party.Devices[2]).OfType<EverybodyLeftMessage>());
    }

    [Theory]
    [InlineData(0), InlineData(1)]
    public void Who_has_given_up_is_not_asked_again_when_another_one_looks_in(int first)
    {
        // The two change roles so that the order of seats cannot decide. The third person never
        // comes back.
        using var party = Start(people: 3);
        var (ann, ben) = (party.Devices[first], party.Devices[1 - first]);
        party.Server.Restart(off: Hour);
        ben.StartAnew();
        ben.Caller.Send("DELETE", $"Game/Reconnect?gameId={party.Host.Id}");
        // Counted only after he gave up, since other messages may be waiting for him already.
        // Neither Ann's return nor her leaving may add one.
        var asked = News(ben).Count;
        party.SignIn(ann);
        ann.Return();
        Pass(party, 90, ann);
        ann.Leave();
        party.Server.Pass(5);
        Assert.Equal(asked, News(ben).Count);
    }

    /// <summary>One had gone for a moment, and then the time of the other one ran out.</summary>
    [Fact]
    public void Whoever_could_still_have_come_back_to_win_does_not_lose_by_an_outage()
    {
        using var party = Start();
        // PlayTo does not stop at a bot's turn, so one of the two devices is found here.
        var late = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        var leaver = party.Devices.Find(device => device != late)!;
        // With 60 on the clock and nothing spent, the 130 seconds below run it out, as Pass lets
        // him call but not play.
        var seat = party.Host.SeatOf(late.Id)!;
        (seat.Clock, seat.Spent) = (60, 0);
        leaver.Leave();
        Pass(party, 130, late);
        Assert.Equal(Departure.OutOfTime, party.Host.SeatOf(late.Id)!.Gone);
        party.Server.Restart(off: Hour);
        party.Server.Pass(400);
        Assert.Equal((1000, 1000), (RatingOf(party, leaver), RatingOf(party, late)));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Who_gave_up_before_an_outage_has_lost_if_the_others_play_on(bool theyDo)
    {
        using var party = Start(people: 3);
        var (ann, ben, cid) = (party.Devices[0], party.Devices[1], party.Devices[2]);
        // Given up before the stop, so he knew what he did. Even so it costs him only if the other
        // two meet again afterwards.
        cid.Caller.Send("DELETE", $"Game/Reconnect?gameId={party.Host.Id}");
        party.Server.Restart(off: Hour);
        party.SignIn(ann);
        ann.Return();
        Pass(party, 30, ann);
        if (theyDo)
        {
            party.SignIn(ben);
            ben.Return();
            Pass(party, 5, ann, ben);
        }
        ann.Leave();
        // Ben has not signed in if they do not play on; with 0 seconds he makes no call.
        Pass(party, theyDo ? 5 : 0, ben);
        party.Server.Pass(25 * Hour);
        Assert.Null(party.Server.Core.Matches.Find("Match"));
        // With three people the two losers share the loss: 50 from each make the 100 that Ben
        // wins.
        Assert.Equal(theyDo ? [950, 1100, 950] : [1000, 1000, 1000], party.Devices.Select(device => RatingOf(party, device)));
    }

    /// <summary>Nor do the short outages of an evening add up to a long one.</summary>
    [Theory]
    [InlineData(0, 0), InlineData(1, 0), InlineData(0, 60)]
    public void Who_has_left_first_has_lost_also_after_a_new_start(int first, int off)
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[first], party.Devices[1 - first]);
        // Five stops of 60 seconds make 300 in all, but each is followed by five seconds with both
        // there, so each has to be judged by itself.
        for (var outage = 0; outage < 5; outage++)
        {
            party.Server.Restart(off);
            party.RestartServer();
            Pass(party, 5, ann, ben);
        }
        ann.Leave();
        // Three seconds settle who went first, and the stop after Ben's leaving must not wipe out
        // that order.
        party.Server.Pass(3);
        ben.Leave();
        party.Server.Restart(off);
        party.Server.Pass(400);
        Assert.Equal((900, 1100), (RatingOf(party, ann), RatingOf(party, ben)));
    }

    /// <summary>The other one has gone to bed while the server was off.</summary>
    [Theory]
    [InlineData(0), InlineData(1)]
    public void Who_was_there_for_a_moment_after_a_new_start_has_stayed_longer(int who)
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[who], party.Devices[1 - who]);
        // Sixteen seconds and eight new starts without anybody. None of the starts may count as
        // the long outage after which nobody can lose.
        for (var attempt = 0; attempt < 8; attempt++)
        {
            party.Server.Restart();
            party.Server.Pass(2);
        }
        party.SignIn(ann);
        ann.Return();
        Pass(party, 3, ann);
        ann.Leave();
        party.Server.Pass(400);
        // Ann's three seconds came after Ben's last sign of life, so she wins although she is the
        // one who left in so many words.
        Assert.Equal((1100, 900), (RatingOf(party, ann), RatingOf(party, ben)));
    }

    /// <summary>Their seats had a mark for each thing that could happen to somebody.</summary>
    [Theory]
    [InlineData(false, false, "IsOnline", null), InlineData(false, false, "", Departure.ForNow)]
    [InlineData(false, true, "", Departure.Left), InlineData(true, true, "IsGivenUp", Departure.GaveUp)]
    [InlineData(true, true, "HasStayedAway", Departure.StayedAway)]
    public void Matches_of_earlier_versions_go_on(bool isLost, bool isTakenOver, string mark, Departure? reason)
    {
        using var party = Start();
        party.Server.Core.Alone(() =>
        {
            // Rewrites the stored match into the older form: the newer fields go, and each seat
            // gets four marks. The others are just online. In the case of IsGivenUp, his seat has
            // that mark and IsTakenOver set and the other two not, and must be read as GaveUp.
            var documents = party.Server.Core.Documents;
            var record = JObject.Parse(documents.Read(MatchHost.StoredAs, "Match")!);
            record.Remove(nameof(MatchRecord.Time));
            record.Remove(nameof(MatchRecord.Counted));
            foreach (var seat in record["Seats"]!.Cast<JObject>())
            {
                seat.Remove(nameof(HostedSeat.Gone));
                var isHis = (string?)seat["Name"] == party.Devices[1].Name;
                foreach (var name in (string[])["IsOnline", "IsTakenOver", "IsGivenUp", "HasStayedAway"])
                    seat[name] = isHis ? name == mark || (name == "IsTakenOver" && isTakenOver) : name == "IsOnline";
            }
            documents.Write(MatchHost.StoredAs, "Match", record.ToString());
            return true;
        });
        // The running server has the match in memory; only a new start makes it read the changed
        // document.
        party.Server.Restart(off: 2 * Hour);
        // The seats of the other person and of the bot, with the null appended, make the three
        // expected.
        Assert.Equal([null, null, null], party.Host.Seats.Where(seat => seat.Id != party.Devices[1].Id).Select(seat => seat.Gone).Append(null));
        var his = party.Host.SeatOf(party.Devices[1].Id)!;
        Assert.Equal((reason, isLost), (his.Gone, his.IsLost));
        party.SignIn(party.Devices[0]);
        party.Devices[0].Return();
        // A seat that is lost no longer counts as company, while one that may still be taken up
        // again does.
        Assert.Equal(isLost, party.Host.IsAlone(party.Host.SeatOf(party.Devices[0].Id)!));
    }
}
