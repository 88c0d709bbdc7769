using Mobbi;
using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class AgeGateTests
{
    readonly TestApp app = new();

    [Theory]
    [InlineData("SCN_01_LandingPage")]
    [InlineData(FrontEnd.MenuScene)]
    public void Parents_area_requires_the_age_gate(string startScene)
    {
        app.Open(startScene);
        app.Play.Wait(3).Tap("Parents");
        app.EnterAge(5);
        app.Play.Tap("Close").Wait(.3f).Tap("Close").Wait(1);
        Assert.Equal(startScene, TestApp.LoadedScenes);

        app.Play.Tap("Parents");
        app.EnterAge(40);
        app.WaitFor(FrontEnd.ParentsScene);
        NavigationService.Instance.PopNavigationCommand();
        app.WaitFor(startScene);
        Assert.Equal(["age_gate_parent_center_failed", "age_gate_parent_center_succeeded"], app.Analytics.Gates);
    }

    [Fact]
    public void Back_key_closes_the_age_gate_instead_of_leaving_the_menu()
    {
        app.OpenMenu();
        app.Play.Tap("Parents").Wait(.3f);

        app.Play.PressKey(Key.Back).Wait(.1f);
        Assert.False(NavigationUtils.IsAgeGateOpen);
        Assert.Null(Scenes.FindFirst<UserDialogView>());
        Assert.Equal(FrontEnd.MenuScene, TestApp.LoadedScenes);

        // Closing the age gate opens an error dialog, which the back key closes.
        app.Play.PressKey(Key.Back).Wait(.3f);
        Assert.Null(Scenes.FindFirst<ErrorDialogView>());
    }
}
