using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>Joint that lets a body rotate about a single axis, for example a door or a wheel. It can be driven by a motor.</summary>
public sealed class HingeJoint : PhysicsJoint
{
    Vector3 axis = Vector3.UnitY;
    (float From, float To)? limits;
    float motorSpeed;
    float maxMotorTorque;

    /// <summary>Rotation axis in local space.</summary>
    public Vector3 Axis
    {
        get => axis;
        set => Set(ref axis, value);
    }

    /// <summary>Minimum and maximum hinge <see cref="Angle"/> in degrees, or null for unlimited rotation.</summary>
    public (float From, float To)? Limits
    {
        get => limits;
        set => Set(ref limits, value);
    }

    /// <summary>Target angular velocity of the motor, in degrees per second.</summary>
    public float MotorSpeed
    {
        get => motorSpeed;
        set
        {
            motorSpeed = value;
            UpdateMotor();
        }
    }

    /// <summary>Maximum torque of the motor. 0 disables the motor.</summary>
    public float MaxMotorTorque
    {
        get => maxMotorTorque;
        set
        {
            maxMotorTorque = value;
            UpdateMotor();
        }
    }

    /// <summary>Current hinge angle in degrees, relative to the initial rotation of the bodies.</summary>
    public float Angle => FindConstraint<HingeAngle>() is { } hinge ? (float)hinge.Angle.Degree : 0;

    private protected override List<Constraint> CreateConstraints(Jitter2.World world, RigidBody other, RigidBody own, Vector3 point)
    {
        var worldAxis = Vector3.Normalize(Transform.DirectionToWorld(axis));
        var hinge = world.CreateConstraint<HingeAngle>(other, own);
        hinge.Initialize(worldAxis, limits is { } range ? AngularLimit.FromDegree(range.From, range.To) : AngularLimit.Full);
        var ballSocket = world.CreateConstraint<BallSocket>(other, own);
        ballSocket.Initialize(point);
        var motor = world.CreateConstraint<AngularMotor>(other, own);
        motor.Initialize(worldAxis);
        ApplySettings(motor);
        return [hinge, ballSocket, motor];
    }

    void UpdateMotor()
    {
        if (FindConstraint<AngularMotor>() is { } motor) ApplySettings(motor);
    }

    // Also wakes the body, so that it reacts to the motor.
    void ApplySettings(AngularMotor motor)
    {
        motor.TargetVelocity = float.DegreesToRadians(motorSpeed);
        motor.MaximumTorque = MathF.Max(maxMotorTorque, 0);
        motor.IsEnabled = maxMotorTorque > 0;
        Object.GetInParents<PhysicsBody>()?.Wake();
    }
}
