/*
 * Holds notices in a queue and shows them one at a time. OnFrame starts the oldest when nothing is
 * displayed, Logic permits it and NoticePlace can be taken. From then on the displaying flag
 * blocks the rest until NotificationDisplayFinished is called, which also gives up the place.
 */
using PentrixNet.Foundation;

namespace Velmor.Multiplayer.Notifications;

/// <summary>Shows notifications one after another, each on the banner that fits it and the scene.</summary>
public sealed partial class NotificationsDisplayManager : Component
{
    readonly Queue<Notification> notificationsToDisplay = [];
    NotificationUI defaultInfoNotificationUI = null!, defaultClickableNotificationUI = null!;
    NotificationUI ingameInfoNotificationUI = null!, ingameClickableNotificationUI = null!;
    bool displaying;
    Notification? currentNotification;

    static NotificationLogic Logic => NotificationLogic.Instance;

    public void EnqueueNotificationForDisplay(Notification newNotification) => notificationsToDisplay.Enqueue(newNotification);

    /// <summary>Other notices stand in the same place.</summary>
    protected override void OnFrame()
    {
        // NoticePlace.Take stands last, so the place is taken only when a notice is shown at once.
        // Taken earlier, it would stay occupied with no banner to end it.
        if (!displaying && notificationsToDisplay.Count > 0 && Logic.CanDisplay() && NoticePlace.Take(this)) DisplayNotification();
    }

    void DisplayNotification()
    {
        currentNotification = notificationsToDisplay.Dequeue();
        displaying = true;
        ChooseNotificationDisplay(Logic.IsClickable(currentNotification)).DisplayNotification(currentNotification);
    }

    /// <summary>
    /// Asked at the moment of showing: a notice queued in the menu but shown in the main scene gets
    /// an ingame banner.
    /// </summary>
    NotificationUI ChooseNotificationDisplay(bool isClickable) => Scenes.Active.Name == SceneController.SCENE_MAIN_NAME
        ? isClickable ? ingameClickableNotificationUI : ingameInfoNotificationUI
        : isClickable ? defaultClickableNotificationUI : defaultInfoNotificationUI;

    public void NotificationDisplayFinished()
    {
        displaying = false;
        NoticePlace.Leave(this);
    }

    /// <summary>An online match may have begun since it was shown.</summary>
    public void NotificationClicked()
    {
        if (Logic.IsClickable(currentNotification)) Logic.NotificationClicked(currentNotification!);
    }
}
