/*
 * Stands in for the web service behind the account screens by taking over HttpCall.Carrier. After
 * Start, a call goes to Carry, which answers it before returning: addresses under Pictures get the
 * bytes of a bundled sprite, others get JSON that AnswerTo picks by parts of the address. The
 * games table feeds both the showcase answers and Products, through Game. Start has to run before
 * a screen makes its first call.
 */
using System.Text;
using System.Text.Json;
using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using Velmor.Multiplayer;

namespace Velmor;

/// <summary>Answers the calls of the account-services kit without a server, for looking at its screens.</summary>
static class MadeUpKit
{
    /// <summary>
    /// Pictures must begin with an address that no other answer uses, because Carry tells pictures
    /// from JSON by this prefix alone.
    /// </summary>
    const string Address = "http://127.0.0.1:1/kit", Pictures = Address + "/pictures/";
    /// <summary>Who is signed in.</summary>
    const string LoginName = "dunja.k";
    /// <summary>
    /// The answers about the signed-in user repeat this id and LoginName, so that a search, the
    /// profile and the fallback agree on who it is.
    /// </summary>
    const int Id = 4108223;

    static readonly string[] friends =
    [
        "Bartłomiej Wiśniewski", "Corvin", "Ирина Волкова", "Jørun", "Φαίδων", "Kofi", "Noor", "Þórdís", "Ulrike", "Václav", "Wanda", "Xenia",
    ];

    /// <summary>
    /// Art is the name of a sprite in the bundle "graphic_encounters". The order counts: the first
    /// game is the banner, the showcase tags skip games from the front, and the id is the position
    /// plus one.
    /// </summary>
    static readonly (string Art, string Name, int Width, int Height, string Shop, bool IsSoon, string Story)[] games =
    [
        ("encounter_07", "Lantern Bay", 2, 1, "https://example.org/lantern-bay", false, "Light the lanterns of a harbour town before the fog rolls in. "
            + "Two to four players build piers, hire rowers and outwit the tide in games of forty minutes."),
        ("encounter_19", "Goose Parade", 1, 1, "https://example.org/goose-parade", false, "Lead your geese through the market without losing one."),
        ("encounter_12", "The Ledger of Ombrel", 1, 1, "", false, "A game of debts and good manners, in a box."),
        ("encounter_21", "Thirteen Bridges", 2, 2, "https://example.org/bridges", false, "One river, thirteen bridges, and a toll on each."),
        ("encounter_23", "Ash and Anvil", 1, 1, "https://example.org/ash", true, "Forge what the village needs before winter."),
        ("encounter_14", "Wedding Season", 1, 1, "https://example.org/wedding", false, "Seat all the cousins. Nobody may sit beside his own tailor."),
    ];

    /// <summary>Takes the place of the network. What the kit would store stays out of the player's own preferences.</summary>
    public static void Start()
    {
        (ServerEndpoints.Network.RestAPIHostName, ServerEndpoints.Network.ClientId) = (Address, "gallery");
        // From here on calls end in Carry, until something else sets the carrier.
        HttpCall.Carrier = Carry;
        KeyValueStore.Instance = new NonPersistentKeyValueStore();
    }

    /// <summary>
    /// Goes through JSON and ApiShowcaseProduct.FromJson, so the products come from the same data
    /// that the showcase calls answer with.
    /// </summary>
    public static ShowcaseProduct[] Products =>
        [.. games.Select((_, i) => new ShowcaseProduct(ApiShowcaseProduct.FromJson(JsonSerializer.Serialize(Game(i)))!))];

    static void Carry(HttpCall call)
    {
        if (call.Address.StartsWith(Pictures, StringComparison.Ordinal))
        {
            // The file name without its ending is the sprite name: ".../pictures/encounter_07.png"
            // loads "encounter_07". A picture named in the table must therefore exist in the
            // bundle.
            Sprite picture = Bundle.Load("graphic_encounters")!.Sprite(Path.GetFileNameWithoutExtension(call.Address))!;
            call.Answer(200, picture.ReadBytes());
        }
        else
        {
            (int status, object? answer) = AnswerTo(call);
            call.Answer(status, JsonSerializer.SerializeToUtf8Bytes(answer));
        }
    }

