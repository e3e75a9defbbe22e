/*
 * Tests the REST endpoints against a kit that records each HTTP call and lets the test play the
 * server. The constructor answers token and sign-in requests by itself, so what remains for a test
 * is the endpoint's own call, mostly found as the last in kit.Calls. A test executes an endpoint,
 * steps frames until the call is out, replies or fails it, and checks what the callback received.
 * Two tables carry the bulk: one pairs endpoints with the exact request they must write, the other
 * lists arguments that a constructor must refuse.
 */
using PentrixNet.Network.RestApi;

namespace PentrixNet.Tests;

public sealed class EndpointTests : IDisposable
{
    readonly TestKit kit = new();

    public EndpointTests()
    {
        // Null leaves a call open for the test to answer with Reply or Fail. Tokens and the user's
        // details are answered at once, as nearly every endpoint needs them first.
        kit.Answer = call => TestKit.AsksForToken(call) ? (200, TestKit.Tokens("public private")) : IsSignIn(call) ? (200, TestKit.Ann) : null;
        // Stands in for a login dialog: it signs in with fixed data and reports success without
        // looking at the error.
        kit.Gate.SetSSOHandler((authenticate, succeeded, _) => authenticate("ann", "hush", _ => succeeded()));
    }

    /// <summary>
    /// Tells the sign-in's own request for details from those under test by its full set of extras,
    /// which must keep exactly this order.
    /// </summary>
    static bool IsSignIn(HttpCall call) => TestKit.Path(call).Contains("extras=partners,boardgames,onlinegames,features");

    /// <summary>
    /// The context is empty on purpose: the "score" row expects a body of {"score":1200}, so an
    /// empty context must not be written.
    /// </summary>
    static LeaderboardScoringInfo? Score(int points) => new LeaderboardScoringInfo.Builder().Score(points).Context("").Build(true).Value;

