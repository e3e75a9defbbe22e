/*
 * Checks the numbered exchange of messages between a device and its session. Messages of the
 * server wait in the session's Outbox and come with each reply until the device confirms them,
 * while texts from the device are counted by NextExpected. A stream number in a header tells the
 * calls of the present connection from late ones of an earlier one. The helpers at the end send
 * the calls and turn replies back into messages or their numbers.
 */
using Microsoft.AspNetCore.Http;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Action = Velmor.Multiplayer.Data.Action;

namespace Velmor.Server.Tests.Core;

public class StreamTests : IDisposable
{
    readonly TestServer server = new();
    readonly TestDevice ann;

    public StreamTests() => ann = server.Player("Ann");
    public void Dispose() => server.Dispose();

    [Fact]
    public void A_message_comes_with_every_reply_until_it_is_confirmed()
    {
        Assert.Empty(Poll(0));
        ann.Session.Send(new BadMessage(1), "room");
        ann.Session.Send(new BadMessage(2));
        ann.Session.Send(new BadMessage(3), "room");
        Assert.Equal([1, 2, 3], Numbers(Poll(0)));
        Assert.Equal([2, 3], Numbers(Poll(1)));
        // The number 99 has not been sent yet, so it confirms nothing, and both messages stay.
        Assert.Equal([2, 3], Numbers(Poll(99)));
        // This takes back the third message, which belonged to the room. A TokenMessage stands in
        // its place, so the numbers the device counts have no gap.
        ann.Session.Outbox.Withdraw("room");
        Assert.Equal([typeof(BadMessage), typeof(TokenMessage)], Poll(1).Select(message => message.GetType()));
        Assert.Equal(403, ann.Get($"Velmor/Update?playerId={Guid.NewGuid()}&lastExecutedMessage=3").Status);
    }

    [Fact]
    public void Each_text_counts_once_and_in_order()
    {
        // There is no match, so every text is refused; what matters is which ones are answered.
        Assert.Equal([0], Answered("", 0, 2));
        // The reply to the first 0 is still unconfirmed and comes along, then the repeated 0 is
        // answered once more, then 1 and 2 follow.
        Assert.Equal([0, 0, 1, 2], Answered("", 0, 1, 2));
        Assert.Equal(3, ann.Session.NextExpected);
        var before = ann.Session.Outbox.Count;
        // Number 3 would be next, but the broken text beside it spoils the whole batch: nothing is
        // counted and nothing answered.
        Assert.Equal(400, ann.PostXml("Velmor/Action", new Action([Text(3), "{\"counter\":"])).Status);
        Assert.Equal((3, before), (ann.Session.NextExpected, ann.Session.Outbox.Count));

        ann.Session.Place = Place.Match;
        ann.Session.RoomId = "new match";
        // Texts for another room than the present one are dropped without an answer or a count, so
        // number 3 stays free for the new match.
        Assert.Empty(Answered("old match", 3));
        Assert.Equal(3, ann.Session.NextExpected);
    }

    [Fact]
    public void Late_calls_of_an_earlier_stream_change_nothing()
    {
        ann.Session.Send(new BadMessage(1));
        Assert.True(ann.Session.BeginStream(Begin(5), 7, forgetWaiting: true));
        // The same stream begins only once. The repetition returns false, and its 0 does not
        // replace the 7, as the last line shows.
        Assert.False(ann.Session.BeginStream(Begin(5), 0, forgetWaiting: true));
        ann.Session.Send(new BadMessage(2));
        // The call of stream 4 gets no messages and confirms none, so the message is still there
        // for stream 5.
        Assert.Empty(Read(ann.Send("GET", "Velmor/Update?lastExecutedMessage=1", "", (Session.StreamHeader, "4"))));
        Assert.Single(Read(ann.Send("GET", "Velmor/Update?lastExecutedMessage=0", "", (Session.StreamHeader, "5"))));
        Assert.Equal(7, ann.Session.NextExpected);
    }

    /// <summary>A line that was broken can deliver them a minute later.</summary>
    [Theory]
    [InlineData("Login/SimpleLogin"), InlineData("Lobby/JoinLobby")]
    public void A_late_call_leads_nobody_out_of_the_match_to_which_he_has_come_back(string call)
    {
        ann.Session.BeginStream(Begin(2), 0, forgetWaiting: true);
        (ann.Session.Place, ann.Session.RoomId) = (Place.Match, "match");
        // The late call is answered with 200, but Ann stays in her match. The same call under the
        // higher number 3 does lead her out.
        Assert.Equal(200, ann.Send("POST", call, "{}", (Session.StreamHeader, "1")).Status);
        Assert.Equal(Place.Match, ann.Session.Place);
        ann.Send("POST", call, "{}", (Session.StreamHeader, "3"));
        Assert.NotEqual(Place.Match, ann.Session.Place);
    }

