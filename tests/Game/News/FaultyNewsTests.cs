namespace Toybox.Game.Tests;

public sealed class FaultyNewsTests : IDisposable
{
    readonly NewsApp app = new();

    public void Dispose() => app.Dispose();

    static bool IsSidePictureCached => File.Exists(NewsApp.GetPicturePath("side"));

    [Theory]
    [InlineData("announcements", NewsFault.Timeout)]
    [InlineData("announcements", NewsFault.BrokenConnection)]
    [InlineData("announcements", NewsFault.LoginPage)]
    [InlineData("announcements", NewsFault.HalfFeed)]
    [InlineData("announcements", NewsFault.Picture)]
    [InlineData("announcements", NewsFault.TooLong)]
    [InlineData("announcements", NewsFault.InvalidId)]
    [InlineData("TrainSetGo icon", NewsFault.LoginPage)]
    [InlineData("TrainSetGo icon", NewsFault.HalfPicture)]
    [InlineData("TrainSetGo icon", NewsFault.HugePicture)]
    public void Faulty_announcement_is_hidden_and_logs_one_warning(string resource, NewsFault fault)
    {
        StartWithFault(resource, fault);

        Assert.Single(app.Warnings);
        Assert.False(NewsApp.IsSidePanelShown);
        Assert.False(IsSidePictureCached);
        AssertTitlePageIsUsable();
        AssertRecovers();
    }

    [Theory]
    [InlineData(NewsFault.BrokenConnection)]
    [InlineData(NewsFault.LoginPage)]
    [InlineData(NewsFault.UnknownVersion)]
    public void Faulty_campaign_logs_one_warning_but_does_not_affect_the_announcements(NewsFault fault)
    {
        StartWithFault("campaigns", fault);

        Assert.Single(app.Warnings);
        Assert.True(NewsApp.IsSidePanelShown);
        Assert.True(IsSidePictureCached);
        AssertTitlePageIsUsable();
        AssertRecovers();
    }

    void StartWithFault(string faultyResource, NewsFault fault)
    {
        app.Server.faultInjection = (resource, response) => resource == faultyResource ? FaultyResponse.Send(fault, response) : null;
        app.Start();
    }

    static void AssertTitlePageIsUsable()
    {
        NewsApp.Click("Page");
        Assert.Equal(FrontEnd.MenuScene, Scenes.Active.Name);
    }

    // Asserts that the app shows the news at its next start if the server has recovered.
    void AssertRecovers()
    {
        app.Server.faultInjection = null;
        app.Start();
        Assert.True(NewsApp.IsSidePanelShown);
        Assert.Empty(app.Warnings);
    }
}
