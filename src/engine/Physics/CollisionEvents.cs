using System.Runtime.InteropServices;
using Jitter2.Dynamics;

namespace Toybox;

/// <summary>Keeps track of touching and overlapping colliders, and sends collision and trigger events after each physics step.</summary>
static class CollisionEvents
{
    sealed class ContactPair(ColliderShape a, ColliderShape b, bool isTrigger)
    {
        public readonly ColliderShape A = a;
        public readonly ColliderShape B = b;

        /// <summary>Whether at least one of the two colliders in the pair is a trigger.</summary>
        public readonly bool IsTrigger = isTrigger;
        public Stage Stage;
        public long LastSeenStep;
        public Vector3 Point;
        public Vector3 Normal;
        public float Speed;
    }

    enum Stage { Enter, Stay, Exit, Ended }

    // Identifies a contact by the IDs of both colliders. Two colliders can have a solid and a trigger contact at the same time.
    readonly record struct PairKey(ulong ShapeId, ulong OtherShapeId, bool IsTrigger);

    static readonly Dictionary<PairKey, ContactPair> pairsByKey = [];
    static readonly List<ContactPair> pairs = [];
    static readonly Comparison<ContactPair> byShapeIds = static (pair, other) =>
        (pair.A.ShapeId, pair.B.ShapeId).CompareTo((other.A.ShapeId, other.B.ShapeId));
    static readonly List<ColliderShape> nearby = SceneCollections.CreateList<ColliderShape>();

    // Number of pairs that have already sent an enter event. New pairs follow them in the list.
    static int reportedCount;

    public static void Reset()
    {
        reportedCount = 0;
        pairsByKey.Clear();
        pairs.Clear();
    }

    /// <summary>Registers a new contact between two solid colliders. Called before the collision changes their velocities.</summary>
    public static void Begin(Arbiter arbiter)
    {
        var key = arbiter.Handle.Data.Key;
        // The contact is reported for both bodies, but only registered once.
        if (pairsByKey.ContainsKey(new(key.Key1, key.Key2, IsTrigger: false))) return;
        var pair = AddPair(FindShape(arbiter.Body1, key.Key1), FindShape(arbiter.Body2, key.Key2), isTrigger: false);
        Simulation.UpdateContact(arbiter, ref pair.Point, ref pair.Normal);
        var relativeVelocity = VelocityAt(arbiter.Body1, pair.Point) - VelocityAt(arbiter.Body2, pair.Point);
        pair.Speed = MathF.Max(Vector3.Dot(relativeVelocity, pair.Normal), 0);

        static ColliderShape FindShape(RigidBody body, ulong id)
        {
            foreach (var shape in body.Shapes)
                if (shape.ShapeId == id) return (ColliderShape)shape;
            throw new InvalidOperationException("A contact without its collider.");
        }

        static Vector3 VelocityAt(RigidBody body, Vector3 point) =>
            (Vector3)body.Velocity + Vector3.Cross(body.AngularVelocity, point - (Vector3)body.Position);
    }

    /// <summary>Ends all contacts of a disabled collider, without exit events.</summary>
    public static void EndContacts(ColliderShape shape)
    {
        if (shape.ContactCount == 0) return;
        foreach (var pair in pairs)
            if (pair.Stage != Stage.Ended && (pair.A == shape || pair.B == shape)) EndPair(pair);
    }

    public static void Step()
    {
        foreach (var shape in Physics.MovedShapes)
            if (shape.TreeNode != ColliderShape.NotInTree) FindTriggerPairs(shape);
        SortNewPairs();
        foreach (var pair in pairs)
            if (pair.Stage == Stage.Stay && HaveSeparated(pair)) pair.Stage = Stage.Exit;
        // Event handlers may disable colliders, which ends other pairs in the list.
        for (int i = 0; i < pairs.Count; i++) SendEvents(pairs[i]);
        pairs.RemoveAll(static pair => pair.Stage == Stage.Ended);
        reportedCount = pairs.Count;
    }

    // Sorts new contacts by collider, so that the order of events does not depend on the solver.
    static void SortNewPairs()
    {
        var newPairs = CollectionsMarshal.AsSpan(pairs)[reportedCount..];
        newPairs.Sort(byShapeIds);
    }

