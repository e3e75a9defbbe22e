/*
 * Runs a banner through one notification at a time. DisplayNotification fills in the texts and
 * starts Animate, which alone moves the banner, hides it and reports to the manager. Clicks and
 * swipes only set fastForwardAnimation, which the routine reads in each frame. A running routine
 * is not stopped by a new call, so the next notification must wait for
 * NotificationDisplayFinished.
 */
using PentrixNet.Foundation;

namespace Velmor.Multiplayer.Notifications;

/// <summary>A banner that slides in from the upper edge, stays for a while and goes again. It can be wiped away.</summary>
public sealed partial class NotificationUI : Component, IDrag, IEndDrag
{
    public enum SwipeDirection { Disabled, Up, Down, Left, Right }

    const string CLICKABLE_COLOR_TAG = "<color=#F2C94C>", COLOR_END_TAG = "</color>";
    const float FAST_FORWARD_TIME_MULTIPLIER = 5;

    NotificationsDisplayManager notificationsDisplayManager = null!;
    RectTransform notificationRect = null!;
    Vector2 hiddenPosition, visiblePosition;
    Image notificationSign = null!;
    Label notificationBody = null!, notificationClickableInfo = null!;

    /// <summary>In seconds.</summary>
    public float appearingTime = 2, showTime = 5, disappearingTime = 2;
    public SwipeDirection swipeDirection;

    bool fastForwardAnimation, clicked;

    public void DisplayNotification(Notification notification)
    {
        notificationSign.Sprite = SkinPictures.Get(NotificationText.Of(notification, Texts.Get).Sign);
        notificationBody.Write(() => NotificationText.Of(notification, Texts.Get).Body);
        notificationClickableInfo.Write(() => CLICKABLE_COLOR_TAG + NotificationText.Of(notification, Texts.Get).FollowLine + COLOR_END_TAG);
        (clicked, fastForwardAnimation) = (false, false);
        notificationRect.Object.SetActive(true);
        StartRoutine(Animate());
    }

    IEnumerator Animate()
    {
        // Unscaled time keeps the banner moving when the game's clock is slowed or halted. A click
        // during this phase does not shorten it, but the stay is then skipped.
        for (float timer = 0; timer < appearingTime; timer += Clock.UnscaledDeltaTime)
        {
            notificationRect.AnchoredPosition = Vector2.Lerp(hiddenPosition, visiblePosition, Math.Clamp(timer / appearingTime, 0, 1));
            yield return null;
        }
        // The loop ends before its fraction reaches 1, so the last step is made here.
        notificationRect.AnchoredPosition = visiblePosition;
        for (float timer = 0; timer < showTime && !fastForwardAnimation; timer += Clock.UnscaledDeltaTime) yield return null;
        // The factor is read anew in each frame: leaving takes 2 seconds, 0.4 when hurried from
        // the start, and a late click speeds up the rest.
        for (float timer = 0; timer < disappearingTime; timer += Clock.UnscaledDeltaTime * (fastForwardAnimation ? FAST_FORWARD_TIME_MULTIPLIER : 1))
        {
            notificationRect.AnchoredPosition = Vector2.Lerp(visiblePosition, hiddenPosition, Math.Clamp(timer / disappearingTime, 0, 1));
            yield return null;
        }
        // Hidden before the report, so that a notification shown in answer to it is not switched
        // off again.
        notificationRect.Object.SetActive(false);
        notificationsDisplayManager.NotificationDisplayFinished();
    }

    void FollowNotification_OnClick()
    {
        // The banner can still be clicked while it leaves; only the first click is followed.
        if (clicked) return;
        clicked = fastForwardAnimation = true;
        notificationsDisplayManager.NotificationClicked();
    }

    void HideNotification_OnClick() => fastForwardAnimation = true;

    /// <summary>
    /// IDrag demands it, but the banner does not move with the pointer; only the finished drag
    /// counts.
    /// </summary>
    public void OnDrag(PointerEvent e) { }

    /// <summary>
    /// A swipe in another direction does not take back an earlier request to hurry. Disabled
    /// matches no drag, as GetDragDirection never returns it.
    /// </summary>
    public void OnEndDrag(PointerEvent e) => fastForwardAnimation |= GetDragDirection(e.Position - e.PressPosition) == swipeDirection;

    static SwipeDirection GetDragDirection(Vector2 drag)
    {
        // The longer axis decides, so (30, 80) is Up. Equal lengths count as vertical.
        if (Math.Abs(drag.X) > Math.Abs(drag.Y)) return drag.X > 0 ? SwipeDirection.Right : SwipeDirection.Left;
        return drag.Y > 0 ? SwipeDirection.Up : SwipeDirection.Down;
    }
}
