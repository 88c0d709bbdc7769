using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.SoundsOfSummer;

/// <summary>The summer is its places: each brings its own ground and light.</summary>
sealed class SoundsOfSummerScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoals(MobbiIAPProductID.SoundsOfSummer, LearnToRecreate, LearnToFocus);
}
