/*
 * Answers the calls about friends, friend requests, notification devices and reviews. Register
 * ties each verb and path to a handler, which takes the signed-in player and his request and
 * either returns a reply or throws a refusal. Friend lists and requests live in the accounts and
 * are changed through Friendships, while the lobby fills in how a person is shown. Devices and
 * reviews are JSON documents stored under the player's id, and the handlers read and write them
 * whole. The class keeps no state of its own between calls.
 */
using Newtonsoft.Json;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;

namespace Velmor.Server;

/// <summary>Friends as the lobby sees them, devices that want notifications, and what players think of the game.</summary>
sealed class PeopleCalls(ServerCore server, Lobby lobby)
{
    /// <summary>
    /// Stored device lists are found under this kind, so another value would leave the existing
    /// ones unread.
    /// </summary>
    public const string DeviceKind = "device";
    const string ReviewKind = "review", Relations = "RelationshipService.svc/";
    const int MostFriends = 1000, MostDevices = 10, LongestHandle = 4096, LongestFeedback = 4000, MostStars = 5;

    /// <summary>
    /// This is also the stored shape: renaming a property would lose its value in lists written
    /// before. The server makes the Id, the device supplies the Handle.
    /// </summary>
    sealed record Device(string Id, string Handle, string Language);
    sealed record DeviceChange(string? Handle, string? Language);
    /// <summary>
    /// StoreReview serializes this record and not the request's text, so only these five fields are
    /// kept.
    /// </summary>
    sealed record Review(string? ReviewerId, int StarsAmount, string? Feedback, string? Version, string? ReviewerName);

    public void Register(Action<string, string, PlayerAnswer> add)
    {
        add("GET", "Friends/FriendsData", DescribeFriends);
        add("GET", Relations + "Relationships", DescribeRequests);
        // The body is just the id of the player whose request is accepted.
        add("PUT", Relations + "Invitation", (player, request) => Accept(AccountOf(player), request.Json<Guid>()));
        add("PUT", Relations + "InvitationStatus", (player, request) =>
        {
            Friendships.MarkSeen(AccountOf(player), request.Json<Guid>());
            return ServerReply.Done;
        });
        // Remove runs only when the id can be parsed. A malformed id and a failed removal give the
        // device the same reason.
        add("DELETE", Relations + "Relationship", (player, request) =>
            Guid.TryParse(request.Value("playerId"), out var other) && Friendships.Remove(AccountOf(player), other)
                ? ServerReply.Done
                : throw RefusedException.For(RemoveFriendErrorStatus.UnknownError));

        add("POST", "Notifications/Register/Device", AddDevice);
        add("PUT", "Notifications/Register/Device", ChangeDevice);
        // A player without a review gets an empty text and no error.
        add("GET", "Reviews/Review", (player, _) => ServerReply.JsonText(server.Documents.Read(ReviewKind, player.Id.ToString()) ?? ""));
        add("POST", "Reviews/Review", StoreReview);
    }

    Friendships Friendships => server.Accounts.Friendships;

    /// <summary>It may have been deleted while he was signed in.</summary>
    Account AccountOf(Session player) => server.Accounts.Book.Find(player.Id) ?? throw new RefusedException("There is no such account.");

    /// <summary>
    /// The conditions run from left to right, so Add is reached only if the asker still has an
    /// account and his request stands. Whichever fails, the device reads the same reason.
    /// </summary>
    ServerReply Accept(Account account, Guid asker) =>
        server.Accounts.Book.Find(asker) is { } friend && Friendships.Asks(friend, account) && Friendships.Add(account, friend)
            ? ServerReply.Done
            : throw RefusedException.For(AcceptInvitationErrorStatus.UnknownError);

    /// <summary>Who waits for the player's answer, and for whose answer he waits.</summary>
    ServerReply DescribeRequests(Session player, ServerRequest request)
    {
        var (account, book) = (AccountOf(player), server.Accounts.Book);
        List<PlayerInfo> all = [];
        // A request is kept with the account that was asked. Askers whose account has gone are
        // skipped.
        foreach (var asked in account.Requests)
            if (book.Find(asked.From) is { } asker)
                all.Add(Describe(asker, RelationshipType.InvitationReceived, asked));
        // Requests he sent are not kept with him, so they are looked up at the people in his
        // friend list. If A asks B, the request lies with B and names A: B sees it as received,
        // and A finds it here as sent.
        foreach (var friend in account.Friends.Select(book.Find).OfType<Account>())
            if (friend.Requests.Find(asked => asked.From == account.Id) is { } own)
                all.Add(Describe(friend, RelationshipType.InvitationSent, own));
        return ServerReply.Xml(all);
    }

