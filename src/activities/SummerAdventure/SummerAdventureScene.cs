using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SummerAdventure;

/// <summary>Root scene of the summer adventure play set. The player starts at the conga line, one of its four sub-scenes.</summary>
sealed class SummerAdventureScene : ActivityScene
{
    protected override void Build()
    {
        Transitions.initSceneName = "SummerAdventure/Conga";
        this.AddLearningGoalsPopup(MobbiIAPProductID.SummerAdventure, PlayOutStories, ObserveAndImitate, LearnToRecreate, CareForNature);
    }
}
