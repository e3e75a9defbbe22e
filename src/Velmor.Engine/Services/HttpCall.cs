using System.Collections.Concurrent;
using System.Net;
using System.Net.Http.Headers;
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Velmor.Engine;

public enum HttpState { New, Sent, Done }

public enum HttpOutcome
{
    None,
    /// <summary>The server answered, whatever its status.</summary>
    Reply,
    ConnectTimeout,
    /// <summary>Connected, but no answer came in time.</summary>
    NoReply,
    Failed,
    Aborted,
}

/// <summary>One request to a server. A routine may wait for it. Plain http goes only to this machine.</summary>
public sealed class HttpCall(string verb, string address) : IAwaited
{
    static readonly TimeSpan ConnectTime = TimeSpan.FromSeconds(20);
    static readonly HttpClient common = new(NewHandler()) { Timeout = Timeout.InfiniteTimeSpan };
    static readonly ConcurrentQueue<HttpCall> finished = new();
    static readonly ConcurrentDictionary<HttpCall, Task> flying = new();

    static HttpCall() => App.Resetting += () =>
    {
        foreach (HttpCall call in flying.Keys) call.Abort();
        finished.Clear();
    };

    readonly CancellationTokenSource abort = new();
    Action<HttpCall>? done;

    public string Address => address;
    /// <summary>The content type stands here too.</summary>
    public OrderedDictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);
    public byte[]? Body { get; set; }
    /// <summary>Seconds until the whole answer must be there.</summary>
    public float TimeLimit { get; set; } = 60;

    /// <summary>
    /// Looks at the server's certificates, its own first, after the usual checks have passed. Runs on a worker thread.
    /// </summary>
    public Func<IReadOnlyList<X509Certificate2>, bool>? CheckCertificate { get; set; }

    public HttpState State { get; private set; }
    public bool IsDone => State == HttpState.Done;
    public HttpOutcome Outcome { get; private set; }
    /// <summary>0 without a reply.</summary>
    public int Status { get; private set; }
    public OrderedDictionary<string, string> ReplyHeaders { get; } = new(StringComparer.OrdinalIgnoreCase);
    public byte[] Bytes { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Bytes);
    /// <summary>What went wrong when there is no reply.</summary>
    public string Error { get; private set; } = "";

    public HttpCall SetText(string body, string contentType = "application/json")
    {
        Body = Encoding.UTF8.GetBytes(body);
        Headers["Content-Type"] = contentType;
        return this;
    }

    /// <summary>The action runs at the beginning of a later frame, in the order in which the answers arrive.</summary>
    public HttpCall Send(Action<HttpCall>? done = null)
    {
        this.done = done;
        Begin(deliver: true);
        return this;
    }

    /// <summary>Blocks until the answer is there or the time is over.</summary>
    public HttpCall SendAndWait()
    {
        Begin(deliver: false).GetAwaiter().GetResult();
        State = HttpState.Done;
        return this;
    }

    public void Abort() => abort.Cancel();

    Task Begin(bool deliver)
    {
        if (State != HttpState.New) throw new InvalidOperationException("The call has already been sent");
        State = HttpState.Sent;
        Task task = Task.Run(async () =>
        {
            await Run();
            if (deliver) finished.Enqueue(this);
        });
        flying[this] = task;
        task.ContinueWith(_ => flying.TryRemove(this, out Task? _), TaskScheduler.Default);
        return task;
    }

    async Task Run()
    {
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(TimeLimit));
        using var either = CancellationTokenSource.CreateLinkedTokenSource(limit.Token, abort.Token);
        HttpClient? own = null;
        try
        {
            Uri target = CheckAddress();
            using HttpRequestMessage request = MakeRequest(target);
            if (CheckCertificate != null) own = new HttpClient(NewHandler(CheckCertificate)) { Timeout = Timeout.InfiniteTimeSpan };
            using HttpResponseMessage reply = await (own ?? common).SendAsync(request, HttpCompletionOption.ResponseHeadersRead, either.Token);
            byte[] bytes = await reply.Content.ReadAsByteArrayAsync(either.Token);
            foreach ((string name, IEnumerable<string> values) in reply.Headers.Concat(reply.Content.Headers)) ReplyHeaders[name] = string.Join(", ", values);
            (Bytes, Status, Outcome) = (bytes, (int)reply.StatusCode, HttpOutcome.Reply);
        }
        catch (Exception error)
        {
            Outcome = abort.IsCancellationRequested ? HttpOutcome.Aborted
                : limit.IsCancellationRequested ? HttpOutcome.NoReply
                : error is OperationCanceledException ? HttpOutcome.ConnectTimeout
                : HttpOutcome.Failed;
            Error = error.InnerException is { } inner && error is HttpRequestException ? $"{error.Message} ({inner.Message})" : error.Message;
        }
        finally
        {
            own?.Dispose();
        }
    }

    Uri CheckAddress()
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? target) || target.Scheme is not ("http" or "https")) throw new ArgumentException("This is no web address");
        if (target.Scheme == "http" && !target.IsLoopback) throw new ArgumentException("Plain http is only allowed to this machine");
        return target;
    }

    HttpRequestMessage MakeRequest(Uri target)
    {
        var request = new HttpRequestMessage(new HttpMethod(verb), target);
        if (Body != null) request.Content = new ByteArrayContent(Body);
        foreach ((string name, string value) in Headers)
        {
            if (request.Headers.TryAddWithoutValidation(name, value)) continue;
            HttpContentHeaders content = (request.Content ??= new ByteArrayContent([])).Headers;
            content.TryAddWithoutValidation(name, value);
        }
        return request;
    }

    // Redirections are replies like any other, so no answer can lead a request with its secrets to another server.
    static SocketsHttpHandler NewHandler(Func<IReadOnlyList<X509Certificate2>, bool>? check = null)
    {
        var handler = new SocketsHttpHandler
        {
            ConnectTimeout = ConnectTime,
            AllowAutoRedirect = false,
            UseCookies = false,
            AutomaticDecompression = DecompressionMethods.All,
            PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        };
        if (check != null)
            handler.SslOptions.RemoteCertificateValidationCallback = (_, own, chain, errors) => errors == SslPolicyErrors.None && check(ChainOf(own, chain));
        return handler;
    }

    static List<X509Certificate2> ChainOf(X509Certificate? own, X509Chain? chain)
    {
        if (chain is { ChainElements.Count: > 0 }) return [.. chain.ChainElements.Select(element => element.Certificate)];
        return own is X509Certificate2 single ? [single] : [];
    }

    /// <summary>Step 1 of a frame.</summary>
    internal static void DeliverFinished()
    {
        for (int count = finished.Count; count > 0; count--)
            if (finished.TryDequeue(out HttpCall? call)) call.Deliver();
    }

    void Deliver()
    {
        State = HttpState.Done;
        if (done != null) Guarded.Call(done, this);
    }

    /// <summary>A last request of an online game should still get out when the program ends.</summary>
    internal static void WaitForFlying(TimeSpan longest)
    {
        Task[] tasks = [.. flying.Values];
        if (tasks.Length > 0) Task.WaitAll(tasks, longest);
        foreach (HttpCall call in flying.Keys) call.Abort();
    }
}
