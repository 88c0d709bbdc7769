namespace Toybox.Game.Tests;

public sealed class FaultyNewsTests : IDisposable
{
    readonly NewsApp app = new();

    public void Dispose() => app.Dispose();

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
