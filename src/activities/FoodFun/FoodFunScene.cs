using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FoodFun;

/// <summary>Scene of the play set Food Fun. Its five places are sub-scenes, each with its own floor, lighting and camera.</summary>
sealed class FoodFunScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.FoodFun, PracticeTeamwork, PlayOutRoutines, LearnToFocus, LearnSpatialAwareness);
}
