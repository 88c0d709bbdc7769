namespace Mobbi.ConstructionSite;

/// <summary>Snap peg on the wrecking ball, which turns its rider towards the camera.</summary>
public sealed class SnapPegBall : BaseSnapPeg
{
    /// <summary>Impulse that jolts the wrecking ball when a rider gets on or off.</summary>
    const float MountImpulse = 10;

    /// <summary>
    /// Maximum angle between the rider's direction and the direction to the camera at which the rider does not turn, in degrees.
    /// </summary>
    const float ToleratedAngle = 30;

    /// <summary>Angular damping of the seat, as the fraction of its rotation speed lost per second.</summary>
    const float Damping = 1;

    public WreckingBall wreckingBall = null!;

    /// <summary>Angular acceleration that turns the wrecking ball's rider towards the camera, in degrees per second squared.</summary>
    public float rotationCorrectionMultiplier = 50;

    /// <summary>Current rotation speed of the seat on the wrecking ball, in degrees per second.</summary>
    float yawVelocity;

    public SnapPegBall()
    {
        IsSitPegForHuman = true;
        IsMountPegForHuman = true;
    }

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        wreckingBall.AddUpwardImpulse(-MountImpulse);
        wreckingBall.Operator = item as KeepOnWrecker;
        wreckingBall.Operator?.LookAround();
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        wreckingBall.AddUpwardImpulse(MountImpulse);
        (item as KeepOnWrecker)?.SetAngularSpinSpeed(0);
        wreckingBall.Operator = null;
    }

    protected override void OnUpdate()
    {
        var parent = Transform.Parent!;
        float deviation = Angle.Difference(parent.EulerAngles.Y, 180);
        float turnDirection = MathF.Abs(deviation) > ToleratedAngle ? MathF.Sign(deviation) : 0;
        yawVelocity = (yawVelocity + turnDirection * rotationCorrectionMultiplier * Time.Delta) * (1 - Damping * Time.Delta);
        parent.Rotate(y: yawVelocity * Time.Delta);
    }
}
