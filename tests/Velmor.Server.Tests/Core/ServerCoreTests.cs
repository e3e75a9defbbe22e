/*
 * Checks that the server core stays up and keeps its data when calls come in floods, arrive
 * damaged, or meet a disk that fails. The tests drive a TestServer directly and move its clock by
 * hand with Pass, so the rates and retries they count do not depend on real time. Changes go into
 * the core's Documents first and from there into an IStore; Restart then shows what had reached
 * the store. FullDisk, at the end, is a store that can refuse a write, hold it up, or let
 * something else happen in the middle of it.
 */
using System.Text;
using Microsoft.AspNetCore.Http;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;
using Velmor.Utilities;
using Action = Velmor.Multiplayer.Data.Action;
using ErrorLogData = Velmor.Multiplayer.Data.ErrorLogData;

namespace Velmor.Server.Tests.Core;

public class ServerCoreTests
{
    [Fact]
    public void A_flood_of_one_player_holds_up_nobody_else()
    {
        using var server = new TestServer();
        var (ann, ben) = (server.Player("Ann"), server.Player("Ben"));
        // The clock stands still for all 1000 calls, so no allowance comes back in between: 80 are
        // answered, and the other 920 get 429.
        var answers = Enumerable.Range(0, 1000).Select(_ => ann.Get("Velmor/Update").Status).ToList();
        Assert.Equal((80, 920), (answers.Count(status => status == 200), answers.Count(status => status == 429)));
        Assert.Equal(200, ben.Get("Velmor/Update").Status);
        // One second is enough for Ann to be answered again, so a flood does not lock her out for
        // long.
        server.Pass(1);
        Assert.Equal(200, ann.Get("Velmor/Update").Status);
    }

    [Fact]
    public void Many_accounts_of_one_sender_get_no_more_than_a_household()
    {
        using var server = new TestServer();
        // The 1000 polls go round 30 accounts, which makes 33 or 34 each. That is below the 80 a
        // single player gets at once, so the 400 counted below must come from a limit on the
        // shared sender.
        var many = Enumerable.Range(0, 30).Select(i => server.Player("Ann" + i).Token).ToList();
        Assert.Equal(400, Enumerable.Range(0, 1000).Count(i => Poll(many[i % many.Count], "192.0.2.7") == 200));
        Assert.Equal(200, Poll(server.Player("Ben").Token, "192.0.2.8"));

        int Poll(string token, string sender) => server.Core.Handle(new ServerRequest("GET", Routes.GameBase + "Velmor/Update", "",
            new HeaderDictionary { ["Authorization"] = "Bearer " + token }, [], sender)).Status;
    }

    [Fact]
    public void Damaged_calls_change_nothing_and_break_nothing()
    {
        using var server = new TestServer();
        var ann = server.Player("Anna");
        // The fixed seed gives the same damages in each run, so a failure can be repeated.
        var chance = new Random(5);
        (string Address, string Body)[] real =
        [
            (Routes.GameBase + "Velmor/Action",
                GameSerializer.Serialize(new Action(["{\"$type\":\"Velmor.Multiplayer.Messages.EndTurnMessage, VelmorWebRole\",\"counter\":0}"]))),
            ("/account/api/Account/Register", AccountJson.Write(new RegisterRequest("Berta", "bread and salt", "berta@example.org"))),
            ("/account/api/Buddy/AddBuddyByName", AccountJson.Write(new AddBuddyByNameRequest("Nobody"))),
        ];
        for (var i = 0; i < 10_000; i++)
        {
            var (address, body) = real[i % real.Length];
            var bytes = Encoding.UTF8.GetBytes(body);
            // One to three bytes take a random value, which may break the UTF-8, the markup or
            // merely a letter of a name.
            for (var damages = chance.Next(1, 4); damages > 0; damages--)
                bytes[chance.Next(bytes.Length)] = (byte)chance.Next(256);
            // About every fourth body is also cut off, anywhere from no bytes at all to one short
            // of its length.
            if (chance.Next(4) == 0)
                bytes = bytes[..chance.Next(bytes.Length)];
            // A damaged body can still be a valid call, so any status but 500 will do here.
            Assert.NotEqual(500, server.Send("POST", address, bytes, ("Authorization", "Bearer " + ann.Token), ("AuthToken", ann.Token)).Status);
            server.Pass(0.3);
        }
        // A failure may show on the console without a 500 in the reply, so both are looked at.
        Assert.DoesNotContain(server.Console, line => line.Contains("failed"));
    }

