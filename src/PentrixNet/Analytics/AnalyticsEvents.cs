/*
 * Turns what happens while a player looks at recommended games into named property tables and
 * hands them to CoreApplication.Host. The session lives in a CrossPromoAnalyticsContext that
 * AnalyticsManager holds: the opened event adds it, screen events update it, redirects read it and
 * the closed event removes it. Opened therefore comes first and closed last, though a screen event
 * sends an outstanding opened event itself. Without a manager nothing is sent, and without a
 * context only an opened event with a type can start.
 */
using System.Globalization;
using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;
using Category = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.more_game_category;
using NavAction = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_previous_nav_action;

namespace PentrixNet.Analytics;

/// <summary>Makes events of what the kit's screens report. The game sends those about recommended games; the others stay here.</summary>
public static partial class AnalyticsEvents
{
    /// <param name="crossPromoType">left out: only tells of the session that is open</param>
    public static void LogCrossPromoOpenedEvent(CROSSPROMO_OPENED.crosspromo_type? crossPromoType, Dictionary<string, object?>? customEventProperties = null)
    {
        // Manager is null when no CoreApplication is alive or it found no AnalyticsManager; the
        // event is then dropped without an error.
        if (Manager is not { } manager) return;
        if (!manager.HasContext(typeof(CrossPromoAnalyticsContext)))
        {
            // With no session open, a null type has nothing to tell of, so nothing is made or
            // sent. With one open, the argument is not looked at: the type sent is the one that
            // the context holds.
            if (crossPromoType == null) return;
            manager.AddContext(new CrossPromoAnalyticsContext(crossPromoType.ToString()!));
        }
        // The context was either found or added just above, so this lookup cannot give null.
        CrossPromoAnalyticsContext context = Context(manager)!;
        CoreApplication.Host?.LogCrossPromoOpened(context.CrossPromoType, Merge(customEventProperties, new()
        {
            ["crosspromo_session_id"] = context.CrossPromoSessionId,
            ["api_version"] = ApiVersion(context.CrossPromoType)?.ToString(CultureInfo.InvariantCulture),
            ["crosspromo_type"] = context.CrossPromoType,
            ["is_automatic"] = context.CrossPromoType == nameof(CROSSPROMO_OPENED.crosspromo_type.interstitial),
        }));
        // Screen events read this flag so as not to send the opened event twice, and the closed
        // event needs it to be sent at all. It is set even when Host is null and the call was
        // skipped.
        context.CrossPromoOpenedEventLogged = true;
    }

    /// <summary>
    /// Writes the new screen into the context first and reads the properties from there afterwards,
    /// so the event describes the screen being entered. Product and tile coordinate may be null;
    /// the properties made from them are then null but still present.
    /// </summary>
    public static void LogCrossPromoScreenDisplayEvent(CROSSPROMO_SCREEN_DISPLAY.screen_current screen, NavAction action, ShowcaseProduct? product = null,
        Vector2? tileCoordinate = null, Dictionary<string, object?>? customEventProperties = null)
    {
        if (Manager is not { } manager || Context(manager) is not { } context) return;
        // Null is enough as the type, because the context checked above already knows it.
        if (!context.CrossPromoOpenedEventLogged) LogCrossPromoOpenedEvent(null);
        context.ScreenCurrent = screen.ToString();
        // Only the filter actions name a category; other actions give null and keep the last one.
        // After click_filter_gamer the category is advanced, and a following click_tile still
        // reports advanced.
        context.MoreGameCategory = CategoryOf(action)?.ToString() ?? context.MoreGameCategory;
        // Sizes and positions are written with the invariant culture, so their text does not
        // depend on the player's language: a tile of width 2 and height 1 gives "2x1", and a
        // coordinate of 3 and 0 gives "3-0".
        CoreApplication.Host?.LogCrossPromoScreenDisplay(Merge(customEventProperties, new()
        {
            ["crosspromo_session_id"] = context.CrossPromoSessionId,
            ["crosspromo_type"] = context.CrossPromoType,
            ["screen_count"] = context.ScreenCount,
            ["screen_current"] = context.ScreenCurrent,
            ["screen_previous"] = context.ScreenPrevious,
            ["screen_previous_time_sec"] = context.ScreenPreviousTime,
            ["screen_previous_nav_action"] = action,
            ["more_game_category"] = context.MoreGameCategory,
            ["game_detail_product_id"] = product?.Id.ToString(CultureInfo.InvariantCulture),
            ["game_detail_product_name"] = product?.Name,
            ["game_detail_product_type"] = TypeOf(product),
            ["clicked_crosspromo_tile_size"] = product == null
                ? null
                : string.Create(CultureInfo.InvariantCulture, $"{product.Tile.Width}x{product.Tile.Height}"),
            ["clicked_crosspromo_tile_position_xy"] = tileCoordinate is { } at ? string.Create(CultureInfo.InvariantCulture, $"{at.X}-{at.Y}") : null,
        }));
    }

