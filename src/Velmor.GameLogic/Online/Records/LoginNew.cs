namespace Velmor.Multiplayer.Data;

/// <summary>Lets somebody who has signed in to the account service into the game server.</summary>
public sealed record LoginNew(string? Token, string GameVersion, int LoginPlatform, string? ThirdPartyPlayerId, string CurrentLanguage)
{
    /// <summary>Devices and servers of the same version understand each other.</summary>
    public const string Version = "1.65a";
}
