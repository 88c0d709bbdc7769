using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.WorldAnimals;

/// <summary>Root scene of the world animals play set, with its sub-scenes and learning goals.</summary>
sealed class WorldAnimalsScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.WorldAnimals, CareForNature, MatchAndSort, CoordinateHandEye, ObserveAndImitate);
}
