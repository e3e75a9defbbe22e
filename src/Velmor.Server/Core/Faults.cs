namespace Velmor.Server;

/// <summary>Faults made on purpose, for trials and tests.</summary>
public sealed class Faults
{
    /// <summary>Nobody can sign in to the game server; who is there plays on, and comes back into his match.</summary>
    public bool Maintenance { get; set; }
    /// <summary>In UTC; devices announce it.</summary>
    public (DateTime Start, DateTime End)? PlannedMaintenance { get; set; }
    /// <summary>Every so manieth call is answered with an error; 0 for none.</summary>
    public int DropEvery { get; set; }
    /// <summary>The next digests sent to devices match no board.</summary>
    public bool WrongDigest { get; set; }
    /// <summary>What each player has in games opened from now on, whatever was chosen. Devices know whole minutes only.</summary>
    public int? ClockMinutes { get; set; }
}
