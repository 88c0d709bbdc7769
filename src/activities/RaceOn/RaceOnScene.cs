using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.RacingCars;

/// <summary>
/// Main scene of the racing activity, which contains its four sub-scenes. Each sub-scene has its own ground, lighting and camera.
/// </summary>
sealed class RaceOnScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.RaceOn, LearnSpatialAwareness, ProblemSolving, CoordinateHandEye, BuildRelations);
}
