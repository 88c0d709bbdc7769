using Jitter2.Dynamics;

namespace Toybox;

/// <summary>
/// Attaches colliders to rigid bodies of the physics engine. All colliders of a <see cref="PhysicsBody"/> share its rigid body. A collider
/// without one gets a static rigid body of its own.
/// </summary>
static class ColliderAttachment
{
    static readonly List<ColliderShape> queue = [];

    /// <summary>Whether any collider has been removed since the last call of <see cref="DiscardRemoved"/>.</summary>
    public static bool HasRemovedShapes { get; private set; }

    /// <summary>Queues a collider for an update before the next step, because it was added, moved, changed or removed.</summary>
    public static void QueueUpdate(ColliderShape shape)
    {
        if (shape.IsUpdatePending) return;
        shape.IsUpdatePending = true;
        queue.Add(shape);
    }

    /// <summary>Attaches all queued colliders to their bodies, and detaches disabled ones.</summary>
    public static void ApplyUpdates()
    {
        foreach (var shape in queue) AttachOrDetach(shape);
        queue.Clear();
    }

    public static void Remove(ColliderShape shape)
    {
        HasRemovedShapes = true;
        if (shape.RigidBody is not { } rigidBody) return;
        if (rigidBody.Tag is SimulatedBody body) body.Detach(shape);
        else Simulation.ActiveWorld.Remove(rigidBody);
    }

    /// <summary>
    /// Removes disabled colliders from the queue while physics is not simulated. Otherwise, they would keep their whole scene in memory.
    /// </summary>
    public static void DiscardRemoved()
    {
        HasRemovedShapes = false;
        foreach (var shape in queue) shape.IsUpdatePending = shape.Entry.IsInTree;
        queue.RemoveAll(static shape => !shape.IsUpdatePending);
    }

    public static void Reset() => queue.Clear();

    static void AttachOrDetach(ColliderShape shape)
    {
        shape.IsUpdatePending = false;
        if (!shape.Entry.IsInTree || shape.Entry.IsTrigger) Remove(shape);
        else if (shape.Body?.Simulated is { } body) body.Attach(shape);
        else AttachToStaticBody(shape);
    }

    static void AttachToStaticBody(ColliderShape shape)
    {
        if (shape.RigidBody?.Tag is SimulatedBody body) body.Detach(shape);
        bool isNew = shape.RigidBody is null;
        var rigidBody = shape.RigidBody ?? Simulation.ActiveWorld.CreateRigidBody();
        shape.SetLocalPose(default, Quaternion.Identity);
        shape.SetCentreOfMass(default);
        rigidBody.Data.Position = shape.Position;
        rigidBody.Orientation = shape.Rotation;
        if (!isNew) return;
        rigidBody.MotionType = MotionType.Static;
        rigidBody.AddShape(shape, MassInertiaUpdateMode.Preserve);
    }
}
