namespace Velmor.Multiplayer.Notifications;

/// <summary>Which messages may reach a player outside the game.</summary>
public enum NotificationsSetting { None, All, InvitesOnly }
