namespace Mobbi.UI;

public class LearningGoalViewV2 : LearningGoalViewBase
{
    public Transform iconLayout = null!;

    public UiImage bottomBackground = null!;

    public static string MapPath(LearningGoalV2 goal) => LearningGoalIconPath.GetPath("UI/Dialogs/LearningGoals/LearningIcon - ", goal);

    public void SetIcons(LearningGoalV2[] icons, RgbaColour color)
    {
        foreach (var icon in icons) AddIcon(MapPath(icon), iconLayout);
        bottomBackground.Colour = color;
    }
}
