/*
 * Checks the lobby and its rooms by calling a server without sockets as three players: who may
 * change a room, whom the news reaches, and what silence or leaving brings about. xUnit makes a
 * new instance for every test, so each starts with its own server and with Ann, Ben and Cid in the
 * lobby. A test lets them call, then compares the replies and the kinds of messages they read.
 * Reading uses the news up and also shows the server that the player is there, so the place of a
 * Read matters. Time stands still until server.Pass moves it.
 */
using Velmor.GameLogic;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using static Velmor.Server.Tests.Rooms.Guest;

namespace Velmor.Server.Tests.Rooms;

public sealed class RoomTests : IDisposable
{
    readonly TestServer server = new();
    readonly Guest ann, ben, cid;

    public RoomTests()
    {
        (ann, ben, cid) = (new(server, "Ann"), new(server, "Ben"), new(server, "Cid"));
        Forget();
    }

    public void Dispose() => server.Dispose();

    /// <summary>
    /// The last argument is the negated choice: with choice false the host can start at once, with
    /// true the mats are picked first through StartSelectingMats. Tests that need a private or a
    /// long match change the returned settings before Create.
    /// </summary>
    static LobbyRoom Settings(int seats = 3, bool choice = false) => new("Ann's table", seats, 45, false, 0, 0, true, false, false, false, !choice);

    /// <summary>
    /// Throws away what has come so far, so that a following exact comparison sees just the news of
    /// the step under test.
    /// </summary>
    void Forget()
    {
        ann.Read();
        ben.Read();
        cid.Read();
    }

    [Fact]
    public void Each_change_reaches_those_who_did_not_make_it()
    {
        // The host takes a seat and counts as ready from the beginning, which is why he need not
        // call SetReady before a start.
        var room = ann.Create(Settings());
        Assert.Equal((ann.Id, 1, true), (room.AdminId, room.Players, room.PlayersList.Single().IsReady));
        Assert.Equal("LobbyPlayer NewRoom", ben.News());
        Assert.Equal("NewRoom", ann.News());

        // Ann gets no NewBot for her own bot, but she does get NewRoom, the changed entry in the
        // list of rooms.
        Ok(ann.AddBot(1));
        Assert.Equal("NewRoom", ann.News());
        room = ben.Join(ann.Room);
        // Bots count as players: Ann in slot 0, the bot in 1 and Ben in 2 make three, although
        // PlayersList holds two.
        Assert.Equal((3, 2, 1), (room.Players, room.PlayersList.Single(player => player.PlayerStats.Id == ben.Id).Slot, room.BotsList.Single().Slot));
        Assert.Equal("NewPlayer LobbyPlayer NewRoom", ann.News());
        // One NewRoom is from the bot, which came while Ben was still in the lobby, the other from
        // his own joining.
        Assert.Equal("NewRoom NewRoom", ben.News());

        Ok(ben.Call("SetReady"));
        Assert.Equal("Ready", ann.News());
        // PUT exchanges the bot in an occupied slot. The number of players stays the same, so Ben
        // hears NewBot without a NewRoom; the one NewRoom below belongs to the DELETE.
        Ok(ann.Device.Send("PUT", "Room/Bot", GameSerializer.Serialize(new Bot { RoomId = ann.Room, Slot = 1, Difficulty = 3, Name = "Harder" })));
        Ok(ann.Device.Send("DELETE", $"Room/Bot?roomId={ann.Room}&slot=1"));
        Assert.Equal("Ready NewBot BotRemoved NewRoom", ben.News());
        Assert.Equal("NewRoom", ann.News());

        ann.ReturnToLobby();
        Assert.Equal("PlayerInRoomLeft NewAdmin NewRoom LobbyPlayer", ben.News());
        // Cid has collected news since the start of the test; without this Read the exact
        // comparison after Ben's leaving would fail.
        cid.Read();
        ben.ReturnToLobby();
        Assert.Equal("RoomClosed LobbyPlayer", cid.News());
        Assert.Equal("<ArrayOfLobbyRoom />", cid.Device.Get("Lobby/RoomList?amount=15").Text);
    }

