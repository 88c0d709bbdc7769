using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>Base class for joints that limit the distance between two anchor points.</summary>
public abstract class SpanJoint : PhysicsJoint
{
    Vector3 connectedAnchor;

    /// <summary>
    /// Anchor point on the <see cref="PhysicsJoint.ConnectedBody"/>, in its local space. In world space if there is no such body.
    /// </summary>
    public Vector3 ConnectedAnchor
    {
        get => connectedAnchor;
        set => Set(ref connectedAnchor, value);
    }

    /// <summary>Returns the minimum and maximum distance between the anchor points.</summary>
    /// <param name="distance">Initial distance between the anchor points.</param>
    private protected abstract (float Min, float Max) Limits(float distance);

    private protected override List<Constraint> CreateConstraints(Jitter2.World world, RigidBody other, RigidBody own, Vector3 point)
    {
        var otherPoint = ConnectedBody?.Transform.PointToWorld(connectedAnchor) ?? connectedAnchor;
        var (min, max) = Limits(Vector3.Distance(point, otherPoint));
        var span = world.CreateConstraint<DistanceLimit>(other, own);
        span.Initialize(otherPoint, point, min < max ? new(min, max) : LinearLimit.Fixed);
        span.TargetDistance = min < max ? 0 : min;
        Soften(span, own.Mass, other.MotionType == MotionType.Dynamic ? other.Mass : float.PositiveInfinity);
        return [span];
    }

    /// <summary>Makes the distance constraint elastic, like a spring. By default, it stays rigid.</summary>
    private protected virtual void Soften(DistanceLimit span, float ownMass, float otherMass) { }
}
