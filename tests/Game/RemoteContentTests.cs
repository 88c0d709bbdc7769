using System.Net;
using System.Security.Cryptography;
using System.Text;
using Mobbi;
using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.AnnouncementsUI;
using Quillmark.CrossPromoUI;
using Quillmark.Device;

namespace Toybox.Game.Tests;

/// <summary>Tests of announcements and advertisements on the title page and in the menu, with a <see cref="LocalServer"/>.</summary>
public sealed class RemoteContentTests : IDisposable
{
    const string Config = "Data/Config/AppConfig";

    // Size of a response that the app refuses, in bytes.
    const int MoreThanAllowed = 2 << 20;

    static readonly string packagedConfig = File.ReadAllText(Path.Combine(Files.PackagedFolder, Config + ".xml"));
    static readonly byte[] picture = File.ReadAllBytes(Path.Combine(Files.PackagedFolder, "Assets/VyxMain/MainMenuIcons/TrainSetGo.webp"));

    readonly LocalServer server;
    readonly List<string> requests = [];
    readonly List<string> warnings = [];
    string announcements = Announcements();
    string campaign = Campaign();
    string entityTag = "\"1\"";

    // Replaces the response of the test server. Returns null for a regular response.
    Func<string, HttpListenerResponse, Task?>? faultInjection;
    PlaySession play = null!;

    public RemoteContentTests()
    {
        AppSetup.Initialise();
        server = new(Respond);
        Configure(packagedConfig
            .Replace("\"App.ContentAddress\" Value=\"\"", $"\"App.ContentAddress\" Value=\"{server.Url}\"")
            .Replace("\"App.AppStore\" Value=\"\"", "\"App.AppStore\" Value=\"playstore\"")
            .Replace("\"App.StorePage\" Value=\"\"", "\"App.StorePage\" Value=\"https://store.example/\""));
    }

    public void Dispose()
    {
        Log.LineWritten -= AddWarning;
        World.End();
        Configure(packagedConfig);
        server.Dispose();
    }

    static AnnouncementsSidePanel SidePanel => Scenes.FindFirst<AnnouncementsSidePanel>(includeInactive: true)!;

    static bool IsShown => SidePanel.Object.IsActiveInHierarchy && SidePanel.Transform.LocalScale.X > .99f;

    static string PathOf(string name) => Path.Combine(Files.DataFolder, name);

    static void Configure(string text) => Assets.Register(Config, () => text);

    static string Announcements(string headline = "All <b>aboard</b>!", string checksum = "side") => $$"""
        { "announcements": [
          { "id": "00000001-0000-0000-0000-000000000000", "headline": "a", "priority": 5, "related_content_id": "TrainSetGo",
            "side_image": { "url": "icon/TrainSetGo", "checksum": "{{checksum}}" }, "primary_image": { "url": "banner/TrainSetGo", "checksum": "one" } },
          { "id": "00000002-0000-0000-0000-000000000000", "headline": "b", "priority": null, "side_image": null,
            "primary_image": { "url": "banner/Farm", "checksum": "two" } },
          { "id": "00000003-0000-0000-0000-000000000000", "version_filter": "0.1", "version_op": 3 }, null ],
          "headlines": [ { "id": "a", "color": "#c33", "localized_texts": [ { "language": "EN", "text": "{{headline}}" } ] },
            { "id": "b", "color": "no colour", "localized_texts": [ { "language": "en-gb", "text": "Soon on the farm" } ] } ] }
        """;

    static string Campaign(string version = "1.7.3") => $$"""
        { "campaign_id": 4, "version": "{{version}}", "cta_campaign": null, "products": [
          { "name": "Second", "playstore_bundle_id": "a.b", "priority": 3, "in_preorder": true, "custom_url": "file:///bin/sh",
            "icon": { "url": "icon/Cars", "checksum": "cars" } },
          { "playstore_bundle_id": "quillmark.woolfarm", "icon": { "url": "icon/Farm", "checksum": "farm" },
            "small_icon": { "url": "icon/Farm", "checksum": "farm" } },
          { "name": "Third", "playstore_bundle_id": "a.c", "priority": 3 },
          { "name": "Gone", "playstore_bundle_id": "a.d", "is_active": false },
          { "name": "Ourselves", "playstore_bundle_id": "quillmark.toybox" } ] }
        """;

