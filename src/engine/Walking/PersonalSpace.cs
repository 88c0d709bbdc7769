namespace Toybox;

/// <summary>Keeps <see cref="Walker"/>s at a distance from each other.</summary>
static class PersonalSpace
{
    // Distance within which another walker always counts as blocking, regardless of their radii.
    const float MinBlockingDistance = .8f;

    // Factor for the minimum distance to other walkers at a Walker.Patience of 0.
    const float ImpatientDistance = .75f;

    /// <summary>
    /// Returns the minimum distance between the centres of two walkers. Shrinks with the first walker's patience, down to 0.
    /// </summary>
    public static float GetMinDistance(Walker walker, Walker other)
    {
        float patience = walker.Patience;
        bool isForcingItsWay = patience < 0;
        float factor = isForcingItsWay ? ImpatientDistance * (1 + patience) : MathF.Min(1, ImpatientDistance + patience * 2);
        return (walker.Radius + other.Radius) * factor;
    }

    /// <summary>Whether a walker can stand at a position without overlapping others. Always true for impatient walkers.</summary>
    public static bool CanStandAt(Walker walker, Vector2 position)
    {
        const float Tolerance = 1e-3f;
        if (walker.Patience <= 0) return true;
        foreach (var other in walker.WalkersInArea)
            if (other != walker && Vector2.Distance(position, other.GroundPosition) < GetMinDistance(walker, other) - Tolerance)
                return false;
        return true;
    }

    /// <summary>Whether the walker is blocked by another one that will probably not move, because it has no path or is stuck too.</summary>
    public static bool IsBlocked(Walker walker)
    {
        foreach (var other in walker.WalkersInArea)
        {
            bool mayMove = other.HasPath && other.Patience > 0;
            if (other == walker || mayMove) continue;
            float maxDistance = MathF.Max(2 * (walker.Radius + other.Radius), MinBlockingDistance);
            if (Vector2.Distance(walker.GroundPosition, other.GroundPosition) < maxDistance) return true;
        }
        return false;
    }

    /// <summary>
    /// Adjusts the next position of a walker so that it does not overlap others. Returns the current position if that fails.
    /// </summary>
    public static Vector2 KeepClear(Walker walker, Vector2 target)
    {
        // Moving away from one walker may cause an overlap with another.
        const int MaxPasses = 3;
        for (int pass = 0; pass < MaxPasses; pass++)
        {
            bool isClear = true;
            foreach (var other in walker.WalkersInArea)
            {
                if (other == walker || !IsWalkingInto(walker, other, target)) continue;
                target = PushAway(walker, other, target);
                isClear = false;
            }
            if (isClear) return target;
        }
        return walker.GroundPosition;
    }

    // Whether a position is too close to another walker. If the walker is already too close, only a position that is even closer counts.
    static bool IsWalkingInto(Walker walker, Walker other, Vector2 target)
    {
        float minDistance = GetMinDistance(walker, other);
        float squaredDistance = Vector2.DistanceSquared(target, other.GroundPosition);
        bool isLeaving = squaredDistance >= Vector2.DistanceSquared(walker.GroundPosition, other.GroundPosition);
        return squaredDistance < minDistance * minDistance && !isLeaving;
    }

    // Returns the position nearest to the target at which the walker keeps the minimum distance from another one.
    static Vector2 PushAway(Walker walker, Walker other, Vector2 target)
    {
        const float MinSeparation = 1e-4f;
        var offset = target - other.GroundPosition;
        float distance = offset.Length();
        var direction = distance < MinSeparation ? Vector2.UnitX : offset / distance;
        return other.GroundPosition + direction * GetMinDistance(walker, other);
    }
}
