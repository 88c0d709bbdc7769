using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>
/// Collision filter for the physics engine: decides which colliders collide, and sets the friction and restitution of each contact.
/// </summary>
sealed class CollisionFilter : IBroadPhaseFilter, INarrowPhaseFilter
{
    // Smaller components of a contact normal are treated as rounding errors.
    const float MinComponent = 1e-5f;

    // Minimum squared length that a contact normal must have along the free axes of a body, for the body to respond.
    const float MinFreeNormal = .25f;

    /// <summary>
    /// Whether a collision between two colliders can be resolved: they belong to different bodies, which are not both static.
    /// </summary>
    public static bool CanMoveApart(IDynamicTreeProxy proxy, IDynamicTreeProxy other)
    {
        RigidBody a = ((ColliderShape)proxy).RigidBody;
        RigidBody b = ((ColliderShape)other).RigidBody;
        return a != b && (a.MotionType != MotionType.Static || b.MotionType != MotionType.Static);
    }

    public bool Filter(IDynamicTreeProxy proxy, IDynamicTreeProxy other)
    {
        var shape = (ColliderShape)proxy;
        var otherShape = (ColliderShape)other;
        return !AreJoined(shape.RigidBody, otherShape.RigidBody) && CollisionRules.CanCollide(shape, otherShape);
    }

    /// <summary>
    /// Sets the friction and restitution of a contact, and returns whether the physics engine resolves it. The engine reads both values
    /// from the bodies right after this call.
    /// </summary>
    public bool Filter(RigidBodyShape shape, RigidBodyShape other, ref JVector point, ref JVector otherPoint, ref JVector normal,
        ref float depth)
    {
        ApplyMaterials((ColliderShape)shape, (ColliderShape)other);
        // Along a frozen axis, noise would make the solver divide by almost zero, and the velocity would become NaN.
        normal = ((Vector3)normal).WithoutNoise(MinComponent);
        return CanGiveWay(shape.RigidBody, normal) || CanGiveWay(other.RigidBody, normal);
    }

    static bool AreJoined(RigidBody body, RigidBody other) =>
        body.Tag is SimulatedBody simulated && other.Tag is SimulatedBody partner && simulated.IsJoinedTo(partner);

    static void ApplyMaterials(ColliderShape shape, ColliderShape other)
    {
        float friction = MathF.Max((shape.Collider.Friction + other.Collider.Friction) / 2, 0);
        float restitution = Math.Clamp(MathF.Max(shape.Collider.Bounciness, other.Collider.Bounciness), 0, 1);
        SetMaterial(shape.RigidBody, friction, restitution);
        SetMaterial(other.RigidBody, friction, restitution);
    }

    static void SetMaterial(RigidBody body, float friction, float restitution)
    {
        body.Friction = friction;
        body.Restitution = restitution;
    }

    // Whether a body can move along a contact normal. If its frozen axes prevent this, the solver would push it far to the side.
    static bool CanGiveWay(RigidBody rigid, Vector3 normal)
    {
        if (rigid.Tag is not SimulatedBody { IsDynamic: true } simulated) return false;
        var frozen = simulated.Body.FrozenAxes;
        // A body without frozen directions can always move, and a body that can only rotate may still do so.
        if ((frozen & Axes.Move) is Axes.None or Axes.Move) return true;
        if ((frozen & Axes.MoveX) != 0) normal.X = 0;
        if ((frozen & Axes.MoveY) != 0) normal.Y = 0;
        if ((frozen & Axes.MoveZ) != 0) normal.Z = 0;
        return normal.LengthSquared() > MinFreeNormal;
    }
}
