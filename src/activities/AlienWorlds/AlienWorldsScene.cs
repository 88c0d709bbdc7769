using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SpaceShuttle;

/// <summary>Only the buttons: each place is a world of its own.</summary>
sealed class AlienWorldsScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.AlienWorlds, CoordinateHandEye, LearnToRecreate, FosterCuriosity);
}
