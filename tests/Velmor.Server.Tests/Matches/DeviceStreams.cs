/*
 * Plays the network side of one device in a match: numbered steps go out, numbered messages come
 * in, and either may be lost, late or repeated. Add only queues a step; Tick sends the queue and
 * polls, and Process takes each message once and in order. A step stays queued until the server
 * names its counter as executed or bad. Joining again starts a new stream, and answers to calls of
 * an older one are dropped.
 */
using System.Text;
using Microsoft.AspNetCore.Http;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Data = Velmor.Multiplayer.Data;

namespace Velmor.Server.Tests.Matches;

/// <summary>The device's half of both numbered streams, over a network that cannot be trusted.</summary>
sealed class DeviceStreams(TestDevice caller, LossyNet net, string matchId, Action<Message> deliver)
{
    /// <summary>
    /// Counted in ticks of 1.5 s: an unanswered batch is sent again after 8 × 1.5 = 12 s, a poll
    /// after 7.5 s.
    /// </summary>
    const int GiveUpSending = 8, GiveUpPolling = 5;

    /// <summary>
    /// Steps the server has not answered yet, in order, each with the counter written into its
    /// text.
    /// </summary>
    readonly List<(int Counter, string Text)> unsent = [];
    int stream, nextCounter, lastMessage, sendingFor, pollingFor;
    bool isSending, isPolling;

    /// <summary>Every step that went out.</summary>
    public List<string> Sent { get; } = [];
    public List<string> Refused { get; } = [];
    /// <summary>
    /// True once every step is answered or dropped, not merely sent.
    /// </summary>
    public bool HasSentAll => unsent.Count == 0;

    public void Add(Message message)
    {
        // The counter must be set before the message is serialised. The first step of a stream
        // gets 0.
        message.SetCounter(nextCounter++);
        unsent.Add((nextCounter - 1, GameSerializer.JsonMessageSerializer(message)));
        Sent.Add(unsent[^1].Text);
    }

    /// <summary>As the device does when it signs in.</summary>
    public void Begin()
    {
        // Comes first, because the header below must carry the new stream number.
        CountAnew();
        lastMessage = 0;
        caller.Session.BeginStream(new ServerRequest("POST", "", "", new HeaderDictionary { [Session.StreamHeader] = $"{stream}" }, [], ""),
            0, forgetWaiting: true);
    }

    /// <summary>What happens every 1.5 s.</summary>
    public void Tick()
    {
        // The ticks are counted only while a batch is under way, as || skips the second half
        // otherwise.
        if ((!isSending || ++sendingFor >= GiveUpSending) && unsent.Count > 0)
        {
            (isSending, sendingFor) = (true, 0);
            // The batch holds all that is unanswered, so a repeat can bring steps the server
            // already has.
            var batch = GameSerializer.Serialize(new Data.Action(unsent.ConvertAll(text => text.Text)) { RoomId = matchId });
            Call("POST", "Velmor/Action", batch, () => isSending = false);
        }
        if (!isPolling || ++pollingFor >= GiveUpPolling)
        {
            (isPolling, pollingFor) = (true, 0);
            Call("GET", $"Velmor/Update?playerId={caller.Session.Id}&lastExecutedMessage={lastMessage}", "", () => isPolling = false);
        }
    }

    /// <summary>The device signs in again and asks for the match.</summary>
    public Data.GameData Reconnect()
    {
        lastMessage = 0;
        return Join<Data.ReconnectResponse>("Reconnect/Reconnect", GameSerializer.Serialize(new Data.ReconnectData { RoomId = matchId })).GameData!;
    }

    public Data.GameData Watch() => Join<Data.GameData>("Game/Spectate", GameSerializer.Serialize(new Data.SpectateGame(-1, matchId)));

    T Join<T>(string address, string body)
    {
        // Goes past the lossy net, with the new stream number.
        CountAnew();
        var reply = Send("POST", address, body);
        Assert.True(reply.Status == 200, reply.Text);
        return GameSerializer.DeserializeObject<T>(reply.Text)!;
    }

    void CountAnew()
    {
        // Turns replies still under way into strangers. Unanswered steps are dropped; lastMessage
        // is left to the callers.
        stream++;
        unsent.Clear();
        (nextCounter, isSending, isPolling) = (0, false, false);
    }

    /// <summary>A call about the match that arrives for sure.</summary>
    public void Post(string address) => Process(Send("POST", address, GameSerializer.Serialize(new Data.Game(matchId, false, false))).Text);

    /// <summary>
    /// The counter runs on, so the next step does not reuse a number.
    /// </summary>
    public void Forget() => unsent.Clear();

    void Call(string verb, string address, string body, Action done)
    {
        // Kept now, since the net may send or answer after the stream has changed.
        var mine = stream;
        net.Call(() => Send(verb, address, body, mine) is { Status: 200 } reply ? reply.Text : null, reply =>
        {
            if (mine != stream)
                return;
            // Clears the flag even without a usable reply, so that the next tick tries again.
            done();
            if (reply != null)
                Process(reply);
        });
    }

    ServerReply Send(string verb, string address, string body, int? stream = null) =>
        caller.Server.Send(verb, Routes.GameBase + address, Encoding.UTF8.GetBytes(body),
        ("Authorization", "Bearer " + caller.Token), (Session.StreamHeader, $"{stream ?? this.stream}"));

    void Process(string reply)
    {
        foreach (var message in ReplyDocument.Read(reply).Select(text => GameSerializer.JsonMessageDeserializer<Message>(text)!))
        {
            // After message 4 only 5 is taken. A repeated 4 is passed over, and so is an early 6,
            // which stays unacknowledged in the next poll.
            if (message.GetCounter() != lastMessage + 1)
                continue;
            // Answers to steps use up numbers too, although they are not delivered.
            lastMessage++;
            if (message is ExecutedMessage done)
                unsent.RemoveAll(text => text.Counter == done.messageCounter);
            else if (message is BadMessage bad)
            {
                // The text is copied before the step leaves the queue, as it could not be found
                // afterwards.
                Refused.AddRange(unsent.FindAll(text => text.Counter == bad.messageCounter).ConvertAll(text => text.Text));
                unsent.RemoveAll(text => text.Counter == bad.messageCounter);
            }
            else
                deliver(message);
        }
    }
}
