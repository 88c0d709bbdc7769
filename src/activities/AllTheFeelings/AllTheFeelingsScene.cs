using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FeelingGood;

/// <summary>Root scene of the play set about feelings. Its only sub-scene is the <see cref="FacesScene"/>.</summary>
sealed class AllTheFeelingsScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoalsPopup(MobbiIAPProductID.AllTheFeelings, UnderstandFeelings);
}
