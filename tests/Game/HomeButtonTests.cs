using Mobbi;
using Mobbi.TrainSetGo;
using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class HomeButtonTests
{
    // Screen position of the card of another activity in the menu, in pixels.
    static readonly Vector2 otherCard = new(410, 360);

    readonly TestApp app = new();

    public HomeButtonTests() => app.OpenMenu();

    [Fact]
    public void Menu_ignores_the_player_while_an_activity_opens()
    {
        app.PressInList(MobbiIAPProductID.TrainSetGo);

        app.Play.PressKey(Key.Back).Tap(otherCard).Wait(.5f);

        Assert.Equal(FrontEnd.MenuScene, TestApp.LoadedScenes);
        Assert.Equal(Array.IndexOf(TestApp.MenuOrder, MobbiIAPProductID.TrainSetGo), MainMenu.LastButtonIndex);
        app.CloseLearningGoals();
        app.WaitFor(TrainSetGoSet.SceneName);
    }

    [Fact]
    public void Back_key_has_no_effect_until_the_activity_is_loaded()
    {
        app.PressInList(MobbiIAPProductID.TrainSetGo);
        app.Play.WaitUntil(static () => TestApp.LoadedScenes != FrontEnd.MenuScene).Wait(.3f);

        app.Play.PressKey(Key.Back).Wait(1).PressKey(Key.Back);

        app.CloseLearningGoals();
        app.WaitFor(TrainSetGoSet.SceneName);
    }

    [Fact]
    public void Home_button_returns_to_the_place_of_the_activity_in_the_menu()
    {
        VisitTrainSet();

        Assert.Equal(Array.IndexOf(TestApp.MenuOrder, MobbiIAPProductID.TrainSetGo), MainMenu.LastButtonIndex);
    }

    [Fact]
    public void Repeated_taps_on_the_home_button_lead_no_further_than_the_menu()
    {
        VisitTrainSet(homeTapCount: 15);

        Assert.Equal(FrontEnd.MenuScene, TestApp.LoadedScenes);
        app.Play.Wait(1).Tap("Back");
        app.WaitFor(LandingPage.SceneName);
    }

    [Fact]
    public void Visit_is_reported()
    {
        VisitTrainSet();

        Assert.Equal(["pack_entered TrainSetGo", "pack_exited TrainSetGo"], app.Analytics.Packs);
    }

    [Fact]
    public void Home_button_works_in_both_scenes_of_the_building_game()
    {
        app.PressInList(MobbiIAPProductID.CreativeBuilding);
        app.CloseLearningGoals();
        app.WaitFor("CreativeBuilding");
        app.Play.Wait(3).Tap("Doorway").Wait(2);
        Assert.Equal("CreativeBuilding/Free", Scenes.ShownIsolatedScene!.Name);

        app.Play.Tap("Home");
        app.WaitFor(FrontEnd.MenuScene);
    }

    void VisitTrainSet(int homeTapCount = 1)
    {
        app.PressInList(MobbiIAPProductID.TrainSetGo);
        app.CloseLearningGoals();
        app.WaitFor(TrainSetGoSet.SceneName);
        var homeButton = app.Play.Wait(1).GetTouchPoint("Home");
        for (int i = 0; i < homeTapCount; i++) app.Play.Tap(homeButton).Wait(.1f);
        app.WaitFor(FrontEnd.MenuScene);
    }
}
