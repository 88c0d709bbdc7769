using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.WorldAnimals;

/// <summary>Main scene of the world animals play set, which contains its sub-scenes and learning goals.</summary>
sealed class WorldAnimalsScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.WorldAnimals, CareForNature, MatchAndSort, CoordinateHandEye, ObserveAndImitate);
}