    [Fact]
    public void Only_the_admin_rules_the_room_and_only_his_own()
    {
        ann.Create(Settings());
        ben.Join(ann.Room);
        Refused(ben.AddBot(2));
        Refused(ben.Call("RemovePlayer", new RemovePlayer { Id = ann.Id }));
        Refused(ben.Call("StartGame"));
        // Ann is ready as host and cannot change that. Her StartGame below is refused for another
        // reason: Ben has not said that he is ready.
        Refused(ann.Call("SetReady"));
        Refused(ann.Call("RemovePlayer", new RemovePlayer { Id = ann.Id }));
        Refused(ann.Call("StartGame"));
        // Slot 0 is Ann's own and slot 3 lies beyond the three seats, 0 to 2. Slot 2 is free, so
        // there it is level 4 that is refused.
        Refused(ann.AddBot(0));
        Refused(ann.AddBot(3));
        Refused(ann.AddBot(2, level: 4));
        // Cid is now host of a room himself, but the calls name Ann's room, and being a host
        // elsewhere gives him no right there.
        cid.Create(Settings());
        Refused(cid.Device.PostXml("Room/Bot", new Bot { RoomId = ann.Room, Slot = 2, Difficulty = 1 }));
        Refused(cid.Device.PostXml("Room/RemovePlayer", new RemovePlayer { RoomId = ann.Room, Id = ben.Id }));
        Forget();
        // The same host and slot as in the refused level 4 call, now with an allowed level: this
        // shows that the refusals did not come from a lack of rights.
        Ok(ann.AddBot(2));
        Assert.Equal("NewBot NewRoom", ben.News());
    }

    /// <summary>
    /// Ben has not called SetReady. He can start because taking over the room makes him ready, as
    /// creating it does for a first host; the third guest, Cid, has to say so himself.
    /// </summary>
    [Fact]
    public void Whoever_inherits_a_room_can_start_the_match()
    {
        ann.Create(Settings());
        ben.Join(ann.Room);
        cid.Join(ann.Room);
        Ok(cid.Call("SetReady"));
        ann.ReturnToLobby();
        Ok(ben.Call("StartGame"));
    }

    /// <summary>
    /// With two seats and Ann alone, a bot in slot 1 would leave no place for a second person. Once
    /// Ben sits in a room of three, the last seat may go to a bot, as other tests here do.
    /// </summary>
    [Fact]
    public void The_last_free_seat_waits_for_a_person()
    {
        ann.Create(Settings(seats: 2));
        Refused(ann.AddBot(1));
        ben.Join(ann.Room);
        Assert.Equal((int)JoinRoomErrorStatus.RoomIsFull, cid.JoinRefusal(ann.Room));
        Assert.Equal((int)JoinRoomErrorStatus.YouAreAlreadyInThisRoom, ben.JoinRefusal(ann.Room));
        Assert.Equal((int)JoinRoomErrorStatus.RoomDoesNotExists, cid.JoinRefusal("00"));
        // Refused joins must leave the session where it was, so Cid is still in the lobby.
        Assert.Equal("Lobby", $"{cid.Device.Session.Place}");
    }

    [Fact]
    public void Whoever_is_sent_away_learns_it_unless_he_has_gone_by_himself()
    {
        ann.Create(Settings());
        ben.Join(ann.Room);
        cid.Join(ann.Room);
        Forget();
        Ok(ann.Call("RemovePlayer", new RemovePlayer { Id = ben.Id }));
        Assert.EndsWith("PlayerInRoomLeft", ben.News());
        Assert.Contains("PlayerInRoomLeft", cid.News());

        // Cid makes his own room before he reads anything. The message about his removal would
        // then arrive in the new room and look as if somebody had left that one, so it has to be
        // dropped.
        Ok(ann.Call("RemovePlayer", new RemovePlayer { Id = cid.Id }));
        cid.Create(Settings());
        Assert.DoesNotContain("PlayerInRoomLeft", cid.News());
    }

    [Fact]
    public void News_of_a_room_do_not_follow_into_the_next()
    {
        ann.Create(Settings());
        cid.Create(Settings());
        ben.Join(ann.Room);
        ben.Read();
        // The bot comes while Ben sits in Ann's room, and he changes rooms without having read of
        // it. Delivered later, the message would put a bot into Cid's room on his device.
        Ok(ann.AddBot(2));
        ben.Join(cid.Room);
        Assert.DoesNotContain(ben.Read(), message => message is NewBotMessage);
    }

