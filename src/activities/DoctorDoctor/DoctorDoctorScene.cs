using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.DoctorDoctor;

/// <summary>Root scene of the doctor play set. Each of its four sub-scenes has its own walls and lighting.</summary>
sealed class DoctorDoctorScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoalsPopup(MobbiIAPProductID.DoctorDoctor, CareForOthers, LearnToCompare, FosterCuriosity);
}
