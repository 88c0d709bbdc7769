using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>Ties a point of one body to a point of another, with a distance between them.</summary>
public abstract class SpanJoint : PhysicsJoint
{
    Vector3 otherAt;

    /// <summary>Where the other one is tied, from its object's middle; a place in the world, if there is no other.</summary>
    public Vector3 ConnectedAnchor
    {
        get => otherAt;
        set
        {
            otherAt = value;
            Renew();
        }
    }

    /// <summary>How near and how far they may be, when they are tied at some distance.</summary>
    private protected abstract (float Least, float Most) Range(float distance);

    private protected override void Tie(Jitter2.World world, RigidBody other, RigidBody own, Vector3 point, List<Constraint> ties)
    {
        var end = ConnectedBody?.Transform.PointToWorld(otherAt) ?? otherAt;
        var (least, most) = Range(Vector3.Distance(point, end));
        var span = world.CreateConstraint<DistanceLimit>(other, own);
        span.Initialize(end, point, least < most ? new(least, most) : LinearLimit.Fixed);
        span.TargetDistance = least < most ? 0 : least;
        Soften(span, own.Mass, other.MotionType == MotionType.Dynamic ? other.Mass : float.PositiveInfinity);
        ties.Add(span);
    }

    private protected virtual void Soften(DistanceLimit span, float ownMass, float otherMass) { }
}