    static void FindTriggerPairs(ColliderShape shape)
    {
        nearby.Clear();
        Physics.FindNearby(shape, nearby);
        foreach (var other in nearby)
        {
            if (other == shape || shape.Body == other.Body || !Physics.CanCollide(shape, other)) continue;
            var (a, b) = shape.ShapeId < other.ShapeId ? (shape, other) : (other, shape);
            pairsByKey.TryGetValue(new(a.ShapeId, b.ShapeId, IsTrigger: true), out var pair);
            if (pair?.LastSeenStep == Physics.StepCount || !a.Overlaps(b)) continue;
            pair ??= AddPair(a, b, isTrigger: true);
            pair.LastSeenStep = Physics.StepCount;
        }
    }

    static bool HaveSeparated(ContactPair pair)
    {
        if (!pair.IsTrigger) return !Simulation.TryUpdateContact(pair.A, pair.B, ref pair.Point, ref pair.Normal);
        bool hasMoved = pair.A.LastMovedStep == Physics.StepCount || pair.B.LastMovedStep == Physics.StepCount;
        return hasMoved && pair.LastSeenStep != Physics.StepCount;
    }

    static ContactPair AddPair(ColliderShape a, ColliderShape b, bool isTrigger)
    {
        var pair = new ContactPair(a, b, isTrigger);
        pairsByKey.Add(new(a.ShapeId, b.ShapeId, isTrigger), pair);
        pairs.Add(pair);
        a.ContactCount++;
        b.ContactCount++;
        return pair;
    }

    static void EndPair(ContactPair pair)
    {
        pair.Stage = Stage.Ended;
        pairsByKey.Remove(new(pair.A.ShapeId, pair.B.ShapeId, pair.IsTrigger));
        pair.A.ContactCount--;
        pair.B.ContactCount--;
    }

    static void SendEvents(ContactPair pair)
    {
        var sentStage = pair.Stage;
        bool isResting = sentStage == Stage.Stay && !pair.IsTrigger && IsAsleep(pair.A) && IsAsleep(pair.B);
        if (sentStage == Stage.Ended || isResting) return;
        if (sentStage == Stage.Enter) pair.Stage = Stage.Stay;
        else if (sentStage == Stage.Exit) EndPair(pair);
        SendEvent(pair, sentStage, pair.A, pair.B);
        bool wasEndedByHandler = sentStage != Stage.Exit && pair.Stage == Stage.Ended;
        if (!wasEndedByHandler) SendEvent(pair, sentStage, pair.B, pair.A);
    }

    static bool IsAsleep(ColliderShape shape) => shape.Body is not { } body || body.IsAsleep || !body.IsDynamic;

    static void SendEvent(ContactPair pair, Stage stage, ColliderShape receiver, ColliderShape other)
    {
        var target = receiver.Collider.Object;
        using var scope = Scenes.Within(target.Scene);
        SendTo(target);
        if (receiver.Body is { } body && body.Object != target) SendTo(body.Object);

        void SendTo(SceneObject target)
        {
            var components = target.Components;
            for (int i = 0; i < components.Count; i++)
            {
                var component = components[i];
                try
                {
                    switch (stage, pair.IsTrigger)
                    {
                        case (Stage.Enter, true): (component as ITriggerEnter)?.OnTriggerEnter(other.Collider); break;
                        case (Stage.Stay, true): (component as ITriggerStay)?.OnTriggerStay(other.Collider); break;
                        case (Stage.Exit, true): (component as ITriggerExit)?.OnTriggerExit(other.Collider); break;
                        case (Stage.Enter, false): (component as ICollisionEnter)?.OnCollisionEnter(CreateContact()); break;
                        case (Stage.Stay, false): (component as ICollisionStay)?.OnCollisionStay(CreateContact()); break;
                        case (Stage.Exit, false): (component as ICollisionExit)?.OnCollisionExit(CreateContact()); break;
                    }
                }
                catch (Exception error) { Log.Exception(error, component); }
            }
        }

        Contact CreateContact() => new(other.Collider, pair.Point, receiver == pair.A ? -pair.Normal : pair.Normal, pair.Speed);
    }
}
