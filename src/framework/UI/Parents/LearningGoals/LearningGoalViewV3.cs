namespace Mobbi.UI;

public class LearningGoalViewV3 : LearningGoalViewBase
{
    public Transform leftLabelParent = null!;
    public Transform rightLabelParent = null!;

    public UiImage bottomBackground = null!;

    public UiLabel playIdeasText = null!;

    public static string MapPath(LearningGoalV3 goal) => LearningGoalIconPath.GetPath("UI/Dialogs/LearningLabels/LearningLabel - ", goal);

    public void SetIcons(MobbiIAPProductID activityId, LearningGoalV3 left, LearningGoalV3 right, RgbaColour color,
        string playIdeasFieldName)
    {
        AddIcon(MapPath(left), leftLabelParent);
        AddIcon(MapPath(right), rightLabelParent);
        bottomBackground.Colour = color;
        playIdeasText.Text = Languages.Translate($"{activityId}/{playIdeasFieldName}");
    }
}
