/*
 * Drives the gate that fetches, shares, stores and renews access tokens, with a TestKit in place
 * of the services. A test asks for a token with a callback from Note, answers the open HTTP call
 * by hand and then compares the list of answers, which records who was called back, in which order
 * and with which error. SignIn takes a user through the password path and is where many tests
 * begin. It expects that list to be empty, so a test that signs in again has to clear it first.
 */
using PentrixNet.Network.RestApi;

namespace PentrixNet.Tests;

public sealed class TokenGateTests : IDisposable
{
    readonly TestKit kit = new();
    readonly List<string> answers = [];

    [Fact]
    public void All_who_wait_for_the_public_token_get_it_with_one_request()
    {
        // A request that has to wait gets a number, and the next one gets the following number.
        // Null, as for "e" below, means that the callback has already run.
        int first = kit.Gate.GetPublicAccessToken(Note("a"))!.Value;
        Assert.Equal(first + 1, kit.Gate.GetPublicAccessToken(Note("b")));
        // The exception of one callback must not keep "d", who comes after it, from getting the
        // token.
        kit.Gate.GetPublicAccessToken(_ =>
        {
            answers.Add("c");
            throw new InvalidOperationException("a broken caller");
        });
        int cancelled = kit.Gate.GetPublicAccessToken(Note("cancelled"))!.Value;
        Assert.Equal((true, false), (kit.Gate.CancelAccessTokenRequest(cancelled), kit.Gate.CancelAccessTokenRequest(cancelled)));
        kit.Gate.GetPublicAccessToken(Note("d"));
        HttpCall call = Assert.Single(kit.Calls);
        Assert.Equal("grant_type=client_credentials&client_id=velmor&client_secret=hush-client", TestKit.Body(call));
        kit.Reply(TestKit.Tokens("public"));
        kit.TakeError("something bad happened");
        kit.TakeError("a broken caller");
        Assert.Equal(["a ", "b ", "c", "d "], answers);
        Assert.Null(kit.Gate.GetPublicAccessToken(Note("e")));
        Assert.Equal("e ", answers[^1]);
        Assert.Equal(("public", 3600, false), (kit.Gate.TokenScope, kit.Gate.TokenLifeSpan, kit.Gate.HasPrivateToken));
    }

    /// <summary>
    /// The HTTP status does not count here: an error in a 200 is a failure, and a token in a 500 is
    /// accepted. Bodies that hold neither, or that cannot be parsed, become request_failure.
    /// </summary>
    [Theory]
    [InlineData("""{"error":"invalid_client","error_description":"unknown","status":401}""", 200, "invalid_client")]
    [InlineData("{}", 200, "request_failure")]
    [InlineData("""{"expires_in":"soon"}""", 500, "request_failure")]
    [InlineData("<html>proxy</html>", 502, "request_failure")]
    [InlineData("""{"access_token":"a","scope":"public","expires_in":60}""", 500, "")]
    public void The_body_decides_whether_there_is_a_token(string body, int status, string error)
    {
        kit.Gate.GetPublicAccessToken(Note("a"));
        kit.Reply(body, status);
        if (error != "") kit.TakeError("Public access token failure");
        Assert.Equal(["a " + error], answers);
    }

    /// <summary>
    /// A failed connection is put down to key pinning for services.example, but to no_response for
    /// the local address and for an empty host name.
    /// </summary>
    [Theory]
    [InlineData(HttpOutcome.NoReply, "http://127.0.0.1:1", "timeout")]
    [InlineData(HttpOutcome.Failed, "http://127.0.0.1:1", "no_response")]
    [InlineData(HttpOutcome.Failed, "services.example", "public_key_pinning_error")]
    [InlineData(HttpOutcome.Failed, "", "no_response")]
    public void Without_an_answer_the_error_says_why(HttpOutcome outcome, string host, string error)
    {
        kit.Parameters.RestAPIHostName = host;
        kit.Gate.GetPublicAccessToken(Note("a"));
        kit.Calls[^1].Fail(outcome, "broken");
        kit.Frames();
        kit.TakeError("Public access token failure");
        Assert.Equal(["a " + error], answers);
    }