    /// <summary>His list would show them one after the other until he has read everything.</summary>
    [Fact]
    public void Whoever_was_away_hears_only_of_rooms_that_are_still_open()
    {
        ann.Create(Settings());
        cid.Create(Settings());
        Ok(ann.AddBot(1));
        // A bot does not keep a room open, so it closes with Ann. Both of its unread NewRoom
        // messages, from the creation and from the bot, must disappear for Ben.
        ann.ReturnToLobby();
        Assert.Equal([cid.Room], ben.Read().OfType<NewRoomMessage>().Select(message => GameSerializer.DeserializeObject<LobbyRoom>(message.roomData!)!.RoomId));
    }

    /// <summary>In a long outage his device gives the call up, and shows the seat as free.</summary>
    [Fact]
    public void A_host_who_did_not_hear_that_his_bot_came_can_add_him_again()
    {
        ann.Create(Settings(seats: 4));
        Ok(ann.AddBot(1, level: 2));
        ben.Join(ann.Room);
        // Slot 1 is taken by the first bot, yet the call succeeds and replaces him: Cid finds one
        // bot, with difficulty 3 instead of 2. Cid still fits in, as the bot is counted once among
        // four seats.
        Ok(ann.AddBot(1, level: 3));
        Assert.Equal(3, cid.Join(ann.Room).BotsList.Single().Difficulty);
    }

    /// <summary>
    /// To a stranger the room must look like one that does not exist: no NewRoom, no entry in the
    /// list, and the same refusal as for an unknown id. An invitation opens the door but does not
    /// put the room on the list, and being removed makes the invitation worthless.
    /// </summary>
    [Fact]
    public void A_private_room_exists_for_guests_only()
    {
        var settings = Settings();
        settings.IsPrivate = true;
        ann.Create(settings);
        Assert.Equal("LobbyPlayer", ben.News());
        Assert.Equal((int)JoinRoomErrorStatus.RoomDoesNotExists, ben.JoinRefusal(ann.Room));
        Refused(ann.Call("InvitePlayer", new InviteSend { FriendId = ann.Id }));
        Ok(ann.Call("InvitePlayer", new InviteSend { FriendId = ben.Id }));
        var invitation = GameSerializer.DeserializeObject<InvitationReceived>(ben.Read().OfType<InviteMessage>().Single().inviteData!)!;
        Assert.Equal((ann.Room, "Ann", "Ann's table"), (invitation.RoomId, invitation.Name, invitation.RoomName));
        Assert.Empty(Listed(ben));
        ben.Join(invitation.RoomId);
        Ok(ann.Call("RemovePlayer", new RemovePlayer { Id = ben.Id }));
        Assert.Equal((int)JoinRoomErrorStatus.RoomDoesNotExists, ben.JoinRefusal(ann.Room));
        Assert.DoesNotContain(cid.Read(), message => message is NewRoomMessage or RoomClosedMessage);
    }

    /// <summary>
    /// Two hosts try eleven times each, 22 calls at one moment, and five invitations reach Ben from
    /// both together. The replies are not checked in the loop because most are refusals. Ten
    /// seconds later there is room for another.
    /// </summary>
    [Fact]
    public void Nobody_is_buried_in_invitations()
    {
        ann.Create(Settings());
        cid.Create(Settings());
        ben.Read();
        for (var time = 0; time < 11; time++)
            foreach (var host in (Guest[])[ann, cid])
                host.Call("InvitePlayer", new InviteSend { FriendId = ben.Id });
        Assert.Equal(5, ben.Read().Count(message => message is InviteMessage));
        server.Pass(10);
        Ok(ann.Call("InvitePlayer", new InviteSend { FriendId = ben.Id }));
    }

