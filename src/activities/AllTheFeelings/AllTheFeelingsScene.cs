using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FeelingGood;

/// <summary>The frame around the stage.</summary>
sealed class AllTheFeelingsScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoals(MobbiIAPProductID.AllTheFeelings, UnderstandFeelings);
}