    /// <summary>What goes over the wire, call by call.</summary>
    public static TheoryData<string, Func<BaseEndpoint>, string> Requests => new()
    {
        { "details", () => new GetUserDetailsEndpoint(12), "GET /main/v1/user/12" },
        { "own details", () => new GetUserDetailsEndpoint(Extras.Features | Extras.Boardgames), "GET /main/v1/user/me?extras=boardgames,features" },
        { "change details", () => new UpdateUserDetailsEndpoint(new User.Builder()
            .Name("Annette").Gender(UserGender.FEMALE).Birthday(new DateTime(1990, 3, 5)).Language(UserLanguages.de).Build(false).Value!),
            """PUT /main/v1/user/me {"name":"Annette","gender":"FEMALE","birthday":"1990-03-05","language":"de"}""" },
        { "newsletter", () => new UpdateNewsletterEndpoint(false), """PUT /main/v1/user/me/email {"newsletter":false}""" },
        { "mail", () => new UpdateEmailAndNewsletterEndpoint("", true), """PUT /main/v1/user/me/email {"email":"","newsletter":true}""" },
        { "password", () => new ResetPasswordEndpoint(7), "DELETE /main/v1/user/7/password {}" },
        { "sign up", () => new UserSignUpEndpoint("", "pass", "a@bb.com", true),
            """POST /main/v2/user {"password":"pass","email":"a@bb.com","newsletter":true}""" },
        { "link", () => new LinkUnlinkMultipleEndpoint([new(3, "me", "proof", "app")], null),
            """PUT /main/v1/user/me/link {"add":[{"partner":3"""
            + ""","partner_user":"me","partner_extra[token]":"proof","partner_extra[app_id]":"app"}],"remove":[]}""" },
        { "features", () => new OnlineFeatureAddRemoveMultipleEndpoint([], ["old"]), """PATCH /main/v1/user/me/features {"remove":["old"]}""" },
        { "ids", () => new SearchByIdEndpoint([12, 7, 30]), "GET /main/v1/users?ids=12,7,30&extras=avatar" },
        { "ids, second page", () => new SearchByIdEndpoint([12], Extras.Onlinegames | Extras.Boardgames, 100, 100),
            "GET /main/v1/users?ids=12&extras=avatar,boardgames,onlinegames&offset=100&limit=100" },
        { "logins", () => new SearchByLoginEndpoint(["a,bc", "d+ef"], Extras.None), "GET /main/v1/users?login=a%2Cbc,d%2Bef&extras=avatar" },
        { "beginning", () => new SearchLoginsStartingWithEndpoint("a c", Extras.None), "GET /main/v1/users?login=a+c%25&extras=avatar" },
        { "partner", () => new SearchByPartnerEndpoint(12, "x&y"), "GET /main/v1/users?partner=12&partner_user=x%26y&extras=avatar" },
        { "buddies", () => new GetBuddyEndpoint(0, 10), "GET /main/v1/user/me/buddies?limit=10" },
        { "ignored", () => new GetIgnoredEndpoint(), "GET /main/v1/user/me/ignore" },
        { "add buddy", () => new AddBuddyEndpoint(42), """POST /main/v1/user/me/buddies/42 {"buddyId":42}""" },
        { "not ignored", () => new RemoveIgnoredEndpoint(42), """DELETE /main/v1/user/me/ignore/42 {"ignoredId":42}""" },
        { "awards", () => new AddAwardsEndpoint([new("WinGame"), new(57, 3)]),
            """POST /main/v1/user/me/awards {"achievements":[{"achievement":"WinGame"},{"achievement":57,"table_id":3}]}""" },
        { "gained", () => new GetAwardsEndpoint("x", offset: 0), "GET /main/v1/user/me/awards?game=x&offset=0" },
        { "achievements", () => new GetAchievementListEndpoint(2, "vlmr", AchievementType.Event),
            "GET /main/v1/game/vlmr/achievements?type=event&category=2&offset=0&limit=20" },
        { "score", () => new LeaderboardPublishScoreForOnePeriodEndpoint("G", "L", Period.week, Score(1200)),
            """PUT /main/v1/user/me/scores/G/L/week {"score":1200}""" },
        { "leaderboard", () => new LeaderboardRequestGivenGameEndpoint("G", "L", Period.ever), "GET /main/v1/game/G/leaderboards/L/ever?offset=0&limit=20" },
        { "ranks", () => new FetchGameRankEndpoint("G", RankingType.established), "GET /main/v1/game/G/rank/established?offset=0&limit=20" },
        { "data", () => new SetGameDataEndpoint("G", new() { ["key"] = "value" }), """POST /main/v1/user/me/data/G {"key":"value"}""" },
        { "no data", () => new RemoveGameDataEndpoint("G", ["a", "b"]), """DELETE /main/v1/user/me/data/G ["a","b"]""" },
        { "last games", () => new RecentGamesEndpoint(GameStatus.ended), "GET /main/v1/user/me/lastgames?status=ended" },
        { "opponents", () => new RecentOpponentsEndpoint("G", GameStatus.scheduled), "GET /main/v1/user/me/lastopponents/G?status=scheduled" },
        { "banner", () => new RequestBannerEndpoint(Channel.googleplay, "en"), "GET /main/v3/showcase/banner/googleplay/en" },
        { "games", () => new RequestGamesEndpoint(Channel.appstore, "en", GameProductTag.family), "GET /main/v3/showcase/games/appstore/en?tag=family" },
    };

    /// <summary>
    /// Some rows pin rules that are easy to break. Extras come out in a fixed order, so Features |
    /// Boardgames gives "boardgames,features". Commas between logins stay plain while one inside a
    /// login is escaped: "a,bc" and "d+ef" become "a%2Cbc,d%2Bef". A search by beginning adds a %
    /// sign, written %25. Optional values that were not given are left out, but an explicit offset
    /// of 0 is sent.
    /// </summary>
    [Theory]
    [MemberData(nameof(Requests), DisableDiscoveryEnumeration = true)]
    public void Calls_are_written_as_the_services_read_them(string name, Func<BaseEndpoint> make, string expected)
    {
        // The base type offers no common Execute, because callbacks differ between endpoints. The
        // dynamic call picks the right one at run time, and null means that nobody listens.
        BaseEndpoint endpoint = make();
        ((dynamic)endpoint).Execute(null);
        kit.Frames(3);
        // Token and sign-in calls come earlier in the list, so the last one belongs to the
        // endpoint.
        HttpCall call = kit.Calls[^1];
        // A GET has no body and would leave a space at the end, which is trimmed off.
        Assert.Equal(expected, $"{call.Verb} {TestKit.Path(call)} {TestKit.Body(call)}".TrimEnd());
        Assert.Equal("bearer access", call.Headers["Authorization"]);
        string? type = call.Headers.GetValueOrDefault("Content-Type");
        // Bodies are JSON in UTF-8, except for linking partners, which has a patch type of its
        // own. A GET must carry no type at all.
        Assert.Equal(call.Verb == "GET" ? null : name == "link" ? "application/rir.qmr-online-features-patch+json" : "application/json; charset=UTF-8", type);
    }

