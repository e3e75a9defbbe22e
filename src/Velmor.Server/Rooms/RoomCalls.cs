/*
 * Answers the calls that people make from a room, and carries chat lines in rooms and in the
 * lobby. Most handlers go through ForMember or ForAdmin, which read the body, check the sender's
 * standing in the room he names, run the action and answer Done; a refusal is an exception that
 * ends the call before that. The Room changes its seats and tells its members, while the lobby
 * does what reaches beyond one room, such as listing, sending away and starting. The limits on
 * chat and invitations are held here and last as long as this object.
 */
using System.Globalization;
using Newtonsoft.Json;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Message = Velmor.Multiplayer.Messages.Message;

namespace Velmor.Server;

/// <summary>What people do in a room, and what they say there and in the lobby.</summary>
sealed class RoomCalls(ServerCore server, Lobby lobby)
{
    /// <summary>An honest device sends at most 5 lines in 2 seconds.</summary>
    readonly PlayerLimit chat = new(perSecond: 3, atOnce: 10, server.Clock);
    /// <summary>A table has seven seats, and whoever missed the letter may get a second one.</summary>
    readonly PlayerLimit invitations = new(perSecond: 0.1, atOnce: 10, server.Clock);
    /// <summary>Each letter covers a part of somebody's screen, so one sender can write him few, however many accounts he has.</summary>
    readonly RateLimit<string> invitationsTo = new(perSecond: 0.1, atOnce: 5, server.Clock);

    DateTimeOffset Now => server.Clock.GetUtcNow();

    public void Register(Action<string, string, PlayerAnswer> add)
    {
        // The body names only the room, not the wanted state: each call flips the flag, so a
        // second one takes the first back.
        ForMember<Data>("POST", "SetReady", (room, player, _) => room.ToggleReady(player));
        // A pick that comes too late is answered with Done as well, because Pick ignores it
        // without throwing.
        ForMember<MatAndFactionChoosen>("POST", "MatsSelected", (room, player, pick) => room.Pick(player, pick, Now));
        ForMember<InviteSend>("POST", "InvitePlayer", Invite);
        ForAdmin<Bot>("POST", "Bot", bot => bot.RoomId, (room, bot) => Change(room, () => room.AddBot(bot)));
        // Only an occupied seat can be changed, so the number of taken seats stays the same and
        // the lists need no news.
        ForAdmin<Bot>("PUT", "Bot", bot => bot.RoomId, (room, bot) => room.ChangeBot(bot));
        add("DELETE", "Room/Bot", (player, request) =>
        {
            var room = RoomOfAdmin(player, request.Value("roomId"));
            // NumberStyles.None takes digits only, so "3" passes while "-1" and " 3" are refused.
            // Whether the room has such a seat is checked in RemoveBot.
            var isNumber = int.TryParse(request.Value("slot"), NumberStyles.None, CultureInfo.InvariantCulture, out var slot);
            RefusedException.Unless(isNumber, "There is no such seat.");
            Change(room, () => room.RemoveBot(slot));
            return ServerReply.Done;
        });
        ForAdmin<RemovePlayer>("POST", "RemovePlayer", data => data.RoomId, (room, data) =>
        {
            // SlotOf looks at people only, so a bot's id gives -1 and is refused, as is the
            // admin's own.
            var slot = room.SlotOf(data.Id);
            RefusedException.Unless(slot >= 0 && data.Id != room.Admin.Id, "Nobody to send away.");
            lobby.SendAway(room.Seats[slot].Person!);
        });
        ForAdmin<StartingOrder>("POST", "StartSelectingMats", order => order.RoomId, (room, order) =>
        {
            // SetOrder throws if the order does not fit or somebody is not ready, so the room is
            // hidden only once the choice has begun.
            room.SetOrder(order, Now);
            lobby.Hide(room);
        });
        ForAdmin<Data>("POST", "StartGame", data => data.RoomId, (room, _) => lobby.Start(room));
        // Not with the calls that lead elsewhere: devices send it by the clock, also while one of those is on its way.
        add("POST", "Lobby/CheckForLeavers", (_, _) =>
        {
            lobby.DropSilent();
            return ServerReply.Done;
        });
        // ForMember would demand a room, which a line to the whole lobby does not have, so Say
        // makes its own checks.
        add("POST", "Room/Message", (player, request) =>
        {
            Say(player, request.Xml<Multiplayer.Data.Message>());
            return ServerReply.Done;
        });

        void ForMember<T>(string verb, string call, Action<Room, Session, T> act) where T : Data => add(verb, "Room/" + call, (player, request) =>
        {
            var data = request.Xml<T>();
            // He may have left since and sat down here again.
            RefusedException.Unless(player.IsOfThisStream(request), "This belongs to an earlier visit.");
            act(RoomOfMember(player, data.RoomId), player, data);
            return ServerReply.Done;
        });

        // T need not be a Data, so each caller says where its body keeps the room id.
        void ForAdmin<T>(string verb, string call, Func<T, string> roomId, Action<Room, T> act) where T : class =>
            add(verb, "Room/" + call, (player, request) =>
            {
                var data = request.Xml<T>();
                act(RoomOfAdmin(player, roomId(data)), data);
                return ServerReply.Done;
            });
    }

