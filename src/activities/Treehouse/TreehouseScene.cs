using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.Treehouse;

/// <summary>The frame around the places; each brings its own light and music.</summary>
sealed class TreehouseScene : ActivityScene
{
    protected override void Build()
    {
        this.AddLearningGoals(MobbiIAPProductID.Treehouse, MatchAndSort, LearnToFocus, ProblemSolving);
        Add<DreamProgress>(name: "Dream diary");
    }
}
