using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.RecycleAndGo;

/// <summary>Root scene of the RecycleAndGo play set. Each of its three sub-scenes has its own lighting and music.</summary>
sealed class RecycleAndGoScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.RecycleAndGo, MatchAndSort, FosterCuriosity, ProblemSolving);
}
