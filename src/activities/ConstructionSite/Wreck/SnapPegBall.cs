namespace Mobbi.ConstructionSite;

/// <summary>The seat on the ball. It turns its rider back toward the viewer.</summary>
public sealed class SnapPegBall : BaseSnapPeg
{
    /// <summary>The push of a rider who gets on or off, and the degrees that he may be turned away.⧉2</summary>
    const float Weight = 10;
    const float Tolerance = 30;

    public WreckingBall wreckingBall = null!;
    public float rotationCorrectionMultiplier = 50;

    float velocity;

    public SnapPegBall() => IsSitPegForHuman = IsMountPegForHuman = true;

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        wreckingBall.Jolt(-Weight);
        wreckingBall.Operator = item as KeepOnWrecker;
        wreckingBall.Operator?.LookAround();
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        wreckingBall.Jolt(Weight);
        (item as KeepOnWrecker)?.SetAngularSpinSpeed(0);
        wreckingBall.Operator = null;
    }

    protected override void OnUpdate()
    {
        var parent = Transform.Parent!;
        float away = Angle.Difference(parent.Angles.Y, 180);
        float pull = MathF.Abs(away) > Tolerance ? MathF.Sign(away) : 0;
        velocity = (velocity + pull * rotationCorrectionMultiplier * Time.Delta) * (1 - Time.Delta);
        parent.Rotate(y: velocity * Time.Delta);
    }
}
