using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.UnderTheSea;

/// <summary>Root scene of the underwater play set. Each of its four sub-scenes has its own water and lighting.</summary>
sealed class UnderTheSeaScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.UnderTheSea, FosterCuriosity, ObserveAndImitate, LearnToRecreate);
}