    [Fact]
    public void An_acknowledgement_of_an_earlier_stream_acknowledges_nothing_in_the_next()
    {
        Answered("", 0);
        ann.Session.Send(new MapLoadedMessage(1));
        Assert.True(ann.Session.BeginStream(Begin(1), 0, forgetWaiting: false));
        var waiting = Poll(0);
        // In the new stream the texts are counted afresh, so the old answer to text 0 would
        // acknowledge one not sent yet. A TokenMessage takes its place and its number, and the
        // other message keeps number 2.
        Assert.Equal([typeof(TokenMessage), typeof(MapLoadedMessage)], waiting.Select(message => message.GetType()));
        Assert.Equal([1, 2], Numbers(waiting));
    }

    [Fact]
    public void A_device_that_does_not_fetch_its_messages_is_forgotten()
    {
        for (var i = 0; i < 10_001; i++)
            ann.Session.Send(new BadMessage(i));
        Assert.Equal((false, 0), (ann.Session.IsSignedIn, ann.Session.Outbox.Count));

        var ben = server.Player("Ben").Session;
        // These are only 30 messages but three million characters, so size counts as well as
        // number.
        for (var i = 0; i < 30; i++)
            ben.Send(new GameStateMessage(new string('x', 100_000)));
        Assert.False(ben.IsSignedIn);
        server.Player("Ben").Session.Send(new BadMessage(0));
        Assert.True(ben.IsSignedIn);

        // He does everything but confirm.
        var carl = server.Player("Carl");
        // Carl calls every second and has at most 300 small messages waiting, so neither silence
        // nor number ends his session, but five minutes without a confirmation.
        for (var i = 0; i < 300; i++)
        {
            carl.Session.Send(new BadMessage(i));
            carl.Get("Velmor/Update?lastExecutedMessage=0");
            server.Pass(1);
        }
        Assert.False(carl.Session.IsSignedIn);
    }

    [Fact]
    public void A_call_that_only_looks_is_answered_anew_when_it_comes_again()
    {
        // Both calls carry the same Velmor-Call, the mark of a repetition. A reply kept from the
        // first would still say 0 after Ann has joined the lobby.
        string People() => ann.Send("GET", "Velmor/AmountOfConnectedPlayers", "", ("Velmor-Call", "1")).Text;
        Assert.Equal("0", People());
        ann.Send("POST", "Lobby/JoinLobby", "");
        Assert.Equal("1", People());
    }

    [Fact]
    public void Nobody_is_held_on_to_who_has_gone_and_everybody_can_come_back()
    {
        // The session is still there after 599 seconds without a call and gone after 601. The
        // token outlasts it, so Ann can sign in again hours later.
        server.Pass(599);
        Assert.Single(server.Core.Sessions.All);
        server.Pass(2);
        Assert.Empty(server.Core.Sessions.All);
        server.Pass(3 * 3600);
        Assert.Contains("ErrorStatus\\\":1", ann.Get("Velmor/Update").Text);
        Assert.Equal(200, ann.Send("POST", "Login/SimpleLogin", "{}").Status);
        Assert.Equal(200, ann.Get("Velmor/Update").Status);
    }

    [Fact]
    public void Of_a_huge_batch_only_so_much_is_done_as_leaves_time_for_others()
    {
        int[] numbers = [.. Enumerable.Range(0, 1000)];
        Assert.Equal(300, Answered("", numbers).Count);
        Assert.Equal(300, ann.Session.NextExpected);
        server.Pass(2);
        Answered("", numbers);
        // Two seconds allow 100 more texts, from 300 to 400. The 300 sent again at the head of the
        // batch use up none of this.
        Assert.Equal(400, ann.Session.NextExpected);
    }

    static ServerRequest Begin(int stream) => new("POST", "", "", new HeaderDictionary { [Session.StreamHeader] = $"{stream}" }, [], "");
    List<Message> Poll(int confirmed) => Read(ann.Get("Velmor/Update?lastExecutedMessage=" + confirmed));
    /// <summary>
    /// The cast lets a test fail if a reply holds anything but answers to texts.
    /// </summary>
    List<int> Answered(string room, params int[] numbers) =>
        [.. Read(ann.PostXml("Velmor/Action", new Action(numbers.Select(Text).ToList()) { RoomId = room })).Select(message => message is ExecutedMessage again
            ? again.messageCounter
            : ((BadMessage)message).messageCounter)];

    static string Text(int number)
    {
        var message = new MapLoadedMessage(0);
        message.SetCounter(number);
        return GameSerializer.JsonMessageSerializer(message);
    }

    static List<Message> Read(ServerReply reply) => [.. ReplyDocument.Read(reply.Text).Select(text => GameSerializer.JsonMessageDeserializer<Message>(text)!)];
    static List<int> Numbers(List<Message> messages) => messages.ConvertAll(message => message.GetCounter());
}
