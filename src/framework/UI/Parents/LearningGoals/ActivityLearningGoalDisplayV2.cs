namespace Mobbi.UI;

public class ActivityLearningGoalDisplayV2() : ActivityLearningGoalDisplayBase("LearningGoalsDialogViewV2")
{
    public LearningGoalV2[] learningIcons = [];

    public RgbaColour backgroundColor = new(.094f, .725f, .827f);

    public override void DisplayLearningGoals() => CreateViewOnce<LearningGoalViewV2>()?.SetIcons(learningIcons, backgroundColor);
}
