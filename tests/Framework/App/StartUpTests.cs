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
using Quillmark.Device;
using Quillmark.Inputs;
using Quillmark.Linking;
using Quillmark.Logs;
using Quillmark.UI;

namespace Toybox.Framework.Tests;

public sealed class StartUpTests : IDisposable
{
    public StartUpTests()
    {
        World.Start();
    }

    public void Dispose() => World.End();

    static void Begin(params (string Key, string Value)[] configuration)
    {
        string entries = string.Concat(configuration.Select(entry => $"<Meta Key=\"{entry.Key}\" Value=\"{entry.Value}\" />"));
        Assets.Register("Data/Config/AppConfig", () => $"<Configuration>{entries}</Configuration>");
        MobbiGameLoader.InitializeGameLoader();
    }

    [Fact]
    public void After_the_start_every_service_is_there_and_stays()
    {
        Begin();
        Scenes.Open(new Empty());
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
        Assert.Equal(MobbiGameLoader.GetDragThreshold(Screen.Dpi), Pointers.DragThreshold);
    }

    [Theory]
    [InlineData(480, 60)]
    [InlineData(160, 20)]
    [InlineData(159, 19)]
    [InlineData(0, 1)]
    [InlineData(float.PositiveInfinity, 1)]
    public void A_finger_may_stray_as_far_on_every_screen(float dpi, float pixels) =>
        Assert.Equal(pixels, MobbiGameLoader.GetDragThreshold(dpi));

    [Fact]
    public void How_far_that_is_the_window_tells_only_after_the_start()
    {
        Begin();
        Pointers.DragThreshold = 1;
        Screen.Resize(1920, 1080);
        Assert.Equal(MobbiGameLoader.GetDragThreshold(Screen.Dpi), Pointers.DragThreshold);
    }

    [Theory]
    [InlineData(1099, 0)]
    [InlineData(1100, 6)]
    public void Little_memory_means_simple_pictures(long megabytes, int quality) =>
        Assert.Equal(quality, MobbiGameLoader.GetQuality(megabytes));

    [Theory]
    [InlineData("", true)]
    [InlineData("STAGING", true)]
    [InlineData("production", false)]
    public void Reports_of_a_trial_version_go_where_they_belong(string deployment, bool isStaging)
    {
        Begin(("App.Deployment", deployment));
        Assert.Equal(isStaging, MobbiGameLoader.IsStaging);
        Assert.Equal(isStaging, FileSystemService.Instance.IsSandbox);
    }

    [Theory]
    [InlineData("TRUE", true)]
    [InlineData("yes", false)]
    [InlineData(null, true)]
    public void The_configuration_shows_and_hides_the_debug_console(string? value, bool isShown)
    {
        Begin(value is null ? [] : [("App.DebugConsole", value)]);
        Assert.Equal(isShown, Scenes.FindObject("DebugConsole")!.IsActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Announcements_are_seen_only_where_parents_want_them(bool isWanted)
    {
        Begin();
        MobbiSettingsService.Instance.StoreSetting(PreferenceKeys.ShouldShowAnnouncements, isWanted);
        var board = new SceneObject("Announcements");
        board.Add<AnnouncementsUIVisibilityController>();
        Assert.Equal(isWanted, board.IsActive);
    }

    sealed class Empty : Scene
    {
        protected override void Build() { }
    }
}
