/*
 * One row of the friend requests, used for those received as well as those sent. Make builds all
 * the buttons, and Init fills in the player and shows either Accept and Reject or Cancel. Each
 * answer follows one path: listen to the events of FriendsLogic, lock the buttons, send the
 * request, and on success or error stop listening and unlock. The row neither removes itself nor
 * changes the list.
 */
namespace Velmor.Multiplayer;

/// <summary>Somebody who wants to be a friend, or whom one has asked.</summary>
public sealed class InvitationToBuddiesEntryMobile : Component
{
    const float Height = 48, ButtonSize = 40;

    Lobby lobby = null!;
    Label playerNameLabel = null!;

    public PlayerInfo PlayerData { get; private set; } = null!;
    public Button AcceptButton { get; private set; } = null!;
    public Button RejectButton { get; private set; } = null!;
    public Button CancelButton { get; private set; } = null!;
    public Button SeeStatisticsButton { get; private set; } = null!;

    static FriendsLogic Friends => LobbyLogic.Instance.FriendsLogic;

    public static InvitationToBuddiesEntryMobile Make(SceneObject content)
    {
        SceneObject row = Skin.DarkPlate(content, "Invitation");
        // The minimum keeps a crowded layout from squeezing the row.
        row.Sized(-1, Height).Get<LayoutElement>()!.MinHeight = Height;
        var entry = row.Add<InvitationToBuddiesEntryMobile>();
        entry.playerNameLabel = Skin.Text(row, "Name", size: 15).At(14, 0, 146, Height);
        entry.playerNameLabel.Font = "BodyBold";
        // Markup in a player's name is shown as plain characters instead of being carried out.
        entry.playerNameLabel.Rich = entry.playerNameLabel.Wrap = false;
        entry.playerNameLabel.AutoSize = (9, 15);
        entry.SeeStatisticsButton = Sign("Statistics", "Chart", 162, entry.SeeStatisticsButton_OnClick);
        entry.AcceptButton = Sign("Accept", "Check", 210, entry.AcceptButton_OnClick);
        entry.RejectButton = Sign("Reject", "Close", 258, entry.RejectButton_OnClick);
        // Takes the same place as Reject; Init shows only one of the two.
        entry.CancelButton = Sign("Cancel", "Close", 258, entry.CancelButton_OnClick);
        return entry;

        Button Sign(string name, string sign, float x, Action clicked)
        {
            Button button = Skin.IconButton(row, name, sign).At(x, (Height - ButtonSize) / 2, ButtonSize, ButtonSize);
            button.Click.Bind(clicked);
            return button;
        }
    }

    /// <param name="showCancelButton">one has asked oneself</param>
    public void Init(Lobby lobby, PlayerInfo player, bool showCancelButton)
    {
        (this.lobby, PlayerData) = (lobby, player);
        playerNameLabel.Text = player.PlayerStats.Name ?? "";
        AcceptButton.Object.SetActive(!showCancelButton);
        RejectButton.Object.SetActive(!showCancelButton);
        CancelButton.Object.SetActive(showCancelButton);
    }

    /// <summary>
    /// Read from PlayerData at each use, so it follows the latest Init and must not be asked for
    /// before the first.
    /// </summary>
    Guid Id => PlayerData.PlayerStats.Id;

    public void AcceptButton_OnClick()
    {
        // Listening starts before the request goes out, so that even an immediate answer is heard.
        Friends.AcceptInvitationSuccess += OnAccepted;
        Friends.AcceptInvitationError += OnNotAccepted;
        // Locked until the answer, as a second press would add the handlers a second time.
        Answer(false);
        Friends.AcceptInvitation(Id);
    }

    /// <summary>
    /// The status is not looked at: an error ends the wait just as success does.
    /// </summary>
    void OnNotAccepted(Data.AcceptInvitationErrorStatus status) => OnAccepted();

    void OnAccepted()
    {
        // Only one of the two events ends the wait, so both handlers have to go, or the other
        // would linger and pile up with the next press.
        Friends.AcceptInvitationSuccess -= OnAccepted;
        Friends.AcceptInvitationError -= OnNotAccepted;
        Answer(true);
    }

    public void RejectButton_OnClick()
    {
        // Same order as for accepting: listen, lock, send.
        Friends.RejectInvitationSuccess += OnRejected;
        Friends.RejectInvitationError += OnNotRejected;
        Answer(false);
        Friends.RejectInvitation(Id);
    }

    void OnNotRejected(Data.RejectInvitationErrorStatus status) => OnRejected();

    void OnRejected()
    {
        Friends.RejectInvitationSuccess -= OnRejected;
        Friends.RejectInvitationError -= OnNotRejected;
        Answer(true);
    }

    /// <summary>
    /// Both at once, so that an invitation cannot be rejected while its acceptance is under way.
    /// </summary>
    void Answer(bool possible) => AcceptButton.Interactable = RejectButton.Interactable = possible;

    public void CancelButton_OnClick()
    {
        Friends.CancelInvitationSuccess += OnCancelled;
        Friends.CancelInvitationError += OnNotCancelled;
        // Has its own lock, since Answer covers only the buttons of a received invitation.
        CancelButton.Interactable = false;
        Friends.CancelInvitation(Id);
    }

    void OnNotCancelled(Data.CancelInvitationErrorStatus status) => OnCancelled();

    void OnCancelled()
    {
        Friends.CancelInvitationSuccess -= OnCancelled;
        Friends.CancelInvitationError -= OnNotCancelled;
        CancelButton.Interactable = true;
    }

    public void SeeStatisticsButton_OnClick()
    {
        // Locked until the reply has been shown, so repeated taps do not send more requests.
        SeeStatisticsButton.Interactable = false;
        // Kept before the request, because Init may have given the row another player by the time
        // the reply arrives. The statistics in the reply then get this name.
        string? name = PlayerData.PlayerStats.Name;
        LobbyRestAPI.GetPlayerStats(Id, reply =>
        {
            Data.PlayerStats stats = Data.PlayerStats.FromJson(reply);
            stats.Name = name;
            lobby.ShowStats(stats);
            SeeStatisticsButton.Interactable = true;
        });
    }
}
