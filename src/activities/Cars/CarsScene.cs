using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.Cars;

/// <summary>Main scene of the car play set, with its four sub-scenes. Each sub-scene has its own ground, lighting and camera.</summary>
sealed class CarsScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.Cars, ProblemSolving, ObserveAndImitate, PlayOutMemories);
}
