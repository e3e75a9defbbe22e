/*
 * Lists, grouped by event, the words that cross-promotion events use as values. AnalyticsEvents
 * turns types, screens and categories into text by their member names and parses the current
 * screen back from it, so renaming a member changes the data that the game receives.
 */
namespace PentrixNet.Analytics;

// The names are those of the events, because they are sent as they stand.

public static class CROSSPROMO_OPENED
{
    public enum crosspromo_type { more_games, interstitial, banner }
}

public static class CROSSPROMO_DISPLAYED
{
    public enum crosspromo_type { interstitial, banner }
}

public static class CROSSPROMO_SCREEN_DISPLAY
{
    public enum screen_current { more_games, game_detail, zoom_image, interstitial, banner }

    public enum screen_previous_nav_action
    {
        automatic, click_image, click_banner, click_tile, click_learn_more, click_close, click_board_game, click_back,
        click_filter_featured, click_filter_gamer, click_filter_family, click_filter_boardgame,
    }

    public enum more_game_category { featured, family, advanced, tabletop }
    public enum game_detail_product_type { digital, boardgame }
}

public static class CROSSPROMO_REDIRECTED
{
    public enum product_type { digital, boardgame }
}
