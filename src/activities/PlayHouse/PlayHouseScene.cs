using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.PlayHouse;

/// <summary>Root scene of the PlayHouse play set. Each room is a sub-scene with its own walls and lights.</summary>
sealed class PlayHouseScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.PlayHouse, PlayOutRoutines, PlayOutStories, BuildRelations);
}
