using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.AirplaneAdventures;

/// <summary>Only the buttons: each place brings its own world.</summary>
sealed class AirplaneAdventuresScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.AirplaneAdventures, PlayOutMemories, MatchAndSort, CoordinateHandEye, FosterCuriosity);
}
