using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SchoolDays;

/// <summary>Main scene of the activity. Lighting and music belong to the sub-scenes.</summary>
sealed class SchoolDaysScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.SchoolDays, PlayOutRoutines, LearnCounting, LearnTakingTurns);
}
