using Quillmark.Announcements;
using Quillmark.Crosspromo;
using Quillmark.RemoteServicesToolkit;

namespace Toybox.Game;

/// <summary>The builders of announcements and other apps, set to the configuration. They last as long as the app runs.</summary>
static class RemoteServices
{
    static AnnouncementServiceBuilder? announcements;
    static CrossPromoBuilder? otherApps;

    static RemoteServices() => World.Ended += static () => (announcements, otherApps) = (null, null);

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
        // Both sizes of a dozen apps.
        maximumCachedIcons = 24,
    };
}
