using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Component for the pressure gauge of the blood pressure check. When tapped, it animates the pump as a hint for the player.
/// </summary>
sealed class BloodPressureDial : AbstractTappable
{
    public BloodPressureController bloodPressureController = null!;

    protected override void HandleTap()
    {
        Room.PlayResponse(AudioID.DefaultPrompt);
        bloodPressureController.HandleTimeout();
    }
}
