using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>The bulb: one pump for each tap, as soon as it has filled again.</summary>
sealed class BloodPressurePump : AbstractTappable
{
    const float pumpDuration = .8f;

    public BloodPressureController bloodPressureController = null!;
    public KeyCurve scaleCurve = new((0, 0), (.2f, -1), (.6f, .3f), (1, 0));
    public Animator bubbleAnimator = null!;

    Coroutine? squeeze;

    protected override void OnEnabled() => this.SetScale(1);

    protected override void HandleTap()
    {
        if (squeeze is { IsRunning: true } || bloodPressureController.IsComplete)
        {
            Room.PlayAudio("rubber_squeak");
            return;
        }
        Room.PlayResponse(AudioID.BloodPressurePump);
        this.Trigger(bubbleAnimator, "Tap");
        Over(ref squeeze, pumpDuration, t => Transform.LocalScale = new(1 + .35f * scaleCurve.Evaluate(t), 1, 1));
        bloodPressureController.IncreaseArrow();
    }
}
