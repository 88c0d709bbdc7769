using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SummerAdventure;

/// <summary>Four places far out, each with its own ground and light. The dancers are met first.</summary>
sealed class SummerAdventureScene : ActivityScene
{
    protected override void Build()
    {
        Transitions.initSceneName = "SummerAdventure/Conga";
        this.AddLearningGoals(MobbiIAPProductID.SummerAdventure, PlayOutStories, ObserveAndImitate, LearnToRecreate, CareForNature);
    }
}
