namespace Toybox.Examples;

/// <summary>Pushes a see-saw off the ground, now on this side, now on that.</summary>
public sealed class Rocker : Component
{
    HingeJoint? hinge;

    protected override void OnStarted()
    {
        hinge = this.Get<HingeJoint>();
        (hinge!.MotorSpeed, hinge.MotorStrength) = (45, 60);
    }

    protected override void OnUpdate()
    {
        // One side has touched the ground.
        if (hinge!.Angle * MathF.Sign(hinge.MotorSpeed) > 14) hinge.MotorSpeed = -hinge.MotorSpeed;
    }
}