    async Task Respond(HttpListenerRequest request, HttpListenerResponse response)
    {
        string[] path = request.RawUrl!.Split('/');
        string kind = path[1];
        string name = path[2];
        bool isData = kind == "media";
        string resource = isData ? name : $"{name} {kind}";
        lock (requests) requests.Add($"{request.HttpMethod} {resource}");
        if (faultInjection?.Invoke(resource, response) is { } faultyResponse)
        {
            await faultyResponse;
            return;
        }
        response.Headers["ETag"] = entityTag;
        if (request.HttpMethod == "HEAD") return;
        await response.OutputStream.WriteAsync(isData ? GetData(resource) : ReadImage(kind, name));
    }

    byte[] GetData(string resource) => Encoding.UTF8.GetBytes(resource == "campaigns" ? campaign : announcements);

    static byte[] ReadImage(string kind, string name)
    {
        string folder = kind == "icon" ? "MainMenuIcons" : "MainMenuBanners";
        return File.ReadAllBytes(Path.Combine(Files.PackagedFolder, $"Assets/VyxMain/{folder}/{name}.webp"));
    }

    void AddWarning(Log.Line line)
    {
        if (line.Level > Log.Level.Info && !line.Text.StartsWith("No service exists", StringComparison.Ordinal))
            lock (warnings) warnings.Add(line.Text);
    }

    /// <summary>Restarts the app, and waits until the first screen is open and all network requests have ended.</summary>
    void Start(string? scene = null, ConnectionType network = ConnectionType.Local)
    {
        Log.LineWritten -= AddWarning;
        play = PlaySession.Open(new EmptyScene());
        Connectivity.SimulatedConnection = network;
        requests.Clear();
        warnings.Clear();
        Log.LineWritten += AddWarning;
        Scenes.Load(scene ?? LandingPage.SceneName);
        Settle();
    }

    // Advances the game by four seconds. Waits for pending requests, which run in real time.
    static void Settle()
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

    static void Click(string button)
    {
        Scenes.FindAll<UiButton>().First(found => found.Name == button).Click();
        Settle();
    }

    /// <summary>Saves a screenshot if the tests run with the --pictures option.</summary>
    static void SavePicture(string name)
    {
        if (Environment.GetEnvironmentVariable("TOYBOX_PICTURES") is not { } folder) return;
        using var capture = new ScreenCapture(Quality.High);
        capture.Save(Path.Combine(folder, name + ".jpg"));
    }

    sealed class EmptyScene : Scene
    {
        protected override void Build() { }
    }

    [Fact]
    public void Packaged_configuration_sends_no_requests_and_shows_no_news()
    {
        Configure(packagedConfig);
        foreach (string scene in new[] { FrontEnd.MenuScene, LandingPage.SceneName })
        {
            Start(scene);
            Assert.Empty(requests.Concat(warnings));
            Assert.Empty(Scenes.FindAll<CampaignDisplay>());
        }
        Assert.False(SidePanel.Object.IsActive);
    }

    [Fact]
    public void Only_changed_or_missing_files_are_requested_again()
    {
        Start();
        Assert.Equal(["GET announcements", "GET campaigns", "GET Farm icon", "GET TrainSetGo icon", "HEAD announcements"],
            requests.Order(StringComparer.OrdinalIgnoreCase));
        Assert.True(IsShown);
        Assert.Equal("All <b>aboard</b>!", SidePanel.headline.Text);
        Assert.Empty(warnings);
        Assert.Equal(2 + 2 * 16, new FileInfo(PathOf("announcementGuids")).Length);
        SavePicture("Title page");

        requests.Clear();
        Scenes.Load(LandingPage.SceneName);
        Settle();
        Assert.True(IsShown);
        Assert.Empty(requests);

        Start();
        Assert.Equal(["GET campaigns", "HEAD announcements"], requests.Order(StringComparer.OrdinalIgnoreCase));
        Assert.True(IsShown);

        announcements = Announcements(headline: "Next stop");
        entityTag = "\"2\"";
        File.WriteAllText(PathOf("AnnouncementsImagesCacheRoot/side"), "damaged");
        Start();
        Assert.Equal(["GET announcements", "GET campaigns", "GET TrainSetGo icon", "HEAD announcements"],
            requests.Order(StringComparer.OrdinalIgnoreCase));
        Assert.True(IsShown);
        Assert.Equal("Next stop", SidePanel.headline.Text);
        Assert.Empty(warnings);

        Start(network: ConnectionType.None);
        Assert.False(IsShown);
        Assert.Empty(requests);
        Assert.Empty(warnings);
    }

