/*
 * Runs the analytics inside a TestKit, whose host collects the names and properties of the events
 * sent and whose Run lets time pass. One test follows a visit to the cross-promotion screens
 * through all its events, which share a session. The other measures time of use with two
 * application contexts, the second of which continues the totals of the first.
 */
using PentrixNet.Analytics;
using PentrixNet.Network.RestApi;
using Action = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_previous_nav_action;
using Screen = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_current;

namespace PentrixNet.Tests;

public sealed class AnalyticsTests
{
    [Fact]
    public void A_look_at_other_games_is_told_from_its_opening_to_its_end()
    {
        using var kit = new TestKit();
        // Without an opened visit a screen is not reported, and an opening with null opens none.
        AnalyticsEvents.LogCrossPromoScreenDisplayEvent(Screen.more_games, Action.automatic);
        AnalyticsEvents.LogCrossPromoOpenedEvent(null);
        Assert.Empty(kit.Host.Events);

        // The caller's own entries win: "custom" replaces the type more_games, and "own" is added
        // as it is.
        AnalyticsEvents.LogCrossPromoOpenedEvent(CROSSPROMO_OPENED.crosspromo_type.more_games, new() { ["crosspromo_type"] = "custom", ["own"] = 1 });
        kit.Run(2.1f);
        AnalyticsEvents.LogCrossPromoScreenDisplayEvent(Screen.more_games, Action.click_filter_family);
        var product = new ShowcaseProduct(new() { id = 5, name = "Other", tile = new() { width = 2, height = 1 } });
        AnalyticsEvents.LogCrossPromoScreenDisplayEvent(Screen.game_detail, Action.click_tile, product, new(1, 3));
        AnalyticsEvents.LogCrossPromoRedirectedEvent(product);
        AnalyticsEvents.LogCrossPromoClosedEvent();
        Assert.Equal(["opened", "screen", "screen", "redirected", "closed"], kit.Host.Events);

        // Properties stand in the order of the events, so index 0 is the opening, and 1 and 2 are
        // the two screens.
        Dictionary<string, object?> opened = kit.Host.Properties[0], first = kit.Host.Properties[1], second = kit.Host.Properties[2];
        Assert.Equal(("custom", 1, "3", false), (opened["crosspromo_type"], opened["own"], opened["api_version"], opened["is_automatic"]));
        // The first screen has no predecessor, so its time counts from the opening: 2.1 seconds
        // become 2.
        Assert.Equal((1, null, 2), (first["screen_count"], first["screen_previous"], first["screen_previous_time_sec"]));
        // The category comes from the filter clicked one screen earlier, so it is remembered
        // within the visit.
        Assert.Equal((2, "more_games", "family"), (second["screen_count"], second["screen_previous"], second["more_game_category"]));
        Assert.Equal(("5", "boardgame", "2x1", "1-3"),
            (second["game_detail_product_id"], second["game_detail_product_type"],
            second["clicked_crosspromo_tile_size"], second["clicked_crosspromo_tile_position_xy"]));
        Assert.Single(kit.Host.Properties.Select(properties => properties["crosspromo_session_id"]).Distinct());
        // Closing removes the context, and with it the state of this visit.
        Assert.False(kit.Root.AnalyticsManager!.HasContext(typeof(CrossPromoAnalyticsContext)));
    }

    [Fact]
    public void The_time_of_use_adds_up_over_sessions_without_pauses()
    {
        using var kit = new TestKit();
        var first = new ApplicationAnalyticsContext();
        kit.Run(3.1f);
        first.StartGameplay();
        kit.Run(2.1f);
        first.Pause();
        kit.Run(10);
        // No time passes between resuming and stopping, so this adds nothing to the game's time.
        first.Resume();
        first.StopGameplay();
        // 3.1 and 2.1 seconds make 5.2, shown as 5, of which 2.1 were played, shown as 2. The 10
        // paused seconds count in neither.
        Assert.Equal((5, 2), (first.TimeSession, first.TimeSessionGameplay));
        first.Quit();
        var second = new ApplicationAnalyticsContext();
        kit.Run(1.1f);
        // The 5 seconds of the first session and 1.1 of this one give 6; nothing was played here,
        // so that total stays 2.
        Assert.Equal((6, 2), (second.LifeToDateTime, second.LifeToDateTimeGameplay));
    }
}