    [Fact]
    public void A_user_signs_in_by_password_once_and_then_by_the_stored_token()
    {
        SignIn();
        Assert.Equal(["one ", "two "], answers);
        Assert.Equal(["game account ann"], kit.Host.Events);
        Assert.Equal("Annette", kit.Gate.UserDetails!.LoginName);
        Assert.DoesNotContain("hush", Prefs.GetText("RefreshToken"));

        // A second gate on the same preferences stands for the next start of the game: it has no
        // token in memory and finds the stored one.
        var next = new OAuthGate(kit.Parameters);
        next.GetPrivateAccessToken(true, Note("again"));
        Assert.Equal("grant_type=refresh_token&client_id=velmor&client_secret=hush-client&refresh_token=hush-refresh", TestKit.Body(kit.Calls[^1]));
        kit.Reply(TestKit.Tokens("public private"));
        kit.Reply(TestKit.Ann);
        Assert.Equal("again ", answers[^1]);

        next.LogOut();
        Assert.False(Prefs.Has("RefreshToken"));
        // With true, a missing sign-on handler is no mistake of the caller, and the callback just
        // gets no_private_token. With false the gate throws as well, as
        // Without_a_sign_on_nobody_waits_for_ever shows.
        next.GetPrivateAccessToken(true, Note("silent"));
        Assert.Equal("silent no_private_token", answers[^1]);
    }

    [Fact]
    public void A_token_that_expires_is_renewed_once_for_ten_who_need_it()
    {
        SignIn(seconds: 60);
        Clock.UtcNow = Clock.UtcNow.AddSeconds(61);
        kit.Calls.Clear();
        answers.Clear();
        // Token requests stay open so that all ten endpoints are waiting when the answer comes;
        // the rest is answered at once.
        kit.Answer = call => TestKit.AsksForToken(call) ? null : (200, TestKit.Path(call).Contains("/me?") ? TestKit.Ann : "{}");
        for (int i = 0; i < 10; i++)
        {
            // The callback runs after the loop has ended and would otherwise see the shared i,
            // which is 10 by then.
            int number = i;
            new AddBuddyEndpoint(i).Execute(error => answers.Add($"{number} {error?.error}"));
        }
        kit.Reply(TestKit.Tokens("public private", name: "renewed"));
        kit.Frames(3);
        Assert.Equal(Enumerable.Range(0, 10).Select(i => $"{i} "), answers);
        Assert.Single(kit.Calls, TestKit.AsksForToken);
        Assert.Equal(10, kit.Calls.Count(call => TestKit.Path(call).Contains("buddies") && call.Headers["Authorization"] == "bearer renewed"));
    }

    /// <summary>
    /// The HTTP status is 401 in all three cases; the status inside the body decides. 401 there
    /// means that the token was refused and is deleted, while 429 and -1 leave it for a later try.
    /// </summary>
    [Theory]
    [InlineData(401, false)]
    [InlineData(429, true)]
    [InlineData(-1, true)]
    public void A_refused_token_is_forgotten_but_not_one_that_could_not_be_asked_for(int status, bool stays)
    {
        SignIn();
        var next = new OAuthGate(kit.Parameters);
        next.GetPrivateAccessToken(true, Note("again"));
        kit.Reply($$"""{"error":"invalid_grant","status":{{status}}}""", 401);
        kit.TakeError("Private access token failure");
        Assert.Equal("again no_private_token", answers[^1]);
        Assert.Equal(stays, Prefs.Has("RefreshToken"));
    }

    [Fact]
    public void A_token_of_another_version_only_means_signing_in_again()
    {
        SignIn();
        Device.ProgramVersion += "b";
        var next = new OAuthGate(kit.Parameters);
        next.SetSSOHandler((_, _, abort) => abort());
        // No reply is given here: the token of the other version is dropped without waiting for
        // the services, and the handler is called at once.
        next.GetPrivateAccessToken(false, Note("again"));
        Assert.Equal("again aborted_by_user", answers[^1]);
        Assert.False(Prefs.Has("RefreshToken"));
    }

