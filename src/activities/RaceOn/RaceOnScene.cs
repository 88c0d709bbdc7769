using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.RacingCars;

/// <summary>The row of the places. Each brings its own ground, light and camera.</summary>
sealed class RaceOnScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.RaceOn, LearnSpatialAwareness, ProblemSolving, CoordinateHandEye, BuildRelations);
}
