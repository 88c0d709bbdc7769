using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SpaceExplorers;

/// <summary>The frame around the places; each brings its own sky.</summary>
sealed class SpaceScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.SpaceExplorers, LearnCounting, CareForNature, FosterCuriosity);
}
