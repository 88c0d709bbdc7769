using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.FamilyCamping;

/// <summary>What goes along through all places: the tune.</summary>
sealed class FamilyCampingScene : ActivityScene
{
    protected override void Build()
    {
        Add<CampingMusic>();
        this.AddLearningGoals(MobbiIAPProductID.FamilyCamping, PlayOutStories, CoordinateHandEye, BuildRelations, ProblemSolving);
    }
}
