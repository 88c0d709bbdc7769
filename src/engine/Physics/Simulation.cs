using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>
/// Holds the simulated world behind bodies and colliders. It stands still as long as no body is free, so scenes without physics do not pay
/// for it.
/// </summary>
static class Simulation
{
    sealed class CollisionFilter : IBroadPhaseFilter, INarrowPhaseFilter
    {
        public bool Filter(IDynamicTreeProxy one, IDynamicTreeProxy other)
        {
            ColliderShape a = (ColliderShape)one, b = (ColliderShape)other;
            bool areTied = a.RigidBody.Tag is SimulatedBody body && b.RigidBody.Tag is SimulatedBody partner && body.IsTiedTo(partner);
            return !areTied && Physics.CanMeet(a, b);
        }

        // A new contact asks both bodies for their surface right after this.
        public bool Filter(RigidBodyShape one, RigidBodyShape other, ref JVector at, ref JVector otherAt, ref JVector way, ref float depth)
        {
            Collider a = ((ColliderShape)one).Collider, b = ((ColliderShape)other).Collider;
            one.RigidBody.Friction = other.RigidBody.Friction = MathF.Max((a.Friction + b.Friction) / 2, 0);
            one.RigidBody.Restitution = other.RigidBody.Restitution = Math.Clamp(MathF.Max(a.Bounce, b.Bounce), 0, 1);
            way = new(Plain(way.X), Plain(way.Y), Plain(way.Z));
            return GivesWay(one.RigidBody, way) || GivesWay(other.RigidBody, way);
        }

        // A trace of a direction in which a body is frozen, and the solver divides by next to nothing: the body gets a speed that is no
        // number.
        static float Plain(float share) => MathF.Abs(share) < 1e-5f ? 0 : share;

        // Pushed almost only along a frozen axis, a body would be thrown far aside to get out of the way.
        static bool GivesWay(RigidBody rigid, Vector3 way)
        {
            if (rigid.Tag is not SimulatedBody { IsFree: true, Body.FrozenAxes: var frozen }) return false;
            // What can only turn, turns.
            if ((frozen & Axes.Move) is Axes.None or Axes.Move) return true;
            if ((frozen & Axes.MoveX) != 0) way.X = 0;
            if ((frozen & Axes.MoveY) != 0) way.Y = 0;
            if ((frozen & Axes.MoveZ) != 0) way.Z = 0;
            return way.LengthSquared() > .25f;
        }
    }

    static readonly Action<Arbiter> touched = CollisionEvents.Begin;
    static readonly CollisionFilter rules = new();
    static readonly List<SimulatedBody> bodies = [];
    static readonly List<ColliderShape> unsettled = [];
    static bool haveSomeLeft;

    static Jitter2.World? world;
    static Vector3 gravity = Physics.DefaultGravity;
    static int freeCount;
    static bool wasIdle = true;

    public static Vector3 Gravity
    {
        get => gravity;
        set
        {
            gravity = value;
            if (world is null) return;
            world.Gravity = value;
            foreach (var body in bodies) body.Wake(true);
        }
    }

    static Jitter2.World Jitter => world ??= Begin();

    public static RigidBody Make()
    {
        var rigid = Jitter.CreateRigidBody();
        rigid.BeginCollide += touched;
        return rigid;
    }

    public static List<PhysicsJoint> Joints { get; } = [];

    public static void Join(SimulatedBody body) => bodies.Add(body);

    public static void Leave(SimulatedBody body)
    {
        bodies.Remove(body);
        Jitter.Remove(body.Rigid);
    }

    public static void CountFree(int more) => freeCount += more;

    /// <summary>A collider has come, changed or moved.</summary>
    public static void Unsettle(ColliderShape shape)
    {
        if (shape.IsUnsettled) return;
        shape.IsUnsettled = true;
        unsettled.Add(shape);
    }

    public static void Leave(ColliderShape shape)
    {
        haveSomeLeft = true;
        if (shape.RigidBody is not { } rigid) return;
        if (rigid.Tag is SimulatedBody body) body.Unseat(shape);
        else Jitter.Remove(rigid);
    }

    /// <summary>Forgets what a collider touches, so that it is found out anew.</summary>
    public static void Loosen(ColliderShape shape)
    {
        if (shape.RigidBody is not { } rigid) return;
        rigid.ClearContactCache();
        foreach (var contact in rigid.Contacts) (contact.Body1 == rigid ? contact.Body2 : contact.Body1).SetActivationState(true);
        rigid.SetActivationState(true);
    }