    [Fact]
    public void Without_a_sign_on_nobody_waits_for_ever()
    {
        Assert.Throws<ArgumentException>(() => kit.Gate.GetPrivateAccessToken(false, Note("a")));
        Assert.Equal(["a no_private_token"], answers);
        new AddBuddyEndpoint(3).Execute(error => answers.Add(error!.error!));
        Assert.Equal("no_private_token", answers[^1]);
        Assert.Empty(kit.Calls);
    }

    [Fact]
    public void Who_asks_again_while_he_is_answered_starts_a_new_request()
    {
        // This callback asks again while the waiting callers are being answered. The new request
        // must not be settled with the failure just handed out, so "second" is missing from the
        // list until the second reply.
        kit.Gate.GetPublicAccessToken(_ => kit.Gate.GetPublicAccessToken(Note("second")));
        kit.Gate.GetPublicAccessToken(Note("first"));
        kit.Reply("{}");
        kit.TakeError("Public access token failure");
        Assert.Equal(["first request_failure"], answers);
        kit.Reply(TestKit.Tokens("public"));
        Assert.Equal("second ", answers[^1]);
    }

    [Fact]
    public void Who_signs_out_is_not_signed_in_by_a_late_answer()
    {
        kit.Gate.SetSSOHandler((authenticate, succeeded, abort) => authenticate("ann", "hush", error => { if (error == null) succeeded(); else abort(); }));
        kit.Gate.GetPrivateAccessToken(false, Note("a"));
        // Signing out settles those who wait. The reply that comes after it must neither call them
        // again nor leave its tokens in the gate.
        kit.Gate.LogOut();
        kit.Reply(TestKit.Tokens("public private"));
        Assert.Equal(["a no_private_token"], answers);
        Assert.Equal((null, null), (kit.Gate.AccessToken, kit.Gate.RefreshToken));

        answers.Clear();
        SignIn();
        kit.Gate.UpdateUserDetails(null);
        // The details of the first user are still on their way here. They arrive after Benedict
        // has signed in and must not replace his.
        HttpCall late = kit.Calls[^1];
        kit.Gate.LogOut();
        answers.Clear();
        SignIn(TestKit.Ann.Replace("Annette", "Benedict"));
        kit.Reply(late, TestKit.Ann);
        Assert.Equal("Benedict", kit.Gate.UserDetails!.LoginName);
    }

    [Theory]
    [InlineData(true, "gamecenter_partner")]
    [InlineData(false, "googleplay_partner")]
    public void The_platform_s_player_is_signed_in_and_linked(bool apple, string grant)
    {
        (kit.Host.IsIOS, kit.Host.IsAndroid) = (apple, !apple);
        kit.Gate.GetPrivateAccessToken(true, Note("a"));
        Assert.Contains($"grant_type={grant}", TestKit.Body(kit.Calls[^1]));
        Assert.Contains("session_ticket=hush-identity", TestKit.Body(kit.Calls[^1]));
        kit.Reply(TestKit.Tokens("public private"));
        kit.Reply(TestKit.Ann);
        kit.Reply(TestKit.Ann);
        Assert.Equal(["a "], answers);
        Assert.StartsWith("link Partner(", Assert.Single(kit.Host.Events));

        kit.Gate.LogOut();
        kit.Gate.GetPrivateAccessToken(true, Note("b"));
        Assert.Equal(["a ", "b no_private_token"], answers);   // who has signed out is not signed in again by his platform
    }

    [Fact]
    public void A_player_who_is_unknown_at_the_services_is_asked_to_sign_on()
    {
        kit.Host.IsAndroid = true;
        kit.Gate.SetSSOHandler((_, _, abort) => abort());
        kit.Gate.GetPrivateAccessToken(false, Note("a"));
        // A token with only the public scope means that the player is not signed in, so the
        // handler is asked. An empty identity leads there too, without any reply.
        kit.Reply(TestKit.Tokens("public"));
        kit.Host.Identity = "";
        kit.Gate.GetPrivateAccessToken(true, Note("b"));
        Assert.Equal(["a aborted_by_user", "b aborted_by_user"], answers);
    }

