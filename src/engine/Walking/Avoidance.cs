using Neighbours = System.ReadOnlySpan<(Toybox.Walker Walker, float SquaredDistance)>;

namespace Toybox;

/// <summary>Local collision avoidance: steers <see cref="Walker"/>s around each other and around obstacles.</summary>
static class Avoidance
{
    // Look-ahead time for collisions with other walkers, in seconds.
    const float Horizon = 1;

    // Look-ahead time for obstacles, in seconds.
    const float ObstacleHorizon = .3f;

    // Cost of a velocity that leads into an obstacle. For comparison, standing still has a cost of 1.
    const float ObstacleCost = 4;

    // Weight of a collision with another walker in the cost of a velocity.
    const float CollisionCost = .6f;

    const int MaxNeighbours = 10;

    // Result of FindNeighbours, which is reused for each walker.
    static readonly NearestWalkers nearestWalkers = new(MaxNeighbours);

    // Right is tried before left, so that approaching walkers pass each other.
    static readonly float[] angles = [0, -18, 18, -36, 36, -58, 58, -85, 85, -120, 120];
    static readonly float[] speedFactors = [1, .55f];

    // Alternatives to the preferred velocity, sorted by speed and angle.
    static readonly (float SpeedFactor, Vector2 Direction)[] alternatives =
        [.. speedFactors.SelectMany(_ => angles, static (speedFactor, angle) => (speedFactor, Angle.Direction(angle)))];

    /// <summary>Returns the velocity closest to the preferred one that avoids imminent collisions.</summary>
    public static Vector2 ChooseVelocity(Walker walker, Vector2 preferred, WalkGrid grid)
    {
        float speed = preferred.Length();
        var neighbours = FindNeighbours(walker, speed);
        float minCost = GetCollisionCost(walker, preferred, neighbours);
        bool isFree = minCost == 0;
        if (isFree) return preferred;
        var best = preferred;
        foreach (var (speedFactor, direction) in alternatives)
        {
            var velocity = speedFactor * Rotate(preferred, direction);
            float deviation = Vector2.Distance(velocity, preferred) / speed;
            // The slower tests are skipped if the velocity is already worse than the best one.
            if (deviation >= minCost) continue;
            float cost = deviation + GetObstacleCost(walker, velocity, grid) + GetCollisionCost(walker, velocity, neighbours);
            if (cost >= minCost) continue;
            minCost = cost;
            best = velocity;
        }
        return best;
    }

    // Returns the nearest other walkers with which a walker could collide.
    static Neighbours FindNeighbours(Walker walker, float speed)
    {
        nearestWalkers.Clear();
        foreach (var other in walker.WalkersInArea)
        {
            float reach = walker.Radius + other.Radius + (speed + other.Speed) * Horizon;
            float squaredDistance = Vector2.DistanceSquared(walker.GroundPosition, other.GroundPosition);
            if (other == walker || squaredDistance > reach * reach) continue;
            // A moving walker without right of way avoids this walker itself.
            bool givesWay = HasRightOfWay(walker, other) && other.Velocity != default;
            if (!givesWay) nearestWalkers.Add(other, squaredDistance);
        }
        return nearestWalkers.Entries;
    }

    static bool HasRightOfWay(Walker walker, Walker other)
    {
        const float MinPatienceDifference = .15f;
        if (walker.Priority != other.Priority) return walker.Priority < other.Priority;
        return walker.Patience < other.Patience - MinPatienceDifference;
    }

    static float GetObstacleCost(Walker walker, Vector2 velocity, WalkGrid grid) =>
        grid.IsFree(walker.GroundPosition + velocity * ObstacleHorizon) ? 0 : ObstacleCost;

    // Returns the cost of the most imminent collision with a neighbour. It is 0 if there is none within the look-ahead time.
    static float GetCollisionCost(Walker walker, Vector2 velocity, Neighbours neighbours)
    {
        const float MinTime = .1f;
        float minTime = Horizon;
        foreach (var (other, _) in neighbours) minTime = MathF.Min(minTime, GetTimeToCollision(walker, other, velocity));
        if (minTime == Horizon) return 0;
        return CollisionCost * (Horizon / (minTime + MinTime) - Horizon / (Horizon + MinTime));
    }

    // Returns the time until a walker at a given velocity would come too close to another one, in seconds. Infinity if it would not.
    static float GetTimeToCollision(Walker walker, Walker other, Vector2 velocity)
    {
        const float PassingGap = .08f;
        var otherVelocity = other.Velocity.ToGround();
        // If neither walker has right of way, each makes half of the correction, so that a change of velocity has twice the effect.
        bool avoidsAlone = HasRightOfWay(other, walker) || otherVelocity == default;
        var effectiveVelocity = avoidsAlone ? velocity : 2 * velocity - walker.Velocity.ToGround();
        float distance = PersonalSpace.GetMinDistance(walker, other) + PassingGap * MathF.Min(1, 1 + walker.Patience);
        return GetTimeToContact(other.GroundPosition - walker.GroundPosition, effectiveVelocity - otherVelocity, distance);
    }

    // Returns the time until the distance between two moving points has shrunk to a given value, in seconds. Infinity if it never does.
    static float GetTimeToContact(Vector2 offset, Vector2 relativeVelocity, float distance)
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
