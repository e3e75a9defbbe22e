/*
 * Checks which parts of the lobby each incoming message calls, on desktop and on phone. Run sends
 * a message through the serializer and executes it against proxies made by Make, which all write
 * into the one list of calls, so the joined text shows the order across the parts. The last test
 * replaces the global texts and seats to see in which order and language notices of the server are
 * shown, and puts usable ones back at the end.
 */
using System.Reflection;
using Newtonsoft.Json;
using Velmor.GameLogic.Services;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Message = Velmor.Multiplayer.Messages.Message;

namespace Velmor.GameLogic.Tests.Messages;

public class LobbyMessageTests
{
    static readonly Guid ann = new("a0000000-0000-0000-0000-000000000000");
    readonly List<string> calls = [];

    /// <summary>Notes each call on a part of the lobby with its arguments.</summary>
    public class Recorder : DispatchProxy
    {
        public List<string> Calls { get; set; } = [];
        /// <summary>
        /// Every property of the proxy answers with this one value.
        /// </summary>
        public object? Returned { get; set; }

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            // Reading a property is not noted. This is how the phone's room hands out its invite
            // panel without adding to the expected calls.
            if (method!.Name.StartsWith("get_"))
                return Returned;
            // The declaring interface is named, not the one the proxy was made for. A method
            // inherited by both kinds of room therefore shows as IAnyGameRoom, while one of the
            // phone's own shows as IGameRoomMobile.
            Calls.Add($"{method.DeclaringType!.Name}.{method.Name}({string.Join(", ", arguments!.Select(Describe))})");
            // A proxy may not return null for a bool, so such calls are answered with true.
            return method.ReturnType == typeof(bool) ? true : null;
        }

