/*
 * Plays whole user stories, from signing up to searching, against a served kit that answers with
 * real server logic. The constructor sets a login handler that uses the password field, and signs
 * up Annette, as whom the tests then act. Run and Fetch execute an endpoint, step five frames and
 * return the error text or the result, so each story reads as a straight series of calls. Moving
 * Clock.UtcNow ages the tokens, and changing the password field decides whether the next login
 * succeeds.
 */
using System.Text.RegularExpressions;
using PentrixNet.Network.RestApi;

namespace PentrixNet.Tests;

/// <summary>The kit and the server that it was made for, with only the network between them left out.</summary>
public sealed class RealServerTests : IDisposable
{
    readonly ServedKit served = new();
    readonly TestKit kit;
    /// <summary>
    /// The login handler reads this at each login, so a test can change it at any time.
    /// </summary>
    string password = ServedKit.Password;

    public RealServerTests()
    {
        kit = served.Kit;
        // A failed login calls abort instead of asking again. Otherwise the waiting endpoint would
        // get no answer from a wrong password.
        kit.Gate.SetSSOHandler((authenticate, succeeded, abort) =>
            authenticate("Annette", password, error => { if (error == null) succeeded(); else abort(); }));
        SignUp("Annette");
    }

    [Fact]
    public void A_user_signs_in_and_keeps_friends_awards_and_data()
    {
        int ben = SignUp("Benedict");
        Assert.Equal("[409] login_conflict", Run(new UserSignUpEndpoint("Benedict", "another one", "new@example.org", false)));
        kit.TakeError("Request Failure");

        Assert.Equal("", Run(new AddBuddyEndpoint(ben)));
        // No test step signs in by itself: the first call that needs the user does so through the
        // handler, and the gate then knows the details.
        Assert.Equal("Annette", kit.Gate.UserDetails!.LoginName);
        Assert.Equal(["Benedict"], Fetch(new GetBuddyEndpoint()).Elements.Select(buddy => buddy.Name));
        Assert.Equal("", Run(new RemoveBuddyEndpoint(ben)));
        Assert.Empty(Fetch(new GetBuddyEndpoint()).Elements);
        Assert.Equal("", Run(new AddIgnoredEndpoint(ben)));
        Assert.Equal(ben, Assert.Single(Fetch(new GetIgnoredEndpoint()).Elements).Id);

        Assert.Equal("", Run(new AddAwardsEndpoint([new("WinGame"), new("Explorer")])));
        Assert.Equal("", Run(new RemoveAwardsEndpoint([new("Explorer")])));
        Assert.Equal("WinGame", Assert.Single(Fetch(new GetAwardsEndpoint()).Elements).Tag);
        Assert.Equal("2", Fetch(new SetGameDataEndpoint("velmor", new() { ["a"] = "1", ["b"] = "2" }))["b"]);
        Assert.Equal("", Run(new RemoveGameDataEndpoint("velmor", ["b"])));
        Assert.Equal(["a"], Fetch(new GetGameDataEndpoint("velmor")).Keys);
        LeaderboardScoringInfo score = new LeaderboardScoringInfo.Builder().Score(120).Build(true).Value!;
        // One call publishes for all periods, and the answer lists the score by period. The weekly
        // one stands for the rest here.
        Assert.Equal(120, Fetch(new LeaderboardPublishScoreForAllPeriodEndpoint("velmor", "best", score)).WeeklyLeaderboard.Score);
        // Listing the same leaderboard gives no entries even after a score was published.
        Assert.Empty(Fetch(new LeaderboardRequestGivenGameEndpoint("velmor", "best", Period.ever)).Elements);

        Assert.Equal("", Run(new UpdateUserDetailsEndpoint(new User.Builder().Name("Annette B.").Birthday(new DateTime(1990, 3, 5)).Build(true).Value!)));
        // Read back from the server, so the test sees what was stored and not what was sent.
        User own = Fetch(new GetUserDetailsEndpoint(Extras.Partners));
        Assert.Equal(("Annette B.", new DateTime(1990, 3, 5)), (own.Name, own.Birthday));
        Assert.Empty(Fetch(new RequestGamesEndpoint(Channel.googleplay, "en")));
        Assert.Equal("", Run(new ResetPasswordEndpoint()));
        Assert.Contains(served.Mails, mail => mail.Contains("/account/confirm"));
    }

