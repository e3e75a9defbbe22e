/*
 * Handles the taps on one person's row in the phone lobby: invite, statistics, spectate, add or
 * remove as a friend. The work goes to the base class, LobbyRestAPI or the shared friends logic,
 * and the answer decides whether a locked button comes back. For friends the row subscribes just
 * before it asks and unsubscribes at the first answer, so it listens only while something is
 * pending. Removal asks a question first, and its yes arrives at RemoveFromFriends.
 */
using Velmor.Analytics;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>A person on phones: a tap opens the row, and what one can do stands in it.</summary>
public sealed partial class PlayerListEntryMobile : PlayerListEntry
{
    static FriendsLogic Friends => LobbyLogic.Instance.FriendsLogic;

    public override void RemoveEntry()
    {
        // The pattern also covers a missing toggle. An open row is closed before the base class
        // takes the entry away.
        if (dropdownToggle is { IsOn: true }) dropdownToggle.IsOn = false;
        base.RemoveEntry();
    }

    public void InviteToGameButton_OnClick()
    {
        inviteToGameButton.Interactable = false;
        InvitePlayer();
    }

    /// <summary>Who is invited has a button that cannot be pressed.</summary>
    private protected override void Tell(string term, bool isGood)
    {
        // Good news leaves the button locked. The row may be gone by the time an answer comes,
        // hence the test before a control is touched.
        if (isGood || this.Alive() == null) return;
        inviteToGameButton.Interactable = true;
        ((PlayerListPanelMobile)lobby.playerListPanel).ShowPopup(Texts.Get("Lobby/UnknownErrorTitle"), Invitations.Named(term, PlayerName));
    }

    public void SeeStatisticsButton_OnClick()
    {
        seeStatisticsButton.Interactable = false;
        Note(ScreenPreviousNavActions.click_show_player_stats);
        // Read before the request, so the reply is shown under the name the row had at the tap.
        string name = PlayerName;
        LobbyRestAPI.GetPlayerStats(playerData.PlayerStats.Id, reply =>
        {
            Data.PlayerStats stats = Data.PlayerStats.FromJson(reply);
            stats.Name = name;
            lobby.ShowStats(stats);
            seeStatisticsButton.Interactable = true;
        });
    }

    public void SpectateButton_OnClick()
    {
        spectateButton.Interactable = PlayerInfo.me.CurrentLobbyRoom != null;   // a question comes first, and the answer may be no
        Spectate();
    }

    public void AddBuddyButton_OnClick()
    {
        // Listening starts before the request, so that no answer can come unheard. Success leaves
        // the button locked; only an error gives it back.
        Friends.SendInvitationSuccess += FriendsLogic_SendInvitationSuccess;
        Friends.SendInvitationError += FriendsLogic_SendInvitationError;
        Friends.FriendAddedSuccess += FriendsLogic_AddFriendSuccess;
        AddToFriends();
        addBuddyButton.Interactable = false;
    }

    void StopWaitingForAdding()
    {
        Friends.SendInvitationSuccess -= FriendsLogic_SendInvitationSuccess;
        Friends.SendInvitationError -= FriendsLogic_SendInvitationError;
        Friends.FriendAddedSuccess -= FriendsLogic_AddFriendSuccess;
    }

    void FriendsLogic_SendInvitationSuccess() => StopWaitingForAdding();

    void FriendsLogic_AddFriendSuccess(int playerId)
    {
        StopWaitingForAdding();
        // Logs one more than the list holds at this moment: 5 when it has 4. Removal logs the
        // count as it stands.
        AnalyticsEventLogger.Instance.LogFriendManagement(ActionsOnFriend.add, $"{playerId}", Friends.Friends.Count + 1);
    }

    void FriendsLogic_SendInvitationError(Data.SendInvitationErrorStatus status)
    {
        StopWaitingForAdding();
        addBuddyButton.Interactable = true;
    }

    public void RemoveBuddyButton_OnClick() => ShowRemoveFriendPanel();

    /// <summary>The question was answered with yes.</summary>
    public override void RemoveFromFriends() => RemoveBuddy();

    public void RemoveBuddy()
    {
        Friends.FriendRemoveSuccess += FriendsLogic_FriendRemoveSuccess;
        Friends.FriendRemoveError += FriendsLogic_FriendRemoveError;
        Friends.RemoveFriend(playerData.PlayerStats.Id);
        removeBuddyButton.Interactable = false;
    }

    void StopWaitingForRemoving()
    {
        Friends.FriendRemoveSuccess -= FriendsLogic_FriendRemoveSuccess;
        Friends.FriendRemoveError -= FriendsLogic_FriendRemoveError;
    }

    void FriendsLogic_FriendRemoveSuccess()
    {
        StopWaitingForRemoving();
        AnalyticsEventLogger.Instance.LogFriendManagement(ActionsOnFriend.remove, $"{playerData.PlayerStats.Id}", Friends.Friends.Count);
    }

    void FriendsLogic_FriendRemoveError(Data.RemoveFriendErrorStatus status)
    {
        StopWaitingForRemoving();
        removeBuddyButton.Interactable = true;
    }
}
