using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>The towel. Tapped, it swings under both hands by itself.</summary>
sealed class HandwashingWipe : HandwashingTool
{
    public bool IsTapping { get; private set; }

    public void Spawn()
    {
        IsTapping = false;
        Appear(AudioID.HandwashingWipeUI, .4f);
    }

    protected override void HandleTap()
    {
        Room.ResetTimeout();
        IsTapping = false;
        var right = PositionBeside(handwashingController.rightHandwashingHand, 3);
        MoveTo(PositionBeside(handwashingController.leftHandwashingHand, -2), .6f, -15, ease: Easing.Sinusoidal.InOut, onComplete: () =>
        {
            IsTapping = true;
            MoveTo(right, 1.6f, -180, Return, Easing.Quadratic.InOut);
        });
    }

    protected override void Return()
    {
        IsTapping = false;
        base.Return();
    }

    Vector2 PositionBeside(HandwashingHand hand, float steps) =>
        hand.handImage.PositionIn(Rect.Holder()) + new Vector2(steps, 1) * CanvasPictures.Step;
}
