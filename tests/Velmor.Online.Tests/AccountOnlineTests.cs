/*
 * Tests accounts and sign-ins end to end in one process: a TestApp plays the device, a TestServer
 * the server, and the static HttpCall.Carrier joins the two. The constructor sets a carrier that
 * answers at once. Many tests then put their own in its place, which holds chosen calls back, and
 * deliver these later, so that an answer arrives after the player has cancelled, signed out or
 * moved on. Helpers such as SignIn, KeepBack, SignInSlowly and StartWithoutAnswer bring about the
 * starting position. Much of the client's state is static, like PlayerInfo.me and
 * LoginController.Instance, so the order of steps matters, and frames are run between a step and
 * the check of its result.
 */
using System.Security.Cryptography.X509Certificates;
using System.Text.RegularExpressions;
using AuthApi;
using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi;
using Velmor.Server;
using Velmor.Server.Tests;

namespace Velmor.Online.Tests;

/// <summary>An account from its first day to its last, by the forms of the menu and with a whole server.</summary>
public sealed partial class AccountOnlineTests : IDisposable
{
    [GeneratedRegex(@"http://\S+")]
    static partial Regex Link { get; }

    readonly TestApp app = new();
    readonly TestServer server = new(new ServerSettings { KitClientId = "game", KitClientSecret = "of the game" });

    public AccountOnlineTests()
    {
        // Only path and query reach the server, so scheme, host and port of the address make no
        // difference: whatever ServerEndpoints loads, the calls end at this one TestServer. A call
        // without a body gets an empty one. The answer is given before the carrier returns, so
        // nothing is late unless a test makes it so.
        HttpCall.Carrier = call =>
        {
            (string, string)[] headers = [.. call.Headers.Select(header => (header.Key, header.Value))];
            ServerReply reply = server.Send(call.Verb, new Uri(call.Address).PathAndQuery, call.Body ?? [], headers);
            call.Answer(reply.Status, reply.Body);
        };
        global::Utils.KeyValueStore.Instance = new global::Utils.PlayerPrefsKeyValueStore();
        ServerEndpoints.Load("http://127.0.0.1:5080/");
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Run(0.3f);
    }

