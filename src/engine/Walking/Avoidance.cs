namespace Toybox;

/// <summary>Local collision avoidance, which steers <see cref="Walker"/>s around each other and keeps them apart.</summary>
static class Avoidance
{
    // Look-ahead time for collisions with other walkers, in seconds.
    const float Horizon = 1;

    // Look-ahead time for obstacles, in seconds.
    const float ObstacleHorizon = .3f;

    // Distance within which another walker always counts as blocking, regardless of their radii.
    const float MinBlockingDistance = .8f;

    // Factor for the minimum distance to other walkers at a Walker.Patience of 0.
    const float ImpatientDistance = .75f;

    // Cost of a velocity that leads into an obstacle. For comparison, standing still has a cost of 1.
    const float ObstacleCost = 4;

    // Weight of a collision with another walker in the cost of a velocity.
    const float CollisionCost = .6f;

    const int MaxNeighbours = 10;
    static readonly (Walker Walker, float SquaredDistance)[] neighbours =
        SceneCollections.CreateArray<(Walker Walker, float SquaredDistance)>(MaxNeighbours);

    // Candidate directions relative to the preferred one, sorted by angle. Right is tried before left, so that approaching walkers pass
    // each other.
    static readonly Vector2[] directions = [.. new[] { 0f, -18, 18, -36, 36, -58, 58, -85, 85, -120, 120 }.Select(Angle.Direction)];
    static readonly float[] speedFactors = [1, .55f];

    /// <summary>Returns the velocity closest to the preferred one that avoids imminent collisions.</summary>
    public static Vector2 ChooseVelocity(Walker walker, Vector2 preferred, WalkArea area)
    {
        float speed = preferred.Length();
        var nearby = FindNeighbours(walker, area, speed);
        float minCost = GetCollisionCost(walker, preferred, nearby);
        if (minCost == 0) return preferred;
        var best = preferred;
        foreach (float factor in speedFactors)
            foreach (var direction in directions)
            {
                var velocity = factor * Rotate(preferred, direction);
                float deviation = Vector2.Distance(velocity, preferred) / speed;
                if (deviation >= minCost) continue;
                float cost = GetCost(walker, velocity, deviation, area, nearby);
                if (cost < minCost)
                {
                    minCost = cost;
                    best = velocity;
                }
            }
        return best;
    }

    // Returns the cost of a velocity: its deviation from the preferred one, and the obstacles and walkers that it leads into.
    static float GetCost(Walker walker, Vector2 velocity, float deviation, WalkArea area,
        ReadOnlySpan<(Walker Walker, float SquaredDistance)> nearby)
    {
        float cost = deviation;
        if (!area.Grid.IsFree(walker.GroundPosition + velocity * ObstacleHorizon)) cost += ObstacleCost;
        return cost + GetCollisionCost(walker, velocity, nearby);
    }

    /// <summary>
    /// Corrects the next position of a walker so that it does not overlap others. Returns the current position if that fails.
    /// </summary>
    public static Vector2 KeepClear(Walker walker, Vector2 target, WalkArea? area)
    {
        const int MaxPasses = 3;
        if (area is null) return target;
        var start = walker.GroundPosition;
        // Moving away from one walker may cause an overlap with another.
        for (int pass = 0; pass < MaxPasses; pass++)
        {
            bool isClear = true;
            foreach (var other in area.Walkers)
            {
                if (other != walker && TryPushAway(other, start, ref target)) isClear = false;
            }
            if (isClear) return target;
        }
        return start;

        // Moves the target away from another walker. Returns false if they do not overlap, or the walker is already leaving the other one.
        bool TryPushAway(Walker other, Vector2 start, ref Vector2 target)
        {
            const float MinSeparation = 1e-4f;
            float minDistance = GetMinDistance(walker, other);
            var offset = target - other.GroundPosition;
            float squaredDistance = offset.LengthSquared();
            bool isLeaving = squaredDistance >= Vector2.DistanceSquared(start, other.GroundPosition);
            if (squaredDistance >= minDistance * minDistance || isLeaving) return false;
            float distance = MathF.Sqrt(squaredDistance);
            target = other.GroundPosition + (distance < MinSeparation ? Vector2.UnitX : offset / distance) * minDistance;
            return true;
        }
    }

    /// <summary>Whether a walker fits at a position without overlapping others. Always true for impatient walkers.</summary>
    public static bool CanStandAt(Walker walker, Vector2 position, WalkArea? area)
    {
        const float Tolerance = 1e-3f;
        if (area is null || walker.Patience <= 0) return true;
        foreach (var other in area.Walkers)
            if (other != walker && Vector2.Distance(position, other.GroundPosition) < GetMinDistance(walker, other) - Tolerance)
                return false;
        return true;
    }

