using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Rubber bulb that the player taps to inflate the cuff in the blood pressure check. Taps during a squeeze only make it squeak.
/// </summary>
sealed class BloodPressurePump : AbstractTappable
{
    /// <summary>Duration of a squeeze of the pump, in seconds.</summary>
    const float pumpDuration = .8f;

    public BloodPressureController bloodPressureController = null!;

    /// <summary>Relative change in the width of the rubber bulb during a squeeze, for a progress from 0 to 1.</summary>
    public KeyframeCurve scaleCurve = new((0, 0), (.2f, -1), (.6f, .3f), (1, 0));

    public Animator bubbleAnimator = null!;

    Coroutine? squeezing;

    protected override void OnEnabled() => this.SetScale(1);

    protected override void HandleTap()
    {
        if (squeezing is { IsRunning: true } || bloodPressureController.IsComplete)
        {
            Room.PlayAudio("rubber_squeak");
            return;
        }
        Room.PlayResponse(AudioID.BloodPressurePump);
        this.SetTriggerBriefly(bubbleAnimator, "Tap");
        Over(ref squeezing, pumpDuration, SetWidth);
        bloodPressureController.IncreaseArrow();
    }

    void SetWidth(float squeezeProgress)
    {
        const float MaxChange = .35f;
        Transform.LocalScale = new(1 + MaxChange * scaleCurve.Evaluate(squeezeProgress), 1, 1);
    }
}
