using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.WinterHoliday;

/// <summary>Scene of the play set Winter Holiday. Its three places are sub-scenes, each with its own lighting.</summary>
sealed class WinterHolidayScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.WinterHoliday, LearnTakingTurns, Practice, FosterCuriosity);
}
