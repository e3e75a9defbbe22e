/*
 * Sends damaged calls to the game server, the accounts, the kit and other services and demands
 * that none is answered with 500. Each test starts from well-formed calls or addresses, and the
 * Damage methods or lists of odd values turn these into many broken ones. Any other status passes,
 * since a refusal is a proper answer. The state is restored between calls where a call may have
 * ended it: a new room for the game records, a new sign-in for the accounts. Otherwise later calls
 * would be turned away before their content is looked at.
 */
using System.Text.Json.Nodes;
using System.Xml.Linq;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Action = Velmor.Multiplayer.Data.Action;
using Message = Velmor.Multiplayer.Data.Message;

namespace Velmor.Server.Tests.Core;

/// <summary>Whatever is missing from a call or is something else than it should be: that is the sender's mistake and never the server's.</summary>
public class IncompleteCallTests
{
    /// <summary>
    /// Holds the nil attribute, by which XML marks a member as null, as opposed to present but
    /// empty.
    /// </summary>
    static readonly XNamespace instance = "http://www.w3.org/2001/XMLSchema-instance";

    /// <summary>
    /// Two placeholders stand in the records. "no room" is exchanged for a real room before
    /// sending, so those calls reach an existing one, while "no match" stays and names a match that
    /// does not exist.
    /// </summary>
    [Fact]
    public void Records_of_the_game_server()
    {
        (string Verb, string Path, string Body)[] calls =
        [
            .. from path in (string[])[
                "Lobby/JoinLobby", "Lobby/JoinRoom", "Lobby/LeaveRoom", "Lobby/LeaveRoomAndJoinLobby", "Room/SetReady", "Room/StartGame",
            ] select ("POST", path, Xml(new Data("no room"))),
            .. from path in (string[])[
                "UpdateTime", "CheckForLeavers", "LeaveGame", "ExitGame", "LeaveTimeoutedSyncGame", "ForfeitGame",
            ] select ("POST", "Velmor/" + path, Xml(new Game("no match", false, false))),
            ("POST", "Velmor/Action", Xml(new Action(["{\"$type\":\"Velmor.Multiplayer.Messages.EndTurnMessage, VelmorWebRole\",\"counter\":0}"]))),
            ("POST", "Velmor/SendErrorLog", Xml(new ErrorLogData("1", "Error", "text", "trace"))),
            ("POST", "Lobby/CreateAndJoinRoom", Xml(new LobbyRoom("Table", 3, 30, false, 0, 0, true, false, false, false, false))),
            ("POST", "Lobby/QuickPlay", Xml(new Preferences { NumberOfPlayers = 2 })),
            ("POST", "Room/Bot", Xml(new Bot(2, 2) { RoomId = "no room", Name = "Bot" })),
            ("PUT", "Room/Bot", Xml(new Bot(2, 2) { RoomId = "no room", Name = "Bot" })),
            ("POST", "Room/RemovePlayer", Xml(new RemovePlayer { RoomId = "no room", Id = Guid.NewGuid() })),
            ("POST", "Room/InvitePlayer", Xml(new InviteSend { RoomId = "no room", FriendId = Guid.NewGuid() })),
            ("POST", "Room/StartSelectingMats", Xml(new StartingOrder([0, 1], [1, 0], [Guid.Empty]) { RoomId = "no room" })),
            ("POST", "Room/MatsSelected", Xml(new MatAndFactionChoosen { RoomId = "no room", Faction = 1, PlayerMat = 2 })),
            ("POST", "Room/Message",
                Xml(new Message(GameSerializer.JsonMessageSerializer(new ChatMessage(true, false, "", "Ann", "Hello"))) { RoomId = "no room" })),
            ("POST", "Reconnect/Reconnect", Xml(new ReconnectData("no match", 10, false, GameType.Synchronous, ""))),
            ("POST", "Game/Reconnect", Xml(new ReconnectData("no match", 10, false, GameType.Synchronous, ""))),
            ("POST", "Game/Spectate", Xml(new SpectateGame(2, "no match"))),
        ];
        using var server = new TestServer();
        var (ann, ben) = (server.Player("Ann"), server.Player("Ben"));
        foreach (var (verb, path, whole) in calls)
            foreach (var body in Damage(XElement.Parse(whole)))
            {
                // Some only look at a record in a room of one's own, where everybody is ready.
                ann.PostXml("Lobby/CreateAndJoinRoom", new LobbyRoom("Table", 3, 30, false, 0, 0, true, false, false, false, false));
                // A new room is made for each body, because the call before may have closed it,
                // started it or thrown somebody out. Its id is known only after the creation, so
                // Ben's two calls read it from Ann's session.
                ben.PostXml("Lobby/JoinRoom", new Data(ann.Session.RoomId));
                ben.PostXml("Room/SetReady", new Data(ann.Session.RoomId));
                // Only bodies that still contain the placeholder change. Where the damage hit the
                // id itself, the broken id is sent.
                var own = body.Replace("no room", ann.Session.RoomId);
                // The message adds the last console line, which may tell what went wrong inside.
                Assert.True(ann.Send(verb, path, own).Status != 500, $"{path} {own} {server.Console.LastOrDefault()}");
                server.Pass(1);
            }
    }

