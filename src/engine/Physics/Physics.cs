namespace Toybox;

/// <summary>
/// Moves bodies every .02 seconds, tells who touches whom, and answers who is where. The answers also know colliders without a body, and
/// where code has put them a moment ago, and nothing of a world other than <see cref="Scenes.Current"/>.
/// </summary>
public static class Physics
{
    // A hand comes about so late for what flies past.
    const float TrailSeconds = .2f;

    static readonly ColliderTree solids = new(), triggers = new();
    static readonly Queue<(ColliderShape Shape, Vector3 Place, double Left)> trail = [];
    static readonly List<Transform> moved = [];
    static readonly List<ColliderShape> found = Scratch.List<ColliderShape>();
    static readonly uint[] strangers = new uint[32];
    static Task? warmUp;

    /// <summary>Twice that of the earth: toys that fall slowly look huge.</summary>
    public static Vector3 DefaultGravity => new(0, -20, 0);

    /// <summary>Pulls on every free body that has not switched it off.</summary>
    public static Vector3 Gravity
    {
        get => Simulation.Gravity;
        set => Simulation.Gravity = value;
    }

    /// <summary>Counts physics steps.</summary>
    internal static long StepCount { get; private set; }

    /// <summary>Those that have moved since the last physics step.</summary>
    internal static List<ColliderShape> Movers { get; } = [];

    /// <summary>Where colliders were that have moved in the last moment.</summary>
    internal static IEnumerable<(ColliderShape Shape, Vector3 Place)> Trail
    {
        get
        {
            foreach (var (shape, place, left) in trail)
                if (Time.UnscaledNow - left < TrailSeconds) yield return (shape, place);
        }
    }

    /// <summary>The nearest collider on a ray. One in which the ray begins does not count.</summary>
    /// <param name="layers">One bit for each layer that the ray meets.</param>
    /// <param name="triggers">False lets the ray pass through triggers.</param>
    public static RayHit? RayCast(Ray ray, float length = float.PositiveInfinity, uint layers = uint.MaxValue, bool triggers = true)
    {
        Sync();
        RayHit? nearest = null;
        solids.Cast(ray, layers, ref length, ref nearest, null);
        if (triggers) Physics.triggers.Cast(ray, layers, ref length, ref nearest, null);
        return nearest;
    }

