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
        app.OpenMenu();
        app.Play.Tap("Back");
        app.WaitFor(LandingPage.SceneName);
        app.Play.PressKey(Key.Back);
        app.WaitFor(FrontEnd.MenuScene);
        app.Play.Wait(1).Tap("Back");
        app.WaitFor(LandingPage.SceneName);
        app.Play.Wait(3).Tap("Page");
        app.WaitFor(FrontEnd.MenuScene);
        // The back stack is empty now, so the back key only asks whether to quit.
        app.Play.Wait(1.5f).PressKey(Key.Back).Wait(.5f);
        Assert.Equal(FrontEnd.MenuScene, TestApp.LoadedScenes);
        Assert.NotNull(Scenes.FindFirst<UserDialogView>());
    }
}
