/*
 * Holds the fixed vocabulary of the analytics events: event types, and the values that callers
 * hand to the logger as properties. Both services turn the event type into its name, and the HTTP
 * service does the same with enum values among the properties. Renaming a member therefore changes
 * what the receiver gets, while its number matters only to code that uses the number or the
 * default value.
 */
namespace Velmor.Analytics;

// The names are sent as they stand.
public enum AnalyticsEventTypes
{
    /// <summary>
    /// The written numbers leave gaps: MATCH_STOP is 5, SCREEN_DISPLAY 6 and TUTORIAL_STEP 13. A
    /// member added in the middle shifts those behind it up to the next written number.
    /// </summary>
    APP_BOOT, PUSH_NOTIFICATION, MATCH_START = 4, MATCH_STOP, SCREEN_DISPLAY, CONTENT_UNLOCK = 10, ACHIEVEMENT_UNLOCK, FRIEND_MANAGEMENT, TUTORIAL_STEP,
    /// <summary>
    /// Counts on from the line above, so the first is 14; 15 is free and CROSSPROMO_CLOSED ends at
    /// 19.
    /// </summary>
    CREATE_PENTRIXNET_ACCOUNT, CROSSPROMO_OPENED = 16, CROSSPROMO_SCREEN_DISPLAY, CROSSPROMO_REDIRECTED, CROSSPROMO_CLOSED,
}

/// <summary>
/// An ordinary start is boot, coming back into focus on a phone is resume, and notification
/// replaces boot when an opened push is logged while the start is still waiting.
/// </summary>
public enum LaunchMethods { boot, resume, notification }
public enum PushTypes { client_side, server_side, marketing }
public enum FirstParties { Steam, AppStore, GooglePlay, Mac_AppStore, Standalone, StandaloneGOG, GOG }
public enum Environments { dev, test, prod }
/// <summary>
/// A C# name cannot begin with a digit, hence the underscore in _3G and _4G; ToString keeps it.
/// </summary>
public enum ConnectionTypes { not_connected, wifi, lan, carrier_data_network, _3G, _4G, unknown }
public enum Modes { tutorial, solo, pass_and_play, play_and_stay_unranked, play_and_stay_ranked, play_and_go_unranked, play_and_go_ranked }
public enum PlayerTypes { human_local, ai_easy, ai_medium, ai_hard }
public enum PlayerResults { victory, defeat, draw, game_in_progress }
public enum ObserverAccess { friends_only, everyone }
/// <summary>
/// The first member is also the default, so main is what AnalyticsEventData goes back to when the
/// app resets.
/// </summary>
public enum MatchLaunchMethods { main, matchmaking, create, join, inviteSent, inviteReceived, previousMap, load, playAndGoReturn }
public enum EndReasons { game_over, quit, restart, network_error, time_up, game_completed, game_load, surrender }
public enum SingupPaths { through_options, through_joining_lobby }
/// <summary>
/// Goes with a Screens value in each LogScreenDisplay call.
/// </summary>
public enum Contexts { ingame, outgame, shop }
public enum StepStatuses { completed, failed, quit }
public enum UnlockReasons { gameplay_action, achievement_unlocked }
public enum ActionsOnFriend { add, remove, invite, ignore }

public enum Screens
{
    /// <summary>
    /// Being 0, none is what an unset field of this type holds.
    /// </summary>
    none, boot, title, return_to_last_game_popup, select_save_popup, corrupted_save_popup, tutorial_setup, play_local_window, pass_and_play_setup,
    faction_selecton_window, player_mat_selection_window, load_game, save_game, extras, game_setup, game_room, quick_game, login, lobby, in_game,
    score, ingame_menu, album, showroom, credits, settings, account_settings, customer_support, register_menu, account_registered_popup,
    reset_password_sent_popup, reset_password, cross_promo, statistics_multiplayer, statistics_overview, statistics_score, statistics_places,
    statistics_combat, statistics_others, exit_game_popup, surrender_game_popup, connection_error_popup, login_error_popup, tab_enlist, tab_mech,
    tab_structure_bonus, tab_objectives, tab_bonus_inspection, tab_stars, tab_score, tab_tracks, tab_stats, tab_faction, encounter_popup,
    factory_popup, combat_diversion_panel, combat_preparation_panel, combat_result_panel, combat_ability_panel, combat_card_bonus_panel,
    /// <summary>
    /// external_web_page comes out as 61, so 62 is free before help_screen.
    /// </summary>
    combat_trap_rearm_panel, external_web_page, help_screen = 63,
}

public enum ScreenPreviousNavActions
{
    /// <summary>
    /// Here none has to stay first: resetting AnalyticsEventData puts lastNavigationAction back to
    /// the default value.
    /// </summary>
    none, esc, click_x_button, click_ok_button, click_apply_button, click_accept_button, click_reject_button, click_back_button, click_exit_button,
    click_yes_button, click_no_button, click_rules_button, click_dvf_rules_button, click_cancel_button, click_tutorial_button,
    click_play_local_button, click_hotseat_button, click_online_button, click_album_button, click_showroom_button, click_option_button,
    click_new_game_button, click_resume_button, click_load_game_window_button, click_save_game_window_button, click_load_game_button,
    click_save_game_button, click_credits_button, click_extras_button, click_more_games_button, click_login_button, click_account_settings,
    click_new_account_button, click_edit_profile_button, click_reset_password_button, click_support_button, click_logout_button,
    click_register_button, click_privacy_policy_button, click_play_button, click_player_name, click_player_icon, click_map_icon,
    /// <summary>
    /// click_player_mat_details is 44, so 45 and 46 are free; from 47 on the members count up again
    /// without a gap.
    /// </summary>
    click_faction_details, click_player_mat_details, click_quick_play_button = 47, click_join_quick_play_button, click_create_game_button,
    click_create_game_room_button, click_start_button, click_show_player_stats, click_more_stats_button, click_stats_overview_button,
    click_stats_score_button, click_stats_places_button, click_stats_combat_button, click_stats_others_button, click_spectate_button,
    click_menu_with_tabs_button, tab_enlist_toggle, tab_mech_toggle, tab_structure_toggle, tab_stars_toggle, tab_tracks_toggle, tab_stats_toggle,
    tab_objectives_toggle, tab_bonus_inspection_toggle, tab_score_toggle, tab_faction_toggle, click_ingame_menu_button,
    click_objective_preview_button, click_complete_objective_button, ingame_event, factory_card_selected, click_surrender_button, click_help_button,
    click_mouse_button,
}
