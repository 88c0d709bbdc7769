namespace Toybox;

/// <summary>
/// Rigid body physics with a fixed time step of 0.02 seconds, and physics queries such as ray casts. Queries only find colliders in the
/// same world as <see cref="Scenes.CurrentIsolatedScene"/>.
/// </summary>
public static class Physics
{
    static Task? warmUp;

    /// <summary>
    /// Default <see cref="Gravity"/>: twice that of Earth, because small objects would otherwise seem to fall too slowly.
    /// </summary>
    public static Vector3 DefaultGravity => new(0, -20, 0);

    /// <summary>Gravitational acceleration, in units per second squared.</summary>
    public static Vector3 Gravity
    {
        get => Simulation.Gravity;
        set => Simulation.Gravity = value;
    }

    /// <summary>Number of physics steps so far.</summary>
    internal static long StepCount { get; private set; }

    /// <summary>Casts a ray and returns the nearest hit, or null. Ignores colliders that contain the origin of the ray.</summary>
    /// <param name="layers">Layer mask of the colliders to include, with one bit per layer.</param>
    /// <param name="includeTriggers">Whether to include triggers.</param>
    public static RayHit? RayCast(Ray ray, float maxDistance = float.PositiveInfinity, uint layers = uint.MaxValue,
        bool includeTriggers = true)
    {
        ColliderRegistry.Update();
        return ColliderRegistry.Trees.FindNearestHit(new(ray, maxDistance, layers), includeTriggers);
    }

    /// <summary>Casts a ray and finds all hits, nearest first. They replace the contents of the list.</summary>
    public static void RayCastAll(Ray ray, List<RayHit> results, float maxDistance = float.PositiveInfinity, uint layers = uint.MaxValue,
        bool includeTriggers = true)
    {
        ColliderRegistry.Update();
        results.Clear();
        ColliderRegistry.Trees.FindAllHits(new(ray, maxDistance, layers), includeTriggers, results);
        results.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>Casts a ray from one position to another and returns the first hit between them, or null.</summary>
    public static RayHit? LineCast(Vector3 from, Vector3 to, uint layers = uint.MaxValue, bool includeTriggers = true)
    {
        const float MinLength = 1e-5f;
        float length = Vector3.Distance(from, to);
        return length < MinLength ? null : RayCast(new(from, (to - from) / length), length, layers, includeTriggers);
    }

    /// <summary>Finds all colliders that overlap a sphere. They replace the contents of the list.</summary>
    public static void FindOverlaps(Vector3 centre, float radius, List<Collider> results, uint layers = uint.MaxValue,
        bool includeTriggers = true) =>
        FindOverlaps(ConvexShape.Sphere(radius), new(centre, Quaternion.Identity), results, layers, includeTriggers);

    /// <summary>Finds all colliders that overlap a rotated box. They replace the contents of the list.</summary>
    public static void FindOverlaps(Vector3 centre, Vector3 size, Quaternion rotation, List<Collider> results, uint layers = uint.MaxValue,
        bool includeTriggers = true) =>
        FindOverlaps(ConvexShape.Box(size), new(centre, rotation), results, layers, includeTriggers);

    /// <summary>Disables or re-enables collisions between the colliders on two layers.</summary>
    /// <param name="ignore">True to ignore collisions, false to enable them again.</param>
    public static void IgnoreLayers(int layer, int other, bool ignore = true) => CollisionRules.IgnoreLayers(layer, other, ignore);

    internal static void Step()
    {
        ColliderRegistry.Update();
        Simulation.Step();
        ColliderRegistry.Update();
        CollisionEvents.Step();
        ColliderRegistry.ClearMovedShapes();
        StepCount++;
    }

    /// <summary>
    /// Interpolates the displayed poses of dynamic bodies between the last two physics steps, for smooth movement at any frame rate.
    /// </summary>
    /// <param name="progress">From 0 (previous step) to 1 (latest step). Other values are clamped.</param>
    internal static void Interpolate(float progress) => Simulation.Interpolate(Math.Clamp(progress, 0, 1));

    internal static void Reset()
    {
        warmUp ??= Task.Run(SimulationWarmUp.Run);
        Simulation.Reset();
        CollisionEvents.Reset();
        ColliderRegistry.Reset();
        CollisionRules.Reset();
        StepCount = 0;
    }

    static void FindOverlaps(ConvexShape geometry, BodyPose pose, List<Collider> results, uint layers, bool includeTriggers)
    {
        ColliderRegistry.Update();
        results.Clear();
        ColliderRegistry.Trees.FindOverlaps(geometry, pose, layers, includeTriggers, results);
    }
}
