using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.PlayHouse;

/// <summary>Scene of the play house. Walls and lights belong to the rooms, which are its sub-scenes.</summary>
sealed class PlayHouseScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoals(MobbiIAPProductID.PlayHouse, PlayOutRoutines, PlayOutStories, BuildRelations);
}
