namespace Mobbi.UI;

public static class LearningGoalNotes
{
    /// <summary>
    /// Tells parents once what an activity trains. Whoever opens its scene by name, past the app's loading scene, is spared that.
    /// </summary>
    public static void AddLearningGoals(this Scene scene, MobbiIAPProductID activity, params LearningGoalV2[] goals)
    {
        if (Scenes.Find(SceneLoader.SceneName) is null) return;
        scene.Add("Learning goals").Add<ActivityLearningGoalDisplayV2>(display =>
        {
            display.activityId = $"{activity}";
            display.learningIcons = goals;
        });
    }
}
