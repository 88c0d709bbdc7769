using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>Lets a body turn about one axis: doors, swings, see-saws, wheels.</summary>
public sealed class HingeJoint : PhysicsJoint
{
    Vector3 axis = Vector3.UnitY;
    (float From, float To)? limits;
    float motorSpeed, motorStrength;

    /// <summary>Along the hinge, as its object is turned.</summary>
    public Vector3 Axis
    {
        get => axis;
        set
        {
            axis = value;
            Renew();
        }
    }

    /// <summary>How far it turns, in degrees from the pose in which it was tied. None lets it turn all around.</summary>
    public (float From, float To)? Limits
    {
        get => limits;
        set
        {
            limits = value;
            Renew();
        }
    }

    /// <summary>Degrees a second at which the motor aims.</summary>
    public float MotorSpeed
    {
        get => motorSpeed;
        set
        {
            motorSpeed = value;
            Drive();
        }
    }

    /// <summary>The greatest torque of the motor; 0 leaves it off.</summary>
    public float MaxMotorTorque
    {
        get => motorStrength;
        set
        {
            motorStrength = value;
            Drive();
        }
    }

    /// <summary>Degrees from the pose in which it was tied.</summary>
    public float Angle => Ties is [HingeAngle hinge, ..] ? (float)hinge.Angle.Degree : 0;

    private protected override void Tie(Jitter2.World world, RigidBody other, RigidBody own, Vector3 point, List<Constraint> ties)
    {
        var way = Vector3.Normalize(Transform.DirectionToWorld(axis));
        var hinge = world.CreateConstraint<HingeAngle>(other, own);
        hinge.Initialize(way, limits is { } ends ? AngularLimit.FromDegree(ends.From, ends.To) : AngularLimit.Full);
        var pin = world.CreateConstraint<BallSocket>(other, own);
        pin.Initialize(point);
        var motor = world.CreateConstraint<AngularMotor>(other, own);
        motor.Initialize(way);
        ties.AddRange([hinge, pin, motor]);
        Drive(motor);
    }

    void Drive()
    {
        if (Ties is [.., AngularMotor motor]) Drive(motor);
    }

    void Drive(AngularMotor motor)
    {
        (motor.TargetVelocity, motor.MaximumTorque) = (float.DegreesToRadians(motorSpeed), MathF.Max(motorStrength, 0));
        motor.IsEnabled = motorStrength > 0;
        Object.GetAbove<PhysicsBody>()?.Wake();
    }
}
