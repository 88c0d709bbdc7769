namespace Mobbi.AnimalNurturing;

/// <summary>Brick that brushes the pet's teeth with a flying toothbrush.</summary>
public sealed class ToothbrushBrick_PETS : BathroomBrick_PETS
{
    /// <summary>Duration of each circle of the toothbrush at the pet's mouth, in seconds.</summary>
    const float duration = 1;

    const float circleRadius = .28f;
    const int circleCount = 3;

    /// <summary>Inactive toothbrush prefab, which is instantiated for each use.</summary>
    public SceneObject toothBrush = null!;

    /// <summary>Particle system for the foam at the pet's mouth.</summary>
    public ParticleSystem bubbles = null!;

    protected override void UseBrick()
    {
        Sound.PlayIfIdle(SFX.pets_bathroom_brick_toothbrush);
        House.petAnimator.KillTweens();
        // Grant the wish first, while it is still visible in the thought bubble.
        OfferCare();
        House.thoughtBubble.DisableThinking();
        StartWashing(BrushTeeth());
    }

    IEnumerator<Wait> BrushTeeth()
    {
        var brush = CopyAboveBrick(toothBrush);
        try
        {
            yield return FlyToMouth(brush.Transform);
            bubbles.Transform.Position = House.pet.MouthPosition;
            bubbles.Play();
            Sound.PlayIfIdle(SFX.pets_bathroom_brushing_teeth_loop);
            yield return MoveInCircles(brush.Transform);
        }
        finally
        {
            brush.Destroy();
            bubbles.Stop();
            Sound.Stop(SFX.pets_bathroom_brushing_teeth_loop);
        }
    }

    Coroutine FlyToMouth(Transform brush)
    {
        const float ThrowHeight = 1, FlightSeconds = .3f;
        var start = brush.Position;
        return Over(FlightSeconds, progress =>
        {
            var end = House.pet.MouthPosition + GetPointOnCircle(0);
            brush.Position = Curves.GetThrowPosition(start, end, ThrowHeight, progress);
        });
    }

    Coroutine MoveInCircles(Transform brush)
    {
        const float MaxTilt = 12;
        // The toothbrush shrinks at the end of the last circle.
        const float ShrinkRate = 12;
        var startAngles = brush.EulerAngles;
        return Over(duration * circleCount, progress =>
        {
            float circles = progress * circleCount;
            brush.Position = House.pet.MouthPosition + GetPointOnCircle(circles);
            brush.EulerAngles = startAngles + new Vector3(0, 0, MaxTilt * MathF.Sin(circles * MathF.Tau));
            brush.LocalScale = new(MathF.Min(1, ShrinkRate * (1 - progress)));
        });
    }

    static Vector3 GetPointOnCircle(float circles) => new(Angle.Direction(circles * 360) * circleRadius, 0);
}
