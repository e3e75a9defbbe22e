/*
 * Keeps the invitation lists in step with the game server while the player answers or withdraws
 * invitations. Accepting, rejecting and cancelling take the entry out first, announce the changed
 * list and then send the call through Ask; a refusal puts the entry back and announces the list
 * again. Ask also counts the calls under way, and while there are some, downloaded lists are
 * ignored, because they could bring back an entry that was just removed.
 */
namespace Velmor.Multiplayer;

/// <summary>Invitations to become friends. The lists change at once and are mended when the server refuses.</summary>
public sealed partial class FriendsLogic
{
    /// <summary>
    /// A listener on InvitationsReceivedRefreshed is also what makes the friends download fetch the
    /// invitations.
    /// </summary>
    public event Action? InvitationsSentRefreshed, InvitationsReceivedRefreshed;
    public event Action? SendInvitationSuccess, FriendRemoveSuccess;
    public event Action? AcceptInvitationSuccess, RejectInvitationSuccess, SetAsDisplayedSuccess, CancelInvitationSuccess;
    public event Action<Data.SendInvitationErrorStatus>? SendInvitationError;
    public event Action<Data.RemoveFriendErrorStatus>? FriendRemoveError;
    public event Action<Data.AcceptInvitationErrorStatus>? AcceptInvitationError;
    public event Action<int>? FriendAddedSuccess;
    public event Action<Data.RejectInvitationErrorStatus>? RejectInvitationError;
    public event Action<Data.SetAsDisplayedErrorStatus>? SetAsDisplayedError;
    public event Action<Data.CancelInvitationErrorStatus>? CancelInvitationError;

    void OnInvitationsFound(string reply)
    {
        // An answer that arrives while a call is open, or that cannot be read, leaves both lists
        // as they are.
        if (waitingForResponseCounter > 0 || Read(reply) is not { } invitations) return;
        InvitationsReceived = invitations.FindAll(static player => player.RelationshipType == Data.RelationshipType.InvitationReceived);
        InvitationsSent = invitations.FindAll(static player => player.RelationshipType == Data.RelationshipType.InvitationSent);
        // Raised only after both lists are replaced, so a handler of either event sees the new
        // state of both.
        InvitationsReceivedRefreshed?.Invoke();
        InvitationsSentRefreshed?.Invoke();
    }

    public void SetAsDisplayed(Guid playerId)
    {
        // The invitation may be missing from the list; the call is sent all the same, and only the
        // local marking is left out.
        Data.Invitation? invitation = Find(InvitationsReceived, playerId)?.Invitation;
        if (invitation != null) invitation.Status = Data.InvitationStatus.Displayed;
        Ask(LobbyRestAPI.FriendSetAsDisplayed, playerId, () => SetAsDisplayedSuccess?.Invoke(), error =>
        {
            if (invitation != null) invitation.Status = Data.InvitationStatus.NotDisplayed;
            SetAsDisplayedError?.Invoke(GetErrorStatusFromResponse(error, Data.SetAsDisplayedErrorStatus.UnknownError));
        });
    }

    public void AcceptInvitation(Guid playerId)
    {
        PlayerInfo? invitation = Take(InvitationsReceived, playerId);
        InvitationsReceivedRefreshed?.Invoke();
        Ask(LobbyRestAPI.FriendAcceptInvitation, playerId, () => AcceptInvitationSuccess?.Invoke(), error =>
        {
            // Reads the property again, so the entry goes into the list that is current when the
            // refusal arrives.
            PutBack(InvitationsReceived, invitation);
            InvitationsReceivedRefreshed?.Invoke();
            AcceptInvitationError?.Invoke(GetErrorStatusFromResponse(error, Data.AcceptInvitationErrorStatus.UnknownError));
        });
    }

    public void RejectInvitation(Guid playerId)
    {
        PlayerInfo? invitation = Take(InvitationsReceived, playerId);
        InvitationsReceivedRefreshed?.Invoke();
        Ask(LobbyRestAPI.FriendDeclineInvitation, playerId, () => RejectInvitationSuccess?.Invoke(), error =>
        {
            PutBack(InvitationsReceived, invitation);
            InvitationsReceivedRefreshed?.Invoke();
            RejectInvitationError?.Invoke(GetErrorStatusFromResponse(error, Data.RejectInvitationErrorStatus.UnknownError));
        });
    }

    public void CancelInvitation(Guid playerId)
    {
        PlayerInfo? invitation = Take(InvitationsSent, playerId);
        InvitationsSentRefreshed?.Invoke();
        Ask(LobbyRestAPI.FriendCancelInvitation, playerId, () => CancelInvitationSuccess?.Invoke(), error =>
        {
            PutBack(InvitationsSent, invitation);
            InvitationsSentRefreshed?.Invoke();
            CancelInvitationError?.Invoke(GetErrorStatusFromResponse(error, Data.CancelInvitationErrorStatus.UnknownError));
        });
    }

    /// <summary>
    /// Counts the call before sending it and takes it off before the callbacks run. With one call
    /// open, the count goes from 1 to 0 first, so a success handler that calls GetAllRelationships
    /// gets through and is not turned away.
    /// </summary>
    void Ask(Action<Guid, Action<string>, Action<GameServerError>> call, Guid playerId, Action onSuccess, Action<string> onError)
    {
        waitingForResponseCounter++;
        call(playerId, _ =>
        {
            waitingForResponseCounter--;
            onSuccess();
        }, error =>
        {
            waitingForResponseCounter--;
            onError(error.Message);
        });
    }

    static void PutBack(List<PlayerInfo> list, PlayerInfo? invitation)
    {
        // Nothing is added if nothing was taken out or if the player is in the list again. The
        // entry returns at the end, not at its old place.
        if (invitation != null && Find(list, invitation.PlayerStats.Id) == null) list.Add(invitation);
    }

    /// <summary>The reason in the message of a refusal.</summary>
    public static T GetErrorStatusFromResponse<T>(string response, T defaultStatus) where T : struct, Enum => Refusal.StatusIn(response, defaultStatus);

    /// <summary>
    /// Drops the listeners of this object's own events. The subscriptions to BuddiesController made
    /// in the constructor stay.
    /// </summary>
    public void ClearEvents()
    {
        FriendsRefreshed = InvitationsSentRefreshed = InvitationsReceivedRefreshed = null;
        SendInvitationSuccess = FriendRemoveSuccess = null;
        AcceptInvitationSuccess = RejectInvitationSuccess = SetAsDisplayedSuccess = CancelInvitationSuccess = null;
        (SendInvitationError, FriendRemoveError) = (null, null);
        (AcceptInvitationError, FriendAddedSuccess) = (null, null);
        (RejectInvitationError, SetAsDisplayedError, CancelInvitationError) = (null, null, null);
    }
}
