using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.WorldAnimals;

/// <summary>The animals of the world live in six places, each with its own ground and light.</summary>
sealed class WorldAnimalsScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.WorldAnimals, CareForNature, MatchAndSort, CoordinateHandEye, ObserveAndImitate);
}
