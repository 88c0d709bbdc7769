using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.HomeDecorating;

/// <summary>Root scene of the play set. Its three places are sub-scenes, each with its own floor and lighting.</summary>
sealed class HomeDecoratingScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoals(MobbiIAPProductID.HomeDecorating, PlayOutRoutines);
}
