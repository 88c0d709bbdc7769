using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.HomeDecorating;

/// <summary>The home is its places: each brings its own ground and light.</summary>
sealed class HomeDecoratingScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoals(MobbiIAPProductID.HomeDecorating, PlayOutRoutines);
}
