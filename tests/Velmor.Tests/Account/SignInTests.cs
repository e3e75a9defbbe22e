/*
 * Runs LoginController against made-up servers and checks the requests sent, the record kept in
 * Prefs and the events raised. The constructor connects the servers, prepares Anna's reply to
 * Login and lets the login events write into one list. Each test then signs in or tries an
 * automatic sign-in, and lets frames pass before it looks. The controller, the HTTP carrier and
 * Prefs are reached statically, so the order of steps within a test matters.
 */
using System.Text.Json;
using Assets.Scripts.LocalStore;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi.Models;
using Velmor.Tests.Menu.Account;

namespace Velmor.Tests.Account;

/// <summary>What signing in asks of the servers, keeps on the device and tells the rest of the game.</summary>
public sealed class SignInTests : IDisposable
{
    const string Stored = PlayerPrefsStorageKeys.Auth_LocalLoggedUserDataObj;

    static readonly LoginResponse anna = new(id: Guid.NewGuid(), login: "Anna",
        email: "anna@example.org", token: "secret-token", refreshToken: "secret-ticket");

    readonly TestApp app = new(phone: true);   // its platform has players of its own
    readonly MadeUpAccounts servers = new();
    readonly List<string> told = [];

    public SignInTests()
    {
        servers.Connect();
        servers.Answers["Login"] = anna;
        global::Utils.KeyValueStore.Instance = new global::Utils.PlayerPrefsKeyValueStore();
        LoginController login = LoginController.Instance;
        login.UpdatePushToken("");   // this device wants no notifications
        login.OnLoginSuccess += reply => told.Add("open " + reply.Login);
        login.OnLoginFailure += refused => told.Add("refused " + refused.Error);
        login.OnLoginError += text => told.Add("error " + text);
        login.OnAuthenticationSuccess += _ => told.Add("let in");
        login.OnPlayerIdChangeSuccess += _ => told.Add("known");
    }

    public void Dispose() => app.Dispose();

    void SignIn()
    {
        // Five frames are enough for both requests of a sign-in, Login and then SimpleLogin, and
        // for their answers.
        LoginController.Instance.Login("Anna", "secret-password");
        app.Frames(5);
    }

    /// <summary>
    /// A request is recorded as its name followed directly by its JSON body, so cutting at the
    /// first brace turns Login{...} into Login.
    /// </summary>
    string Asked => string.Join(' ', servers.Requests.Select(request => request.Split('{')[0]));

