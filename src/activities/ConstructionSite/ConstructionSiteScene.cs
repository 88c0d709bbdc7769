using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.ConstructionSite;

/// <summary>
/// Main scene of the construction site, which contains its five sub-scenes. Each sub-scene has its own ground and lighting.
/// </summary>
sealed class ConstructionSiteScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.ConstructionSite, LearnSpatialAwareness, LearnToPredict, CareForOthers, FosterCuriosity);
}
