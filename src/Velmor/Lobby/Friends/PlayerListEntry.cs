/*
 * Holds one person of the list and carries out what the card offers for him: invite, show
 * statistics, watch, add or remove as a friend. Init stores the player's data and may be called
 * again on the same row with newer data, which an open card then takes over. The card reads
 * Options to build its buttons; IsOptionAvailable and OnOptionChose then work with places in that
 * list. Results of an invitation are told through the panel's message.
 */
using Velmor.Analytics;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>A person in the list. A click opens a card with what one can do.</summary>
public partial class PlayerListEntry : ListedRow
{
    /// <summary>
    /// These pick lines of PlayerCard.optionsData, so both have to keep the same order. They are
    /// not the numbers that OnOptionChose takes: a friend's place 3 holds RemoveFromFriendsIndex,
    /// which is 4.
    /// </summary>
    public const int InviteIndex = 0, SeeStatisticsIndex = 1, AddToFriendIndex = 2, SpectateIndex = 3, RemoveFromFriendsIndex = 4;

    static readonly int[] ofFriends = [InviteIndex, SeeStatisticsIndex, SpectateIndex, RemoveFromFriendsIndex];
    static readonly int[] ofPlayers = [InviteIndex, SeeStatisticsIndex, AddToFriendIndex];

    private protected Lobby lobby = null!;
    private protected bool isFriend;
    private protected PlayerInfo playerData = new();
    /// <summary>Asked for once.</summary>
    Data.PlayerStats? playerStats;

    /// <summary>Takes the player off the list of friends.</summary>
    public Action<Guid>? OnBuddyRemove { get; set; }
    public PlayerInfo PlayerData => playerData;
    public string PlayerName => playerData.PlayerStats.Name ?? "";
    public bool IsFriend => isFriend;
    private protected bool IsMine => playerData.PlayerStats.Id == PlayerInfo.me.PlayerStats.Id;

    /// <summary>What the card offers, in its order.</summary>
    public IReadOnlyList<int> Options => isFriend ? ofFriends : ofPlayers;

    public virtual void Init(PlayerInfo player, Lobby lobby, bool friend, bool closeDropdown)
    {
        (this.lobby, isFriend, playerData) = (lobby, friend, player);
        // The flag matters for one's own row alone; for other people an open card is refreshed
        // either way.
        if (closeDropdown && IsMine) dropdown?.Close(this);
        else RefreshDropdowOptions(player);
        Refresh();
        Object.SetActive(true);
    }

    /// <summary>
    /// The card reads PlayerData and not the argument, so Init has to store the new data before
    /// this call.
    /// </summary>
    public void RefreshDropdowOptions(PlayerInfo player) => dropdown?.Refresh(this);

    static FriendsLogic Friends => LobbyLogic.Instance.FriendsLogic;

    /// <summary>
    /// Takes a place in Options, not one of the Index constants. Place 2 is watching for a friend
    /// and adding for others; place 3 exists for friends alone.
    /// </summary>
    public virtual bool IsOptionAvailable(int option) => option switch
    {
        0 => CanInvite(),
        1 => CanSeeStats(),
        2 => isFriend ? CanSpectate() : CanAddToFriends(),
        3 => true,
        _ => false,
    };

    /// <summary>
    /// Needs a room of one's own to invite into, besides a player who is free.
    /// </summary>
    public bool CanInvite() => PlayerInfo.me.CurrentLobbyRoom != null && Invitations.IsFree(playerData);
    public static bool CanSeeStats() => true;
    /// <summary>Of a match that he may not watch, such as a private one, the server names no id.</summary>
    public bool CanSpectate() => playerData is { PlayerStatus: Data.PlayerStatus.InGame, RoomId: not "" };
    public bool CanAddToFriends() => !Friends.Friends.Exists(friend => friend.PlayerStats.Id == playerData.PlayerStats.Id);

    /// <summary>
    /// Takes the same places as IsOptionAvailable, so a change in the order of ofFriends or
    /// ofPlayers has to be made in both switches. Other numbers do nothing.
    /// </summary>
    public void OnOptionChose(int option)
    {
        switch (option)
        {
            case 0: InvitePlayer(); break;
            case 1: SeeStatistics(); break;
            case 2 when isFriend: Spectate(); break;
            case 2: AddToFriends(); break;
            case 3: RemoveFromFriends(); break;
        }
    }

    public void InvitePlayer()
    {
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.inviteSent;
        LobbyRestAPI.InvitePlayer(playerData.PlayerStats.Id,
            _ => Tell("Lobby/InvitationSent", isGood: true),
            error => Tell(Invitations.ReasonOf(error, playerData), isGood: false));
    }

    private protected virtual void Tell(string term, bool isGood) => lobby.playerListPanel.ShowMessage(Invitations.Named(term, PlayerName), isGood);

    public void SeeStatistics()
    {
        // Init leaves the stored answer alone, so it serves as long as the row lives.
        if (playerStats != null)
        {
            lobby.ShowStats(playerStats);
            return;
        }
        // Taken before the request, as Init may replace playerData while the answer is on its way.
        string name = PlayerName;
        LobbyRestAPI.GetPlayerStats(playerData.PlayerStats.Id, reply =>
        {
            playerStats = Data.PlayerStats.FromJson(reply);
            playerStats.Name = name;
            lobby.ShowStats(playerStats);
        });
    }

    public void Spectate() => lobby.SpectateGame(-1, playerData.RoomId);
    public void AddToFriends() => Friends.SendInvitation(playerData.PlayerStats.Id);

    public virtual void RemoveFromFriends()
    {
        Guid id = playerData.PlayerStats.Id;
        // Counted before the removal is asked for, so the number still includes this friend.
        AnalyticsEventLogger.Instance.LogFriendManagement(ActionsOnFriend.remove, $"{id}", Friends.Friends.Count);
        // The panel sets this handler on rows of friends; without one nothing is sent.
        OnBuddyRemove?.Invoke(id);
    }

    public void ShowRemoveFriendPanel() => lobby.ShowRemoveFriendPanel(this);

    public virtual void RemoveEntry()
    {
        // Has to come before Destroy, so that the card does not hold on to a row that is gone.
        dropdown?.Close(this);
        Object.Destroy();
    }

    public static string PlayerStatusToLocalizedString(Data.PlayerStatus status) => Texts.Get(status switch
    {
        Data.PlayerStatus.Offline => "Lobby/Offline",
        Data.PlayerStatus.InRoom => "Lobby/InRoom",
        Data.PlayerStatus.InGame => "Lobby/InGame",
        _ => "Lobby/InLobby",
    });
}