    /// <summary>Whether another walker is in the way and will probably not move, because it has no path or is stuck too.</summary>
    public static bool IsBlocked(Walker walker, WalkArea? area)
    {
        if (area is null) return false;
        foreach (var other in area.Walkers)
        {
            if (other == walker || other.HasPath && other.Patience > 0) continue;
            float maxDistance = MathF.Max(2 * (walker.Radius + other.Radius), MinBlockingDistance);
            if (Vector2.Distance(walker.GroundPosition, other.GroundPosition) < maxDistance) return true;
        }
        return false;
    }

    // Returns the minimum distance between the centres of two walkers. It decreases with the first walker's patience, down to 0.
    static float GetMinDistance(Walker walker, Walker other)
    {
        float patience = walker.Patience;
        bool isForcingItsWay = patience < 0;
        float factor = isForcingItsWay ? ImpatientDistance * (1 + patience) : MathF.Min(1, ImpatientDistance + patience * 2);
        return (walker.Radius + other.Radius) * factor;
    }

    static bool HasRightOfWay(Walker walker, Walker other)
    {
        const float MinPatienceDifference = .15f;
        if (walker.Priority != other.Priority) return walker.Priority < other.Priority;
        return walker.Patience < other.Patience - MinPatienceDifference;
    }

    // Returns the nearest walkers to avoid, sorted by distance. The result is valid until the next call.
    static ReadOnlySpan<(Walker Walker, float SquaredDistance)> FindNeighbours(Walker walker, WalkArea area, float speed)
    {
        int count = 0;
        foreach (var other in area.Walkers)
        {
            float reach = walker.Radius + other.Radius + (speed + other.Speed) * Horizon;
            float squaredDistance = Vector2.DistanceSquared(walker.GroundPosition, other.GroundPosition);
            if (other == walker || squaredDistance > reach * reach) continue;
            if (count == MaxNeighbours && squaredDistance >= neighbours[^1].SquaredDistance) continue;
            // A moving walker without right of way avoids this walker itself.
            if (HasRightOfWay(walker, other) && other.Velocity != default) continue;
            Insert(other, squaredDistance, ref count);
        }
        return neighbours.AsSpan(0, count);
    }

    // Inserts a walker into the neighbours array at its position by distance. If the array is full, the farthest walker is removed.
    static void Insert(Walker other, float squaredDistance, ref int count)
    {
        if (count < MaxNeighbours) count++;
        int index = count - 1;
        for (; index > 0 && neighbours[index - 1].SquaredDistance > squaredDistance; index--) neighbours[index] = neighbours[index - 1];
        neighbours[index] = (other, squaredDistance);
    }

    // Returns the cost of the most imminent collision with a neighbour. It is 0 if there is none within the look-ahead time.
    static float GetCollisionCost(Walker walker, Vector2 velocity, ReadOnlySpan<(Walker Walker, float SquaredDistance)> nearby)
    {
        const float PassingGap = .08f;
        const float MinTime = .1f;
        float maxCost = 0;
        foreach (var (other, _) in nearby)
        {
            var otherVelocity = other.Velocity.ToGround();
            // If neither walker has right of way, each makes half of the correction.
            bool avoidsAlone = HasRightOfWay(other, walker) || otherVelocity == default;
            var relativeVelocity = avoidsAlone ? velocity - otherVelocity : 2 * velocity - walker.Velocity.ToGround() - otherVelocity;
            float distance = GetMinDistance(walker, other) + PassingGap * MathF.Min(1, 1 + walker.Patience);
            float time = TimeToContact(other.GroundPosition - walker.GroundPosition, relativeVelocity, distance);
            bool isImminent = time < Horizon;
            if (!isImminent) continue;
            float cost = CollisionCost * (Horizon / (time + MinTime) - Horizon / (Horizon + MinTime));
            maxCost = MathF.Max(maxCost, cost);
        }
        return maxCost;
    }

    // Returns the time until two moving points are within a distance of each other, in seconds. Returns infinity if this never happens.
    static float TimeToContact(Vector2 offset, Vector2 relativeVelocity, float distance)
    {
        float approach = Vector2.Dot(offset, relativeVelocity);
        if (approach <= 0) return float.PositiveInfinity;
        float squaredGap = offset.LengthSquared() - distance * distance;
        if (squaredGap <= 0) return 0;
        float squaredSpeed = relativeVelocity.LengthSquared();
        float discriminant = approach * approach - squaredSpeed * squaredGap;
        return discriminant < 0 ? float.PositiveInfinity : (approach - MathF.Sqrt(discriminant)) / squaredSpeed;
    }

    static Vector2 Rotate(Vector2 vector, Vector2 direction) =>
        new(vector.X * direction.X - vector.Y * direction.Y, vector.X * direction.Y + vector.Y * direction.X);
}
