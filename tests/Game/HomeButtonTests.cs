using Mobbi;
using Mobbi.TrainSetGo;
using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class HomeButtonTests
{
    readonly TestApp app = new();

    [Fact]
    public void Home_button_returns_from_an_activity_to_its_place_in_the_menu()
    {
        app.OpenMenu();
        app.PressInList(MobbiIAPProductID.TrainSetGo);

        // While the activity opens, neither the back key nor taps on the menu have an effect.
        app.Play.PressKey(Key.Back).Tap(new Vector2(410, 360)).Wait(.5f);
        Assert.Equal(FrontEnd.MenuScene, TestApp.LoadedScenes);

        // The back key has no effect until the activity is loaded.
        app.Play.WaitUntil(() => TestApp.LoadedScenes != FrontEnd.MenuScene).Wait(.3f).PressKey(Key.Back).Wait(1).PressKey(Key.Back);
        app.WaitForLearningGoals();
        app.Play.PressKey(Key.Back);
        app.WaitFor(TrainSetGoSet.SceneName);
        app.Play.Wait(1).Tap("Home");
        app.WaitFor(FrontEnd.MenuScene);

        Assert.Equal(["pack_entered TrainSetGo", "pack_exited TrainSetGo"], app.Analytics.Packs);
        Assert.Equal(Array.IndexOf(TestApp.MenuOrder, MobbiIAPProductID.TrainSetGo), MainMenu.LastButtonIndex);
    }

    [Fact]
    public void Home_button_works_in_both_scenes_of_the_building_game()
    {
        app.OpenMenu();
        app.PressInList(MobbiIAPProductID.CreativeBuilding);
        app.WaitForLearningGoals();
        app.Play.PressKey(Key.Back);
        app.WaitFor("CreativeBuilding");
        app.Play.Wait(3).Tap("Doorway").Wait(2);
        Assert.Equal("CreativeBuilding/Free", Scenes.ShownIsolatedScene!.Name);

        app.Play.Tap("Home");
        app.WaitFor(FrontEnd.MenuScene);
    }
}
