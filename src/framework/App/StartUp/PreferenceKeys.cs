/// <summary>Keys of the app's stored preferences.</summary>
public static class PreferenceKeys
{
    public const string UserReviewedAppPrefString = "quillmark.in_app_review.user_reviewed_app";
    public const string InAppReviewShownAtLeastOncePrefString = "quillmark.in_app_review.shown_at_least_once";
    public const string SecondsInAppPrefString = "quillmark.metrics.seconds_in_app";
    public const string SecondsInAppSinceLastRateRequestPrefString = "quillmark.metrics.seconds_in_app_since_last_rate_request";
    public const string SessionCountPrefString = "quillmark.metrics.session_count";
    public const string AppFlyerInstallDataString = "quillmark.appsflyer.installdata.updated";
    public const string PushNotificationNoticeViewed = "quillmark.pushnotifications.notice.viewed";
    public const string WifiDownloadsEnabled = "Mobbi.Network.WifiDownloadsEnabled";
    public const string KillSwitchNotificationTime = "quillmark.killswitch.notification_time";
    public const string KillSwitchDownloadTime = "quillmark.killswitch.download_time";
    public const string ActivityViewed = "mobbi.activity.viewed";
    public const string JigsawPuzzleDifficulty = "mobbi.jigsaw.puzzle.difficulty";
    public const string BackgroundMusic = "mobbi.settings.background.music";
    public const string BedtimeMode = "mobbi.settings.bedtime.mode";
    public const string BedtimeModeStart = "mobbi.settings.bedtime.mode.start";
    public const string BedtimeModeEnd = "mobbi.settings.bedtime.mode.end";
    public const string ScreenTimeLimitSet = "mobbi.settings.screen.limit.set";
    public const string ScreenTimeLimitTime = "mobbi.settings.screen.limit.time";
    public const string ShouldShowCrossPromo = "mobbi.settings.crosspromo.mainmenu";
    public const string ShouldShowAnnouncements = "mobbi.settings.announcements.landing";
    public const string AreCorvelDownloadsOptedIn = "mobbi.Corvel.AreDownloadsOptedIn";
}
