using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.Http.Headers;
using System.Net.Security;
using System.Security.Cryptography;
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
    /// <summary>Somebody answers, but cannot prove to be the server that is meant.</summary>
    Unproven,
    Aborted,
}

/// <summary>One request to a server. A routine may wait for it. Plain http goes only to this machine.</summary>
public sealed class HttpCall(string verb, string address) : IAwaited
{
    static readonly TimeSpan ConnectTime = TimeSpan.FromSeconds(20);
    /// <summary>Made with the first call: who plays alone does without the network's libraries.</summary>
    static readonly Lazy<HttpClient> common = new(static () => new(NewHandler()) { Timeout = Timeout.InfiniteTimeSpan });
    static readonly ConcurrentQueue<HttpCall> finished = new();
    static readonly ConcurrentDictionary<HttpCall, Task> flying = new();

    /// <summary>Grows with each reset. An answer to a call of an earlier program comes to nobody.</summary>
    static int program;

    static HttpCall() => App.Resetting += () =>
    {
        foreach (HttpCall call in flying.Keys) call.Abort();
        Interlocked.Increment(ref program);
        finished.Clear();
        TrustOnly();
        (Carrier, LongestReply) = (null, UsualLongestReply);
    };

    const int UsualLongestReply = 4 << 20;

    /// <summary>Takes every call in place of the network and answers or fails it, at any time and from any thread.</summary>
    public static Action<HttpCall>? Carrier { get; set; }

    /// <summary>SHA-256 of public keys as hexadecimal digits. A server with such a key may sign for itself.</summary>
    public static IReadOnlySet<string> TrustedKeys { get; private set; } = new HashSet<string>();

    /// <summary>Replaces the keys. Calls that are on their way look at the former ones or at these.</summary>
    public static void TrustOnly(params string[] keys) =>
        TrustedKeys = new HashSet<string>(keys.Where(static key => key != ""), StringComparer.OrdinalIgnoreCase);

    /// <summary>In bytes, unpacked. A longer reply is a failure.</summary>
    public static int LongestReply { get; set; } = UsualLongestReply;

    readonly CancellationTokenSource abort = new();
    Action<HttpCall>? done;
    int startedIn, ended;
    bool isCarried, isAwaited;

