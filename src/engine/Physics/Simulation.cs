using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>Runs the physics engine. While there are no dynamic bodies, no steps are simulated.</summary>
static class Simulation
{
    static readonly Action<Arbiter> beginCollide = CollisionEvents.Begin;
    static readonly CollisionFilter filter = new();
    static readonly List<SimulatedBody> bodies = [];
    static readonly List<ColliderShape> pendingShapes = [];
    static bool hasRemovedShapes;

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

    /// <summary>All enabled joints.</summary>
    public static List<PhysicsJoint> Joints { get; } = [];

    static Jitter2.World ActiveWorld => world ??= CreateWorld();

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
        ActiveWorld.Remove(body.RigidBody);
    }

    public static void ChangeDynamicBodyCount(int change) => dynamicBodyCount += change;

    /// <summary>Queues a collider for an update before the next step, because it was added, moved, changed or removed.</summary>
    public static void QueueUpdate(ColliderShape shape)
    {
        if (shape.IsUpdatePending) return;
        shape.IsUpdatePending = true;
        pendingShapes.Add(shape);
    }

    public static void Remove(ColliderShape shape)
    {
        hasRemovedShapes = true;
        if (shape.RigidBody is not { } rigid) return;
        if (rigid.Tag is SimulatedBody body) body.Detach(shape);
        else ActiveWorld.Remove(rigid);
    }

    /// <summary>Clears the cached contacts of the collider's body, and wakes the body and everything it touches.</summary>
    public static void ResetContacts(ColliderShape shape)
    {
        if (shape.RigidBody is not { } rigid) return;
        rigid.ClearContactCache();
        foreach (var contact in rigid.Contacts)
        {
            var other = contact.Body1 == rigid ? contact.Body2 : contact.Body1;
            other.SetActivationState(true);
        }
        rigid.SetActivationState(true);
    }

    public static void Step()
    {
        if (dynamicBodyCount == 0)
        {
            wasPaused = true;
            if (hasRemovedShapes) ReleaseRemovedShapes();
            return;
        }
        UpdateShapes();
        foreach (var body in bodies) body.UpdateFromObject(teleport: wasPaused);
        wasPaused = false;
        foreach (var joint in Joints) joint.Connect(ActiveWorld);
        foreach (var body in bodies) body.ApplyForces();
        ActiveWorld.Step(Time.PhysicsStep, multiThread: false);
        foreach (var body in bodies) body.UpdateObject();
        BreakOverloadedJoints();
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

    /// <inheritdoc cref="SimulatedBody.Interpolate"/>
    public static void Interpolate(float progress)
    {
        if (dynamicBodyCount == 0) return;
        foreach (var body in bodies) body.Interpolate(progress);
    }

    /// <summary>
    /// Simulates a few falling boxes in a separate world, so that the physics code is JIT-compiled before it is needed. Otherwise, the
    /// first physics step would cause a visible stutter.
    /// </summary>
    public static void WarmUp()
    {
        const int BoxCount = 6, StepCount = 60;
        using var trial = new Jitter2.World { SolveMode = SolveMode.Deterministic };
        for (int i = 0; i < BoxCount; i++)
        {
            var box = trial.CreateRigidBody();
            box.AddShape(new TransformedShape(new BoxShape(1), new JVector(0, .1f, 0)));
            box.Position = new(i * .2f, i * 1.1f, 0);
            if (i == 0) box.MotionType = MotionType.Static;
        }
        for (int i = 0; i < StepCount; i++) trial.Step(Time.PhysicsStep, multiThread: false);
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
        pendingShapes.Clear();
    }

    /// <summary>Updates the contact point and normal of two colliders. Returns false if they no longer touch.</summary>
    public static bool TryUpdateContact(ColliderShape shape, ColliderShape other, ref Vector3 point, ref Vector3 normal)
    {
        if (world is null || !world.GetArbiter(shape.ShapeId, other.ShapeId, out var arbiter)) return false;
        UpdateContact(arbiter, ref point, ref normal);
        return true;
    }

    /// <summary>
    /// Updates a contact point of two colliders, and the normal from the first collider to the second. Both remain unchanged if there is
    /// currently no contact point.
    /// </summary>
    public static void UpdateContact(Arbiter arbiter, ref Vector3 point, ref Vector3 normal)
    {
        ref var data = ref arbiter.Handle.Data;
        bool hasContact = (data.UsageMask & ContactData.MaskContactAll) != 0;
        if (!hasContact) return;
        ref var contact = ref data.Contact3;
        if ((data.UsageMask & ContactData.MaskContact0) != 0) contact = ref data.Contact0;
        else if ((data.UsageMask & ContactData.MaskContact1) != 0) contact = ref data.Contact1;
        else if ((data.UsageMask & ContactData.MaskContact2) != 0) contact = ref data.Contact2;
        point = arbiter.Body1.Position + contact.RelativePosition1;
        normal = contact.Normal;
    }

    static Jitter2.World CreateWorld()
    {
        var created = new Jitter2.World
        {
            Gravity = gravity, SolveMode = SolveMode.Deterministic, BroadPhaseFilter = filter, NarrowPhaseFilter = filter,
        };
        created.DynamicTree.Filter = static (proxy, other) =>
        {
            RigidBody a = ((ColliderShape)proxy).RigidBody;
            RigidBody b = ((ColliderShape)other).RigidBody;
            return a != b && (a.MotionType != MotionType.Static || b.MotionType != MotionType.Static);
        };
        return created;
    }

    // Removes references to disabled colliders while no steps are simulated. Otherwise, they would keep their whole scene in memory.
    static void ReleaseRemovedShapes()
    {
        foreach (var shape in pendingShapes) shape.IsUpdatePending = shape.TreeNode != ColliderShape.NotInTree;
        pendingShapes.RemoveAll(static shape => !shape.IsUpdatePending);
        hasRemovedShapes = false;
        // The physics engine releases removed bodies only during a step, so an empty simulation is disposed instead.
        if (world is null || world.RigidBodies.Any(body => body != world.NullBody)) return;
        world.Dispose();
        world = null;
    }

    /// <summary>Applies all queued collider updates.</summary>
    public static void UpdateShapes()
    {
        foreach (var shape in pendingShapes) UpdateShape(shape);
        pendingShapes.Clear();
    }

    static void UpdateShape(ColliderShape shape)
    {
        shape.IsUpdatePending = false;
        if (shape.TreeNode == ColliderShape.NotInTree || shape.IsTrigger) Remove(shape);
        else if (shape.Body?.Simulated is { } body) body.Attach(shape);
        else AttachToStaticBody(shape);
    }

    static void AttachToStaticBody(ColliderShape shape)
    {
        if (shape.RigidBody?.Tag is SimulatedBody body) body.Detach(shape);
        bool isNew = shape.RigidBody is null;
        var rigid = shape.RigidBody ?? ActiveWorld.CreateRigidBody();
        shape.SetLocalPose(default, Quaternion.Identity);
        shape.SetCentreOfMass(default);
        rigid.Data.Position = shape.Position;
        rigid.Orientation = shape.Rotation;
        if (!isNew) return;
        rigid.MotionType = MotionType.Static;
        rigid.AddShape(shape, MassInertiaUpdateMode.Preserve);
    }
}
