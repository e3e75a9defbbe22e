/*
 * Runs a lobby of 500 people and 200 games through an hour of arrivals and departures and checks
 * that frames stay short and memory does not grow. The made-up server is filled before the scene
 * loads, so the lobby downloads the crowd at its start. Each second of the hour ComeAndGo sends
 * news, then Time measures one frame.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Data = Velmor.Multiplayer.Data;

namespace Velmor.Tests.Lobby;

/// <summary>A crowded lobby that is left open.</summary>
public sealed class LobbyLoadTests(ITestOutputHelper output) : IDisposable
{
    const int People = 500, Games = 200;
    /// <summary>In milliseconds of this program's own work, so that a busy machine does not count.</summary>
    const double LongestFrame = 50;

    readonly TestApp app = new();
    readonly MadeUpLobby server = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void An_hour_with_many_people_and_games_stays_smooth_and_small()
    {
        for (int i = 0; i < People; i++) server.Players.Add(MadeUpLobby.Person(i, Data.PlayerStatus.InLobby));
        // One to four players in rooms for five, so none is full and all of them can be listed.
        for (int i = 0; i < Games; i++)
            server.Rooms.Add(new($"Game {i}", 5, 45, false, 0, 0, true, false, false, i % 3 == 0, false) { RoomId = $"r{i}", Players = 1 + i % 4 });
        app.Load(SceneController.SCENE_LOBBY_NAME);
        app.RunUntil(static () => LobbyLogic.Instance.LobbyLoaded() && LobbyLogic.Instance.PlayersListDownloaded());
        app.Run(2);

        double longest = 0, sum = 0;
        int frames = 0, slow = 0;
        // A full collection here and at the end leaves only what is still held, so the difference
        // is what an hour has added.
        long before = GC.GetTotalMemory(forceFullCollection: true);
        for (int minute = 0; minute < 60; minute++)
        {
            // Twelve times in the hour, from minute 0 to minute 55, the frame also carries a
            // refresh of the lists.
            if (minute % 5 == 0) Time(static () => Scenes.FindFirst<GameListPanel>()!.RefreshRoomsLists());
            for (int i = 0; i < 60; i++)
            {
                ComeAndGo(minute * 60 + i);
                Time(static () => { });
            }
        }
        long after = GC.GetTotalMemory(forceFullCollection: true);
        output.WriteLine($"longest {longest:0.0} ms, mean {sum / frames:0.00} ms, memory {before >> 10} KB, then {after >> 10} KB");
        // The runtime tidies up beside a frame or two.
        Assert.InRange(slow, 0, 2);
        // Shrinking is fine; growth may reach 2 << 20 bytes, which is 2 MB.
        Assert.InRange(after - before, long.MinValue, 2 << 20);

        void Time(Action action)
        {
            // Processor time of the whole process, other threads included, so the collector's work
            // may be charged to a frame.
            TimeSpan begun = Environment.CpuUsage.TotalTime;
            action();
            app.Frame(1);
            double took = (Environment.CpuUsage.TotalTime - begun).TotalMilliseconds;
            (longest, sum, frames) = (Math.Max(longest, took), sum + took, frames + 1);
            if (took > LongestFrame) slow++;
            if (took > LongestFrame / 2) output.WriteLine($"frame {frames}: {took:0.0} ms");
        }
    }

    /// <summary>Somebody leaves and comes back, a room closes and opens again.</summary>
    void ComeAndGo(int second)
    {
        // The remainder walks round both lists: second 1234 takes person 234 and room 34. In 3600
        // seconds each room has its turn 18 times.
        PlayerInfo player = server.Players[second % People];
        Data.LobbyRoom room = server.Rooms[second % Games];
        // Leaving comes before returning, so the lists are back at their full size afterwards. The
        // other way round, they would empty.
        RequestController.serverUpdates.Enqueue(new PlayerInLobbyLeftMessage(player.PlayerStats.Id));
        RequestController.serverUpdates.Enqueue(new RoomClosedMessage(room.RoomId));
        RequestController.serverUpdates.Enqueue(new LobbyPlayerMessage(GameSerializer.Serialize(player)));
        RequestController.serverUpdates.Enqueue(new NewRoomMessage(GameSerializer.Serialize(room)));
        // One frame for each of the four messages, as the lobby takes one a frame.
        app.Frames(4);
    }
}
