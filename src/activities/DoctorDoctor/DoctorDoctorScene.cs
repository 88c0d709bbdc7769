using Mobbi.UI;
using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.DoctorDoctor;

/// <summary>The practice is its four rooms: each brings its own walls and light.</summary>
sealed class DoctorDoctorScene : ActivityScene
{
    protected override void Build() =>
        this.AddLearningGoals(MobbiIAPProductID.DoctorDoctor, CareForOthers, LearnToCompare, FosterCuriosity);
}