    /// <summary>
    /// For most account calls the path comes from the type: the last 7 letters are cut off, so
    /// RegisterRequest goes to Account/Register. The undamaged bodies are sent too and do their
    /// work, deletion included.
    /// </summary>
    [Fact]
    public void Records_of_the_accounts_and_other_services()
    {
        const string Account = "/account/api/Account/", Buddy = "/account/api/Buddy/";
        (string Verb, string Path, string Body)[] calls =
        [
            .. from call in (AccountRecord[])
                [
                    new RegisterRequest("Berta", "bread and salt", "berta@example.org"), new ResetPasswordRequest("Annabel", "new bread"),
                    new ChangePasswordRequest("old bread", "new bread"),
                    new ChangeEmailRequest("new@example.org", "bread"), new DeleteAccountRequest("bread"),
                    new ResendActivationEmailRequest("Annabel"), new ResendLoginReminderEmailRequest("Annabel@example.org"),
                    new ResendEmailChangeEmailRequest(), new LinkAccountRequest(LoginPlatform.Steam, new LinkAccountParams("ticket")),
                    new UnlinkAccountRequest(LoginPlatform.Steam),
                    new LoginRequest(AuthGrantType.Password,
                        new LoginParams("Annabel", "bread")), new LoginRequest(AuthGrantType.RefreshToken,
                            new LoginParams(ticket: "ticket")), new SendSupportTicketRequest("a@example.org", "Help"),
                ] select ("POST", Account + call.GetType().Name[..^"Request".Length], AccountJson.Write(call)),
            ("POST", Account + "ResendPasswordResetEmail", AccountJson.Write(new ResendPasswordResetEmailRequest("Annabel"))),
            ("POST", Buddy + "AddBuddy", AccountJson.Write(new AddBuddyRequest(Guid.NewGuid()))),
            ("POST", Buddy + "AddBuddyByName", AccountJson.Write(new AddBuddyByNameRequest("Berta"))),
            ("POST", Buddy + "RemoveBuddy", AccountJson.Write(new RemoveBuddyRequest(Guid.NewGuid()))),
            ("POST", Routes.GameBase + "Notifications/Register/Device", "{\"handle\":\"here\"}"),
            ("PUT", Routes.GameBase + "Notifications/Register/Device?registrationId=1", "{\"Handle\":\"here\",\"Language\":\"en\"}"),
            ("POST", Routes.GameBase + "Reviews/Review",
                "{\"ReviewerId\":\"1\",\"StarsAmount\":5,\"Feedback\":\"Good\",\"Version\":\"1\",\"ReviewerName\":\"Ann\"}"),
            ("POST", Routes.GameBase + "Login/SimpleLogin", "{\"Token\":\"1\"}"),
        ];
        using var server = new TestServer();
        // Gives the account the password "bread", which the records for deleting, signing in and
        // changing the address carry. Without it they would stop at the password and their further
        // steps would stay untested.
        TestDevice SignIn()
        {
            var player = server.Player("Annabel");
            server.Core.Accounts.Book.ByLogin("Annabel")!.Password = server.Core.Accounts.Passwords.Hash("bread");
            return player;
        }
        var ann = SignIn();
        foreach (var (verb, path, whole) in calls)
            foreach (var body in Damage(whole))
            {
                // Both headers are sent with each call, because accounts and game server look for
                // the token in different ones.
                var status = server.Send(verb, path, body, ("Authorization", "Bearer " + ann.Token), ("AuthToken", ann.Token)).Status;
                Assert.True(status != 500, $"{path} {body} {server.Console.LastOrDefault()}");
                server.Pass(10);
                // A call such as the deletion ends Ann's session. She has to come back before the
                // next body, or the remaining calls would only test the refusal of an unknown
                // token.
                if (server.Core.Sessions.Find(ann.Session.Id) == null)
                    ann = SignIn();
            }
    }

