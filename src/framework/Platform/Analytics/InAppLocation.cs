namespace Mobbi.Analytics;

/// <summary>Screens of the app for analytics. The member names are passed to <see cref="AnalyticsService.LogScreenView"/>.</summary>
public enum InAppLocation
{
    not_set = 0,
    screen_landing_page = 1,
    screen_main_menu = 2,
    screen_puzzle_quick_access = 3,
    screen_activity_quick_access = 4,
    screen_cross_promo = 5,
    button_main_menu_activity = 6,
    screen_parent_center_home = 7,
    screen_parent_center_app_info = 8,
    screen_parent_center_settings = 9,
    screen_parent_center_reports = 10,
    screen_parent_center_credits = 11,
    screen_parent_center_help = 12,
    screen_parent_center_activity_info = 13,
    pack_scene_view = 18,
}
