using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.HomeSweetHome;

/// <summary>Root scene of the family home play set. Each sub-scene adds its own ground and lighting.</summary>
sealed class HomeSweetHomeScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.HomeSweetHome, PlayOutRoutines, LearnCounting, ManageEmotions);
}
