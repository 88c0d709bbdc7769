using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.RecycleAndGo;

/// <summary>The frame around the places; each brings its own light and music.</summary>
sealed class RecycleAndGoScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoals(MobbiIAPProductID.RecycleAndGo, MatchAndSort, FosterCuriosity, ProblemSolving);
}
