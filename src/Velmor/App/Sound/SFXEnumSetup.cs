/// <summary>Holds the sound list of the player on the same object.</summary>
public sealed class SFXEnumSetup : Component
{
    public WorldSFX worldSFX { get; set; } = WorldSFX.Shipped;
}
