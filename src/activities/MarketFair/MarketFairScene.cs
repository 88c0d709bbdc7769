using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.MarketFair;

/// <summary>Root scene of the harvest fair play set, with the garden, scale and tractor sub-scenes.</summary>
sealed class MarketFairScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.MarketFair, CareForNature, LearnToRecreate, LearnToCompare);
}
