/*
 * Keeps the rows of the open tab in step with two stores: the players of the lobby and the
 * player's friends. Routines run by the lobby fetch both, and the stores' events lead to
 * RefreshPlayersList or RefreshFriendsList, where ShowRows reuses, adds, removes and orders rows.
 * Messages about a single player come in through AddNewPlayer and RemovePlayer, which change the
 * store first and the rows after it. Adding and removing friends goes to BuddiesController, whose
 * answers come back to the handlers at the end. OnCreated subscribes to all this and
 * RemoveDelegates has to undo it.
 */
using Multiplayer.AuthApi;
using Velmor.Analytics;
using Velmor.Multiplayer.AuthApi.Models;
using Velmor.Multiplayer.Messages;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>The people in the lobby and the player's friends, each in a tab.</summary>
public partial class PlayerListPanel : Component, IPlayerList
{
    const float SecondsBetweenRefreshes = 5;

    /// <summary>
    /// Rows of whichever tab is open, friends included, by the player's id.
    /// </summary>
    private protected readonly Dictionary<Guid, PlayerListEntry> playersInLobby = [];
    protected FriendsLogic friendsLogic = null!;
    bool friendsPanelActive;
    /// <summary>The answer of the account service does not name him.</summary>
    string typedFriend = "";
    Routine? friendsRoutine, playersRoutine;

    static PlayerListLogic Players => LobbyLogic.Instance.PlayersListLogic;
    static BuddiesController Buddies => BuddiesController.Instance;

    protected override void OnCreated()
    {
        playersInLobbyAmount.Text = Texts.Get("Lobby/PlayersInLobby");
        friendsLogic = LobbyLogic.Instance.FriendsLogic;
        Players.PlayersListDownloaded += RefreshPlayersList;
        friendsLogic.FriendsRefreshed += RefreshFriendsList;
        Buddies.OnAddBuddyByNameSuccess += OnAddedByName;
        Buddies.OnAddBuddySuccess += OnAdded;
        Buddies.OnRemoveBuddySuccess += OnRemoved;
        Buddies.OnAddBuddyByNameFailure += OnFailure;
        Buddies.OnAddBuddyFailure += OnFailure;
        Buddies.OnRemoveBuddyFailure += OnFailure;
        Buddies.OnAddBuddyByNameError += OnError;
        Buddies.OnAddBuddyError += OnError;
        Buddies.OnRemoveBuddyError += OnError;
    }

    /// <summary>
    /// Mirrors OnCreated line by line: a handler added there has to be taken off here, or the
    /// shared instances go on calling this panel. It needs friendsLogic, so OnCreated must have
    /// run.
    /// </summary>
    public void RemoveDelegates()
    {
        Players.PlayersListDownloaded -= RefreshPlayersList;
        friendsLogic.FriendsRefreshed -= RefreshFriendsList;
        Buddies.OnAddBuddyByNameSuccess -= OnAddedByName;
        Buddies.OnAddBuddySuccess -= OnAdded;
        Buddies.OnRemoveBuddySuccess -= OnRemoved;
        Buddies.OnAddBuddyByNameFailure -= OnFailure;
        Buddies.OnAddBuddyFailure -= OnFailure;
        Buddies.OnRemoveBuddyFailure -= OnFailure;
        Buddies.OnAddBuddyByNameError -= OnError;
        Buddies.OnAddBuddyError -= OnError;
        Buddies.OnRemoveBuddyError -= OnError;
    }

    /// <summary>They run as long as the lobby does, not only while the panel is shown.</summary>
    public void StartDownloadRoutines()
    {
        // Keeps a second start from leaving two loops at work. The players are then fetched from
        // the beginning, as DownloadPlayerList clears its store first.
        StopDownloadRoutines();
        friendsRoutine = lobby.StartRoutine(RefreshFriends());
        playersRoutine = lobby.StartRoutine(Players.DownloadPlayerList());
    }

    public void StopDownloadRoutines()
    {
        friendsRoutine?.Stop();
        playersRoutine?.Stop();
    }