    /// <summary>
    /// A status in the body wins only together with an error name: 400 with status 409 and
    /// "already_there" gives 409, while 500 with a lone status 1 stays 500. An answer without a
    /// name, or one that is not JSON, gets the general request_failure.
    /// </summary>
    [Theory]
    [InlineData(204, "", "")]
    [InlineData(404, "", "[404] request_failure")]
    [InlineData(400, """{"error":"already_there","status":409,"error_code":"API013"}""", "[409] already_there")]
    [InlineData(500, """{"status":1}""", "[500] request_failure")]
    [InlineData(502, "<html>proxy</html>", "[502] request_failure")]
    public void Every_answer_completes_once(int status, string body, string expected)
    {
        var errors = new List<string>();
        // Every callback adds an entry, so a second completion would show as a second item.
        // Success arrives as a null error and is noted as an empty text.
        new ResetPasswordEndpoint(7).Execute(error => errors.Add(error?.ToString() ?? ""));
        kit.Frames();
        kit.Reply(body, status);
        kit.Frames(2);
        if (expected != "") kit.TakeError("Request Failure");
        Assert.Equal([expected], errors);
    }

    /// <summary>
    /// An object without data, a null user, an array in place of the user, and JSON cut off in the
    /// middle.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"data":{"user":null}}""")]
    [InlineData("""{"data":{"user":[]}}""")]
    [InlineData("""{"data":{"user":{"login_name":"Ann""")]
    public void A_damaged_answer_is_a_failure(string body)
    {
        string seen = "";
        new GetUserDetailsEndpoint(7).Execute((user, error) => seen = $"{user} {error}");
        kit.Frames();
        kit.Reply(body);
        kit.TakeError("The answer cannot be read");
        // The text begins with a space because the user is null. The status stays 200: the
        // transport succeeded, only the content did not.
        Assert.Equal(" [200] request_failure", seen);
    }

    [Fact]
    public void Without_a_network_or_after_an_abort_nothing_hangs()
    {
        var errors = new List<string>();
        var unheard = new ResetPasswordEndpoint(7);
        unheard.Execute();
        kit.Frames();
        // Nobody listens to this first run, and the answer must still be taken without trouble.
        kit.Reply("{}");
        unheard.Execute(error => errors.Add(error!.ToString()));
        // The token is held by now, so the call is already out and can fail without a frame in
        // between. The same endpoint object is used for the second time.
        kit.Calls[^1].Fail(HttpOutcome.Failed, "no network");
        kit.Frames();
        kit.TakeError("No response");
        // -1 stands for no HTTP status at all, and it replaces the one from the earlier,
        // successful run.
        Assert.Equal((-1, false), (unheard.GetHTTPResponseStatus, unheard.Succeeded()));

        var aborted = new ResetPasswordEndpoint(7);
        aborted.Execute(_ => errors.Add("never"));
        // Aborting drops the callback: "never" must not reach the list in this case or the next.
        aborted.Abort();
        kit.Frames();
        kit.TakeError("Aborting");

        Clock.UtcNow = Clock.UtcNow.AddDays(1);   // now it has to wait for a token first
        // With no automatic answer the token request stays open, which holds the endpoint in its
        // waiting state.
        kit.Answer = null;
        aborted.Execute(_ => errors.Add("never"));
        int calls = kit.Calls.Count;
        aborted.Abort();
        kit.Frames(2);
        // No further call may follow the abort, and the gate must stop fetching the token that
        // only this endpoint was waiting for.
        Assert.Equal((calls, false), (kit.Calls.Count, kit.Gate.IsRetrievingPublicToken));
        Assert.Equal(["[-1] no_response"], errors);
    }

