using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SpaceExplorers;

/// <summary>Main scene of the activity. Lighting and music belong to the sub-scenes.</summary>
sealed class SpaceScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.SpaceExplorers, LearnCounting, CareForNature, FosterCuriosity);
}
