using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Primitives;
using Velmor.Utilities;

namespace Velmor.Server.Tests;

/// <summary>A server without sockets, with a clock that the test turns.</summary>
public sealed class TestServer : TimeProvider, IDisposable
{
    readonly IStore store;
    readonly MachineTime calendar;
    DateTimeOffset now = new(2026, 1, 9, 12, 0, 0, TimeSpan.Zero);

    public TestServer(ServerSettings? settings = null, IStore? store = null)
    {
        (this.store, calendar) = (store ?? new SqliteStore(), new MachineTime(this));
        // Real passwords take long on purpose.
        Core = New((settings ?? new ServerSettings()) with { PasswordRounds = 1000 });
    }

    public ServerCore Core { get; private set; }
    /// <summary>The lines on its console, with those of the "mails".</summary>
    public List<string> Console { get; } = [];

    public override DateTimeOffset GetUtcNow() => now;

    /// <summary>Lets time pass, with the server's work of each second.</summary>
    public void Pass(double seconds)
    {
        for (; seconds > 0; seconds--)
        {
            now += TimeSpan.FromSeconds(Math.Min(seconds, 1));
            Core.Tick();
        }
    }

    /// <summary>The machine slept for so long, and the server's clock makes up for it.</summary>
    public void CatchUp(double seconds) => now += TimeSpan.FromSeconds(seconds);

    /// <summary>The machine slept for so long. The server's clock does not notice it, and devices could not reach it.</summary>
    public void Sleep(double seconds) => calendar.Slept += TimeSpan.FromSeconds(seconds);

    /// <summary>The server ended at this moment, and another one begins with what was stored.</summary>
    /// <param name="off">so many seconds later</param>
    public void Restart(double off = 0)
    {
        now = calendar.GetUtcNow() + TimeSpan.FromSeconds(off);
        calendar.Slept = default;
        Core = New(Core.Settings);
    }

    /// <summary>A signed-in player, without going through an account.</summary>
    public TestDevice Player(string name)
    {
        return Core.Alone(() =>
        {
            var account = Core.Accounts.Book.ByLogin(name) ?? Core.Accounts.Book.Add(name, name + "@example.org", "", active: true, now);
            var token = Core.Sessions.NewToken(account.Id);
            return new TestDevice(this, token, Core.Sessions.Open(account.Id, name));
        });
    }

    public ServerReply Send(string verb, string address, string body = "", params (string, string)[] headers) =>
        Send(verb, address, Encoding.UTF8.GetBytes(body), headers);

    public ServerReply Send(string verb, string address, byte[] body, params (string, string)[] headers)
    {
        var (path, query) = address.Split('?', 2) is [var before, var after] ? (before, after) : (address, "");
        return Core.Handle(new ServerRequest(verb, path, query,
            new HeaderDictionary(headers.ToDictionary(header => header.Item1, header => new StringValues(header.Item2))), body, "127.0.0.1"));
    }

    /// <summary>A call as a whole device makes it.</summary>
    /// <param name="headers">"Name: value"</param>
    public ServerReply Take(string verb, string address, string[] headers, byte[] body, string sender)
    {
        var target = new Uri(address);
        var read = new HeaderDictionary();
        foreach (var header in headers)
            read[header[..header.IndexOf(':')]] = header[(header.IndexOf(':') + 2)..];
        return Core.Handle(new ServerRequest(verb, target.AbsolutePath, target.Query, read, body, sender));
    }

    public void Dispose() => store.Dispose();

    ServerCore New(ServerSettings settings) => new(settings, this, store, Console.Add) { Calendar = calendar };

    sealed class MachineTime(TestServer server) : TimeProvider
    {
        public TimeSpan Slept { get; set; }
        public override DateTimeOffset GetUtcNow() => server.now + Slept;
    }
}

/// <summary>Calls the game server as one player; addresses begin after its base: "Lobby/JoinLobby".</summary>
public sealed record TestDevice(TestServer Server, string Token, Session Session)
{
    public ServerReply Send(string verb, string address, string body = "", params (string, string)[] headers) =>
        Server.Send(verb, Routes.GameBase + address, body, [.. headers, ("Authorization", "Bearer " + Token)]);

    public ServerReply Get(string address) => Send("GET", address);
    public ServerReply PostXml<T>(string address, T record) => Send("POST", address, GameSerializer.Serialize(record));
}
