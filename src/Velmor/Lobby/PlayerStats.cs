namespace Velmor.Multiplayer.Data;

/// <summary>Who somebody is online, and what that person has achieved.</summary>
public sealed class PlayerStats
{
    /// <summary>Null until somebody signs in.</summary>
    public string? Name;
}
