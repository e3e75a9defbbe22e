using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;

namespace Velmor.Online.Tests;

/// <summary>For people in the lobby: what it shows them, and single clicks there.</summary>
public static partial class DeviceSide
{
    static readonly string[] notices =
        ["JoinRoomError", "LeaveSeat", "ConnectionProblem", "GameInterrupted", "PlayAndStayReconnect", "PlayAndGoReconnect"];

    static Multiplayer.Lobby? OpenLobby => Scenes.FindFirst<Multiplayer.Lobby>();

    public static string Scene() => Scenes.Active.Name == SceneController.SCENE_MENU_NAME ? "menu"
        : OpenLobby != null ? "lobby"
        : IsPlaying() && Match.GameStarted ? "board" : "nothing";

    // ---- what one does --------------------------------------------------------------------------------------------

    public static void OpenTable(int seats, string rules)
    {
        // People fill in a form before. By then their device has taken all news of the last room.
        for (int i = 0; i < 100 && RequestController.serverUpdates.Count > 0; i++) app.Frame(0.01f);
        OpenLobby!.CreateRoom(new LobbyRoom($"{person}'s", seats,
            rules.Contains("days") ? 1440 : 60, rules.Contains("ranked"), 900, 1100, false, rules.Contains("days"), rules.Contains("private"),
            rules.Contains("expansion"), !rules.Contains("choice")));
    }

    /// <summary>As the card beside the name does it.</summary>
    public static void Invite(string name)
    {
        if (Scenes.FindAll<PlayerListEntry>().Find(entry => entry.PlayerName == name) is { } row && row.CanInvite()) row.InvitePlayer();
    }

    /// <summary>All that a click reaches, by its path.</summary>
    public static string[] Buttons() => [.. Usable().Select(static button => PathOf(button.Object))];

    public static void Press(string path)
    {
        if (Usable().FirstOrDefault(button => PathOf(button.Object) == path) is { } button) app.Click(TestApp.CentreOf(button.Object));
    }

    static IEnumerable<Selectable> Usable() => Scenes.FindAll<Selectable>()
        .Where(static control => control is Engine.Button or Toggle && control.IsUsable && TestApp.CanBeClicked(control.Object));

    static string PathOf(SceneObject at) => at.Parent is { } parent ? PathOf(parent) + "/" + at.Name : at.Name;

    // ---- what one sees --------------------------------------------------------------------------------------------

    public static bool Waits() => Scenes.FindFirst<WaitingPanel>() != null;
    public static bool IsInvited() => Scenes.FindFirst<InvitationPanel>() != null;
    public static string Notices() => string.Join(' ', notices.Where(static name => Scenes.FindObject(name)?.Find("Window") != null));
    /// <summary>Has nothing more to do than to wait for the others.</summary>
    public static bool IsReady() => PlayerInfo.me is { IsReady: true, IsAdmin: false };

    /// <summary>The room with its seats, as <see cref="Rooms.LobbyEvening"/> tells it of the server's.</summary>
    public static string Room()
    {
        if (PlayerInfo.me.CurrentLobbyRoom is not { } room) return "";
        GameRoom? desktop = OpenLobby!.gameRoomPanel;
        bool chooses = desktop?.ChoosingMats ?? OpenLobby.gameRoomPanelMobile!.SlotChoosing >= 0;
        IEnumerable<string> seats = desktop != null
            ? Scenes.FindAll<PlayerSlot>(includeHidden: true).OrderBy(static seat => seat.Slot)
                .Select(seat => Seat(seat.PlayerData, seat.BotData, seat.Faction, seat.PlayerMat))
            : Scenes.FindAll<GameRoomSlot>(includeHidden: true).Where(static seat => seat.Object.ActiveSelf).OrderBy(static seat => seat.SlotID)
                .Select(seat => Seat(seat.PlayerData, seat.BotData, seat.ChoicePanel.SelectedFactionID, seat.ChoicePanel.SelectedMatID));
        return $"{room.Name} {room.Players}/{room.MaxPlayers}{(chooses ? " chooses" : "")}: {string.Join(", ", seats)}";

        string Seat(PlayerInfo? person, Bot? bot, int faction, int mat) =>
            (person != null ? person.PlayerStats.Name + (person.IsAdmin ? " leads" : !chooses && person.IsReady ? " ready" : "")
                : bot != null ? $"bot {bot.Difficulty}" : "free")
            + (chooses && faction >= 0 ? $" {faction}/{mat}" : "");
    }

    /// <summary>The ids of the rooms that one can join or go back to; "-" while the lobby shows something else.</summary>
    public static string Offers()
    {
        Toggle? tab = Scenes.FindObject("JoinOrResume")?.Get<Toggle>() ?? Scenes.FindFirst<PhoneTabs>()?["Join"];
        return Scenes.FindFirst<GameListPanel>() == null || tab is not { IsOn: true } ? "-" : string.Join(' ', Scenes.FindAll<GameListEntry>()
            .Where(static entry => entry.IsButtonInteractable() && PathOf(entry.Object).Contains("Join")).Select(static entry => entry.Object.Name).Order());
    }

    /// <summary>The others in the lobby.</summary>
    public static string People() => string.Join(' ', LobbyLogic.Instance.PlayersListLogic.Players.Values
        .Where(static player => player.PlayerStats.Id != PlayerInfo.me.PlayerStats.Id)
        .Select(static player => $"{player.PlayerStats.Name}:{player.PlayerStatus}").Order());
}
