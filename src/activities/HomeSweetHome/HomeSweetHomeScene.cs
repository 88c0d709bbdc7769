using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.HomeSweetHome;

/// <summary>Activity scene of the play set about a family at home. Each sub-scene adds its own ground and lighting.</summary>
sealed class HomeSweetHomeScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.HomeSweetHome, PlayOutRoutines, LearnCounting, ManageEmotions);
}