    IEnumerator RefreshFriends()
    {
        // Ends by itself once disconnected; otherwise it runs until StopDownloadRoutines.
        while (!MultiplayerController.Instance.Disconnected)
        {
            friendsLogic.GetAllRelationships();
            yield return Wait.RealSeconds(SecondsBetweenRefreshes);
        }
    }

    // ---- tabs --------------------------------------------------------------------------------------------------

    void OnTabChosen(int tab)
    {
        if (tab == 0) OnPlayersTabStateChanged(true);
        else OnFriendsTabStateChanged(true);
    }

    /// <summary>
    /// The tab that is being left reports false and needs nothing, since opening the other one
    /// replaces the rows.
    /// </summary>
    public void OnPlayersTabStateChanged(bool state)
    {
        if (state) Open(friends: false);
    }

    public void OnFriendsTabStateChanged(bool state)
    {
        if (state) Open(friends: true);
    }

    void Open(bool friends)
    {
        Play(SoundEnum.GuiUpperBeltClick);
        card?.Close();
        // Set before the calls below: ShowTab places the message and the list by it, and the
        // refreshing methods do nothing to the rows of a tab that is not open.
        friendsPanelActive = friends;
        ShowTab(friends);
        addFriendName.Text = "";
        if (friends) RefreshFriendsList();
        else RefreshPlayersList();
    }

    // ---- rows --------------------------------------------------------------------------------------------------

    /// <summary>Runs whichever tab is open: then the other list is left alone.</summary>
    public void RefreshPlayersList()
    {
        if (!friendsPanelActive) ShowRows(Players.Players.Values, CreatePlayerEntry);
        // Also while friends are shown, because the number stands on the tab itself.
        UpdatePlayersInLobbyText(Players.Players.Count);
    }

    public void RefreshFriendsList()
    {
        if (friendsPanelActive) ShowRows(friendsLogic.Friends, CreateFriendEntry);
    }

    /// <summary>Who is listed already keeps the row: nothing flickers, and an open card stays open.</summary>
    void ShowRows(IReadOnlyCollection<PlayerInfo> players, Action<PlayerInfo> create)
    {
        HashSet<Guid> wanted = [.. players.Select(static player => player.PlayerStats.Id)];
        // Goes through a copy, as the loop takes rows out of the dictionary.
        foreach ((Guid id, PlayerListEntry entry) in playersInLobby.ToArray())
        {
            // Somebody may be in both lists. After a change of tab his row still has to go, as it
            // was laid out and given its options for the other kind.
            if (wanted.Contains(id) && entry.IsFriend == friendsPanelActive) continue;
            RemoveEntry(entry);
            playersInLobby.Remove(id);
        }
        int place = 0;
        foreach (PlayerInfo player in players)
        {
            Guid id = player.PlayerStats.Id;
            if (playersInLobby.TryGetValue(id, out PlayerListEntry? entry)) entry.Init(player, lobby, friendsPanelActive, closeDropdown: false);
            else create(player);
            // Relies on create having put the row into the dictionary, or the lookup throws. New
            // rows are added at the end and moved here: if B is new among A, B and C, it goes to
            // place 1.
            playersInLobby[id].Transform.SiblingIndex = place++;
        }
        noFriends?.SetActive(friendsPanelActive && players.Count == 0);
    }

    /// <summary>
    /// An override has to enter its row in playersInLobby, as AddEntry does, because ShowRows looks
    /// it up right afterwards.
    /// </summary>
    protected virtual void CreatePlayerEntry(PlayerInfo playerInfo) => AddEntry(playerInfo, friend: false);

    protected virtual void CreateFriendEntry(PlayerInfo friend) => AddEntry(friend, friend: true).OnBuddyRemove = PlayerListEntry_OnBuddyRemove;

    PlayerListEntry AddEntry(PlayerInfo player, bool friend)
    {
        PlayerListEntry entry = PlayerListEntry.Make(content, card!, friend);
        entry.Init(player, lobby, friend, closeDropdown: true);
        return playersInLobby[player.PlayerStats.Id] = entry;
    }

    public void RemoveEntry(PlayerListEntry entry)
    {
        entry.OnBuddyRemove = null;
        entry.RemoveEntry();
    }

