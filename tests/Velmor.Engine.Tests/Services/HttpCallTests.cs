/*
 * Runs HttpCall against a small web server inside the test process and checks outcomes, order of
 * arrival and limits. The constructor starts the listener and the Serve loop, which hands each
 * request to an Answer task of its own; the request's path chooses how that task behaves. Calls
 * given a callback are told of their end while frames run, so such tests step the TestApp with
 * Frame or WaitFor, while others use SendAndWait. Encrypted calls, which the shared server does
 * not speak, get bare TcpListeners in their own tests.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Velmor.Engine.Tests;

public sealed class HttpCallTests : IDisposable
{
    readonly TestApp app = new();
    readonly HttpListener server = new();
    readonly string address;
    /// <summary>
    /// Holds back the reply to /second until a test sets it. SetResult is called inside a callback
    /// on the test's thread; running continuations asynchronously keeps the rest of Answer from
    /// running there too.
    /// </summary>
    readonly TaskCompletionSource firstAnswer = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public HttpCallTests()
    {
        // Port 0 lets the system pick a free port. HttpListener needs a definite number in its
        // prefix, so the probe learns one and is stopped before the server takes it over.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        probe.Stop();
        server.Prefixes.Add(address);
        server.Start();
        _ = Serve();
    }

    public void Dispose()
    {
        server.Close();
        app.Dispose();
    }

    async Task Serve()
    {
        while (server.IsListening)
        {
            HttpListenerContext context;
            // Closing the server makes the pending wait throw, and that is how the loop ends.
            try { context = await server.GetContextAsync(); }
            catch (Exception) { return; }
            // Not awaited, so a request held back by its path does not keep the next one from
            // being accepted.
            _ = Answer(context);
        }
    }

    async Task Answer(HttpListenerContext context)
    {
        string path = context.Request.Url!.AbsolutePath;
        // Returning without closing the response leaves the caller connected but without a reply,
        // so only its time limit or Abort can end the call.
        if (path == "/silent") return;
        if (path == "/slow") await Task.Delay(150);
        if (path == "/second") await firstAnswer.Task;
        string body = await new StreamReader(context.Request.InputStream, Encoding.UTF8).ReadToEndAsync();
        context.Response.StatusCode = path == "/refused" ? 401 : 200;
        // Hands the content type of the request back as a header, so that a test can see what
        // HttpCall sent.
        context.Response.Headers["X-Kind"] = context.Request.ContentType ?? "";
        byte[] reply = Encoding.UTF8.GetBytes($"{context.Request.HttpMethod} {context.Request.Headers["X-Token"]} {body}");
        context.Response.OutputStream.Write(reply);
        context.Response.Close();
    }

    [Fact]
    public void The_answer_comes_in_a_later_frame()
    {
        HttpCall? told = null;
        HttpCall call = new HttpCall("DELETE", address + "friends").SetText("{\"a\":\"ü\"}");
        call.Headers["X-Token"] = "abc";
        call.Send(done => told = done);
        // The server answers this path without delay, so the reply has time to arrive here. That
        // nothing was told yet shows that the callback waits for a frame.
        Thread.Sleep(100);
        Assert.Null(told);
        app.WaitFor(() => told != null);
        Assert.Equal((HttpOutcome.Reply, 200), (call.Outcome, call.Status));
        Assert.Equal("DELETE abc {\"a\":\"ü\"}", call.Text);
        // No content type was set by the test, so it comes with SetText. The lower-case name finds
        // X-Kind, so the lookup ignores case.
        Assert.Equal("application/json", call.ReplyHeaders["x-kind"]);
    }

    [Fact]
    public void Every_status_is_a_reply_and_answers_come_in_order_of_arrival()
    {
        var order = new List<int>();
        // Sent first but answered only after the callback of the second call has run, hence 401
        // before 200. Telling callers in the order of sending would leave both waiting for each
        // other.
        new HttpCall("GET", address + "second").Send(call => order.Add(call.Status));
        new HttpCall("GET", address + "refused").Send(call =>
        {
            order.Add(call.Status);
            firstAnswer.SetResult();
        });
        app.WaitFor(() => order.Count == 2);
        Assert.Equal([401, 200], order);
    }

    [Fact]
    public void Failures_have_their_own_outcomes()
    {
        Assert.Equal(HttpOutcome.NoReply, new HttpCall("GET", address + "silent") { TimeLimit = 0.2f }.SendAndWait().Outcome);
        // Nothing is expected to listen on port 1, so the connection is refused, which counts as
        // Failed and not as NoReply.
        Assert.Equal(HttpOutcome.Failed, new HttpCall("GET", "http://127.0.0.1:1/").SendAndWait().Outcome);
        HttpCall open = new HttpCall("GET", "http://example.com/").SendAndWait();
        Assert.Equal((HttpOutcome.Failed, "Plain http is only allowed to this machine"), (open.Outcome, open.Error));
        using var closing = new TcpListener(IPAddress.Loopback, 0);
        closing.Start();
        // Closes the connection as soon as it is accepted, so the handshake breaks off before any
        // certificate is shown.
        _ = Task.Run(async () => (await closing.AcceptTcpClientAsync()).Dispose());
        // Else it would look like another server.
        Assert.Equal(HttpOutcome.Failed, new HttpCall("GET", $"https://127.0.0.1:{((IPEndPoint)closing.LocalEndpoint).Port}/").SendAndWait().Outcome);
        HttpCall aborted = new HttpCall("GET", address + "silent").Send();
        aborted.Abort();
        app.WaitFor(() => aborted.IsDone);
        Assert.Equal(HttpOutcome.Aborted, aborted.Outcome);
    }

    /// <summary>Signed by nobody but itself.</summary>
    [Fact]
    public void A_server_may_sign_for_itself_if_its_key_is_trusted()
    {
        // The certificate goes through a PFX export and is loaded again because a server-side
        // handshake on Windows cannot use a key that exists only in memory.
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using X509Certificate2 made = new CertificateRequest("CN=Somebody", key, HashAlgorithmName.SHA256).CreateSelfSigned(DateTimeOffset.Now.AddDays(-1),
            DateTimeOffset.Now.AddDays(1));
        using X509Certificate2 own = X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pfx), null);
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        int requests = 0;
        _ = Task.Run(async () =>
        {
            // The loop has to outlive a broken handshake: the first call is meant to turn the
            // server down, and the second needs a new connection.
            while (true)
            {
                using TcpClient caller = await listener.AcceptTcpClientAsync();
                using var line = new SslStream(caller.GetStream());
                try
                {
                    await line.AuthenticateAsServerAsync(own);
                    // Zero bytes mean that the caller left after the handshake without sending
                    // anything, so this does not count as a request.
                    if (await line.ReadAsync(new byte[4096]) == 0) continue;
                    requests++;
                    await line.WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 2\r\nConnection: close\r\n\r\nok"u8.ToArray());
                }
                catch (Exception error) when (error is IOException or System.Security.Authentication.AuthenticationException) { }
            }
        });
        string secure = $"https://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
        HttpCall.TrustOnly(new string('0', 64));
        // The tuple is evaluated from left to right, so requests is read after the call has ended.
        // Zero shows that no request was sent to a server whose key did not match.
        Assert.Equal((HttpOutcome.Unproven, 0), (new HttpCall("GET", secure).SendAndWait().Outcome, requests));
        // What is trusted is the SHA-256 of the public key info in lower-case hex, not of the
        // certificate, so another certificate with the same key has the same value.
        HttpCall.TrustOnly(Convert.ToHexStringLower(SHA256.HashData(own.PublicKey.ExportSubjectPublicKeyInfo())));
        Assert.Equal("ok", new HttpCall("GET", secure).SendAndWait().Text);
    }

    [Fact]
    public void A_reply_has_a_longest_length_and_a_carrier_can_give_it()
    {
        // The server's reply is "POST", two spaces around an empty token and the 12 letters of the
        // body: 18 bytes against a limit of 5.
        HttpCall.LongestReply = 5;
        Assert.Equal(HttpOutcome.Failed, new HttpCall("POST", address).SetText("far too long").SendAndWait().Outcome);
        // The carrier takes the place of the network, so "anywhere" will do as an address. It
        // answers inside Send, yet the callbacks still wait for the frame. The first result
        // stands, so the later Fail changes nothing. "short" has exactly 5 letters and passes;
        // "longer" has 6 and fails with an empty text.
        HttpCall.Carrier = call =>
        {
            call.Answer(200, call.Body!);
            call.Fail(HttpOutcome.Failed, "too late");
        };
        List<string> told = [];
        foreach (string body in (string[])["short", "longer"])
            new HttpCall("POST", "anywhere").SetText(body).Send(call => told.Add($"{call.Outcome} {call.Text}"));
        Assert.Empty(told);
        app.Frame();
        Assert.Equal(["Reply short", "Failed "], told);
    }

    [Fact]
    public void The_end_of_the_program_waits_for_the_last_requests()
    {
        HttpCall last = new("POST", address + "slow");
        // The second request starts only in the callback of the first, while the program is
        // already ending. The single frame after Quit must therefore wait for requests that
        // callbacks add, not just for those under way when it began.
        new HttpCall("POST", address + "slow").Send(_ => last.Send());
        App.Quit();
        app.Frame();
        Assert.Equal(HttpOutcome.Reply, last.Outcome);
    }
}