    [Fact]
    public void Who_has_signed_in_once_comes_back_without_the_password_and_no_secret_lies_open()
    {
        string log = "";
        // Password, token and ticket all contain the word secret, so one search at the end of the
        // test covers them in the log and in the stored record.
        Log.Written += (_, text, _) => log += text;
        SignIn();
        Assert.Equal(["open Anna", "let in", "known"], told);
        Assert.Equal("Login SimpleLogin", Asked);
        Assert.Contains("\"Token\":\"secret-token\",\"GameVersion\":\"1.65a\",\"LoginPlatform\":3,", servers.Requests[^1], StringComparison.Ordinal);
        Assert.Equal("secret-token", PlayerInfo.me.Token);

        servers.Requests.Clear();
        // Without force the kept token is shown to the game server straight away, so no Login is
        // sent.
        LoginController.Instance.TryToAutoLogin(force: false);
        app.Frames(5);
        Assert.Equal("SimpleLogin", Asked);

        servers.Requests.Clear();
        // With force the kept refresh ticket is traded for a new token first, which is why name
        // and password stay null in the request.
        LoginController.Instance.TryToAutoLogin(force: true);
        app.Frames(5);
        Assert.StartsWith("""Login{"authGrantType":"RefreshToken","loginParams":{"login":null,"password":null,"ticket":"secret-ticket",""",
            servers.Requests[0], StringComparison.Ordinal);
        Assert.DoesNotContain("secret", Prefs.GetText(Stored) + log, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("{\"Id\":")]   // damaged
    [InlineData("""{"Id":"00000000-0000-0000-0000-000000000000","RefreshToken":"AAAA"}""")]   // of an earlier version
    public void A_stored_sign_in_that_cannot_be_read_counts_as_none(string record)
    {
        Prefs.SetText(Stored, record);
        servers.Refuse("Login", Error.LoginErrorAuthenticationFailed);
        LoginController.Instance.TryToAutoLogin(force: false);
        app.Frames(5);
        // Without a readable record the controller falls back from RefreshToken to the platform's
        // own grant. The empty ticket shows that nothing from the record was sent.
        Assert.StartsWith("""Login{"authGrantType":"GooglePlay","loginParams":{"login":null,"password":null,"ticket":"",""",
            servers.Requests[0], StringComparison.Ordinal);
        Assert.Equal(["refused LoginErrorAuthenticationFailed"], told);
    }

    [Fact]
    public void A_stored_sign_in_goes_to_its_own_server_only_and_waits_for_it()
    {
        const string first = "http://127.0.0.1:1", second = "http://127.0.0.1:2", third = "http://127.0.0.1:3";
        // The first and third address come from the file, the second from the command line. The
        // ticket sent at each start tells which server's record was used.
        NameInFile(first);
        Assert.Equal("", TicketSentAtStart(server: null));
        SignIn();
        Assert.Equal("secret-ticket", TicketSentAtStart(server: null));

        // With this key gone the record has to count as that of the server in the file: the second
        // must get no ticket, and the first must still get secret-ticket further down.
        Prefs.Delete("localLoggedUserServer");   // an earlier version has stored it
        Assert.Equal("", TicketSentAtStart(second));
        // The second server is still loaded here, because TicketSentAtStart leaves its server in
        // place. This ticket must therefore be kept beside that of the first, not over it.
        servers.Answers["Login"] = new LoginResponse(login: "Anna", email: "", refreshToken: "ticket-of-the-second");
        SignIn();
        Assert.Equal("secret-ticket", TicketSentAtStart(server: null));
        Assert.Equal("ticket-of-the-second", TicketSentAtStart(second));

        // The third server has no record and gets an empty ticket. Naming the first again brings
        // its ticket back, so a change of the file must not delete records.
        NameInFile(third);
        Assert.Equal("", TicketSentAtStart(server: null));
        NameInFile(first);
        Assert.Equal("secret-ticket", TicketSentAtStart(server: null));
        // The first server is loaded now, so signing in and out touches its record alone and the
        // second's ticket has to survive.
        SignIn();
        LoginController.Instance.Logout();
        Assert.Equal("", TicketSentAtStart(server: null));
        Assert.Equal("ticket-of-the-second", TicketSentAtStart(second));
    }

    static void NameInFile(string server)
    {
        Directory.CreateDirectory(Folders.Persistent);
        File.WriteAllText(Path.Combine(Folders.Persistent, "online.json"), $$"""{"Server":"{{server}}"}""");
    }

    /// <param name="server">of the command line</param>
    string TicketSentAtStart(string? server)
    {
        object answer = servers.Answers["Login"];
        // Login is refused during the probe, so that it cannot succeed and replace the ticket it
        // is meant to read. The former answer is put back afterwards.
        servers.Refuse("Login", Error.LoginErrorAuthenticationFailed);
        servers.Requests.Clear();
        ServerEndpoints.Load(server);
        // Forced, because the ticket travels only in a Login request, and an unforced try could go
        // to SimpleLogin with a kept token.
        LoginController.Instance.TryToAutoLogin(force: true);
        app.Frames(5);
        servers.Answers["Login"] = answer;
        // Single throws unless exactly one Login was sent. What follows the name is the JSON body.
        string request = servers.Requests.Single(static request => request.StartsWith("Login", StringComparison.Ordinal));
        return JsonDocument.Parse(request["Login".Length..]).RootElement.GetProperty("loginParams").GetProperty("ticket").GetString()!;
    }

    [Fact]
    public void What_the_former_server_answers_late_opens_nothing_at_the_new_one()
    {
        HttpCall? late = null;
        // The carrier keeps the call instead of answering it, so the address can change while the
        // request is under way. The late success must then set no token and store nothing.
        HttpCall.Carrier = call => late = call;
        LoginController.Instance.Login("Anna", "secret-password");
        Multiplayer.AuthApi.AuthRequestController.Address = "http://others";
        late!.Answer(200, JsonSerializer.SerializeToUtf8Bytes(new { result = "Success", login = "Anna", token = "secret-token" }));
        app.Frames(3);
        Assert.Equal(("", false), (PlayerInfo.me.Token, Prefs.Has(Stored)));
        // The dropped answer is logged as an error. It has to be taken here, or disposing the
        // TestApp would fail the test.
        app.TakeError("AuthRestAPI exception");
    }

    [Fact]
    public void Whoever_changes_the_server_is_not_let_in_by_the_former_one()
    {
        ServerEndpoints.Load("http://127.0.0.1:1");
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall? late = null;
        // Only SimpleLogin is held back, while Login passes on to the made-up servers. So the
        // account has answered and the game server has not when the address changes.
        HttpCall.Carrier = call =>
        {
            if (call.Address.EndsWith("SimpleLogin", StringComparison.Ordinal)) late = call;
            else send(call);
        };
        SignIn();
        ServerEndpoints.Load("http://127.0.0.1:2");
        late!.Answer(200, "{}"u8.ToArray());
        app.Frames(3);
        // Not even the login event may have come: it waits for the end of SimpleLogin, and that
        // answer is from the former server.
        Assert.Empty(told);
    }

    [Fact]
    public void A_token_that_has_ended_is_replaced()
    {
        SignIn();
        told.Clear();
        servers.Requests.Clear();
        servers.Status["SimpleLogin"] = 401;
        servers.Answers["SimpleLogin"] = """{"Message":"1"}""";
        LoginController.Instance.TryToAutoLogin(force: false);
        // One frame only: the refusal arrives, and status and answer are reset before the second
        // SimpleLogin is answered. With more frames the new token could be refused too.
        app.Frame();
        app.TakeError("Server error: 1");
        servers.Status.Clear();
        servers.Answers.Remove("SimpleLogin");
        app.Frames(5);
        Assert.Equal("SimpleLogin Login SimpleLogin", Asked);
        Assert.Equal(["open Anna", "let in", "known"], told);
    }

    /// <summary>Else the lobby, which is just opening, would hear that somebody else has signed in.</summary>
    [Fact]
    public void A_token_that_this_device_has_just_replaced_is_not_replaced_again()
    {
        SignIn();
        told.Clear();
        servers.Requests.Clear();
        HttpCall? late = null;
        // Holds back the SimpleLogin that carries the old token, so that its refusal can come
        // after the token has been replaced.
        HttpCall.Carrier = call => late = call;
        LoginController.Instance.TryToAutoLogin(force: false);
        // Puts the answering servers back in place of the holding carrier. The held call never
        // reached them and is missing from Requests.
        servers.Connect();
        servers.Answers["Login"] = new LoginResponse(login: "Anna", email: "", token: "next-token", refreshToken: "next-ticket");
        LoginController.Instance.TryToAutoLogin(force: true);
        app.Frames(5);
        // The refusal concerns the old token while next-token is already in use, so the two
        // requests of the forced sign-in must remain the only ones.
        late!.Answer(401, """{"Message":"2"}"""u8.ToArray());
        app.Frames(5);
        app.TakeError("Server error");
        Assert.Equal("Login SimpleLogin", Asked);
        Assert.Equal(["open Anna", "let in", "known"], told);
    }

    /// <summary>
    /// The maintenance answer may be a JSON object or a JSON string that contains one, and both
    /// must be understood. If it says false the error text is empty; null makes this question fail
    /// as well.
    /// </summary>
    [Theory]
    [InlineData("""{"InMaintenance":true}""", "The server is being looked after. Please come back in a while.")]
    [InlineData("""
        "{\"InMaintenance\":false}"
        """, "")]
    [InlineData(null, "The server cannot be reached. Please try again.")]
    public void A_silent_game_server_is_explained_and_the_account_is_open_all_the_same(string? maintenance, string error)
    {
        servers.Answers["SimpleLogin"] = new IOException("cut off");
        servers.Answers["Maintenance"] = maintenance ?? (object)new IOException("cut off too");
        SignIn();
        app.TakeError("does not let the player in");
        if (maintenance == null) app.TakeError("cut off too");
        Assert.Equal(["open Anna", "error " + error], told);
        Assert.True(LoginController.Instance.IsPlayerLoggedIn);
    }

    [Fact]
    public void The_store_account_is_tied_while_somebody_is_signed_in()
    {
        // The store has to exist before the sign-in, because the account is linked in the course
        // of it: Login comes first, LinkAccount second, and the third request carries the store's
        // player id.
        new SceneObject("Service", ui: false).Add<GameServiceController>().gameService = new Store();
        SignIn();
        Assert.False(LoginController.Instance.IsAccountLinked);
        Assert.Equal("""LinkAccount{"platform":"GooglePlay","linkAccountParams":{"ticket":"proof","platformUserId":null}}""", servers.Requests[1]);
        Assert.Contains("\"ThirdPartyPlayerId\":\"player\"", servers.Requests[2], StringComparison.Ordinal);

        servers.Requests.Clear();
        // This reply already lists the store account, so no LinkAccount may follow.
        servers.Answers["Login"] = new LoginResponse(login: "Anna", email: "", linkedAccounts: [new(LoginPlatform.GooglePlay, "player")]);
        SignIn();
        Assert.True(LoginController.Instance.IsAccountLinked);
        Assert.Equal("Login SimpleLogin", Asked);

        LoginController.Instance.Logout();
        app.Frames(3);
        Assert.Equal("""UnlinkAccount{"platform":"GooglePlay"}""", servers.Requests[^1]);
        Assert.False(Prefs.Has(Stored));
        LoginController.Instance.Logout();
        app.TakeError("Tried to logout");
    }

    /// <summary>
    /// A store whose player is already signed in. It calls back at once, and its proof and player
    /// are the values looked for in the requests.
    /// </summary>
    sealed class Store : IGameService
    {
        public void ConnectWithGameServiceAccount(Action onLogicSuccess, Action<string> onLogicFailure, Action<string> onLogicError) => onLogicSuccess();
        public void GetIdentityVerificationSignature(Action<object> callback) => callback("proof");
        public bool IsPlayerSignedIn() => true;
        public string PlayerId() => "player";
        public string DisplayName() => "Player";
        public bool IsGoogleGamePlayAvailable() => true;
        public string GetCurrentConnectionError() => "";
    }
}
