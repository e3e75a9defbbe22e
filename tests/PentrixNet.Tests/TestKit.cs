/*
 * Runs the client kit on a TestApp and takes its HTTP calls away from the network. The constructor
 * sets HttpCall.Carrier before it launches the kit, so calls made during the launch are recorded
 * too. Each call is offered to Picture, then to Answer; what neither answers waits for Reply. An
 * answer reaches the kit's callbacks as frames pass, which is why Reply also runs one. TestHost
 * stands for the platform and writes down what the kit asks of it.
 */
using PentrixNet.Network.RestApi;

namespace PentrixNet.Tests;

/// <summary>The kit in a game without a window, and services that a test answers by hand.</summary>
sealed class TestKit : IDisposable
{
    readonly TestApp app = new();

    /// <summary>
    /// With start false the carrier is set but nothing is launched; Root is then null, and Gate
    /// cannot be used.
    /// </summary>
    public TestKit(bool start = true)
    {
        HttpCall.Carrier = call =>
        {
            Calls.Add(call);
            // Null from Picture passes the call on to Answer; if that gives null too, the call
            // stays open.
            if (Picture?.Invoke(call) is { } picture) call.Answer(200, picture);
            else if (Answer?.Invoke(call) is { } reply) call.Answer(reply.Status, System.Text.Encoding.UTF8.GetBytes(reply.Body));
        };
        if (!start) return;
        Root = CoreApplication.Launch(Host, Parameters);
        Frames(2);
    }

    /// <summary>For what people do with pointer and keys.</summary>
    public TestApp App => app;
    public CoreApplication Root { get; } = null!;
    public OAuthGate Gate => Root.OAuthGate;
    public TestHost Host { get; } = new();
    public NetworkParameters Parameters { get; } = new() { RestAPIHostName = "http://127.0.0.1:1/kit", ClientId = "velmor", ClientSecret = "hush-client" };

    /// <summary>All calls so far. What <see cref="Answer"/> does not answer stays open.</summary>
    public List<HttpCall> Calls { get; } = [];
    public Func<HttpCall, (int Status, string Body)?>? Answer { get; set; }
    /// <summary>Bytes for the calls that ask for pictures; these come first.</summary>
    public Func<HttpCall, byte[]?>? Picture { get; set; }

    public void Frames(int count = 1) => app.Frames(count);
    public void Run(float seconds) => app.Run(seconds);
    public void TakeError(string text) => app.TakeError(text);

    /// <summary>Answers the last call and lets the answer arrive.</summary>
    public void Reply(string body, int status = 200) => Reply(Calls[^1], body, status);

    public void Reply(HttpCall call, string body, int status = 200)
    {
        call.Answer(status, System.Text.Encoding.UTF8.GetBytes(body));
        Frames();
    }

    /// <summary>
    /// The path in RestAPIHostName, /kit, is cut off by its length alone, so this fits addresses
    /// under the default host name.
    /// </summary>
    public static string Path(HttpCall call) => new Uri(call.Address).PathAndQuery["/kit".Length..];
    public static string Body(HttpCall call) => System.Text.Encoding.UTF8.GetString(call.Body ?? []);
    public static bool AsksForToken(HttpCall call) => call.Address.EndsWith("/oauth/token", StringComparison.Ordinal);

    public static string Tokens(string scope, int seconds = 3600, string name = "access") =>
        $$"""{"access_token":"{{name}}","refresh_token":"hush-refresh","expires_in":{{seconds}},"scope":"{{scope}}"}""";

    /// <summary>
    /// The empty partners list leaves the platform's account to be linked. Tests replace parts of
    /// this text to get another user or a dead address.
    /// </summary>
    public const string Ann = """{"error":false,"status":200,"data":{"user":{"user_id":7,"login_name":"Annette","email_valid":true,"partners":[]}}}""";

    public void Dispose() => app.Dispose();
}

sealed class TestHost : IKitHost
{
    public bool IsSteam { get; set; }
    public bool IsIOS { get; set; }
    public bool IsAndroid { get; set; }
    public bool IsPlayerSignedIn { get; set; } = true;
    public string PlayerId => "platform-player";
    public string SignInClientId => "sign-in-client";
    public string Identity { get; set; } = "hush-identity";
    public List<string> Events { get; } = [];
    public List<Dictionary<string, object?>> Properties { get; } = [];

    public void GetIdentityVerificationSignature(Action<string> done) => done(Identity);
    public void SignInToGameAccount(string login, string password) => Events.Add("game account " + login);

    /// <summary>
    /// Success is reported before the method returns. At least one account to add is required,
    /// since the event is made from the first.
    /// </summary>
    public void LinkUnlinkMultipleAccounts(PartnerAccount[]? add, PartnerAccount[]? remove, Action onSuccess, Action<string> onError)
    {
        Events.Add("link " + add![0]);
        onSuccess();
    }

    public void LogCrossPromoOpened(string? crossPromoType, Dictionary<string, object?> properties) => Note("opened", properties);
    public void LogCrossPromoScreenDisplay(Dictionary<string, object?> properties) => Note("screen", properties);
    public void LogCrossPromoRedirected(Dictionary<string, object?> properties) => Note("redirected", properties);
    public void LogCrossPromoClosed(Dictionary<string, object?> properties) => Note("closed", properties);

    public void LogCrossPromoEntered() => Events.Add("entered");
    public void LogBackFromCrossPromo() => Events.Add("back");

    /// <summary>
    /// Properties grows only here, while Events also takes names without properties; the two lists
    /// therefore do not share indexes.
    /// </summary>
    void Note(string name, Dictionary<string, object?> properties)
    {
        Events.Add(name);
        Properties.Add(properties);
    }
}
