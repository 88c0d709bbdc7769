using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>A tap on the dial points to the bulb.</summary>
sealed class BloodPressureDial : AbstractTappable
{
    public BloodPressureController bloodPressureController = null!;

    protected override void HandleTap()
    {
        Room.PlayResponse(AudioID.DefaultPrompt);
        bloodPressureController.HandleTimeout();
    }
}
