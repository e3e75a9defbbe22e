/*
 * Checks who gets a PushMessage when his turn comes while he is in the lobby. One match of three
 * people runs on a TestServer without any MatchDevice: the test itself loads the boards and ends
 * the turns through Send, and reads what the server has for a device through Waiting. The turn
 * passes twice, first to somebody who has registered a device and then to somebody who has not,
 * and only the first of them may find a notice.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Action = Velmor.Multiplayer.Data.Action;
using Message = Velmor.Multiplayer.Messages.Message;

namespace Velmor.Server.Tests.Matches;

public class NoticeTests
{
    [Fact]
    public void Whoever_is_in_the_lobby_hears_of_his_turn_if_he_has_a_device_for_it()
    {
        using var server = new TestServer();
        TestDevice[] people = [server.Player("Ann"), server.Player("Ben"), server.Player("Cid")];
        server.Core.Alone(() =>
        {
            server.Core.Matches.Start(new LobbyRoom("Long table", 3, 1440, false, 0, 0, false, true, false, true, true) { RoomId = "match" },
                [.. people.Select(person => new MatchSeat(person.Session.Id, person.Session.Name, 0, 7, 7))]);
            return true;
        });
        // All were seated with faction 0, so the real ones are read back from the match. The test
        // counts on the order of the seats being the order of the turns.
        var seats = server.Core.Matches.Find("match")!.Seats
            .Select(seat => (seat.Faction, Device: people.Single(person => person.Session.Id == seat.Id)))
            .ToList();
        foreach (var (faction, device) in seats)
            Send(device, new MapLoadedMessage(faction), 0);
        var (first, second, third) = (seats[0], seats[1], seats[2]);
        second.Device.Send("POST", "Notifications/Register/Device", """{"handle":"somewhere"}""");
        foreach (var absent in (TestDevice[])[second.Device, third.Device])
            (absent.Session.Place, absent.Session.RoomId) = (Place.Lobby, "");

        Send(first.Device, new EndTurnMessage(null!) { faction = first.Faction, timeLeft = 100 }, 1);
        var notice = Assert.Single(Waiting(second.Device).OfType<PushMessage>()).notification;
        Assert.StartsWith("{\"$type\":\"Velmor.Multiplayer.Notifications.YourTurnNotification, VelmorWebRole\"", notice);
        Assert.Contains($"\"Faction\":{second.Faction},\"GameId\":\"match\",\"GameName\":\"Long table\"", notice);

        (second.Device.Session.Place, second.Device.Session.RoomId) = (Place.Match, "match");
        Send(second.Device, new EndTurnMessage(null!) { faction = second.Faction, timeLeft = 100 }, 1);
        Assert.Empty(Waiting(third.Device).OfType<PushMessage>());
    }

    /// <summary>
    /// The number counts per device: 0 is its MapLoadedMessage and 1 its end of turn, so two
    /// devices may both send a 1.
    /// </summary>
    static void Send(TestDevice device, Message message, int number)
    {
        message.SetCounter(number);
        device.PostXml("Velmor/Action", new Action(GameSerializer.JsonMessageSerializer(message)) { RoomId = "match" });
    }

    static IEnumerable<Message> Waiting(TestDevice device) =>
        ReplyDocument.Read(device.Get("Velmor/Update").Text).Select(text => GameSerializer.JsonMessageDeserializer<Message>(text)!);
}
