namespace Toybox;

/// <summary>Ray intersection tests for simple shapes centred on the origin. A ray that starts inside a shape does not hit it.</summary>
static class RayIntersection
{
    // Direction components below this are treated as 0, which means that the ray is parallel to a surface.
    const float ParallelTolerance = 1e-9f;

    public static bool TryHitBox(Vector3 halfSize, Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        distance = float.NegativeInfinity;
        normal = default;
        float exitDistance = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            float slope = direction[axis];
            float start = origin[axis];
            float extent = halfSize[axis];
            if (MathF.Abs(slope) < ParallelTolerance)
            {
                if (MathF.Abs(start) > extent) return false;
                continue;
            }
            float side = slope > 0 ? -1 : 1;
            float entry = (side * extent - start) / slope;
            float exit = (-side * extent - start) / slope;
            if (entry > distance)
            {
                distance = entry;
                normal = default;
                normal[axis] = side;
            }
            exitDistance = MathF.Min(exitDistance, exit);
        }
        return distance >= 0 && distance <= exitDistance;
    }

    public static bool TryHitSphere(float radius, Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        float along = Vector3.Dot(origin, direction);
        float discriminant = along * along - origin.LengthSquared() + radius * radius;
        distance = discriminant < 0 ? -1 : -along - MathF.Sqrt(discriminant);
        normal = distance < 0 ? default : Vector3.Normalize(origin + direction * distance);
        return distance >= 0;
    }

    /// <summary>Casts a ray against a capsule along the y axis. Returns whether it hits.</summary>
    /// <param name="halfHeight">Half the length of the cylinder between the hemispheres.</param>
    public static bool TryHitCapsule(float radius, float halfHeight, Vector3 origin, Vector3 direction, out float distance,
        out Vector3 normal)
    {
        distance = -1;
        normal = default;
        var nearestOnAxis = new Vector3(0, Math.Clamp(origin.Y, -halfHeight, halfHeight), 0);
        if (Vector3.DistanceSquared(origin, nearestOnAxis) < radius * radius) return false;
        // Tests the infinite cylinder first, by solving a quadratic equation in x and z.
        float a = direction.X * direction.X + direction.Z * direction.Z;
        float b = origin.X * direction.X + origin.Z * direction.Z;
        float discriminant = b * b - a * (origin.X * origin.X + origin.Z * origin.Z - radius * radius);
        if (a > ParallelTolerance && discriminant >= 0)
        {
            distance = (-b - MathF.Sqrt(discriminant)) / a;
            var point = origin + direction * distance;
            normal = new Vector3(point.X, 0, point.Z) / radius;
            if (MathF.Abs(point.Y) <= halfHeight) return distance >= 0;
        }
        var top = new Vector3(0, halfHeight, 0);
        bool hitsTop = TryHitSphere(radius, origin - top, direction, out float topDistance, out var topNormal);
        bool hitsBottom = TryHitSphere(radius, origin + top, direction, out float bottomDistance, out var bottomNormal);
        bool isTopFirst = hitsTop && (!hitsBottom || topDistance < bottomDistance);
        distance = isTopFirst ? topDistance : bottomDistance;
        normal = isTopFirst ? topNormal : bottomNormal;
        return hitsTop || hitsBottom;
    }
}
