namespace Velmor.Multiplayer.Data;

/// <summary>A seat of an online game.</summary>
public class PlayerData
{
    public static readonly Guid BotId = new("00000000-0000-0000-0000-000000000001");
    /// <summary>A bot goes on for somebody who left.</summary>
    public static readonly Guid LeaverId = Guid.Empty;

    const int SecondsInMinute = 60;

    public PlayerData() { }

    /// <param name="playerClock">minutes</param>
    public PlayerData(string name, Guid id, int faction, int playerClock)
    {
        Name = name;
        Id = id;
        Faction = faction;
        IsOnline = true;
        (MapLoaded, PlayerClock) = IsBot() ? (true, 0) : (false, playerClock * SecondsInMinute);
    }

    public string Name { get; set; } = "";
    public Guid Id { get; set; }
    public int Faction { get; set; }
    /// <summary>Seconds left.</summary>
    public int PlayerClock { get; set; }
    public bool HasTurn { get; set; }
    /// <summary>The player's board stands.</summary>
    public bool MapLoaded { get; set; }
    public bool IsOnline { get; set; }
    /// <summary>Nothing was heard from the device for some seconds.</summary>
    public bool IsSilent { get; set; }
    /// <summary>To a battle, before the other side. Only the server knows what.</summary>
    public bool HasCommitted { get; set; }

    public bool IsBot() => Id == BotId || Id == LeaverId;
}
