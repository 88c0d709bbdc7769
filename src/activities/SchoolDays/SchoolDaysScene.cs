using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SchoolDays;

/// <summary>Root scene of the SchoolDays play set. Each sub-scene has its own lighting and music.</summary>
sealed class SchoolDaysScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.SchoolDays, PlayOutRoutines, LearnCounting, LearnTakingTurns);
}
