using System.Runtime.InteropServices;
using Jitter2.Dynamics;

namespace Toybox;

/// <summary>Remembers who is inside whom and who touches whom, and tells them after every physics step.</summary>
static class CollisionEvents
{
    sealed class ContactPair(ColliderShape a, ColliderShape b, bool isInside)
    {
        public readonly ColliderShape A = a, B = b;

        /// <summary>Of a trigger; else two solid things touch.</summary>
        public readonly bool IsInside = isInside;
        public Stage Stage;
        public long SeenIn;
        public Vector3 Point, Normal;
        public float Speed;
    }

    enum Stage { Enter, Stay, Exit, Over }

    static readonly Dictionary<(ulong, ulong, bool), ContactPair> known = [];
    static readonly List<ContactPair> all = [];
    static readonly Comparison<ContactPair> byAge = static (one, other) =>
        (one.A.ShapeId, one.B.ShapeId).CompareTo((other.A.ShapeId, other.B.ShapeId));
    static readonly List<ColliderShape> around = Scratch.List<ColliderShape>();

    static int toldCount;

    public static void Reset()
    {
        toldCount = 0;
        known.Clear();
        all.Clear();
    }

    /// <summary>Two solid things begin to touch: nothing has slowed them down yet.</summary>
    public static void Begin(Arbiter arbiter)
    {
        var key = arbiter.Handle.Data.Key;
        // Both bodies report it.
        if (known.ContainsKey((key.Key1, key.Key2, false))) return;
        var meeting = Add(Find(arbiter.Body1, key.Key1), Find(arbiter.Body2, key.Key2), false);
        Simulation.Read(arbiter, ref meeting.Point, ref meeting.Normal);
        Vector3 a = Speed(arbiter.Body1, meeting.Point), b = Speed(arbiter.Body2, meeting.Point);
        meeting.Speed = MathF.Max(Vector3.Dot(a - b, meeting.Normal), 0);

        static ColliderShape Find(RigidBody body, ulong id)
        {
            foreach (var shape in body.Shapes)
                if (shape.ShapeId == id) return (ColliderShape)shape;
            throw new InvalidOperationException("A contact without its collider.");
        }

        static Vector3 Speed(RigidBody body, Vector3 point) =>
            (Vector3)body.Velocity + Vector3.Cross(body.AngularVelocity, point - (Vector3)body.Position);
    }

    /// <summary>One of them has been switched off: it leaves without a word.</summary>
    public static void Forget(ColliderShape shape)
    {
        if (shape.Meetings == 0) return;
        foreach (var meeting in all)
            if (meeting.Stage != Stage.Over && (meeting.A == shape || meeting.B == shape)) End(meeting);
    }

    public static void Step()
    {
        foreach (var mover in Physics.Movers)
            if (mover.Leaf != ColliderShape.Nowhere) LookAround(mover);
        // A ball that meets a hand and the ground at once is caught or not: that must not hang on which of them was reckoned first.
        CollectionsMarshal.AsSpan(all)[toldCount..].Sort(byAge);
        for (int i = 0; i < all.Count; i++)
            if (all[i] is { Stage: Stage.Stay } meeting && IsOver(meeting)) meeting.Stage = Stage.Exit;
        // Whoever is told may switch colliders off, and so end meetings further down.
        for (int i = 0; i < all.Count; i++) Tell(all[i]);
        all.RemoveAll(static meeting => meeting.Stage == Stage.Over);
        toldCount = all.Count;
    }

    static void LookAround(ColliderShape mover)
    {
        around.Clear();
        Physics.FindAround(mover, around);
        foreach (var other in around)
        {
            // Somebody has to be able to move, and nobody is inside himself.
            if (other == mover || mover.Body == other.Body || !Physics.CanMeet(mover, other)) continue;
            var (a, b) = mover.ShapeId < other.ShapeId ? (mover, other) : (other, mover);
            bool isKnown = known.TryGetValue((a.ShapeId, b.ShapeId, true), out var meeting);
            if (isKnown && meeting!.SeenIn == Physics.StepCount || !a.Touches(b)) continue;
            (meeting ?? Add(a, b, true)).SeenIn = Physics.StepCount;
        }
    }

    static bool IsOver(ContactPair meeting)
    {
        if (!meeting.IsInside) return !Simulation.StillTouch(meeting.A, meeting.B, ref meeting.Point, ref meeting.Normal);
        // If neither has moved, nothing has changed.
        return meeting.SeenIn != Physics.StepCount && (meeting.A.MovedIn == Physics.StepCount || meeting.B.MovedIn == Physics.StepCount);
    }

    static ContactPair Add(ColliderShape a, ColliderShape b, bool isInside)
    {
        var meeting = new ContactPair(a, b, isInside);
        known.Add((a.ShapeId, b.ShapeId, isInside), meeting);
        all.Add(meeting);
        a.Meetings++;
        b.Meetings++;
        return meeting;
    }

    static void End(ContactPair meeting)
    {
        meeting.Stage = Stage.Over;
        known.Remove((meeting.A.ShapeId, meeting.B.ShapeId, meeting.IsInside));
        meeting.A.Meetings--;
        meeting.B.Meetings--;
    }

    static void Tell(ContactPair meeting)
    {
        var stage = meeting.Stage;
        if (stage == Stage.Over || stage == Stage.Stay && !meeting.IsInside && IsAsleep(meeting.A) && IsAsleep(meeting.B)) return;
        if (stage == Stage.Enter) meeting.Stage = Stage.Stay;
        else if (stage == Stage.Exit) End(meeting);
        Tell(meeting, stage, meeting.A, meeting.B);
        if (stage == Stage.Exit || meeting.Stage != Stage.Over) Tell(meeting, stage, meeting.B, meeting.A);
    }

    static bool IsAsleep(ColliderShape shape) => shape.Body is not { } body || body.IsAsleep || !body.IsDynamic;

    static void Tell(ContactPair meeting, Stage stage, ColliderShape to, ColliderShape other)
    {
        var thing = to.Collider.Object;
        using var scope = Scenes.Within(thing.Scene);
        Tell(thing);
        if (to.Body is { } body && body.Object != thing) Tell(body.Object);

        void Tell(SceneObject thing)
        {
            var components = thing.Components;
            for (int i = 0; i < components.Count; i++)
            {
                var component = components[i];
                try
                {
                    switch (stage, meeting.IsInside)
                    {
                        case (Stage.Enter, true): (component as ITriggerEnter)?.OnTriggerEnter(other.Collider); break;
                        case (Stage.Stay, true): (component as ITriggerStay)?.OnTriggerStay(other.Collider); break;
                        case (Stage.Exit, true): (component as ITriggerExit)?.OnTriggerExit(other.Collider); break;
                        case (Stage.Enter, false): (component as ICollisionEnter)?.OnCollisionEnter(Contact()); break;
                        case (Stage.Stay, false): (component as ICollisionStay)?.OnCollisionStay(Contact()); break;
                        case (Stage.Exit, false): (component as ICollisionExit)?.OnCollisionExit(Contact()); break;
                    }
                }
                catch (Exception error) { Log.Exception(error, component); }
            }
        }

        Contact Contact() => new(other.Collider, meeting.Point, to == meeting.A ? -meeting.Normal : meeting.Normal, meeting.Speed);
    }
}
