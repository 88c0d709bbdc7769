using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.AirplaneAdventures;

/// <summary>Root scene of the AirplaneAdventures play set. Shows the learning goals. The four locations are separate sub-scenes.</summary>
sealed class AirplaneAdventuresScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.AirplaneAdventures, PlayOutMemories, MatchAndSort, CoordinateHandEye, FosterCuriosity);
}