    public static void Step()
    {
        if (freeCount == 0)
        {
            wasIdle = true;
            if (haveSomeLeft) ForgetThoseThatLeft();
            return;
        }
        SettleShapes();
        foreach (var body in bodies) body.Follow(wasIdle);
        wasIdle = false;
        foreach (var joint in Joints) joint.Hold(Jitter);
        foreach (var body in bodies) body.Drive();
        Jitter.Step(Time.PhysicsStep, multiThread: false);
        foreach (var body in bodies) body.Lead();
        // One that breaks leaves the list, and whoever hears of it may take others out.
        for (int i = Joints.Count - 1; i >= 0; i--)
            if (i < Joints.Count) Joints[i].BreakIfStrained();
    }

    public static void Show(float share)
    {
        if (freeCount == 0) return;
        foreach (var body in bodies) body.Show(share);
    }

    /// <summary>
    /// Lets a few boxes tumble in a world of their own, on another thread. Else the first toy that falls would make play stop for a tenth
    /// of a second, while the code for it is being compiled.
    /// </summary>
    public static void WarmUp()
    {
        using var trial = new Jitter2.World { SolveMode = SolveMode.Deterministic };
        for (int i = 0; i < 6; i++)
        {
            var body = trial.CreateRigidBody();
            body.AddShape(new TransformedShape(new BoxShape(1), new JVector(0, .1f, 0)));
            body.Position = new(i * .2f, i * 1.1f, 0);
            if (i == 0) body.MotionType = MotionType.Static;
        }
        for (int i = 0; i < 60; i++) trial.Step(Time.PhysicsStep, multiThread: false);
    }

    public static void Reset()
    {
        world?.Dispose();
        (world, gravity, freeCount, wasIdle) = (null, Physics.DefaultGravity, 0, true);
        bodies.Clear();
        Joints.Clear();
        unsettled.Clear();
    }

    /// <summary>Whether two still touch; then also where, and the way from the first to the second.</summary>
    public static bool StillTouch(ColliderShape one, ColliderShape other, ref Vector3 point, ref Vector3 normal)
    {
        if (world is null || !world.GetArbiter(one.ShapeId, other.ShapeId, out var arbiter)) return false;
        Read(arbiter, ref point, ref normal);
        return true;
    }

    public static void Read(Arbiter arbiter, ref Vector3 point, ref Vector3 normal)
    {
        ref var data = ref arbiter.Handle.Data;
        if ((data.UsageMask & ContactData.MaskContactAll) == 0) return;
        ref var contact = ref data.Contact0;
        if ((data.UsageMask & ContactData.MaskContact0) == 0)
            contact = ref (data.UsageMask & ContactData.MaskContact1) != 0 ? ref data.Contact1
                : ref (data.UsageMask & ContactData.MaskContact2) != 0 ? ref data.Contact2 : ref data.Contact3;
        point = arbiter.Body1.Position + contact.RelativePosition1;
        normal = contact.Normal;
    }

    static Jitter2.World Begin()
    {
        var made = new Jitter2.World
        {
            Gravity = gravity, SolveMode = SolveMode.Deterministic, BroadPhaseFilter = rules, NarrowPhaseFilter = rules,
        };
        made.DynamicTree.Filter = static (one, other) =>
        {
            RigidBody a = ((ColliderShape)one).RigidBody, b = ((ColliderShape)other).RigidBody;
            return a != b && (a.MotionType != MotionType.Static || b.MotionType != MotionType.Static);
        };
        return made;
    }

    // While nothing falls, nothing is settled, and each collider that waits for it would hold on to its whole scene.
    static void ForgetThoseThatLeft()
    {
        foreach (var shape in unsettled) shape.IsUnsettled = shape.Leaf != ColliderShape.Nowhere;
        unsettled.RemoveAll(static shape => !shape.IsUnsettled);
        haveSomeLeft = false;
        // So would an empty simulation, which forgets only step by step who has been in it.
        if (world is null || world.RigidBodies.Any(body => body != world.NullBody)) return;
        world.Dispose();
        world = null;
    }

    public static void SettleShapes()
    {
        foreach (var shape in unsettled) Settle(shape);
        unsettled.Clear();
    }

    static void Settle(ColliderShape shape)
    {
        shape.IsUnsettled = false;
        if (shape.Leaf == ColliderShape.Nowhere || shape.IsTrigger) Leave(shape);
        else if (shape.Body?.Twin is { } body) body.Seat(shape);
        else Stand(shape);
    }

    // Without a body of its own it stands on a fixed one.
    static void Stand(ColliderShape shape)
    {
        if (shape.RigidBody?.Tag is SimulatedBody body) body.Unseat(shape);
        bool isNew = shape.RigidBody is null;
        var rigid = shape.RigidBody ?? Jitter.CreateRigidBody();
        shape.Sit(default, Quaternion.Identity);
        shape.Balance(default);
        rigid.Data.Position = shape.Place;
        rigid.Orientation = shape.Turn;
        if (!isNew) return;
        rigid.MotionType = MotionType.Static;
        rigid.AddShape(shape, MassInertiaUpdateMode.Preserve);
    }
}
