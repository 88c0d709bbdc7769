using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SummerAdventure;

/// <summary>Main scene of the play set, which contains its four sub-scenes. The player starts at the conga line.</summary>
sealed class SummerAdventureScene : ActivityScene
{
    protected override void Build()
    {
        Transitions.initSceneName = "SummerAdventure/Conga";
        this.AddLearningGoalsPopup(MobbiIAPProductID.SummerAdventure, PlayOutStories, ObserveAndImitate, LearnToRecreate, CareForNature);
    }
}
