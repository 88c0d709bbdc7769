using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.HomeSweetHome;

/// <summary>The home is its places: each brings its own ground and light.</summary>
sealed class HomeSweetHomeScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.HomeSweetHome, PlayOutRoutines, LearnCounting, ManageEmotions);
}
