using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.RescueAdventure;

/// <summary>Main scene of the play set. The sub-scenes bring their own lighting and sounds.</summary>
sealed class RescueAdventureScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.RescueAdventure, CareForOthers, ProblemSolving, LearnToFocus, CoordinateHandEye);
}