        /// <summary>
        /// Lobby objects are reduced to the names that tell them apart, and a list becomes its
        /// items in brackets, such as [0 1]. Anything else uses its own text, and null becomes an
        /// empty one.
        /// </summary>
        static string Describe(object? value) => value switch
        {
            PlayerInfo player => player.PlayerStats.Name!,
            Bot bot => $"{bot.Name} {bot.Difficulty}",
            LobbyRoom room => room.Name,
            InvitationReceived invitation => invitation.RoomName,
            System.Collections.IList list => $"[{string.Join(' ', list.Cast<object>())}]",
            _ => $"{value}",
        };
    }

    T Make<T>(object? returned = null) where T : class
    {
        // The proxy derives from Recorder and implements T, but the compiler sees no link between
        // the two, so the casts go through object.
        var part = DispatchProxy.Create<T, Recorder>();
        ((Recorder)(object)part).Calls = calls;
        ((Recorder)(object)part).Returned = returned;
        return part;
    }

    string Run(Message message, bool onPhone)
    {
        // Run is called twice in a test, so the calls of the earlier one must go first.
        calls.Clear();
        // The message is written and read again before it is executed, so a member lost on the way
        // to JSON shows up as a wrong call.
        var arrived = (IExecutableLobbyMessage)GameSerializer.JsonMessageDeserializer<Message>(GameSerializer.JsonMessageSerializer(message))!;
        if (onPhone)
            arrived.Execute(Make<ILobby>(), Make<IPlayerList>(), Make<IGameList>(), Make<IGameRoomMobile>(Make<IInviteBuddiesPanel>()));
        else
            arrived.Execute(Make<ILobby>(), Make<IPlayerList>(), Make<IGameList>(), Make<IGameRoom>());
        return string.Join("; ", calls);
    }

    public static TheoryData<Message, string, string> Messages()
    {
        var player = GameSerializer.Serialize(new PlayerInfo { PlayerStats = { Id = ann, Name = "Ann" } });
        // Each row holds a message, the calls on desktop and the calls on phone. An isReady of 2
        // counts as not ready, a room that cannot be read and a TokenMessage cause no call, and
        // isLastPlayer switches the reconnect panel from play-and-go to play-and-stay.
        return new()
        {
            { new NewPlayerMessage(player), "IAnyGameRoom.AddPlayer(Ann, False)", "IAnyGameRoom.AddPlayer(Ann, False)" },
            { new LobbyPlayerMessage(player), "IPlayerList.AddNewPlayer(Ann)", "IPlayerList.AddNewPlayer(Ann); IInviteBuddiesPanel.AddPlayer(Ann)" },
            { new PlayerInLobbyLeftMessage(ann), $"IPlayerList.RemovePlayer({ann})",
                $"IPlayerList.RemovePlayer({ann}); IInviteBuddiesPanel.RemovePlayer({ann})" },
            { new ReadyMessage(ann, true), $"IGameRoom.ChangeReadyState({ann}, True)", $"IGameRoomMobile.SetReadyPlayer({ann}, True)" },
            { new ReadyMessage(ann, true) { isReady = 2 }, $"IGameRoom.ChangeReadyState({ann}, False)", $"IGameRoomMobile.SetReadyPlayer({ann}, False)" },
            { new NewBotMessage(2, 3, "Bot"), "IAnyGameRoom.AddBot(Bot 3, False)", "IAnyGameRoom.AddBot(Bot 3, False)" },
            {
                new StartingOrderMessage([0, 1], [1, 0], [ann]), $"IAnyGameRoom.SetSlotsOrder([0 1], [1 0], [{ann}])",
                $"IAnyGameRoom.SetSlotsOrder([0 1], [1 0], [{ann}]); IGameRoomMobile.ShowSelection(); IGameRoomMobile.StartChoosing()"
            },
            { new NewRoomMessage(GameSerializer.Serialize(new LobbyRoom { Name = "Table" })), "IGameList.AddNewRoom(Table)", "IGameList.AddNewRoom(Table)" },
            { new NewRoomMessage("<LobbyRoom>"), "", "" },
            { new InviteMessage(GameSerializer.Serialize(new InvitationReceived { RoomName =
                "Table" })), "ILobby.ShowInvite(Table)", "ILobby.ShowInvite(Table)" },
            { new GameInProgressMessage("7", 99, GameType.Asynchronous, true), "ILobby.ShowPlayAndGoReconnectPanel(7, 99, Asynchronous, True)",
                "ILobby.ShowPlayAndGoReconnectPanel(7, 99, Asynchronous, True)" },
            {
                new GameInProgressMessage("7", 99, GameType.Synchronous, true) { isLastPlayer = true },
                "ILobby.ShowPlayAndStayReconnectPanel(7, 99, Synchronous, True, True, False)",
                "ILobby.ShowPlayAndStayReconnectPanel(7, 99, Synchronous, True, True, False)"
            },
            { new TimeToReconnectPassedMessage(5, false, GameType.Synchronous), "ILobby.ShowGameInterruptedPanel(Synchronous, False, 5)",
                "ILobby.ShowGameInterruptedPanel(Synchronous, False, 5)" },
            { new TokenMessage(), "", "" },
        };
    }

    [Theory, MemberData(nameof(Messages))]
    public void Each_message_changes_its_part_of_the_lobby(Message message, string onDesktop, string onPhone)
        => Assert.Equal((onDesktop, onPhone), (Run(message, onPhone: false), Run(message, onPhone: true)));

    sealed class Language(string language) : ITexts
    {
        public string Get(string term) => term;
        /// <summary>
        /// Implemented explicitly, because a C# member cannot bear the name of its own class.
        /// </summary>
        string ITexts.Language => language;
    }

    sealed class Seats : NoSeats
    {
        public List<string> Lines { get; } = [];
        public override void AddServerUpdate(Message message) => Lines.Add(((ChatMessage)message).GetMessage());
    }

    /// <summary>
    /// The notices hold English and Polish only. A player with another language still gets both
    /// lines, but they are empty and do not fall back to English.
    /// </summary>
    [Theory]
    [InlineData("Polish", "trzy", "siedem")]
    [InlineData("Brazilian Portuguese", "", "")]
    [InlineData("Turkish", "", "")]
    public void Notices_come_in_their_order_and_in_the_players_language(string language, string first, string second)
    {
        // The inner update is JSON kept as text inside the JSON of the notice, so it is serialized
        // twice.
        static string Notice(long counter, string english, string polish) => JsonConvert.SerializeObject(new AdminMessage
        {
            Counter = counter, Message = JsonConvert.SerializeObject(new ServerUpdate { English = english, Polish = polish }),
        });
        // Both services are static and outlive this test, so the finally block has to replace them
        // even when an assertion fails.
        var (texts, seats) = (GameServices.Texts, new Seats());
        (GameServices.Texts, OnlineSeats.Current) = (new Language(language), seats);
        try
        {
            // Notice 7 is handed over before 3, yet the lines must come out by counter: 3 first,
            // then 7.
            Run(new AdminMessages([Notice(7, "seven", "siedem"), Notice(3, "three", "trzy")]), onPhone: false);
            Assert.Equal([first, second], seats.Lines);
            // Neither the repeated notice nor the text that is no JSON may add a line or throw, so
            // the count stays at 2.
            Run(new AdminMessages([Notice(7, "seven", "siedem"), "damaged"]), onPhone: false);
            Assert.Equal(2, seats.Lines.Count);
        }
        finally
        {
            (GameServices.Texts, OnlineSeats.Current) = (texts, new NoSeats());
        }
    }
}
