namespace Mobbi.UI;

public class ActivityLearningGoalDisplay() : ActivityLearningGoalDisplayBase("LearningGoalsDialogView")
{
    public LearningGoal[] learningIcons = [];

    public override void DisplayLearningGoals() => CreateView<LearningGoalView>()?.SetIcons(learningIcons);
}
