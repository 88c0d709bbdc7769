using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Pressure gauge of the blood pressure check. A tap on it animates the pump as a hint.</summary>
sealed class BloodPressureDial : AbstractTappable
{
    public BloodPressureController bloodPressureController = null!;

    protected override void HandleTap()
    {
        Room.PlayResponse(AudioID.DefaultPrompt);
        bloodPressureController.HandleTimeout();
    }
}