    /// <summary>
    /// The id must match the room he is in now, so a call meant for one he has left cannot act on
    /// the next.
    /// </summary>
    Room RoomOfMember(Session player, string roomId) =>
        lobby.RoomOf(player) is { } room && room.Id == roomId ? room : throw new RefusedException("You are not in this room.");

    Room RoomOfAdmin(Session player, string roomId)
    {
        var room = RoomOfMember(player, roomId);
        // The admin can change while a call is under way. Whoever has lost the role is refused
        // from then on.
        RefusedException.Unless(room.Admin == player, "Only the room's admin may do this.");
        return room;
    }

    /// <summary>The lists show how many seats are taken.</summary>
    void Change(Room room, System.Action act)
    {
        // If the action throws, nothing has changed and the lists are not touched.
        act();
        lobby.Show(room);
    }

    /// <summary>
    /// Any member may invite, not just the admin. Reasons that the device can read are checked
    /// first and the limits last, so an invitation that could not be sent anyway uses up none of
    /// them.
    /// </summary>
    void Invite(Room room, Session player, InviteSend data)
    {
        if (room.Choice != null)
            throw RefusedException.For(InvitePlayerErrorStatus.PlayersAreChoosingMats);
        if (room.IsFull)
            throw RefusedException.For(InvitePlayerErrorStatus.RoomIsFull);
        // Only visitors of the lobby can be invited; anybody else counts as busy, as does one who
        // already sits here.
        var friend = lobby.Visitors.FirstOrDefault(visitor => visitor.Id == data.FriendId);
        if (friend == null || room.SlotOf(friend.Id) >= 0)
            throw RefusedException.For(InvitePlayerErrorStatus.PlayerIsBusy);
        // The limit for this pair is asked first. If it refuses, the sender's general allowance is
        // not touched and he can still invite others.
        RefusedException.Unless(invitationsTo.Allows($"{player.Sender} {friend.Id}") && invitations.Allows(player), "Too many invitations at once.");
        // This comes before the letter, because a private room lets in only those it knows as
        // invited. It also clears the last refusal, so a new one is told to the room again.
        room.Invite(friend.Id);
        var invitation = new InvitationReceived { RoomId = room.Id, Name = player.Name, RoomName = room.Settings.Name };
        friend.Send(new InviteMessage(GameSerializer.Serialize(invitation)));
    }

    /// <summary>The line bears the sender's own name, whatever his device wrote.</summary>
    void Say(Session player, Multiplayer.Data.Message data)
    {
        var typed = ReadLine(data.Text);
        // The test for emptiness follows the cleaning, so a line of which nothing remains is
        // refused too.
        var text = CleanText.Line(typed.GetMessage(), ChatMessage.LongestLine);
        RefusedException.Unless(text != "", "There is nothing to say.");
        RefusedException.Unless(player.Place is Place.Lobby or Place.Room, "Only who is in the lobby can speak there.");
        // Null stands for a line to the whole lobby. A line to a room needs its sender to be a
        // member.
        var room = typed.IsGlobalChat() ? null : RoomOfMember(player, data.RoomId);
        // Asked last, so that lines refused above do not count.
        RefusedException.Unless(chat.Allows(player), "Too many lines at once.");
        var line = new ChatMessage(true, typed.IsGlobalChat(), "", player.Name, text);
        // The sender is left out, as his own screen shows the line already.
        if (room != null)
            room.Tell(line, player);
        else
            lobby.Tell(line, player);
    }

    static ChatMessage ReadLine(string text)
    {
        try
        {
            // Any other kind of message becomes null through the cast and is refused, so this call
            // passes on nothing but chat.
            return GameSerializer.JsonMessageDeserializer<Message>(text) as ChatMessage ?? throw new UnreadableRequestException("This is no line of the chat.");
        }
        catch (JsonException e)
        {
            throw new UnreadableRequestException("The line cannot be read.", e);
        }
    }
}
