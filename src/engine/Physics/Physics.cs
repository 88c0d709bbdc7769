namespace Toybox;

/// <summary>
/// Rigid body physics with a fixed time step of 0.02 seconds, and queries such as ray casts. Queries only find colliders in the same world
/// as <see cref="Scenes.CurrentIsolatedScene"/>.
/// </summary>
public static class Physics
{
    // Time for which previous positions are stored, in seconds. It is about the reaction time of the player.
    const float HistorySeconds = .2f;

    const int LayerCount = 32;

    static readonly ColliderTree solidTree = new();
    static readonly ColliderTree triggerTree = new();
    static readonly Queue<(ColliderShape Shape, Vector3 Position, double LeftAt)> history = [];
    static readonly List<Transform> movedTransforms = [];
    static readonly List<ColliderShape> candidates = SceneCollections.CreateList<ColliderShape>();

    // Collision matrix: for each layer, a mask of the layers with which it does not collide.
    static readonly uint[] ignoredLayers = new uint[LayerCount];
    static Task? warmUp;

    /// <summary>
    /// Default value of <see cref="Gravity"/>. It is twice the gravity of Earth, because small objects would otherwise seem to fall too
    /// slowly.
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

    /// <summary>Colliders that have moved or changed since the last physics step.</summary>
    internal static List<ColliderShape> MovedShapes { get; } = [];

    /// <summary>Previous positions of moving colliders within the last 0.2 seconds, oldest first.</summary>
    internal static IEnumerable<(ColliderShape Shape, Vector3 Position)> RecentPositions
    {
        get
        {
            foreach (var (shape, position, leftAt) in history)
                if (Time.UnscaledNow - leftAt < HistorySeconds) yield return (shape, position);
        }
    }

    /// <summary>Returns the nearest hit of a ray, or null. Ignores colliders that contain the origin of the ray.</summary>
    /// <param name="layers">Layer mask of the colliders to include, with one bit per layer.</param>
    /// <param name="includeTriggers">Whether to include triggers.</param>
    public static RayHit? RayCast(Ray ray, float maxDistance = float.PositiveInfinity, uint layers = uint.MaxValue,
        bool includeTriggers = true)
    {
        SyncTransforms();
        RayHit? nearest = null;
        solidTree.FindNearestHit(ray, layers, ref maxDistance, ref nearest);
        if (includeTriggers) triggerTree.FindNearestHit(ray, layers, ref maxDistance, ref nearest);
        return nearest;
    }