    /// <summary>
    /// The store is changed on either tab, so the players' tab is right when it is next opened.
    /// Rows are touched only while it is open: a known player's row is updated, a new one added.
    /// </summary>
    public void AddNewPlayer(PlayerInfo player)
    {
        Players.AddNewPlayer(player);
        if (!friendsPanelActive)
        {
            if (playersInLobby.TryGetValue(player.PlayerStats.Id, out PlayerListEntry? entry)) entry.Init(player, lobby, friend: false, closeDropdown: true);
            else CreatePlayerEntry(player);
        }
        UpdatePlayersInLobbyText(Players.Players.Count);
        // Of oneself one hears only when a match has changed one's results.
        if (player.PlayerStats.Id == PlayerInfo.me.PlayerStats.Id) LobbyLogic.Instance.GetCurrentPlayerStats();
    }

    public void RemovePlayer(Guid id)
    {
        Players.RemovePlayer(id);
        // On the friends' tab the row stays: leaving the lobby does not end a friendship.
        if (!friendsPanelActive) RemoveRow(id);
        UpdatePlayersInLobbyText(Players.Players.Count);
    }

    void RemoveRow(Guid id)
    {
        if (playersInLobby.Remove(id, out PlayerListEntry? entry)) RemoveEntry(entry);
    }

    protected virtual void UpdatePlayersInLobbyText(int amount) => playersInLobbyAmount.Text = $"{Texts.Get("Lobby/PlayersInLobby")} {amount}";
    protected virtual void UpdateFriendsOnlineText(int amount) { }

    // ---- friends -----------------------------------------------------------------------------------------------

    public virtual void AddFriend()
    {
        Play(SoundEnum.GuiChatButton);
        string name = addFriendName.Text.Trim();
        // Blanks alone count as no name; nothing is sent and the field is left as it is.
        if (name == "") return;
        addFriendName.Text = "";
        ShowMessage("", isGood: true);
        // Set before the request, since OnAddedByName reads it when the answer comes.
        typedFriend = name;
        Buddies.AddBuddy(name);
    }

    public void PlayerListEntry_OnBuddyRemove(Guid id) => Buddies.RemoveBuddy(id);

    void OnAddedByName(AddBuddyByNameResponse reply) => OnAdded(reply.BuddyId, typedFriend);
    /// <summary>
    /// This answer brings an id without a name, so the name is looked up among the players in the
    /// lobby; it is null for somebody who is not there.
    /// </summary>
    void OnAdded(AddBuddyResponse reply) => OnAdded(reply.BuddyId, Players.Players.GetValueOrDefault(reply.BuddyId ?? default)?.PlayerStats.Name);

    void OnAdded(Guid? id, string? name)
    {
        ShowMessage(Invitations.Named("Lobby/FriendAdded", name), isGood: true);
        // The list has not been fetched again yet, so the new friend is counted by hand: with 4
        // known friends, 5 is logged.
        AnalyticsEventLogger.Instance.LogFriendManagement(ActionsOnFriend.add, $"{id}", friendsLogic.Friends.Count + 1);
        friendsLogic.GetAllRelationships();
    }

    void OnRemoved(RemoveBuddyResponse reply)
    {
        // Removes the row at once, without waiting for the new list. On the players' tab the same
        // id may belong to somebody still in the lobby, whose row has to stay.
        if (friendsPanelActive) RemoveRow(reply.BuddyId);
        friendsLogic.GetAllRelationships();
    }

    /// <summary>The account service leaves it to the screens to say that nobody has this name.</summary>
    void OnFailure(FailureResponse failure)
    {
        string reasons = failure.GetErrorsString().TrimEnd();
        // The service's own reasons go first. If they are empty or blank, the text is chosen by
        // the status of the failure.
        ShowMessage(reasons != "" ? reasons : Texts.Get($"Lobby/{FriendsLogic.StatusOf(failure)}Content"), isGood: false);
    }

    /// <summary>
    /// The details go to the log, while the player reads a general text.
    /// </summary>
    void OnError(Exception error)
    {
        Log.Warning($"The list of friends cannot be changed: {error.Message}");
        ShowMessage(Texts.Get("Lobby/UnknownErrorContent"), isGood: false);
    }
}
