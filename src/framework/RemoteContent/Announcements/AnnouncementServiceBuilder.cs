using Quillmark.Caches;
using Quillmark.Device;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Configures and creates the services that download the announcement feed and its images.</summary>
public sealed class AnnouncementServiceBuilder : IAnnouncementServiceBuilder, IIconDownloadServiceBuilder, ISharedOnCopy
{
    const ushort MaxRememberedIds = 200;

    public bool reuseInstances = true;

    public LoggingLevel loggingLevel = LoggingLevel.Error;

    public string serviceUrl = "";

    /// <summary>Name of the app store. Each store has its own announcement feed.</summary>
    public string storeName = "";

    public bool enableEtagCaching = true;

    public string imagesFilesystemCacheRoot = "AnnouncementsImagesCacheRoot";

    public int maximumCachedImages = 20;

    IAnnoucementService? cachedService;
    IIconTextureDownloadService<IRemoteIconSet>? iconDownloadService;

    public IIconTextureDownloadService<IRemoteIconSet> IconDownloadService => iconDownloadService ??=
        new IconTextureTextureDownloadService<IRemoteIconSet>(RemoteTextures.CreateCache(imagesFilesystemCacheRoot, maximumCachedImages),
            serviceUrl);

    /// <summary>Creates the announcement service, or returns the existing one.</summary>
    /// <exception cref="PlatformNotSupportedException"><see cref="storeName"/> is empty.</exception>
    public IAnnoucementService GetService()
    {
        if (reuseInstances && cachedService is not null) return cachedService;
        var baseLogger = EngineLogger.Tagged(loggingLevel, "Announcements");
        var service = new AnnouncementsService(CreateEndpoint(baseLogger), CreateSeenIds(), new VersionFilter(AppInfo.Version), baseLogger);
        cachedService = new SingleSessionRequestDecorator(service);
        return cachedService;
    }

    IRemoteContentEndpoint CreateEndpoint(ILogger logger)
    {
        var endpoint = RemoteContentEndpoint.FromUrl(GetFeedUrl(), logger);
        if (enableEtagCaching)
            endpoint = endpoint.EtagCached(BaseCaches.Preferences("AnnouncementsETagStringCache"), AnnouncementParser.IsFeed);
        return endpoint.WithConditionalDefault("", static () => Connectivity.IsConnected);
    }

    static StreamGuidCollection CreateSeenIds()
    {
        string path = Path.Combine(Files.DataFolder, "announcementGuids");
        return new(() => File.Open(path, FileMode.OpenOrCreate, FileAccess.ReadWrite), MaxRememberedIds);
    }

    string GetFeedUrl()
    {
        if (storeName == "") throw new PlatformNotSupportedException("Platfrom not supported");
        string hash = ContentServer.ComputeHash(AppInfo.Identifier);
        return $"{serviceUrl}/media/announcements/{storeName}/{hash[..2]}/{hash}.json";
    }
}
