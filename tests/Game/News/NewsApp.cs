using Mobbi.UI;
using Quillmark.AnnouncementsUI;
using Quillmark.Device;

namespace Toybox.Game.Tests;

/// <summary>Test fixture that runs the whole app, with a test server for announcements and advertisements.</summary>
sealed class NewsApp : IDisposable
{
    const string ConfigPath = "Data/Config/AppConfig";

    const float SettleSeconds = 4;

    static readonly string packagedConfig = File.ReadAllText(Path.Combine(Files.PackagedFolder, ConfigPath + ".xml"));

    LogRecorder log = new();

    public NewsApp()
    {
        AppSetup.Initialise();
        string config = SetValue(packagedConfig, "App.ContentAddress", Server.Url);
        config = SetValue(config, "App.AppStore", "playstore");
        Configure(SetValue(config, "App.StorePage", "https://store.example/"));
    }

    /// <summary>Panel on the title screen that shows the most important announcement.</summary>
    public static AnnouncementsSidePanel SidePanel => Scenes.FindFirst<AnnouncementsSidePanel>(includeInactive: true)!;

    /// <summary>Folder in which downloaded pictures are stored.</summary>
    public static string PictureFolder => Path.Combine(Files.DataFolder, "AnnouncementsImagesCacheRoot");

    public static bool IsSidePanelShown => SidePanel.Object.IsActiveInHierarchy && SidePanel.Transform.LocalScale.X > .99f;

    public NewsServer Server { get; } = new();

    public PlaySession Play { get; private set; } = null!;

    /// <summary>Warnings and errors that have been logged since the last start of the app.</summary>
    public IEnumerable<string> Warnings =>
        log.Warnings.Where(static line => !line.StartsWith("No service exists", StringComparison.Ordinal));

    public void Dispose()
    {
        World.End();
        Server.Dispose();
    }

    /// <summary>Uses the configuration of the packaged app, which does not specify a news server.</summary>
    public void UsePackagedConfiguration() => Configure(packagedConfig);

    /// <summary>Restarts the app, and waits until the first screen is open and all network requests have ended.</summary>
    public void Start(string? scene = null, ConnectionType network = ConnectionType.Local)
    {
        Play = PlaySession.Open(new EmptyScene());
        Connectivity.SimulatedConnection = network;
        Server.requests.Clear();
        log = new();
        Scenes.Load(scene ?? LandingPage.SceneName);
        Settle();
    }

    /// <summary>Returns the path at which a downloaded picture is stored.</summary>
    public static string GetPicturePath(string checksum) => Path.Combine(PictureFolder, checksum);

    /// <summary>Simulates several seconds, and waits in real time for pending requests.</summary>
    public static void Settle()
    {
        var deadline = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
        for (float elapsed = 0; elapsed < SettleSeconds; elapsed += Time.FrameSeconds)
        {
            World.Step();
            while (WebRequest.PendingCount > 0)
            {
                Assert.True(DateTime.UtcNow < deadline, "A request has timed out.");
                Thread.Sleep(1);
            }
        }
    }

    public static void Click(string button)
    {
        Scenes.FindAll<UiButton>().First(found => found.Name == button).Click();
        Settle();
    }

    // Sets an entry of the app's configuration, which is empty in the packaged app.
    static string SetValue(string config, string key, string value)
    {
        string entry = $"\"{key}\" Value=\"";
        Assert.Contains($"{entry}\"", config);
        return config.Replace($"{entry}\"", $"{entry}{value}\"");
    }

    static void Configure(string text) => Assets.Register(ConfigPath, () => text);
}