    [Fact]
    public void Listings_lead_from_page_to_page()
    {
        var seen = new List<string>();
        PaginatedResult<UserSearchResult>? last = null;
        new SearchByIdEndpoint([1, 2]).Execute(Show);
        kit.Frames();
        // The first page is untidy on purpose: a null user is skipped, the id comes as text, and
        // features and karma are null. It must still yield one user, shown as "1:".
        kit.Reply("""{"data":{"total":2,"_links":{"next":"http://127.0.0.1:1/kit/second"}"""
            + ""","users":[null,{"user_id":"1","login_name":"","features":null,"onlinegames":[{"game":"G","karma":null}]}]}}""");
        // Following the link sends the call at once with the address the server gave, so no frame
        // is needed before the reply.
        last!.Next!(Show);
        Assert.Equal("/second", TestKit.Path(kit.Calls[^1]));
        kit.Reply("""{"data":{"total":2,"_links":{"first":"http://127.0.0.1:1/kit/first"},"users":[{"user_id":2,"login_name":"Ben"}]}}""");
        Assert.Equal(["1:", "2:Ben"], seen);
        // A link missing from the answer becomes a null delegate, which is how a caller knows
        // there is no further page. Here only "first" was given.
        Assert.Equal((2, null, null), (last.TotalElement, last.Next, last.Prev));
        Assert.NotNull(last.First);

        void Show(PaginatedResult<UserSearchResult>? page, WebError? error)
        {
            last = page;
            seen.AddRange(page!.Elements.Select(user => $"{user.UserId}:{user.LoginName}"));
        }
    }

    [Fact]
    public void Refused_links_say_which_and_why()
    {
        List<PartnerError>? refused = null;
        // The general error keeps the raw answer, which is read again here as the more detailed
        // type to reach the entries refused under "add".
        new LinkUnlinkMultipleEndpoint([new(3, "me")], null).Execute(error =>
            refused = PartnerError.ExtractAddPartnerError(error!.ToChildError<ApiResponseLinkUnlinkMultipleError>()!.error_details!.add));
        kit.Frames(2);
        kit.Reply("""{"error":"conflict","status":409,"error_details":{"add":[{"partner":3"""
            + ""","partner_user":"me","error_code":"API012","error_details":{"conflict_id":9,"conflict_login":"Ben"}}]}}""", 409);
        kit.TakeError("Request Failure");
        PartnerError entry = Assert.Single(refused!);
        // Accounts are equal by partner and user, not by token: "other proof" was never sent.
        // API012 maps to the link conflict, whose details name the account that holds the link.
        Assert.Equal((new PartnerAccount(3, "me", "other proof", ""), ApiErrorCodes.API_ERR_PARTNER_LINK_CONFLICT, new("Ben", 9)),
            (entry.Partner, entry.ApiErrorCode, entry.ExtraDetailsForAdd));
    }

    /// <summary>
    /// Each row holds a function, since the constructor itself throws and would otherwise break the
    /// building of the table. In the list "abc" and "", the empty login is reported rather than the
    /// short one. The data key has 33 characters, one above the limit of 32 bytes.
    /// </summary>
    public static TheoryData<Func<object>, string> Refused => new()
    {
        { () => new SearchByEmailEndpoint("nobody"), "'email' parameter" },
        { () => new SearchByIdEndpoint([]), "'ids' parameter" },
        { () => new SearchByLoginEndpoint("abc", Extras.None), "at least 4 characters" },
        { () => new SearchByLoginEndpoint(["abc", ""], Extras.None), "Enter a login name" },
        { () => new SearchLoginsStartingWithEndpoint("a", Extras.None), "at least 2 characters" },
        { () => new UserSignUpEndpoint("Annette", "", "a@bb.com", true), "'password' must" },
        { () => new LinkUnlinkMultipleEndpoint([], null), "'add' and 'remove'" },
        { () => new AddAwardsEndpoint([new()]), "neither an Id nor a Tag" },
        { () => new Award("123"), "only composed by digit" },
        { () => new SetGameDataEndpoint("G", new() { [new string('k', 33)] = "" }), "longer than 32 bytes" },
        { () => new LeaderboardPublishScoreForAllPeriodEndpoint("G", "L", new LeaderboardScoringInfo.Builder().Build(true).Value), "A score must" },
        { () => new GetAchievementListEndpoint("G", AchievementType.Null), "cannot be 'Null'" },
        { () => new RequestBannerEndpoint(Channel.steam, ""), "'lang' argument" },
    };

    /// <summary>
    /// Arguments are checked on construction, before Execute, so a wrong one never becomes a call.
    /// Only a telling part of the message is compared.
    /// </summary>
    [Theory]
    [MemberData(nameof(Refused), DisableDiscoveryEnumeration = true)]
    public void Wrong_questions_are_not_asked(Func<object> make, string message) => Assert.Contains(message, Assert.Throws<ArgumentException>(make).Message);

    public void Dispose() => kit.Dispose();
}
