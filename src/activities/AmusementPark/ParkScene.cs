using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.AmusementPark;

/// <summary>The frame around the places; each brings its own light and music.</summary>
sealed class ParkScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.AmusementPark, LearnTakingTurns, ProblemSolving, MatchAndSort);
}
