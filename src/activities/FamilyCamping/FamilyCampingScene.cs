using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FamilyCamping;

/// <summary>Main scene of the camping play set. Contains the sub-scenes and plays the music.</summary>
sealed class FamilyCampingScene : ActivityScene
{
    protected override void Build()
    {
        Add<CampingMusic>();
        this.AddLearningGoalsPopup(MobbiIAPProductID.FamilyCamping, PlayOutStories, CoordinateHandEye, BuildRelations, ProblemSolving);
    }
}
