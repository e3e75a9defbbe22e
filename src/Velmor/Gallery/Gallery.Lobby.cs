/*
 * Opens the lobby scene with made-up people and games and brings up one of its panels. AddInLobby
 * registers a panel that makes the lobby's content from the detail and starts OpenInLobby, which
 * loads the scene, waits for its data and then calls the panel's step. The steps use Press,
 * ShowPeople, RowsOf and OpenRow to work the lobby as a person would.
 */
using Velmor.Multiplayer;

namespace Velmor;

public static partial class Gallery
{
    /// <summary>The lobby stands in its scene; made-up people and games are there. Behind a colon stands how many: "nobody" or "many".</summary>
    static void AddLobby()
    {
        AddInLobby("Lobby", static _ => { });
        AddInLobby("LobbyWatch", static lobby => Press(lobby, "Watch"));
        AddInLobby("LobbyQuick", static lobby => lobby.mainLobby.Object.Get<Page>()!.MainButton.Press());
        AddInLobby("LobbyFriends", static lobby => ShowPeople(lobby, 1));
        AddInLobby("LobbyFriend", static lobby =>
        {
            ShowPeople(lobby, 1);
            // The list is chosen first and the row opened 0.3 seconds later, since the rows of the
            // new list need time to appear.
            Tweens.After(0.3f, () => OpenRow(lobby, 2));
        });
        AddInLobby("LobbyPlayer", static lobby =>
        {
            ShowPeople(lobby, 0);
            Tweens.After(0.3f, () => OpenRow(lobby, 3));
        });
        AddInLobby("LobbyWaiting", static lobby => lobby.ShowWaitingScreen(Texts.Get("Lobby/Loading"), hideLobby: true));
        AddInLobby("LobbyReturn", static lobby =>
            lobby.ShowPlayAndStayReconnectPanel("o1", 280, Multiplayer.Data.GameType.Synchronous, rankedGame: true, isLastPlayer: false));
        AddInLobby("LobbyReturnAfterOutage", static lobby => lobby.ShowPlayAndStayReconnectPanel(
            "o1", 280, Multiplayer.Data.GameType.Synchronous, rankedGame: true, isLastPlayer: false, isExcused: true));
        AddInLobby("LobbyReturnLater", static lobby => lobby.ShowPlayAndGoReconnectPanel("o1", 7200, Multiplayer.Data.GameType.Asynchronous, rankedGame: true));
        // Made once at registration and captured by the step, so the same invitation is shown
        // however often the panel is opened.
        Multiplayer.Data.InvitationReceived invitation = new() { Name = "Dunja", RoomId = "r2", RoomName = "Evening round for all who have time" };
        AddInLobby("LobbyInvitation", lobby => lobby.ShowInvite(invitation));
        AddInLobby("LobbyFriendRequest", static lobby => lobby.invitationPanel.Activate(MadeUpLobby.Person(3, Multiplayer.Data.PlayerStatus.InLobby)));
        AddInLobby("LobbyFull", static lobby => lobby.joinRoomErrorPanel.Open(Multiplayer.Data.JoinRoomErrorStatus.RoomIsFull));
        AddInLobby("LobbyLost", static lobby => lobby.ShowConnectionProblemPanel(new(GameServerErrorKind.Failed, "")));
        // The same panel as LobbyLost, but the kind and the body of the error differ, and with
        // them what the panel has to say.
        AddInLobby("LobbyOnOtherDevice", static lobby =>
            lobby.ShowConnectionProblemPanel(new(GameServerErrorKind.Unauthorized, """{"ErrorStatus":2}""")));
        // A constant stands here in place of the number that LobbyTooLate passes, so the same
        // panel shows a different outcome.
        AddInLobby("LobbyGameDoesNotCount", static lobby => lobby.ShowGameInterruptedPanel(Multiplayer.Data.GameType.Synchronous, isRanked: true,
            Multiplayer.Messages.TimeToReconnectPassedMessage.DoesNotCount));
        AddInLobby("LobbyTooLate", static lobby => lobby.ShowGameInterruptedPanel(Multiplayer.Data.GameType.Synchronous, isRanked: true, 15));
        AddInLobby("LobbyLeaveSeat", static lobby => lobby.leaveSeatPanel.Ask(new() { Name = "Evening round for all who have time" }, static () => { }));
        AddInLobby("LobbyRemove", static lobby =>
        {
            // The row with index 3 is the fourth active one, so the friends list must hold at
            // least four people for this step.
            ShowPeople(lobby, 1);
            Tweens.After(0.3f, () => RowsOf(lobby)[3].ShowRemoveFriendPanel());
        });
    }

    static void Press(Lobby lobby, string tab)
    {
        SceneObject sheet = lobby.mainLobby.Object.Get<Page>()!.Sheet;
        (PlatformManager.IsMobile ? sheet.Find("Tabs")!.Get<PhoneTabs>()![tab] : sheet.Find(tab)!.Get<Toggle>()!).IsOn = true;
    }

    /// <summary>On phones people are behind a tab.</summary>
    static void ShowPeople(Lobby lobby, int list)
    {
        // The tab must be opened before the list is chosen. List 1 holds the friends, and list 0
        // is the one LobbyPlayer uses.
        if (PlatformManager.IsMobile) Press(lobby, "People");
        lobby.playerListPanel.tabs.Chosen = list;
    }

    /// <summary>
    /// Inactive rows are left out, so an index counts only what is shown. The list is made anew at
    /// each call and does not follow later changes.
    /// </summary>
    static List<PlayerListEntry> RowsOf(Lobby lobby) => [.. lobby.playerListPanel.Object.GetAllInChildren<PlayerListEntry>().Where(static row => row.IsActive)];

    /// <summary>
    /// The row must exist: OpenRow(lobby, 2) needs at least three active rows.
    /// </summary>
    static void OpenRow(Lobby lobby, int row) => RowsOf(lobby)[row].Object.GetInChildren<Toggle>()!.IsOn = true;

    static void AddInLobby(string name, Action<Lobby> open) => panels[name] = _ =>
    {
        // The lobby is made before the scene is loaded, so its people and games are ready when the
        // scene asks. A detail other than "nobody" or "many", or none, gives the usual evening.
        MadeUpLobby server = detail switch { "nobody" => new(), "many" => MadeUpLobby.Crowd(), _ => MadeUpLobby.Evening() };
        var host = new SceneObject("Gallery", ui: false);
        // The routine goes on after the scene has changed, so its host must survive the change.
        host.SurviveSceneChanges();
        host.Add<GalleryHost>().StartRoutine(OpenInLobby(server, open));
    };

    static IEnumerator OpenInLobby(MadeUpLobby server, Action<Lobby> open)
    {
        yield return Scenes.Load(SceneController.SCENE_LOBBY_NAME);
        while (!LobbyLogic.Instance.LobbyLoaded() || !LobbyLogic.Instance.PlayersListDownloaded()) yield return null;
        // Relationships are asked for only when both the lobby and the list of players are there;
        // the pause after it gives the answer time to reach the lists before the panel's step
        // runs.
        LobbyLogic.Instance.FriendsLogic.GetAllRelationships();
        yield return Wait.RealSeconds(0.3f);
        open(Scenes.FindFirst<Lobby>()!);
    }
}