    /// <summary>
    /// Ben's rating is 1000: below 1050 in the first case, above 950 in the second. Quick play must
    /// not lead him around the limits, while an invitation does. The last room, from 1000 to 1000,
    /// shows that both limits are included.
    /// </summary>
    [Fact]
    public void Ranked_rooms_look_at_the_rating_of_guests_whom_nobody_has_invited()
    {
        foreach (var (lowest, highest, reason) in ((int, int, JoinRoomErrorStatus)[])[
            (1050, 2000, JoinRoomErrorStatus.YourEloIsTooLow), (100, 950, JoinRoomErrorStatus.YourEloIsTooHigh),
        ])
        {
            var room = ann.Create(new("Strict", 2, 45, true, lowest, highest, false, false, true, false, false));
            Assert.Equal((true, true, false), (room.AllRandom, room.PromoCardsEnabled, room.IsPrivate));
            ann.Read();
            Assert.Equal((int)reason, ben.JoinRefusal(ann.Room));
            Assert.Empty(ann.Read());   // nobody has asked for him
            Assert.Equal((int)QuickPlayErrorStatus.NoGameFound, Reason(ben.Device.PostXml("Lobby/QuickPlay", new Preferences
            {
                NumberOfPlayers = 2,
                IsRanked = true,
            })));
            Ok(ann.Call("InvitePlayer", new InviteSend { FriendId = ben.Id }));
            ben.Join(ann.Room);
            ben.ReturnToLobby();
        }
        // Devices offer it to whoever has just the lowest or the highest rating.
        ann.Create(new("Equals", 2, 45, true, 1000, 1000, false, false, true, false, false));
        ben.Join(ann.Room);
    }

    /// <summary>
    /// Ben takes the second of two seats, so the invited Cid comes too late. Unlike the uninvited
    /// guest of the ranked test, his refusal is reported to the host, with name and reason.
    /// </summary>
    [Fact]
    public void A_guest_without_a_seat_is_told_so_like_his_host()
    {
        ann.Create(Settings(seats: 2));
        foreach (var guest in (Guest[])[ben, cid]) Ok(ann.Call("InvitePlayer", new InviteSend { FriendId = guest.Id }));
        ben.Join(ann.Room);
        // Removes the news of Ben's joining, because Single below accepts exactly one message.
        ann.Read();
        Assert.Equal((int)JoinRoomErrorStatus.RoomIsFull, cid.JoinRefusal(ann.Room));
        var told = (GuestRefusedMessage)ann.Read().Single();
        Assert.Equal(("Cid", JoinRoomErrorStatus.RoomIsFull), (told.name, told.reason));
        Assert.Equal((int)InvitePlayerErrorStatus.RoomIsFull, Reason(ann.Call("InvitePlayer", new InviteSend { FriendId = cid.Id })));
    }

    /// <summary>
    /// Asks for up to 15 rooms as this guest sees them, so rooms hidden from him are missing.
    /// </summary>
    static List<LobbyRoom> Listed(Guest guest) => GameSerializer.DeserializeObject<List<LobbyRoom>>(guest.Device.Get("Lobby/RoomList?amount=15").Text)!;

    [Fact]
    public void A_quick_game_leads_to_the_fullest_room_that_fits()
    {
        var wish = new Preferences { NumberOfPlayers = 3 };
        // Four seats do not match a wish for three players, so this room is passed over even
        // though it is the one open room.
        ann.Create(Settings(seats: 4));
        Assert.Equal((int)QuickPlayErrorStatus.NoGameFound, Reason(ben.Device.PostXml("Lobby/QuickPlay", wish)));
        Assert.Equal((int)QuickPlayErrorStatus.YouAreNotInLobby, Reason(ann.Device.PostXml("Lobby/QuickPlay", wish)));
        ann.Create(Settings());
        cid.Create(Settings());
        // The bot makes Cid's room two of three, against one of three in Ann's, and so decides
        // where Ben is sent.
        Ok(cid.AddBot(1));
        Assert.Equal(cid.Room, GameSerializer.GetInnerTextFromXmlDocument(ben.Device.PostXml("Lobby/QuickPlay", wish).Text));
    }