    /// <summary>
    /// Needs an open session but changes nothing in it, and does not ask whether the opened event
    /// was logged. The category sent is the one left by the last filter action.
    /// </summary>
    public static void LogCrossPromoRedirectedEvent(ShowcaseProduct product, Dictionary<string, object?>? customEventProperties = null)
    {
        if (Manager is not { } manager || Context(manager) is not { } context) return;
        CoreApplication.Host?.LogCrossPromoRedirected(Merge(customEventProperties, new()
        {
            ["crosspromo_session_id"] = context.CrossPromoSessionId,
            ["crosspromo_type"] = context.CrossPromoType,
            ["more_game_category"] = context.MoreGameCategory,
            ["product_id"] = product.Id.ToString(CultureInfo.InvariantCulture),
            ["product_name"] = product.Name,
            ["product_type"] = TypeOf(product),
        }));
    }

    /// <summary>Ends the session, if anybody was told that it began.</summary>
    public static void LogCrossPromoClosedEvent(Dictionary<string, object?>? customEventProperties = null)
    {
        // The pattern also asks for the flag, so a context whose opened event was not logged stays
        // in the manager and no closed event goes out.
        if (Manager is not { } manager || Context(manager) is not { CrossPromoOpenedEventLogged: true } context) return;
        // Removed before the host is told, so a host that opens a new session from within the call
        // gets a fresh context. The local variable keeps the old one for the properties below.
        manager.RemoveContext(typeof(CrossPromoAnalyticsContext));
        CoreApplication.Host?.LogCrossPromoClosed(Merge(customEventProperties, new()
        {
            ["crosspromo_session_id"] = context.CrossPromoSessionId,
            ["crosspromo_type"] = context.CrossPromoType,
            ["time_active_sec"] = (int)context.LifeTime,
        }));
    }

    /// <summary>
    /// HasInstance is asked first because Instance writes to the log when there is none.
    /// </summary>
    static AnalyticsManager? Manager => CoreApplication.HasInstance ? CoreApplication.Instance!.AnalyticsManager : null;
    /// <summary>Null for games that are shown without a session, as on a banner. That is no error.</summary>
    static CrossPromoAnalyticsContext? Context(AnalyticsManager manager)
    {
        // HasContext is asked first because GetContext logs a missing context as an error, while
        // here it deserves no more than a debug line.
        if (manager.HasContext(typeof(CrossPromoAnalyticsContext))) return manager.GetContext(typeof(CrossPromoAnalyticsContext)) as CrossPromoAnalyticsContext;
        QuorLogger.Debug(nameof(AnalyticsEvents), "No look at other games is under way");
        return null;
    }

    /// <summary>
    /// Reads the screen back from the text that the screen event stored. A missing manager, a
    /// missing session or a text that is no member of the enum gives null.
    /// </summary>
    internal static CROSSPROMO_SCREEN_DISPLAY.screen_current? CurrentCrossPromoScreen =>
        Manager is { } manager && Enum.TryParse(Context(manager)?.ScreenCurrent, out CROSSPROMO_SCREEN_DISPLAY.screen_current screen) ? screen : null;

    /// <summary>A custom value wins.</summary>
    static Dictionary<string, object?> Merge(Dictionary<string, object?>? custom, Dictionary<string, object?> own)
    {
        // Works on a copy, so the caller's dictionary stays as it was. TryAdd looks only at the
        // name: a custom "screen_count" of 9 hides the kit's own count, and a custom null wins
        // just as well.
        var all = new Dictionary<string, object?>(custom ?? []);
        foreach ((string name, object? value) in own) all.TryAdd(name, value);
        return all;
    }

    /// <summary>
    /// Tells which version of the endpoint belongs to the type, matched by the enum member's name.
    /// An unknown type gives null, and api_version is then sent as null.
    /// </summary>
    static int? ApiVersion(string crossPromoType) => crossPromoType switch
    {
        nameof(CROSSPROMO_OPENED.crosspromo_type.banner) => RequestBannerEndpoint.GetEndpointVersion(),
        nameof(CROSSPROMO_OPENED.crosspromo_type.interstitial) => RequestInterstitialEndpoint.GetEndpointVersion(),
        nameof(CROSSPROMO_OPENED.crosspromo_type.more_games) => RequestGamesEndpoint.GetEndpointVersion(),
        _ => null,
    };

    /// <summary>
    /// The names differ between filter and category: gamer becomes advanced and boardgame becomes
    /// tabletop. Null means that the action is no filter, which the caller takes as a sign to keep
    /// the old category.
    /// </summary>
    static Category? CategoryOf(NavAction action) => action switch
    {
        NavAction.click_filter_featured => Category.featured,
        NavAction.click_filter_gamer => Category.advanced,
        NavAction.click_filter_family => Category.family,
        NavAction.click_filter_boardgame => Category.tabletop,
        _ => null,
    };

    /// <summary>
    /// The shop link decides: a product whose ShopDigitalUrl is null or empty counts as a
    /// boardgame, any other as digital.
    /// </summary>
    static string? TypeOf(ShowcaseProduct? product) => product == null ? null
        : (string.IsNullOrEmpty(product.ShopDigitalUrl) ? CROSSPROMO_REDIRECTED.product_type.boardgame : CROSSPROMO_REDIRECTED.product_type.digital).ToString();
}
