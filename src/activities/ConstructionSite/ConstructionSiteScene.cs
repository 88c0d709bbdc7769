using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.ConstructionSite;

/// <summary>Root scene of the construction site play set. Each of its five sub-scenes has its own ground and lighting.</summary>
sealed class ConstructionSiteScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoalsPopup(MobbiIAPProductID.ConstructionSite, LearnSpatialAwareness, LearnToPredict,
        CareForOthers, FosterCuriosity);
}