    public void Dispose()
    {
        app.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// Takes the link from the last entry of server.Console, so it has to be called before the
    /// server writes anything else there. The link reaches up to the next white space. An entry
    /// without one stops the test at new Uri.
    /// </summary>
    void OpenMail() => Assert.Equal(200, server.Send("GET", new Uri(Link.Match(server.Console[^1]).Value).PathAndQuery).Status);

    /// <summary>Fills the form and presses its main button.</summary>
    void Send(string form, params ReadOnlySpan<(string Field, string Text)> fields)
    {
        // Fields that are not named keep what stands in them. The second Send to "Register" relies
        // on that: it corrects only the name and leaves both passwords and the address from the
        // first attempt.
        foreach ((string field, string text) in fields) app.Get<InputField>($"{form}/Window/{field}").Text = text;
        Press($"{form}/Window/Answers/Main");
        server.Pass(30);   // passwords are tried slowly
    }

    void Press(string path)
    {
        // One frame before the click and five after it, so that a form opened by one Press can be
        // used by the next.
        app.Frame();
        app.Click(path);
        app.Frames(5);
    }

    [Fact]
    public void A_stored_sign_in_is_checked_with_both_servers()
    {
        // Asked three times: before there is an account, while it is signed in, and after it was
        // deleted. The last answer has to turn back to "no" although this device had signed in
        // successfully.
        Assert.Equal("no", Check());
        AuthRestAPI.RegisterNewUser("Anna", "first", "anna@example.org", null, null, null);
        app.Frames(2);
        LoginController.Instance.Login("Anna", "first");
        app.Frames(5);
        Assert.Equal("yes", Check());
        AuthRestAPI.DeleteAccount("first", null, null, null);
        app.Frames(2);
        Assert.Equal("no", Check());

        string Check()
        {
            // Both callbacks append, so the text also shows that exactly one of them ran, and only
            // once: no answer leaves it empty, and both together would give "yesno".
            string answer = "";
            new AuthApiConnection().TryToLogin(() => answer += "yes", () => answer += "no");
            app.Frames(5);
            return answer;
        }
    }

    [Fact]
    public void An_award_goes_to_the_account_that_is_signed_in()
    {
        AuthRestAPI.RegisterNewUser("Anna", "first", "anna@example.org", null, null, null);
        CoreApplication.Launch(new KitHost(), ServerEndpoints.Network);
        app.Frames(2);
        // Comes before Connect, when the account exists but nobody is signed in to PentrixLogic.
        // It must be missing from the list below, which is why only WinGame is expected there.
        AchievementManager.UpdateAchievement(Achievements.MechStar);
        app.Frames(10);
        PentrixLogic.Instance.Connect("Anna", "first", static () => { }, static error => Assert.Fail(error));
        app.Frames(10);
        AchievementManager.UpdateAchievement(Achievements.WinGame);
        app.Frames(10);
        // Starts empty and is filled only by the callback, so an answer that never comes fails the
        // comparison too.
        string[] kept = [];
        new GetAwardsEndpoint().Execute((page, _) => kept = [.. page!.Elements.Select(award => award.Tag!)]);
        app.Frames(10);
        Assert.Equal(["WinGame"], kept);

        PentrixLogic.Instance.Disconnect();
        AchievementManager.UpdateAchievement(Achievements.PowerStar);
        app.Frames(10);
        Assert.False(PentrixLogic.UserAlreadyLogged);   // nobody is signed in again for an award
    }

    [Fact]
    public void The_kit_trusts_the_server_whose_key_was_named_and_no_other()
    {
        byte[][] made = [OwnCertificate.Make(), OwnCertificate.Make()];
        // Calls still arrive with the other scheme, because the constructor's carrier passes on
        // only path and query. Address and pin are both set before Launch receives the network
        // object.
        ServerEndpoints.Network.RestAPIHostName = ServerEndpoints.Network.RestAPIHostName.Replace("http:", "https:");
        ServerEndpoints.Network.RestAPIPinPublicKeys = [OwnCertificate.PinOf(made[0])];
        Action<HttpCall> answer = HttpCall.Carrier!;
        List<HttpCall> calls = [];
        // Notes each call and then lets it through, since the second one is made only after the
        // first has been answered.
        HttpCall.Carrier = call =>
        {
            calls.Add(call);
            answer(call);
        };
        CoreApplication.Launch(new KitHost(), ServerEndpoints.Network);
        new SearchByIdEndpoint([7]).Execute(null);
        app.Frames(5);
        Assert.Equal(2, calls.Count);   // for the token, and for what it opens
        // The certificates are offered in the order in which they were made. The pin belongs to
        // made[0], so every call has to say true to the first and false to the second.
        foreach (HttpCall call in calls) Assert.Equal([true, false], made.Select(stored =>
        {
            using X509Certificate2 certificate = OwnCertificate.Load(stored);
            return call.CheckCertificate!([certificate]);
        }));
    }

    [Fact]
    public void An_account_lives_through_all_its_forms()
    {
        Press("Entries/Options");
        Press("OptionsPanel/Window/Account");
        Assert.Equal("", app.TextOf("Login/Window/Error"));

        Press("Login/Window/More/NewAccount");
        Press("Register/Window/Policy/Privacy");
        // "Ann" has three characters, one fewer than the form demands, while everything else is in
        // order. So the message can only come from the name.
        Send("Register", ("Login", "Ann"), ("Password", "first"), ("Repeat", "first"), ("Email", "ann@example.org"));
        Assert.Equal("A name needs at least 4 characters.", app.TextOf("Register/Window/Error"));
        Send("Register", ("Login", "Anna"));
        Assert.Equal("Anna", app.TextOf("AccountSettings/Window/Person/Name"));

        Press("AccountSettings/Window/Answers/Back");   // signs out
        // Only the password is given. The name has to stand in the form still from the account
        // that has just signed out, or the right password further down would not lead back to
        // Anna.
        Send("Login", ("Password", "wrong"));
        Assert.StartsWith("Name or password is wrong.", app.TextOf("Login/Window/Error"), StringComparison.Ordinal);
        Send("Login", ("Password", "first"));
        Assert.Equal("Anna", app.TextOf("AccountSettings/Window/Person/Name"));

        Press("AccountSettings/Window/ChangePassword/Change");
        Send("ChangePassword", ("OldPassword", "first"), ("Password", "second"), ("Repeat", "second"));
        Send("PasswordChanged");
        Press("AccountSettings/Window/EditProfile/Change");
        Send("EditProfile", ("Email", "anna@example.org"), ("Password", "second"));
        // The new address counts only once the link in the mail has been opened; the notice is
        // answered after that.
        OpenMail();
        Send("EmailChanged");
        Press("AccountSettings/Window/Answers/Back");

        Press("Login/Window/More/ResetPassword");
        // Gives the mail address in place of the name. The account began with another address, so
        // this works only if the change made above has reached the server.
        Send("ResetPassword", ("Login", "anna@example.org"), ("Password", "third"), ("Repeat", "third"));
        OpenMail();
        Send("ResetDone");
        Send("Login", ("Password", "third"));
        Assert.Equal("anna@example.org", app.TextOf("AccountSettings/Window/Person/Email"));

        Press("AccountSettings/Window/EditProfile/Change");
        Press("EditProfile/Window/More/Delete");
        Send("DeleteAccount", ("Password", "third"));
        Send("AccountDeleted");
        // A deleted account is refused with the same words as a wrong password.
        Send("Login", ("Password", "third"));
        Assert.StartsWith("Name or password is wrong.", app.TextOf("Login/Window/Error"), StringComparison.Ordinal);
    }

    /// <summary>Its answer opens a notice all the same, and that leads to the form for signing in.</summary>
    [Fact]
    public void Whoever_did_not_wait_for_a_new_password_can_still_sign_in()
    {
        AuthRestAPI.RegisterNewUser("Anna", "first", "anna@example.org", null, null, null);
        Press("Entries/Online");
        Press("Login/Window/More/ResetPassword");
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall? late = null;
        // Keeps the call instead of sending it, so the request is still open when Cancel is
        // pressed. The saved carrier is put back before the call is delivered, and from then on
        // everything flows again.
        HttpCall.Carrier = call => late = call;
        Send("ResetPassword", ("Login", "Anna"), ("Password", "second"), ("Repeat", "second"));
        Press("ConnectionPanel/Window/Cancel");
        HttpCall.Carrier = send;
        send(late!);
        app.Frames(5);
        OpenMail();
        Send("ResetDone");
        // The form was reached by "Entries/Online", so signing in leads on to the lobby. Reached
        // through the options, it leads to the account instead.
        Send("Login", ("Name", "Anna"), ("Password", "second"));
        app.RunUntil(static () => Scenes.Active.Name == SceneController.SCENE_LOBBY_NAME);
    }

    /// <summary>To sign out is the way to the form on which another server can be chosen.</summary>
    [Fact]
    public void Whoever_goes_back_to_a_server_where_he_is_signed_in_needs_no_password()
    {
        SignIn();
        // For the device this is another server, though the carrier brings its calls to the same
        // TestServer. Anna signs in and out under this second address; the sign-in under the first
        // one has to outlast that, so that choosing the first address again shows her account at
        // once.
        ServerEndpoints.Load("http://127.0.0.1:5081/");
        LoginController.Instance.Login("Anna", "first");
        app.Frames(5);
        foreach (string button in (string[])["Entries/Options", "OptionsPanel/Window/Account", "AccountSettings/Window/Answers/Back",
            "Login/Window/WhichServer/Server"]) Press(button);
        Send("Server", ("Address", "http://127.0.0.1:5080/"));
        Assert.Equal("Anna", app.TextOf("AccountSettings/Window/Person/Name"));
    }

    /// <summary>
    /// The first value says what is open when the late answer arrives, the options or the account.
    /// The second replaces the server's reply by a refusal with status 429.
    /// </summary>
    [Theory, InlineData(false, false), InlineData(false, true), InlineData(true, false)]
    public void A_late_answer_to_an_earlier_sign_in_opens_nothing_over_account_or_options(bool isInOptions, bool isRefused)
    {
        HttpCall late = StartWithoutAnswer();
        Action<HttpCall> send = HttpCall.Carrier!;
        Press("Entries/Options");
        // With every call failing, "Account" brings up the form for signing in, and its Back
        // button returns to the options. The errors logged on the way are taken off before the
        // late answer is delivered.
        if (isInOptions) HttpCall.Carrier = static call => call.Fail(HttpOutcome.Failed, "no server");
        Press("OptionsPanel/Window/Account");
        if (isInOptions) Press("Login/Window/Answers/Back");
        while (app.HasErrors) app.TakeError("no server");
        HttpCall.Carrier = send;
        if (isRefused) late.Answer(429, "{}"u8.ToArray());
        else send(late);
        app.Run(1);
        // Closes what was open by its own button. A form that the late answer had opened would
        // still be found afterwards.
        Press(isInOptions ? "OptionsPanel/Window/Close" : "AccountSettings/Window/Answers/Main");
        Assert.Empty(Scenes.FindAll<Form>());
    }

    /// <summary>The server takes it for another device of hers, and has taken her out of the lobby.</summary>
    /// <param name="isFromMatch">which was over when the server forgot her</param>
    [Theory, InlineData(false), InlineData(true)]
    public void Whom_an_earlier_sign_in_reaches_in_the_lobby_comes_back_there(bool isFromMatch)
    {
        // On the way back from a match the helper loads the lobby itself, so only the other case
        // has to press "Entries/Online".
        HttpCall late = isFromMatch ? GoToLobbyWhileReturning() : StartWithoutAnswer();
        if (!isFromMatch) Press("Entries/Online");
        app.Run(10);
        // Goes to whichever carrier is set now. In the case of the match that is the one from
        // KeepBack, which lets a call through when it sees it for the second time.
        HttpCall.Carrier!(late);
        app.Run(5);
        while (app.HasErrors) app.TakeError("Server error");
        // If the server has no session for her, this gives null and fails as well.
        Assert.Equal(Place.Lobby, server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id)?.Place);
        Assert.Null(Scenes.FindObject("ConnectionProblem"));
    }

