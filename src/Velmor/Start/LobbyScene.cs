/*
 * Builds the lobby scene in three steps: the lobby itself, its music and the object that carries
 * LoadLobby. The template puts one Lobby component on a canvas, and AddPages and AddPopups then
 * fill its fields with the screens they make. The order of creation decides what covers what, so
 * moving a line changes the picture. Phones and desktops get different main and room screens, and
 * each sets its own room field and leaves the other alone.
 */
using Velmor.Multiplayer;

namespace Velmor;

/// <summary>The lobby with its rooms. What comes later lies in front; the waiting screen covers all, and only a lost connection covers that.</summary>
static class LobbyScene
{
    public static readonly Action<Scene>[] Steps =
        [_ => Make(), _ => MenuLobbyMusic.Template.Make(), _ => new SceneObject("LoadLobby", ui: false).Add<LoadLobby>()];

    static readonly Template<Lobby> template = new(static _ =>
    {
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Lobby", CanvasOrder.Pages));
        var lobby = canvas.Add<Lobby>();
        AddPages(canvas, lobby);
        AddPopups(canvas, lobby);
        return lobby;
    });

    internal static Lobby Make() => template.Make();

    static void AddPages(SceneObject canvas, Lobby lobby)
    {
        // Lists is made before Openings. The panel for creating a game is an argument and so is
        // built before the main screen, yet it lies in front of it thanks to the order of these
        // two parents.
        SceneObject lists = Skin.Group(canvas, "Lists"), openings = Skin.Group(canvas, "Openings");
        // Stays null on desktops, where the main screen is made without it.
        MenuPopupUI? errors = null;
        if (PlatformManager.IsMobile)
        {
            canvas.Add<ChatLogic>();
            errors = MenuPopupUI.Plain.Make(canvas, active: false);
            errors.Object.Add<OneAtATime>();
            lobby.mainLobby = MainLobbyScreen.MakeForPhones(lists, lobby, CreateGamePanelMobile.Make(openings, lobby), errors);
            lobby.gameRoomPanelMobile = GameRoomMobile.Make(canvas, lobby);
        }
        else
        {
            lobby.mainLobby = MainLobbyScreen.Make(lists, lobby, CreateGamePanel.Make(openings, lobby));
            lobby.gameRoomPanel = GameRoom.Make(canvas, lobby);
        }
        lobby.playerStatsScreen = PlayerStatsScreen.Make(canvas);
        // Moves it in front of the pages made since. AddPopups runs afterwards, so the popups
        // still come to lie in front of it.
        errors?.Transform.SetAsLastSibling();   // the answer to a call may come when he has gone to another page
    }

    static void AddPopups(SceneObject canvas, Lobby lobby)
    {
        lobby.forfeitGamePanel = ForfeitGamePanel.Make(canvas);
        lobby.removeFriendPanel = RemoveFriendPanel.Make(canvas);
        // This panel and the next differ only in the type of game they are made for.
        lobby.playAndGoReconnectPanel = ReconnectPanel.Make(canvas, lobby, Multiplayer.Data.GameType.Asynchronous);
        lobby.playAndStayReconnectPanel = ReconnectPanel.Make(canvas, lobby, Multiplayer.Data.GameType.Synchronous);
        lobby.gameInterruptedPopup = GameInterruptedPopup.Make(canvas);
        lobby.invitationPanel = InvitationPanel.Make(canvas, lobby);
        lobby.leaveSeatPanel = LeaveSeatPanel.Make(canvas, lobby);
        lobby.waitingPanel = WaitingPanel.Make(canvas);
        lobby.joinRoomErrorPanel = JoinRoomErrorPanel.Make(canvas);
        lobby.connectionProblemPanel = ConnectionProblemPanel.Make(canvas, lobby);
        if (PlatformManager.IsMobile) DVFComingSoonOnMobilePopup.Make(canvas);
    }
}
