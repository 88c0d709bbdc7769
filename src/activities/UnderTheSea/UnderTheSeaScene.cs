using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.UnderTheSea;

/// <summary>
/// Main scene of the underwater activity, which contains its four sub-scenes. Each sub-scene has its own water and lighting.
/// </summary>
sealed class UnderTheSeaScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.UnderTheSea, FosterCuriosity, ObserveAndImitate, LearnToRecreate);
}