    /// <summary>
    /// The first match wins, and some parts contain others, so the narrower checks must stay above
    /// the wider ones. The names of the anonymous members are the JSON keys; renaming one changes
    /// the answer.
    /// </summary>
    static (int, object?) AnswerTo(HttpCall call)
    {
        string path = call.Address, body = Encoding.UTF8.GetString(call.Body ?? []);
        if (path.EndsWith("/oauth/token", StringComparison.Ordinal))
        {
            // A token asked for with client credentials belongs to the application and gets the
            // public scope only; other requests count as a user signing in.
            bool isUser = !body.Contains("client_credentials", StringComparison.Ordinal);
            // Typing "wrong" as name or password is the way to see a failed sign-in.
            if (isUser && body.Contains("wrong", StringComparison.Ordinal)) return (401, new { error = "invalid_grant", status = 401 });
            return (200, new { access_token = "made-up", refresh_token = "made-up", expires_in = 3600, scope = isUser ? "public private" : "public" });
        }
        // Has to come before "/users?", which this address contains too.
        if (path.Contains("/users?ids=", StringComparison.Ordinal))
        {
            string avatar = Pictures + "encounter_05.png";
            return Data(new { total = 1, users = new[] { new { user_id = Id, login_name = LoginName, avatar } } });
        }
        if (path.Contains("/users?", StringComparison.Ordinal))
        {
            // A search finds the one known user when the address contains this part of the name in
            // any case; otherwise the result is empty with a total of 0.
            bool isKnown = path.Contains("dunja", StringComparison.OrdinalIgnoreCase);
            return Data(new { total = isKnown ? 1 : 0, users = isKnown ? new[] { new { user_id = Id, login_name = LoginName } } : [] });
        }
        // Has to come before "/user/me", or a GET for the buddies would be answered with the
        // profile.
        if (path.Contains("/user/me/buddies", StringComparison.Ordinal))
            return Data(new { total = friends.Length, buddies = friends.Select((name, i) => new { id = i + 1, login_name = name }) });
        // Other verbs on this address fall through to the short answer at the end.
        if (path.Contains("/user/me", StringComparison.Ordinal) && call.Verb == "GET")
        {
            var user = new
            {
                user_id = Id, login_name = LoginName, name = "Dunja Kovačević", email = "dunja@posta-ombrel.example", email_valid = true,
                join_date = "2021-04-12T10:00:00", partners = Array.Empty<object>(),
            };
            return Data(new { user });
        }
        if (path.Contains("/showcase/banner", StringComparison.Ordinal)) return Data(new { product = Game(0) });
        if (path.Contains("/showcase/", StringComparison.Ordinal))
        {
            // The number of games to skip, so that the tabs differ: "gamer" shows the last three
            // of six, "family" the last five, other tags start with the first.
            int from = path.Contains("tag=gamer", StringComparison.Ordinal) ? 3 : path.Contains("tag=family", StringComparison.Ordinal) ? 1 : 0;
            // One tag has no products, to show the empty page.
            bool isEmpty = path.Contains("tag=board", StringComparison.Ordinal);
            return Data(new { products = isEmpty ? [] : Enumerable.Range(from, games.Length - from).Select(Game).ToArray() });
        }
        return Data(new { user_id = Id, login_name = LoginName });
    }

    /// <summary>
    /// The envelope for successful answers; the token answers above do without it.
    /// </summary>
    static (int, object?) Data(object data) => (200, new { error = false, status = 200, data });

    /// <summary>
    /// Takes a position in the table, from 0 to its length minus one. Games at even positions also
    /// get a shop for the boxed edition, so both kinds of page can be seen. The game's own art
    /// comes first among three images, the other two being the same for all games.
    /// </summary>
    static object Game(int number)
    {
        (string art, string name, int width, int height, string shop, bool isSoon, string story) = games[number];
        string picture = $"{Pictures}{art}.png";
        return new
        {
            id = number + 1, name, description = story, status = isSoon ? "soon" : "published",
            icon_url = picture, banner_url = picture, shop_digital_url = shop,
            shop_physical_url = number % 2 == 0 ? "https://example.org/box" : "", tile = new { width, height, image_url = picture },
            images = new[] { art, "encounter_24", "encounter_16" }.Select(shot => $"{Pictures}{shot}.png")
                .Select(address => new { image_url = address, thumb_url = address }),
            awards = new[] { new { name = "Game of the Year, Ombrel", image_url = picture }, new { name = "Families' choice", image_url = picture } },
        };
    }
}
