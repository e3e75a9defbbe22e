using System.Globalization;

namespace Velmor.Server;

/// <summary>
/// The two streams of numbered messages between a device and the server. A device sends each text until it is
/// acknowledged, and fetches each message until it has confirmed it; so calls may be lost, doubled or late.
/// </summary>
sealed class Streams(ServerCore server) : IService
{
    public void Register(Routes routes)
    {
        routes.Player("GET", "Velmor/Update", Poll);
        routes.Player("POST", "Velmor/Action", Take);
    }

    public void Tick() { }

    static ServerReply Poll(Session player, ServerRequest request)
    {
        if (!player.IsOfThisStream(request))
            return ServerReply.XmlText(Outbox.Nothing);
        if (request.Value("playerId") is not "" and var named && (!Guid.TryParse(named, out var id) || id != player.Id))
            return ServerReply.Refusal("Only one's own messages can be fetched.", 403);
        if (int.TryParse(request.Value("lastExecutedMessage"), NumberStyles.None, CultureInfo.InvariantCulture, out var confirmed))
            player.Outbox.Confirm(confirmed);
        return player.Waiting();
    }

    ServerReply Take(Session player, ServerRequest request)
    {
        if (!player.IsOfThisStream(request))
            return ServerReply.XmlText(Outbox.Nothing);
        var batch = request.Xml<StepBatch>();
        foreach (var (number, text) in batch.Numbered())
        {
            if (number > player.NextExpected)
                break;
            var executed = true;
            if (number == player.NextExpected)
            {
                player.NextExpected++;
                executed = Execute(player, batch.RoomId ?? "", text);
            }
            player.Outbox.Acknowledge(number, executed);
        }
        return player.Waiting();
    }

    bool Execute(Session player, string room, string text)
    {
        try
        {
            return server.Matches.Take(player, room, text);
        }
        catch (Exception e)
        {
            server.Log($"A step of {player.Name} in {room} failed: {e}");
            return false;
        }
    }
}