    /// <summary>
    /// The bodies hold an entity that points to a file, a message type from outside the game, and a
    /// text that is null. As XML they are well formed, so it is their content that has to be
    /// refused, and with 400 rather than a failure.
    /// </summary>
    [Theory]
    [InlineData("<!DOCTYPE a [<!ENTITY b SYSTEM \"file:///etc/passwd\">]><Action><RoomId>&b;</RoomId></Action>")]
    [InlineData("<Action><Actions><string>{\"$type\":\"System.IO.FileInfo, mscorlib\",\"counter\":\"0\"}</string></Actions></Action>")]
    [InlineData("<Action><Actions><string xsi:nil=\"true\" xmlns:xsi=\"http://www.w3.org/2001/XMLSchema-instance\"/></Actions></Action>")]
    public void What_a_body_may_not_hold_is_refused(string body)
    {
        using var server = new TestServer();
        Assert.Equal(400, server.Player("Ann").Send("POST", "Velmor/Action", body).Status);
    }

    [Fact]
    public void With_a_full_disk_the_server_goes_on_and_stores_everything_later()
    {
        var disk = new FullDisk();
        using var server = new TestServer(store: disk);
        // The disk fills up after the server has started but before Ann exists, so what is new
        // about her can be kept in memory only.
        disk.IsFull = true;
        var ann = server.Player("Ann");
        server.Pass(90);
        Assert.Equal(200, ann.Get("Velmor/Update").Status);
        // The two lines show that reports are rationed: after 90 seconds only two have come,
        // although the next try follows within the two seconds passed below.
        Assert.Equal(2, server.Console.Count(line => line.Contains("Nothing can be stored")));
        disk.IsFull = false;
        server.Pass(2);
        server.Restart();
        // The restart leaves what is in the store, so this answer to Ann's token rests on what was
        // written once the disk had room again.
        Assert.Contains("ErrorStatus\\\":1", ann.Get("Velmor/Update").Text);
    }

    [Fact]
    public void A_server_that_ends_stores_what_the_disk_takes_by_then_and_says_so_if_it_takes_nothing()
    {
        var disk = new FullDisk();
        using var server = new TestServer(store: disk);
        disk.IsFull = true;
        var ann = server.Player("Ann");
        // Ending a queue makes the core store a last time. With the disk full this must neither
        // throw nor wait for ever, but leave its lines on the console.
        new CallQueue(server.Core).Dispose();
        Assert.Equal(2, server.Console.Count(line => line.Contains("Nothing can be stored")));
        disk.IsFull = false;
        // The core outlives its queue and still holds the changes that were refused, so ending a
        // second queue can store them.
        new CallQueue(server.Core).Dispose();
        server.Restart();
        Assert.Contains("ErrorStatus\\\":1", ann.Get("Velmor/Update").Text);
    }

    [Fact]
    public async Task An_answer_waits_for_the_disk_but_the_next_call_does_not()
    {
        using var disk = new FullDisk();
        using var server = new TestServer(store: disk);
        var ann = server.Player("Ann");
        var reported = new TaskCompletionSource();
        // The report is logged while its call is being worked on, so this task shows that the
        // second call has run even though its answer is still held back.
        server.Core.Log = _ => reported.SetResult();
        using var queue = new CallQueue(server.Core);
        // The gate closes only now, so that whatever is written for Ann's arrival does not get
        // stuck.
        disk.GoesOn.Reset();
        var review = queue.Take(Call("Reviews/Review", "{}"));
        // From here on the write for the first call is inside the disk. Without this wait the
        // second call might run before the disk is busy, and the test would prove nothing.
        await disk.Begun.Task;
        var report = queue.Take(Call("Velmor/SendErrorLog", GameSerializer.Serialize(new ErrorLogData())));
        await reported.Task;
        // Both calls have been worked on, but no answer may go out before its changes are on disk.
        Assert.False(review.IsCompleted || report.IsCompleted);
        disk.GoesOn.Set();
        Assert.Equal([200, 200], (await Task.WhenAll(review, report)).Select(reply => reply.Status));

        ServerRequest Call(string path, string body) => new("POST", Routes.GameBase + path, "",
            new HeaderDictionary { ["Authorization"] = "Bearer " + ann.Token }, Encoding.UTF8.GetBytes(body), "");
    }

