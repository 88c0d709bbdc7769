using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>Convex collision shape, centred on the origin: a box, sphere, capsule or convex hull.</summary>
readonly record struct ConvexShape : ISupportMappable
{
    enum ShapeKind { Box, Sphere, Capsule, Hull }

    // Lower limits, so that even a shape without volume has mass and inertia.
    const float MinVolume = 1e-6f;
    const float MinExtent = .01f;

    // The mass of a round shape is closer to its centre than the mass of a box.
    const float RoundInertiaFactor = 1 / 5f;
    const float BoxInertiaFactor = 1 / 3f;

    ConvexShape(Vector3 halfSize, float radius, ConvexHull? hull = null)
    {
        HalfSize = halfSize;
        Radius = radius;
        Hull = hull;
    }

    /// <summary>
    /// Half extents of a box or hull. For a capsule, half the length of its axis without the hemispheres. 0 for a sphere.
    /// </summary>
    public Vector3 HalfSize { get; }

    /// <summary>Radius of a sphere or capsule, otherwise 0.</summary>
    public float Radius { get; }

    ConvexHull? Hull { get; }

    // A capsule without a cylinder is a sphere, and a sphere without a radius is a box without volume.
    ShapeKind Kind
    {
        get
        {
            if (Hull is not null) return ShapeKind.Hull;
            if (Radius == 0) return ShapeKind.Box;
            return HalfSize.Y == 0 ? ShapeKind.Sphere : ShapeKind.Capsule;
        }
    }

    public static ConvexShape Box(Vector3 size) => new(size / 2, radius: 0);

    public static ConvexShape Sphere(float radius) => new(halfSize: default, radius);

    /// <summary>Creates a capsule along the y axis.</summary>
    /// <param name="halfCylinder">Half the length of the axis, without the hemispheres.</param>
    public static ConvexShape Capsule(float halfCylinder, float radius) => new(new(0, halfCylinder, 0), radius);

    /// <summary>Creates a scaled convex hull. Negative components of the scale mirror it.</summary>
    public static ConvexShape Scaled(ConvexHull hull, Vector3 scale) =>
        new((hull.Bounds.Max - hull.Bounds.Min) / 2 * scale, radius: 0, hull);

    /// <summary>Returns the axis-aligned bounding box of the shape at a position and rotation.</summary>
    public Bounds BoundsAt(Vector3 position, Quaternion rotation)
    {
        var axes = Matrix4x4.CreateFromQuaternion(rotation);
        var halfSize = Vector3.Abs(HalfSize);
        var extents = Vector3.Abs(axes.X.AsVector3()) * halfSize.X + Vector3.Abs(axes.Y.AsVector3()) * halfSize.Y
            + Vector3.Abs(axes.Z.AsVector3()) * halfSize.Z + new Vector3(Radius);
        return new(position - extents, position + extents);
    }

    /// <summary>Volume of the local bounding box, by which the mass of a body is distributed over its colliders.</summary>
    public float Volume
    {
        get
        {
            var size = 2 * (Vector3.Abs(HalfSize) + new Vector3(Radius));
            return MathF.Max(size.X * size.Y * size.Z, MinVolume);
        }
    }

    /// <summary>Approximate moments of inertia about the three local axes, per unit of mass.</summary>
    public (float X, float Y, float Z) InertiaPerMass
    {
        get
        {
            var extents = Vector3.Max(Vector3.Abs(HalfSize) + new Vector3(Radius), new(MinExtent));
            var squaredExtents = extents * extents;
            float factor = Kind is ShapeKind.Sphere or ShapeKind.Capsule ? RoundInertiaFactor : BoxInertiaFactor;
            return ((squaredExtents.Y + squaredExtents.Z) * factor, (squaredExtents.X + squaredExtents.Z) * factor,
                (squaredExtents.X + squaredExtents.Y) * factor);
        }
    }

    /// <summary>Casts a ray in local space against the shape. Returns null if the ray misses the shape or starts inside it.</summary>
    public SurfaceHit? RayCast(Vector3 origin, Vector3 direction) => Kind switch
    {
        ShapeKind.Box => RayIntersection.HitBox(HalfSize, origin, direction),
        ShapeKind.Sphere => RayIntersection.HitSphere(Radius, origin, direction),
        ShapeKind.Capsule => RayIntersection.HitCapsule(Radius, HalfSize.Y, origin, direction),
        _ => RayCastHull(origin, direction),
    };

    SurfaceHit? RayCastHull(Vector3 origin, Vector3 direction)
    {
        bool isHit = NarrowPhase.RayCast(this, origin, direction, out float distance, out var normal);
        return isHit && distance > 0 ? new(distance, normal) : null;
    }

    public bool Overlaps(in ConvexShape other, Vector3 position, Quaternion rotation, Vector3 otherPosition, Quaternion otherRotation) =>
        NarrowPhase.Overlap(this, other, rotation, otherRotation, position, otherPosition);

    /// <summary>Support function: calculates the furthest point of the shape in a direction.</summary>
    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 towards = direction;
        var corner = Hull?.SupportPoint(towards, HalfSize) ?? Vector3.CopySign(HalfSize, towards);
        result = Radius == 0 ? corner : corner + towards * (Radius / towards.Length());
    }

    public void GetCenter(out JVector point) => point = default;
}
