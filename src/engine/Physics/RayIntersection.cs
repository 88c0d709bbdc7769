namespace Toybox;

/// <summary>Rays against plain shapes around zero. None is met from inside.</summary>
static class RayIntersection
{
    public static bool Box(Vector3 half, Vector3 from, Vector3 way, out float distance, out Vector3 normal)
    {
        (distance, normal) = (float.NegativeInfinity, default);
        float end = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            float step = way[axis], at = from[axis], edge = half[axis];
            if (MathF.Abs(step) < 1e-9f)
            {
                if (MathF.Abs(at) > edge) return false;
                continue;
            }
            float side = step > 0 ? -1 : 1, enter = (side * edge - at) / step, leave = (-side * edge - at) / step;
            if (enter > distance)
            {
                distance = enter;
                normal = default;
                normal[axis] = side;
            }
            end = MathF.Min(end, leave);
        }
        return distance >= 0 && distance <= end;
    }

    public static bool Ball(float radius, Vector3 from, Vector3 way, out float distance, out Vector3 normal)
    {
        float along = Vector3.Dot(from, way), room = along * along - from.LengthSquared() + radius * radius;
        distance = room < 0 ? -1 : -along - MathF.Sqrt(room);
        normal = distance < 0 ? default : Vector3.Normalize(from + way * distance);
        return distance >= 0;
    }

    /// <param name="reach">From the middle to the centre of either round end.</param>
    public static bool Capsule(float radius, float reach, Vector3 from, Vector3 way, out float distance, out Vector3 normal)
    {
        (distance, normal) = (-1, default);
        if (Vector3.DistanceSquared(from, new(0, Math.Clamp(from.Y, -reach, reach), 0)) < radius * radius) return false;
        float a = way.X * way.X + way.Z * way.Z, b = from.X * way.X + from.Z * way.Z;
        float room = b * b - a * (from.X * from.X + from.Z * from.Z - radius * radius);
        if (a > 1e-9f && room >= 0)
        {
            distance = (-b - MathF.Sqrt(room)) / a;
            var point = from + way * distance;
            normal = new Vector3(point.X, 0, point.Z) / radius;
            if (MathF.Abs(point.Y) <= reach) return distance >= 0;
        }
        // It can only come in through an end, and through the one that it looks at first.
        var end = new Vector3(0, reach, 0);
        bool upper = Ball(radius, from - end, way, out float high, out var highNormal);
        bool lower = Ball(radius, from + end, way, out float low, out var lowNormal);
        bool isUpper = upper && (!lower || high < low);
        (distance, normal) = isUpper ? (high, highNormal) : (low, lowNormal);
        return upper || lower;
    }
}
