using Mobbi.Analytics;
using Mobbi.RemoteConfigurations;
using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.AgeGate;
using Quillmark.AppStore;
using Quillmark.AssetValidation;
using Quillmark.Configuration.Local;
using Quillmark.Configuration.Remote;
using Quillmark.Core;
using Quillmark.Deeplinks;
using Quillmark.Device;
using Quillmark.Inputs;
using Quillmark.Linking;
using Quillmark.Logs;
using Quillmark.UI;

namespace Mobbi;

/// <summary>Starts the app: after it, every service that scenes ask for is there.</summary>
public class MobbiGameLoader : GameLoader<MobbiGameLoader>
{
    const string StagingDeployment = "staging";
    const string DebugConsole = "DebugConsole";

    // Megabytes of memory. Devices with less draw at the lowest quality.
    const long LowMemoryMegabytes = 1100;

    // Pixels an inch.
    const float DefaultDpi = 160;

    static MobbiGameLoader() => World.Ended += static () => DeploymentTarget = "production";

    /// <summary>The host that takes reports to the support.</summary>
    public static string ebsserviceuri { get; set; } = "support.toybox.example";

    public static string DeploymentTarget { get; private set; } = "production";

    public static bool IsStaging => DeploymentTarget.Equals(StagingDeployment, StringComparison.OrdinalIgnoreCase);

    /// <summary>From now on each new world begins with the app's services.</summary>
    public static void RegisterServices()
    {
        World.Started += InitializeGameLoader;
        World.Started += QualityControl.CreateAfterFirstScene;
    }

    public static void InitializeGameLoader()
    {
        DisableEngineAnalytics();
        Instance.Initialize();
    }

    /// <summary>The core's own client, which this app does without.</summary>
    public static IRemoteConfig CreateRemoteConfigService() => RemoteConfigFactory.Create(DeploymentTarget);

    internal static float DragThresholdFor(float dpi) =>
        dpi / DefaultDpi * DragTresholdController.Threshold is var pixels && float.IsFinite(pixels)
            ? MathF.Max(MathF.Truncate(pixels), 1) : 1;

    internal static int QualityFor(long megabytes) => megabytes < LowMemoryMegabytes ? 0 : 6;

    protected override void AppSetup()
    {
        Log.Info("App Setup...");
        SetDragThreshold();
        // How many pixels an inch has is known once the window is open, and changes when it moves to another screen.
        Screen.Resized += SetDragThreshold;
        SetDeviceQualitySettings();
        ServiceContainer.AddService<IConfigurationService>(ConfigurationService.Instance);
        DeploymentTarget = ConfigurationService.Instance.DeploymentTarget;
        InitializeDeepLinks();
        AppStoreHandlerFactory.ConstructService("AppStoreHandler");
        AddAgeGateService();
        DeepLinkSystemFactory.ConstructService("DeepLinkSystem");
        DeepLinksFactory.Construct("DeepLinksManager");
        SetConsole();
        ServiceContainer.AddService<IDialogService>(DialogService.Instance);
        ExternalLinks.Failed += ShowAddress;
        ServiceContainer.AddService<SettingsService>(MobbiSettingsService.Instance);
        ServiceContainer.AddService<INavigationService>(NavigationService.Instance);
        ServiceContainer.AddService(CreateFileLogService());
        ServiceContainer.AddService<ISceneLoadingService>(SceneLoadingService.Instance);
        ServiceContainer.AddService<IHardwareButtonService>(NullHardwareButtonService.Instance);
        if (AppInfo.IsDevelopment) Object.Add<RuntimeSceneValidator>();
    }

    protected override void OnSceneChange() { }

    protected override void OnDestroyed()
    {
        Screen.Resized -= SetDragThreshold;
        base.OnDestroyed();
    }

    protected override void InitRemoteServices(string message)
    {
        Log.Info("[VyxGameLoader::InitRemoteServices] Initializing Firebase services...");
        ServiceContainer.AddService(GetAnalyticsService());
        ServiceContainer.AddService<IRemoteConfigurationService>(GetRemoteConfigService());
    }

    // No browser has opened: parents can read the address, and type it elsewhere.
    static void ShowAddress(string url) =>
        DialogService.Instance.ShowInfo($"{Languages.Translate("UI/link_not_opened")}\n{url.Split('?')[0].Replace("mailto:", "")}",
            null);

    static void SetDragThreshold() => Pointers.DragThreshold = DragThresholdFor(Screen.Dpi);

    static void SetDeviceQualitySettings()
    {
        Quality.Index = QualityFor(DeviceInfo.MemoryMegabytes);
        Log.Info($"The quality setting used by this {DeviceInfo.Model} are {Quality.Names[Quality.Index]}");
    }

    static void InitializeDeepLinks()
    {
        var home = new SceneObject("DeepLinkService");
        home.KeepAcrossScenes();
        ServiceContainer.AddService<IDeepLinkService>(home.Add<DeepLinkService>());
    }

    static void AddAgeGateService() => AgeGateHandlerFactory.ConstructService("AgeGateHandler");

    static void SetConsole()
    {
        if (AppInfo.IsDevelopment) return;
        if (!ConfigurationService.Instance.TryGetValue("App.DebugConsole", out string? value))
        {
            Log.Info("GameLoader::SetConsole - Could not find the App.DebugConsole parameter from the configuration, defaulting to 'ON'.");
            return;
        }
        bool isShown = value.Equals("true", StringComparison.OrdinalIgnoreCase);
        Log.Info($"GameLoader::SetConsole - Should {(isShown ? "SHOW" : "HIDE")} the debug console");
        if (Scenes.FindObject(DebugConsole) is { } console) console.IsActive = isShown;
    }

    static IFileSystemService CreateFileLogService()
    {
        var service = FileSystemService.Instance;
        service.IsSandbox = IsStaging;
        service.baseUri = ebsserviceuri;
        return service;
    }

    static AnalyticsService GetAnalyticsService() => new VantaroAnalyticsService();

    static RemoteConfigurationService GetRemoteConfigService() => new EditorRemoteConfigurationService();
}
