/*
 * Animates a screenshot between its place in the strip and the full area of the pop-up. Zoom picks
 * the direction from _zoomState, and both directions run through Move, which eases the darkness
 * and the offsets of the cell. ZoomIn takes the cell out of the strip and remembers its sibling
 * index and offsets; ZoomOut needs these to put it back. The strip's scrolling and layout stay off
 * from the start of ZoomIn to the end of ZoomOut.
 */
using PentrixNet.Analytics;
using PentrixNet.Utils;
using NavAction = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_previous_nav_action;
using ScreenName = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_current;

namespace PentrixNet.UserInterface;

/// <summary>A screenshot that is pressed grows over the whole pop-up, and goes back to its place in the strip.</summary>
public sealed partial class GameDetailsPopup
{
    public enum ZoomState { NoZoom, ZoomAnimation, Zoomed }

    /// <summary>
    /// Moving back takes 0.25 seconds too, but the strip is given free only after 0.4, so 0.15
    /// seconds pass with the picture at rest.
    /// </summary>
    const float ZoomTime = 0.25f, UntilScrolling = 0.4f, Darkness = 0.75f;

    ZoomState _zoomState;
    int _indexSibling;
    Vector2 _prevOffsetMin, _prevOffsetMax;

    public CrossPromoContainer? ContainerZoomed { get; private set; }

    /// <summary>A press while it moves is ignored.</summary>
    public void Zoom(CrossPromoContainer container)
    {
        if (_zoomState == ZoomState.NoZoom) ZoomIn(container);
        else if (_zoomState == ZoomState.Zoomed) ZoomOut(container);
    }

    void ZoomIn(CrossPromoContainer container)
    {
        UI ui = uiGameDetailsPopup;
        AnalyticsEvents.LogCrossPromoScreenDisplayEvent(ScreenName.zoom_image, NavAction.click_image);
        container.LoadImage(_product!);
        _zoomState = ZoomState.ZoomAnimation;
        // The layout has to be off before the cell leaves, or the other cells would close the gap.
        ui.ImagesScrollView.Horizontal = ui.ImagesHorizontalLayoutGroup.Enabled = false;
        ContainerZoomed = container;

        RectTransform rect = container.Rect;
        // The index has to be read before SetParent, which gives the cell a place among other
        // siblings.
        _indexSibling = rect.SiblingIndex;
        rect.SetParent(ui.ZoomedImageContainer);
        Vector3 place = rect.Position;
        (rect.Pivot, rect.AnchorMin, rect.AnchorMax) = (new(0.5f), Vector2.Zero, Vector2.One);
        // With stretched anchors SizeDelta is the difference to the parent's size. In a parent 460
        // wide, a SizeDelta of 220 means a width of 680; adding 220 - 680 = -460 gives -240, and
        // the width is 220 again.
        rect.SizeDelta += new Vector2(container.uiContainer.Layout.PreferredWidth, container.uiContainer.Layout.PreferredHeight) - rect.Size;
        rect.Position = place;
        (_prevOffsetMin, _prevOffsetMax) = (rect.OffsetMin, rect.OffsetMax);
        // Offsets of zero on stretched anchors fill the parent, so the cell grows to the size of
        // ZoomedImageContainer.
        Move(container, 0, Darkness, default, default, ZoomTime, () => _zoomState = ZoomState.Zoomed);
    }

    void ZoomOut(CrossPromoContainer container)
    {
        UI ui = uiGameDetailsPopup;
        AnalyticsEvents.LogCrossPromoScreenDisplayEvent(ScreenName.game_detail, NavAction.click_image, _product);
        container.LoadThumbnail(_product!);
        _zoomState = ZoomState.ZoomAnimation;
        Move(container, Darkness, 0, _prevOffsetMin, _prevOffsetMax, UntilScrolling, () =>
        {
            container.Transform.SetParent(ui.Content);
            // The index counts only among the strip's children, so it is set after the cell has
            // returned to them.
            container.Transform.SiblingIndex = _indexSibling;
            ui.ImagesScrollView.Horizontal = ui.ImagesHorizontalLayoutGroup.Enabled = true;
            Layout.Mark(ui.Content);
            (ContainerZoomed, _zoomState) = (null, ZoomState.NoZoom);
        });
    }

    /// <param name="until">when all of it counts as ended</param>
    void Move(CrossPromoContainer container, float darknessBefore, float darkness, Vector2 offsetMin, Vector2 offsetMax, float until, Action done)
    {
        RectTransform rect = container.Rect;
        Image background = uiGameDetailsPopup.BackgroundZoomContainer;
        // Set at the start and not at the end: while zooming in, the dark layer catches presses at
        // once, and while zooming out, it lets them through at once.
        background.TakesPointerHits = darkness > 0;
        StartRoutine(Easing.EaseFromTo(darknessBefore, darkness, ZoomTime, Ease.CubeInOut, alpha =>
        {
            background.Color = Color.Black with { A = alpha };
            // Dividing by Darkness turns the alpha into a share from 0 to 1: halfway, 0.375 / 0.75
            // gives 0.5.
            container.ShowWhole(alpha / Darkness);
        }));
        StartRoutine(Easing.EaseFromTo(rect.OffsetMin, offsetMin, ZoomTime, Ease.CubeInOut, offset => rect.OffsetMin = offset));
        StartRoutine(Easing.EaseFromTo(rect.OffsetMax, offsetMax, ZoomTime, Ease.CubeInOut, offset => rect.OffsetMax = offset));
        // One frame more, so that the last steps are behind it.
        StartRoutine(Easing.EaseFromTo(0, 1, until, Ease.Linear, static _ => { }, done));
    }
}
