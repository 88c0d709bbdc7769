using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Dial of the blood pressure check. A tap on the dial makes the pump move, to show the player what to tap.</summary>
sealed class BloodPressureDial : AbstractTappable
{
    public BloodPressureController bloodPressureController = null!;

    protected override void HandleTap()
    {
        Room.PlayResponse(AudioID.DefaultPrompt);
        bloodPressureController.HandleTimeout();
    }
}