    /// <summary>He pressed "Play online" while the device was signing in by itself.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_has_overtaken_a_slow_sign_in_keeps_his_room_when_it_ends(bool isLost)
    {
        List<HttpCall> late = SignInSlowly();
        Press("Entries/Online");
        // late[0] is the sign-in that SignInSlowly began, late[1] the one that "Entries/Online"
        // added. The newer is answered first and takes him to the lobby, where he opens a room
        // before the older one ends.
        HttpCall.Carrier!(late[1]);
        app.Run(3);
        Scenes.FindFirst<Multiplayer.Lobby>()!.CreateRoom(new("Ann's table", 3, 45, false, 0, 0, true, false, false, false, true));
        app.Run(2);
        // Lost or answered, the older sign-in must neither take him out of his room on the server
        // nor bring up a connection problem on the device.
        if (isLost) late[0].Fail(HttpOutcome.NoReply, "");
        else HttpCall.Carrier!(late[0]);
        app.Frames(5);
        Assert.Equal((Place.Room, null), (server.Core.Sessions.Find(PlayerInfo.me.PlayerStats.Id)?.Place, Scenes.FindObject("ConnectionProblem")));
    }

    /// <summary>Somebody else may be about to sign in.</summary>
    [Fact]
    public void Whoever_has_signed_out_is_not_led_to_the_lobby_by_a_late_answer()
    {
        SignIn();
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall? late = null;
        // Unlike KeepBack, this one catches the same call again each time. That is why the late
        // call is given to the saved delegate below and not to HttpCall.Carrier.
        HttpCall.Carrier = call =>
        {
            if (call.Address.EndsWith("SimpleLogin", StringComparison.Ordinal)) late = call;
            else send(call);
        };
        // He begins to go online, gives up waiting, signs out in the account form, closes the
        // forms behind it and presses "Play online" again. This time the form for signing in
        // opens, and it has to be there still, without a message, after the late answer.
        foreach (string button in (string[])["Entries/Online", "ConnectionPanel/Window/Cancel", "Entries/Options", "OptionsPanel/Window/Account",
            "AccountSettings/Window/Answers/Back", "Login/Window/Answers/Back", "OptionsPanel/Window/Close", "Entries/Online"]) Press(button);
        send(late!);
        app.Run(3);
        Assert.Equal("", app.TextOf("Login/Window/Error"));
    }

