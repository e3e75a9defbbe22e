/*
 * Shows sample notifications, two of them inside a match, by passing each to the display manager
 * that is present in the scenes.
 */
using PentrixNet.Foundation;
using Velmor.Multiplayer.Notifications;

namespace Velmor;

public static partial class Gallery
{
    static void AddNotifications()
    {
        Add("NotificationOfEnd", static _ => Notify(new GameOverNotification { GameName = "Bartek's winter", PlayerPlace = 2 }));
        Add("NotificationOfTurn", static _ => Notify(new YourTurnNotification { GameName = "Slow and steady, but really slow this time" }));
        AddInMatch("NotificationOfBattle", static _ => Notify(new CombatNotification { GameName = "Bartek's winter" }));
        AddInMatch("NotificationOfEndInMatch", static _ => Notify(new GameOverNotification { GameName = "Bartek's winter", PlayerPlace = 0 }));
    }

    /// <summary>
    /// The samples take the manager's own queue instead of building a view here. A manager must
    /// already exist, or the call throws.
    /// </summary>
    static void Notify(Notification notification) => Scenes.FindFirst<NotificationsDisplayManager>()!.EnqueueNotificationForDisplay(notification);
}