    /// <summary>Everything on a ray, the nearest first, put into a list that the caller keeps.</summary>
    public static void RayCastAll(Ray ray, List<RayHit> into, float length = float.PositiveInfinity, uint layers = uint.MaxValue,
        bool triggers = true)
    {
        Sync();
        into.Clear();
        RayHit? nearest = null;
        solids.Cast(ray, layers, ref length, ref nearest, into);
        if (triggers) Physics.triggers.Cast(ray, layers, ref length, ref nearest, into);
        into.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>The first collider between two points.</summary>
    public static RayHit? LineCast(Vector3 from, Vector3 to, uint layers = uint.MaxValue, bool triggers = true)
    {
        float length = Vector3.Distance(from, to);
        return length < 1e-5f ? null : RayCast(new(from, (to - from) / length), length, layers, triggers);
    }

    /// <summary>All colliders that reach into a ball, put into a list that the caller keeps.</summary>
    public static void Overlaps(Vector3 centre, float radius, List<Collider> into, uint layers = uint.MaxValue, bool triggers = true) =>
        Overlaps(ConvexShape.Ball(radius), centre, Quaternion.Identity, into, layers, triggers);

    /// <summary>All colliders that reach into a box of this size.</summary>
    public static void Overlaps(Vector3 centre, Vector3 size, Quaternion turn, List<Collider> into, uint layers = uint.MaxValue,
        bool triggers = true) =>
        Overlaps(new ConvexShape(size / 2, 0), centre, turn, into, layers, triggers);

    /// <summary>Lets everything on two layers pass through each other, or no longer.</summary>
    public static void IgnoreLayers(int one, int other, bool ignore = true)
    {
        Set(ref strangers[one], other);
        Set(ref strangers[other], one);

        void Set(ref uint bits, int layer) => bits = ignore ? bits | 1u << layer : bits & ~(1u << layer);
    }

    internal static void Step()
    {
        Sync();
        Simulation.Step();
        Sync();
        CollisionEvents.Step();
        Movers.Clear();
        StepCount++;
    }

    /// <summary>
    /// Frames and physics steps do not fall together. Between two steps everybody sees free bodies on their way from one to the other, or
    /// they would stop dead in every sixth frame.
    /// </summary>
    /// <param name="share">Of the time to the next step.</param>
    internal static void Show(float share) => Simulation.Show(Math.Clamp(share, 0, 1));

    internal static void Reset()
    {
        warmUp ??= Task.Run(Simulation.WarmUp);
        Simulation.Reset();
        CollisionEvents.Reset();
        solids.Clear();
        triggers.Clear();
        moved.Clear();
        Movers.Clear();
        trail.Clear();
        Array.Clear(strangers);
        StepCount = 0;
    }

    /// <summary>Something with colliders has moved, or they have changed. They are looked at when somebody asks.</summary>
    internal static void MovedBy(Transform place)
    {
        if (place.Watched == Transform.Watch.Told) return;
        place.Watched = Transform.Watch.Told;
        moved.Add(place);
    }

    /// <summary>Gives the bodies their colliders as they are now, ahead of the next step.</summary>
    internal static void CatchUp()
    {
        Sync();
        Simulation.SettleShapes();
    }

    internal static void Remove(ColliderShape shape)
    {
        if (shape.Leaf != ColliderShape.Nowhere) (shape.IsTrigger ? triggers : solids).Remove(shape.Leaf);
        shape.Leaf = ColliderShape.Nowhere;
        CollisionEvents.Forget(shape);
        Simulation.Leave(shape);
    }

    /// <summary>Whether two may touch at all.</summary>
    internal static bool CanMeet(ColliderShape one, ColliderShape other) =>
        (strangers[one.Collider.Object.Layer] & 1u << other.Collider.Object.Layer) == 0
        && one.Collider.Object.Scene.SharesWorldWith(other.Collider.Object.Scene) && !one.Collider.Ignores(other.Collider);

    /// <summary>All that may reach into a shape; only triggers, if it is none itself.</summary>
    internal static void FindAround(ColliderShape shape, List<ColliderShape> into)
    {
        triggers.Find(shape.Room, into);
        if (shape.IsTrigger) solids.Find(shape.Room, into);
    }

    static void Overlaps(ConvexShape bulk, Vector3 centre, Quaternion turn, List<Collider> into, uint layers, bool triggers)
    {
        Sync();
        into.Clear();
        found.Clear();
        var room = bulk.At(centre, turn);
        solids.Find(room, found);
        if (triggers) Physics.triggers.Find(room, found);
        foreach (var shape in found)
            if (shape.IsAmong(layers) && shape.Bulk.Touches(bulk, shape.Place, shape.Turn, centre, turn))
                into.Add(shape.Collider);
    }

    static void Sync()
    {
        while (trail.TryPeek(out var oldest) && Time.UnscaledNow - oldest.Left > TrailSeconds) trail.Dequeue();
        foreach (var place in moved)
        {
            bool isWatched = false;
            var components = place.Object.Components;
            for (int i = 0; i < components.Count; i++)
            {
                if (components[i] is not Collider { IsActiveAndEnabled: true, Shape: { } shape }) continue;
                Look(shape);
                isWatched = true;
            }
            place.Watched = isWatched ? Transform.Watch.Yes : Transform.Watch.No;
        }
        moved.Clear();
    }

    static void Look(ColliderShape shape)
    {
        if (shape.Leaf != ColliderShape.Nowhere) trail.Enqueue((shape, shape.Place, Time.UnscaledNow));
        shape.Look();
        bool isTrigger = shape.Collider.IsTrigger;
        if (shape.Leaf != ColliderShape.Nowhere && shape.IsTrigger != isTrigger)
        {
            (shape.IsTrigger ? triggers : solids).Remove(shape.Leaf);
            shape.Leaf = ColliderShape.Nowhere;
        }
        shape.IsTrigger = isTrigger;
        var tree = isTrigger ? triggers : solids;
        if (shape.Leaf == ColliderShape.Nowhere) shape.Leaf = tree.Add(shape);
        else tree.Move(shape.Leaf);
        Simulation.Unsettle(shape);
        if (shape.MovedIn == StepCount) return;
        shape.MovedIn = StepCount;
        Movers.Add(shape);
    }
}
