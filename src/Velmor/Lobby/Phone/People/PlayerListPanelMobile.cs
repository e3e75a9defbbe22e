/*
 * Keeps the lists of the People page in step with the friends logic. Its events lead to the
 * Refresh methods, which compare the rows on show with the current data by player id, remove rows
 * whose person is gone and insert rows for newcomers at their index. The rows of friends and of
 * both kinds of invitation are held in lists of this class, those made by the Create methods in
 * playersInLobby. Errors end in one pop-up with a single button.
 */
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>People on phones: who is in the lobby, the friends, and who asks to become one.</summary>
public sealed partial class PlayerListPanelMobile : PlayerListPanel
{
    /// <summary>
    /// Both this and the invitation lists below mirror the rows under their content objects, so a
    /// row has to enter or leave the list and the screen together.
    /// </summary>
    readonly List<PlayerListEntryMobile> friendEntries = [];
    readonly List<InvitationToBuddiesEntryMobile> invitationsReceivedEntries = [], invitationsSentEntries = [];

    /// <summary>All listeners end with <see cref="FriendsLogic.Clear"/>.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        friendsLogic.FriendsRefreshed += FriendsLogic_FriendsRefreshed;
        friendsLogic.InvitationsSentRefreshed += FriendsLogic_InvitationsSentRefreshed;
        friendsLogic.InvitationsReceivedRefreshed += FriendsLogic_InvitationsReceivedRefreshed;
        friendsLogic.SendInvitationSuccess += RefreshAll;
        friendsLogic.AcceptInvitationSuccess += RefreshAll;
        // Handlers run in the order they were added: the lists are first drawn from what is known,
        // then the relationships are requested. The same holds for a cancelled invitation.
        friendsLogic.AcceptInvitationSuccess += friendsLogic.GetAllRelationships;
        friendsLogic.RejectInvitationSuccess += RefreshAll;
        friendsLogic.CancelInvitationSuccess += RefreshAll;
        friendsLogic.CancelInvitationSuccess += friendsLogic.GetAllRelationships;
        friendsLogic.FriendRemoveSuccess += RefreshAll;
        // These lambdas have no name by which they could be unsubscribed, so they depend on the
        // clearing named above.
        friendsLogic.SendInvitationError += status => ShowErrorPopup($"{status}");
        friendsLogic.AcceptInvitationError += status => ShowErrorPopup($"{status}");
        friendsLogic.RejectInvitationError += status => ShowErrorPopup($"{status}");
        friendsLogic.CancelInvitationError += status => ShowErrorPopup($"{status}");
        friendsLogic.FriendRemoveError += status => ShowErrorPopup($"{status}");
        // Draws what the friends logic already holds, since the events only tell of later changes.
        RefreshAll();
    }

    void FriendsLogic_FriendsRefreshed() => RefreshFriends(friendsLogic.Friends);
    void FriendsLogic_InvitationsSentRefreshed() => RefreshInvitationsSent(friendsLogic.InvitationsSent);
    void FriendsLogic_InvitationsReceivedRefreshed() => RefreshInvitationsReceived(friendsLogic.InvitationsReceived);

    void RefreshAll()
    {
        FriendsLogic_FriendsRefreshed();
        FriendsLogic_InvitationsSentRefreshed();
        FriendsLogic_InvitationsReceivedRefreshed();
    }

    protected override void CreatePlayerEntry(PlayerInfo playerInfo)
    {
        PlayerListEntryMobile entry = PlayerListEntryMobile.Make(playersContent, playerContentToggleGroup, friend: false);
        entry.Init(playerInfo, lobby, friend: false, closeDropdown: true);
        // Filed under the player's id, by which the row is found again.
        playersInLobby[playerInfo.PlayerStats.Id] = entry;
    }

    protected override void CreateFriendEntry(PlayerInfo friend)
    {
        PlayerListEntryMobile entry = PlayerListEntryMobile.Make(friendsContent, friendsContentToggleGroup, friend: true);
        entry.Init(friend, lobby, friend: true, closeDropdown: true);
        entry.OnBuddyRemove = PlayerListEntry_OnBuddyRemove;
        playersInLobby[friend.PlayerStats.Id] = entry;
    }

    public override void AddFriend()
    {
        Play(SoundEnum.GuiChatButton);
        // A name of blanks alone becomes empty and is not sent, though the click still sounds. The
        // field is emptied as soon as a name goes out, without waiting for the answer.
        string name = addFriendName.Text.Trim();
        if (name == "") return;
        addFriendName.Text = "";
        friendsLogic.SendInvitation(name);
    }

    public void RefreshFriends(List<PlayerInfo> friends)
    {
        // FindAll returns a list of its own, so friendEntries can shrink inside the loop.
        foreach (PlayerListEntryMobile gone in friendEntries.FindAll(entry => !friends.Exists(friend => IsOf(entry.PlayerData, friend))))
        {
            friendEntries.Remove(gone);
            gone.RemoveEntry();
        }
        // With rows for 1 and 2 and friends 1, 4, 2, only 4 is new and goes in at index 1, giving
        // 1, 4, 2. Ids must be distinct: a duplicate adds no row, so a later Insert could point
        // past the end of the list. A known row is updated where it stands and is not moved.
        for (int i = 0; i < friends.Count; i++)
        {
            PlayerInfo friend = friends[i];
            if (friendEntries.Find(entry => IsOf(entry.PlayerData, friend)) is { } known)
            {
                // The data is renewed without asking the row to close, so a refresh does not shut
                // what somebody has just opened.
                known.Init(friend, lobby, friend: true, closeDropdown: false);
                continue;
            }
            PlayerListEntryMobile entry = PlayerListEntryMobile.Make(friendsContent, friendsContentToggleGroup, friend: true);
            entry.Transform.SiblingIndex = i;
            entry.Init(friend, lobby, friend: true, closeDropdown: true);
            friendEntries.Insert(i, entry);
        }
        noBuddiesLabel.SetActive(friendEntries.Count == 0);
    }

    public void RefreshInvitationsReceived(List<PlayerInfo> invitations)
    {
        Refresh(invitationsReceivedEntries, invitations, invitationsReceivedContent, showCancelButton: false);
        // The badge sits on the People tab, outside this panel, and counts only what was received.
        // Three invitations show "3"; none hides it.
        invitationsNotificationBadge.SetActive(invitationsReceivedEntries.Count > 0);
        invitationsNotificationBadgeLabel.Text = $"{invitationsReceivedEntries.Count}";
        noInvitationsReceivedLabel.SetActive(invitationsReceivedEntries.Count == 0);
    }

    public void RefreshInvitationsSent(List<PlayerInfo> invitations)
    {
        Refresh(invitationsSentEntries, invitations, invitationsSentContent, showCancelButton: true);
        noInvitationsSentLabel.SetActive(invitationsSentEntries.Count == 0);
    }

    /// <summary>
    /// Serves both kinds of invitation; the caller passes the row list and the content that belong
    /// together. Unlike a friend's row, a known invitation is left untouched, because only a new
    /// row gets Init. Here, too, ids must be distinct for the insert positions to hold.
    /// </summary>
    void Refresh(List<InvitationToBuddiesEntryMobile> entries, List<PlayerInfo> invitations, SceneObject content, bool showCancelButton)
    {
        foreach (InvitationToBuddiesEntryMobile gone in entries.FindAll(entry => !invitations.Exists(player => IsOf(entry.PlayerData, player))))
        {
            entries.Remove(gone);
            gone.Object.Destroy();
        }
        for (int i = 0; i < invitations.Count; i++)
        {
            if (entries.Exists(entry => IsOf(entry.PlayerData, invitations[i]))) continue;
            InvitationToBuddiesEntryMobile entry = InvitationToBuddiesEntryMobile.Make(content);
            entry.Transform.SiblingIndex = i;
            entry.Init(lobby, invitations[i], showCancelButton);
            entries.Insert(i, entry);
        }
    }

    /// <summary>
    /// Compares ids and not objects, so that a new PlayerInfo for the same person still finds its
    /// row.
    /// </summary>
    static bool IsOf(PlayerInfo one, PlayerInfo other) => one.PlayerStats.Id == other.PlayerStats.Id;

    /// <param name="errorStatus">the name of a status, which its texts bear, too</param>
    public void ShowErrorPopup(string errorStatus) => ShowPopup(Texts.Get($"Lobby/{errorStatus}Title"), Texts.Get($"Lobby/{errorStatus}Content"));

    public void ShowPopup(string title, string text)
    {
        // The same pop-up serves each message, so Reset comes before the title, button and handler
        // are set; run afterwards it would act on the new ones.
        basicPopup.Reset();
        basicPopup.Initialize(title, text, 1);
        basicPopup.InitializeButton(0, Texts.Get("Lobby/OkButton"), MenuPopupUI.ButtonColor.Green);
        basicPopup.OnClickButton0 += ClosePopup;
        basicPopup.Show();
    }

    public void ClosePopup() => basicPopup.Hide();

    /// <summary>What goes wrong opens the pop-up, and the rest is seen in the lists.</summary>
    public override void ShowMessage(string text, bool isGood) { }
}