    /// <summary>
    /// Twelve silent seconds take away Ben's readiness, and with it Ann's start. Once he reads
    /// again, it returns without a second SetReady, and Ann is told with another Ready.
    /// </summary>
    [Fact]
    public void Nobody_is_ready_while_the_server_does_not_hear_him()
    {
        ann.Create(Settings());
        ben.Join(ann.Room);
        Ok(ben.Call("SetReady"));
        server.Pass(12);
        Assert.EndsWith("Ready", ann.News());
        Refused(ann.Call("StartGame"));
        ben.Read();
        server.Pass(1);
        Assert.Equal("Ready", ann.News());
        Ok(ann.Call("StartGame"));
    }

    /// <summary>A device that got no answer sends the call again, also when its player has left and come back meanwhile.</summary>
    [Fact]
    public void Whoever_sits_down_again_is_not_ready_by_his_last_visit_nor_by_a_late_call_of_it()
    {
        ann.Create(Settings());
        ben.Join(ann.Room);
        Ok(ben.Call("SetReady"));
        ben.ReturnToLobby();
        // Ben comes back on stream 2. The SetReady on stream 1 is thus older than his present
        // visit and must be refused, or it would make him ready without his knowing.
        Ok(Post(2, "Lobby/JoinRoom"));
        Refused(Post(1, "Room/SetReady"));
        Refused(ann.Call("StartGame"));
        Ok(Post(2, "Room/SetReady"));
        Ok(ann.Call("StartGame"));

        // Sends the call directly, so that the test chooses the stream number in the header
        // itself.
        ServerReply Post(int stream, string call) =>
            ben.Device.Send("POST", call, GameSerializer.Serialize(new Data(ann.Room)), (Session.StreamHeader, $"{stream}"));
    }

    /// <summary>
    /// Thirty seconds of silence, more than the twelve that cost readiness in a live match, change
    /// nothing here: Ann hears no news and can start.
    /// </summary>
    [Fact]
    public void A_match_over_days_begins_also_with_somebody_who_has_put_his_phone_away()
    {
        var settings = Settings();
        settings.IsAsynchronous = true;
        ann.Create(settings);
        ben.Join(ann.Room);
        Ok(ben.Call("SetReady"));
        ann.Read();
        server.Pass(30);
        Assert.Equal("", ann.News());
        Ok(ann.Call("StartGame"));
    }

    /// <summary>
    /// Ben joined first, but after twenty seconds Cid is the one who has called again. Presence
    /// goes before the order of joining.
    /// </summary>
    [Fact]
    public void A_room_is_inherited_by_somebody_who_is_there()
    {
        ann.Create(Settings());
        ben.Join(ann.Room);
        cid.Join(ann.Room);
        server.Pass(20);
        cid.Read();
        ann.ReturnToLobby();
        Assert.Equal(cid.Id, cid.Read().OfType<NewAdminMessage>().Single().id);
    }

    /// <summary>Unless the match goes over days: then a host may put his phone away for a while, like all others.</summary>
    [Theory, InlineData(false, true), InlineData(false, false), InlineData(true, false)]
    public void Friends_do_not_wait_for_a_host_who_is_gone(bool choice, bool overDays)
    {
        var settings = Settings(choice: choice);
        settings.IsAsynchronous = overDays;
        ann.Create(settings);
        cid.Join(ann.Room);
        // Ben joins after Cid, so he inherits because he keeps calling, not because of his place.
        ben.Join(ann.Room);
        Ok(ben.Call("SetReady"));
        Ok(cid.Call("SetReady"));
        if (choice) Ok(ann.Call("StartSelectingMats", new StartingOrder([0, 1, 2], [0, 1, 2], [])));
        if (choice) Ok(ann.Pick(0, Faction.Rovuzu, PlayerMatType.Industrial));
        // After 25 silent seconds Ann is still host; the next ten, 35 in all, cost her the room.
        PassWithBen(25);
        Assert.DoesNotContain(ben.Read(), static message => message is NewAdminMessage);
        PassWithBen(10);
        if (overDays)
        {
            Ok(ann.Call("StartGame"));
            return;
        }
        Refused(ann.Call("StartGame"));
        Assert.Equal(ben.Id, ann.Read().OfType<NewAdminMessage>().Single().id);
        // Now a plain guest, Ann may call SetReady, which is refused to a host.
        if (!choice) Ok(ann.Call("SetReady"));

        // Lets Ben ask for news after every second, so that he counts as present while Ann and Cid
        // stay silent.
        void PassWithBen(int seconds)
        {
            for (; seconds > 0; seconds--)
            {
                server.Pass(1);
                _ = ben.Device.Get("Velmor/Update?lastExecutedMessage=0");
            }
        }
    }