    /// <summary>The device signs in when it starts, and anew whenever the server has forgotten the player. Somebody may press "Play online" then.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Nobody_waits_for_ever_when_several_sign_ins_meet(bool isLookedAfter)
    {
        List<HttpCall> late = SignInSlowly();
        Press("Entries/Online");
        LoginController.Instance.SignInWithSameToken(static () => { });
        // Set while the sign-ins are under way. The server sees a call only when it is delivered,
        // so all those held back meet the maintenance.
        server.Core.Faults.Maintenance = isLookedAfter;
        // Newest first. AsEnumerable selects the Reverse of LINQ, as the list's own turns it round
        // in place and returns nothing. LINQ's also works on a copy, so a sign-in that is added to
        // the list during the loop does not break it.
        foreach (HttpCall call in late.AsEnumerable().Reverse())
        {
            HttpCall.Carrier!(call);
            app.Run(1);
        }
        while (app.HasErrors) app.TakeError("The server is being worked on");
        // During maintenance everybody stays in the menu, otherwise the lobby opens. In both cases
        // the loading screen must be gone, or somebody would be waiting still.
        Assert.Equal((isLookedAfter ? SceneController.SCENE_MENU_NAME : SceneController.SCENE_LOBBY_NAME, false),
            (Scenes.Active.Name, SceneController.Instance.loadingScreenLobby.Object.ActiveInHierarchy));
    }

