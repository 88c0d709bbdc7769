using Quillmark.Announcements;
using Quillmark.Crosspromo;
using Quillmark.RemoteServicesToolkit;

namespace Toybox.Game;

/// <summary>
/// Service builders for announcements and other apps, with the settings of the configuration. They are shared by all scenes.
/// </summary>
static class RemoteServices
{
    static AnnouncementServiceBuilder? announcements;
    static CrossPromoBuilder? otherApps;

    static RemoteServices() => World.Ended += static () =>
    {
        announcements = null;
        otherApps = null;
    };

    public static AnnouncementServiceBuilder Announcements => announcements ??= new()
    {
        serviceUrl = ContentServer.BaseUrl,
        storeName = ContentServer.Store,
    };

    public static CrossPromoBuilder OtherApps => otherApps ??= new()
    {
        serviceUrl = ContentServer.BaseUrl,
        CurrentPlatform = CrosspromoPlatform.FromStoreName(ContentServer.Store),
        loggingLevel = LoggingLevel.Warning,
        // Two sizes for each of a dozen apps.
        maximumCachedIcons = 24,
    };
}
