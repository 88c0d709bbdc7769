using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FestiveFun;

/// <summary>The frame around the places; each brings its own light and music.</summary>
sealed class FestiveFunScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoals(MobbiIAPProductID.FestiveFun, BuildRelations, PracticeTeamwork);
}
