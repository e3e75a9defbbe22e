/*
 * Builds the canvas for notifications with four banners, plain and clickable, each once for a
 * match and once for elsewhere. The manager, NotificationLogic and PushMessagingController sit
 * together on this canvas and so last as long as it does.
 */
namespace Velmor.Multiplayer.Notifications;

public sealed partial class NotificationsDisplayManager
{
    /// <summary>Below the banner that tells whose turn it is.</summary>
    const float TopInMatch = 60, TopElsewhere = 8;

    /// <summary>Notifications come in every scene, so all of this outlives them.</summary>
    public static readonly Template<NotificationsDisplayManager> Template = new(static _ =>
    {
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Notifications", CanvasOrder.HandOver));
        canvas.SurviveSceneChanges();
        var manager = canvas.Add<NotificationsDisplayManager>();
        manager.defaultInfoNotificationUI = NotificationUI.Make(canvas, "Info", TopElsewhere, clickable: false, manager);
        manager.defaultClickableNotificationUI = NotificationUI.Make(canvas, "Clickable", TopElsewhere, clickable: true, manager);
        // The separate pair differs only in its top: 60 instead of 8 puts the resting banner 52
        // lower.
        manager.ingameInfoNotificationUI = NotificationUI.Make(canvas, "InfoInMatch", TopInMatch, clickable: false, manager);
        manager.ingameClickableNotificationUI = NotificationUI.Make(canvas, "ClickableInMatch", TopInMatch, clickable: true, manager);
        canvas.Add<NotificationLogic>();
        canvas.Add<PushMessagingController>().notificationsDisplayManager = manager;
        return manager;
    });
}
