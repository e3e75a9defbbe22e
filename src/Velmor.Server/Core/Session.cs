using System.Globalization;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

public enum Place { Nowhere, Lobby, Room, Match }

/// <summary>
/// One player as long as the server runs: where he is, and both streams of numbered messages. The object stays the same
/// when he signs in again, so others may hold on to it.
/// </summary>
public sealed class Session(Guid id, string name)
{
    /// <summary>The header in which a device names its stream. It raises the number whenever it begins anew.</summary>
    public const string StreamHeader = "Velmor-Stream";
    /// <summary>The header in which it names a call that it may repeat.</summary>
    const string CallHeader = "Velmor-Call";
    const int LongestCallName = 40, AnswersKept = 10;
    /// <summary>What acknowledgements are about. In the next stream their numbers belong to other messages.</summary>
    const string ThisStream = "stream";

    readonly List<(string Call, ServerReply Reply)> answered = [];

    public Guid Id { get; } = id;
    public string Name { get; internal set; } = name;
    public bool IsSignedIn { get; private set; }
    public DateTimeOffset LastHeard { get; private set; }
    /// <summary>From where his last call came.</summary>
    public string Sender { get; internal set; } = "";

    /// <summary>What his device shows.</summary>
    public Place Place { get; set; }
    /// <summary>The room or match that he is in; empty in the lobby.</summary>
    public string RoomId { get; set; } = "";

    public Outbox Outbox { get; } = new();
    /// <summary>The number that his next message has to carry.</summary>
    public int NextExpected { get; set; }
    long stream = -1;
    (Letter Letter, TimeToReconnectPassedMessage News)? tooLate;

    /// <summary>That a match has not waited for him, as long as he has not read it.</summary>
    public TimeToReconnectPassedMessage? UnreadDefeat => tooLate is var (letter, news) && Outbox.Holds(letter) ? news : null;

    /// <summary>Puts a message into his outbox; his next poll fetches it. Who is not signed in misses it.</summary>
    /// <param name="about">The room or match it is about, for <see cref="Outbox.Withdraw"/>.</param>
    public void Send(Message message, string? about = null)
    {
        var letter = new Letter(message);
        if (message is TimeToReconnectPassedMessage news)
            tooLate = (letter, news);
        Send(letter, about);
    }

    /// <summary>The same for one that goes to several players.</summary>
    public void Send(Letter letter, string? about = null)
    {
        if (!IsSignedIn)
            return;
        Outbox.Add(letter, about);
        if (Outbox.IsNeglected)
            SignOut();
    }

    /// <summary>His device need not send the message of that number again.</summary>
    internal void Acknowledge(int number, bool executed) => Send(executed ? new ExecutedMessage(number) : new BadMessage(number), ThisStream);

    /// <summary>Everything that waits for him, as the answer to one of his calls.</summary>
    public ServerReply Waiting() => Outbox.Count == 0 ? NothingWaits : Outbox.Reply();

    /// <summary>Answers a call once. When it comes again, because its answer got lost, the same answer goes out and nothing changes.</summary>
    public ServerReply Once(ServerRequest request, Func<ServerReply> answer)
    {
        // A call that only looks changes nothing the second time, and its answer may be too long to be kept.
        if (request.Verb == "GET" || request.Header(CallHeader) is not { Length: > 0 and <= LongestCallName } name)
            return answer();
        if (answered.Find(known => known.Call == name).Reply is { } before)
            return before;
        var reply = answer();
        if (answered.Count == AnswersKept)
            answered.RemoveAt(0);
        answered.Add((name, reply));
        return reply;
    }

    /// <summary>The reply document without messages. Nearly every poll gets it.</summary>
    public static ServerReply NothingWaits { get; } = ServerReply.XmlText(ReplyDocument.Write([]));

    /// <summary>
    /// The device began to count anew with this call. False for a call that comes late or twice: it must change nothing.
    /// </summary>
    /// <param name="nextExpected">The number of his next message.</param>
    /// <param name="forgetWaiting">Whether the numbers to the player begin at 1 again, too.</param>
    public bool BeginStream(ServerRequest request, int nextExpected, bool forgetWaiting)
    {
        if (HasBegun(request))
            return false;
        stream = StreamOf(request) ?? stream;
        NextExpected = nextExpected;
        if (forgetWaiting)
            Outbox.Clear();
        else
            Outbox.Withdraw(ThisStream);
        return true;
    }

    /// <summary>Whether the stream that this call is to begin, or a later one, has begun already.</summary>
    public bool HasBegun(ServerRequest request) => StreamOf(request) <= stream;

    /// <summary>Whether the call is no late one of an earlier stream. The call that begins a new one may still be on its way.</summary>
    public bool IsOfThisStream(ServerRequest request) => StreamOf(request) is not { } number || number >= stream;

    /// <summary>The call leads him to another place, unless it is a late one. An earlier one that comes behind it is late, too.</summary>
    public bool Follow(ServerRequest request)
    {
        if (!IsOfThisStream(request))
            return false;
        stream = StreamOf(request) ?? stream;
        return true;
    }

    /// <summary>He is somewhere else from now on. Nobody is told of it here.</summary>
    /// <param name="roomId">the room or match</param>
    internal void GoTo(Place place, string roomId = "")
    {
        Place = place;
        RoomId = roomId;
    }

    /// <summary>His device shows none. Nobody is told: his seat waits as for anybody who is silent.</summary>
    internal void PutMatchAside()
    {
        if (Place != Place.Match)
            return;
        Outbox.Withdraw(RoomId);
        GoTo(Place.Nowhere);
    }

    internal void SignIn()
    {
        IsSignedIn = true;
        PutMatchAside();
    }

    internal void Hear(DateTimeOffset now)
    {
        LastHeard = now;
        Outbox.CountCall();
    }

    /// <summary>Another device may sign in from now on; its streams have numbers of their own.</summary>
    internal void SignOut()
    {
        IsSignedIn = false;
        stream = -1;
        Outbox.Clear();
    }

    static long? StreamOf(ServerRequest request) =>
        long.TryParse(request.Header(StreamHeader), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
}
