using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Velmor.Engine.Tests;

public sealed class HttpCallTests : IDisposable
{
    readonly TestApp app = new();
    readonly HttpListener server = new();
    readonly string address;
    readonly TaskCompletionSource firstAnswer = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public HttpCallTests()
    {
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
            try { context = await server.GetContextAsync(); }
            catch (Exception) { return; }
            _ = Answer(context);
        }
    }

    async Task Answer(HttpListenerContext context)
    {
        string path = context.Request.Url!.AbsolutePath;
        if (path == "/silent") return;
        if (path == "/slow") await Task.Delay(150);
        if (path == "/second") await firstAnswer.Task;
        string body = await new StreamReader(context.Request.InputStream, Encoding.UTF8).ReadToEndAsync();
        context.Response.StatusCode = path == "/refused" ? 401 : 200;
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
        Thread.Sleep(100);
        Assert.Null(told);
        app.WaitFor(() => told != null);
        Assert.Equal((HttpOutcome.Reply, 200), (call.Outcome, call.Status));
        Assert.Equal("DELETE abc {\"a\":\"ü\"}", call.Text);
        Assert.Equal("application/json", call.ReplyHeaders["x-kind"]);
    }

    [Fact]
    public void Every_status_is_a_reply_and_answers_come_in_order_of_arrival()
    {
        var order = new List<int>();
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
        Assert.Equal(HttpOutcome.Failed, new HttpCall("GET", "http://127.0.0.1:1/").SendAndWait().Outcome);
        HttpCall open = new HttpCall("GET", "http://example.com/").SendAndWait();
        Assert.Equal((HttpOutcome.Failed, "Plain http is only allowed to this machine"), (open.Outcome, open.Error));
        HttpCall aborted = new HttpCall("GET", address + "silent").Send();
        aborted.Abort();
        app.WaitFor(() => aborted.IsDone);
        Assert.Equal(HttpOutcome.Aborted, aborted.Outcome);
    }

    [Fact]
    public void The_end_of_the_program_waits_for_a_last_request()
    {
        HttpCall last = new HttpCall("POST", address + "slow").Send();
        App.Quit();
        app.Frame();
        Assert.Equal(HttpOutcome.Reply, last.Outcome);
    }
}
