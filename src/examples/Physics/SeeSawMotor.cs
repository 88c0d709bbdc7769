namespace Toybox.Examples;

/// <summary>Motor that tilts a see-saw back and forth.</summary>
public sealed class SeeSawMotor : Component
{
    // Maximum tilt of the see-saw, at which one side touches the ground, in degrees.
    const float MaxAngle = 14;

    HingeJoint hinge = null!;

    protected override void OnStarted()
    {
        hinge = this.Require<HingeJoint>();
        hinge.MotorSpeed = 45;
        hinge.MaxMotorTorque = 60;
    }

    protected override void OnUpdate()
    {
        if (hinge.Angle * MathF.Sign(hinge.MotorSpeed) > MaxAngle) hinge.MotorSpeed = -hinge.MotorSpeed;
    }
}
