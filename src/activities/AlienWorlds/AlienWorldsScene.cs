using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SpaceShuttle;

/// <summary>Root scene of the alien worlds play set, with four sub-scenes. Each sub-scene has its own ground and lighting.</summary>
sealed class AlienWorldsScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.AlienWorlds, CoordinateHandEye, LearnToRecreate, FosterCuriosity);
}
