using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.ConstructionSite;

/// <summary>The frame around the five places; each brings its own ground and light.</summary>
sealed class ConstructionSiteScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.ConstructionSite, LearnSpatialAwareness, LearnToPredict, CareForOthers, FosterCuriosity);
}
