using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FoodFun;

/// <summary>The row of the five places. Each brings its own ground, light and camera.</summary>
sealed class FoodFunScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.FoodFun, PracticeTeamwork, PlayOutRoutines, LearnToFocus, LearnSpatialAwareness);
}