    public string Verb => verb;
    public string Address => address;
    /// <summary>The content type stands here too.</summary>
    public OrderedDictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);
    public byte[]? Body { get; set; }
    /// <summary>Seconds until the whole answer must be there.</summary>
    public float TimeLimit { get; set; } = 60;

    /// <summary>
    /// Looks at the server's certificates, its own first, after the usual checks have passed or its key is trusted. Runs on a worker thread.
    /// </summary>
    public Func<IReadOnlyList<X509Certificate2>, bool>? CheckCertificate { get; set; }

    public HttpState State { get; private set; }
    public bool IsDone => State == HttpState.Done;
    /// <summary>Its sender wants no answer any more. It may have come all the same.</summary>
    public bool IsAborted => abort.IsCancellationRequested;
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

    /// <summary>The same call, not yet sent.</summary>
    public HttpCall Again()
    {
        var call = new HttpCall(verb, address) { Body = Body, TimeLimit = TimeLimit, CheckCertificate = CheckCertificate };
        foreach ((string name, string value) in Headers) call.Headers[name] = value;
        return call;
    }

    /// <summary>The action runs at the beginning of a later frame, in the order in which the answers arrive.</summary>
    public HttpCall Send(Action<HttpCall>? done = null)
    {
        this.done = done;
        Begin();
        return this;
    }

    /// <summary>Blocks until the answer is there or the time is over. A carrier has to answer at once.</summary>
    public HttpCall SendAndWait()
    {
        isAwaited = true;
        Begin().GetAwaiter().GetResult();
        if (isCarried) Fail(HttpOutcome.NoReply, "");
        State = HttpState.Done;
        return this;
    }

    public void Abort()
    {
        abort.Cancel();
        if (isCarried) Fail(HttpOutcome.Aborted, "");
    }

    /// <summary>By the carrier. Only the first answer counts.</summary>
    public void Answer(int status, byte[] body)
    {
        if (body.Length > LongestReply) Fail(HttpOutcome.Failed, "The reply is too long");
        else End(HttpOutcome.Reply, status, body, "");
    }

    /// <summary>By the carrier: there is no reply.</summary>
    public void Fail(HttpOutcome outcome, string error) => End(outcome, 0, [], error);

    void End(HttpOutcome outcome, int status, byte[] bytes, string error)
    {
        if (Interlocked.Exchange(ref ended, 1) == 1) return;
        Outcome = outcome;
        Status = status;
        Bytes = bytes;
        Error = error;
        if (!isAwaited && startedIn == program) finished.Enqueue(this);
    }

    Task Begin()
    {
        if (State != HttpState.New) throw new InvalidOperationException("The call has already been sent");
        (State, startedIn) = (HttpState.Sent, program);
        if (Carrier is { } carrier)
        {
            isCarried = true;
            carrier(this);
            return Task.CompletedTask;
        }
        Task task = Task.Run(Run);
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
            using HttpResponseMessage reply = await (own ?? common.Value).SendAsync(request, HttpCompletionOption.ResponseHeadersRead, either.Token);
            await reply.Content.LoadIntoBufferAsync(LongestReply, either.Token);
            byte[] bytes = await reply.Content.ReadAsByteArrayAsync(either.Token);
            foreach ((string name, IEnumerable<string> values) in reply.Headers.Concat(reply.Content.Headers)) ReplyHeaders[name] = string.Join(", ", values);
            End(HttpOutcome.Reply, (int)reply.StatusCode, bytes, "");
        }
        catch (Exception error)
        {
            // The outer message of a failed request only says that it failed.
            string cause = error is HttpRequestException { InnerException: { } inner } ? $" ({inner.Message})" : "";
            Fail(OutcomeOf(error, limit.IsCancellationRequested), error.Message + cause);
        }
        finally
        {
            own?.Dispose();
        }
    }

    HttpOutcome OutcomeOf(Exception error, bool tookTooLong)
    {
        if (IsAborted) return HttpOutcome.Aborted;
        if (tookTooLong) return HttpOutcome.NoReply;
        return error switch
        {
            OperationCanceledException => HttpOutcome.ConnectTimeout,
            // A line that breaks while it is being secured proves nothing either way.
            HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError, InnerException: not IOException } => HttpOutcome.Unproven,
            _ => HttpOutcome.Failed,
        };
    }

    Uri CheckAddress()
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? target) || target.Scheme is not ("http" or "https"))
            throw new ArgumentException("This is no web address");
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
        handler.SslOptions.RemoteCertificateValidationCallback = (_, own, chain, errors) =>
            (errors == SslPolicyErrors.None || IsTrusted(own)) && (check == null || check(ChainOf(own, chain)));
        return handler;
    }

    static bool IsTrusted(X509Certificate? certificate) => certificate is X509Certificate2 own
        && TrustedKeys.Contains(Convert.ToHexString(SHA256.HashData(own.PublicKey.ExportSubjectPublicKeyInfo())));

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

    /// <summary>A last request of an online game should still get out when the program ends, also one that follows the answer to another.</summary>
    internal static void WaitForFlying(TimeSpan longest)
    {
        long began = Stopwatch.GetTimestamp();
        do
        {
            TimeSpan left = longest - Stopwatch.GetElapsedTime(began);
            if (left <= TimeSpan.Zero) break;
            Task.WaitAny([.. flying.Values], left);
            DeliverFinished();
        }
        while (!flying.IsEmpty || !finished.IsEmpty);
        foreach (HttpCall call in flying.Keys) call.Abort();
    }
}
