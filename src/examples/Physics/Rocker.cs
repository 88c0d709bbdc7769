namespace Toybox.Examples;

/// <summary>Tilts a see-saw with a motor, to one side and then to the other.</summary>
public sealed class Rocker : Component
{
    // Angle at which one side touches the ground, in degrees.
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
