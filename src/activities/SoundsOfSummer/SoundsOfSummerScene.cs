using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SoundsOfSummer;

/// <summary>Root scene of the SoundsOfSummer play set. Its three sub-scenes each have their own ground and lighting.</summary>
sealed class SoundsOfSummerScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoalsPopup(MobbiIAPProductID.SoundsOfSummer, LearnToRecreate, LearnToFocus);
}
