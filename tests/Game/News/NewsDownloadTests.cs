using Mobbi.UI;
using Quillmark.Device;

namespace Toybox.Game.Tests;

public sealed class NewsDownloadTests : IDisposable
{
    readonly NewsApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void First_start_downloads_the_news_with_their_pictures()
    {
        app.Start();
        AssertRequests("GET announcements", "GET campaigns", "GET Farm icon", "GET TrainSetGo icon", "HEAD announcements");
        AssertHeadlineIsShown("All <b>aboard</b>!");
        Assert.Empty(app.Warnings);
        Assert.Equal(2 + 2 * 16, new FileInfo(Path.Combine(Files.DataFolder, "announcementGuids")).Length);

        Screenshot.Save("Title page");
    }

    [Fact]
    public void Title_page_that_is_opened_again_requests_nothing()
    {
        app.Start();
        app.Server.requests.Clear();
        Scenes.Load(LandingPage.SceneName);
        NewsApp.Settle();
        Assert.True(NewsApp.IsSidePanelShown);
        AssertRequests();
    }

    [Fact]
    public void Later_start_requests_only_changed_or_damaged_files()
    {
        app.Start();
        app.Start();
        AssertRequests("GET campaigns", "HEAD announcements");
        Assert.True(NewsApp.IsSidePanelShown);

        app.Server.announcements = NewsFeed.Announcements(headline: "Next stop");
        app.Server.entityTag = "\"2\"";
        File.WriteAllText(NewsApp.GetPicturePath("side"), "damaged");
        app.Start();
        AssertRequests("GET announcements", "GET campaigns", "GET TrainSetGo icon", "HEAD announcements");
        AssertHeadlineIsShown("Next stop");
        Assert.Empty(app.Warnings);
    }

    [Fact]
    public void News_are_not_shown_without_a_network()
    {
        app.Start();
        app.Start(network: ConnectionType.None);
        Assert.False(NewsApp.IsSidePanelShown);
        AssertRequests();
        Assert.Empty(app.Warnings);
    }

    void AssertRequests(params string[] expected) =>
        Assert.Equal(expected, app.Server.requests.Order(StringComparer.OrdinalIgnoreCase));

    static void AssertHeadlineIsShown(string expected)
    {
        Assert.True(NewsApp.IsSidePanelShown);
        Assert.Equal(expected, NewsApp.SidePanel.headline.Text);
    }
}
