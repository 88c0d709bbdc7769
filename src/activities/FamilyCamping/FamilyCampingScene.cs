using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FamilyCamping;

/// <summary>Parent scene of all places in the play set. Plays the music.</summary>
sealed class FamilyCampingScene : ActivityScene
{
    protected override void Build()
    {
        Add<CampingMusic>();
        this.AddLearningGoals(MobbiIAPProductID.FamilyCamping, PlayOutStories, CoordinateHandEye, BuildRelations, ProblemSolving);
    }
}