    [Fact]
    public void Wrong_passwords_old_tokens_and_unknown_platforms_are_refused_clearly()
    {
        password = "wrong";
        // The wrong password leads to abort, which ends the call with -1, as no answer to it ever
        // came from the server.
        Assert.Equal("[-1] aborted_by_user", Run(new GetUserDetailsEndpoint()));
        password = "correct horse";
        // The aborted login must not block the next one, which asks the handler again.
        Assert.Equal("", Run(new GetUserDetailsEndpoint()));

        // A token that was taken back is forgotten, and the user asked again.
        KeyValueStore.SetString("RefreshToken", StringCipher.Encrypt("taken back", UniqueId.GetUniqueId()));
        // A new gate starts from the stored refresh token, which was encrypted with this device's
        // id so that the gate can read it. It has no login handler, so after the refusal it can
        // only report no_private_token.
        var next = new OAuthGate(kit.Parameters);
        string answer = "";
        next.GetPrivateAccessToken(true, error => answer = error!.error!);
        kit.Frames(3);
        kit.TakeError("Private access token failure");
        // The refused token must also be gone from storage, or each later start would try it
        // again.
        Assert.Equal(("no_private_token", false), (answer, Prefs.Has("RefreshToken")));

        // Acting as Android makes the token request one that this server does not support. The
        // caller still gets the same plain error, and the server's reason is found in the log.
        kit.Host.IsAndroid = true;
        next.GetPrivateAccessToken(true, error => answer = error!.error!);
        kit.Frames(3);
        kit.TakeError("unsupported_grant_type");
        Assert.Equal("no_private_token", answer);

        kit.Parameters.ClientSecret = "another";
        // The public token depends on the client secret alone, so here the server's own error,
        // invalid_client, reaches the caller.
        new OAuthGate(kit.Parameters).GetPublicAccessToken(error => answer = error!.error!);
        kit.Frames(3);
        kit.TakeError("Public access token failure");
        Assert.Equal("invalid_client", answer);
    }

    [Fact]
    public void After_an_hour_one_renewal_serves_everybody()
    {
        Assert.Equal("", Run(new GetUserDetailsEndpoint()));
        for (int hour = 0; hour < 3; hour++)
        {
            // 1.1 hours is just beyond the life of an access token, so each of the three rounds
            // needs a renewal.
            Clock.UtcNow = Clock.UtcNow.AddHours(1.1);
            kit.Calls.Clear();
            int answers = 0;
            // Ten calls start before any frame runs, so all of them find the token expired at the
            // same moment.
            for (int i = 0; i < 10; i++) new GetBuddyEndpoint().Execute((page, error) => answers += page != null ? 1 : 0);
            kit.Frames(5);
            string body = TestKit.Body(Assert.Single(kit.Calls, TestKit.AsksForToken));
            // All ten get a page from a single token request. Its grant type shows that the
            // refresh token was used and the user was not asked for a password. Three rounds prove
            // that a renewed token can be renewed again.
            Assert.Equal((10, "refresh_token"), (answers, Regex.Match(body, "grant_type=([a-z_]+)").Groups[1].Value));
        }
    }

