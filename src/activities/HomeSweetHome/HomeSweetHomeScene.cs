using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.HomeSweetHome;

/// <summary>Main scene of the play set. The sub-scenes bring their own ground and lighting.</summary>
sealed class HomeSweetHomeScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.HomeSweetHome, PlayOutRoutines, LearnCounting, ManageEmotions);
}
