using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FoodFun;

/// <summary>Root scene of the food play set. Each of its five sub-scenes has its own floor, lighting and camera.</summary>
sealed class FoodFunScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.FoodFun, PracticeTeamwork, PlayOutRoutines, LearnToFocus, LearnSpatialAwareness);
}
