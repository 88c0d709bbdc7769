using Jitter2.Dynamics;

namespace Toybox;

/// <summary>
/// Attaches colliders to rigid bodies in the physics engine: those of a <see cref="PhysicsBody"/> to its rigid body, and each of the others
/// to a static rigid body of its own.
/// </summary>
sealed class SimulatedColliders
{
    readonly List<ColliderShape> queue = [];

    /// <summary>Whether any collider has been removed since the last call of <see cref="DiscardRemoved"/>.</summary>
    public bool HasRemovedShapes { get; private set; }

    /// <summary>
    /// Queues a collider that was added, moved, changed or removed. Its rigid body is updated before the next physics step.
    /// </summary>
    public void QueueUpdate(ColliderShape shape)
    {
        if (shape.IsUpdatePending) return;
        shape.IsUpdatePending = true;
        queue.Add(shape);
    }

    /// <summary>Attaches all queued colliders to their rigid bodies, and detaches disabled ones.</summary>
    public void ApplyUpdates()
    {
        foreach (var shape in queue) AttachOrDetach(shape);
        queue.Clear();
    }

    public void Remove(ColliderShape shape)
    {
        HasRemovedShapes = true;
        if (shape.RigidBody is not { } rigidBody) return;
        if (rigidBody.Tag is SimulatedBody body) body.Detach(shape);
        else Simulation.ActiveWorld.Remove(rigidBody);
    }

    /// <summary>
    /// Removes disabled colliders from the queue while the simulation is idle. Otherwise, they would keep their whole scene in memory.
    /// </summary>
    public void DiscardRemoved()
    {
        HasRemovedShapes = false;
        foreach (var shape in queue)
            if (!shape.Entry.IsInTree) shape.IsUpdatePending = false;
        queue.RemoveAll(static shape => !shape.IsUpdatePending);
    }

    public void Clear() => queue.Clear();

    void AttachOrDetach(ColliderShape shape)
    {
        shape.IsUpdatePending = false;
        if (!shape.Entry.IsInTree || shape.Entry.IsTrigger) Remove(shape);
        else if (shape.Body?.Simulated is { } body) body.Attach(shape);
        else AttachToStaticBody(shape);
    }

    static void AttachToStaticBody(ColliderShape shape)
    {
        if (shape.RigidBody?.Tag is SimulatedBody body) body.Detach(shape);
        shape.UpdateLocalPose(default, Quaternion.Identity);
        shape.SetCentreOfMass(default);
        if (shape.RigidBody is { } staticBody) Place(staticBody, shape);
        else CreateStaticBody(shape);
    }

    static void CreateStaticBody(ColliderShape shape)
    {
        var staticBody = Simulation.ActiveWorld.CreateRigidBody();
        Place(staticBody, shape);
        staticBody.MotionType = MotionType.Static;
        staticBody.AddShape(shape, MassInertiaUpdateMode.Preserve);
    }

    static void Place(RigidBody staticBody, ColliderShape shape)
    {
        staticBody.Data.Position = shape.Position;
        staticBody.Orientation = shape.Rotation;
    }
}
