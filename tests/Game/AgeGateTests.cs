using Mobbi;
using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class AgeGateTests
{
    const int ChildAge = 5;
    const int AdultAge = 40;

    readonly TestApp app = new();

    [Theory]
    [InlineData("SCN_01_LandingPage")]
    [InlineData(FrontEnd.MenuScene)]
    public void Child_does_not_reach_the_parents_area(string startScene)
    {
        Open(startScene);

        AnswerAgeGate(ChildAge);
        CloseGateAndError();

        Assert.Equal(startScene, TestApp.LoadedScenes);
        Assert.Equal(["age_gate_parent_center_failed"], app.Analytics.Gates);
    }

    [Theory]
    [InlineData("SCN_01_LandingPage")]
    [InlineData(FrontEnd.MenuScene)]
    public void Adult_reaches_the_parents_area_and_returns(string startScene)
    {
        Open(startScene);

        AnswerAgeGate(AdultAge);
        app.WaitFor(FrontEnd.ParentsScene);
        NavigationService.Instance.PopNavigationCommand();
        app.WaitFor(startScene);

        Assert.Equal(["age_gate_parent_center_succeeded"], app.Analytics.Gates);
    }

    [Theory]
    [InlineData("SCN_01_LandingPage")]
    [InlineData(FrontEnd.MenuScene)]
    public void Gate_can_be_passed_after_a_wrong_answer(string startScene)
    {
        Open(startScene);
        AnswerAgeGate(ChildAge);
        CloseGateAndError();

        AnswerAgeGate(AdultAge);
        app.WaitFor(FrontEnd.ParentsScene);

        Assert.Equal(["age_gate_parent_center_failed", "age_gate_parent_center_succeeded"], app.Analytics.Gates);
    }

    [Theory]
    [InlineData("SCN_01_LandingPage", "Privacy")]
    [InlineData(FrontEnd.MenuScene, "Parents")]
    public void Double_tap_leaves_the_age_gate_open(string startScene, string button)
    {
        Open(startScene);
        var position = app.Play.GetTouchPoint(button);

        app.Play.Tap(position).Wait(.1f).Tap(position);

        Assert.True(NavigationUtils.IsAgeGateOpen);
    }

    [Theory]
    // Screen positions of the start button and of an activity, in pixels.
    [InlineData("SCN_01_LandingPage", 640, 300)]
    [InlineData(FrontEnd.MenuScene, 410, 360)]
    public void Second_finger_opens_nothing_behind_the_age_gate(string startScene, float x, float y)
    {
        Open(startScene);

        var finger = app.Play.Touch(new Vector2(x, y));
        app.Play.Tap("Parents");
        finger.Lift().Wait(3);

        Assert.True(NavigationUtils.IsAgeGateOpen);
        Assert.Equal(startScene, TestApp.LoadedScenes);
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

    void Open(string startScene)
    {
        app.Open(startScene);
        app.Play.Wait(3);
    }

    void AnswerAgeGate(int age)
    {
        app.Play.Tap("Parents");
        app.EnterAge(age);
    }

    // Closes the age gate after a wrong answer, and then the resulting error dialog.
    void CloseGateAndError() => app.Play.Tap("Close").Wait(.3f).Tap("Close").Wait(1);
}
