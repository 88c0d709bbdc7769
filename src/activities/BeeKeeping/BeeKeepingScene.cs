using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.BeeKeeping;

/// <summary>The frame around the places; each brings its own light and music.</summary>
sealed class BeeKeepingScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.BeeKeeping, CareForNature, LearnCounting, MatchAndSort);
}
