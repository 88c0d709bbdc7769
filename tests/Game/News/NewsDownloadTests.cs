using Mobbi;
using Mobbi.UI;
using Quillmark.Device;

namespace Toybox.Game.Tests;

public sealed class NewsDownloadTests : IDisposable
{
    readonly NewsApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Only_changed_or_missing_files_are_requested_again()
    {
        app.Start();
        Assert.Equal(["GET announcements", "GET campaigns", "GET Farm icon", "GET TrainSetGo icon", "HEAD announcements"],
            app.Server.requests.Order(StringComparer.OrdinalIgnoreCase));
        Assert.True(NewsApp.IsSidePanelShown);
        Assert.Equal("All <b>aboard</b>!", NewsApp.SidePanel.headline.Text);
        Assert.Empty(app.Warnings);
        Assert.Equal(2 + 2 * 16, new FileInfo(Path.Combine(Files.DataFolder, "announcementGuids")).Length);

        Screenshot.Save("Title page");

        app.Server.requests.Clear();
        Scenes.Load(LandingPage.SceneName);
        NewsApp.Settle();
        Assert.True(NewsApp.IsSidePanelShown);
        Assert.Empty(app.Server.requests);

        app.Start();
        Assert.Equal(["GET campaigns", "HEAD announcements"], app.Server.requests.Order(StringComparer.OrdinalIgnoreCase));
        Assert.True(NewsApp.IsSidePanelShown);

        app.Server.announcements = NewsFeed.Announcements(headline: "Next stop");
        app.Server.entityTag = "\"2\"";
        File.WriteAllText(Path.Combine(Files.DataFolder, "AnnouncementsImagesCacheRoot/side"), "damaged");
        app.Start();
        Assert.Equal(["GET announcements", "GET campaigns", "GET TrainSetGo icon", "HEAD announcements"],
            app.Server.requests.Order(StringComparer.OrdinalIgnoreCase));
        Assert.True(NewsApp.IsSidePanelShown);
        Assert.Equal("Next stop", NewsApp.SidePanel.headline.Text);
        Assert.Empty(app.Warnings);

        app.Start(network: ConnectionType.None);
        Assert.False(NewsApp.IsSidePanelShown);
        Assert.Empty(app.Server.requests);
        Assert.Empty(app.Warnings);
    }
}
