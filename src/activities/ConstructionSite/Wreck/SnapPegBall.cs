namespace Mobbi.ConstructionSite;

/// <summary>Peg (<see cref="BaseSnapPeg"/>) on the wrecking ball, which turns its rider toward the camera.</summary>
public sealed class SnapPegBall : BaseSnapPeg
{
    /// <summary>Strength of the jolt when a rider gets on or off the ball.</summary>
    const float Weight = 10;

    /// <summary>Maximum angle between the rider and the direction to the camera that is not corrected, in degrees.</summary>
    const float Tolerance = 30;

    public WreckingBall wreckingBall = null!;

    /// <summary>Angular acceleration toward the camera, in degrees per second squared.</summary>
    public float rotationCorrectionMultiplier = 50;

    /// <summary>Current rotation speed of the seat, in degrees per second.</summary>
    float velocity;

    public SnapPegBall()
    {
        IsSitPegForHuman = true;
        IsMountPegForHuman = true;
    }

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        wreckingBall.AddUpwardImpulse(-Weight);
        wreckingBall.Operator = item as KeepOnWrecker;
        wreckingBall.Operator?.LookAround();
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        wreckingBall.AddUpwardImpulse(Weight);
        (item as KeepOnWrecker)?.SetAngularSpinSpeed(0);
        wreckingBall.Operator = null;
    }

    protected override void OnUpdate()
    {
        var parent = Transform.Parent!;
        float deviation = Angle.Difference(parent.EulerAngles.Y, 180);
        float direction = MathF.Abs(deviation) > Tolerance ? MathF.Sign(deviation) : 0;
        velocity = (velocity + direction * rotationCorrectionMultiplier * Time.Delta) * (1 - Time.Delta);
        parent.Rotate(y: velocity * Time.Delta);
    }
}
