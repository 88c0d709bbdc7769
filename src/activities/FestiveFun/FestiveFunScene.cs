using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FestiveFun;

/// <summary>Root scene of the winter holiday play set. Each of its three sub-scenes has its own lighting and music.</summary>
sealed class FestiveFunScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoalsPopup(MobbiIAPProductID.FestiveFun, BuildRelations, PracticeTeamwork);
}
