using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SpringToLife;

/// <summary>Main scene of the spring activity, which contains its sub-scenes. Each sub-scene has its own lighting and music.</summary>
sealed class SpringChicksScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.SpringChicks, CareForNature, LearnToPredict, ProblemSolving);
}
