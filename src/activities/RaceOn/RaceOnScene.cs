using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.RacingCars;

/// <summary>Root scene of the RaceOn play set. Each of its four sub-scenes has its own ground, lighting and camera.</summary>
sealed class RaceOnScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.RaceOn, LearnSpatialAwareness, ProblemSolving, CoordinateHandEye, BuildRelations);
}
