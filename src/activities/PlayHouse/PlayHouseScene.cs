using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.PlayHouse;

/// <summary>The house is its rooms: each brings its own walls and light.</summary>
sealed class PlayHouseScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoals(MobbiIAPProductID.PlayHouse, PlayOutRoutines, PlayOutStories, BuildRelations);
}
