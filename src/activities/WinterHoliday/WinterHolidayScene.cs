using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.WinterHoliday;

/// <summary>The frame around the three places; each brings its own light.</summary>
sealed class WinterHolidayScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.WinterHoliday, LearnTakingTurns, Practice, FosterCuriosity);
}
