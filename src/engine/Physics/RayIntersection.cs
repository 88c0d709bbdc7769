namespace Toybox;

/// <summary>Ray intersection tests for simple shapes centred on the origin. A ray that starts inside a shape does not hit it.</summary>
static class RayIntersection
{
    // Direction components below this are treated as 0, which means that the ray is parallel to a surface.
    const float ParallelTolerance = 1e-9f;

    public static SurfaceHit? HitBox(Vector3 halfSize, Vector3 origin, Vector3 direction)
    {
        float entryDistance = float.NegativeInfinity;
        Vector3 normal = default;
        float exitDistance = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            float slope = direction[axis];
            float start = origin[axis];
            float extent = halfSize[axis];
            if (MathF.Abs(slope) < ParallelTolerance)
            {
                if (MathF.Abs(start) > extent) return null;
                continue;
            }
            float side = slope > 0 ? -1 : 1;
            float entry = (side * extent - start) / slope;
            float exit = (-side * extent - start) / slope;
            if (entry > entryDistance)
            {
                entryDistance = entry;
                normal = default;
                normal[axis] = side;
            }
            exitDistance = MathF.Min(exitDistance, exit);
        }
        bool isHit = entryDistance >= 0 && entryDistance <= exitDistance;
        return isHit ? new(entryDistance, normal) : null;
    }

    public static SurfaceHit? HitSphere(float radius, Vector3 origin, Vector3 direction)
    {
        float along = Vector3.Dot(origin, direction);
        float discriminant = along * along - origin.LengthSquared() + radius * radius;
        if (discriminant < 0) return null;
        float distance = -along - MathF.Sqrt(discriminant);
        return distance >= 0 ? new(distance, Vector3.Normalize(origin + direction * distance)) : null;
    }

    /// <summary>Casts a ray against a capsule along the y axis.</summary>
    /// <param name="halfHeight">Half the length of the capsule's cylinder, without the hemispheres.</param>
    public static SurfaceHit? HitCapsule(float radius, float halfHeight, Vector3 origin, Vector3 direction)
    {
        var nearestOnAxis = new Vector3(0, Math.Clamp(origin.Y, -halfHeight, halfHeight), 0);
        bool startsInside = Vector3.DistanceSquared(origin, nearestOnAxis) < radius * radius;
        if (startsInside) return null;
        if (IntersectInfiniteCylinder(radius, origin, direction) is { } side)
        {
            float height = (origin + direction * side.Distance).Y;
            bool isBetweenHemispheres = MathF.Abs(height) <= halfHeight;
            if (isBetweenHemispheres) return side.Distance >= 0 ? side : null;
        }
        var top = new Vector3(0, halfHeight, 0);
        return GetNearer(HitSphere(radius, origin - top, direction), HitSphere(radius, origin + top, direction));
    }

    // Returns the first intersection of an infinite line with an infinite cylinder along the y axis. Its distance may be negative.
    static SurfaceHit? IntersectInfiniteCylinder(float radius, Vector3 origin, Vector3 direction)
    {
        // Solves a quadratic equation in x and z.
        float a = direction.X * direction.X + direction.Z * direction.Z;
        float b = origin.X * direction.X + origin.Z * direction.Z;
        float discriminant = b * b - a * (origin.X * origin.X + origin.Z * origin.Z - radius * radius);
        bool isParallel = a <= ParallelTolerance;
        if (isParallel || discriminant < 0) return null;
        float distance = (-b - MathF.Sqrt(discriminant)) / a;
        var point = origin + direction * distance;
        return new(distance, new Vector3(point.X, 0, point.Z) / radius);
    }

    static SurfaceHit? GetNearer(SurfaceHit? first, SurfaceHit? second)
    {
        if (first is null || second is null) return first ?? second;
        return first.Value.Distance < second.Value.Distance ? first : second;
    }
}
