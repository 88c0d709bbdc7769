namespace Toybox;

/// <summary>Ray cast against the colliders of a <see cref="ColliderTree"/>.</summary>
/// <param name="layers">Layer mask of the colliders to include, with one bit per layer.</param>
struct RayQuery(Ray ray, float maxDistance, uint layers)
{
    // Minimum absolute value of a component of the direction, to avoid a division by zero.
    const float MinComponent = 1e-12f;

    readonly Vector3 inverseDirection =
        Vector3.One / new Vector3(NonZero(ray.Direction.X), NonZero(ray.Direction.Y), NonZero(ray.Direction.Z));

    public float MaxDistance { get; set; } = maxDistance;

    /// <summary>Whether the ray hits a bounding box within the maximum distance (slab method).</summary>
    public readonly bool Hits(in Bounds box)
    {
        Vector3 toMin = (box.Min - ray.Origin) * inverseDirection;
        Vector3 toMax = (box.Max - ray.Origin) * inverseDirection;
        Vector3 entries = Vector3.Min(toMin, toMax);
        Vector3 exits = Vector3.Max(toMin, toMax);
        float entry = MathF.Max(entries.X, MathF.Max(entries.Y, entries.Z));
        float exit = MathF.Min(exits.X, MathF.Min(exits.Y, exits.Z));
        bool isMissed = entry > exit || exit < 0 || entry > MaxDistance;
        return !isMissed;
    }

    /// <summary>Casts the ray against a collider. Returns null if the ray misses it, or if the query excludes it.</summary>
    public readonly RayHit? Cast(ColliderShape shape) => shape.IsInQuery(layers) ? shape.RayCast(ray, MaxDistance) : null;

    static float NonZero(float component) => MathF.Abs(component) < MinComponent ? MinComponent : component;
}
