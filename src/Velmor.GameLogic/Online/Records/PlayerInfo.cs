using System.Xml.Serialization;

namespace Velmor.Multiplayer.Data;

/// <summary>A player as the server lists it.</summary>
public class PlayerInfo
{
    /// <summary>Who is signed in at this device.</summary>
    public static PlayerInfo me = Nobody();

    /// <summary>The room or match that the player is in.</summary>
    public string RoomId { get; set; } = "";
    public bool IsReady { get; set; }
    /// <summary>The room is this player's.</summary>
    public bool IsAdmin { get; set; }
    /// <summary>Of <see cref="me"/>: the board stands.</summary>
    public bool MapLoaded { get; set; }
    public int Faction { get; set; }
    public int PlayerMat { get; set; }
    public int Slot { get; set; }
    public RelationshipType RelationshipType { get; set; }
    public PlayerStatus PlayerStatus { get; set; }
    public Invitation? Invitation { get; set; }
    public PlayerStats PlayerStats { get; set; } = new();

    /// <summary>Of <see cref="me"/>: the room joined.</summary>
    [XmlIgnore]
    public LobbyGame? CurrentLobbyRoom { get; set; }
    /// <summary>Of <see cref="me"/>: what the game server knows the player by. Never log it.</summary>
    [XmlIgnore]
    public string Token { get; set; } = "";
    /// <summary>Of <see cref="me"/>: the statistics have arrived.</summary>
    [XmlIgnore]
    public bool IsLoaded { get; set; }

    /// <summary>As the device starts: nobody has signed in.</summary>
    public static PlayerInfo Nobody() => new() { Faction = -1, PlayerMat = -1, Slot = -1, RoomId = "00" };

    public override string ToString()
        => $"ID: {PlayerStats.Id} Name {PlayerStats.Name} IsReady: {IsReady} IsAdmin: {IsAdmin} SlotId: {Slot}"
            + $" Faction: {(GameLogic.Faction)Faction} ELO: {PlayerStats.ELO} Karma: {PlayerStats.Karma}";
}

public enum RelationshipType
{
    None = 0,
    Friends = 1,
    InvitationSent = 2,
    InvitationReceived = 3,
}

public enum PlayerStatus
{
    Offline = 0,
    InLobby = 1,
    InRoom = 2,
    InGame = 3,
}

/// <summary>An invitation to become friends.</summary>
public class Invitation
{
    public InvitationStatus Status { get; set; }
    public DateTime Timestamp { get; set; }
}

public enum InvitationStatus
{
    NotSent = 0,
    NotDisplayed = 1,
    Displayed = 2,
}
