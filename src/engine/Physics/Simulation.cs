using Jitter2;
using Jitter2.Dynamics;

namespace Toybox;

/// <summary>Runs the physics engine. Skips all physics steps while there are no dynamic bodies.</summary>
static class Simulation
{
    static readonly Action<Arbiter> beginCollide = CollisionEvents.Begin;
    static readonly CollisionFilter filter = new();
    static readonly List<SimulatedBody> bodies = [];
    static Jitter2.World? world;
    static Vector3 gravity = Physics.DefaultGravity;
    static int dynamicBodyCount;
    static bool wasPaused = true;

    public static Vector3 Gravity
    {
        get => gravity;
        set
        {
            gravity = value;
            if (world is null) return;
            world.Gravity = value;
            foreach (var body in bodies) body.SetAwake(true);
        }
    }

    public static SimulatedColliders Colliders { get; } = new();

    /// <summary>All enabled joints.</summary>
    public static List<PhysicsJoint> Joints { get; } = [];

    /// <summary>World of the physics engine, created on first use.</summary>
    public static Jitter2.World ActiveWorld => world ??= CreateWorld();

    public static RigidBody CreateRigidBody()
    {
        var rigid = ActiveWorld.CreateRigidBody();
        rigid.BeginCollide += beginCollide;
        return rigid;
    }

    public static void Add(SimulatedBody body) => bodies.Add(body);

    public static void Remove(SimulatedBody body)
    {
        bodies.Remove(body);
        if (body.IsDynamic) dynamicBodyCount--;
        ActiveWorld.Remove(body.RigidBody);
    }

    /// <summary>Updates the number of dynamic bodies. Called when a body has become dynamic or kinematic.</summary>
    public static void OnMotionTypeChanged(SimulatedBody body) => dynamicBodyCount += body.IsDynamic ? 1 : -1;

    /// <summary>Returns the contact between two colliders in the physics engine, or null if they do not touch.</summary>
    public static Arbiter? FindContact(ColliderShape shape, ColliderShape other) =>
        world is not null && world.GetArbiter(shape.ShapeId, other.ShapeId, out var arbiter) ? arbiter : null;

    public static void Step()
    {
        if (dynamicBodyCount == 0)
        {
            Pause();
            return;
        }
        Colliders.ApplyUpdates();
        foreach (var body in bodies) body.UpdateFromObject(teleport: wasPaused);
        wasPaused = false;
        foreach (var joint in Joints) joint.Connect(ActiveWorld);
        foreach (var body in bodies) body.ApplyForces();
        ActiveWorld.Step(Time.PhysicsStep, multiThread: false);
        foreach (var body in bodies) body.UpdateObject();
        BreakOverloadedJoints();
    }

    /// <inheritdoc cref="SimulatedBody.Interpolate"/>
    public static void Interpolate(float progress)
    {
        if (dynamicBodyCount == 0) return;
        foreach (var body in bodies) body.Interpolate(progress);
    }

    public static void Reset()
    {
        world?.Dispose();
        world = null;
        gravity = Physics.DefaultGravity;
        dynamicBodyCount = 0;
        wasPaused = true;
        bodies.Clear();
        Joints.Clear();
        Colliders.Clear();
    }

    static Jitter2.World CreateWorld()
    {
        var created = new Jitter2.World
        {
            Gravity = gravity, SolveMode = SolveMode.Deterministic, BroadPhaseFilter = filter, NarrowPhaseFilter = filter,
        };
        created.DynamicTree.Filter = CollisionFilter.CanMoveApart;
        return created;
    }

    // Without dynamic bodies, nothing moves, so only the memory of removed colliders is released.
    static void Pause()
    {
        wasPaused = true;
        if (!Colliders.HasRemovedShapes) return;
        Colliders.DiscardRemoved();
        DisposeEmptyWorld();
    }

    // Disposes the world of the physics engine if it contains no bodies. Otherwise, removed bodies would stay in memory until the next
    // step.
    static void DisposeEmptyWorld()
    {
        if (world is null || world.RigidBodies.Any(body => body != world.NullBody)) return;
        world.Dispose();
        world = null;
    }

    static void BreakOverloadedJoints()
    {
        for (int i = Joints.Count - 1; i >= 0; i--)
        {
            // Broken joints remove themselves from the list, and event handlers may remove others.
            bool isRemoved = i >= Joints.Count;
            if (!isRemoved) Joints[i].BreakIfOverloaded();
        }
    }
}
