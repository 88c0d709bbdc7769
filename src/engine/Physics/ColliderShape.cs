using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>Shape of an enabled <see cref="Toybox.Collider"/> in the physics system, with its pose at the last update.</summary>
sealed class ColliderShape(Collider collider) : RigidBodyShape, ISharedOnCopy
{
    // Smaller changes of the pose relative to the body are ignored as rounding errors.
    const float MinSquaredMovement = 1e-8f;
    const float MaxRotationDot = .999999f;

    Vector3 offsetFromCentreOfMass;
    ConvexShape attachedGeometry;

    public Collider Collider => collider;

    /// <summary>Physics body that the collider is attached to, or null if the collider is static.</summary>
    public PhysicsBody? Body { get; private set; }

    public ConvexShape Geometry { get; private set; }

    public Vector3 Position { get; private set; }

    public Quaternion Rotation { get; private set; }

    /// <summary>Axis-aligned bounding box in world space.</summary>
    public Bounds Bounds { get; private set; }

    /// <summary>Broad-phase data of the collider, such as its node in the <see cref="ColliderTrees"/>.</summary>
    public BroadPhaseEntry Entry { get; } = new();

    /// <summary>Whether the collider is queued for an update in the simulation.</summary>
    public bool IsUpdatePending { get; set; }

    /// <summary>Number of colliders that this one currently touches or overlaps.</summary>
    public int ContactCount { get; set; }

    /// <summary>Position relative to the body, rotated with the body but not scaled with it.</summary>
    public Vector3 LocalPosition { get; private set; }

    public Quaternion LocalRotation { get; private set; } = Quaternion.Identity;

    /// <summary>Whether a physics query includes the collider: it must be in the current world and on one of the given layers.</summary>
    /// <param name="layers">Layer mask, with one bit per layer.</param>
    public bool IsInQuery(uint layers) => (layers & 1u << Collider.Object.Layer) != 0 && Scenes.IsInCurrentWorld(Collider.Object);

    /// <summary>Copies the current pose, geometry and body from the collider component.</summary>
    public void Refresh()
    {
        var transform = collider.Transform;
        Position = transform.PointToWorld(collider.ShapeCentre);
        // Removes accumulated rounding errors, which would make distant rays miss.
        Rotation = Quaternion.Normalize(transform.Rotation);
        Geometry = collider.ShapeAt(transform.Scale);
        Bounds = Geometry.BoundsAt(Position, Rotation);
        Body = collider.Body;
    }

    /// <summary>Casts a ray against the collider. Returns null if the ray does not hit it within the maximum distance.</summary>
    public RayHit? RayCast(Ray ray, float maxDistance)
    {
        var toLocal = Quaternion.Conjugate(Rotation);
        var origin = Vector3.Transform(ray.Origin - Position, toLocal);
        var direction = Vector3.Transform(ray.Direction, toLocal);
        if (Geometry.RayCast(origin, direction) is not var (distance, normal) || distance > maxDistance) return null;
        return new(collider, ray.PointAt(distance), Vector3.Transform(normal, Rotation), distance);
    }

    public bool Overlaps(ColliderShape other) =>
        Bounds.Intersects(other.Bounds) && Geometry.Overlaps(other.Geometry, Position, Rotation, other.Position, other.Rotation);

    /// <summary>Sets the pose relative to the body. Returns false if neither the pose nor the geometry has changed.</summary>
    public bool UpdateLocalPose(Vector3 position, Quaternion rotation)
    {
        bool isTurned = MathF.Abs(Quaternion.Dot(rotation, LocalRotation)) < MaxRotationDot;
        bool isInPlace = Vector3.DistanceSquared(position, LocalPosition) < MinSquaredMovement;
        if (Geometry == attachedGeometry && isInPlace && !isTurned) return false;
        LocalPosition = position;
        LocalRotation = rotation;
        attachedGeometry = Geometry;
        return true;
    }

    /// <summary>Sets the body's centre of mass, which is the origin of the collider's position in the physics engine.</summary>
    /// <param name="centre">Centre of mass, relative to the body's object.</param>
    public void SetCentreOfMass(Vector3 centre) => offsetFromCentreOfMass = LocalPosition - centre;

    /// <summary>Clears the contact cache of the collider's rigid body, and wakes the body and all bodies that it touches.</summary>
    public void ResetContacts()
    {
        if (RigidBody is not { } rigid) return;
        rigid.ClearContactCache();
        foreach (var contact in rigid.Contacts)
        {
            var other = contact.Body1 == rigid ? contact.Body2 : contact.Body1;
            other.SetActivationState(true);
        }
        rigid.SetActivationState(true);
    }

    /// <inheritdoc cref="ConvexShape.SupportMap"/>
    public override void SupportMap(in JVector direction, out JVector result)
    {
        JVector localDirection = Vector3.Transform(direction, Quaternion.Conjugate(LocalRotation));
        Geometry.SupportMap(localDirection, out result);
        result = Vector3.Transform(result, LocalRotation) + offsetFromCentreOfMass;
    }

    public override void GetCenter(out JVector point) => point = offsetFromCentreOfMass;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        Quaternion rotation = orientation;
        var centre = position + Vector3.Transform(offsetFromCentreOfMass, rotation);
        var bounds = Geometry.BoundsAt(centre, rotation * LocalRotation);
        box = new(bounds.Min, bounds.Max);
    }
}
