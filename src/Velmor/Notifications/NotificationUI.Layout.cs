/*
 * Builds one banner with its sign, text and close button, and hands the parts to the
 * NotificationUI that animates it. The component sits on an outer group, and only the banner
 * inside is switched on and off, so the component's own object stays active while nothing is
 * shown. A clickable banner also gets a rim, an arrow and a button over its whole area.
 */
namespace Velmor.Multiplayer.Notifications;

public sealed partial class NotificationUI
{
    static readonly Vector2 size = new(372, 66);
    static readonly Color gold = Color.Hex("#F2C94C");

    /// <param name="top">distance to the upper edge while it is shown</param>
    /// <param name="clickable">a click anywhere on it leads to what it tells about</param>
    public static NotificationUI Make(SceneObject canvas, string name, float top, bool clickable, NotificationsDisplayManager manager)
    {
        const float left = 62, medal = 42;
        // On a desktop the text is 372 - 62 - 24 - 14 = 272 wide and ends at 334, 6 before the
        // close button.
        float close = PlatformManager.IsMobile ? 34 : 24, width = size.X - left - close - 14;
        SceneObject place = Skin.Group(canvas, name), banner = Skin.Panel(place, "Banner").Place(new(0.5f, 1), size);
        var notice = place.Add<NotificationUI>();
        (notice.notificationsDisplayManager, notice.notificationRect) = (manager, banner.Rect);
        (notice.visiblePosition, notice.hiddenPosition) = (new(0, -top - size.Y / 2), new(0, size.Y));
        // Up is the way the banner leaves. With a top of 8 its middle rests at -8 - 33 = -41 and
        // hides at 66, wholly above the edge.
        notice.swipeDirection = SwipeDirection.Up;

        notice.notificationSign = Skin.MedalSign(Skin.Group(banner, "Sign").At(11, 12, medal, medal), "Medal", medal);
        notice.notificationBody = Skin.Text(banner, "Body", size: 12.5f).At(left, 6, width, 34);
        notice.notificationBody.Rich = false;   // people name their games
        notice.notificationBody.Align = Alignment.MiddleLeft;
        notice.notificationBody.AutoSize = (9, 12.5f);
        // This label must keep rich text, since DisplayNotification puts a color tag around the
        // line.
        notice.notificationClickableInfo = Skin.Text(banner, "Follow", size: 12).At(left, 40, width, 19);
        notice.notificationClickableInfo.Font = "BodyBold";
        notice.notificationClickableInfo.Wrap = false;
        notice.notificationClickableInfo.AutoSize = (8, 12);
        if (clickable)
        {
            Skin.Rim(banner, gold with { A = 0.8f });
            Image arrow = Skin.Picture(banner, "Arrow", "ArrowRight").At(left + width - 14, 42, 14, 14);
            (arrow.Color, arrow.TakesPointerHits) = (gold, false);
            banner.Add<Button>().Click.Bind(notice.FollowNotification_OnClick);
        }
        Skin.IconButton(banner, "Close", "Close").At(size.X - close - 8, 8, close, close).Click.Bind(notice.HideNotification_OnClick);
        banner.SetActive(false);
        return notice;
    }
}
