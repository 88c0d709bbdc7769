namespace Toybox.Examples;

/// <summary>Pushes a see-saw off the ground, now on this side, now on that.</summary>
public sealed class Rocker : Component
{
    // Degrees at which one side has touched the ground.
    const float Down = 14;

    HingeJoint hinge = null!;

    protected override void OnStarted()
    {
        hinge = this.Require<HingeJoint>();
        hinge.MotorSpeed = 45;
        hinge.MaxMotorTorque = 60;
    }

    protected override void OnUpdate()
    {
        if (hinge.Angle * MathF.Sign(hinge.MotorSpeed) > Down) hinge.MotorSpeed = -hinge.MotorSpeed;
    }
}
