namespace Mobbi.UI;

public class ActivityLearningGoalDisplay() : ActivityLearningGoalDisplayBase("LearningGoalsDialogView")
{
    public LearningGoal[] learningIcons = [];

    public override void DisplayLearningGoals() => CreateViewOnce<LearningGoalView>()?.SetIcons(learningIcons);
}
