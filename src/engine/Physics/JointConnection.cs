using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>Active connection of a <see cref="PhysicsJoint"/>: its constraints between two bodies in the physics engine.</summary>
sealed class JointConnection : ISharedOnCopy
{
    readonly SimulatedBody own;
    readonly SimulatedBody? other;

    /// <summary>Creates a connection from the constraints between two bodies.</summary>
    /// <param name="other">Second body if the two must not collide with each other, otherwise null.</param>
    public JointConnection(List<Constraint> constraints, SimulatedBody own, SimulatedBody? other)
    {
        Constraints = constraints;
        this.own = own;
        this.other = other;
        if (other is not null) own.JointPartners.Add(other);
    }

    public List<Constraint> Constraints { get; }

    /// <summary>Whether the constraints still exist. The physics engine removes them together with either body.</summary>
    public bool IsValid => Constraints[0].IsValid;

    /// <summary>Whether the joint must break, because its force or torque exceeded the maximum in the last physics step.</summary>
    public bool IsOverloaded(float maxForce, float maxTorque)
    {
        foreach (var constraint in Constraints)
        {
            var (impulse, limit) = constraint switch
            {
                BallSocket ballSocket => (ballSocket.Impulse.Length(), maxForce),
                DistanceLimit span => (MathF.Abs(span.Impulse), maxForce),
                FixedAngle fixedAngle => (fixedAngle.Impulse.Length(), maxTorque),
                _ => (0, float.PositiveInfinity),
            };
            if (impulse > limit * Time.PhysicsStep) return true;
        }
        return false;
    }

    public void Remove()
    {
        if (other is not null) own.JointPartners.Remove(other);
        foreach (var constraint in Constraints)
            if (constraint.IsValid) constraint.Body1.World.Remove(constraint);
    }
}