    /// <summary>The menu would look idle, and lead him to the lobby out of whatever he has begun meanwhile.</summary>
    [Fact]
    public void Whoever_waits_for_a_slow_game_server_sees_that_and_can_give_it_up()
    {
        AuthRestAPI.RegisterNewUser("Anna", "first", "anna@example.org", null, null, null);
        List<HttpCall> late = KeepBack("SimpleLogin");
        Press("Entries/Online");
        Send("Login", ("Name", "Anna"), ("Password", "first"));
        Press("ConnectionPanel/Window/Cancel");
        // Single also makes sure that exactly one sign-in went out to the game server. Its answer
        // is a good one, but after Cancel it must not change the scene.
        HttpCall.Carrier!(late.Single());
        app.Run(3);
        Assert.Equal(SceneController.SCENE_MENU_NAME, Scenes.Active.Name);
    }

    [Fact]
    public void Whoever_signs_out_before_the_game_server_has_answered_does_not_see_his_account_again()
    {
        List<HttpCall> late = SignInSlowly();
        Press("Entries/Options");
        Press("OptionsPanel/Window/Account");
        Press("AccountSettings/Window/Answers/Back");
        HttpCall.Carrier!(late.Single());
        app.Run(1);
        // Exactly one form may be open. The account, shown again by the late answer, would be a
        // second one or stand in place of "Login".
        Assert.Equal("Login", Assert.Single(Scenes.FindAll<Form>()).Object.Name);
    }

