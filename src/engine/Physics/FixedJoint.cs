using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>Joint that locks the relative position and rotation of two bodies.</summary>
public sealed class FixedJoint : PhysicsJoint
{
    private protected override List<Constraint> CreateConstraints(Jitter2.World world, RigidBody other, RigidBody own, Vector3 point)
    {
        var fixedAngle = world.CreateConstraint<FixedAngle>(other, own);
        fixedAngle.Initialize();
        var ballSocket = world.CreateConstraint<BallSocket>(other, own);
        ballSocket.Initialize(point);
        return [fixedAngle, ballSocket];
    }
}
