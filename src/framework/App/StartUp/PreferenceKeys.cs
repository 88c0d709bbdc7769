/// <summary>The names under which the app keeps its stored preferences.</summary>
public static class PreferenceKeys
{
    public const string UserReviewedAppPrefString = "quillmark.in_app_review.user_reviewed_app",
        InAppReviewShownAtLeastOncePrefString = "quillmark.in_app_review.shown_at_least_once",
        SecondsInAppPrefString = "quillmark.metrics.seconds_in_app",
        SecondsInAppSinceLastRateRequestPrefString = "quillmark.metrics.seconds_in_app_since_last_rate_request",
        SessionCountPrefString = "quillmark.metrics.session_count",
        AppFlyerInstallDataString = "quillmark.appsflyer.installdata.updated",
        PushNotificationNoticeViewed = "quillmark.pushnotifications.notice.viewed",
        WifiDownloadsEnabled = "Mobbi.Network.WifiDownloadsEnabled",
        KillSwitchNotificationTime = "quillmark.killswitch.notification_time",
        KillSwitchDownloadTime = "quillmark.killswitch.download_time",
        ActivityViewed = "mobbi.activity.viewed",
        JigsawPuzzleDifficulty = "mobbi.jigsaw.puzzle.difficulty",
        BackgroundMusic = "mobbi.settings.background.music",
        BedtimeMode = "mobbi.settings.bedtime.mode",
        BedtimeModeStart = "mobbi.settings.bedtime.mode.start",
        BedtimeModeEnd = "mobbi.settings.bedtime.mode.end",
        ScreenTimeLimitSet = "mobbi.settings.screen.limit.set",
        ScreenTimeLimitTime = "mobbi.settings.screen.limit.time",
        ShouldShowCrossPromo = "mobbi.settings.crosspromo.mainmenu",
        ShouldShowAnnouncements = "mobbi.settings.announcements.landing",
        AreCorvelDownloadsOptedIn = "mobbi.Corvel.AreDownloadsOptedIn";
}
