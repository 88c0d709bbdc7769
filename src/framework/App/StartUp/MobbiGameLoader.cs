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

/// <summary>Initialises the app: registers all services, and adapts the touch settings and the rendering quality to the device.</summary>
public class MobbiGameLoader : GameLoader<MobbiGameLoader>
{
    const string ProductionDeployment = "production";
    const string StagingDeployment = "staging";
    const string DebugConsoleName = "DebugConsole";

    static MobbiGameLoader() => World.Ended += static () => DeploymentTarget = ProductionDeployment;

    /// <summary>Host name of the support server that receives bug reports.</summary>
    public static string ebsserviceuri { get; set; } = "support.toybox.example";

    public static string DeploymentTarget { get; private set; } = ProductionDeployment;

    public static bool IsStaging => DeploymentTarget.Equals(StagingDeployment, StringComparison.OrdinalIgnoreCase);

    /// <summary>Registers the app's services in each new <see cref="World"/> when it starts.</summary>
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

    protected override void AppSetup()
    {
        Log.Info("App Setup...");
        SetUpDevice();
        ReadConfiguration();
        AddLinkServices();
        SetConsole();
        AddAppServices();
        ExternalLinks.Failed += ShowFailedLink;
        if (AppInfo.IsDevelopment) Object.Add<RuntimeSceneValidator>();
    }

    static void SetUpDevice()
    {
        DeviceSettings.ApplyDragThreshold();
        // The pixel density is only known when the window is open, and changes when the window is moved to another screen.
        Screen.Resized += DeviceSettings.ApplyDragThreshold;
        SetDeviceQualitySettings();
    }

    static void SetDeviceQualitySettings() => DeviceSettings.ApplyQuality();

    static void ReadConfiguration()
    {
        var configuration = ConfigurationService.Instance;
        ServiceContainer.AddService<IConfigurationService>(configuration);
        DeploymentTarget = configuration.DeploymentTarget;
    }

    // Adds the services for links into the app and out of it. Links out of the app are protected by the age gate.
    static void AddLinkServices()
    {
        InitializeDeepLinks();
        AppStoreHandlerFactory.ConstructService("AppStoreHandler");
        AddAgeGateService();
        DeepLinkSystemFactory.ConstructService("DeepLinkSystem");
        DeepLinksFactory.Construct("DeepLinksManager");
    }

    static void InitializeDeepLinks()
    {
        var serviceObject = new SceneObject(name: "DeepLinkService");
        serviceObject.KeepAcrossScenes();
        ServiceContainer.AddService<IDeepLinkService>(serviceObject.Add<DeepLinkService>());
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
        if (Scenes.FindObject(DebugConsoleName) is { } console) console.IsActive = isShown;
    }

    static void AddAppServices()
    {
        ServiceContainer.AddService<IDialogService>(DialogService.Instance);
        ServiceContainer.AddService<SettingsService>(MobbiSettingsService.Instance);
        ServiceContainer.AddService<INavigationService>(NavigationService.Instance);
        ServiceContainer.AddService(CreateFileLogService());
        ServiceContainer.AddService<ISceneLoadingService>(SceneLoadingService.Instance);
        ServiceContainer.AddService<IHardwareButtonService>(NullHardwareButtonService.Instance);
    }

    // Shows a URL that the browser could not open, so that parents can enter it on another device.
    static void ShowFailedLink(string url) =>
        DialogService.Instance.ShowInfo(
            $"{Languages.Translate("UI/link_not_opened")}\n{ExternalLinks.GetReadableAddress(url)}", onClosed: null);

    static IFileSystemService CreateFileLogService()
    {
        var service = FileSystemService.Instance;
        service.IsSandbox = IsStaging;
        service.baseUri = ebsserviceuri;
        return service;
    }

    protected override void InitRemoteServices(string message)
    {
        Log.Info("[VyxGameLoader::InitRemoteServices] Initializing Firebase services...");
        ServiceContainer.AddService(GetAnalyticsService());
        ServiceContainer.AddService<IRemoteConfigurationService>(GetRemoteConfigService());
    }

    static AnalyticsService GetAnalyticsService() => new VantaroAnalyticsService();

    static RemoteConfigurationService GetRemoteConfigService() => new EditorRemoteConfigurationService();

    /// <summary>Creates the core library's remote configuration client. Not used by this app.</summary>
    public static IRemoteConfig CreateRemoteConfigService() => RemoteConfigFactory.Create(DeploymentTarget);

    protected override void OnSceneChange() { }

    protected override void OnDestroyed()
    {
        Screen.Resized -= DeviceSettings.ApplyDragThreshold;
        base.OnDestroyed();
    }
}
