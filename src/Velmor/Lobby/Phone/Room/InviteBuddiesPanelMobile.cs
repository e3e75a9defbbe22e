/*
 * Lists the lobby's players in a window from which one or more can be invited into the room. Show
 * rebuilds the rows from the lobby's player list, OnFrame keeps the button and the empty message
 * in step with them, and InviteButtonClick sends one request for each marked row and closes the
 * window. The outcomes come back through Answered, possibly after the window has closed. The rows
 * hold the marks themselves, so rebuilding the list forgets them.
 */
using Velmor.Analytics;
using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

/// <summary>The people in the lobby, to be invited into the own room.</summary>
public sealed class InviteBuddiesPanelMobile : Component, IInviteBuddiesPanel
{
    /// <summary>
    /// The rows on show, with no player twice. AddPlayer, RemovePlayer and ClearPlayers change this
    /// list and the scene objects together.
    /// </summary>
    readonly List<InviteBuddiesListEntryMobile> players = [];
    SceneObject listParent = null!, nobodyThere = null!;
    Button invite = null!;

    /// <summary>Tells how the invitation of a player ended, by a term and his name.</summary>
    public event Action<string, string>? Answered;

    public static InviteBuddiesPanelMobile Make(SceneObject parent)
    {
        SceneObject shade = Skin.Shade(parent, "InvitePlayers"), window = Skin.Window(shade, "Window", 620, 444);
        window.Add<FittedWindow>();
        shade.Add<OneAtATime>();
        // The component sits on the shade, so hiding its own object takes the window away as well.
        var panel = shade.Add<InviteBuddiesPanelMobile>();
        Label title = Skin.Title(window, "Title", "Room/InvitePlayers").At(34, 22, 480, 34);
        (title.Align, title.Wrap, title.AutoSize) = (Alignment.MiddleLeft, false, (12, 22));
        Button close = Skin.IconButton(window, "Close", "Close").At(552, 20, 42, 42);
        close.Click.Bind(panel.Hide);
        close.Object.Add<InvokeButtonOnAndroidBack>();
        panel.listParent = Skin.List(window, "List").Fill(30, 92, 28, 70).Content;
        Label nobody = Skin.Message(window, "Nobody", "Room/NobodyToInvite", 16).Fill(40, 92, 40, 70);
        (nobody.Color, panel.nobodyThere) = (Palette.Faded, nobody.Object);
        Button invite = panel.invite = Skin.Button(window, "Invite", "Room/Invite", ButtonKind.Main).At(372, 360, 216, 56);
        invite.Label.AutoSize = (12, 21);
        invite.Click.Bind(panel.InviteButtonClick);
        shade.SetActive(false);
        return panel;
    }

