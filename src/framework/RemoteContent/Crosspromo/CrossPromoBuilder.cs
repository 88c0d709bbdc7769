using Quillmark.Caches;
using Quillmark.Device;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>
/// Configures and creates the services that download the cross-promotion campaign and its icons. They are shared by all displays.
/// </summary>
public class CrossPromoBuilder : ISharedOnCopy
{
    static readonly string[] storeFlags = ["ZELT_CROSSPROMO_STORE_GOOGLE", "ZELT_CROSSPROMO_STORE_APPLE", "ZELT_CROSSPROMO_STORE_AMAZON"];

    public bool reuseInstances = true;

    public LoggingLevel loggingLevel = LoggingLevel.Error;

    public bool enableEtagCaching = true;

    // Default cross-promotion campaign for this app store, in JSON format. Used if no campaign can be downloaded.
    public string defaultAppstoreCampaignJson = "";
    public string defaultPlaystoreCampaignJson = "";
    public string defaultAmazonstoreCampaignJson = "";

    public string serviceUrl = "";

    /// <summary>Resource folder with the promoted apps' icons that are bundled with this app.</summary>
    public string resourcesIconRoot = "CrosspromoIcons";

    public string iconFilesystemCacheRoot = "IconCacheRoot";

    public int maximumCachedIcons = 5;

    Func<string, IStringGetter> stringGetterFactory;
    Func<ICache<Texture, byte[], RemoteIcon>?> downloadedIconDataCacheFactory;
    Func<IReadCache<Texture, IProduct>> embeddedIconsReadCacheFactory;
    ICrosspromoService? cachedCrossPromoService;
    IIconDownloadService? cachedIconDownloadService;
    ILogger baseLogger = new NullLogger();

    public CrossPromoBuilder()
    {
        stringGetterFactory = CreateStringGetter;
        downloadedIconDataCacheFactory = () => RemoteTextures.CreateCache(iconFilesystemCacheRoot, maximumCachedIcons);
        embeddedIconsReadCacheFactory =
            () => EmbeddedIcons.CreateCache(resourcesIconRoot, baseLogger.AddTag("ResourcesEngineObjectReadCache"));
    }

    public CrosspromoPlatform CurrentPlatform { get; init; } = CrosspromoPlatform.Unknown;

    /// <summary>Sets up logging for the cross-promotion. Must be called before its services are built.</summary>
    public void Init()
    {
        baseLogger = EngineLogger.Tagged(loggingLevel, "CrossPromo");
        if (CurrentPlatform == CrosspromoPlatform.Unknown)
            baseLogger.LogCritical("Unknown platform, please define one of the following supported flags:"
                + string.Concat(storeFlags.Select(static flag => $"\n{"",20}- {flag}")));
    }

    public virtual ICrosspromoService BuildCrossPromoService()
    {
        if (cachedCrossPromoService is { } cachedService) return cachedService;
        var getter = stringGetterFactory(CurrentPlatform.BuildCampaignUrl(serviceUrl, AppInfo.Identifier));
        var service = new CrosspromoService(GetPlatformDefaultJson(), getter, CurrentPlatform, baseLogger.AddTag("CrosspromoService"));
        if (reuseInstances) cachedCrossPromoService = service;
        return service;
    }

    string GetPlatformDefaultJson()
    {
        if (CurrentPlatform == CrosspromoPlatform.Playstore) return defaultPlaystoreCampaignJson;
        if (CurrentPlatform == CrosspromoPlatform.Appstore) return defaultAppstoreCampaignJson;
        if (CurrentPlatform == CrosspromoPlatform.Amazonstore) return defaultAmazonstoreCampaignJson;
        return "";
    }

    IStringGetter CreateStringGetter(string url)
    {
        IStringGetter getter = enableEtagCaching ? CreateCachedGetter(url) : CreateDownloadGetter(url, cache: null);
        return new ConditionalStringGetterDecorator(static () => Connectivity.IsConnected, getter, "",
            baseLogger.AddTag("InternetReachabilityStringGetterDecorator"));
    }

    CachedStringGetterDecorator CreateCachedGetter(string url)
    {
        var cache = new PlayerPrefsETagStringCache(url, baseLogger.AddTag("PlayerPrefsETagStringCache"));
        return new(CreateDownloadGetter(url, cache), cache, baseLogger.AddTag("CachedStringGetterDecorator"));
    }

    CampaignStringGetter CreateDownloadGetter(string url, IStringGetter.IStringWriteCache? cache) =>
        new(url, cache, baseLogger.AddTag("StringGetter"));

    public virtual IIconDownloadService BuildIconDownloadService()
    {
        if (cachedIconDownloadService is { } cachedService) return cachedService;
        var downloads = new IconDownloadService(downloadedIconDataCacheFactory(), serviceUrl);
        var service = new IIconDownloadServiceFallbackDecorator(downloads, embeddedIconsReadCacheFactory());
        if (reuseInstances) cachedIconDownloadService = service;
        return service;
    }

    public void SetStringGetterFactory(Func<string, IStringGetter>? factory)
    {
        if (factory is null) return;
        stringGetterFactory = factory;
        cachedCrossPromoService = null;
    }

    public void SetDownloadIconDataCacheFactory(Func<ICache<Texture, byte[], RemoteIcon>?>? factory)
    {
        if (factory is null) return;
        downloadedIconDataCacheFactory = factory;
        cachedIconDownloadService = null;
    }

    public void SetEmbeddedIconsReadCacheFactory(Func<IReadCache<Texture, IProduct>>? factory)
    {
        if (factory is null) return;
        embeddedIconsReadCacheFactory = factory;
        cachedIconDownloadService = null;
    }
}
