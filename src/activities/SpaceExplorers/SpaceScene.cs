using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SpaceExplorers;

/// <summary>Root scene of the SpaceExplorers play set. Each sub-scene has its own lighting and music.</summary>
sealed class SpaceScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.SpaceExplorers, LearnCounting, CareForNature, FosterCuriosity);
}
