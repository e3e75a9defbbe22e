/*
 * Builds the People page of the phone lobby: two tabs over a list of players and a list of
 * friends, a row for adding a friend by name, and a plate with the invitations received and sent.
 * Make creates the controls, stores in the panel's fields those that the other half of the class
 * fills later, and binds the tabs and the add button. The small helpers below it keep lists,
 * headings and empty-list lines alike.
 */
namespace Velmor.Multiplayer;

public sealed partial class PlayerListPanelMobile
{
    const float Left = GameListPanelMobile.Left, ListWidth = 512;
    const int LongestName = 64;

    /// <summary>
    /// Make fills these fields after the component has been added, and RefreshAll in OnCreated
    /// reads them, so OnCreated must not run before Make is through.
    /// </summary>
    SceneObject playersContent = null!, friendsContent = null!, invitationsReceivedContent = null!, invitationsSentContent = null!;
    ToggleGroup playerContentToggleGroup = null!, friendsContentToggleGroup = null!;
    SceneObject noBuddiesLabel = null!, noInvitationsReceivedLabel = null!, noInvitationsSentLabel = null!, invitationsNotificationBadge = null!;
    Label invitationsNotificationBadgeLabel = null!;
    MenuPopupUI basicPopup = null!;

    public static PlayerListPanelMobile Make(SceneObject sheet, Lobby lobby, PhoneTabs phoneTabs, MenuPopupUI popup)
    {
        var panel = Skin.Group(sheet, "People").Add<PlayerListPanelMobile>();
        (panel.lobby, panel.basicPopup) = (lobby, popup);
        panel.tabs = Skin.Choice(panel.Object, "Tabs", "Lobby/PlayersInLobby", "Lobby/Friends").At(Left, 54, 500, 42);
        foreach (Toggle part in panel.tabs.Parts) part.Object.GetInChildren<Label>()!.AutoSize = (10, 16);
        panel.playersInLobbyAmount = panel.tabs.Parts[0].Object.GetInChildren<Label>()!;
        // The friends list is shorter to leave room for the adding row: 102 + 376 = 478, then a
        // gap of 8, and the row's 44 from 486 end at 530, just where the players list ends (102 +
        // 428).
        ScrollView players = List(panel.Object, "Players", 428), friends = List(panel.Object, "Friends", 376);
        (panel.playersContent, panel.friendsContent) = (players.Content, friends.Content);
        (panel.playerContentToggleGroup, panel.friendsContentToggleGroup) = (Group(players), Group(friends));
        panel.noBuddiesLabel = Nothing(friends.Object, "Lobby/NoFriends");

        SceneObject adding = Skin.Group(panel.Object, "AddFriend").AtFoot(Left, 486, 502, 44);
        panel.addFriendName = Skin.Input(adding, "Name", "Lobby/AddFriendByName").Fill(right: 50);
        panel.addFriendName.Placeholder.Size = panel.addFriendName.Shown.Size = 15;
        panel.addFriendName.MaxLength = LongestName;
        // Centred 22 from the right edge, the button takes the last 44 of the 50 that the input
        // leaves free.
        Skin.IconButton(adding, "Add", "Invite").Place(new Vector2(1, 0.5f), new(44), new(-22, 0)).Click.Bind(panel.AddFriend);
        panel.tabs.Changed.Bind(tab => Show(tab));
        // The binding reacts only to a change, so the first page is set by hand. Show uses both
        // lists and the adding row, so all three must exist by now.
        Show(0);

        SceneObject asked = Skin.Panel(panel.Object, "Invitations").Growing(610.5f, 53, 343, 479);
        SceneObject rows = Skin.List(asked, "List").Fill(12, 12, 10, 12).Content;
        Heading(rows, "Lobby/TheyAskYou");
        panel.noInvitationsReceivedLabel = Line(rows, "Lobby/NobodyAsks");
        panel.invitationsReceivedContent = Skin.Column(rows, "Received", 6);
        Heading(rows, "Lobby/YouAsked");
        panel.noInvitationsSentLabel = Line(rows, "Lobby/NobodyAsked");
        panel.invitationsSentContent = Skin.Column(rows, "Sent", 6);
        (panel.invitationsNotificationBadge, panel.invitationsNotificationBadgeLabel) = phoneTabs.AddBadge("People");
        return panel;

        void Show(int tab)
        {
            players.Object.SetActive(tab == 0);
            friends.Object.SetActive(tab == 1);
            adding.SetActive(tab == 1);
        }
    }

    static ScrollView List(SceneObject panel, string name, float height)
    {
        ScrollView list = Skin.List(panel, name).Growing(Left, 102, ListWidth, height);
        LongList.On(list);
        return list;
    }

    static ToggleGroup Group(ScrollView list)
    {
        var group = list.Object.Add<ToggleGroup>();
        // Lets a tap close the open row again, so that none is open. Each list has its own group
        // and therefore its own open row.
        group.AllowAllOff = true;
        return group;
    }

    static SceneObject Nothing(SceneObject list, string term)
    {
        // Hangs on the list itself and not on its content, where it would count among the rows
        // that are placed by sibling index.
        Label nothing = Skin.Text(list, "Nothing", term, 15).At(8, 6, ListWidth - 30, 44);
        nothing.Color = Palette.Faded;
        return nothing.Object;
    }

    static void Heading(SceneObject rows, string term)
    {
        // The object is named after what follows the slash: "Lobby/YouAsked" gives "YouAsked".
        // Without a slash IndexOf gives -1, and the whole term is kept.
        Label heading = Skin.Title(rows, term[(term.IndexOf('/') + 1)..], term).Sized(-1, 28);
        heading.Align = Alignment.MiddleLeft;
    }

    static SceneObject Line(SceneObject rows, string term)
    {
        Label line = Skin.Text(rows, term[(term.IndexOf('/') + 1)..], term, 14).Sized(-1, 24);
        line.Color = Palette.Faded;
        return line.Object;
    }
}
