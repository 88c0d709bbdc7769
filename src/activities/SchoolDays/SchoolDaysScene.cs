using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SchoolDays;

/// <summary>The frame around the places; each brings its own light and music.</summary>
sealed class SchoolDaysScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.SchoolDays, PlayOutRoutines, LearnCounting, LearnTakingTurns);
}
