using Quillmark.Caches;
using Quillmark.Device;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>The settings of announcements, and the two services that are made to them.</summary>
public sealed class AnnouncementServiceBuilder : IAnnouncementServiceBuilder, IIconDownloadServiceBuilder, IShared
{
    const ushort MaxRememberedIds = 200;

    public bool reuseInstances = true;

    public LoggingLevel loggingLevel = LoggingLevel.Error;

    public string serviceUrl = "";

    /// <summary>Each store has a feed of its own.</summary>
    public string storeName = "";

    public bool enableEtagCaching = true;

    public string imagesFilesystemCacheRoot = "AnnouncementsImagesCacheRoot";

    public int maximumCachedImages = 20;

    IAnnoucementService? cachedService;
    IIconTextureDownloadService<IRemoteIconSet>? iconDownloadService;

    public IIconTextureDownloadService<IRemoteIconSet> IconDownloadService => iconDownloadService ??=
        new IconTextureTextureDownloadService<IRemoteIconSet>(RemotePictures.CacheIn(imagesFilesystemCacheRoot, maximumCachedImages),
            serviceUrl);

    string FeedUrl
    {
        get
        {
            if (storeName == "") throw new PlatformNotSupportedException("Platfrom not supported");
            string hash = ContentServer.HashOf(AppInfo.Identifier);
            return $"{serviceUrl}/media/announcements/{storeName}/{hash[..2]}/{hash}.json";
        }
    }

    /// <exception cref="PlatformNotSupportedException">There is no store word.</exception>
    public IAnnoucementService GetService()
    {
        if (reuseInstances && cachedService is not null) return cachedService;
        var baseLogger = EngineLogger.Tagged(loggingLevel, "Announcements");
        var endpoint = RemoteContentEndpoint.FromUrl(FeedUrl, baseLogger);
        if (enableEtagCaching)
            endpoint = endpoint.EtagCached(BaseCaches.Preferences("AnnouncementsETagStringCache"), AnnouncementsService.IsFeed);
        endpoint = endpoint.WithConditionalDefault("", static () => Connectivity.IsReachable);

        string path = Path.Combine(Files.Folder, "announcementGuids");
        var seen = new StreamGuidCollection(() => File.Open(path, FileMode.OpenOrCreate, FileAccess.ReadWrite), MaxRememberedIds);
        return cachedService =
            new SingleSessionRequestDecorator(new AnnouncementsService(endpoint, seen, new VersionFilter(AppInfo.Version), baseLogger));
    }
}
