using Jitter2.Dynamics;

namespace Toybox;

/// <summary>Sends collision and trigger events (enter, stay and exit) after each physics step.</summary>
static class CollisionEvents
{
    static readonly ContactPairs pairs = new();
    static readonly List<ColliderShape> candidates = SceneCollections.CreateList<ColliderShape>();

    public static void Reset() => pairs.Clear();

    /// <summary>
    /// Registers a new contact between two solid colliders. Called before the collision response changes their velocities.
    /// </summary>
    public static void Begin(Arbiter arbiter)
    {
        var key = arbiter.Handle.Data.Key;
        // The contact is reported for both bodies, but only registered once.
        if (pairs.Find(key.Key1, key.Key2, isTrigger: false) is not null) return;
        var pair = pairs.Add(FindShape(arbiter.Body1, key.Key1), FindShape(arbiter.Body2, key.Key2), isTrigger: false);
        pair.Contact = ContactPoint.Find(arbiter) ?? default;
        var relativeVelocity = VelocityAt(arbiter.Body1, pair.Contact.Position) - VelocityAt(arbiter.Body2, pair.Contact.Position);
        pair.Speed = MathF.Max(Vector3.Dot(relativeVelocity, pair.Contact.Normal), 0);
    }

    /// <summary>Ends all contacts of a disabled collider, without exit events.</summary>
    public static void EndContacts(ColliderShape shape) => pairs.EndAll(shape);

    public static void Step()
    {
        FindTriggerPairs();
        pairs.SortNew();
        UpdatePairs();
        SendEvents();
        pairs.RemoveEnded();
    }

    static void FindTriggerPairs()
    {
        foreach (var shape in ColliderRegistry.MovedShapes)
            if (shape.Entry.IsInTree) FindTriggerPairs(shape);
    }

    static void FindTriggerPairs(ColliderShape shape)
    {
        candidates.Clear();
        ColliderRegistry.Trees.FindTriggerCandidates(shape, candidates);
        foreach (var other in candidates)
        {
            if (other == shape || shape.Body == other.Body || !CollisionRules.CanCollide(shape, other)) continue;
            var (a, b) = shape.ShapeId < other.ShapeId ? (shape, other) : (other, shape);
            var pair = pairs.Find(a.ShapeId, b.ShapeId, isTrigger: true);
            if (pair?.LastSeenStep == Physics.StepCount || !a.Overlaps(b)) continue;
            pair ??= pairs.Add(a, b, isTrigger: true);
            pair.LastSeenStep = Physics.StepCount;
        }
    }

    // New pairs have just been found, so they are up to date.
    static void UpdatePairs()
    {
        for (int i = 0; i < pairs.Count; i++)
        {
            var pair = pairs[i];
            if (pair.Stage != ContactStage.Stay) continue;
            bool isTouching = pair.IsTrigger ? IsOverlapping(pair) : TryUpdateContact(pair);
            if (!isTouching) pair.Stage = ContactStage.Exit;
        }
    }

    static bool IsOverlapping(ContactPair pair) => !pair.HasMoved || pair.LastSeenStep == Physics.StepCount;

    // Updates the contact point of two solid colliders. Returns false if they have separated.
    static bool TryUpdateContact(ContactPair pair)
    {
        if (Simulation.FindContact(pair.A, pair.B) is not { } arbiter) return false;
        pair.Contact = ContactPoint.Find(arbiter) ?? pair.Contact;
        return true;
    }

    // Event handlers may disable colliders, which ends other pairs in the list.
    static void SendEvents()
    {
        for (int i = 0; i < pairs.Count; i++) SendEvents(pairs[i]);
    }

    static void SendEvents(ContactPair pair)
    {
        if (pair.Stage == ContactStage.Ended || pair.IsResting) return;
        var stage = pair.Stage;
        if (stage == ContactStage.Enter) pair.Stage = ContactStage.Stay;
        else if (stage == ContactStage.Exit) pairs.End(pair);
        new CollisionMessage(pair, stage, Receiver: pair.A, Other: pair.B).Send();
        bool wasEndedByHandler = stage != ContactStage.Exit && pair.Stage == ContactStage.Ended;
        if (!wasEndedByHandler) new CollisionMessage(pair, stage, Receiver: pair.B, Other: pair.A).Send();
    }

    static ColliderShape FindShape(RigidBody body, ulong id)
    {
        foreach (var shape in body.Shapes)
            if (shape.ShapeId == id) return (ColliderShape)shape;
        throw new InvalidOperationException("A contact without its collider.");
    }

    static Vector3 VelocityAt(RigidBody body, Vector3 point) =>
        (Vector3)body.Velocity + Vector3.Cross(body.AngularVelocity, point - (Vector3)body.Position);
}
