using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.OnTheRoad;

/// <summary>The frame around the places; each brings its own light and music.</summary>
sealed class OnTheRoadScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoals(MobbiIAPProductID.OnTheRoad, PlayOutMemories, ProblemSolving, PlayOutRoutines);
}
