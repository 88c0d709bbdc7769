namespace Toybox.Game.Tests;

public sealed class FaultyNewsTests : IDisposable
{
    readonly NewsApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("announcements", NewsFault.Timeout)]
    [InlineData("announcements", NewsFault.BrokenConnection)]
    [InlineData("announcements", NewsFault.LoginPage)]
    [InlineData("announcements", NewsFault.HalfFeed)]
    [InlineData("announcements", NewsFault.Picture)]
    [InlineData("announcements", NewsFault.TooLong)]
    [InlineData("announcements", NewsFault.InvalidId)]
    [InlineData("campaigns", NewsFault.BrokenConnection)]
    [InlineData("campaigns", NewsFault.LoginPage)]
    [InlineData("campaigns", NewsFault.UnknownVersion)]
    [InlineData("TrainSetGo icon", NewsFault.LoginPage)]
    [InlineData("TrainSetGo icon", NewsFault.HalfPicture)]
    [InlineData("TrainSetGo icon", NewsFault.HugePicture)]
    public void Faulty_response_logs_one_warning_and_the_title_page_stays_usable(string faultyResource, NewsFault fault)
    {
        app.Server.faultInjection = (resource, response) => resource == faultyResource ? FaultyResponse.Send(fault, response) : null;
        app.Start();
        Assert.Single(app.Warnings);

        bool isOnlyCampaignFaulty = faultyResource == "campaigns";
        Assert.Equal(isOnlyCampaignFaulty, NewsApp.IsSidePanelShown);
        Assert.Equal(isOnlyCampaignFaulty, File.Exists(Path.Combine(Files.DataFolder, "AnnouncementsImagesCacheRoot/side")));

        NewsApp.Click("Page");
        Assert.Equal(FrontEnd.MenuScene, Scenes.Active.Name);

        app.Server.faultInjection = null;
        app.Start();
        Assert.True(NewsApp.IsSidePanelShown);
        Assert.Empty(app.Warnings);
    }
}
