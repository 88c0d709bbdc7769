using Mobbi.UI;
using Quillmark.AnnouncementsUI;
using Quillmark.Device;

namespace Toybox.Game.Tests;

/// <summary>Test setup of the whole app, with a test server for announcements and advertisements.</summary>
sealed class NewsApp : IDisposable
{
    const string ConfigPath = "Data/Config/AppConfig";

    static readonly string packagedConfig = File.ReadAllText(Path.Combine(Files.PackagedFolder, ConfigPath + ".xml"));

    LogRecorder log = new();

    public NewsApp()
    {
        AppSetup.Initialise();
        Configure(packagedConfig
            .Replace("\"App.ContentAddress\" Value=\"\"", $"\"App.ContentAddress\" Value=\"{Server.Url}\"")
            .Replace("\"App.AppStore\" Value=\"\"", "\"App.AppStore\" Value=\"playstore\"")
            .Replace("\"App.StorePage\" Value=\"\"", "\"App.StorePage\" Value=\"https://store.example/\""));
    }

    /// <summary>Panel on the title page with the most important announcement.</summary>
    public static AnnouncementsSidePanel SidePanel => Scenes.FindFirst<AnnouncementsSidePanel>(includeInactive: true)!;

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

    /// <summary>Uses the configuration of the packaged app, which does not contain the address of a news server.</summary>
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

    /// <summary>Simulates four seconds, and waits in real time for pending requests.</summary>
    public static void Settle()
    {
        var deadline = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
        for (int frame = 0; frame < 240; frame++)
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

    static void Configure(string text) => Assets.Register(ConfigPath, () => text);
}
