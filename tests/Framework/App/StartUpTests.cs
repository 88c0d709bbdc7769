using Mobbi;
using Mobbi.Analytics;
using Mobbi.RemoteConfigurations;
using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.AgeGate;
using Quillmark.AppStore;
using Quillmark.Configuration.Local;
using Quillmark.Core;
using Quillmark.Deeplinks;
using Quillmark.Inputs;
using Quillmark.Linking;
using Quillmark.Logs;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

public sealed class StartUpTests : IDisposable
{
    public StartUpTests() => World.Start();

    public void Dispose() => World.End();

    [Fact]
    public void All_services_are_registered_and_survive_scene_changes()
    {
        StartApp();
        Scenes.Open(new EmptyScene());
        object?[] services =
        [
            ServiceContainer.GetService<IConfigurationService>(), ServiceContainer.GetService<IDeepLinkService>(),
            ServiceContainer.GetService<IAppStoreHandler>(), ServiceContainer.GetService<IAgeGateService>(),
            ServiceContainer.GetService<IDeepLinkSystem>(), ServiceContainer.GetService<IDialogService>(),
            ServiceContainer.GetService<SettingsService>(), ServiceContainer.GetService<INavigationService>(),
            ServiceContainer.GetService<IFileSystemService>(), ServiceContainer.GetService<ISceneLoadingService>(),
            ServiceContainer.GetService<IHardwareButtonService>(), ServiceContainer.GetService<AnalyticsService>(),
            ServiceContainer.GetService<IRemoteConfigurationService>(),
        ];

        Assert.DoesNotContain(null, services);
        Assert.NotNull(Scenes.FindObject("DeepLinksManager"));
        Assert.Equal(DeviceSettings.GetDragThreshold(Screen.Dpi), Pointers.DragThreshold);
    }

    [Theory]
    [InlineData("")]
    [InlineData("STAGING")]
    public void Staging_version_sends_its_reports_to_the_sandbox(string deployment)
    {
        StartApp(("App.Deployment", deployment));
        Assert.True(MobbiGameLoader.IsStaging);
        Assert.True(FileSystemService.Instance.IsSandbox);
    }

    [Fact]
    public void Production_version_does_not_use_the_sandbox()
    {
        StartApp(("App.Deployment", "production"));
        Assert.False(MobbiGameLoader.IsStaging);
        Assert.False(FileSystemService.Instance.IsSandbox);
    }

    [Fact]
    public void Debug_console_is_available_by_default()
    {
        StartApp();
        Assert.True(Scenes.FindObject("DebugConsole")!.IsActive);
    }

    [Fact]
    public void Configuration_can_enable_the_debug_console()
    {
        StartApp(("App.DebugConsole", "TRUE"));
        Assert.True(Scenes.FindObject("DebugConsole")!.IsActive);
    }

    [Fact]
    public void Any_other_value_than_true_disables_the_debug_console()
    {
        StartApp(("App.DebugConsole", "yes"));
        Assert.False(Scenes.FindObject("DebugConsole")!.IsActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Announcements_are_visible_only_if_parents_allow_them(bool isAllowed)
    {
        StartApp();
        MobbiSettingsService.Instance.StoreSetting(PreferenceKeys.ShouldShowAnnouncements, isAllowed);
        var panel = new SceneObject(name: "Announcements");
        panel.Add<AnnouncementsUIVisibilityController>();
        Assert.Equal(isAllowed, panel.IsActive);
    }

    static void StartApp(params (string Key, string Value)[] configuration)
    {
        string entries = string.Concat(configuration.Select(entry => $"<Meta Key=\"{entry.Key}\" Value=\"{entry.Value}\" />"));
        Assets.Register("Data/Config/AppConfig", () => $"<Configuration>{entries}</Configuration>");
        MobbiGameLoader.InitializeGameLoader();
    }
}
