/*
 * Builds the friends list from two sources in turn. GetAllRelationships asks the account service
 * for the buddies; their ids go to the game server, whose reply supplies the player data, and the
 * names are then filled in from the buddies kept in between. Invitations are fetched beside this
 * if somebody listens for them. Adding and removing go through BuddiesController, whose outcomes
 * the constructor translates into this class's own events.
 */
using System.Xml;
using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer;

/// <summary>The player's friends: who they are says the account service, and what they do the game server.</summary>
public sealed partial class FriendsLogic
{
    /// <summary>
    /// Kept between the two replies: the second is matched against it by id to fill in the names.
    /// </summary>
    List<BuddyDto> lastDownloadedBuddies = [];
    /// <summary>Invitation calls on their way: until they are through, the lists are ahead of the server.</summary>
    int waitingForResponseCounter;

    /// <summary>
    /// Subscribes before any request is sent from here, as BuddiesController passes on only the
    /// listeners it has at that moment. The lambdas read this object's events when an answer comes,
    /// so listeners may be added later.
    /// </summary>
    public FriendsLogic()
    {
        BuddiesController buddies = BuddiesController.Instance;
        buddies.OnGetBuddiesSuccess += BuddiesController_OnGetBuddiesSuccess;
        // Whom one adds is a friend at once: nobody has to accept.
        buddies.OnAddBuddySuccess += _ => SendInvitationSuccess?.Invoke();
        buddies.OnAddBuddyByNameSuccess += _ => SendInvitationSuccess?.Invoke();
        buddies.OnAddBuddyFailure += OnNotAdded;
        buddies.OnAddBuddyByNameFailure += OnNotAdded;
        buddies.OnAddBuddyError += _ => SendInvitationError?.Invoke(Data.SendInvitationErrorStatus.UnknownError);
        buddies.OnAddBuddyByNameError += _ => SendInvitationError?.Invoke(Data.SendInvitationErrorStatus.UnknownError);
        buddies.OnRemoveBuddySuccess += _ => FriendRemoveSuccess?.Invoke();
        buddies.OnRemoveBuddyFailure += _ => FriendRemoveError?.Invoke(Data.RemoveFriendErrorStatus.UnknownError);
        buddies.OnRemoveBuddyError += _ => FriendRemoveError?.Invoke(Data.RemoveFriendErrorStatus.UnknownError);
    }

    void OnNotAdded(FailureResponse failure) => SendInvitationError?.Invoke(StatusOf(failure));

    /// <summary>
    /// Adding by id and by name have separate error codes, which are joined here. Somebody already
    /// on the list is reported as InvitationAlreadyAccepted; whatever is not listed becomes
    /// UnknownError.
    /// </summary>
    public static Data.SendInvitationErrorStatus StatusOf(FailureResponse failure) => failure.Error switch
    {
        Error.AddBuddyErrorCantAddYourself or Error.AddBuddyByNameErrorCantAddYourself => Data.SendInvitationErrorStatus.CannotAddYourself,
        Error.AddBuddyErrorBuddyUserNotFound or Error.AddBuddyByNameErrorBuddyUserNotFound => Data.SendInvitationErrorStatus.PlayerNotFound,
        Error.AddBuddyErrorAlreadyOnBuddyList or Error.AddBuddyByNameErrorAlreadyOnBuddyList => Data.SendInvitationErrorStatus.InvitationAlreadyAccepted,
        _ => Data.SendInvitationErrorStatus.UnknownError,
    };

    /// <summary>By name.</summary>
    public List<PlayerInfo> Friends { get; set; } = [];
    public List<PlayerInfo> InvitationsSent { get; set; } = [];
    public List<PlayerInfo> InvitationsReceived { get; set; } = [];

    public event Action? FriendsRefreshed;

    public void GetAllRelationships()
    {
        // While invitation calls are open the request is dropped, not put off; the caller has to
        // ask again.
        if (waitingForResponseCounter == 0) BuddiesController.Instance.GetBuddies();
    }

    public void BuddiesController_OnGetBuddiesSuccess(GetBuddiesResponse reply)
    {
        // The list is empty from here until the game server has answered, and FriendsRefreshed is
        // raised only then.
        Friends.Clear();
        lastDownloadedBuddies = reply.Buddies ?? [];
        LobbyRestAPI.GetFriendsData(lastDownloadedBuddies.ConvertAll(buddy => buddy.Id), LobbyRestAPI_OnGetFriendDataSuccess);
        // Nobody asks for what is not shown.
        if (InvitationsReceivedRefreshed != null) LobbyRestAPI.GetRelationships(OnInvitationsFound);
    }

    public void LobbyRestAPI_OnGetFriendDataSuccess(string reply)
    {
        // Null means unreadable, and then no refresh is announced. An empty list is a valid answer
        // and goes on to clear the friends.
        if (Read(reply) is not { } friends) return;
        // Two answers may have been on their way.
        Friends.Clear();
        foreach (PlayerInfo friend in friends)
        {
            // The account service's name wins. A friend missing from the last download keeps the
            // name in the reply, and a buddy without a name gets an empty one.
            if (lastDownloadedBuddies.Find(buddy => buddy.Id == friend.PlayerStats.Id) is { } buddy) friend.PlayerStats.Name = buddy.Name ?? "";
            Friends.Add(friend);
        }
        // Sorting has to follow the renaming, as it compares the final names, ignoring case by the
        // rules of the current culture.
        Friends.Sort(static (one, other) => string.Compare(one.PlayerStats.Name, other.PlayerStats.Name, StringComparison.CurrentCultureIgnoreCase));
        FriendsRefreshed?.Invoke();
    }

    /// <summary>
    /// Gives an empty list when the reply holds no list, and null when it cannot be read.
    /// Exceptions other than the two kinds named are passed on.
    /// </summary>
    static List<PlayerInfo>? Read(string reply)
    {
        try
        {
            return GameSerializer.DeserializeObject<List<PlayerInfo>>(reply) ?? [];
        }
        catch (Exception error) when (error is XmlException or InvalidOperationException)
        {
            Log.Warning($"The friends cannot be read: {error.Message}");
            return null;
        }
    }

    public void SendInvitation(Guid playerID) => BuddiesController.Instance.AddBuddy(playerID);
    public void SendInvitation(string playerName) => BuddiesController.Instance.AddBuddy(playerName);

    /// <summary>
    /// The friend leaves the local list before the service answers. FriendsRefreshed is not raised
    /// here; the outcome comes through FriendRemoveSuccess or FriendRemoveError.
    /// </summary>
    public void RemoveFriend(Guid playerID)
    {
        Take(Friends, playerID);
        BuddiesController.Instance.RemoveBuddy(playerID);
    }

    /// <summary>
    /// Empties the lists but leaves the count of open calls alone, since their answers will still
    /// lower it.
    /// </summary>
    public void ClearData()
    {
        Friends.Clear();
        InvitationsReceived.Clear();
        InvitationsSent.Clear();
    }

    public void Clear()
    {
        ClearData();
        ClearEvents();
    }

    /// <summary>Takes the player out of the list, if there.</summary>
    static PlayerInfo? Take(List<PlayerInfo> list, Guid id)
    {
        PlayerInfo? found = Find(list, id);
        if (found != null) list.Remove(found);
        return found;
    }

    static PlayerInfo? Find(List<PlayerInfo> list, Guid id) => list.Find(player => player.PlayerStats.Id == id);
}
