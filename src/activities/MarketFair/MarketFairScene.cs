using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.MarketFair;

/// <summary>The frame around the places; each brings its own light and music.</summary>
sealed class MarketFairScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.MarketFair, CareForNature, LearnToRecreate, LearnToCompare);
}
