namespace Mobbi.UI;

public class LearningGoalView : LearningGoalViewBase
{
    public Transform iconLayout = null!;

    public static string MapPath(LearningGoal goal) => LearningGoalIconPath.GetPath("UI/LearningIcons/LearningIcon - ", goal);

    public void SetIcons(LearningGoal[] icons)
    {
        foreach (var icon in icons) AddIcon(MapPath(icon), iconLayout);
    }
}