    [Fact]
    public void News_that_parents_have_switched_off_are_neither_shown_nor_requested()
    {
        Start();
        foreach (string key in new[] { PreferenceKeys.ShouldShowAnnouncements, PreferenceKeys.ShouldShowCrossPromo })
            MobbiSettingsService.Instance.StoreSetting(key, false);
        Start();
        Assert.False(IsShown);
        Assert.Empty(requests);
        Click("Page");
        Assert.Equal(FrontEnd.MenuScene, Scenes.Active.Name);
        Assert.Empty(requests);
    }

    [Fact]
    public void Swipe_snaps_to_the_next_news_and_the_play_button_opens_its_activity()
    {
        Start();
        Click("All news");
        var list = Scenes.FindFirst<AnnouncementsPanel>()!;
        Assert.Equal([true, false], Scenes.FindAll<AnnouncementPanelElement>().Select(card => card.playButton.Object.IsActive));
        Assert.Equal("All <b>aboard</b>!", list.headline.Text);
        Assert.Equal((RgbaColour)new Colour(0xCC3333), list.headline.Colour);
        SavePicture("List of news");

        Assert.Equal(0, SwipeBy(-.15f));
        Assert.Equal(1, SwipeBy(-.3f));
        Assert.Equal("Soon on the farm", list.headline.Text);
        Assert.Equal((RgbaColour)new Colour(0xCC3333), list.headline.Colour);
        Assert.Equal(1, SwipeBy(-.3f));
        play.PressKey(Key.Back).Wait(1);
        Assert.False(list.Object.IsActive);
        Assert.Equal(LandingPage.SceneName, Scenes.Active.Name);
        play.Tap("All news").Wait(1).Tap("Earlier").Wait(1).Tap("Play").WaitUntil(() => Scenes.Active.Name == "TrainSetGo");

        float SwipeBy(float fractionOfScreen)
        {
            play.Swipe(fractionOfScreen).Wait(.5f);
            return list.scrollableList.FocusPosition;
        }
    }

    [Fact]
    public void Other_apps_require_the_age_gate_and_open_only_web_pages()
    {
        Start(FrontEnd.MenuScene);
        SavePicture("Menu");
        Click("More");
        var views = Scenes.FindAll<CrosspromoProductView>();
        Assert.Equal(["Wool Farm", "Second", "Third"], views.Select(view => view.title.Text));
        Assert.Equal([false, true, false], views.Select(view => view.preorderTab.IsActive));
        Assert.Single(requests, "GET campaigns");
        SavePicture("Other apps");

        var opened = new List<string>();
        ExternalLinks.Opening += opened.Add;
        foreach (var (view, age) in new[] { (views[0], 4), (views[0], 40), (views[1], 40) })
        {
            view.Object.Get<UiButton>()!.Click();
            play.Wait(.5f);
            foreach (char digit in $"{DateTime.Now.Year - age}") play.Tap($"{digit}");
            play.Wait(3);
        }
        Assert.Equal(["https://store.example/quillmark.woolfarm"], opened);
        play.PressKey(Key.Back).Wait(1);
        Assert.False(views[0].Object.IsActiveInHierarchy);
        Assert.Equal(FrontEnd.MenuScene, Scenes.Active.Name);
    }

