/*
 * Follows a room into its match: what the devices receive at the start, how the lobby learns of
 * it, and what leaving or coming back does to ratings and presence. Open brings Ann, Ben and a bot
 * to the point where Ann may start or let mats be picked, and StartOf reads the data a guest was
 * sent. Where the result is not visible to a device, the tests look directly into server.Core.
 */
using Velmor.GameLogic;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using static Velmor.Server.Tests.Rooms.Guest;
using Game = Velmor.Multiplayer.Data.Game;

namespace Velmor.Server.Tests.Rooms;

public sealed class StartTests : IDisposable
{
    readonly TestServer server = new();
    readonly Guest ann, ben, cid;

    public StartTests() => (ann, ben, cid) = (new(server, "Annabel"), new(server, "Benjamin"), new(server, "Cidney"));

    public void Dispose() => server.Dispose();

    /// <summary>
    /// The order matters: Ben takes slot 1, which leaves slot 2 for the bot, so the settings need
    /// three seats or more. Ann is ready as host, so Ben is the one who must say so.
    /// </summary>
    void Open(LobbyRoom settings)
    {
        ann.Create(settings);
        ben.Join(ann.Room);
        Ok(ann.AddBot(2, level: 3));
        Ok(ben.Call("SetReady"));
    }

    /// <summary>
    /// Expects the StartMessage to be the last news and uses it up, so a second call for the same
    /// start would not find it.
    /// </summary>
    static GameInit StartOf(Guest guest) => GameSerializer.DeserializeObject<GameInit>(((StartMessage)guest.Read()[^1]).data!)!;

    [Fact]
    public void The_match_begins_with_what_was_chosen()
    {
        Open(new("Choice", 4, 45, false, 0, 0, true, false, false, false, false));
        // In a room with choice the start is refused until all three picks are made.
        Refused(ann.Call("StartGame"));
        Ok(ann.Call("StartSelectingMats", new StartingOrder([0, 1, 2], [1, 0, 2], [])));
        Ok(ben.Pick(0, Faction.Vuveve, PlayerMatType.Patriotic));
        Ok(ann.Pick(1, Faction.Rovuzu, PlayerMatType.Mechanical));
        // The bot cannot pick, so its host does it in the third turn.
        Ok(ann.Pick(2, Faction.Varuza, PlayerMatType.Industrial));
        Refused(ben.Call("StartGame"));
        // Leaves just the news of the start for the check below: Ann and Ben leave the lobby and
        // the room closes.
        cid.Read();
        Ok(ann.Call("StartGame"));

        var start = StartOf(ann);
        // Sorted as Ben, Ann, bot, so the comparison does not depend on the order in which the
        // server lists the players.
        Assert.Equal([
            (ben.Id, Faction.Vuveve, PlayerMatType.Patriotic), (ann.Id, Faction.Rovuzu, PlayerMatType.Mechanical),
            (PlayerData.BotId, Faction.Varuza, PlayerMatType.Industrial),
        ],
            start.Players.OrderByDescending(player => player.Id == ben.Id)
                .ThenByDescending(player => player.Id == ann.Id)
                .Select(player => (player.Id, (Faction)player.Faction, (PlayerMatType)player.Mat)));
        Assert.Equal(start.StructureBonusCard, StartOf(ben).StructureBonusCard);
        Assert.Equal("PlayerInLobbyLeft PlayerInLobbyLeft RoomClosed", cid.News());
        Assert.Equal((int)JoinRoomErrorStatus.GameAlreadyStarted, cid.JoinRefusal(ann.Room));
        Refused(ann.Call("StartGame"));
    }

    [Fact]
    public void The_clock_set_at_the_console_is_the_same_on_the_server_and_on_every_device()
    {
        new ServerConsole(server.Core).Run("clock 2");
        Open(new("Short", 3, 45, false, 0, 0, true, false, false, false, true));
        Ok(ann.Call("StartGame"));
        // The console's 2 minutes win over the room's 45: the device is told 2, and the server
        // counts from 2 * 60 = 120 seconds.
        Assert.Equal((2, 120), (StartOf(ben).PlayerClockTime, server.Core.Matches.Find(ann.Room)!.SeatOf(ben.Id)!.TimeLeft));
    }

    [Fact]
    public void What_somebody_does_counts_also_in_the_second_match_of_an_evening()
    {
        for (var number = 1; number <= 2; number++)
        {
            Open(new("Short", 3, 45, false, 0, 0, true, false, false, false, true));
            Ok(ann.Call("StartGame"));
            var match = server.Core.Matches.Find(ann.Room)!;
            // The message must carry the faction that Ann has in this match, so it is looked up
            // anew in each round.
            var step = GameSerializer.JsonMessageSerializer(new MapLoadedMessage(match.SeatOf(ann.Id)!.Faction));
            Ok(ann.Device.PostXml("Velmor/Action", new Multiplayer.Data.Action(step) { RoomId = ann.Room }));
            Assert.True(match.SeatOf(ann.Id)!.MapLoaded);
            // Both go back to the lobby so that Open can seat them again in the second round.
            ann.ReturnToLobby();
            ben.ReturnToLobby();
        }
    }

    /// <summary>
    /// Ann leaves first and falls from 1000 to 900; Ben, who leaves 30 seconds later, rises to
    /// 1100. The records are read after 400 more seconds, when the match is gone from the server.
    /// </summary>
    [Fact]
    public void Who_leaves_a_ranked_match_pays_for_it_even_when_nobody_plays_on()
    {
        Open(new("Ranked", 3, 45, true, 100, 2000, true, false, false, true, true));
        Ok(ann.Call("StartGame"));
        Ok(ann.Device.PostXml("Velmor/LeaveGame", new Game(ann.Room, true, false)));
        server.Pass(30);
        ben.Read();
        Ok(ben.Device.PostXml("Velmor/LeaveGame", new Game(ann.Room, true, false)));
        server.Pass(400);
        var (first, last) = (server.Core.Rooms.Records.Read(ben.Id), server.Core.Rooms.Records.Read(ann.Id));
        Assert.Equal((1100, 55, 900, 30), (first.ELO, first.Karma, last.ELO, last.Karma));
        Assert.Equal(0, server.Core.Matches.Count);
    }

    [Fact]
    public void Who_goes_on_with_a_match_is_no_longer_in_the_lobby()
    {
        Open(new("Days", 3, 1440, false, 0, 0, true, true, false, false, true));
        Ok(ann.Call("StartGame"));
        Ok(ann.Device.PostXml("Velmor/ExitGame", new Game(ann.Room, true, false)));
        // Ann is in the lobby while her match goes on; returning to it must take her off the
        // others' lists.
        ann.ReturnToLobby();
        cid.Read();
        Ok(ann.Device.PostXml("Game/Reconnect", new ReconnectData { RoomId = ann.Room }));
        Assert.Equal("PlayerInLobbyLeft", cid.News());
    }
}
