using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class BackKeyTests
{
    readonly TestApp app = new();

    [Fact]
    public void Back_key_asks_before_it_quits_the_app()
    {
        app.OpenMenu();

        app.Play.PressKey(Key.Back);
        Assert.NotNull(Scenes.FindFirst<UserDialogView>());

        app.Play.PressKey(Key.Back).Wait(.1f);
        Assert.Null(Scenes.FindFirst<UserDialogView>());

        app.Play.Wait(.3f).PressKey(Key.Back).Wait(.1f).Tap("Positive");
        Assert.True(World.IsQuitting);
    }

    [Fact]
    public void Back_key_leads_from_the_title_page_to_the_menu()
    {
        OpenTitlePage();
        app.Play.PressKey(Key.Back);
        app.WaitFor(FrontEnd.MenuScene);
    }

    [Fact]
    public void Back_key_does_not_lead_from_the_menu_back_to_the_title_page()
    {
        OpenTitlePage();
        app.Play.PressKey(Key.Back);
        app.WaitForMenu();
        app.Play.Tap("Back");
        app.WaitFor(LandingPage.SceneName);
        var parentsButton = Scenes.FindFirst<LandingPage>()!.navigation.parentCenterButton.Object;
        app.Play.WaitUntil(() => parentsButton.IsActive).Tap("Page");
        app.WaitForMenu();

        // The back stack is empty now, so the back key only asks whether to quit.
        app.Play.PressKey(Key.Back).Wait(.5f);
        Assert.Equal(FrontEnd.MenuScene, TestApp.LoadedScenes);
        Assert.NotNull(Scenes.FindFirst<UserDialogView>());
    }

    void OpenTitlePage()
    {
        app.OpenMenu();
        app.Play.Tap("Back");
        app.WaitFor(LandingPage.SceneName);
    }
}
