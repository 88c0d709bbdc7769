using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.BeeKeeping;

/// <summary>Main scene of the beekeeping play set. Each of its three sub-scenes has its own lighting and music.</summary>
sealed class BeeKeepingScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.BeeKeeping, CareForNature, LearnCounting, MatchAndSort);
}
