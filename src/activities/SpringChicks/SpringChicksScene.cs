using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SpringToLife;

/// <summary>Root scene of the spring play set. Shows the learning goals. The four activities are separate sub-scenes.</summary>
sealed class SpringChicksScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.SpringChicks, CareForNature, LearnToPredict, ProblemSolving);
}
