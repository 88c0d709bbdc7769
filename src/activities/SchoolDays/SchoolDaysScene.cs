using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SchoolDays;

/// <summary>Activity scene of the play set about a day at school. Each sub-scene has its own lighting and music.</summary>
sealed class SchoolDaysScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.SchoolDays, PlayOutRoutines, LearnCounting, LearnTakingTurns);
}
