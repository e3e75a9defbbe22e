/*
 * Stands for one person at a device, so that room tests can be written as short calls.
 * Construction signs the player in and enters the lobby; creating or joining a room stores its id,
 * which the later room calls send along. Room calls mostly hand back the raw reply, to be judged
 * with Ok or Refused, while Read fetches the waiting messages and moves the confirmed counter on.
 */
using System.Text.Json;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Message = Velmor.Multiplayer.Messages.Message;

namespace Velmor.Server.Tests.Rooms;

/// <summary>A player in the lobby who reads his messages like a device.</summary>
sealed class Guest
{
    /// <summary>
    /// Counter of the last message read. It starts at 0, so the first message a new guest reads
    /// must have number 1.
    /// </summary>
    int confirmed;

    public Guest(TestServer server, string name)
    {
        Device = server.Player(name);
        Ok(Device.PostXml("Lobby/JoinLobby", new Data("00")));
    }

    public TestDevice Device { get; }
    public Guid Id => Device.Session.Id;
    /// <summary>
    /// Leaving does not clear it, so a test can still use it to find the room again.
    /// </summary>
    public string Room { get; private set; } = "";

    /// <summary>What has come since the last time.</summary>
    public List<Message> Read()
    {
        List<Message> messages = [.. ReplyDocument.Read(Device.Get($"Velmor/Update?lastExecutedMessage={confirmed}").Text)
            .Select(text => GameSerializer.JsonMessageDeserializer<Message>(text)!)];
        // No message may be lost, repeated or out of order: with 4 confirmed and three new ones,
        // the counters must be 5, 6 and 7.
        Assert.Equal(Enumerable.Range(confirmed + 1, messages.Count), messages.Select(message => message.GetCounter()));
        confirmed += messages.Count;
        return messages;
    }

    /// <summary>The same by their names alone: "NewPlayer NewRoom".</summary>
    public string News() => string.Join(' ', Read().Select(message => message.GetType().Name[..^"Message".Length]));

    public LobbyGame Create(LobbyRoom settings) => Enter(Device.PostXml("Lobby/CreateAndJoinRoom", settings));
    public LobbyGame Join(string room) => Enter(Device.PostXml("Lobby/JoinRoom", new Data(room)));

    /// <summary>The reason of the refusal that the device reads.</summary>
    public int JoinRefusal(string room) => Reason(Device.PostXml("Lobby/JoinRoom", new Data(room)));

    public void ReturnToLobby() => Ok(Device.PostXml("Lobby/LeaveRoomAndJoinLobby", new Data(Room)));

    /// <summary>A call about the own room without other data.</summary>
    public ServerReply Call(string call) => Device.PostXml("Room/" + call, new Data(Room));
    public ServerReply Call<T>(string call, T data) where T : Data
    {
        // Overwrites whatever room the caller had put into the data.
        data.RoomId = Room;
        return Device.PostXml("Room/" + call, data);
    }

    public ServerReply AddBot(int slot, int level = 2) =>
        Device.PostXml("Room/Bot", new Bot { RoomId = Room, Slot = slot, Difficulty = level, Name = $"Bot {slot}" });

    /// <summary>
    /// The enums travel as plain numbers, so a value such as (Faction)7 reaches the server
    /// unchecked.
    /// </summary>
    public ServerReply Pick(int slot, Velmor.GameLogic.Faction faction, Velmor.GameLogic.PlayerMatType mat) =>
        Call("MatsSelected", new MatAndFactionChoosen { Slot = slot, Faction = (int)faction, PlayerMat = (int)mat });

    public static void Ok(ServerReply reply) => Assert.True(reply.Status == 200, reply.Text);
    /// <summary>
    /// Only 400 counts as a refusal; a crash with status 500 fails the test and shows its text.
    /// </summary>
    public static void Refused(ServerReply reply) => Assert.True(reply.Status == 400, $"{reply.Status} {reply.Text}");

    public static int Reason(ServerReply reply)
    {
        Refused(reply);
        // Parsed twice, because Message is a string that itself holds JSON:
        // {"Message":"{\"ErrorStatus\":3}"} gives 3.
        return JsonDocument.Parse(JsonDocument.Parse(reply.Text).RootElement.GetProperty("Message").GetString()!).RootElement
            .GetProperty("ErrorStatus")
            .GetInt32();
    }

    LobbyGame Enter(ServerReply reply)
    {
        // Checked before parsing, so that a refusal fails with the server's own text.
        Ok(reply);
        var game = GameSerializer.DeserializeObject<LobbyGame>(reply.Text)!;
        Room = game.RoomId;
        return game;
    }
}
