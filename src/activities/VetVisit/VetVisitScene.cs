using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.AtTheVet;

/// <summary>The vet's is its four places: each brings its own ground and light.</summary>
sealed class VetVisitScene : ActivityScene
{
    protected override void Build() => this.AddLearningGoals(MobbiIAPProductID.VetVisit, CareForOthers, BuildRelations, ManageEmotions);
}
