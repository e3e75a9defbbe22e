/*
 * Shows a clickable picture of another game at the upper or lower edge of the screen.
 * InstantiateBanner obtains the banner, whose frame Make leaves hidden; OnFirstRun then loads a
 * product and after it the picture, and shows the frame when both are there. If either fails,
 * _CleanBanner takes the banner away. BannerImageFitter sizes the strip apart from this, when it
 * is enabled, when its position changes and when the aspect changes.
 */
using PentrixNet.Analytics;
using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using Velmor;
using NavAction = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_previous_nav_action;
using ScreenName = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_current;

namespace PentrixNet.UserInterface;

/// <summary>A strip at the edge of the screen that shows one other game.</summary>
public sealed class BannerManager : Component
{
    const string ModuleName = "BannerManager";

    ShowcaseProduct? _product;
    Image? _bannerImage;

    // Set where the object is built.
    public BannerImageFitter _bannerImageFitter = null!;
    /// <summary>Shown with the picture.</summary>
    public SceneObject? frame;

    public BannerImageFitter.BannerPosition Position { get => _bannerImageFitter.Position; set => _bannerImageFitter.Position = value; }

    /// <returns>the one that is shown already, if there is one</returns>
    public static BannerManager InstantiateBanner()
    {
        SingleScreen.TryMake(skin => skin.Banner, ModuleName, "Try to InstantiateBanner twice", out BannerManager banner);
        return banner;
    }

    protected override void OnCreated() => _bannerImage = Object.GetInChildren<Image>();

    protected override void OnFirstRun() => CrossPromoCacheManager.LoadBanner(product =>
    {
        // The answer may arrive after the banner was dismissed, so this is checked before anything
        // is touched.
        if (IsDestroyed || _bannerImage == null) return;
        _product = product;
        StartRoutine(CrossPromoCacheManager.LoadBannerImage(product, _bannerImage, isLoaded =>
        {
            if (!isLoaded)
            {
                _CleanBanner();
                return;
            }
            // Logged here and not when the product arrives, so a banner whose picture failed is
            // not counted as displayed.
            AnalyticsEvents.LogCrossPromoDisplayedEvent([product], CROSSPROMO_DISPLAYED.crosspromo_type.banner);
            _bannerImage.Object.SetActive(true);
            frame?.SetActive(true);
        }));
    }, _CleanBanner);

    void _CleanBanner()
    {
        // Reached from failed loads and from Dismiss; a second call finds the banner destroyed and
        // does nothing.
        if (IsDestroyed) return;
        CrossPromoCacheManager.CancelLoadBanner();
        Object.Destroy();
    }

    public void Dismiss()
    {
        // Closing on request also ends the cross-promotion context, if there is one. A failed load
        // goes straight to _CleanBanner and leaves the context alone.
        if (CoreApplication.Instance?.AnalyticsManager is { } analytics && analytics.HasContext(typeof(CrossPromoAnalyticsContext)))
            analytics.RemoveContext(typeof(CrossPromoAnalyticsContext));
        _CleanBanner();
    }

    public void OnBannerClicked()
    {
        // Set once a product has been loaded; until then a click has nothing to open.
        if (_product == null) return;
        AnalyticsEvents.LogCrossPromoOpenedEvent(null);
        AnalyticsEvents.LogCrossPromoScreenDisplayEvent(ScreenName.game_detail, NavAction.click_banner, _product);
        GameDetailsPopup.InstantiateGameDetails(_product, null, null);
    }

    internal static BannerManager Make(SceneObject _)
    {
        // Stands on its own instead of under the given parent, with its own canvas in the pop-up
        // order.
        var root = new SceneObject("CrossPromoBanner", ui: true);
        root.Add<Canvas>().Order = CanvasOrder.Popup;
        var banner = root.Add<BannerManager>();
        SceneObject strip = Skin.Group(root, "Strip");
        banner._bannerImageFitter = strip.Add<BannerImageFitter>();
        SceneObject frame = banner.frame = Skin.Group(strip, "Frame");
        // CoveringPicture lets the picture outgrow the frame to avoid empty edges; the clip cuts
        // off what sticks out.
        frame.Add<ClipRect>();
        Image picture = CoveringPicture.Make(frame);
        picture.TakesPointerHits = true;
        picture.Object.Add<Button>().Click.Bind(banner.OnBannerClicked);
        KitLook.Tinted(frame, "WhiteEdge", KitLook.Brass);
        frame.SetActive(false);
        return banner;
    }
}

/// <summary>Keeps the banner at its edge, five times as wide as high.</summary>
public sealed class BannerImageFitter : Component
{
    public enum BannerPosition { Top, Bottom }

    BannerPosition _position = BannerPosition.Bottom;

    public BannerPosition Position
    {
        get => _position;
        set
        {
            if (value == _position) return;
            _position = value;
            _RefreshUI();
        }
    }

    protected override void OnEnabled()
    {
        // Without preferences the strip is still placed, but does not follow later changes of
        // aspect.
        if (CoreApplication.Instance?.Preferences is { } prefs) prefs.AspectDidChange += _RefreshUI;
        _RefreshUI();
    }

    protected override void OnDisabled()
    {
        // While the application quits, or once its instance is gone, there is nothing left to
        // unsubscribe from.
        if (!CoreApplication.IsQuitting && CoreApplication.HasInstance) CoreApplication.Instance!.Preferences.AspectDidChange -= _RefreshUI;
    }

    void _RefreshUI()
    {
        RectTransform room = Object.Parent!.Rect;
        // An eighth of the longer side is the height. In a room of 800 x 600 the strip is 500 x
        // 100, its centre moved 50 up from the lower edge or 50 down from the upper one, so it
        // lies just inside.
        float unit = MathF.Max(room.Width, room.Height) * 0.125f, edge = _position == BannerPosition.Top ? 1 : 0;
        this.Place(new(0.5f, edge), new(5 * unit, unit), new(0, (0.5f - edge) * unit));
    }
}
