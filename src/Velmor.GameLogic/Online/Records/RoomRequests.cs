namespace Velmor.Multiplayer.Data;

/// <summary>The order of the seats, drawn before factions and mats are chosen.</summary>
public class StartingOrder : Data
{
    public StartingOrder() { }
    public StartingOrder(IEnumerable<int> oldSlots, IEnumerable<int> newSlots, IEnumerable<Guid> ids)
        => (OldSlots, NewSlots, Ids) = ([.. oldSlots], [.. newSlots], [.. ids]);

    public List<int> OldSlots { get; set; } = [];
    public List<int> NewSlots { get; set; } = [];
    public List<Guid> Ids { get; set; } = [];
}

public class MatAndFactionChoosen : Data
{
    public int Faction { get; set; }
    public int PlayerMat { get; set; }
    public int Slot { get; set; }
}

public class RemovePlayer : Data
{
    public Guid Id { get; set; }
}

public class InviteSend : Data
{
    public Guid FriendId { get; set; }
}

public class InvitationReceived : Data
{
    public string Name { get; set; } = "";
    public string RoomName { get; set; } = "";
}

/// <summary>What somebody wishes who looks for any game.</summary>
public class Preferences
{
    public Preferences() => PlayerId = PlayerInfo.me.PlayerStats.Id;

    public int NumberOfPlayers { get; set; }
    public bool IsRanked { get; set; }
    public bool IsAsynchronous { get; set; }
    public Guid PlayerId { get; set; }
    /// <summary>The factions and mats of the expansion, too.</summary>
    public bool IncludeDLC { get; set; }
}

/// <summary>A line of the lobby's chat; its text is that of a chat message.</summary>
public class Message : Data
{
    public Message() { }
    public Message(string text) => Text = text;

    public string Text { get; set; } = "";
}
