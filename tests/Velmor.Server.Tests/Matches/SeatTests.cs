/*
 * Plays whole matches against a test server whose time the tests move by hand, and checks who
 * holds a seat, who is asked back and who wins. Start brings a match to round 1, Pass mixes the
 * polls of chosen devices with seconds of server time, and SeatOf and News then show the host's
 * seat and the messages waiting for a device. Many tests write Clock and Spent into a seat
 * directly, so that a clock runs out within seconds. Steps inside a test build on each other:
 * messages pile up in News, and reading an offer can use it up.
 */
using Velmor.GameLogic;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Data = Velmor.Multiplayer.Data;

namespace Velmor.Server.Tests.Matches;

/// <summary>Who sits where: people who go, come back, run out of time or only watch.</summary>
public class SeatTests
{
    /// <summary>
    /// The seed is fixed, so each run plays the same match. The room is changed before play begins,
    /// and the match stands in round 1 on return. The caller disposes of the party.
    /// </summary>
    static MatchParty Start(int people = 2, Action<Data.LobbyRoom>? change = null)
    {
        var party = new MatchParty(people, bots: 1, seed: 8, change: change);
        party.PlayTo(round: 1);
        return party;
    }

    /// <summary>
    /// Asks the host anew at each call, so it still finds the right seat after a restart. A device
    /// without a seat, such as a watcher, must not be passed, since the result is taken as not
    /// null.
    /// </summary>
    static HostedSeat SeatOf(MatchParty party, MatchDevice device) => party.Host.SeatOf(device.Id)!;

    /// <summary>What waits for a player.</summary>
    static List<Message> News(MatchDevice device) => [.. ReplyDocument.Read(device.Caller.Server.Core.Sessions.Find(device.Id)!.Waiting().Text)
        .Select(text => GameSerializer.JsonMessageDeserializer<Message>(text)!)];

    /// <summary>Time passes, and only these devices are on.</summary>
    static void Pass(MatchParty party, int seconds, params MatchDevice[] awake)
    {
        // Time goes second by second so that polls fall between the steps, as one jump would make
        // everyone look silent. Awake devices poll at seconds 0, 2, 4 and so on: 55 seconds give
        // 28 polls, and one second still gives one. A device that is left out grows silent.
        for (var i = 0; i < seconds; i++)
        {
            // They call every second or two.
            if (i % 2 == 0)
                foreach (var device in awake)
                    device.Caller.Get("Velmor/Update");
            party.Server.Pass(1);
        }
    }

    [Fact]
    public void A_bot_takes_over_after_a_minute_of_silence_and_the_seat_waits_for_some_minutes()
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        // After 55 seconds the others know that Ben is silent, but the seat is still his. The next
        // 10 seconds make it 65, past the minute at which the bot takes over.
        Pass(party, 55, ann);
        Assert.True(SeatOf(party, ben).IsPerson);
        Assert.Equal((ben.OwnFaction, true), News(ann).OfType<PlayerSilentMessage>().Select(silence => (silence.faction, silence.isSilent)).Single());
        Pass(party, 10, ann);
        Assert.True(SeatOf(party, ben).IsTakenOver);
        Assert.Contains(News(ann), message => message is PlayerLeftMessage left && left.id == ben.Id);
        // Its own device learns it, too, should it wake up.
        Assert.Contains(News(ben), message => message is PlayerLeftMessage);

        ben.Caller.Session.Place = Place.Lobby;
        // The offer shows that a seat played by a bot is still kept for its owner: a little less
        // than 300 seconds remain, because part of them has already gone by.
        Assert.True(party.Server.Core.Matches.OffersFor(ben.Id) is [GameInProgressMessage { gameType: Data.GameType.Synchronous, timeLeftInSeconds: > 200
            and < 300 }]);
        ben.Return();
        Assert.True(SeatOf(party, ben).IsPerson);
        Assert.Contains(News(ann), message => message is PlayerReconnectedMessage back && back.id == ben.Id);
        Assert.Contains(News(ben), message => message is SeatReturnedMessage);

