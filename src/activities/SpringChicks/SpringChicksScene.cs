using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SpringToLife;

/// <summary>Activity scene of the spring play set. Each of its sub-scenes has its own lighting and music.</summary>
sealed class SpringChicksScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.SpringChicks, CareForNature, LearnToPredict, ProblemSolving);
}
