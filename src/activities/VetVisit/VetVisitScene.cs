using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.AtTheVet;

/// <summary>Root scene of the VetVisit play set. Each of its four sub-scenes has its own ground and lighting.</summary>
sealed class VetVisitScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.VetVisit, CareForOthers, BuildRelations, ManageEmotions);
}