    /// <summary>Without telling where he is.</summary>
    PlayerInfo Describe(Account account, RelationshipType type, FriendRequest request)
    {
        // The session is made fresh from the account, even if he is signed in, so the lobby has no
        // live place to report.
        var info = lobby.Describe(new Session(account.Id, account.Login));
        info.RelationshipType = type;
        var status = request.IsSeen ? InvitationStatus.Displayed : InvitationStatus.NotDisplayed;
        info.Invitation = new Invitation { Status = status, Timestamp = request.Since.UtcDateTime };
        return info;
    }

    static List<Guid> ReadIds(string text)
    {
        try
        {
            // An empty text or a JSON null gives no list and is refused like one that is too long:
            // 1000 ids pass, 1001 do not.
            return JsonConvert.DeserializeObject<List<Guid>>(text) is { Count: <= MostFriends } ids
                ? ids
                : throw new UnreadableRequestException("These are no friends.");
        }
        catch (JsonException e)
        {
            throw new UnreadableRequestException("The ids cannot be read.", e);
        }
    }

    /// <summary>Where somebody is, only those learn who have him in their list, and in which match, only those who may watch it.</summary>
    ServerReply DescribeFriends(Session player, ServerRequest request)
    {
        var book = server.Accounts.Book;
        // A player whose account has gone gets an empty list here, where AccountOf would refuse
        // him.
        var friends = book.Find(player.Id)?.Friends ?? [];
        // The device names the ids it wants. Those outside his own list, or without an account,
        // drop out silently.
        return ServerReply.Xml(ReadIds(request.Value("friendsIds")).Where(friends.Contains).Select(book.Find).OfType<Account>().Select(friend =>
        {
            // Friends who are not signed in have no session, so a blank one stands in to describe
            // them.
            var info = lobby.Describe(server.Sessions.Find(friend.Id) ?? new Session(friend.Id, friend.Login));
            info.RelationshipType = RelationshipType.Friends;
            // A match that is not found gives null, which also differs from true, so the room id
            // is blanked then too. The status InGame stays visible.
            if (info.PlayerStatus == PlayerStatus.InGame && server.Matches.Find(info.RoomId)?.MayBeWatchedBy(player.Id) != true)
                info.RoomId = "";
            return info;
        }).ToList());
    }

    ServerReply AddDevice(Session player, ServerRequest request)
    {
        var handle = ReadHandle(request.Json<DeviceChange>());
        var devices = ReadDevices(player);
        // A known handle keeps its id, so registering twice gives the same answer and no second
        // entry. A new one has no language until ChangeDevice sets it.
        var device = devices.Find(known => known.Handle == handle) ?? new Device(Guid.NewGuid().ToString("N"), handle, "");
        // The device moves to the front and at most nine others follow. With ten stored, an
        // eleventh pushes out the last, the one whose registration lies furthest back.
        WriteDevices(player, [device, .. devices.Where(other => other != device).Take(MostDevices - 1)]);
        return ServerReply.Plain(device.Id);
    }

    ServerReply ChangeDevice(Session player, ServerRequest request)
    {
        var change = request.Json<DeviceChange>();
        var devices = ReadDevices(player);
        var index = devices.FindIndex(device => device.Id == request.Value("registrationId"));
        // This also meets a device that newer ones have pushed out of the list; it has to register
        // again.
        RefusedException.Unless(index >= 0, "This device is not registered.");
        // The handle must be sent even if only the language changes, while a missing language
        // clears the stored one. If ReadHandle throws, nothing has been written yet. Id and
        // position stay.
        devices[index] = devices[index] with { Handle = ReadHandle(change), Language = CleanText.Line(change.Language ?? "", 50) };
        WriteDevices(player, devices);
        return ServerReply.Done;
    }

    static string ReadHandle(DeviceChange change) =>
        change.Handle is { Length: > 0 and <= LongestHandle } handle ? handle : throw new UnreadableRequestException("The device has no address.");

    /// <summary>
    /// No document means no devices yet. WriteDevices stores only lists, so the parsed text is not
    /// null.
    /// </summary>
    List<Device> ReadDevices(Session player) =>
        server.Documents.Read(DeviceKind, player.Id.ToString()) is { } text ? JsonConvert.DeserializeObject<List<Device>>(text)! : [];

    void WriteDevices(Session player, List<Device> devices) => server.Documents.Write(DeviceKind, player.Id.ToString(), JsonConvert.SerializeObject(devices));

    ServerReply StoreReview(Session player, ServerRequest request)
    {
        var review = request.Json<Review>();
        // Zero stars pass, and missing feedback counts as length 0. The check comes before the
        // write, so a refused review leaves the former one in place.
        RefusedException.Unless(review.StarsAmount is >= 0 and <= MostStars && (review.Feedback ?? "").Length <= LongestFeedback, "This is no review.");
        server.Documents.Write(ReviewKind, player.Id.ToString(), JsonConvert.SerializeObject(review));
        return ServerReply.Done;
    }
}
