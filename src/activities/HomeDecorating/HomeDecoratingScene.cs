using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.HomeDecorating;

/// <summary>Root scene of the home decorating play set. Each of its three sub-scenes has its own floor and lighting.</summary>
sealed class HomeDecoratingScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoalsPopup(MobbiIAPProductID.HomeDecorating, PlayOutRoutines);
}