    [Fact]
    public void A_dead_address_is_noted_at_most_once_a_week()
    {
        SignIn(TestKit.Ann.Replace("\"email_valid\":true", "\"email_valid\":false"));
        string noted = Prefs.GetText("UpdateEmailPopUpDisplayDate");
        Assert.NotEqual("", noted);
        // 6.9 days are within the week; 0.2 more make 7.1 and end it. A date that cannot be read
        // does not hold the message back either.
        Clock.UtcNow = Clock.UtcNow.AddDays(6.9);
        Assert.False(OAuthGate.CanDisplayPopUp());
        Clock.UtcNow = Clock.UtcNow.AddDays(0.2);
        Assert.True(OAuthGate.CanDisplayPopUp());
        Prefs.SetText("UpdateEmailPopUpDisplayDate", "some day");
        Assert.True(OAuthGate.CanDisplayPopUp());
    }

    [Fact]
    public void A_full_disk_does_not_keep_anybody_from_signing_in()
    {
        string blocked = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString("N")), before = Folders.Persistent;
        File.WriteAllText(blocked, "a file where the folder should be");
        // The folder and the preferences are static and outlive this test, so they are put back
        // even when a check fails.
        try
        {
            Folders.Persistent = blocked;
            Prefs.UseFile();
            SignIn();
            kit.TakeError("The preferences cannot be written");   // the device's identifier
            kit.TakeError("The preferences cannot be written");   // the token
            Assert.True(kit.Gate.HasPrivateToken);
        }
        finally
        {
            Prefs.UseMemory();
            Folders.Persistent = before;
            File.Delete(blocked);
        }
    }

    [Fact]
    public void Nothing_secret_is_logged_on_the_way()
    {
        var lines = new List<string>();
        Log.Written += Keep;
        SignIn();
        new UserSignUpEndpoint("Benedict", "hush-password", "ben@example.com", false).Execute(null);
        new LinkUnlinkMultipleEndpoint([new(3, "me", "hush-proof", "app")], null).Execute();
        Log.Written -= Keep;
        // Without this line the check below would also pass if nothing had been logged. The
        // passwords, the proof and the client secret used here contain "hush", so one search finds
        // them.
        Assert.NotEmpty(lines);
        Assert.DoesNotContain(lines, line => line.Contains("hush"));

        void Keep(Severity severity, string text, string stack) => lines.Add(text);
    }

    /// <summary>
    /// On success the error is null, which leaves the name and a space: "a ". A failure gives, for
    /// example, "a timeout".
    /// </summary>
    OAuthCallback Note(string who) => error => answers.Add($"{who} {error?.error}");

    /// <summary>
    /// Two callers ask, but one token request serves both, and they are called back only after the
    /// user's details have arrived, not with the token.
    /// </summary>
    void SignIn(string details = TestKit.Ann, int seconds = 3600)
    {
        kit.Gate.SetSSOHandler((authenticate, succeeded, abort) => authenticate("ann", "hush", error => { if (error == null) succeeded(); else abort(); }));
        kit.Gate.GetPrivateAccessToken(false, Note("one"));
        kit.Gate.GetPrivateAccessToken(false, Note("two"));
        Assert.Equal("grant_type=password&client_id=velmor&client_secret=hush-client&username=ann&password=hush", TestKit.Body(kit.Calls[^1]));
        kit.Reply(TestKit.Tokens("public private", seconds));
        Assert.Equal("/main/v1/user/me?extras=partners,boardgames,onlinegames,features", TestKit.Path(kit.Calls[^1]));
        Assert.Empty(answers);
        kit.Reply(details);
    }

    public void Dispose() => kit.Dispose();
}
