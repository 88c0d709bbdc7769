using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.UnderTheSea;

/// <summary>The frame around the four places; each brings its own water and light.</summary>
sealed class UnderTheSeaScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.UnderTheSea, FosterCuriosity, ObserveAndImitate, LearnToRecreate);
}
