using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FireRescue;

/// <summary>The row of the places. Each brings its own ground, light and camera.</summary>
sealed class FireRescueScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.FireRescue, PlayOutRoutines, Practice, CareForOthers, ProblemSolving);
}
