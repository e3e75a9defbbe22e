/*
 * Connects the client kit to a ServerCore in the same process, so that a test runs both sides
 * without sockets. Each call that Kit sends is turned into a server request and answered at once;
 * while IsOffline is set it stays open until FailOpenCalls ends it. Client and server share the
 * test's Clock, so moving it ages both alike.
 */
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Primitives;
using PentrixNet.Network.RestApi;
using Velmor.Server;

namespace PentrixNet.Tests;

/// <summary>The kit and the server that it was made for, with only the network between them left out.</summary>
sealed class ServedKit : IDisposable
{
    public const string Password = "correct horse";

    sealed class GameClock : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => Clock.UtcNow;
    }

    readonly SqliteStore store = new();
    readonly ServerCore server;

    public ServedKit()
    {
        // The id and the secret must agree with those in TestKit.Parameters.
        server = new(new() { KitClientId = "velmor", KitClientSecret = "hush-client", PasswordRounds = 1000 }, new GameClock(), store) { Log = Mails.Add };
        Kit.Answer = call =>
        {
            if (IsOffline) return null;
            var target = new Uri(call.Address);
            var headers = new HeaderDictionary(call.Headers.ToDictionary(header => header.Key, header => new StringValues(header.Value)));
            ServerReply reply = server.Handle(new(call.Verb, target.AbsolutePath, target.Query.TrimStart('?'), headers, call.Body ?? [], "127.0.0.1"));
            return (reply.Status, System.Text.Encoding.UTF8.GetString(reply.Body));
        };
    }

    public TestKit Kit { get; } = new();
    public List<string> Mails { get; } = [];
    /// <summary>Calls stay open; <see cref="FailOpenCalls"/> ends them.</summary>
    public bool IsOffline { get; set; }

    public void FailOpenCalls()
    {
        // The array is a copy: a failing call may start a new one, which would change Calls during
        // the loop.
        foreach (HttpCall call in Kit.Calls.Where(call => call.State == HttpState.Sent).ToArray()) call.Fail(HttpOutcome.NoReply, "no network");
        Kit.Frames(2);
    }

    public int SignUp(string name)
    {
        int id = 0;
        // The callback has to run within the five frames below; if it does not, 0 is returned.
        new UserSignUpEndpoint(name, Password, name.Replace(" ", "").ToLowerInvariant() + "@example.org", false)
            .Execute((reply, error) => id = reply?.data?.user_id ?? throw new InvalidOperationException($"{error}"));
        Kit.Frames(5);
        Clock.UtcNow = Clock.UtcNow.AddMinutes(1);   // the server slows down whoever makes many accounts
        return id;
    }

    public void Dispose()
    {
        Kit.Dispose();
        store.Dispose();
    }
}
