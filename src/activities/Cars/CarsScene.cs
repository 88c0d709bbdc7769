using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.Cars;

/// <summary>The row of the places. Each brings its own ground, light and camera.</summary>
sealed class CarsScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoals(MobbiIAPProductID.Cars, ProblemSolving, ObserveAndImitate, PlayOutMemories);
}
