using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.WinterHoliday;

/// <summary>Root scene of the winter play set. Each of its three sub-scenes has its own lighting.</summary>
sealed class WinterHolidayScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.WinterHoliday, LearnTakingTurns, Practice, FosterCuriosity);
}