    /// <summary>Whose device is the first to call again does not matter.</summary>
    [Fact]
    public void The_host_stays_the_host_when_nobody_could_reach_the_server()
    {
        ann.Create(Settings(choice: false));
        ben.Join(ann.Room);
        // Ann is silent for 65 seconds, longer than what costs a host his room elsewhere, but so
        // was Ben for the first 60. His calling first must not make him host.
        server.Pass(60);
        ben.Read();
        server.Pass(5);
        Assert.DoesNotContain(ann.Read(), static message => message is NewAdminMessage);
        Ok(ben.Call("SetReady"));
        Ok(ann.Call("StartGame"));
    }

    /// <summary>
    /// Ben and Cid read after 100 seconds and stay within the limit, while Ann reaches 130. Her
    /// session ends as well: the others get PlayerInLobbyLeft, not LobbyPlayer, and her token
    /// brings 401.
    /// </summary>
    [Fact]
    public void Whoever_is_silent_for_two_minutes_is_out()
    {
        ann.Create(Settings());
        ben.Join(ann.Room);
        server.Pass(100);
        ben.Read();
        cid.Read();
        server.Pass(30);
        Assert.Equal("PlayerInRoomLeft NewAdmin NewRoom PlayerInLobbyLeft", ben.News());
        Assert.Equal("NewRoom PlayerInLobbyLeft", cid.News());
        Assert.Equal(401, ann.Device.Get("Velmor/Update").Status);
    }

    /// <summary>Without a connection he could not say that he went there.</summary>
    [Fact]
    public void Whoever_asks_for_news_from_the_menu_has_left_his_room()
    {
        ann.Create(Settings());
        ben.Join(ann.Room);
        ben.Read();
        Ok(ann.Device.Get("Velmor/Update?elsewhere=true"));
        Assert.Equal("PlayerInRoomLeft NewAdmin NewRoom PlayerInLobbyLeft", ben.News());
    }

    /// <summary>
    /// The sender's device claims to be "Admin" with a prefix; the server puts in the real name,
    /// empties the prefix and turns the line break into a space. A line of exactly LongestLine
    /// passes whole. Senders do not get their own lines back.
    /// </summary>
    [Fact]
    public void Lines_bear_the_name_of_who_wrote_them()
    {
        ann.Create(Settings());
        ben.Join(ann.Room);
        Forget();
        Ok(Say(ben, false, "Hello\nthere"));
        var line = (ChatMessage)ann.Read().Single();
        Assert.Equal(("Ben", "Hello there", "", false), (line.GetPlayerName(), line.GetMessage(), line.GetFactionPrefix(), line.IsGlobalChat()));
        Assert.Empty(cid.Read());
        Ok(Say(cid, true, new string('?', ChatMessage.LongestLine)));
        Assert.Equal(ChatMessage.LongestLine, ((ChatMessage)ann.Read().Single()).GetMessage().Length);
        Assert.Equal(("Chat", ""), (ben.News(), cid.News()));
        // Cid sits in no room, so a line meant for a room has nowhere to go. The next call is
        // refused because its content is a ReadyMessage, not chat.
        Refused(Say(cid, false, "Nobody hears me"));
        Refused(cid.Device.PostXml("Room/Message",
            new Multiplayer.Data.Message { Text = GameSerializer.JsonMessageSerializer(new ReadyMessage(ann.Id, true)) }));
        // With the long line before, ten lines of Cid pass while the clock stands still. Five
        // seconds later he may write again.
        Assert.Equal(9, Enumerable.Range(0, 100).Count(_ => Say(cid, true, "!").Status == 200));
        server.Pass(5);
        Ok(Say(cid, true, "Sorry"));

        static ServerReply Say(Guest guest, bool toAll, string text) =>
            guest.Call("Message", new Multiplayer.Data.Message(GameSerializer.JsonMessageSerializer(new ChatMessage(true, toAll, "^1", "Admin", text))));
    }
}
