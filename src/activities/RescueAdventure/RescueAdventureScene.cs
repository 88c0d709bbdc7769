using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.RescueAdventure;

/// <summary>The frame around the places; each brings its own light and sounds.</summary>
sealed class RescueAdventureScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.RescueAdventure, CareForOthers, ProblemSolving, LearnToFocus, CoordinateHandEye);
}