    [Fact]
    public void Half_a_piece_of_work_is_never_on_disk()
    {
        using var store = new SqliteStore();
        using var server = new TestServer(store: store);
        var documents = server.Core.Documents;
        server.Core.Alone(() =>
        {
            documents.Write("half", "one", "1");
            // Somebody else's work is stored at this moment.
            server.Core.Store();
            // Storing in the middle of the work leaves the unfinished document out, while the work
            // itself already reads its own change.
            Assert.Equal((null, "1"), (store.Read("half", "one"), documents.Read("half", "one")));
            documents.Write("half", "two", "2");
            Assert.Equal(["one", "two"], documents.Ids("half"));
            return true;
        });
        // The store is read at once, without passing time, so Alone has stored both documents by
        // the time it returns.
        Assert.Equal(["one", "two"], store.Ids("half", "", 10));
    }

    [Fact]
    public void What_changes_while_it_is_being_stored_is_stored_again()
    {
        using var disk = new FullDisk();
        using var server = new TestServer(store: disk);
        // This runs inside the write of "1", after the row is in the store, and changes the same
        // document to "2". If the core took the document for stored as soon as that write
        // returned, "2" would be lost at the restart.
        disk.Meanwhile = () => server.Core.AloneUnstored(() => Write("2"));
        server.Core.Alone(() => Write("1"));
        server.Pass(1);
        server.Restart();
        Assert.Equal("2", server.Core.Documents.Read("turn", "match"));

        bool Write(string text)
        {
            server.Core.Documents.Write("turn", "match", text);
            return true;
        }
    }

    /// <summary>
    /// The texts are JSON that breaks off, JSON that is null, and a readable record whose match is
    /// broken XML, so loading goes wrong at three different depths.
    /// </summary>
    [Theory]
    [InlineData("{\"Seats\":")]
    [InlineData("null")]
    [InlineData("{\"Settings\":{\"RoomId\":\"damaged\"},\"Match\":\"<GameManager\"}")]
    public void One_damaged_match_does_not_keep_the_server_from_starting(string text)
    {
        using var server = new TestServer();
        server.Core.Alone(() =>
        {
            server.Core.Documents.Write("match", "damaged", text);
            return true;
        });
        server.Restart();
        server.Pass(1);
        // The match must be named on the console as left out, so that its loss is noticed, and the
        // restart itself must not throw.
        Assert.Contains(server.Console, line => line.Contains("damaged") && line.Contains("left out"));
        Assert.False(server.Core.Matches.IsRunning("damaged"));
    }

    /// <summary>Takes nothing while it is full, and keeps everybody waiting until it goes on.</summary>
    sealed class FullDisk : IStore
    {
        readonly SqliteStore store = new();
        public bool IsFull { get; set; }
        /// <summary>Happens while it writes for the first time.</summary>
        public Func<bool>? Meanwhile { get; set; }
        /// <summary>
        /// Open from the start, so a test that does not touch it never waits.
        /// </summary>
        public ManualResetEventSlim GoesOn { get; } = new(true);
        /// <summary>
        /// The waiting test goes on outside the writing thread; otherwise it could run inside
        /// Write, before the wait for GoesOn.
        /// </summary>
        public TaskCompletionSource Begun { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public PackedText? Read(string kind, string id) => store.Read(kind, id);
        public IReadOnlyList<string> Ids(string kind, string start, int most) => store.Ids(kind, start, most);
        public IReadOnlyList<string> Kinds(string id) => store.Kinds(id);
        public void Write(IReadOnlyCollection<StoredDocument> changes)
        {
            // It fails before anything is passed on, so a refused write leaves nothing behind, not
            // even a part.
            if (IsFull)
                throw new IOException("No space left on device");
            if (!GoesOn.IsSet)
                Begun.TrySetResult();
            GoesOn.Wait();
            store.Write(changes);
            var work = Meanwhile;
            // Cleared before it is called, so the write that follows from it does not set it off
            // again.
            Meanwhile = null;
            work?.Invoke();
        }
        public void Dispose() => store.Dispose();
    }
}
