namespace Velmor.Multiplayer;

/// <summary>Asks for an account of the older system to be taken over.</summary>
public readonly record struct MigrationSendedPlayer(string login, string newPassword, string oldEmail);