        ben.Leave();
        // One second more than the 300 that a seat waits. From here on Ben gets a notice in place
        // of the question.
        Pass(party, 301, ann);
        Assert.IsType<TimeToReconnectPassedMessage>(Assert.Single(party.Server.Core.Alone(() => party.Server.Core.Matches.OffersFor(ben.Id))));
        party.Server.Restart();
        // Reading the notice above has used it up, and the restart shows that this was stored too:
        // he is not told a second time.
        Assert.Empty(party.Server.Core.Matches.OffersFor(ben.Id));
        party.SignIn(ben);
        // Without an offer he may still ask by himself, and the answer is status 410 because his
        // seat is lost.
        Assert.Equal(410, ben.Caller.PostXml("Reconnect/Reconnect", new Data.ReconnectData { RoomId = party.Host.Id }).Status);
    }

    [Fact]
    public void The_match_at_one_sitting_comes_before_those_over_days_and_before_any_notice()
    {
        using var server = new TestServer();
        // A fixed source of chance makes each started match the same in every run.
        server.Core.Matches.NewChance = () => new Random(5);
        var (anna, ben) = (server.Player("Anna").Session.Id, server.Player("Ben").Session.Id);
        Start("Lost", overDays: true, new(ben, "Ben", 0, 7, 7));
        Start("Days", overDays: true);
        Start("More days", overDays: true);
        // A match that nobody loads begins by itself somewhere between 200 and 245 seconds, as the
        // test of the forgotten match shows, so 250 is enough for all three.
        server.Pass(250);   // nobody has loaded them, and they have begun
        var lost = server.Core.Matches.Find("Lost")!.SeatOf(anna)!;
        // Set directly on the seat, without a call from a device. It must keep this match out of
        // both the offers and the list of games below.
        lost.Gone = Departure.GaveUp;
        Start("Evening", overDays: false);

        // Two matches over days wait for Anna, but only one of them is offered. The one at one
        // sitting stands last in the list, behind it.
        Assert.Equal(["Days", "Evening"], Offers());
        server.Core.Matches.Find("Evening")!.Leave(anna, forGood: true);
        // Leaving for good turns the offer into a notice that is handed out once. The second
        // reading therefore has only the match over days, which stays on offer however often it is
        // read.
        Assert.Equal(["Days", "too late"], Offers());
        Assert.Equal(["Days"], Offers());
        // The list of games, unlike the offers, names both matches over days. The two that Anna
        // gave up are missing.
        Assert.Equal(["Days", "More days"], server.Core.Matches.GamesOf(anna).Select(game => game.Name));

        // Hides the static Start of the class within this test. The name doubles as the room's id,
        // so that Find and the offers can be compared by name. Without another seat the opponent
        // is a bot. The value returned only serves Alone, which is given a function with a result.
        void Start(string name, bool overDays, MatchSeat? other = null) => server.Core.Alone(() =>
        {
            var settings = new Data.LobbyRoom(name, 2, 30, false, 0, 0, true, overDays, false, true, true) { RoomId = name };
            server.Core.Matches.Start(settings, [new(anna, "Anna", 0, 7, 7), other ?? new(Data.PlayerData.BotId, "Bot", 1, 7, 7)]);
            return true;
        });

        // Each call asks the server again and so may use up a notice. Whatever is not a question
        // about a running match is shown as "too late".
        IEnumerable<string> Offers() =>
            server.Core.Matches.OffersFor(anna).Select(offer => offer is GameInProgressMessage question ? question.roomId! : "too late");
    }

    [Fact]
    public void Whoever_starts_his_game_anew_and_stays_in_the_menu_does_not_sit_in_the_match()
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        // Opens a new session for Ben without a return to the match. His polls in the next 65
        // seconds come from the menu and do not count as sitting there, so the bot takes over
        // although his line is alive.
        party.Server.Core.Alone(() => party.Server.Core.Sessions.Open(ben.Id, ben.Name));
        Pass(party, 65, ann, ben);
        Assert.True(SeatOf(party, ben).IsTakenOver);
        Assert.Contains(News(ann), message => message is PlayerSilentMessage { isSilent: true });

        ben.Return();
        // The same 65 seconds of polls after a real return: now they keep the seat. Only the
        // return makes the difference.
        Pass(party, 65, ann, ben);
        Assert.True(SeatOf(party, ben).IsPerson);
    }

    [Theory]
    [InlineData(false, false), InlineData(false, true), InlineData(true, false), InlineData(true, true)]
    public void Whoever_starts_his_game_anew_finds_his_turn_or_his_battle_as_he_left_it(bool overDays, bool inBattle)
    {
        using var party = new MatchParty(people: 3, bots: 0, seed: 8, change: room => room.IsAsynchronous = overDays);
        party.Equip();
        var combat = party.Match.combatManager;
        // The comparison reads as (battlefield chosen) == inBattle, so one condition finds either
        // a turn with a chosen section outside a battle or one inside it.
        party.StepUntil(() => party.Match.PlayerCurrent!.PlayerMatSectionSelected() && combat.GetSelectedBattlefield() != null == inBattle);
        // The match must be waiting for the one who drops out: in a battle the defender is taken,
        // otherwise whoever has the turn.
        var busy = inBattle ? combat.GetDefender()! : party.Match.PlayerCurrent!;
        var ben = party.Devices.Find(device => device.OwnFaction == (int)busy.matFaction.faction)!;
        MatchDevice[] others = [.. party.Devices.Where(device => device != ben)];
        // These 30 seconds and the 25 after the new start make 55, short of the minute, so no bot
        // may have touched the board. The two descriptions of the match are compared to prove it.
        Pass(party, 30, others);
        var board = MatchDigest.Describe(party.Match);
        ben.StartAnew();
        // At one sitting he is asked in any case. Over days he is asked only when the match waits
        // for him.
        Assert.Equal(!overDays || party.Host.IsTurnOf(SeatOf(party, ben)), News(ben).Exists(message => message is GameInProgressMessage));
        Pass(party, 25, others);
        Assert.True(SeatOf(party, ben).Gone == null);
        Assert.Equal(board, MatchDigest.Describe(party.Match));
        ben.Return();
        // The others heard of the silence once and of its end once, in this order. A repeated
        // message would break the comparison.
        Assert.Equal([true, false], News(others[0]).OfType<PlayerSilentMessage>().Select(silence => silence.isSilent));
        party.PlayTo(party.Match.TurnCount + 2);
        party.AssertAgreement();

        ben.StartAnew();
        Pass(party, 62, others);
        // After 62 seconds he counts as gone in both kinds of match. Over days the seat remains a
        // person's all the same; at one sitting the bot has it.
        Assert.Equal((overDays, false), (SeatOf(party, ben).IsPerson, SeatOf(party, ben).Gone == null));
    }

    [Theory]
    [InlineData(0, false, false), InlineData(0, true, false), InlineData(0, false, true), InlineData(1, false, true)]
    public void Whoever_gives_up_has_lost_even_if_the_other_one_never_answers_whether_he_returns(int who, bool looksOn, bool newServer)
    {
        using var party = Start(change: room => room.IsRanked = true);
        // The parameter who swaps the two roles, so each of the two devices gets its turn at being
        // the one who gives up.
        var (ann, ben) = (party.Devices[who], party.Devices[1 - who]);
        Pass(party, 20, ann);
        ann.Streams.Post("Velmor/LeaveGame");
        // Leaving alone keeps the way back open. This second call declines it, which makes the
        // loss final before the other one has answered anything.
        ann.Caller.Send("DELETE", $"Game/Reconnect?gameId={party.Host.Id}");
        ben.StartAnew();
        Assert.Contains(News(ben), message => message is GameInProgressMessage { isLastPlayer: true });
        if (looksOn)
        {
            // Looking on at the match afterwards, and ending that too, must not change the result
            // of having given up.
            ann.Watch();
            ann.Caller.Send("DELETE", $"Game/Spectator?gameId={party.Host.Id}");
        }
        // The new server has only what was stored, so the loss must already be in there.
        if (newServer)
            party.Server.Restart();
        // Nobody polls, and 400 seconds exceed the 300 of the return. The match has to end by
        // itself, in favour of the one who never declined.
        party.Server.Pass(400);
        Assert.Equal((900, 1100), (party.Server.Core.Rooms.Records.Read(ann.Id).ELO, party.Server.Core.Rooms.Records.Read(ben.Id).ELO));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_match_that_nobody_comes_back_to_ends(bool outOfTime)
    {
        using var party = Start();
        party.AddWatcher();
        var (ann, ben, eve) = (party.Devices[0], party.Devices[1], party.Devices[2]);
        // The watcher polls here and later, so that she is still there to read how the match
        // ended.
        Pass(party, 5, [.. party.Devices]);
        ann.Leave();
        Pass(party, 5, ben, eve);
        // Spent equal to Clock means that no time is left. The last one to leave must win in this
        // case as well.
        if (outOfTime)
            SeatOf(party, ben).Spent = SeatOf(party, ben).Clock;
        ben.Leave();
        // Both seats are empty, but the match still counts: somebody may come back within 300
        // seconds. It ends only after the 301 below.
        Assert.Equal(1, party.Server.Core.Matches.Count);
        Pass(party, 301, eve);
        Assert.Equal(0, party.Server.Core.Matches.Count);
        // The winner is Ben, who stayed longer than Ann, and the message comes exactly once.
        Assert.Equal((ben.Id, ben.OwnFaction), News(eve).OfType<EverybodyLeftMessage>().Select(end => (end.winner, end.faction)).Single());
        // A restart must not bring the ended match back from storage.
        party.Server.Restart();
        Assert.Equal(0, party.Server.Core.Matches.Count);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whoever_comes_back_when_the_match_is_long_over_reads_that_it_did_not_wait(bool overDays)
    {
        using var party = Start(change: room => room.IsAsynchronous = overDays);
        // The one who will be missing is the one whose turn it is, since it is his clock that
        // runs.
        var ben = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        var ann = party.Devices.Find(device => device != ben)!;
        // Over days silence alone does not cost the seat, so his clock is cut to 60 seconds. At
        // one sitting the 310 seconds of absence are enough by themselves.
        if (overDays)
            (SeatOf(party, ben).Clock, SeatOf(party, ben).Spent) = (60, 0);
        Pass(party, 310, ann);
        ann.Streams.Post("Velmor/ForfeitGame");
        // An ended match can still be found for a short while. After 70 seconds it must be gone,
        // so the notice below cannot depend on it.
        party.Server.Pass(70);
        Assert.Null(party.Server.Core.Matches.Find("Match"));
        party.Server.Restart();
        // The notice outlives both the match and the restart, and it is used up by this reading.
        // Ann gets none, as she gave up on her own account.
        Assert.IsType<TimeToReconnectPassedMessage>(Assert.Single(party.Server.Core.Matches.OffersFor(ben.Id)));
        Assert.Empty(party.Server.Core.Matches.OffersFor(ben.Id));
        Assert.Empty(party.Server.Core.Matches.OffersFor(ann.Id));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whoever_puts_his_phone_away_in_the_lobby_reads_later_that_the_match_did_not_wait(bool isAwake)
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        ben.Leave();
        ben.Caller.Session.Place = Place.Lobby;
        Pass(party, 250, ann, ben);
        // In all 310 seconds have passed since he left. If he still polls in the lobby, the notice
        // goes to his session; if not, it is kept for the time he asks. The two checks below make
        // sure that he gets it by exactly one of these ways.
        Pass(party, 60, isAwake ? [ann, ben] : [ann]);
        Assert.Equal(isAwake, News(ben).Exists(message => message is TimeToReconnectPassedMessage));
        Assert.Equal(!isAwake, party.Server.Core.Matches.OffersFor(ben.Id) is [TimeToReconnectPassedMessage]);

        // The menu, to which he goes before he can read it, does not show it, and he may come back before its first poll.
        ben.Caller.Session.Send(new TimeToReconnectPassedMessage(5, true, Data.GameType.Synchronous));
        // Two ways of leaving the lobby with the notice unread: a poll from elsewhere, or the call
        // that exits. Either must turn it back into an offer.
        ben.Caller.Send(isAwake ? "GET" : "PUT", isAwake ? "Velmor/Update?elsewhere=true" : "Lobby/ExitGame", "");
        Assert.True(party.Server.Core.Matches.OffersFor(ben.Id) is [TimeToReconnectPassedMessage]);
    }

    /// <summary>Whoever leaves first still has some minutes; then the other one has won, whatever he does.</summary>
    [Theory]
    [InlineData(false, false), InlineData(true, false), InlineData(false, true)]
    public void Who_stays_alone_is_told_and_wins_by_leaving(bool givesUp, bool overDays)
    {
        using var party = Start(change: room => (room.IsRanked, room.IsAsynchronous) = (true, overDays));
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        // Forfeiting is final at once, while leaving at one sitting still allows a return. Hence
        // the different departures expected below, and only over days does Ann already hear that
        // she is the last.
        ben.Streams.Post(overDays ? "Velmor/ForfeitGame" : "Velmor/LeaveGame");
        Pass(party, 3, ann);
        Assert.Equal(overDays ? Departure.GaveUp : Departure.Left, News(ann).OfType<PlayerLeftMessage>().Single().departure);
        Assert.Equal(overDays, News(ann).Exists(message => message is LastPlayerMessage));
        if (givesUp)
            ben.Caller.Send("DELETE", $"Game/Reconnect?gameId={party.Host.Id}");
        // Three seconds do when Ben's seat is already lost. Otherwise the whole 300 must run out,
        // and the loss is then put down to staying away and not to giving up.
        Pass(party, givesUp || overDays ? 3 : 301, ann);
        if (!overDays)
            Assert.Equal(givesUp ? Departure.GaveUp : Departure.StayedAway, News(ann).OfType<SeatLostMessage>().Single().departure);
        // By now she has been told in each of the three cases, and only once, even where it
        // happened at the start.
        Assert.Single(News(ann), message => message is LastPlayerMessage);

        // Ann uses the very call by which Ben lost. She is the last one, so it ends the match as
        // her victory and does not mark her as a leaver.
        ann.Streams.Post(overDays ? "Velmor/ForfeitGame" : "Velmor/LeaveGame");
        party.Server.Pass(2);
        Assert.Equal(0, party.Server.Core.Matches.Count);
        var (winner, leaver) = (party.Server.Core.Rooms.Records.Read(ann.Id), party.Server.Core.Rooms.Records.Read(ben.Id));
        Assert.Equal((1100, 55, 900, 30), (winner.ELO, winner.Karma, leaver.ELO, leaver.Karma));
        Assert.Equal((1, false, true), (winner.GetGamesHistory()[0].Place, winner.GetGamesHistory()[0].Leaver, leaver.GetGamesHistory()[0].Leaver));
        Assert.Equal(((1, 1), (0, 1)), (RankedWinsAndGames(winner), RankedWinsAndGames(leaver)));

        (int, int) RankedWinsAndGames(Data.PlayerStats record)
        {
            Data.GameTotals[] games = [.. record.FactionStats.SelectMany(row => row).Select(part => part.Ranked)];
            // Place 0 in the array counts first places, that is, wins. Summing over the whole
            // table makes the check independent of the factions that the two have played.
            return (games.Sum(part => part.PlacesOf(party.Match.PlayerCount)[0]), games.Sum(part => part.GamesAmount));
        }
    }

    /// <summary>A bot has played for the leaver meanwhile, on nobody's time.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Who_left_before_the_others_time_ran_out_has_won_only_if_he_comes_back(bool comesBack)
    {
        using var party = Start(change: room => room.IsRanked = true);
        var late = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        var leaver = party.Devices.Find(device => device != late)!;
        (SeatOf(party, late).Clock, SeatOf(party, late).Spent) = (60, 0);
        Pass(party, 2, late, leaver);
        leaver.Leave();
        // He polls but makes no move, so his 60 seconds run out within the 130. Were he silent, he
        // would be gone for silence and not for time.
        Pass(party, 130, late);
        Assert.Equal(Departure.OutOfTime, SeatOf(party, late).Gone);
        if (comesBack)
        {
            leaver.Return();
            // Only about 130 of his 300 seconds were over, so he could return. Three seconds in
            // the seat are enough: the other one is already out, and leaving again no longer costs
            // the victory.
            Pass(party, 3, leaver);
            leaver.Leave();
        }
        // Lets the wait for the leaver run out. If he never came back, the one who is out of time
        // wins after all.
        party.Server.Pass(400);
        var (winner, loser) = comesBack ? (leaver, late) : (late, leaver);
        Assert.Equal((1100, 900), (party.Server.Core.Rooms.Records.Read(winner.Id).ELO, party.Server.Core.Rooms.Records.Read(loser.Id).ELO));
    }

    /// <summary>He still looks at the board. The other one has more points.</summary>
    [Theory]
    [InlineData("gives up"), InlineData("stays away"), InlineData("comes back")]
    public void Whose_time_runs_out_last_is_sent_the_scores_only_when_he_has_won(string other)
    {
        using var party = Start();
        var late = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        var leaver = party.Devices.Find(device => device != late)!;
        // With 99 coins the leaver would head a table ordered by points. The late one can stand
        // first below only because he has won by staying longer.
        party.Match.GetPlayerByFaction((Faction)leaver.OwnFaction)!.Coins = 99;
        if (other == "gives up")
            leaver.Streams.Post("Velmor/ForfeitGame");
        else
            leaver.Leave();
        Pass(party, 5, late);
        (SeatOf(party, late).Clock, SeatOf(party, late).Spent) = (5, 0);
        // He reports his own clock, which has run out. The scores follow at once only if the other
        // one can no longer return.
        late.Caller.PostXml($"Velmor/UpdateTime?late={late.OwnFaction}", new Data.Game(party.Host.Id, false, false));
        Assert.Equal(other == "gives up", News(late).Exists(message => message is PointsMessage));

        if (other == "comes back")
            leaver.Return();
        Pass(party, 400, other == "comes back" ? [late, leaver] : [late]);
        var winners = News(late).OfType<PointsMessage>().Select(scores => scores.playerStats![0].Split(' ')[0]);
        // Compares the whole sequence: no scores at all when the other one came back, otherwise
        // exactly one message whose first row begins with the late one's faction.
        Assert.Equal(other == "comes back" ? [] : [$"{late.OwnFaction}"], winners);
    }

    [Fact]
    public void Who_is_still_asked_whether_he_returns_learns_that_he_has_won()
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        Pass(party, 100, ann);
        ann.Leave();
        ann.Caller.Session.Place = Place.Lobby;
        Pass(party, 220, ann);
        // Ben has been away for 320 seconds and his wait is over. Ann left 220 seconds ago, so
        // about 80 of her 300 remain. Her question is still open, and it now tells her that she is
        // the last.
        Assert.True(Assert.Single(News(ann).OfType<GameInProgressMessage>()) is { isLastPlayer: true, timeLeftInSeconds: > 60 });
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Who_watches_a_match_that_all_players_have_left_sees_its_result(bool overDays)
    {
        using var party = Start(change: room => room.IsAsynchronous = overDays);
        party.AddWatcher();
        var (players, eve) = (party.Devices[..2], party.Devices[2]);
        Pass(party, 5, [.. party.Devices]);
        // The order matters: the first to forfeit gives up, and the second is then alone and wins
        // although he makes the same call.
        players.ForEach(device => device.Streams.Post("Velmor/ForfeitGame"));
        Pass(party, 5, [.. party.Devices]);
        Assert.Equal(0, party.Server.Core.Matches.Count);
        var scores = News(eve).OfType<PointsMessage>().Single().playerStats!;
        Assert.StartsWith($"{players[1].OwnFaction} ", scores[0]);
        // The last one has won by staying, and nobody reads that he has given up.
        Assert.Equal([(players[0].Id, Departure.GaveUp), (players[1].Id, Departure.Won)],
            News(eve).OfType<PlayerLeftMessage>().Select(left => (left.id, left.departure)));
        // The count left the match out as soon as it ended. A minute later Find must not return it
        // either.
        Pass(party, 61);
        Assert.Null(party.Server.Core.Matches.Find("Match"));
    }

    [Fact]
    public void A_match_over_days_that_nobody_ever_loads_begins_and_ends()
    {
        using var server = new TestServer();
        server.Core.Matches.NewChance = () => new Random(5);
        var people = new[] { server.Player("Anna"), server.Player("Ben") };
        var settings = new Data.LobbyRoom("Forgotten", 2, 1, false, 0, 0, true, true, false, true, true) { RoomId = "Match" };
        server.Core.Alone(() =>
        {
            server.Core.Matches.Start(settings, [.. people.Select(player => new MatchSeat(player.Session.Id, player.Session.Name, 0, 7, 7))]);
            return true;
        });
        // Nobody calls the server in this test. At 200 seconds the match still waits for the
        // players to load it, and at 245 it has begun without them.
        server.Pass(200);
        Assert.False(server.Core.Matches.Find("Match")!.IsStarted);
        server.Pass(45);
        Assert.True(server.Core.Matches.Find("Match")!.IsStarted);
        // Nobody plays, and the match must also come to its end without any call from a device.
        server.Pass(600);
        Assert.Equal(0, server.Core.Matches.Count);
    }

    [Fact]
    public void In_an_asynchronous_match_players_come_and_go_and_keep_their_seats()
    {
        using var party = Start(change: room => room.IsAsynchronous = true);
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        // Over a minute of silence, which would cost the seat at one sitting. Here it only brings
        // a message of another kind and shows her as offline.
        Pass(party, 62, ben);
        Assert.Contains(News(ben), message => message is PlayerLeftAsyncMessage left && left.id == ann.Id);
        Assert.False(Assert.Single(ben.Streams.Reconnect().Players, seat => seat.Id == ann.Id).IsOnline);
        // One second contains one poll, and that is enough to be present again: no formal return
        // is needed here.
        Pass(party, 1, ann);
        Assert.Contains(News(ben), message => message is PlayerReconnectedAsyncMessage back && back.id == ann.Id);
        ann.Leave();
        ben.Leave();
        // Immediately after leaving nobody is asked back. After the 400 seconds below, the one
        // whose turn it is gets a question, and the other one does not.
        Assert.All(party.Devices, device => Assert.Empty(party.Server.Core.Matches.OffersFor(device.Id)));
        party.Server.Pass(400);
        // The 400 seconds are more than the 300 that end the wait at one sitting, yet both seats
        // are still held by people.
        Assert.All(party.Devices, device => Assert.True(SeatOf(party, device).IsPerson));
        var next = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        Assert.Equal(party.Devices.ConvertAll(device => device == next),
            party.Devices.ConvertAll(device => party.Server.Core.Matches.GamesOf(device.Id)[0].IsPlayerTurn));
        Assert.Equal(party.Devices.ConvertAll(device => device == next),
            party.Devices.ConvertAll(device => party.Server.Core.Matches.OffersFor(device.Id) is [GameInProgressMessage]));

        // Only giving up takes the seat away here, and with it the match from his list.
        next.Streams.Post("Velmor/ForfeitGame");
        Assert.Empty(party.Server.Core.Matches.GamesOf(next.Id));
        Assert.True(SeatOf(party, next).IsTakenOver);
    }

    [Fact]
    public void A_clock_that_ran_out_ends_the_turn_only_if_the_server_agrees()
    {
        using var party = Start();
        var late = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        var other = party.Devices.Find(device => device != late)!;
        // Of these 170 seconds 65 and then 3 are used, so about 102 are left when the other one
        // claims that the time is over. The server disagrees and answers with its own count.
        SeatOf(party, late).Clock = 170;
        SeatOf(party, late).Spent = 0;
        Pass(party, 65, late, other);
        // It is stored now and then, not each second: thousands of matches may wait on one server.
        var stored = Stored();
        Pass(party, 3, late, other);
        Assert.Equal(stored, Stored());
        party.RestartServer();
        other.Caller.PostXml($"Velmor/UpdateTime?late={late.OwnFaction}", new Data.Game(party.Host.Id, false, false));
        // The lower bound allows for all 68 seconds used. The upper one shows that the restart did
        // not give him his whole clock back, although the last seconds may not have been stored.
        Assert.Contains(News(other), message => message is TimeLeftMessage left && left.faction == late.OwnFaction && left.timeLeft is >= 100 and < 170);
        Assert.True(SeatOf(party, late).IsPerson);

        // Together up to 228 of 170 seconds are used, and still nothing happens before a valid
        // report. A call that does not name who is late, such as the next one, does not end the
        // turn either.
        Pass(party, 160, late, other);
        late.Caller.PostXml("Velmor/UpdateTime", new Data.Game(party.Host.Id, false, false));
        Assert.True(SeatOf(party, late).IsPerson);
        // He may have seen only now that it is his turn.
        foreach (var device in (MatchDevice[])[other, late])
        {
            // Checked before each report. In the second round it proves that the other one's word
            // was not enough; only the late device's own report ends the turn.
            Assert.True(SeatOf(party, late).IsPerson);
            device.Caller.PostXml($"Velmor/UpdateTime?late={late.OwnFaction}", new Data.Game(party.Host.Id, false, false));
        }
        Assert.Contains(News(late), message => message is OutOfTimeMessage);
        Assert.True(SeatOf(party, late).IsTakenOver);
        Assert.Empty(party.Server.Core.Matches.OffersFor(late.Id));

        string? Stored() => party.Server.Core.Documents.Read(MatchHost.StoredAs, party.Host.Id);
    }

    [Fact]
    public void A_device_that_goes_when_its_time_is_over_is_not_asked_back_although_its_report_got_lost()
    {
        using var party = Start();
        var late = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        (SeatOf(party, late).Clock, SeatOf(party, late).Spent) = (60, 0);
        Pass(party, 58, [.. party.Devices]);
        // With 58 of 60 seconds used he is close enough to the end that leaving counts as running
        // out of time, and he is not asked back.
        late.Leave();
        Assert.Equal(Departure.OutOfTime, SeatOf(party, late).Gone);
        Assert.Empty(party.Server.Core.Matches.OffersFor(late.Id));
        party.Devices.Find(device => device != late)!.Streams.Post("Velmor/ForfeitGame");
        party.Server.Pass(2);
        var result = party.Server.Core.Rooms.Records.Read(late.Id).GetGamesHistory().Single();
        // The history shows the whole clock as used, although he went a moment before it was over.
        Assert.Equal((true, result.PlayerClock), (result.Leaver, result.UsedTime));
    }

    [Fact]
    public void A_dead_line_costs_hardly_any_time_and_sends_nobody_away()
    {
        using var party = Start();
        var silent = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        var other = party.Devices.Find(device => device != silent)!;
        (SeatOf(party, silent).Clock, SeatOf(party, silent).Spent) = (36, 0);
        // The silence of 55 seconds is longer than his clock of 36, but a report that he is late
        // must not throw him out, since his line is dead.
        Pass(party, 55, other);
        other.Caller.PostXml($"Velmor/UpdateTime?late={silent.OwnFaction}", new Data.Game(party.Host.Id, false, false));
        Pass(party, 10, other);
        Assert.Equal(Departure.Silent, SeatOf(party, silent).Gone);
        // He was away for 65 seconds and pays for 14 at most. He is gone for silence, not for
        // time, and keeps the rest of his clock.
        Assert.InRange(SeatOf(party, silent).TimeLeft, 22, 36);
    }

    /// <summary>Against bots nobody else is asked in between.</summary>
    [Fact]
    public void A_line_that_was_dead_in_one_turn_may_be_so_in_the_next()
    {
        using var party = Start();
        var device = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        party.Devices.Find(other => other != device)!.Streams.Post("Velmor/ForfeitGame");
        (SeatOf(party, device).Clock, SeatOf(party, device).Spent) = (600, 0);
        for (var turn = 0; turn < 2; turn++)
        {
            Pass(party, 2, device);
            // Stays below the minute, so the seat is not taken over and he can still end his turn
            // himself.
            Pass(party, 50);
            var end = new EndTurnMessage(null!) { faction = device.OwnFaction };
            Assert.True(party.Host.Take(device.Caller.Session, GameSerializer.JsonMessageSerializer(end)));
        }
        // Two turns of 52 seconds cost only 20 to 30 in all, so the silence was nearly free in
        // both. Had the second one been charged in full, fewer than 550 would be left.
        Assert.InRange(SeatOf(party, device).TimeLeft, 570, 580);
    }

    [Fact]
    public void Nobody_waits_for_hours_for_a_line_that_comes_back_for_a_moment_again_and_again()
    {
        using var party = Start();
        var busy = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        var other = party.Devices.Find(device => device != busy)!;
        (SeatOf(party, busy).Clock, SeatOf(party, busy).Spent) = (600, 0);
        // Fifteen rounds of 57 seconds make 855, more than his 600. No gap reaches the minute, so
        // he is never gone for silence. If each gap in this one turn were nearly free, his clock
        // would outlast the loop.
        for (var minutes = 0; minutes < 15; minutes++)
        {
            party.SignIn(other);
            other.Return();
            Pass(party, 55, other);
            Pass(party, 2, busy, other);
        }
        Assert.Equal(Departure.OutOfTime, SeatOf(party, busy).Gone);
    }

    [Fact]
    public void Whoever_reaches_the_server_again_hears_how_much_time_is_left()
    {
        using var party = Start();
        var device = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        (SeatOf(party, device).Clock, SeatOf(party, device).Spent) = (170, 0);
        Pass(party, 500);
        Pass(party, 2, device);
        var told = News(device).OfType<TimeLeftMessage>().Single();
        Assert.Equal(device.OwnFaction, told.faction);
        // Of 502 seconds at most 15 are charged, and the first polls after the gap bring him the
        // new count without his asking.
        Assert.InRange(told.timeLeft, 155, 170);
    }

    [Fact]
    public void The_time_that_a_device_names_at_the_end_of_its_turn_counts_once()
    {
        using var party = Start();
        var device = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        SeatOf(party, device).Clock = 600;
        Pass(party, 30, [.. party.Devices]);
        Assert.True(party.Host.Take(device.Caller.Session, GameSerializer.JsonMessageSerializer(new EndTurnMessage(null!)
        {
            faction = device.OwnFaction,
            timeLeft = 580,
        })));
        // The server has counted about 30 seconds of this turn, and the device names 580. The
        // result is 580 and not 550: the named time replaces the server's count and is not reduced
        // by it once more.
        Assert.Equal(580, SeatOf(party, device).TimeLeft);
    }

    [Fact]
    public void Who_leaves_without_any_time_is_not_asked_to_come_back()
    {
        using var party = Start();
        var late = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction != device.OwnFaction)!;
        // With an empty clock there is nothing to come back to, so leaving hands the seat to the
        // bot at once, without the usual wait.
        SeatOf(party, late).Clock = 0;
        late.Leave();
        Assert.Empty(party.Server.Core.Matches.OffersFor(late.Id));
        Assert.False(party.MayReturn(late));
        Assert.True(SeatOf(party, late).IsTakenOver);
    }

    [Theory]
    [InlineData(false, false), InlineData(true, false), InlineData(false, true), InlineData(true, true)]
    public void A_match_that_everybody_left_in_the_midst_of_a_turn_goes_on_with_the_first_who_comes_back(bool inBattle, bool newServer)
    {
        using var party = new MatchParty(people: 3, bots: 0, seed: 8);
        party.Equip();
        var combat = party.Match.combatManager;
        for (var steps = 0; !party.Match.PlayerCurrent!.PlayerMatSectionSelected() || (combat.GetSelectedBattlefield() != null) != inBattle; steps++)
        {
            // Stops a match that never reaches the wanted moment, instead of looping for ever.
            Assert.True(steps < 20_000);
            party.Step();
        }
        // Those who have nothing to do at the moment go first and come back first.
        List<MatchDevice> leavers = [.. party.Devices.OrderBy(device => IsBusy(party.Match.GetPlayerByFaction((Faction)device.OwnFaction)!))];
        leavers.ForEach(device => device.Leave());
        if (newServer)
            party.RestartServer();
        party.SignIn(leavers[0]);
        leavers[0].Return();
        party.PlayTo(party.Match.TurnCount + 2);
        party.AssertAgreement();

        // In a battle both sides count as busy, not only the one whose turn it is.
        bool IsBusy(Player player) => player == party.Match.PlayerCurrent || (inBattle && combat.IsPlayerInCombat(player));
    }

    [Theory]
    [InlineData(Place.Lobby), InlineData(Place.Nowhere)]
    public void Whose_days_ran_out_while_he_was_away_is_told_once(Place place)
    {
        using var party = Start(change: room => (room.IsAsynchronous, room.PlayerClockTime) = (true, 2 * 1440));
        var late = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        late.Leave();
        late.Caller.Session.Place = place;
        // Shortens what is left on his clock only. The notice names the room's setting, 2 × 1440 =
        // 2880 minutes, and not these few seconds.
        SeatOf(party, late).Clock = 5;
        party.Server.Pass(90);
        Assert.True(SeatOf(party, late).IsTakenOver);
        // In the lobby the notice comes as a message, and elsewhere as an offer. Offers are asked
        // only if no message is there, and in both cases none may remain afterwards.
        var told = News(late).OfType<TimeToReconnectPassedMessage>().SingleOrDefault()
            ?? party.Server.Core.Matches.OffersFor(late.Id).Single() as TimeToReconnectPassedMessage;
        Assert.Equal((Data.GameType.Asynchronous, 2880), (told!.gameType, told.timeToReconnectInMinutes));
        Assert.Empty(party.Server.Core.Matches.OffersFor(late.Id));
    }

    [Fact]
    public void Whose_days_run_out_first_has_lost_whoever_looked_in_last()
    {
        using var party = Start(change: room => (room.IsRanked, room.IsAsynchronous) = (true, true));
        var first = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        var second = party.Devices.Find(device => device != first)!;
        // Equal clocks, but only that of the player on turn runs. His 100 seconds are over first,
        // although he was the last to look in.
        party.Host.Seats.ForEach(seat => (seat.Clock, seat.Spent) = (100, 0));
        second.Leave();
        Pass(party, 30, first);
        first.Leave();
        party.Devices.ForEach(device => device.Caller.Session.Place = Place.Lobby);
        Pass(party, 300, first, second);
        Assert.Equal(0, party.Server.Core.Matches.Count);
        // Only the one who ran out of time reads that it is too late. The other one has won and
        // gets no such notice.
        Assert.Equal([1, 0], new[] { first, second }.Select(device => News(device).OfType<TimeToReconnectPassedMessage>().Count()));
        Assert.Equal((900, 1100), (party.Server.Core.Rooms.Records.Read(first.Id).ELO, party.Server.Core.Rooms.Records.Read(second.Id).ELO));
    }

    [Theory]
    [InlineData(500, 600, 220)]   // thought for 500 seconds, and says that it was none
    [InlineData(60, 590, 590)]    // first looked at what the others did
    public void Nobody_thinks_for_nothing(int thought, int claimed, int left)
    {
        using var party = Start();
        var device = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        (SeatOf(party, device).Clock, SeatOf(party, device).Spent) = (600, 0);
        Pass(party, thought, [.. party.Devices]);
        Assert.True(party.Host.Take(device.Caller.Session, GameSerializer.JsonMessageSerializer(new EndTurnMessage(null!)
        {
            faction = device.OwnFaction,
            timeLeft = claimed,
        })));
        // A device's claim is believed up to 120 seconds above the server's own count. After 500
        // of 600 seconds it counts 100, so a claim of 600 is cut to 220. After 60 it counts 540,
        // so 590 is within the limit and stands.
        Assert.Equal(left, SeatOf(party, device).TimeLeft);
    }

    [Fact]
    public void Whoever_comes_back_when_all_others_have_left_sees_no_step_twice()
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        // Her line is broken. He leaves in his turn, which his bot can only play when she is back.
        Pass(party, 70, ben);
        ben.Leave();
        party.SignIn(ann);
        ann.Return();
        // The steps of the bot are not sent again after her return, as she would otherwise play
        // them twice on a board that already has them.
        Assert.IsType<SeatReturnedMessage>(Assert.Single(News(ann)));
        party.PlayTo(party.Match.TurnCount + 2);
        party.AssertAgreement();
    }

    [Fact]
    public void Somebody_who_watches_sees_everything_and_changes_nothing()
    {
        using var party = Start();
        var eve = party.Server.Player("Eve");
        Assert.Single(party.Server.Core.Matches.GamesToWatch(eve.Session.Id));
        Assert.Empty(party.Server.Core.Matches.GamesToWatch(party.Devices[0].Caller.Session.Id));   // she goes on with it
        var reply = eve.PostXml("Game/Spectate", new Data.SpectateGame(-1, party.Host.Id));
        var data = GameSerializer.DeserializeObject<Data.GameData>(reply.Text)!;
        Assert.Equal(2, data.Players.Count);
        Assert.DoesNotContain("OwnerId=\"-1\"", data.GameState);
        // The host refuses a message from somebody without a seat, even a mere line of chat.
        Assert.False(party.Host.Take(eve.Session, GameSerializer.JsonMessageSerializer(new ChatMessage("Hello"))));
        // Her line is dead for some minutes.
        Pass(party, 300, [.. party.Devices]);
        eve.PostXml("Velmor/UpdateTime", new Data.Game(party.Host.Id, false, false));
        party.PlayTo(round: 2);
        var seen = eve.Get("Velmor/Update").Text;
        Assert.Contains("TimeLeftMessage", seen);
        Assert.Contains("EndTurnMessage", seen);
        // The slash in the path is escaped here, and the server must understand it like a plain
        // one.
        eve.Send("DELETE", $"Game%2FSpectator?gameId={party.Host.Id}");
        Assert.Equal(Place.Nowhere, eve.Session.Place);

        using var secret = Start(change: room => room.IsPrivate = true);
        // A private match is refused with status 410 even to somebody who knows its id.
        Assert.Equal(410, secret.Server.Player("Eve").PostXml("Game/Spectate", new Data.SpectateGame(-1, secret.Host.Id)).Status);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Friends_learn_only_of_a_match_that_they_may_watch(bool isPrivate)
    {
        using var party = Start(change: room => room.IsPrivate = isPrivate);
        var (eve, ann) = (party.Server.Player("Eve"), party.Devices[0].Id);
        party.Server.Core.Accounts.Book.Find(eve.Session.Id)!.Friends.Add(ann);
        var reply = eve.Get($"Friends/FriendsData?friendsIds={Uri.EscapeDataString($"[\"{ann}\"]")}").Text;
        var friend = Assert.Single(GameSerializer.DeserializeObject<List<Data.PlayerInfo>>(reply)!);
        // The status tells that the friend is playing in both cases. The room's id, with which one
        // could go and watch, stays empty for a private match.
        Assert.Equal((Data.PlayerStatus.InGame, isPrivate ? "" : party.Host.Id), (friend.PlayerStatus, friend.RoomId));
    }

    [Fact]
    public void Nobody_speaks_in_another_name_and_who_comes_back_reads_what_was_said()
    {
        using var party = Start();
        var (ann, ben) = (party.Devices[0], party.Devices[1]);
        // The line carries Ben's name, a prefix of its own and a line break. The server puts in
        // the name and prefix of the sender's seat and turns the break into a blank.
        ann.Streams.Add(new ChatMessage(false, false, "^6", "Ben", "Hello\nthere"));
        party.PlayTo(round: 2);
        Assert.Contains($"{ann.Name}: Hello there", ben.Heard);
        Assert.DoesNotContain($"{ann.Name}: Hello there", ann.Heard);   // her device has shown it already
        var chat = GameSerializer.JsonMessageDeserializer<List<ChatMessage>>(ben.Streams.Reconnect().ChatInJsonFormat)!;
        Assert.Equal((ann.Name, ChatMessage.PrefixOf(ann.OwnFaction)), (chat[0].GetPlayerName(), chat[0].GetFactionPrefix()));

        // Fills the record up to its limit. The next line makes one too many, so the oldest falls
        // out: 200 remain, with the new one last.
        party.Host.Record.Chat.AddRange(Enumerable.Repeat(party.Host.Record.Chat[0], 199));
        Assert.True(party.Host.Take(ann.Caller.Session, GameSerializer.JsonMessageSerializer(new ChatMessage("Good night"))));
        chat = GameSerializer.JsonMessageDeserializer<List<ChatMessage>>(ben.Streams.Reconnect().ChatInJsonFormat)!;
        Assert.Equal((200, "Good night"), (chat.Count, chat[^1].GetMessage()));
    }

    [Fact]
    public void Lines_that_waited_for_the_connection_all_arrive()
    {
        using var party = Start();
        // All twelve lines queue up before the match goes on, so they travel together. None may be
        // dropped or merged.
        for (var line = 1; line <= 12; line++)
            party.Devices[0].Streams.Add(new ChatMessage($"{line}"));
        party.PlayTo(round: 2);
        Assert.Equal(12, party.Devices[1].Heard.Count);
    }

    [Fact]
    public void Only_who_has_reached_the_factory_sees_its_cards()
    {
        using var party = Start();
        var there = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        var other = party.Devices.Find(device => device != there)!;
        // Placed there by hand, which saves playing the whole way. The request is granted because
        // of this position, and the answer goes only to the one who asked.
        party.Match.PlayerCurrent!.character.position = party.Match.gameBoard.factory;
        Assert.True(party.Host.Take(there.Caller.Session, GameSerializer.JsonMessageSerializer(new GetFactoryCardsMessage(there.OwnFaction))));
        Assert.Single(News(there).OfType<FactoryCardsMessage>());
        Assert.Empty(News(other).OfType<FactoryCardsMessage>());
    }

    /// <summary>In the midst of a move one can go on while the cards are on their way, or lie there.</summary>
    [Theory]
    [InlineData(true, 0, true)]
    [InlineData(false, 0, false)]
    [InlineData(true, 1, false)]
    public void Whoever_saw_the_factory_cards_may_take_one_from_farther_on_in_the_same_turn(bool saw, int roundsLater, bool mayTake)
    {
        using var party = Start();
        var person = party.Match.PlayerCurrent!;
        var there = party.Devices.Find(device => (int)person.matFaction.faction == device.OwnFaction)!;
        bool Send(Message message) => party.Host.Take(there.Caller.Session, GameSerializer.JsonMessageSerializer(message));
        var home = person.character.position;
        person.character.position = party.Match.gameBoard.factory;
        if (saw)
            Assert.True(Send(new GetFactoryCardsMessage(there.OwnFaction)));
        // He is moved away again before he takes a card, so the permission must come from having
        // seen the cards in this turn and not from where he stands.
        person.character.position = home;
        // One more turn on the count makes the earlier look worthless, which is the third case.
        party.Match.TurnCount += roundsLater;
        Assert.Equal(mayTake, Send(new GetFactoryMessage(there.OwnFaction, 1)));
        Assert.Equal(mayTake, person.matPlayer.HasFactoryCard);
        Assert.False(Send(new GetFactoryMessage(there.OwnFaction, 0)));   // one is enough
    }

    /// <summary>
    /// Takes the latest message about this faction, since earlier ones with an older state are
    /// still waiting too. It throws if there is none.
    /// </summary>
    static TimeLeftMessage LastTimeOf(int faction, MatchDevice device) => News(device).OfType<TimeLeftMessage>().Last(told => told.faction == faction);

    [Fact]
    public void Nobody_can_see_what_the_other_side_has_committed_to_a_battle()
    {
        using var party = new MatchParty(people: 3, bots: 0, seed: 9);
        party.Equip();
        // Plays until one side has committed while the other has not, which is when the host holds
        // a choice back. The limit only keeps a failing run from going on for ever.
        for (var i = 0; i < 20000 && party.Host.Record.Held == null; i++)
            party.Step();
        var held = party.Host.Record.Held!;
        var (first, others) =
            (party.Devices.Find(device => device.OwnFaction == held.Faction)!, party.Devices.FindAll(device => device.OwnFaction != held.Faction));
        // The choice lies with the host and is not yet in the match itself. So neither the
        // messages nor the state sent to somebody who reconnects can give it away.
        Assert.Empty(party.Match.combatManager.GetUsedPowers());
        Assert.All(others, device => Assert.DoesNotContain(News(device), message => message is AddPowerMessage));
        // But everybody knows that his clock stands.
        Assert.All(others, device => Assert.True(LastTimeOf(held.Faction, device).hasCommitted));
        var seen = others[0].Streams.Reconnect();
        Assert.DoesNotContain("AddPower", seen.GameState);
        Assert.Equal(held.Faction, Assert.Single(seen.Players, seat => seat.HasCommitted).Faction);
        // He has chosen, and may wait for days: only the other side's time passes.
        var before = party.Host.Seats.ConvertAll(seat => seat.TimeLeft);
        Pass(party, 30, [.. party.Devices]);
        var battle = party.Match.combatManager;
        // Expects 30 seconds less for the fighter who has yet to choose, and no change for the one
        // who has committed or for anybody outside the battle.
        Assert.Equal(party.Host.Seats.ConvertAll(seat => battle.IsPlayerInCombat(party.Match.PlayerOf(seat.Faction)!) && seat.Faction != held.Faction ? 30 : 0),
            before.Zip(party.Host.Seats, (earlier, seat) => earlier - seat.TimeLeft));

        // Who comes back himself is asked again.
        first.Return();
        // His return drops the held choice, and the others are told that he has no longer
        // committed, so his clock may run again.
        Assert.Null(party.Host.Record.Held);
        Assert.All(others, device => Assert.False(LastTimeOf(held.Faction, device).hasCommitted));
        others[0].Return();
        party.PlayTo(party.Match.TurnCount + 2);
        party.AssertAgreement();
    }
}
