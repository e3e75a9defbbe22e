namespace Velmor.Multiplayer;

/// <summary>Who can be asked into the own room, and why somebody cannot.</summary>
static class Invitations
{
    public static bool IsFree(PlayerInfo player) => player.PlayerStatus is Data.PlayerStatus.InLobby or Data.PlayerStatus.InRoom;

    /// <summary>The term that says why this player cannot be invited now; none when nothing is known to be in the way.</summary>
    public static string? ObstacleFor(PlayerInfo player)
    {
        if (PlayerInfo.me.CurrentLobbyRoom is not { } room) return "Lobby/InviteNeedsRoom";
        if (SitsAtOwnTable(player)) return "Lobby/InviteSitsHere";
        if (!IsFree(player)) return "Lobby/CannotInvite";
        return room.Players >= room.MaxPlayers ? "Lobby/InviteNoSeat" : null;
    }

    static bool SitsAtOwnTable(PlayerInfo player) =>
        PlayerInfo.me.CurrentLobbyRoom is { } room && room.PlayersList.Exists(seated => seated.PlayerStats.Id == player.PlayerStats.Id);

    /// <summary>The term that says why the server has not passed an invitation on.</summary>
    public static string ReasonOf(GameServerError error, PlayerInfo player) =>
        ObstacleFor(player) ?? Refusal.StatusIn(error.Message, Data.InvitePlayerErrorStatus.UnknownError) switch
        {
            Data.InvitePlayerErrorStatus.PlayerIsBusy => "Lobby/CannotInvite",
            Data.InvitePlayerErrorStatus.RoomIsFull => "Lobby/InviteNoSeat",
            Data.InvitePlayerErrorStatus.PlayersAreChoosingMats => "Lobby/InviteTooLate",
            _ => "Lobby/UnknownErrorContent",
        };

    /// <summary>The host reads it when somebody has accepted his invitation and could not come.</summary>
    public static string RefusalOf(Data.JoinRoomErrorStatus reason) => reason switch
    {
        Data.JoinRoomErrorStatus.PlayersAreChoosingMats => "Lobby/GuestTooLate",
        Data.JoinRoomErrorStatus.YourEloIsTooLow => "Lobby/GuestRatedTooLow",
        Data.JoinRoomErrorStatus.YourEloIsTooHigh => "Lobby/GuestRatedTooHigh",
        _ => "Lobby/GuestWithoutSeat",
    };

    public static string Named(string term, string? name) => Texts.Get(term).Replace("{[PLAYER_NAME]}", name ?? "");
}
