/*
 * Checks when the learning goals appear, that they stop the game by setting `Time.Scale` to 0, and
 * that closing them or leaving the scene sets it back to 1. `ShowGoals` adds a display to the
 * running scene and waits past its delay, but leaves it to the caller to check whether a view has
 * appeared. The second visit is simulated by calling it twice for the same activity within one
 * test.
 */
using Mobbi;
using Mobbi.UI;

namespace Toybox.Game.Tests;

/// <summary>Tests for the learning goals dialog, which is shown when an activity is opened for the first time.</summary>
public sealed class LearningGoalTests
{
    readonly ParentsArea parents = new();

    [Fact]
    public void Learning_goals_pause_the_game_until_they_are_closed()
    {
        ShowGoals();
        Assert.Equal(2, Scenes.FindFirst<LearningGoalViewV2>()!.iconLayout.Children.Count);
        Assert.Equal(0, Time.Scale);

        parents.Play.PressKey(Key.Back);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Learning_goals_do_not_appear_on_the_second_visit()
    {
        var display = ShowGoals();
        parents.Play.PressKey(Key.Back);
        // Removes the first display, so that only the new one could open a view on the second
        // visit.
        display.Object.Destroy();

        ShowGoals();

        Assert.Null(Scenes.FindFirst<LearningGoalViewV2>());
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Link_to_another_scene_resumes_the_game_that_learning_goals_have_paused()
    {
        new SceneObject(name: "Goals").Add<ActivityLearningGoalDisplay>(goals => goals.activityId = "Cars");
        parents.Play.Wait(2.2f);
        Assert.Equal(0, Time.Scale);

        NavigationUtils.LoadScene(FrontEnd.MenuScene, showLoadingAnimation: true, isRemoteContent: false,
            FrontEnd.ParentsScene, product: null);
        // The scale is checked only once the menu exists and the loading scene is gone, that is,
        // after the whole change of scene.
        parents.Play.WaitUntil(() => Scenes.FindFirst<MainMenu>() is not null && Scenes.Find(SceneLoader.SceneName) is null);

        Assert.Equal(1, Time.Scale);
    }

    // Waits until the goals of an activity appear, which takes two seconds. They only appear on the first visit.
    ActivityLearningGoalDisplayV2 ShowGoals()
    {
        var display = new SceneObject(name: "Goals").Add<ActivityLearningGoalDisplayV2>(static goals =>
        {
            goals.activityId = "Farm";
            goals.learningIcons = [LearningGoalV2.FosterCuriosity, LearningGoalV2.MatchAndSort];
        });
        // Stops just short of the delay, so goals that come too early fail here. The next wait
        // brings the total to 2.2 seconds, just past it.
        parents.Play.Wait(1.9f);
        Assert.Null(Scenes.FindFirst<LearningGoalViewV2>());

        parents.Play.Wait(.3f);
        return display;
    }
}