    [Fact]
    public void After_a_new_password_one_is_asked_for_it()
    {
        Assert.Equal("", Run(new ResetPasswordEndpoint()));
        // Opening the link from the mail confirms the reset, and the page shows the new password,
        // which is 12 hexadecimal digits.
        HttpCall page = new HttpCall("GET", Regex.Match(served.Mails[^1], @"http://\S+").Value).Send();
        kit.Frames(2);
        password = Regex.Match(page.Text, "[0-9a-f]{12}").Value;
        // The reset made the old token invalid on the server while the kit still held it, so this
        // call fails once.
        Assert.Equal("[401] invalid_token", Run(new ResetPasswordEndpoint()));
        kit.TakeError("Request Failure");
        // The next call signs in again, now with the password taken from the page, and succeeds.
        Assert.Empty(Fetch(new GetBuddyEndpoint()).Elements);
        kit.TakeError("Please sign in again.");
    }

    [Fact]
    public void Who_was_signed_in_long_ago_still_finds_people()
    {
        Assert.Equal("", Run(new GetUserDetailsEndpoint()));
        // Two hours make the token expire, and the search must get a valid one by itself.
        Clock.UtcNow = Clock.UtcNow.AddHours(2);
        Assert.Single(Fetch(new SearchByLoginEndpoint("Annette", Extras.None)).Elements);
    }

    [Fact]
    public void Searches_find_people_page_by_page()
    {
        int[] ids = [.. Enumerable.Range(0, 5).Select(i => SignUp("Player " + i))];
        Assert.Equal("", Run(new GetUserDetailsEndpoint()));
        // Five ids with a limit of 2 make pages of 2, 2 and 1, and the last one has no Next.
        PaginatedResult<UserSearchResult> page = Fetch(new SearchByIdEndpoint(ids, Extras.None, 0, 2));
        var found = new List<string?>();
        while (true)
        {
            found.AddRange(page.Elements.Select(user => user.LoginName));
            if (page.Next is not { } next) break;
            // The callback replaces the page while the frames run, so the loop goes on with the
            // new one.
            next((following, _) => page = following!);
            kit.Frames(2);
        }
        Assert.Equal(Enumerable.Range(0, 5).Select(i => "Player " + i), found);
        Assert.Equal(5, Fetch(new SearchLoginsStartingWithEndpoint("Player ", Extras.None)).TotalElement);
        Assert.Equal("Annette", Assert.Single(Fetch(new SearchByEmailEndpoint("annette@example.org")).Elements).LoginName);
        // Names that nobody has are left out of the total: three are asked for and two are
        // counted.
        Assert.Equal(2, Fetch(new SearchByLoginEndpoint(["Player 1", "Annette", "nobody"], Extras.None)).TotalElement);
    }

    int SignUp(string name) => served.SignUp(name);

    /// <summary>
    /// Gives "" for success, the error's text for a failure and "no answer" if the callback did not
    /// come within five frames. The type decides the call, because callbacks take one or two
    /// arguments. Anything but the first two kinds must be a UserSignUpEndpoint, or the cast
    /// throws.
    /// </summary>
    string Run(BaseEndpoint endpoint)
    {
        string? seen = null;
        if (endpoint is Endpoint simple) simple.Execute(error => seen = $"{error}");
        else if (endpoint is GetUserDetailsEndpoint details) details.Execute((_, error) => seen = $"{error}");
        else ((UserSignUpEndpoint)endpoint).Execute((_, error) => seen = $"{error}");
        kit.Frames(5);
        return seen ?? "no answer";
    }

    /// <summary>
    /// For calls that must succeed: an error is thrown with its text inside the callback. If no
    /// answer comes within the five frames the result is null despite its type, and the caller
    /// fails on using it.
    /// </summary>
    T Fetch<T>(Endpoint<T> endpoint) where T : class
    {
        T? seen = null;
        endpoint.Execute((result, error) => seen = result ?? throw new InvalidOperationException($"{error}"));
        kit.Frames(5);
        return seen!;
    }

    /// <summary>
    /// The kit was taken from served, so it is not disposed separately here.
    /// </summary>
    public void Dispose() => served.Dispose();
}
