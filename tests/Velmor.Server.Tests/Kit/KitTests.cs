/*
 * Exercises the web API under /kit/main, and the telemetry address beside it, from sign-up to
 * scores. Each test case works on its own in-memory TestServer, sends requests through Token and
 * Call, and reads the JSON that comes back. Requests carry either the token of the game client,
 * kept in a field, or the token of one account, which comes from a password sign-in or from
 * Private. Time moves only through server.Pass, in seconds, so expiry can be tested without
 * waiting.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Server.Tests.Kit;

public class KitTests : IDisposable
{
    readonly TestServer server = new(new ServerSettings { KitClientId = "game", KitClientSecret = "of the game", TelemetryKey = "0123" });
    /// <summary>
    /// Token of the game client with no account behind it, which is why v1/user/me answers 401 to
    /// it.
    /// </summary>
    readonly string anyone;

    /// <summary>
    /// xUnit makes a new instance for each test case, and field initialisers run before this body,
    /// so the server is there when Token asks it. Accounts are counted afresh each time: the first
    /// one made in a test is the "user/1" of its addresses.
    /// </summary>
    public KitTests() => anyone = (string)Token("client_credentials")["access_token"]!;
    public void Dispose() => server.Dispose();

    [Fact]
    public void Somebody_signs_up_and_is_found_and_signs_in()
    {
        var created = Call("POST", "v2/user", anyone, """{"login_name":"Annika","password":"bread and salt","email":"annika@example.org","newsletter":true}""");
        Assert.Equal("Annika", created["data"]!["login_name"]);
        // The name is new and only the address repeats, so API011 stands for the address. The next
        // call turns this round.
        Assert.Equal("API011",
            Call("POST", "v2/user", anyone, """{"login_name":"Other","password":"bread and salt","email":"annika@example.org"}""")["error_code"]);
        // Names are compared without regard to case: "annika" collides with "Annika" although the
        // address is new.
        Assert.Equal("API013",
            Call("POST", "v2/user", anyone, """{"login_name":"annika","password":"bread and salt","email":"other@example.org"}""")["error_code"]);
        // Three ways to find the same account: a prefix with an encoded % as wildcard, a list in
        // which the unknown name is passed over, and the address. Single also proves that the two
        // refused sign-ups left no account behind.
        foreach (var query in (string[])["login=ann%25", "login=Nobody,annika", "email=annika%40example.org"])
            Assert.Equal("Annika", Call("GET", $"v1/users?{query}&extras=avatar", anyone)["data"]!["users"]!.Single()["login_name"]);

        Assert.Equal(401, (int)Token("password", "&username=Annika&password=wrong")["status"]!);
        var tokens = Token("password", "&username=Annika&password=bread+and+salt");
        var own = (string)tokens["access_token"]!;
        // With his own token the owner sees his address. The lookup by Berta below gets the same
        // field empty.
        Assert.Equal("annika@example.org", Call("GET", "v1/user/me?extras=partners,boardgames,onlinegames,features", own)["data"]!["user"]!["email"]);
        Call("PUT", "v1/user/me", own, """{"birthday":"1990-05-01","country":"PL"}""");
        // Another account sees the country, but gets empty strings for address and birthday
        // instead of missing fields.
        var shown = Call("GET", "v1/user/1", Private("Berta"))["data"]!["user"]!;
        Assert.Equal(("", "", "PL"), ((string)shown["email"]!, (string)shown["birthday"]!, (string)shown["country"]!));
        Assert.Equal(401, (int)Call("GET", "v1/user/me", anyone)["status"]!);
        // One second more than an hour: the access token is refused after that, while the refresh
        // token that came with it still buys a new one.
        server.Pass(3601);
        Assert.Equal(401, (int)Call("GET", "v1/user/me", own)["status"]!);
        own = (string)Token("refresh_token", "&refresh_token=" + tokens["refresh_token"])["access_token"]!;

        // The reset needs no account token. It writes a link to the server's console, and the old
        // password is not asked for.
        Call("DELETE", "v1/user/1/password", anyone, "{}");
        // The last console line holds an absolute link, of which only path and query can be sent
        // to the test server. The page behind it shows the new password, found below as the first
        // run of twelve hexadecimal digits.
        var page = server.Send("GET", new Uri(Regex.Match(server.Console[^1], @"http://\S+").Value).PathAndQuery).Text;
        // This token was fresh a moment ago, so it is the reset that ends it and not its age.
        Assert.Equal(401, (int)Call("GET", "v1/user/me", own)["status"]!);
        Assert.NotNull(Token("password", "&username=Annika&password=" + Regex.Match(page, "[0-9a-f]{12}").Value)["access_token"]);
    }

    /// <summary>
    /// Patterns that would match every name, a list of wildcards, plain numbers and a single
    /// account are all tried with the client's token.
    /// </summary>
    [Theory]
    [InlineData("users?login=%25")]
    [InlineData("users?login=%25%25%25%25")]
    [InlineData("users?login=a%25,b%25")]
    [InlineData("users?ids=1,2,3")]
    [InlineData("user/1")]
    public void Nobody_lists_the_accounts_with_a_copy_of_the_game_alone(string address)
    {
        Private("Anna");
        Private("Berta");
        // Searches the whole reply as text, so a refusal and an empty list both pass, and a name
        // at any depth fails.
        Assert.DoesNotContain("login_name", $"{Call("GET", "v1/" + address, anyone)}");
    }

    [Fact]
    public void A_picture_never_leads_others_to_their_own_machines()
    {
        var own = Private("Anna");
        // A loopback address is refused when it is stored, before anyone else's device could be
        // told to load it.
        Assert.Equal(400, (int)Call("PUT", "v1/user/me", own, """{"avatar":"http://127.0.0.1:631/jobs"}""")["status"]!);
        Call("PUT", "v1/user/me", own, """{"avatar":"https://example.org/anna.png"}""");
        Assert.Equal("https://example.org/anna.png", Call("GET", "v1/users?login=Anna", anyone)["data"]!["users"]!.Single()["avatar"]);
    }

    [Fact]
    public void Signing_in_to_it_again_and_again_leaves_the_game_signed_in()
    {
        Call("POST", "v2/user", anyone, """{"login_name":"Annika","password":"bread and salt","email":"annika@example.org"}""");
        // The game's own ticket is taken first, so that the twelve kit sign-ins after it have the
        // chance to push it out. It must still be good for a refresh at the end.
        var ticket = AccountJson.Read<LoginResponse>(SignIn(new(AuthGrantType.Password, new("Annika", "bread and salt"))).Text)!.RefreshToken;
        for (var times = 0; times < 12; times++)
            Assert.NotNull(Token("password", "&username=Annika&password=bread+and+salt")["access_token"]);
        Assert.Equal(200, SignIn(new(AuthGrantType.RefreshToken, new(ticket: ticket))).Status);

        ServerReply SignIn(LoginRequest request) => server.Send("POST", "/account/api/Account/Login", AccountJson.Write(request));
    }

    [Fact]
    public void Games_that_the_settings_name_are_recommended()
    {
        // Without products in the settings the list is empty but present, while the banner, a
        // single thing, is a 404.
        Assert.Empty(Call("GET", "v3/showcase/games/steam/en?tag=featured", anyone)["data"]!["products"]!);
        Assert.Equal(404, (int)Call("GET", "v3/showcase/banner/steam/en", anyone)["status"]!);
        using var house = new TestServer(new ServerSettings
        {
            KitClientId = "game",
            KitClientSecret = "of the game",
            Products = [new() { Id = 1, Name = "One" }, new() { Id = 2, Name = "Two", Tags = ["board"], Width = 2, Banner = "http://x/b.png" }],
        });
        // Asks KitShowcase directly with the second server's products, so no token is needed. Only
        // "Two" carries the tag "board", and its Width of 2 must come out as the width of the
        // tile.
        var shown = KitShowcase.Answer(house.Core.Settings.Products, "games", "board").Text;
        Assert.Equal(("Two", 2),
            ((string)JObject.Parse(shown)["data"]!["products"]!.Single()["name"]!, (int)JObject.Parse(shown)["data"]!["products"]![0]!["tile"]!["width"]!));
        Assert.Contains("Two", KitShowcase.Answer(house.Core.Settings.Products, "banner", "").Text);
    }

    [Fact]
    public void Awards_are_given_once_and_come_in_pages()
    {
        var own = Private("Anna");
        // An award may be named by tag or by number. FirstStar comes again in the next call, so
        // four entries make three awards.
        Call("POST", "v1/user/me/awards", own, """{"achievements":[{"achievement":"FirstStar"},{"achievement":12,"table_id":3}]}""");
        Call("POST", "v1/user/me/awards", own, """{"achievements":[{"achievement":"FirstStar"},{"achievement":"SixthStar"}]}""");
        var first = Call("GET", "v1/user/me/awards?limit=2", own)["data"]!;
        Assert.Equal((3, 2), ((int)first["total"]!, first["awards"]!.Count()));
        Assert.Equal(12, (int)first["awards"]![1]!["id"]!);
        // The link is absolute, and Call puts /kit/main/ in front by itself, so that part is cut
        // off here.
        var next = new Uri((string)first["_links"]!["next"]!).PathAndQuery["/kit/main/".Length..];
        Assert.Equal("SixthStar", Call("GET", next, own)["data"]!["awards"]!.Single()["tag"]);
        // All three fit on this page. Assert.Null needs the property to be absent, since Json.NET
        // would return a token for an explicit null.
        Assert.Null(Call("GET", "v1/user/me/awards?limit=3", own)["data"]!["_links"]!["next"]);
        Assert.Equal("Unknown",
            Call("DELETE", "v1/user/me/awards", own,
                """{"achievements":[{"achievement":"Unknown"},{"achievement":"SixthStar"}]}""")["error_details"]!["not_owned_awards"]!.Single());
        Call("DELETE", "v1/user/me/awards", own, """{"achievements":[{"achievement":"SixthStar"}]}""");
        // Three awards less SixthStar. The client's token is enough to read them.
        Assert.Equal(2, (int)Call("GET", "v1/user/1/awards", anyone)["data"]!["total"]!);
    }

    [Fact]
    public void Friends_data_and_scores_are_kept()
    {
        var own = Private("Anna");
        Private("Berta");
        // Accounts are numbered in the order of the two Private calls, so 2 is Berta.
        Call("POST", "v1/user/me/buddies/2", own, """{"buddyId":2}""");
        Assert.Equal("Berta", Call("GET", "v1/user/me/buddies", own)["data"]!["buddies"]!.Single()["login_name"]);
        Assert.Empty(Call("GET", "v1/user/me/ignore", own)["data"]!["ignored"]!);

        Call("POST", "v1/user/me/data/velmor", own, """{"colour":"red","size":"3"}""");
        Call("DELETE", "v1/user/me/data/velmor", own, """["size"]""");
        // DELETE takes an array of keys and leaves the others: of colour and size only colour
        // remains.
        Assert.Equal("""{"velmor":{"colour":"red"}}""", Call("GET", "v1/user/1/data/velmor", own)["data"]!.ToString(Newtonsoft.Json.Formatting.None));

        // Fills the store of this one account. The replies are not looked at, only that a further
        // name is refused afterwards.
        for (var game = 0; game < 200; game++)
            Call("POST", $"v1/user/me/data/game{game}", own, "{}");
        Assert.Equal(400, (int)Call("POST", "v1/user/me/data/another", own, "{}")["status"]!);
        server.Pass(5);

        // A score sent without a period counts for the week and, as the read below shows, for the
        // day too.
        Assert.True((bool)Call("PUT", "v1/user/me/scores/velmor/stars", own, """{"score":5}""")["data"]!["user"]!["week"]!["isNew"]!);
        // A lower score does not replace a better one: 3 after 5 leaves 5.
        Call("PUT", "v1/user/me/scores/velmor/stars/day", own, """{"score":3}""");
        Assert.Equal(5, (int)Call("GET", "v1/user/1/scores/velmor/stars/day", anyone)["data"]!["user"]!["score"]!);
        server.Pass(1);
        Assert.Equal(404, (int)Call("GET", "v1/user/1/scores/velmor/other/day", anyone)["status"]!);
    }

    [Fact]
    public void Telemetry_is_kept_when_it_comes_from_a_game()
    {
        ServerReply Report(string key, string events) => server.Send("POST", "/telemetry/httpapi", $"api_key={key}&event={Uri.EscapeDataString(events)}");
        // In turn: a wrong key, an event that is no object, six events at once, and one proper
        // event. Only the last is accepted.
        Assert.Equal([400, 400, 413, 200],
            [
                Report("9", "[]").Status, Report("0123", "[1]").Status, Report("0123", "[{},{},{},{},{},{}]").Status,
                Report("0123", """[{"event_type":"start"}]""").Status,
            ]);
        Assert.Contains("start", server.Core.Documents.Read("telemetry", "0000"));
        Assert.Equal("127.0.0.1", server.Send("GET", "/telemetry/address").Text);
    }

    /// <summary>
    /// Makes a player and issues a ticket for kit calls to him directly, without sign-up or
    /// password. It lasts one hour, so a test that passes more time needs a new one.
    /// </summary>
    string Private(string name)
    {
        var account = server.Player(name).Session.Id;
        return server.Core.Alone(() => server.Core.Accounts.Tickets.Issue(server.Core.Accounts.Book.Find(account)!, TicketUse.KitCalls, TimeSpan.FromHours(1)));
    }

    /// <summary>
    /// The text in more is appended as it is: it must begin with &amp; and be form-encoded already,
    /// as in bread+and+salt.
    /// </summary>
    JObject Token(string grant, string more = "") =>
        JObject.Parse(server.Send("POST", "/kit/main/v2/oauth/token", $"grant_type={grant}&client_id=game&client_secret=of+the+game{more}").Text);
    /// <summary>
    /// Returns the body only, so tests read the status from the JSON. A reply that is no JSON
    /// object makes Parse throw.
    /// </summary>
    JObject Call(string verb, string address, string token, string body = "") =>
        JObject.Parse(server.Send(verb, "/kit/main/" + address, body, ("Authorization", "bearer " + token)).Text);
}
