namespace Mobbi.Analytics;

/// <summary>IDs of analytics events. The member names are sent as event names.</summary>
public enum AnalyticsEventId
{
    none = 0,
    pack_entered = 1,
    pack_exited = 2,
    age_gate_parent_center_succeeded = 5,
    age_gate_parent_center_failed = 6,
    quick_access_menu_used = 9,
    onboarding_video_played = 10,
    onboarding_video_completed = 11,
    onboarding_video_skipped = 12,
    main_menu_banner_tap = 13,
    main_menu_banner_scroll = 14,
    main_menu_reorder_start = 16,
    main_menu_reorder_end = 17,
    announcements_sidepanel_tap = 18,
    content_link_clicked = 19,
}
