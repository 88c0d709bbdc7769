using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Towel that dries the patient's hands. After a tap, it moves across both hands on its own.</summary>
sealed class HandwashingWipe : HandwashingTool
{
    /// <summary>Whether the towel is moving on its own after a tap. Further taps do not restart the movement.</summary>
    bool isSweeping;

    /// <summary>Whether the towel is wiping across the hands on its own after a tap.</summary>
    public bool IsTapping { get; private set; }

    public void Spawn()
    {
        isSweeping = false;
        IsTapping = false;
        Appear(AudioID.HandwashingWipeUI, .4f);
    }

    protected override void HandleTap()
    {
        Room.ResetTimeout();
        if (isSweeping) return;
        isSweeping = true;
        // The towel stops short of the arrow button beside the panel, so that a player who follows it with taps stays in the scene.
        var end = GetPositionBeside(handwashingController.rightHandwashingHand, cells: 1.5f);
        var start = GetPositionBeside(handwashingController.leftHandwashingHand, cells: -2);
        MoveTo(start, seconds: .6f, arcHeight: -15, ease: Easing.Sinusoidal.InOut, onComplete: () =>
        {
            IsTapping = true;
            MoveTo(end, seconds: 1.6f, arcHeight: -180, ReturnToCentre, Easing.Quadratic.InOut);
        });
    }

    protected override void ReturnToCentre()
    {
        isSweeping = false;
        IsTapping = false;
        base.ReturnToCentre();
    }

    /// <summary>Returns a position beside a hand, in the local space of the towel's parent.</summary>
    /// <param name="cells">Horizontal distance from the hand, in multiples of <see cref="CanvasPictures.CellSize"/>. Negative to the
    /// left.</param>
    Vector2 GetPositionBeside(HandwashingHand hand, float cells) =>
        hand.handImage.GetPositionIn(Rect.GetHolder()) + new Vector2(cells, 1) * CanvasPictures.CellSize;
}
