using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SpringToLife;

/// <summary>The frame around the places; each brings its own light and music.</summary>
sealed class SpringChicksScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.SpringChicks, CareForNature, LearnToPredict, ProblemSolving);
}
