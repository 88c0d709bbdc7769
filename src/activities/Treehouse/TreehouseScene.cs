using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.Treehouse;

/// <summary>Root scene of the treehouse play set. Lights and music belong to its sub-scenes.</summary>
sealed class TreehouseScene : ActivityScene
{
    protected override void Build()
    {
        this.AddLearningGoalsPopup(MobbiIAPProductID.Treehouse, MatchAndSort, LearnToFocus, ProblemSolving);
        Add<DreamProgress>(name: "Dream diary");
    }
}
