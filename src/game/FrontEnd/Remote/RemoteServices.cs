using Quillmark.Announcements;
using Quillmark.Crosspromo;
using Quillmark.RemoteServicesToolkit;

namespace Toybox.Game;

/// <summary>Shared service builders for announcements and cross-promotion. The app's configuration file sets their server.</summary>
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
        // Enough for a dozen apps with two icon sizes each.
        maximumCachedIcons = 24,
    };
}
