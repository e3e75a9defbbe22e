namespace Velmor.Multiplayer.Notifications;

/// <summary>What may appear over the screen unasked: news of matches over days, and letters that ask into a room.</summary>
public enum NotificationsSetting { None, All, InvitesOnly }
