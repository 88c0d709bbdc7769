using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SoundsOfSummer;

/// <summary>Root scene of the summer music play set. Each of its three sub-scenes has its own ground and light.</summary>
sealed class SoundsOfSummerScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoalsPopup(MobbiIAPProductID.SoundsOfSummer, LearnToRecreate, LearnToFocus);
}
