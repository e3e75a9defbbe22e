namespace Velmor.Multiplayer;

/// <summary>A seat of an online game.</summary>
public class PlayerData
{
    public string Name = "";
    public int Faction;
    /// <summary>Seconds left.</summary>
    public int PlayerClock;
    /// <summary>The player's board stands.</summary>
    public bool MapLoaded;
    public bool IsOnline = true;
    /// <summary>A bot from the start, or one that took over from somebody who left.</summary>
    public bool PlayedByBot;

    public bool IsBot() => PlayedByBot;
}
