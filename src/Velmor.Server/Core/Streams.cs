using System.Globalization;
using System.Text;
using System.Text.Json;
using Velmor.Multiplayer.Messages;
using Action = Velmor.Multiplayer.Data.Action;

namespace Velmor.Server;

/// <summary>
/// The two streams of numbered messages between a device and the server. A device sends each text until it is
/// acknowledged, and fetches each message until it has confirmed it; so calls may be lost, doubled or late.
/// </summary>
sealed class Streams(ServerCore server) : IService
{
    /// <summary>Far more than people do. The rest of a larger batch stays unanswered, and the device sends it again.</summary>
    readonly PlayerLimit steps = new(perSecond: 50, atOnce: 300, server.Clock);

    public void Register(Routes routes)
    {
        routes.Player("GET", "Velmor/Update", Poll);
        routes.Player("POST", "Velmor/Action", Take);
    }

    public void Tick() => server.Sessions.ForgetSilent();

    ServerReply Poll(Session player, ServerRequest request)
    {
        if (!player.IsOfThisStream(request))
            return Session.NothingWaits;
        if (request.Value("playerId") is not "" and var named && (!Guid.TryParse(named, out var id) || id != player.Id))
            return ServerReply.Refusal("Only one's own messages can be fetched.", 403);
        if (int.TryParse(request.Value("lastExecutedMessage"), NumberStyles.None, CultureInfo.InvariantCulture, out var confirmed))
            player.Outbox.Confirm(confirmed);
        // He could not say that he left if his connection was lost.
        if (request.Value("elsewhere") != "")
        {
            player.PutMatchAside();
            server.Rooms.LeaveLobby(player);
        }
        return player.Waiting();
    }

    ServerReply Take(Session player, ServerRequest request)
    {
        if (!player.IsOfThisStream(request))
            return Session.NothingWaits;
        var batch = request.Xml<Action>();
        // Late steps of the last match would use up the numbers of this one.
        if (player.Place == Place.Match && batch.RoomId != player.RoomId)
            return Session.NothingWaits;
        // None of the texts counts when one of them is damaged: the device sends them again.
        foreach (var (number, text) in batch.Actions.ConvertAll(text => (NumberOf(text), text)))
        {
            if (number > player.NextExpected || (number == player.NextExpected && !steps.Allows(player)))
                break;
            var executed = true;
            if (number == player.NextExpected)
            {
                player.NextExpected++;
                executed = Execute(player, batch.RoomId, text);
            }
            player.Acknowledge(number, executed);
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

    static int NumberOf(string? text)
    {
        try
        {
            if (text == null)
                throw new UnreadableRequestException("A message is missing.");
            var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text));
            while (reader.Read())
                if (reader is { TokenType: JsonTokenType.PropertyName, CurrentDepth: 1 } && reader.ValueTextEquals("counter") && reader.Read())
                    return reader.TryGetInt32(out var number) && number >= 0 ? number : throw new UnreadableRequestException("A message has no proper number.");
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            throw new UnreadableRequestException("A message cannot be read.", e);
        }
        throw new UnreadableRequestException("A message has no number.");
    }
}
