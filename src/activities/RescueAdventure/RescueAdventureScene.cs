using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.RescueAdventure;

/// <summary>Activity scene of the emergency services play set. Each sub-scene has its own lighting and sounds.</summary>
sealed class RescueAdventureScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.RescueAdventure, CareForOthers, ProblemSolving, LearnToFocus, CoordinateHandEye);
}
