using Quillmark.Caches;
using Quillmark.Device;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>The settings of announcements, and the two services that are made to them.</summary>
public sealed class AnnouncementServiceBuilder : IAnnouncementServiceBuilder, IIconDownloadServiceBuilder, IShared
{
    const ushort RememberedIds = 200;

    public bool reuseInstances = true;

    public LoggingLevel loggingLevel = LoggingLevel.Error;

    public string serviceUrl = "";

    /// <summary>Each store has a feed of its own.</summary>
    public string storeWord = "";

    public bool enableEtagCaching = true;

    public string imagesFilesystemCacheRoot = "AnnouncementsImagesCacheRoot";

    public int maximumCachedImages = 20;

    IAnnoucementService? cachedService;
    IIconTextureDownloadService<IRemoteIconSet>? iconDownloadService;

    public IIconTextureDownloadService<IRemoteIconSet> IconDownloadService => iconDownloadService ??=
        new IconTextureTextureDownloadService<IRemoteIconSet>(RemotePictures.CacheIn(imagesFilesystemCacheRoot, maximumCachedImages),
            serviceUrl);

    string FeedAddress
    {
        get
        {
            if (storeWord == "") throw new PlatformNotSupportedException("Platfrom not supported");
            string hash = ContentServer.HashOf(AppInfo.Identifier);
            return $"{serviceUrl}/media/announcements/{storeWord}/{hash[..2]}/{hash}.json";
        }
    }

    /// <exception cref="PlatformNotSupportedException">There is no store word.</exception>
    public IAnnoucementService GetService()
    {
        if (reuseInstances && cachedService is not null) return cachedService;
        var baseLogger = EngineLogger.Tagged(loggingLevel, "Announcements");
        var endpoint = RemoteContentEndpoint.FromUrl(FeedAddress, baseLogger);
        if (enableEtagCaching)
            endpoint = endpoint.EtagCached(BaseCaches.Preferences("AnnouncementsETagStringCache"), AnnouncementsService.IsFeed);
        endpoint = endpoint.WithConditionalDefault("", static () => Connectivity.IsReachable);

        string path = Path.Combine(Files.Folder, "announcementGuids");
        var seen = new StreamGuidCollection(() => File.Open(path, FileMode.OpenOrCreate, FileAccess.ReadWrite), RememberedIds);
        return cachedService =
            new SingleSessionRequestDecorator(new AnnouncementsService(endpoint, seen, new VersionFilter(AppInfo.Version), baseLogger));
    }
}
