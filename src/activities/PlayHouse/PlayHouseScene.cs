using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.PlayHouse;

/// <summary>Activity scene of the play house. Its rooms are sub-scenes, with their own walls and lights.</summary>
sealed class PlayHouseScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.PlayHouse, PlayOutRoutines, PlayOutStories, BuildRelations);
}
