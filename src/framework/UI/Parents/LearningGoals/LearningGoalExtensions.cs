namespace Mobbi.UI;

public static class LearningGoalExtensions
{
    /// <summary>
    /// Adds a popup to the scene that tells parents the learning goals of the activity, on the first visit only. Does nothing if the scene
    /// was opened without a loading screen.
    /// </summary>
    public static void AddLearningGoalsPopup(this Scene scene, MobbiIAPProductID activity, params LearningGoalV2[] goals)
    {
        if (Scenes.Find(SceneLoader.SceneName) is null) return;
        scene.Add("Learning goals").Add<ActivityLearningGoalDisplayV2>(display =>
        {
            display.activityId = $"{activity}";
            display.learningIcons = goals;
        });
    }
}