    /// <summary>The server would refuse every call of the lobby.</summary>
    [Fact]
    public void Whoever_changes_his_account_is_not_taken_for_the_one_before_by_late_statistics()
    {
        SignIn();
        Guid anna = PlayerInfo.me.PlayerStats.Id;
        List<HttpCall> late = KeepBack("Lobby/Stats");
        // Asked for while Anna is signed in, but delivered only after Benno has taken her place.
        // If the answer were still accepted, PlayerStats would carry her id again.
        LobbyLogic.Instance.GetCurrentPlayerStats();
        SignIn("Benno");
        HttpCall.Carrier!(late.Single());
        app.Frames(2);
        Assert.NotEqual(anna, PlayerInfo.me.PlayerStats.Id);
    }

    /// <returns>the sign-in with which she was to come back into the match</returns>
    HttpCall GoToLobbyWhileReturning()
    {
        SignIn();
        // The restart makes the server forget her, so coming back needs a new sign-in. That call
        // is held back while the lobby loads, and Single confirms that it was the only one.
        server.Restart();
        List<HttpCall> late = KeepBack("Account/Login");
        ReconnectManager.TryToReconnect(null);
        SceneController.Instance.LoadScene(SceneController.SCENE_LOBBY_NAME);
        return late.Single();
    }

    /// <returns>the calls that the game server has not answered yet</returns>
    List<HttpCall> SignInSlowly()
    {
        // The trap is set before SignIn, but it catches only addresses with "SimpleLogin".
        // Registering passes, so the account exists while the game server's answer is outstanding.
        List<HttpCall> late = KeepBack("SimpleLogin");
        SignIn();
        return late;
    }

    /// <returns>what is called there; sent again, it arrives</returns>
    static List<HttpCall> KeepBack(string path)
    {
        // Wraps the carrier that is in force at this moment, so it can be laid over another one.
        Action<HttpCall> send = HttpCall.Carrier!;
        List<HttpCall> late = [];
        HttpCall.Carrier = call =>
        {
            // The list is also the memory of what was caught: a new call is added, a known one
            // goes on. Nothing is taken out, so late[0] and late[1] keep their meaning after
            // delivery.
            if (call.Address.Contains(path) && !late.Contains(call)) late.Add(call);
            else send(call);
        };
        return late;
    }

    /// <summary>
    /// Registers the account first, because each test begins with a server of its own.
    /// </summary>
    void SignIn(string name = "Anna")
    {
        AuthRestAPI.RegisterNewUser(name, "first", $"{name}@example.org", null, null, null);
        app.Frames(2);
        LoginController.Instance.Login(name, "first");
        app.Frames(5);
    }

    /// <summary>The device has only its ticket, as after each start, and nobody waits for what comes of it.</summary>
    HttpCall StartWithoutAnswer()
    {
        SignIn();
        // Changing to another address and back stands for a restart: the sign-in in memory is
        // gone, the stored ticket remains.
        ServerEndpoints.Load("http://127.0.0.1:5081/");
        ServerEndpoints.Load("http://127.0.0.1:5080/");
        Action<HttpCall> send = HttpCall.Carrier!;
        HttpCall? late = null;
        // Holds back only what TryToAutoLogin sends. The usual carrier is back before Cancel is
        // pressed, so later calls are answered and the caller decides when this one is.
        HttpCall.Carrier = call => late = call;
        LoginController.Instance.TryToAutoLogin(false);
        HttpCall.Carrier = send;
        Press("ConnectionPanel/Window/Cancel");
        return late!;
    }
}
