using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FireRescue;

/// <summary>Root scene of the fire brigade play set. Each of its four sub-scenes has its own ground, lighting and camera.</summary>
sealed class FireRescueScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.FireRescue, PlayOutRoutines, Practice, CareForOthers, ProblemSolving);
}
