using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>Sticks two bodies together as they are.</summary>
public sealed class FixedJoint : PhysicsJoint
{
    private protected override void Tie(Jitter2.World world, RigidBody other, RigidBody own, Vector3 point, List<Constraint> ties)
    {
        var turn = world.CreateConstraint<FixedAngle>(other, own);
        turn.Initialize();
        var pin = world.CreateConstraint<BallSocket>(other, own);
        pin.Initialize(point);
        ties.AddRange([turn, pin]);
    }
}
