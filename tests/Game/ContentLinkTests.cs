using Mobbi.UI;
using Quillmark.Core;
using Quillmark.Device;

namespace Toybox.Game.Tests;

public sealed class ContentLinkTests
{
    readonly TestApp app = new();

    [Theory]
    [InlineData("toybox://open?scope=Content&content_id=creativebuilding")]
    [InlineData("toybox://open?scope=content&content_id=Nowhere")]
    public void Invalid_link_leaves_the_menu_open(string link)
    {
        FollowLink(link);
        Assert.Equal(FrontEnd.MenuScene, TestApp.LoadedScenes);
    }

    [Theory]
    [InlineData("toybox://open?scope=content&content_id=creativebuilding")]
    [InlineData("toybox://open?scope=content&content_id=5")]
    public void Valid_link_opens_an_activity_and_its_home_button_leads_to_the_menu(string link)
    {
        FollowLink(link);
        Assert.NotEqual(FrontEnd.MenuScene, TestApp.LoadedScenes);

        if (Scenes.FindFirst<LearningGoalViewV2>() is not null) ServiceContainer.GetService<INavigationService>()!.PopNavigationCommand();
        World.Simulate(3);
        Scenes.FindObject("Home")!.Get<UiButton>()!.Click();
        World.Simulate(4);
        Assert.Equal(FrontEnd.MenuScene, TestApp.LoadedScenes);

        // Only the controller of the current menu exists.
        Assert.Single(Scenes.FindAll<DeepLinkToContentController>());
    }

    void FollowLink(string link)
    {
        app.Open(FrontEnd.MenuScene);
        app.Play.Wait(.5f);
        DeepLinks.Deliver(link);
        World.Simulate(5);
    }
}
