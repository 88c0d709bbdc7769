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

/// <summary>The title page and the menu of an app whose configuration names a server, with real requests.</summary>
public sealed class RemoteContentTests : IDisposable
{
    const string Config = "Data/Config/AppConfig";

    static readonly string packaged = File.ReadAllText(Path.Combine(Files.PackagedFolder, Config + ".xml"));
    static readonly byte[] picture = File.ReadAllBytes(Path.Combine(Files.PackagedFolder, "Assets/VyxMain/MainMenuIcons/TrainSetGo.webp"));

    readonly LocalServer server;
    readonly List<string> requests = [];
    readonly List<string> warnings = [];
    string feed = Feed();
    string campaign = Campaign();
    string tag = "\"1\"";
    Func<string, HttpListenerResponse, Task>? faultInjection;
    PlaySession play = null!;

    public RemoteContentTests()
    {
        AppSetup.Initialise();
        server = new(Answer);
        Configure(packaged
            .Replace("\"App.ContentAddress\" Value=\"\"", $"\"App.ContentAddress\" Value=\"{server.Url}\"")
            .Replace("\"App.AppStore\" Value=\"\"", "\"App.AppStore\" Value=\"playstore\"")
            .Replace("\"App.StorePage\" Value=\"\"", "\"App.StorePage\" Value=\"https://store.example/\""));
    }

    public void Dispose()
    {
        Log.Written -= AddLine;
        World.End();
        Configure(packaged);
        server.Dispose();
    }

    static AnnouncementsSidePanel Side => Scenes.FindFirst<AnnouncementsSidePanel>(inactive: true)!;

    static bool IsShown => Side.Object.IsActiveInHierarchy && Side.Transform.LocalScale.X > .99f;

    static string PathOf(string name) => Path.Combine(Files.Folder, name);

    static void Configure(string text) => Assets.Add(Config, () => text);