    /// <summary>Finds all hits of a ray, nearest first. Clears the list before adding them.</summary>
    public static void RayCastAll(Ray ray, List<RayHit> results, float maxDistance = float.PositiveInfinity, uint layers = uint.MaxValue,
        bool includeTriggers = true)
    {
        SyncTransforms();
        results.Clear();
        solidTree.FindAllHits(ray, layers, maxDistance, results);
        if (includeTriggers) triggerTree.FindAllHits(ray, layers, maxDistance, results);
        results.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>Returns the first hit on the line between two positions, or null.</summary>
    public static RayHit? LineCast(Vector3 from, Vector3 to, uint layers = uint.MaxValue, bool includeTriggers = true)
    {
        const float MinLength = 1e-5f;
        float length = Vector3.Distance(from, to);
        return length < MinLength ? null : RayCast(new(from, (to - from) / length), length, layers, includeTriggers);
    }

    /// <summary>Finds all colliders that overlap a sphere. Clears the list before adding them.</summary>
    public static void FindOverlaps(Vector3 centre, float radius, List<Collider> results, uint layers = uint.MaxValue,
        bool includeTriggers = true) =>
        FindOverlaps(ConvexShape.Sphere(radius), centre, Quaternion.Identity, results, layers, includeTriggers);

    /// <summary>Finds all colliders that overlap a rotated box. Clears the list before adding them.</summary>
    public static void FindOverlaps(Vector3 centre, Vector3 size, Quaternion rotation, List<Collider> results, uint layers = uint.MaxValue,
        bool includeTriggers = true) =>
        FindOverlaps(new ConvexShape(size / 2, 0), centre, rotation, results, layers, includeTriggers);

    /// <summary>Ignores all collisions between the colliders on two layers.</summary>
    /// <param name="ignore">True to ignore collisions, false to enable them again.</param>
    public static void IgnoreLayers(int layer, int other, bool ignore = true)
    {
        SetBit(ref ignoredLayers[layer], other);
        SetBit(ref ignoredLayers[other], layer);

        void SetBit(ref uint bits, int index) => bits = ignore ? bits | 1u << index : bits & ~(1u << index);
    }

    internal static void Step()
    {
        SyncTransforms();
        Simulation.Step();
        SyncTransforms();
        CollisionEvents.Step();
        MovedShapes.Clear();
        StepCount++;
    }

    /// <summary>
    /// Interpolates the displayed poses of dynamic bodies between the last two physics steps, so that they move smoothly at any frame rate.
    /// </summary>
    /// <param name="progress">Fraction of the time until the next physics step, clamped to the range from 0 to 1.</param>
    internal static void Interpolate(float progress) => Simulation.Interpolate(Math.Clamp(progress, 0, 1));

    internal static void Reset()
    {
        warmUp ??= Task.Run(Simulation.WarmUp);
        Simulation.Reset();
        CollisionEvents.Reset();
        solidTree.Clear();
        triggerTree.Clear();
        movedTransforms.Clear();
        MovedShapes.Clear();
        history.Clear();
        Array.Clear(ignoredLayers);
        StepCount = 0;
    }

    /// <summary>
    /// Queues an update of an object's colliders after it has moved or changed. They are updated before the next query or physics step.
    /// </summary>
    internal static void OnTransformChanged(Transform transform)
    {
        if (transform.Watched == Transform.Watch.Notified) return;
        transform.Watched = Transform.Watch.Notified;
        movedTransforms.Add(transform);
    }

    /// <summary>Applies all queued collider updates to the simulation immediately.</summary>
    internal static void UpdateSimulation()
    {
        SyncTransforms();
        Simulation.UpdateShapes();
    }

    internal static void Remove(ColliderShape shape)
    {
        RemoveFromTree(shape);
        CollisionEvents.EndContacts(shape);
        Simulation.Remove(shape);
    }

    /// <summary>Whether two colliders can collide, according to their layers, worlds and <see cref="Collider.Ignore"/>.</summary>
    internal static bool CanCollide(ColliderShape shape, ColliderShape other)
    {
        SceneObject a = shape.Collider.Object;
        SceneObject b = other.Collider.Object;
        return (ignoredLayers[a.Layer] & 1u << b.Layer) == 0 && a.Scene.SharesWorldWith(b.Scene) && !shape.Collider.Ignores(other.Collider);
    }

    /// <summary>
    /// Finds all colliders that may overlap the given one, and adds them to a list. Includes only pairs with at least one trigger.
    /// </summary>
    internal static void FindNearby(ColliderShape shape, List<ColliderShape> results)
    {
        triggerTree.Find(shape.Bounds, results);
        if (shape.IsTrigger) solidTree.Find(shape.Bounds, results);
    }

    static void FindOverlaps(ConvexShape queryShape, Vector3 centre, Quaternion rotation, List<Collider> results, uint layers,
        bool includeTriggers)
    {
        SyncTransforms();
        results.Clear();
        candidates.Clear();
        var bounds = queryShape.BoundsAt(centre, rotation);
        solidTree.Find(bounds, candidates);
        if (includeTriggers) triggerTree.Find(bounds, candidates);
        foreach (var shape in candidates)
            if (shape.IsInQuery(layers) && shape.Geometry.Overlaps(queryShape, shape.Position, shape.Rotation, centre, rotation))
                results.Add(shape.Collider);
    }

    static void ForgetOldPositions()
    {
        while (history.TryPeek(out var oldest) && Time.UnscaledNow - oldest.LeftAt > HistorySeconds) history.Dequeue();
    }

    static void SyncTransforms()
    {
        ForgetOldPositions();
        foreach (var transform in movedTransforms)
        {
            bool hasCollider = false;
            var components = transform.Object.Components;
            for (int i = 0; i < components.Count; i++)
            {
                if (components[i] is not Collider { IsActiveAndEnabled: true, Shape: { } shape }) continue;
                UpdateShape(shape);
                hasCollider = true;
            }
            transform.Watched = hasCollider ? Transform.Watch.Watched : Transform.Watch.Unwatched;
        }
        movedTransforms.Clear();
    }

    static void UpdateShape(ColliderShape shape)
    {
        if (shape.TreeNode != ColliderShape.NotInTree) history.Enqueue((shape, shape.Position, Time.UnscaledNow));
        shape.Refresh();
        UpdateTree(shape);
        Simulation.QueueUpdate(shape);
        if (shape.LastMovedStep == StepCount) return;
        shape.LastMovedStep = StepCount;
        MovedShapes.Add(shape);
    }

    static void UpdateTree(ColliderShape shape)
    {
        bool isTrigger = shape.Collider.IsTrigger;
        if (shape.IsTrigger != isTrigger) RemoveFromTree(shape);
        shape.IsTrigger = isTrigger;
        var tree = isTrigger ? triggerTree : solidTree;
        if (shape.TreeNode == ColliderShape.NotInTree) shape.TreeNode = tree.Add(shape);
        else tree.Move(shape.TreeNode);
    }

    static void RemoveFromTree(ColliderShape shape)
    {
        if (shape.TreeNode == ColliderShape.NotInTree) return;
        var tree = shape.IsTrigger ? triggerTree : solidTree;
        tree.Remove(shape.TreeNode);
        shape.TreeNode = ColliderShape.NotInTree;
    }
}
