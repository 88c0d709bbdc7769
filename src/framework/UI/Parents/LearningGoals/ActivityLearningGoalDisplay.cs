namespace Mobbi.UI;

public class ActivityLearningGoalDisplay() : ActivityLearningGoalDisplayBase("LearningGoalsDialogView")
{
    public LearningGoal[] learningIcons = [];

    public override void DisplayLearningGoals() => MakeView<LearningGoalView>()?.SetIcons(learningIcons);
}