    static string Feed(string headline = "All <b>aboard</b>!", string checksum = "side") => $$"""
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

    async Task Answer(HttpListenerRequest request, HttpListenerResponse response)
    {
        string[] path = request.RawUrl!.Split('/');
        string what = path[1] == "media" ? path[2] : path[2] + " " + path[1];
        lock (requests) requests.Add($"{request.HttpMethod} {what}");
        if (faultInjection?.Invoke(what, response) is { } trick)
        {
            await trick;
            return;
        }
        response.Headers["ETag"] = tag;
        if (request.HttpMethod == "HEAD") return;
        string folder = path[1] == "icon" ? "MainMenuIcons" : "MainMenuBanners";
        await response.OutputStream.WriteAsync(path[1] == "media" ? Encoding.UTF8.GetBytes(what == "campaigns" ? campaign : feed)
            : File.ReadAllBytes(Path.Combine(Files.PackagedFolder, $"Assets/VyxMain/{folder}/{path[2]}.webp")));
    }

    void AddLine(Log.Line line)
    {
        if (line.Level > Log.Level.Info && !line.Text.StartsWith("No service exists", StringComparison.Ordinal))
            lock (warnings) warnings.Add(line.Text);
    }

    /// <summary>A new run of the app, until the page is ready and all answers are in.</summary>
    void Start(string? scene = null, ConnectionType network = ConnectionType.Local)
    {
        Log.Written -= AddLine;
        play = PlaySession.Open(new Nothing());
        Connectivity.Override = network;
        requests.Clear();
        warnings.Clear();
        Log.Written += AddLine;
        Scenes.Load(scene ?? LandingPage.SceneName);
        Settle();
    }

    // Play time is cheap; what takes real time is waited for in between.
    static void Settle()
    {
        var end = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
        for (int frame = 0; frame < 240; frame++)
        {
            World.Step();
            for (; WebRequest.Pending > 0; Thread.Sleep(1)) Assert.True(DateTime.UtcNow < end, "It takes too long.");
        }
    }

    static void Click(string button)
    {
        Scenes.FindAll<UiButton>().First(found => found.Name == button).Click();
        Settle();
    }

    static void Show(string name)
    {
        if (Environment.GetEnvironmentVariable("TOYBOX_PICTURES") is not { } folder) return;
        using var photo = new ScreenCapture(Quality.High);
        photo.Save(Path.Combine(folder, name + ".jpg"));
    }

    sealed class Nothing : Scene
    {
        protected override void Build() { }
    }

    [Fact]
    public void Our_own_configuration_shows_nothing_and_asks_nobody()
    {
        Configure(packaged);
        foreach (string scene in new[] { FrontEnd.Menu, LandingPage.SceneName })
        {
            Start(scene);
            Assert.Empty(requests.Concat(warnings));
            Assert.Empty(Scenes.FindAll<CampaignDisplay>());
        }
        Assert.False(Side.Object.IsActive);
    }

    [Fact]
    public void Each_cache_asks_only_what_it_must_from_run_to_run()
    {
        Start();
        Assert.Equal(["GET announcements", "GET campaigns", "GET Farm icon", "GET TrainSetGo icon", "HEAD announcements"],
            requests.Order(StringComparer.OrdinalIgnoreCase));
        Assert.Equal((true, "All <b>aboard</b>!", 0), (IsShown, Side.headline.Text, warnings.Count));
        Assert.Equal(2 + 2 * 16, new FileInfo(PathOf("announcementGuids")).Length);
        Show("Title page");

        requests.Clear();
        Scenes.Load(LandingPage.SceneName);
        Settle();
        Assert.Equal((true, 0), (IsShown, requests.Count));

        Start();
        Assert.Equal(["GET campaigns", "HEAD announcements"], requests.Order(StringComparer.OrdinalIgnoreCase));
        Assert.True(IsShown);

        feed = Feed("Next stop");
        tag = "\"2\"";
        File.WriteAllText(PathOf("AnnouncementsImagesCacheRoot/side"), "damaged");
        Start();
        Assert.Equal(["GET announcements", "GET campaigns", "GET TrainSetGo icon", "HEAD announcements"],
            requests.Order(StringComparer.OrdinalIgnoreCase));
        Assert.Equal((true, "Next stop", 0), (IsShown, Side.headline.Text, warnings.Count));

        Start(network: ConnectionType.None);
        Assert.Equal((false, 0, 0), (IsShown, requests.Count, warnings.Count));
    }

    [Fact]
    public void What_parents_switch_off_is_neither_shown_nor_fetched()
    {
        Start();
        foreach (string key in new[] { PreferenceKeys.ShouldShowAnnouncements, PreferenceKeys.ShouldShowCrossPromo })
            MobbiSettingsService.Instance.StoreSetting(key, false);
        Start();
        Assert.Equal((false, 0), (IsShown, requests.Count));
        Click("Page");
        Assert.Equal((FrontEnd.Menu, 0), (Scenes.Active.Name, requests.Count));
    }

    [Fact]
    public void The_list_snaps_from_card_to_card_and_opens_what_there_is()
    {
        Start();
        Click("All news");
        var list = Scenes.FindFirst<AnnouncementsPanel>()!;
        Assert.Equal([true, false], Scenes.FindAll<AnnouncementPanelElement>().Select(card => card.playButton.Object.IsActive));
        Assert.Equal(("All <b>aboard</b>!", (Tint)new Colour(0xCC3333)), (list.headline.Text, list.headline.Colour));
        Show("List of news");

        Assert.Equal(0, SwipeBy(-.15f));
        Assert.Equal(1, SwipeBy(-.3f));
        Assert.Equal(("Soon on the farm", (Tint)new Colour(0xCC3333)), (list.headline.Text, list.headline.Colour));
        Assert.Equal(1, SwipeBy(-.3f));
        play.PressKey(Key.Back).Run(1);
        Assert.Equal((false, LandingPage.SceneName), (list.Object.IsActive, Scenes.Active.Name));
        play.Tap("All news").Run(1).Tap("Earlier").Run(1).Tap("Play").RunUntil(() => Scenes.Active.Name == "TrainSetGo");

        float SwipeBy(float progress)
        {
            play.Swipe(progress).Run(.5f);
            return list.scrollableList.FocusPosition;
        }
    }

    [Fact]
    public void Other_apps_lie_behind_the_gate_and_are_only_ever_pages_of_the_web()
    {
        Start(FrontEnd.Menu);
        Show("Menu");
        Click("More");
        var views = Scenes.FindAll<CrosspromoProductView>();
        Assert.Equal(["Wool Farm", "Second", "Third"], views.Select(view => view.title.Text));
        Assert.Equal([false, true, false], views.Select(view => view.preorderTab.IsActive));
        Assert.Single(requests, "GET campaigns");
        Show("Other apps");

        var opened = new List<string>();
        ExternalLinks.Opened += opened.Add;
        foreach (var (view, age) in new[] { (views[0], 4), (views[0], 40), (views[1], 40) })
        {
            view.Object.Get<UiButton>()!.Click();
            play.Run(.5f);
            foreach (char digit in $"{DateTime.Now.Year - age}") play.Tap($"{digit}");
            play.Run(3);
        }
        Assert.Equal(["https://store.example/quillmark.woolfarm"], opened);
        play.PressKey(Key.Back).Run(1);
        Assert.Equal((false, FrontEnd.Menu), (views[0].Object.IsActiveInHierarchy, Scenes.Active.Name));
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
    public void A_bad_answer_gets_one_line_and_the_title_page_goes_on(string to, string kind)
    {
        faultInjection = (what, response) => what != to ? null! : kind switch
        {
            "slow" => Task.Delay(TimeSpan.FromSeconds(LocalServer.TimeoutSeconds)),
            "breaks off" => BreakOff(response),
            "endless" => Send(response, new byte[2 << 20]),
            "bad id" => Send(response, """{ "announcements": [ { "id": "7" } ] }"""u8.ToArray()),
            "other version" => Send(response, Encoding.UTF8.GetBytes(Campaign("2.0"))),
            "half a feed" => Send(response, Encoding.UTF8.GetBytes(feed[..(feed.Length / 2)])),
            "a picture" => Send(response, picture),
            "half a picture" => Send(response, picture[..(picture.Length / 2)]),
            "huge picture" => Send(response, Texture.Draw(5000, 1, _ => { }).ToPng()),
            _ => Send(response, "<html>Please log in</html>"u8.ToArray()),
        };
        Start();
        Assert.Single(warnings);
        Assert.Equal((to == "campaigns", to == "campaigns"), (IsShown, File.Exists(PathOf("AnnouncementsImagesCacheRoot/side"))));
        Click("Page");
        Assert.Equal(FrontEnd.Menu, Scenes.Active.Name);

        faultInjection = null;
        Start();
        Assert.Equal((true, 0), (IsShown, warnings.Count));

        async Task Send(HttpListenerResponse response, byte[] bytes)
        {
            response.Headers["ETag"] = tag;
            await response.OutputStream.WriteAsync(bytes);
        }

        async Task BreakOff(HttpListenerResponse response)
        {
            response.ContentLength64 = 1000;
            await Send(response, "{ \"an"u8.ToArray());
            response.Abort();
        }
    }

    [Theory]
    [InlineData("../outside")]
    [InlineData("a/b")]
    [InlineData("..")]
    public void A_picture_whose_checksum_is_no_plain_name_is_shown_and_not_stored(string checksum)
    {
        feed = Feed(checksum: checksum);
        Start();
        Assert.Equal((true, 0), (IsShown, warnings.Count));
        Assert.False(Directory.Exists(PathOf("AnnouncementsImagesCacheRoot")) || File.Exists(PathOf("outside")));
    }

    [Theory]
    [InlineData("MD5", true)]
    [InlineData("SHA1", true)]
    [InlineData("SHA256", true)]
    [InlineData("SHA256", false)]
    public void A_picture_with_a_wrong_checksum_is_neither_shown_nor_stored(string kind, bool isRight)
    {
        byte[] sum = CryptographicOperations.HashData(new(kind), picture);
        if (!isRight) sum[0]++;
        feed = Feed(checksum: Convert.ToHexStringLower(sum));
        Start();
        Assert.Equal((isRight, isRight ? 0 : 1, isRight),
            (IsShown, warnings.Count, File.Exists(PathOf($"AnnouncementsImagesCacheRoot/{Convert.ToHexStringLower(sum)}"))));
    }
}
