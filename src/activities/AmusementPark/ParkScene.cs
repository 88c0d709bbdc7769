using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.AmusementPark;

/// <summary>Main scene of the amusement park, with its sub-scenes and learning goals.</summary>
sealed class ParkScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.AmusementPark, LearnTakingTurns, ProblemSolving, MatchAndSort);
}
