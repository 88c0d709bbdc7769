using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.OnTheRoad;

/// <summary>Root scene of the road trip play set, with four sub-scenes. Each sub-scene has its own lighting and music.</summary>
sealed class OnTheRoadScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.OnTheRoad, PlayOutMemories, ProblemSolving, PlayOutRoutines);
}