    [Theory]
    [InlineData("announcements", "slow")]
    [InlineData("announcements", "breaks off")]
    [InlineData("announcements", "login page")]
    [InlineData("announcements", "half a feed")]
    [InlineData("announcements", "a picture")]
    [InlineData("announcements", "endless")]
    [InlineData("announcements", "bad id")]
    [InlineData("campaigns", "breaks off")]
    [InlineData("campaigns", "login page")]
    [InlineData("campaigns", "other version")]
    [InlineData("TrainSetGo icon", "login page")]
    [InlineData("TrainSetGo icon", "half a picture")]
    [InlineData("TrainSetGo icon", "huge picture")]
    public void Faulty_response_logs_one_warning_and_the_title_page_stays_usable(string faultyResource, string fault)
    {
        faultInjection = (resource, response) => resource == faultyResource ? SendFaulty(fault, response) : null;
        Start();
        Assert.Single(warnings);
        bool isOnlyCampaignFaulty = faultyResource == "campaigns";
        Assert.Equal(isOnlyCampaignFaulty, IsShown);
        Assert.Equal(isOnlyCampaignFaulty, File.Exists(PathOf("AnnouncementsImagesCacheRoot/side")));
        Click("Page");
        Assert.Equal(FrontEnd.MenuScene, Scenes.Active.Name);

        faultInjection = null;
        Start();
        Assert.True(IsShown);
        Assert.Empty(warnings);
    }

    Task SendFaulty(string fault, HttpListenerResponse response) => fault switch
    {
        "slow" => Task.Delay(TimeSpan.FromSeconds(LocalServer.TimeoutSeconds)),
        "breaks off" => BreakOff(response),
        "endless" => Send(response, new byte[MoreThanAllowed]),
        "bad id" => Send(response, """{ "announcements": [ { "id": "7" } ] }"""u8.ToArray()),
        "other version" => Send(response, Encoding.UTF8.GetBytes(Campaign(version: "2.0"))),
        "half a feed" => Send(response, Encoding.UTF8.GetBytes(announcements[..(announcements.Length / 2)])),
        "a picture" => Send(response, picture),
        "half a picture" => Send(response, picture[..(picture.Length / 2)]),
        "huge picture" => Send(response, Texture.FromDrawing(width: 5000, height: 1, _ => { }).ToPng()),
        _ => Send(response, "<html>Please log in</html>"u8.ToArray()),
    };

    async Task Send(HttpListenerResponse response, byte[] bytes)
    {
        response.Headers["ETag"] = entityTag;
        await response.OutputStream.WriteAsync(bytes);
    }

    async Task BreakOff(HttpListenerResponse response)
    {
        response.ContentLength64 = 1000;
        await Send(response, "{ \"an"u8.ToArray());
        response.Abort();
    }

    [Theory]
    [InlineData("../outside")]
    [InlineData("a/b")]
    [InlineData("..")]
    public void Image_with_a_path_as_checksum_is_shown_but_not_cached(string checksum)
    {
        announcements = Announcements(checksum: checksum);
        Start();
        Assert.True(IsShown);
        Assert.Empty(warnings);
        Assert.False(Directory.Exists(PathOf("AnnouncementsImagesCacheRoot")));
        Assert.False(File.Exists(PathOf("outside")));
    }

    [Theory]
    [InlineData("MD5", true)]
    [InlineData("SHA1", true)]
    [InlineData("SHA256", true)]
    [InlineData("SHA256", false)]
    public void Image_is_shown_and_cached_only_if_its_checksum_matches(string algorithm, bool isCorrect)
    {
        byte[] hash = CryptographicOperations.HashData(new(algorithm), picture);
        if (!isCorrect) hash[0]++;
        string checksum = Convert.ToHexStringLower(hash);
        announcements = Announcements(checksum: checksum);
        Start();
        Assert.Equal(isCorrect, IsShown);
        Assert.Equal(isCorrect ? 0 : 1, warnings.Count);
        Assert.Equal(isCorrect, File.Exists(PathOf($"AnnouncementsImagesCacheRoot/{checksum}")));
    }
}