    /// <summary>
    /// The list is filled before the window appears, so that rows left from the last time are not
    /// seen.
    /// </summary>
    public void Show()
    {
        Init();
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    /// <summary>
    /// Clearing has to come first: AddPlayer skips ids that are already listed, so old rows would
    /// otherwise stay with their old status and mark.
    /// </summary>
    public void Init()
    {
        ClearPlayers();
        AddPlayers();
    }

    public void ClearPlayers()
    {
        // The loop only destroys the scene objects; the list is emptied afterwards, as it cannot
        // be changed while it is being walked through.
        foreach (InviteBuddiesListEntryMobile entry in players) entry.Object.Destroy();
        players.Clear();
    }

    public void AddPlayers()
    {
        foreach (PlayerInfo player in LobbyLogic.Instance.PlayersListLogic.Players.Values) AddPlayer(player);
    }

    /// <summary>
    /// Returns false and adds nothing for this player himself or for an id that is already listed,
    /// so two calls for one player make one row.
    /// </summary>
    public bool AddPlayer(PlayerInfo player)
    {
        Guid id = player.PlayerStats.Id;
        if (id == PlayerInfo.me.PlayerStats.Id || players.Exists(entry => entry.PlayerData.PlayerStats.Id == id)) return false;
        players.Add(InviteBuddiesListEntryMobile.Make(listParent, player));
        return true;
    }

    public bool RemovePlayer(PlayerInfo player) => RemovePlayer(player.PlayerStats.Id);

    /// <summary>
    /// Returns false when nobody with that id is listed. The row has to leave the list as well as
    /// the scene, or OnFrame and later searches would still read a destroyed row.
    /// </summary>
    public bool RemovePlayer(Guid id)
    {
        if (players.Find(entry => entry.PlayerData.PlayerStats.Id == id) is not { } gone) return false;
        players.Remove(gone);
        gone.Object.Destroy();
        return true;
    }

    /// <summary>
    /// The rows do not report their marks, so they are polled each frame; this also covers players
    /// who are added or removed while the window is open.
    /// </summary>
    protected override void OnFrame()
    {
        invite.Interactable = players.Exists(static entry => entry.IsSelected);
        nobodyThere.SetActive(players.Count == 0);
    }

    public void InviteButtonClick()
    {
        LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.inviteSent;
        foreach (InviteBuddiesListEntryMobile entry in players.Where(static entry => entry.IsSelected))
        {
            // The player and his name are taken out of the row before the request, because the row
            // may be gone by the time the answer comes.
            PlayerInfo player = entry.PlayerData;
            Guid id = player.PlayerStats.Id;
            AnalyticsEventLogger.Instance.LogFriendManagement(ActionsOnFriend.invite, $"{id}", LobbyLogic.Instance.FriendsLogic.Friends.Count);
            string name = player.PlayerStats.Name ?? "";
            // Each request is answered on its own, so three marked rows can raise Answered three
            // times, with a different term for each that failed.
            LobbyRestAPI.InvitePlayer(id, _ => Answered?.Invoke("Lobby/InvitationSent", name),
                error => Answered?.Invoke(Invitations.ReasonOf(error, player), name));
        }
        Hide();
    }
}

/// <summary>Somebody who can be invited; a tap anywhere on the row marks him.</summary>
public sealed class InviteBuddiesListEntryMobile : Component
{
    static readonly Color offline = Color.Hex("#A54043");

    Toggle toggle = null!;

    public PlayerInfo PlayerData { get; private set; } = null!;
    public bool IsSelected => toggle.IsOn;

    /// <summary>
    /// The status is read once, here, so the row goes on showing it until it is made anew.
    /// </summary>
    public static InviteBuddiesListEntryMobile Make(SceneObject list, PlayerInfo player)
    {
        SceneObject row = Skin.DarkPlate(list, "Player");
        // The row takes the taps, while the box and the mark below give theirs up, so that a tap
        // on them still reaches the toggle on the row.
        row.Get<Image>()!.TakesPointerHits = true;
        row.Sized(-1, 50).Get<LayoutElement>()!.MinHeight = 50;
        var entry = row.Add<InviteBuddiesListEntryMobile>();
        entry.PlayerData = player;
        entry.toggle = row.Add<Toggle>();
        Image box = Skin.Picture(row, "Box", "ToggleBox").At(14, 11, 28, 28), mark = Skin.Picture(box.Object, "Mark", "ToggleMark");
        (box.TakesPointerHits, mark.TakesPointerHits) = (false, false);
        (entry.toggle.Target, entry.toggle.Mark) = (box, mark.Object);
        Label name = Skin.Text(row, "Name", size: 16).At(62, 0, 290, 50), status = Skin.Text(row, "Status", size: 14).At(360, 0, 176, 50);
        name.Font = "BodyBold";
        // The name is shown as it was typed, without reading tags in it.
        name.Rich = false;
        name.Wrap = false;
        name.AutoSize = (11, 16);
        name.Text = player.PlayerStats.Name ?? "";
        (status.Align, status.Text) = (Alignment.MiddleRight, PlayerListEntry.PlayerStatusToLocalizedString(player.PlayerStatus));
        status.Color = player.PlayerStatus == Data.PlayerStatus.Offline ? offline : Palette.Faded;
        return entry;
    }
}