    [Fact]
    public void Addresses_and_the_account_services_kit()
    {
        // Each address ends where a value belongs. With 19 addresses and 11 values this makes 209
        // calls, among them broken percent signs, a number too long for 64 bits and a text of 5000
        // characters.
        string[] addresses =
        [
            .. from query in (string[])[
                "users?login=", "users?email=", "users?ids=", "user/me?extras=", "user/", "user/me/buddies?offset=", "user/me/data/",
                "user/me/scores/a/b/", "game/",
            ] select "GET /kit/main/v1/" + query,
            .. from query in (string[])[
                "Lobby/Stats?playerId=", "Lobby/Room?roomId=", "Friends/FriendsData?friendsIds=", "Velmor/Update?lastExecutedMessage=",
            ] select "GET " + Routes.GameBase + query,
            .. from query in (string[])[
                "Room/Bot?roomId=a&slot=", "Game/Reconnect?gameId=", "Game%2FSpectator?gameId=",
            ] select "DELETE " + Routes.GameBase + query,
            "GET /kit/main/v3/showcase/games/a/b?tag=", "GET /account/confirm?code=", "GET /account/api/Account/TokenValidate?token=",
        ];
        // These are mostly valid JSON of the wrong shape. Special are the empty body, half of a
        // surrogate pair as a name and 1e400, which is beyond the range of a double.
        string[] bodies =
        [
            "", "null", "[]", "{}", "[null]", "{\"a\":null}", "{\"add\":[null]}", "{\"add\":[{\"partner\":\"12\"}],\"remove\":[]}",
            "{\"email\":5}", "{\"name\":\"\\ud800\"}", "{\"score\":1e400}", "{\"achievements\":[null]}",
            "{\"achievements\":[{\"achievement\":null}]}",
        ];
        using var server = new TestServer();
        var ann = server.Player("Annabel");
        // The kit's calls need a ticket issued for that use, so the loop below picks it for
        // addresses with "kit" in them and the game token for the others.
        var kit = server.Core.Accounts.Tickets.Issue(server.Core.Accounts.Book.ByLogin("Annabel")!, TicketUse.KitCalls, TimeSpan.FromHours(1));
        foreach (var address in addresses)
            foreach (var value in (string[])[
                "", "%ud800", "%00", "%", "-1", "99999999999999999999", "a,b,,", "[null]", "%F0%9F%98%80", "%25", new string('x', 5000),
            ])
                Call(address + value, "{}", address.Contains("kit") ? kit : ann.Token);
        // The blank after the verb is where the common path goes in: "PUT /email" becomes "PUT
        // /kit/main/v1/user/me/email". The first entry ends in its blank for that reason and gives
        // the bare path.
        foreach (var path in (string[])[
            "PUT ", "PUT /email", "PUT /link", "POST /awards", "DELETE /awards", "POST /data/game", "DELETE /data/game",
            "PUT /scores/game/board",
        ])
            foreach (var body in bodies)
                Call(path.Replace(" ", " /kit/main/v1/user/me"), body, kit);

        void Call(string address, string body, string token)
        {
            // The text is split at the blank between verb and path. A value with a blank in it
            // would be cut off, so such a value has to be written in percent form.
            var (verb, path) = (address.Split(' ')[0], address.Split(' ')[1]);
            Assert.True(server.Send(verb, path, body, ("Authorization", "Bearer " + token)).Status != 500,
                $"{address} {body} {server.Console.LastOrDefault()}");
            server.Pass(1);
        }
    }

    static string Xml<T>(T record) => GameSerializer.Serialize(record);

    /// <summary>
    /// Yields the record whole, then its bare root, then four damages for each element below the
    /// root: removed, emptied, set to -1 and marked as nil. Three such elements make 2 + 3 * 4 = 14
    /// bodies. Nested elements count too, so entries of lists are hit as well.
    /// </summary>
    static IEnumerable<string> Damage(XElement record)
    {
        yield return record.ToString();
        yield return new XElement(record.Name).ToString();
        foreach (var place in Enumerable.Range(1, record.Descendants().Count()))
            foreach (var change in (Action<XElement>[])
                [member => member.Remove(), member => member.ReplaceNodes(), member => member.ReplaceNodes("-1"), member =>
                {
                    member.ReplaceNodes();
                    member.SetAttributeValue(instance + "nil", true);
                }])
            {
                // Each change works on a copy, or the damages would add up. Place 0 would be the
                // root itself, which cannot be removed from a parent, so counting starts at 1.
                var copy = new XElement(record);
                change(copy.DescendantsAndSelf().ElementAt(place));
                yield return copy.ToString();
            }
    }

    /// <summary>
    /// Yields the text whole, two empty shapes and nine other values for each member of the
    /// outermost object. A body with one member gives 3 + 9 = 12. Members of inner objects are not
    /// changed singly; the object around them is replaced as a whole.
    /// </summary>
    static IEnumerable<string> Damage(string json)
    {
        yield return json;
        yield return "{}";
        yield return "[]";
        foreach (var name in JsonNode.Parse(json)!.AsObject().Select(member => member.Key))
            foreach (var other in (string[])["null", "{}", "[]", "[null]", "-1", "1e99", "\"\"", "\"\\ud800\"", "true"])
            {
                var copy = JsonNode.Parse(json)!.AsObject();
                // The mark is exchanged in the finished text, so the value goes out letter by
                // letter. Set as a node, something like half of a surrogate pair would have to
                // pass through the JSON writer first.
                copy[name] = "#";
                yield return copy.ToJsonString().Replace("\"#\"", other);
            }
    }
}
